using System.Net;

namespace Pelmora.Engine;

/// <summary>Which addresses the game connects to: encrypted ones, and any on this machine.</summary>
public static class Addresses
{
    public static bool IsSafe(Uri address) =>
        address.IsAbsoluteUri && address.Scheme switch
        {
            "https" or "wss" => true,
            "http" or "ws" => IsOwnMachine(address),
            _ => false,
        };

    public static bool IsOwnMachine(Uri address) =>
        address.IsLoopback || (IPAddress.TryParse(address.Host, out IPAddress? ip) && IPAddress.IsLoopback(ip));
}
