namespace Pelmora.Artwork.People.Moves;

/// <summary>A bone in the set-up pose: pixels from the skeleton's origin (y up) and degrees, both in the figure's space.</summary>
public readonly record struct Bone(Part Part, string Name, Part? Parent, double X, double Y, double Rotation);
