/*
 * Maps the name of a layer to the code that paints it. Paint looks the name up in one table and
 * calls the entry with the canvas, the rectangle and the words of the recipe; the entry reads
 * those words by position and passes them on as hues, numbers or names to the drawing classes.
 * HueAt lets a recipe leave a colour out, and Sunken picks the three colours of a field. The
 * "fine" entry comes back to the same table to paint another kind at a larger scale, so kinds must
 * stay callable with nothing but these three arguments.
 */
using Pelmora.Artwork.Interface.Festive;
using Pelmora.Artwork.Interface.Pictures;
using Pelmora.Artwork.Kit;
using static Pelmora.Artwork.Kit.Embedded;

namespace Pelmora.Artwork.Interface;

/// <summary>What a layer of a recipe can be, by its name.</summary>
public static class LayerKinds
{
    /// <summary>
    /// The meaning of a word depends on its place and on the kind. An entry that tests the length
    /// or uses HueAt treats the word as optional; one that reads w[0] or w[1] directly needs it,
    /// and a recipe that lacks it fails there with an IndexOutOfRangeException.
    /// </summary>
    public delegate void Kind(SKCanvas canvas, SKRect at, string[] words);

    /// <summary>
    /// Filled once and only read afterwards, so lookups from several threads need no lock. The
    /// entries are set through the indexer, so a name listed twice raises no error: the later entry
    /// silently replaces the earlier one. Names are matched exactly, including upper and lower
    /// case.
    /// </summary>
    private static readonly Dictionary<string, Kind> kinds = new()
    {
        ["panel"] = (c, at, w) => Joinery.Panel(c, at, HueAt(w, 0), HueAt(w, 1)),
        ["box"] = (c, at, w) => Joinery.Frame(c, at, 20, 10, HueAt(w, 0), HueAt(w, 1)),
        ["sheet"] = (c, at, w) => Joinery.Frame(c, at, 14, 6, HueAt(w, 0), HueAt(w, 1)),
        ["fine"] = (c, at, w) => Fine(c, at, Number(w[0]), w[1], w[2..]),
        ["rim"] = (c, at, _) => Joinery.Rim(c, at, 18, 8),
        ["title"] = (c, at, w) => Joinery.Title(c, at, HueAt(w, 0)),
        ["plate"] = (c, at, w) => Joinery.Title(c, at, HueAt(w, 0), false),
        ["sweets"] = (c, at, _) => Scenes.Sweets(c, at),
        ["button"] = (c, at, w) => Joinery.Button(c, at, HueAt(w, 0) ?? Hue.Of("butter"), w.Length > 1 ? Number(w[1]) : 0),
        ["knob"] = (c, at, w) => Joinery.Knob(c, at, HueAt(w, 0) ?? Hue.Of("butter")),
        ["token"] = (c, at, w) =>
        {
            // The token goes down first, so that the icon lies on top of it; without a word it
            // stays bare.
            Joinery.Token(c, at);
            if (w.Length > 0)
            {
                // The smaller side sets the size, so the icon fits whichever way the rectangle is
                // stretched: in 100 by 60 it is drawn at 60 * 0.64 = 38.4.
                IconBook.Draw(c, w[0], at.MidX, at.MidY, Math.Min(at.Width, at.Height) * 0.64f);
            }
        },
        ["field"] = (c, at, w) => Field(c, at, w.Length > 0 ? w[0] : "cream", w.Length > 1 ? Number(w[1]) : 17),
        ["ruled"] = (c, at, w) =>
        {
            // The field has to come before the lines, since it would cover them. Its kind and its
            // radius of 12 are fixed here, so both words of the recipe are left for the lines.
            Field(c, at, "white", 12);
            Stationery.Lines(c, at, Number(w[0]), Number(w[1]));
        },
        ["ripples"] = (c, at, _) => BeachGames.Ripples(c, at),
        ["strip"] = (c, at, w) => Joinery.Strip(c, at, HueAt(w, 0) ?? Hue.Of("leaf")),
        ["icon"] = (c, at, w) => IconBook.Draw(
            c, w[0], at.MidX, at.MidY, Math.Min(at.Width, at.Height) * (w.Length > 1 ? Number(w[1]) : 1), w.Length > 2 ? Number(w[2]) : 0),
        ["art"] = (c, at, w) => Art(c, SvgDrawings.Display[w[0]], at),
        ["arrow"] = (c, at, w) => Marks.Arrow(c, at, w[0], HueAt(w, 1) ?? Hue.Of("brown")),
        ["cross"] = (c, at, _) => Marks.Cross(c, at),
        ["rays"] = (c, at, w) => Marks.Rays(c, at, HueAt(w, 0) ?? Hue.Of("butter")),
        ["ray"] = (c, at, w) => Marks.Ray(c, at, HueAt(w, 0) ?? Hue.Of("butter")),
        ["glow"] = (c, at, w) => Marks.Glow(c, at, HueAt(w, 0) ?? Hue.Of("butter")),
        ["flag"] = (c, at, w) => Marks.Flag(c, at, HueAt(w, 0) ?? Hue.Of("coral")),
        ["ribbon"] = (c, at, w) => Marks.Ribbon(c, at, HueAt(w, 0) ?? Hue.Of("leaf")),
        ["seal"] = (c, at, w) => Marks.Seal(c, at, HueAt(w, 0) ?? Hue.Of("lilac")),
        ["bubble"] = (c, at, w) => Marks.Bubble(c, at, HueAt(w, 0)),
        ["fold"] = (c, at, w) => Felt.Seam(
            c, Felt.Parse(FormattableString.Invariant($"M{at.Left + 4} {at.Top + 2}H{at.Right - 4}")),
            HueAt(w, 0)?.Base ?? Hue.Of("cream").Line),
        ["blaze"] = (c, at, _) => Marks.Glow(c, at, Hue.Of("honey") with { Light = Hue.Of("honey").Base }),
        ["ring"] = (c, at, w) => Marks.Ring(c, at, HueAt(w, 0) ?? Hue.Of("butter")),
        ["mask"] = (c, at, w) => Felt.Fill(
            c, Felt.Rect(at.Left, at.Top, at.Width, at.Height, w.Length > 0 ? Number(w[0]) : 0), SKColors.White),
        ["slot"] = (c, at, _) => Art(c, SvgDrawings.Display["AvaBkg"], at),
        ["cell"] = (c, at, _) => Marks.Cell(c, at),
        ["check"] = (c, at, _) => Marks.CheckBox(c, at),
        ["glyph"] = (c, at, w) => Marks.Glyph(c, at, w[0]),
        ["band"] = (c, at, w) => Marks.Band(c, at, HueAt(w, 0) ?? Hue.Of("blue")),
        ["slant"] = (c, at, w) => Marks.Slant(c, at, HueAt(w, 0) ?? Hue.Of("leaf")),
        ["daysheet"] = (c, at, _) => Marks.DaySheet(c, at),
        ["tab"] = (c, at, w) =>
        {
            // The icon takes word 0 and is required, so the hue is word 1 here, unlike in
            // "button", where it comes first.
            Joinery.Button(c, at, HueAt(w, 1) ?? Hue.Of("cream"), 16);
            // The icon sits 3 above the middle, since y grows downwards, and takes 0.72 of the
            // smaller side: 36 on a tab of 80 by 50.
            IconBook.Draw(c, w[0], at.MidX, at.MidY - 3, Math.Min(at.Width, at.Height) * 0.72f);
        },
        ["pointer"] = (c, at, _) => Marks.Pointer(c, at),
        ["nameplate"] = (c, at, _) => Marks.NamePlate(c, at),
        ["frame"] = (c, at, w) => Marks.HollowFrame(c, at, HueAt(w, 0) ?? Hue.Of("blue"), Number(w[1])),
        ["outline"] = (c, at, w) => Marks.Outline(c, at, Hue.Of(w[0]), Number(w[1])),
        ["timer"] = (c, at, w) => Marks.Timer(c, at, Number(w[0]) / Number(w[1])),
        ["chain"] = (c, at, w) => Marks.Chain(c, at, w.Length > 0),
        ["heartmask"] = (c, at, _) => Felt.Fill(
            c, Felt.Changed(Felt.Heart(0, 0, 1), SKMatrix.CreateScaleTranslation(at.Width - 2, at.Height - 2, at.MidX, at.MidY)),
            SKColors.White),
        ["cardback"] = (c, at, _) => Marks.CardBack(c, at),
        ["cardface"] = (c, at, _) => Joinery.Frame(c, at, 20, 6, Hue.Of("sky"), Hue.Of("white")),
        ["flag-english"] = (c, at, _) => Marks.EnglishFlag(c, at),
        ["flag-russian"] = (c, at, _) => Marks.RussianFlag(c, at),
        ["postcard"] = (c, at, w) => Postcards.Paint(c, at, w[0]),
        ["trail"] = (c, at, _) => Travel.Trail(c, at),
        ["garden-party"] = (c, at, _) => Invitations.GardenParty(c, at),
        ["gate"] = (c, at, _) => Invitations.Gate(c, at),
        ["street"] = (c, at, _) => EveningStreet.Houses(c, at),
        ["friends"] = (c, at, _) => EveningStreet.Friends(c, at),
        ["backdrop"] = (c, at, w) => Scenes.Backdrop(c, at, w[0], w.Length > 1 ? Number(w[1]) : 14),
        ["fitting-room"] = (c, at, _) => FittingRoom.Paint(c, at),
        ["scale"] = FittingRoom.Scale,
        ["showcase"] = (c, at, _) => Boutique.Case(c, at),
        ["cord"] = (c, at, _) => Boutique.Cord(c, at),
        ["dressing-room"] = (c, at, _) => Scenes.DressingRoom(c, at),
        ["water"] = (c, at, w) => Scenes.Water(c, at, Hue.Of("sky"), Number(w[0])),
        ["wave"] = (c, at, w) => Scenes.Water(c, at, Hue.Of(w[0]), Number(w[1])),
        ["portrait"] = (c, at, w) => Portraits.Paint(c, at, w[0]),
        ["sticker"] = (c, at, w) => Animals.Sticker(c, at, w[0], (int)Number(w[1])),
        ["animal"] = (c, at, w) => Animals.Portrait(c, at, w[0]),
        ["machine"] = (c, at, _) => ToyMachine.Body(c, at),
        ["machine-back"] = (c, at, _) => ToyMachine.Back(c, at),
        ["machine-knob"] = (c, at, _) => ToyMachine.Knob(c, at),
        ["machine-gloss"] = (c, at, _) => ToyMachine.Gloss(c, at),
        ["machine-sign"] = (c, at, w) => ToyMachine.Sign(c, at, Hue.Of(w[0]), w[1..]),
        ["toy-shop"] = (c, at, _) => ToyMachine.Shop(c, at),
        ["bay"] = (c, at, w) => BeachGames.Bay(c, at, Number(w[0])),
        ["pier"] = (c, at, _) => BeachGames.Pier(c, at),
        ["sand"] = (c, at, w) => BeachGames.Sand(c, at, Number(w[0])),
        ["heart-box"] = (c, at, _) => HeartBox.Paint(c, at),
        ["capsule"] = (c, at, w) => ToyMachine.Capsule(c, at, Hue.Of(w[0])),
        ["wordmark"] = (c, at, _) => Travel.WordMark(c, at),
        ["sky-day"] = (c, at, _) => Travel.Sky(c, at, true),
        ["sky-night"] = (c, at, _) => Travel.Sky(c, at, false),
        ["cloud"] = (c, at, _) => Travel.Cloud(c, at),
        ["globe"] = (c, at, _) => Travel.Globe(c, at),
        ["house"] = (c, at, w) => Travel.House(c, at, (int)Number(w[0])),
        ["tree"] = (c, at, w) => Travel.Tree(c, at, (int)Number(w[0])),
        ["lamp"] = (c, at, _) => Travel.Lamp(c, at),
        ["toast"] = (c, at, _) => Marks.Toast(c, at),
        ["crest"] = (c, at, w) =>
        {
            // An emblem in place of a title.
            SKRect round = SKRect.Create(at.MidX - (at.Height / 2), at.Top, at.Height, at.Height);
            // The seal gets a square as high as the rectangle and centred across it; the width
            // only sets the middle. In a place 200 wide and 60 high that starts at x = 0, the
            // square runs from 70 to 130. Where the height is greater than the width, it sticks
            // out on both sides.
            Marks.Seal(c, round, Hue.Of(w[0]));
            // The icon comes second, to lie on the seal, and is measured by the height alone like
            // the seal itself: at a height of 60 it is drawn at 37.2.
            IconBook.Draw(c, w[1], at.MidX, at.MidY, at.Height * 0.62f);
        },
        ["step"] = (c, at, w) => Trimmings.Hint(c, at, w[0], false),
        ["goal"] = (c, at, w) => Trimmings.Hint(c, at, w[0], true),
        ["mishap"] = (c, at, _) => Vignettes.Mishap(c, at),
        ["cords"] = (c, at, _) => Vignettes.Cords(c, at),
        ["lane"] = (c, at, w) => Travel.Lane(c, at, Number(w[0]), Number(w[1]), w[2] == "night"),
        ["town"] = (c, at, _) => Travel.Town(c, at),
        ["speech"] = (c, at, _) => Trimmings.Speech(c, at),
        ["tag"] = (c, at, _) => Joinery.Tag(c, at),
        ["sewn-rim"] = (c, at, _) => Joinery.SewnRim(c, at),
        ["doorstep"] = (c, at, _) => Vignettes.Doorstep(c, at),
        ["lace"] = (c, at, _) => Vignettes.Lace(c, at),
        ["complaint-box"] = (c, at, _) => Moderation.ComplaintBox(c, at),
        ["barrier"] = (c, at, _) => Moderation.Barrier(c, at),
        ["hushed"] = (c, at, _) => Moderation.Hushed(c, at),
        ["files"] = (c, at, _) => Moderation.Files(c, at),
        ["roof"] = (c, at, w) => Moderation.Roof(c, at, Hue.Of(w[0])),
        ["binder"] = (c, at, _) => Stationery.Binder(c, at),
        ["air-mail"] = (c, at, _) => Stationery.AirMail(c, at),
        ["postage"] = (c, at, w) => Stationery.Postage(c, at, Hue.Of(w[0]), w[1]),
        ["postmark"] = (c, at, _) => Stationery.Postmark(c, at),
        ["wall-shelf"] = (c, at, _) => Stationery.Shelf(c, at),
        ["head"] = (c, at, w) => Trimmings.Head(c, at, Hue.Of(w[0])),
        ["spots"] = (c, at, w) => Trimmings.Spots(c, at, Hue.Of(w[0])),
        ["garland"] = (c, at, _) => Trimmings.Garland(c, at),
        ["awning"] = (c, at, w) => ShopFittings.Awning(c, at, Hue.Of(w[0])),
        ["parlour"] = (c, at, w) => ShopFittings.Parlour(c, at, Hue.Of(w[0]), Number(w[1])),
        ["shelf"] = ShopFittings.Shelf,
        ["print"] = ShopFittings.Print,
        ["row"] = ShopFittings.Row,
        ["strand"] = Trimmings.Strand,
        ["flags"] = Trimmings.Flags,
        ["trade-counter"] = (c, at, _) => Market.Counter(c, at),
        ["scales"] = Market.Scales,
        ["cauldron"] = (c, at, _) => Market.Cauldron(c, at),
        ["unwrapping"] = (c, at, _) => Market.Unwrapping(c, at),
        ["confetti"] = (c, at, w) => Market.Confetti(c, at, (int)Number(w[0])),
        ["counter"] = (c, at, w) => WorkFittings.Counter(c, at, Hue.Of(w[0])),
        ["ladder"] = (c, at, w) => WorkFittings.Ladder(c, at, (int)Number(w[0])),
        ["pegboard"] = (c, at, _) => WorkFittings.Pegboard(c, at),
        ["pin-head"] = (c, at, w) => WorkFittings.PinHead(c, at, Hue.Of(w[0])),
        ["pin-tail"] = (c, at, _) => WorkFittings.PinTail(c, at),
        ["halo"] = (c, at, _) => ShopFittings.Halo(c, at),
        ["yard"] = (c, at, w) => ShopFittings.Yard(c, at, Number(w[0])),
        ["stage"] = (c, at, _) => ShopFittings.Stage(c, at),
        ["new-room"] = (c, at, _) => ShopFittings.NewRoom(c, at),
        ["podium"] = (c, at, _) => Keepsakes.Podium(c, at),
        ["page"] = (c, at, _) => Keepsakes.Page(c, at),
        ["tape"] = (c, at, w) => Keepsakes.Tape(c, at, Hue.Of(w[0])),
        ["prize-places"] = (c, at, _) => Keepsakes.PrizePlaces(c, at),
        ["pencil"] = (c, at, _) => Keepsakes.Pencil(c, at),
        ["ink-mark"] = (c, at, _) => Keepsakes.InkMark(c, at),
        ["rubber-stamp"] = (c, at, _) => Keepsakes.RubberStamp(c, at),
        ["loops"] = (c, at, _) => Keepsakes.Loops(c, at),
        ["locket"] = (c, at, _) => Keepsakes.Locket(c, at),
        ["photo"] = (c, at, _) => Keepsakes.Photo(c, at),
        ["advent-house"] = (c, at, _) => AdventHouse.Paint(c, at),
        ["advent-door"] = (c, at, w) => AdventHouse.Door(c, at, Hue.Of(w[0])),
        ["advent-doorway"] = (c, at, _) => AdventHouse.Doorway(c, at),
        ["advent-niche"] = (c, at, _) => AdventHouse.Niche(c, at),
        ["news"] = NewsPictures.Paint,
        ["festival"] = Festivals.Landscape,
        ["guest"] = Festivals.Guest,
        ["pet"] = (c, at, w) => PetActor.Draw(c, at.MidX, at.Bottom, w[1] == "left" ? -at.Height : at.Height, w[0]),
        ["prop"] = (c, at, w) => Tableau.Prop(c, w[0], at.MidX, at.Bottom, Math.Min(at.Width, at.Height)),
        ["farewell"] = (c, at, _) => Festivals.Farewell(c, at),
        ["pile"] = (c, at, w) => Marks.Pile(c, at, w[0], (int)Number(w[1])),
    };

    /// <summary>
    /// Paints one layer. The sprite's name plays no part in the drawing; it is there only so that
    /// the error for an unknown kind tells which recipe to look at. Errors from within an entry,
    /// such as a missing word, pass through without that name.
    /// </summary>
    public static void Paint(SKCanvas canvas, string kind, SKRect at, string[] words, string sprite)
    {
        if (!kinds.TryGetValue(kind, out Kind? paint))
        {
            throw new FormatException($"{sprite}: no kind of layer is called '{kind}'");
        }

        paint(canvas, at, words);
    }

    /// <summary>Another layer with lines as thin as befits a picture that is shown so many times larger.</summary>
    private static void Fine(SKCanvas canvas, SKRect at, float shown, string kind, string[] words)
    {
        using SKAutoCanvasRestore place = canvas.At(at.Left, at.Top);
        // The canvas shrinks by the same factor by which the rectangle below grows, so the layer
        // keeps its place and size while fixed measures inside the kind, such as line widths and
        // corner radii, come out thinner. With shown = 4, a place of 100 by 40 is painted as 400
        // by 160 at a quarter of the scale, and a line of width 3 ends up 0.75 wide. The number
        // must be above zero.
        canvas.Scale(1 / shown);
        // The rectangle starts at 0, 0 because the canvas has already been moved to the corner of
        // the place. The lookup is direct, so an unknown inner kind ends in a KeyNotFoundException
        // and not in the FormatException of Paint.
        kinds[kind](canvas, SKRect.Create(at.Width * shown, at.Height * shown), words);
    }

    /// <summary>
    /// Gives null both for a word that is not there and for "-", which keeps a place free so that a
    /// later word can still be given. For the words "- leaf", index 0 gives null, index 1 the hue
    /// "leaf" and index 2 null again. The caller then either falls back on its own default with ??
    /// or passes the null on, as "panel" and "title" do.
    /// </summary>
    private static Hue? HueAt(string[] words, int index) => words.Length > index && words[index] != "-" ? Hue.Of(words[index]) : null;

    /// <summary>
    /// Draws a sunken field. The kind may be a name from the table in Sunken or any word that
    /// Hue.Of takes, so a recipe can use the hues of other layers here too.
    /// </summary>
    private static void Field(SKCanvas canvas, SKRect at, string kind, float radius)
    {
        (uint fill, uint dark, uint line) = Sunken(kind);
        Joinery.Field(canvas, at, new SKColor(fill), new SKColor(dark), new SKColor(line), radius);
    }

    /// <summary>
    /// The colours are written as alpha, red, green and blue, so a leading FF is opaque; the line
    /// of "blank" is 0 and therefore fully transparent. The names listed here win over hues of the
    /// same name: a field called "sky" gets the three colours below, not those of Hue.Of("sky").
    /// Only a name that matches none of them reaches the last case, so adding a name that is also a
    /// hue changes the fields that use it now.
    /// </summary>
    private static (uint Fill, uint Dark, uint Line) Sunken(string kind) => kind switch
    {
        "cream" => (0xFFFFF3D6, 0xFFF0DCB0, 0xFFCE9A54),
        "white" => (0xFFFFFEFA, 0xFFEFE0C0, 0xFFCE9A54),
        "foam" => (0xFFE6F6FD, 0xFFB9E0F2, 0xFF63B3DD),
        "mauve" => (0xFFF3EBFD, 0xFFD9C9F0, 0xFFA98BD6),
        "sand" => (0xFFF3DDB2, 0xFFE3C48C, 0xFFCE9A54),
        "brown" => (0xFF8A552B, 0xFF5E3716, 0xFF4A2C14),
        "dark" => (0xFF5E3716, 0xFF3C210D, 0xFF3C210D),
        "deep" => (0xFF3480B4, 0xFF23638F, 0xFF1A5680),
        "sky" => (0xFFA9DCF5, 0xFF7FBFDF, 0xFF5DA3C8),
        "violet" => (0xFF5D4396, 0xFF453071, 0xFF35235C),
        "rose" => (0xFFFFE6EC, 0xFFF3BFCC, 0xFFE27590),
        "slot" => (0xFF9BCBE4, 0xFF6FA8C8, 0xFF5D90AE),
        "mint" => (0xFFD9F7E0, 0xFFA6DDB8, 0xFF66BF86),
        "blank" => (0xFF4A2A12, 0xFF3C210D, 0u),
        "stone" => (0xFFDDD7CC, 0xFFB0A89A, 0xFF8C8476),
        _ => Plain(Hue.Of(kind)),
    };

    /// <summary>
    /// Takes base, shadow and line of the hue as packed numbers, so that both sources give the same
    /// triple and Field can turn either back into colours in one place.
    /// </summary>
    private static (uint Fill, uint Dark, uint Line) Plain(Hue hue) => ((uint)hue.Base, (uint)hue.Shadow, (uint)hue.Line);

    /// <summary>
    /// Only the upper left corner of the rectangle counts. The picture is drawn in its own units
    /// and is neither scaled to the width and height nor clipped to them.
    /// </summary>
    private static void Art(SKCanvas canvas, SKPicture picture, SKRect at)
    {
        using SKAutoCanvasRestore place = canvas.At(at.Left, at.Top);
        canvas.DrawPicture(picture);
    }
}
