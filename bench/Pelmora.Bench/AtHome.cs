using Pelmora.Engine;

namespace Pelmora.Bench;

/// <summary>Frames of the game itself at their real pace.</summary>
internal static class AtHome
{
    public static void Run(GameLoop loop, Visitor visitor)
    {
        Console.WriteLine("The game itself, at home");
        visitor.Play(5);
        Views.Run(loop);
        Meter.Frames("  walking", loop.WaitForFrame + (Action)visitor.KeepWalking, loop.RunFrame, null);
    }
}
