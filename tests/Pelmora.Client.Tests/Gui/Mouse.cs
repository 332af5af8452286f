using System.Numerics;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Gui;

/// <summary>The player's hand: it reaches only what can be reached on the screen.</summary>
public static class Mouse
{
    private const double Instant = 1e-7;

    /// <summary>The middle of an element first, then nearer to its edges: a mark or a neighbour may lie over a part of it.</summary>
    private static readonly float[] parts = [0.5f, 0.25f, 0.75f, 0.08f, 0.92f];

    /// <summary>Presses and lets go. Fails if the element is hidden, clipped away, off the screen or covered.</summary>
    public static void Tap(SceneObject element) => TapAt(Reach(element));

    public static void TapAt(Vector2 screen)
    {
        Feed(new InputFrame { Pointer = screen, Down = true });
        Feed(new InputFrame { Pointer = screen });
    }

    /// <summary>Turns the wheel over an element; down is negative.</summary>
    public static void Roll(SceneObject element, float notches)
    {
        Vector2 place = element.OnScreen(new Vector2(0.5f));
        Feed(new InputFrame { Pointer = place, Wheel = notches });
        Feed(new InputFrame { Pointer = place });
    }

    public static bool CanReach(SceneObject element) => Places(element).Any();

    /// <summary>A point of a place's grid; whole numbers are the corners of its cells.</summary>
    public static Vector2 OnGround(IsoEngine grid, float x, float y) =>
        GameManager.instance.mainCamera.ToScreen(grid.pointToPixelsWorldUnits(new Vector3(x, y, 0)).AsVector2());

    private static Vector2 Reach(SceneObject element)
    {
        // Nobody clicks twice within a moment who means two different things.
        while (Interface.At(element.OnScreen(new Vector2(0.5f))) is [{ Name: "tapGuard" } guard, ..] && guard != element)
        {
            Frame.Step(0.3);
        }

        if (!CanReach(element))
        {
            SceneObject? cover = Interface.At(element.OnScreen(new Vector2(0.5f))) is [var front, ..] ? front : null;
            Assert.Fail($"{element.Name} can't be tapped: at its place lies {cover?.Name ?? "nothing"}");
        }

        return Places(element).First();
    }

    private static IEnumerable<Vector2> Places(SceneObject element) =>
        from x in parts
        from y in parts
        let place = element.OnScreen(new Vector2(x, y))
        where place.X >= 0 && place.Y >= 0 && place.X < Screen.Width && place.Y < Screen.Height
        where Interface.At(place) is [var front, ..] && Leads(front, element)
        select place;

    /// <summary>A tap goes up from what was hit to the nearest control.</summary>
    private static bool Leads(SceneObject? hit, SceneObject element) =>
        hit is not null && (hit == element || (hit.Get<Control>() is not { Enabled: true } && Leads(hit.Parent, element)));

    private static void Feed(InputFrame input)
    {
        Input.Feed(input);
        Frame.Step(Instant);
    }
}
