namespace Pelmora.Client;

/// <summary>Hands a connection's messages to those who wait for their command, while their owner lives.</summary>
internal sealed class Replies(Component owner)
{
    private readonly List<(string Command, Action<Json> Answer)> wanted = [];

    public void Hear(Signal<string> messages, string command, Action<Json> answer)
    {
        wanted.Add((command, answer));
        messages.Add(Take);
    }

    public void Stop(Signal<string>? messages)
    {
        wanted.Clear();
        messages?.Remove(Take);
    }

    private void Take(string message)
    {
        if (!owner.IsAlive || !Json.TryParse(message, out Json? reply))
        {
            return;
        }

        string command = reply.TextOf("command");
        foreach ((string name, Action<Json> answer) in wanted.ToArray())
        {
            if (name == command)
            {
                answer(reply);
            }
        }
    }
}
