using System.Numerics;
using Pelmora.Client;
using Pelmora.Engine;

namespace Pelmora.Bench;

/// <summary>
/// What it costs to look around in the present place. The processor's time includes the window, the world and its neighbours.
/// </summary>
internal static class Views
{
    public static void Run(GameLoop loop)
    {
        Camera camera = GameManager.instance.mainCamera;
        (Vector3 rest, float size) = (camera.Object.Position, camera.Size);
        int frame = 0;
        void Drag() => camera.Object.Position = rest + new Vector3(MathF.Sin(++frame * 0.05f), 0, 0);
        void Zoom() => GameManager.instance.MoveCamera!.orthographicSize = 3.5f + (MathF.Sin(++frame * 0.05f) / 2);
        void Frames(string what, Action? player) => Meter.Frames(what, loop.WaitForFrame + player, loop.RunFrame, null);

        Frames("  standing", null);
        Frames("  dragging the view", Drag);
        Frames("  zooming", Zoom);

        // What is measured next begins with the usual view.
        GameManager.instance.MoveCamera!.orthographicSize = camera.Size = size;
        camera.Object.Position = rest;
    }
}
