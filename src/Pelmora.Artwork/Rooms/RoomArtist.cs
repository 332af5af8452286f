/*
 * Turns an address into an atlas. The public entry asks the keeper, which is given the painting
 * method here; that method sends backgrounds to their own class and splits furniture addresses
 * into category and name. For furniture it finds the design and colours, then draws the main
 * picture, the animation frames and the extra parts into one sheet. All of these use the same
 * canvas size and origin, so they fit over each other.
 */
using System.Globalization;
using Pelmora.Artwork.Rooms.Furniture;

namespace Pelmora.Artwork.Rooms;

/// <summary>Draws the home: the street around it, the shell of the room, floors, wallpapers and all furniture.</summary>
public sealed class RoomArtist : IContentSource
{
    /// <summary>
    /// All pictures of a piece share one frame. The room puts the frame's lower left corner 557 pixels to the left of the
    /// anchor and 740 below it.
    /// </summary>
    private const int AnchorLeft = 557;
    private const int AnchorBottom = 740;

    private const string FurnitureFolder = "Furniture/";
    private const string BackgroundFolder = "Backgrounds/";

    private readonly AtlasKeeper sheets = new(Paint);

    public IEnumerable<string> KnownAddresses => [];

    public byte[]? Make(string address) => sheets.File(address);

    /// <summary>
    /// Null stands for an address that nothing here can draw: an unknown folder, or too few or too
    /// many segments after "Furniture/".
    /// </summary>
    private static Atlas? Paint(string address)
    {
        if (address.StartsWith(BackgroundFolder, StringComparison.Ordinal))
        {
            return HomeBackgrounds.Draw(address[BackgroundFolder.Length..]);
        }

        if (!address.StartsWith(FurnitureFolder, StringComparison.Ordinal))
        {
            return null;
        }

        string[] names = address[FurnitureFolder.Length..].Split('/');
        // The order counts: both "Other" arms must come before the general one, or those names
        // would be looked up as furniture in the workshop.
        return names switch
        {
            ["Other", "SteamShower1"] => Steam.Draw(),
            ["Other", _] => null,
            [var category, var name] => Furniture(category, name),
            _ => null,
        };
    }

    private static Atlas Furniture(string category, string name)
    {
        var (design, colours) = Workshop.Find(category, name);
        var sheet = new SpriteSheet();
        // Only the main picture carries the footprint, and the frame rate when there are frames.
        // Invariant culture keeps the numbers the same on every machine.
        string size = string.Create(CultureInfo.InvariantCulture, $"isoWidth=\"{design.Width}\" isoLength=\"{design.Length}\"");
        string rate = design.Frames > 0 ? string.Create(CultureInfo.InvariantCulture, $" framerate=\"{design.FrameRate}\"") : "";
        Add(sheet, category + ".png", design, new Piece(design, name, colours), size + rate);
        for (int frame = 0; frame < design.Frames; frame++)
        {
            Add(sheet, string.Create(CultureInfo.InvariantCulture, $"{category}_{frame}.png"),
                design, new Piece(design, name, colours, frame: frame));
        }

        // Parts are drawn at frame 0, so they do not move with the animation.
        foreach (int part in design.Parts)
        {
            Add(sheet, string.Create(CultureInfo.InvariantCulture, $"{category}_part{part}.png"),
                design, new Piece(design, name, colours, part));
        }

        return sheet.Pack();
    }

    private static void Add(SpriteSheet sheet, string sprite, Design design, Piece piece, string extra = "")
    {
        // Room for what stands out of the footprint: open doors, leaves, shadows.
        int width = AnchorLeft + (20 * design.Width) + 160 + design.Overhang;
        // A design 130 high gets 740 + 130 + 80 = 950 pixels, and the origin lies 210 from the
        // top. Extra height is added above, so the distance to the lower edge stays 740.
        int height = AnchorBottom + design.Height + 80;
        using var canvas = new SKBitmap(new SKImageInfo(width, height));
        // Easel and canvas are disposed before the bitmap is cut out below, so the drawing is
        // complete by then.
        using (var target = new SKCanvas(canvas))
        {
            target.Clear(SKColors.Transparent);
            target.Translate(AnchorLeft, height - AnchorBottom);
            using var easel = new Easel(target);
            design.Draw(easel, piece);
        }

        sheet.AddCutOut(sprite, canvas, extra);
    }
}
