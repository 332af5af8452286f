/*
 * Holds the joint angles of a pose as one value, with named poses to choose from; a scene passes
 * one to Tableau.Put, which hands it on to Actor.Draw together with the thing held.
 */
namespace Pelmora.Artwork.Interface.Festive;

/// <summary>How far an <see cref="Actor"/> lifts the arms outwards and tilts the head, in degrees.</summary>
internal readonly record struct Gesture(float NearArm, float NearForearm, float FarArm, float FarForearm, float Head)
{
    public static readonly Gesture Stands = new(NearArm: 0, NearForearm: -32, FarArm: -16, FarForearm: 7, Head: 0);
    /// <summary>
    /// The near arm is held just as in Stands; the far forearm, at 96 degrees instead of 7, makes
    /// the difference.
    /// </summary>
    public static readonly Gesture Serves = new(NearArm: 0, NearForearm: -32, FarArm: 2, FarForearm: 96, Head: -2);
    public static readonly Gesture Waves = new(NearArm: 62, NearForearm: 50, FarArm: -6, FarForearm: 0, Head: 4);
    public static readonly Gesture Cheers = new(NearArm: 78, NearForearm: 28, FarArm: 82, FarForearm: 26, Head: -4);
    public static readonly Gesture Shows = new(NearArm: 14, NearForearm: -75, FarArm: 34, FarForearm: 36, Head: -3);
    public static readonly Gesture Offers = new(NearArm: -10, NearForearm: -18, FarArm: 42, FarForearm: 22, Head: 5);
    public static readonly Gesture Dances = new(NearArm: 70, NearForearm: 46, FarArm: 30, FarForearm: 10, Head: 8);
    public static readonly Gesture Wonders = new(NearArm: 16, NearForearm: 50, FarArm: 20, FarForearm: 62, Head: -6);
}
