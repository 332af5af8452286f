using System.Numerics;
using Pelmora.Client;
using Pelmora.Engine;

namespace Pelmora.Bench;

/// <summary>Frames of the game itself at their real pace. The processor's time includes the window, the world and its neighbours.</summary>
internal static class AtHome
{
    public static void Run(GameLoop loop, Visitor visitor)
    {
        Console.WriteLine("The game itself, at home");
        visitor.Play(5);
        Camera camera = GameManager.instance.mainCamera;
        Vector3 rest = camera.Object.Position;
        int frame = 0;
        void Drag() => camera.Object.Position = rest + new Vector3(MathF.Sin(++frame * 0.05f), 0, 0);
        void Zoom() => GameManager.instance.MoveCamera!.orthographicSize = 3.5f + (MathF.Sin(++frame * 0.05f) / 2);
        void Frames(string what, Action? player) => Meter.Frames(what, loop.WaitForFrame + player, loop.RunFrame, null);

        Frames("  standing", null);
        Frames("  walking", visitor.KeepWalking);
        Frames("  dragging the view", Drag);
        Frames("  zooming", Zoom);
        Console.WriteLine($"  {Renderer.Batch!.DrawnQuads} quads in {Renderer.Batch.DrawCalls} draw calls");

        // What is measured next begins with the usual view.
        GameManager.instance.MoveCamera!.orthographicSize = camera.Size = 4;
        camera.Object.Position = rest;
    }
}
