using System.Globalization;
using Pelmora.Client;
using Pelmora.LocalWorld;

namespace Pelmora;

/// <summary>The world that runs on this machine, as the game sees it.</summary>
internal static class Worlds
{
    /// <summary>Starts the world; null when another game on this machine runs it already, which is then shared.</summary>
    public static LocalWorld.LocalWorld? Open(LocalWorldSettings settings)
    {
        try
        {
            return LocalWorld.LocalWorld.Start(settings).GetAwaiter().GetResult();
        }
        catch (IOException taken)
        {
            Console.Error.WriteLine("joining the world that runs already: " + taken.Message);
            return null;
        }
    }

    public static GameSettings PointTo(GameSettings game, LocalWorldSettings settings, LocalWorld.LocalWorld? world)
    {
        int content = world?.ContentPort ?? settings.ContentPort;
        IReadOnlyList<NetworkPorts> ports = world?.Ports ?? settings.Ports;
        return game with
        {
            ContentScheme = "http",
            ContentHost = "127.0.0.1:" + content.ToString(CultureInfo.InvariantCulture),
            ServerScheme = "ws",
            ServerHost = "127.0.0.1",
            Ports = ports.ToDictionary(p => p.Network, p => new ServerPorts(p.Data, p.Multiplayer)),
            Salt = settings.TakeSalt(),
        };
    }
}
