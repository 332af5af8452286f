namespace Pelmora.Artwork.People;

/// <summary>One side of the figure: "Front" is nearer to the viewer.</summary>
public sealed record Side(string Name, Pt Shoulder, Pt Elbow, Pt Hip, Pt Knee, float Forearm)
{
    public bool Near => Name == "Front";

    /// <summary>The ankle stands a little higher on the far side.</summary>
    public float Ankle => Knee.Y + (Near ? 36 : 33);
}
