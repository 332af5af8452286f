using System.Net;

namespace Pelmora.Engine;

/// <summary>The one rule for addresses: encrypted, unless the other side is this very machine.</summary>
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
