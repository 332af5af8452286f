using Pelmora.Artwork.People.Moves;

namespace Pelmora.Artwork.People.Clothes;

/// <summary>Puts things into hands. They are drawn as they are seen while somebody uses them, and turned back to the set-up pose.</summary>
internal static class Grip
{
    private static readonly Pt nearFist = (262.5f, 420);
    private static readonly Pt farFist = (396.5f, 420);

    /// <param name="forearm">Where the forearm points then: 0 hangs down, 90 points forward.</param>
    /// <param name="draw">Draws around the fist, which is the origin.</param>
    /// <param name="held">The fingers close over it.</param>
    public static void Hold(Item item, bool near, float forearm, Action<SKCanvas> draw, bool held = true) =>
        item.Put(near ? "WristFront" : "WristBack", c =>
        {
            (Pt fist, float turn) = Place(near, forearm);
            using SKAutoCanvasRestore place = c.At(fist.X, fist.Y);
            c.RotateDegrees(turn);
            if (held)
            {
                using SKPath fingers = Curve.Oval(0, 0, 7.5f, 7.5f);
                c.ClipPath(fingers, SKClipOperation.Difference, antialias: true);
            }

            draw(c);
        });

    /// <summary>A thing on a string, which points up however the near hand is held.</summary>
    public static void Float(Item item, Action<SKCanvas> draw) => item.Put("Afloat", c =>
    {
        using SKAutoCanvasRestore place = c.At(nearFist.X, nearFist.Y);
        draw(c);
    });

    /// <summary>
    /// Where the fist is in the set-up pose, and how far a thing must be turned there (clockwise) to stand upright in use.
    /// </summary>
    public static (Pt Fist, float Turn) Place(bool near, float forearm) =>
        (near ? nearFist : farFist, forearm - 90 - (float)Rig.Person[near ? Part.NearForearm : Part.FarForearm].Rotation);
}
