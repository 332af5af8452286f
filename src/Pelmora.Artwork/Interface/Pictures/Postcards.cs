/*
 * Paints a place's postcard: a bordered card with a shadow, a picture clipped to its inside, and a
 * ribbon across the picture's right part. Paint looks the place up in the table of motifs and
 * hands the motif to Photograph, which moves and scales the canvas until the motif's cell falls on
 * the sight of the card. Only then does it run the motif's painter, because the painters made by
 * Place read the visible area from the canvas. Furniture follows on top, and the ribbon comes
 * last.
 */
using Pelmora.Artwork.Kit;
using Pelmora.Artwork.Places;
using Pelmora.Artwork.Places.Holidays;
using Pelmora.Artwork.Places.Indoors;
using Pelmora.Artwork.Places.Outdoors;
using Pelmora.Artwork.Rooms;

namespace Pelmora.Artwork.Interface.Pictures;

/// <summary>Postcards of the places, painted by the painters of the places themselves. The name is written on the right of each.</summary>
internal static class Postcards
{
    private const float Margin = 5;

    /// <summary>How far from the left the sight of a card stands, as a part of its width.</summary>
    private const float SightAt = 0.24f;

    /// <summary>
    /// The numbers are the cell, then the width in picture pixels, where a larger width shows more
    /// of the place and makes it smaller. Furniture is split at each single space: "Sofa Sofa1 1 7"
    /// gives the kind Sofa, the name Sofa1 and the cell 1, 7.
    /// </summary>
    private static readonly Dictionary<string, Motif> motifs = new()
    {
        ["Home"] = new(LivingRoom, 2, 10, 1300, "brown", "Lamp Lamp2 1 2", "Sofa Sofa1 1 7", "Vase Vase6 1 23"),
        ["IceRink"] = new(Place(IceRinkPicture.Walk, SeasonColours.Winter, IceRinkPicture.Draw), -2, 42, 2600, "blue"),
        ["Square"] =
            new(Place(SquarePicture.Walk, SeasonColours.Summer, SquarePicture.Draw), 32, 32, 1900, "orange", "Fountain Fountain2 27 27"),
        ["Beach"] = new(Place(BeachPicture.Walk, SeasonColours.Summer, BeachPicture.Draw), 76, 112, 2600, "teal"),
        ["MaidenCafe"] = new(
            Place(CafePicture.Walk, SeasonColours.Summer, CafePicture.Draw), 16, 16, 1700, "rose", "Full_Table Full_TableMaiden1 20 0",
            "Cupboard CupboardMaiden4 20 15", "Full_Table Full_TableMaiden1 20 30"),
        ["Club"] = new(Place(ClubPicture.Walk, SeasonColours.Summer, ClubPicture.Draw), 44, 164, 2600, "violet"),
        ["City"] = new(Place(CityPicture.Walk, SeasonColours.Summer, CityPicture.Draw), 44, 96, 2200, "coral"),
        ["CityNight"] = new(Place(CityPicture.Walk, SeasonColours.Summer, CityPicture.Night), 44, 96, 2200, "night"),
        ["Alley"] = new(
            Place(AlleyPicture.Walk, SeasonColours.Summer, AlleyPicture.Draw), 118, 140, 2000, "fir",
            "Lantern Lantern3 115 133", "Lantern Lantern3 127 133", "Lantern Lantern3 139 133",
            "Fountain Fountain1 112 151", "Fountain Fountain1 122 151"),
        ["Park"] = new(Place(ParkPicture.Walk, SeasonColours.Spring, ParkPicture.Draw), 70, 70, 2400, "leaf"),
        ["Aquapark"] = new(WaterPark, 188, 256, 3200, "felt"),
        ["SummerFest2021"] = new(Place(SummerFestPicture.Walk, SeasonColours.Summer, SummerFestPicture.Draw), 74, 82, 1900, "plum"),
        ["SquareNewYear"] =
            new(Place(SquarePicture.Walk, SeasonColours.Winter, SquarePicture.Draw), 25, 25, 3100, "violet",
                "BigCupboard BigCupboard1033 46 47"),
        ["Easter"] =
            new(Place(EasterPicture.Walk, SeasonColours.Spring, EasterPicture.Draw), 42, 50, 2300, "leaf",
                "BigCupboard BigCupboard1021 53 60"),
    };

    /// <summary>
    /// The place must be a key of the table, or the lookup throws before anything is drawn.
    /// </summary>
    public static void Paint(SKCanvas canvas, SKRect at, string place)
    {
        Motif motif = motifs[place];
        Hue hue = Hue.Of(motif.Hue);
        // The shadow reaches down to the bottom of the area while the card ends 3 above it, so a
        // strip shows below.
        Felt.Fill(canvas, Felt.Rect(at.Left + 1, at.Top + 4, at.Width - 2, at.Height - 4, 9), Felt.Warm.WithAlpha(70));
        using SKPath card = Felt.Rect(at.Left + 1, at.Top + 1, at.Width - 2, at.Height - 4, 8);
        Felt.Fill(canvas, card, new SKColor(0xFFFFFDF6));
        Felt.Line(canvas, card, Hue.Of("brown").Base, 1.4f);

        // The extra 2 at the bottom allow for the raised card: its rim is 4 wide on all four
        // sides.
        var view = new SKRect(at.Left + Margin, at.Top + Margin, at.Right - Margin, at.Bottom - Margin - 2);
        canvas.Save();
        // The clip holds for the ribbon too, whose right end runs 4 past the view so that its
        // outline there is cut away.
        canvas.ClipPath(Felt.Rect(view.Left, view.Top, view.Width, view.Height, 5), SKClipOperation.Intersect, true);
        Photograph(canvas, view, motif);

        NameBand(canvas, view, hue);
        canvas.Restore();
    }

    /// <summary>A ribbon under the name: white letters stand out on it whatever lies behind, and the picture stays bright.</summary>
    private static void NameBand(SKCanvas canvas, SKRect view, Hue hue)
    {
        const float Half = 16.5f;
        using SKPath ribbon = Felt.Parse(FormattableString.Invariant(
            $"M{view.Right + 4} {view.MidY - Half}H{view.Left + 70}l9 {Half}l-9 {Half}H{view.Right + 4}Z"));
        Felt.Fill(canvas, Felt.Moved(ribbon, 1, 2.5f), hue.Line.WithAlpha(80));
        Felt.Fill(canvas, ribbon, hue.Shadow);
        Felt.Line(canvas, ribbon, hue.Line, 1.8f);
        foreach (float y in (float[])[view.MidY - Half + 3.5f, view.MidY + Half - 3.5f])
        {
            Felt.Seam(canvas, Felt.Parse(FormattableString.Invariant($"M{view.Left + 78} {y}H{view.Right}")), hue.Light, 1.2f, 4, 3.5f);
        }
    }

    /// <summary>
    /// The canvas calls act on a point in reverse order: the sight cell goes to zero, is scaled,
    /// then lands at 24% of the width and half the height. A view 260 wide with a motif of 2600 is
    /// drawn at a tenth.
    /// </summary>
    private static void Photograph(SKCanvas canvas, SKRect view, Motif motif)
    {
        canvas.Save();
        canvas.Translate(view.Left + (view.Width * SightAt), view.MidY);
        canvas.Scale(view.Width / motif.Width);
        Spot sight = Iso.At(motif.X, motif.Y);
        canvas.Translate((float)-sight.X, (float)-sight.Y);
        using var easel = new Easel(canvas);
        motif.Paint(easel);
        // Pieces are drawn in the order listed, so a later one covers an earlier one.
        foreach (string[] words in motif.Furniture.Select(piece => piece.Split(' ')))
        {
            var (design, colours) = Workshop.Find(words[0], words[1]);
            Spot foot = Iso.At(Embedded.Whole(words[2]), Embedded.Whole(words[3]));
            canvas.Save();
            canvas.Translate((float)foot.X, (float)foot.Y);
            design.Draw(easel, new Piece(design, words[1], colours));
            canvas.Restore();
        }

        canvas.Restore();
    }

    /// <summary>
    /// The clip bounds are in local units, after scaling, so a painter sees about as many pixels
    /// across as the motif's width. They must be read when the card is painted, not when the table
    /// is built.
    /// </summary>
    private static Action<Easel> Place(Plot walk, SeasonColours season, Action<Scenery> draw) => easel =>
    {
        SKRect seen = easel.Canvas.LocalClipBounds;
        draw(new Scenery(easel, new View(seen.Left, seen.Top, seen.Right, seen.Bottom), walk, season));
    };

    private static void LivingRoom(Easel easel)
    {
        easel.Canvas.DrawColor(Hue.Of("mint").Light);
        using SKPath floor = Felt.Parse("M0 0L2000 1000H-2000Z");
        Felt.Fill(easel.Canvas, floor, Hue.Of("brown").Light);
        Felt.Line(easel.Canvas, floor, Hue.Of("cream").Base, 16);
    }

    private static void WaterPark(Easel easel)
    {
        easel.Canvas.DrawColor(Hue.Of("leaf").Light);
        Pool.Draw(easel);
        Slides.Lanes(easel);
    }

    /// <param name="X">The cell at which the card looks.</param>
    /// <param name="Width">How many pixels of the place's picture the card takes in.</param>
    /// <param name="Furniture">From back to front: kind, name, cell.</param>
    private sealed record Motif(Action<Easel> Paint, double X, double Y, float Width, string Hue, params string[] Furniture);
}
