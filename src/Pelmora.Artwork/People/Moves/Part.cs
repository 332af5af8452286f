namespace Pelmora.Artwork.People.Moves;

/// <summary>What a bone does in a body; people and pets are built alike.</summary>
public enum Part
{
    Torso,
    Head,
    NearArm,
    NearForearm,
    FarArm,
    FarForearm,
    NearThigh,
    NearShank,
    FarThigh,
    FarShank,
    Tail,
    NearEar,
    FarEar,
    Brows,
    Mouth,
}
