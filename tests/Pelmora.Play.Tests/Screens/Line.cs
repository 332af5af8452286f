using System.Net;
using System.Net.Sockets;
using System.Threading.Channels;

namespace Pelmora.Play.Tests;

/// <summary>
/// The way between the games and their world. Whatever is said takes as long on it as over a wide net: so much of the games' time,
/// however fast that goes.
/// </summary>
internal sealed class Line : IDisposable
{
    private const double Delay = 0.15;

    private readonly TcpListener door = new(IPAddress.Loopback, 0);
    private readonly int world;
    private double clock;

    /// <param name="world">The port that the world listens at.</param>
    public Line(int world)
    {
        this.world = world;
        door.Start();
        _ = Open();
    }

    /// <summary>Where the games find the world instead.</summary>
    public int Port => ((IPEndPoint)door.LocalEndpoint).Port;

    public void Pass(double seconds) => Volatile.Write(ref clock, clock + seconds);

    public void Dispose() => door.Dispose();

    private static async Task Read(Socket from, Func<byte[], bool> take)
    {
        byte[] buffer = new byte[65536];
        while (await from.ReceiveAsync(buffer) is > 0 and var count && take(buffer[..count]))
        {
        }
    }

    private async Task Open()
    {
        while (true)
        {
            Socket game = await door.AcceptSocketAsync();
            var there = new Socket(SocketType.Stream, ProtocolType.Tcp);
            await there.ConnectAsync(IPAddress.Loopback, world);
            _ = Carry(game, there);
            _ = Carry(there, game);
        }
    }

    private async Task Carry(Socket from, Socket to)
    {
        var onTheWay = Channel.CreateUnbounded<(double Due, byte[] Part)>();
        _ = Read(from, part => onTheWay.Writer.TryWrite((Volatile.Read(ref clock) + Delay, part)))
            .ContinueWith(_ => onTheWay.Writer.Complete(), TaskScheduler.Default);
        await foreach ((double due, byte[] part) in onTheWay.Reader.ReadAllAsync())
        {
            while (Volatile.Read(ref clock) < due)
            {
                await Task.Delay(1);
            }

            await to.SendAsync(part);
        }

        to.Dispose();
    }
}
