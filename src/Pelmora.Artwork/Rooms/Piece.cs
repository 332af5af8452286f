namespace Pelmora.Artwork.Rooms;

/// <summary>What a drawing needs to know of the piece at hand: measures, colours, choices, and which picture is wanted.</summary>
internal sealed class Piece(Design design, string name, ColourScheme colours, int part = Piece.Main, int frame = 0)
{
    /// <summary>The picture that every piece has.</summary>
    public const int Main = -1;

    /// <summary>Cells along x: how deep the piece is.</summary>
    public double W => design.Width;

    /// <summary>Cells along y: how long its front is.</summary>
    public double L => design.Length;

    public double H => design.Height;

    public int Part => part;

    public int Frame => frame;

    /// <summary>How far the animation has come, 0 to below 1.</summary>
    public double Turn => design.Frames > 0 ? (double)frame / design.Frames : 0;

    public Tint Colour => colours.Main;

    public Tint Accent => colours.Accent;

    public Tint Second => colours.Second;

    /// <summary>The main colour as paint on large areas, mixed with cream.</summary>
    public Tint Paint => colours.Main.Mix(Palette.Cream, 0.35);

    public Tint Wood => colours.Wood;

    /// <summary>How many pieces of the same design stand before this one on their shelf.</summary>
    public int Round => colours.Round;

    /// <summary>
    /// The design has stood on the shelf before. Whatever has a colour of its own, such as a black television, keeps it the first
    /// time only: nobody wants to buy the same picture twice.
    /// </summary>
    public bool Again => Round > 0;

    /// <summary>Wood that is painted when the design comes again.</summary>
    public Tint Woodwork => Again ? Paint : Wood;

    /// <summary>A colour of the design's own, which gives way to the main one when the design comes again.</summary>
    public Tint Own(Tint own) => Again ? Colour : own;

    /// <summary>Choices of the name, the same for each picture of the piece.</summary>
    public Pick Pick { get; } = new(name);
}
