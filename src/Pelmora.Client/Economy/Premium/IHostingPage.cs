namespace Pelmora.Client;

/// <summary>A network's page that the game runs in.</summary>
public interface IHostingPage
{
    /// <summary>Calls a method of the network; the answer is JSON text and comes later.</summary>
    void Call(string method, IReadOnlyDictionary<string, string> arguments, Action<string> answer);
}
