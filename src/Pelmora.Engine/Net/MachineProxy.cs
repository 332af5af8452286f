using System.Net;

namespace Pelmora.Engine;

/// <summary>
/// The proxy that the machine is set to use. Whatever runs on the machine itself, such as the own world, is asked directly.
/// </summary>
internal sealed class MachineProxy : IWebProxy
{
    private MachineProxy()
    {
    }

    public static MachineProxy Instance { get; } = new();

    public ICredentials? Credentials
    {
        get => HttpClient.DefaultProxy.Credentials;
        set => HttpClient.DefaultProxy.Credentials = value;
    }

    public Uri? GetProxy(Uri destination) => IsBypassed(destination) ? null : HttpClient.DefaultProxy.GetProxy(destination);

    public bool IsBypassed(Uri host) => Addresses.IsOwnMachine(host) || HttpClient.DefaultProxy.IsBypassed(host);
}
