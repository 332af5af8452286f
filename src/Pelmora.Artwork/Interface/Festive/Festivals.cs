/*
 * Draws the festive artwork: a landscape that fills a box, a guest with a gesture, and a farewell
 * picture in a round frame. Landscape finds a scene by its key and hands it to Tableau.Set, which
 * clips and scales the canvas and then calls the scene with a Tableau to paint on. A scene works
 * from back to front, because later props cover earlier ones, and places things by t.Width and
 * t.Ground so that it fits other shapes. NewsPictures builds on four of these scenes and on Cast.
 */
using Pelmora.Artwork.Kit;

namespace Pelmora.Artwork.Interface.Festive;

/// <summary>The landscape of each festival, to fit a box of any shape, and the people who celebrate it or are at work.</summary>
internal static class Festivals
{
    /// <summary>
    /// The key is the first word given to Landscape and must match in case; an unknown one throws
    /// KeyNotFoundException before anything is drawn.
    /// </summary>
    private static readonly Dictionary<string, Action<Tableau>> landscapes = new()
    {
        ["easter"] = Easter,
        ["halloween"] = Halloween,
        ["winter"] = Winter,
        ["autumn"] = Autumn,
        ["defender"] = Defender,
        ["march"] = March,
        ["valentine"] = Valentine,
        ["summer"] = Summer,
    };

    public static IReadOnlyDictionary<string, Actor> Cast { get; } = new Dictionary<string, Actor>
    {
        ["bunny"] = Actor.Woman(3, "Ears:bunny", "SelfTop:summer dress"),
        ["seeker"] = Actor.Man(5, "Hat:sun hat", "SelfTop:dungarees"),
        ["bat"] = Actor.Woman(8, "Wings:bat", "Hat:witch", "SelfTop:party dress"),
        ["imp"] = Actor.Man(2, "Horns:little horns", "Neck:cape", "SelfTop:suit"),
        ["reindeer"] = Actor.Woman(11, "Horns:antlers", "Neck:scarf", "SelfTop:dress with sleeves"),
        ["skater"] = Actor.Man(7, "Hat:beanie", "Neck:scarf", "Top:cardigan", "Shoes:boots"),
        ["painter"] = Actor.Woman(6, "Hat:beret", "Neck:scarf", "Shoes:rain boots"),
        ["fox"] = Actor.Man(9, "Ears:fox", "Tail:fox", "Shoes:boots"),
        ["captain"] = Actor.Man(4, "Hat:cap", "Neck:medal", "Shoes:laced boots"),
        ["scout"] = Actor.Woman(14, "Hat:beret", "Neck:neckerchief", "SelfTop:jumpsuit"),
        ["florist"] = Actor.Woman(17, "Hat:wreath", "SelfTop:long dress"),
        ["suitor"] = Actor.Man(12, "Neck:bow tie", "Top:waistcoat"),
        ["cupid"] = Actor.Woman(21, "Horns:hearts", "Wings:angel", "SelfTop:party dress"),
        ["bather"] = Actor.Woman(24, "Hat:sun hat", "Neck:flower garland", "SelfTop:summer dress"),
        ["cook"] = Actor.Man(20, "Hat:chef", "Top:GenM_GenF_TopChef"),
        ["scientist"] = Actor.Woman(10, "Glasses:round", "SelfTop:GenM_GenF_SelfTopLab"),
        ["surfer"] = Actor.Man(15, "Glasses:sunglasses", "Neck:flower garland", "Top:polo"),
    };

    /// <summary>The words are the festival, the scale of its props, and how much ground lies in front.</summary>
    public static void Landscape(SKCanvas canvas, SKRect at, string[] words) =>
        Tableau.Set(canvas, at, Embedded.Number(words[1]), Embedded.Number(words[2]), landscapes[words[0]]);

    /// <summary>
    /// The words are the role, the way it looks ("left", "right"), and what it holds or "cheers"; without either it waves.
    /// </summary>
    public static void Guest(SKCanvas canvas, SKRect at, string[] words)
    {
        (Gesture gesture, string? holds) = words switch
        {
            [_, _] => (Gesture.Waves, null),
            [_, _, "cheers"] => (Gesture.Cheers, null),
            _ => (Gesture.Shows, words[2]),
        };
        // The count of words has settled the gesture: "bat left" waves, "bat left cheers" cheers,
        // and "bat left egg" shows an egg. The case for "cheers" has to precede the catch-all, or
        // the word would be taken for a thing to hold. A negative height turns the figure to the
        // left, and any second word but "left" gives the right.
        Cast[words[0]].Draw(canvas, at.MidX, at.Bottom, words[1] == "left" ? -at.Height : at.Height, gesture, holds);
    }

    /// <summary>Lumko waves in a round frame.</summary>
    public static void Farewell(SKCanvas canvas, SKRect at)
    {
        using SKPath round = Felt.Oval(at.MidX, at.MidY, (at.Width / 2) - 4, (at.Height / 2) - 4);
        Felt.FillDown(canvas, round, Hue.Of("sky").Base, Hue.Of("sky").Light);
        // The figure sits low and would reach past the oval, so it is clipped. The clip must be
        // gone before the rim is drawn, or the outer half of both lines would be lost.
        canvas.Save();
        canvas.ClipPath(round, SKClipOperation.Intersect, true);
        IconBook.Draw(canvas, "Lumko", at.MidX - 1, at.MidY + (at.Height * 0.2f), at.Height * 0.72f);
        canvas.Restore();
        Felt.Line(canvas, round, Felt.Warm, 8);
        Felt.Line(canvas, round, Hue.Of("honey").Base, 4);
    }

    /// <summary>
    /// The fence comes before the floor, whose edge then covers the feet of the pales. Trees keep a
    /// fixed distance from the edges and clouds a share of the width, so a wider box opens up the
    /// middle.
    /// </summary>
    public static void Easter(Tableau t)
    {
        t.Sky(0xFF8FD0F4, 0xFFFFF4D8);
        t.Cloud(t.Width * 0.3f, 58, 0.9f);
        t.Cloud(t.Width * 0.72f, 46, 0.7f);
        t.Hills(0xFFBFE6B0, 84, shift: 40);
        t.Fence("cream");
        t.Floor(0xFF9CD67E, 0xFF4C9A58);
        t.Tree(26, 150, "rose", "white");
        t.Tree(t.Width - 22, 136, "mint", "white");
        t.Bunting(0, "rose", "butter", "mint", "sky", "lilac");
        t.Row(step: 47, size: 24, before: -6, "egg", "daisy", "tulip", "egg", "flower");
    }

    public static void Winter(Tableau t)
    {
        t.Sky(0xFF2B4C94, 0xFF9CCBF0);
        t.Hills(0xFFC4DDF4, 80, shift: 90);
        t.House(t.Width * 0.3f, 70, "wine", "white");
        t.House(t.Width * 0.68f, 60, "honey", "white");
        t.Floor(0xFFFFFFFF, 0xFFBBD6EE);
        t.Fir(34, 150, trimmed: true);
        t.Fir(t.Width - 72, 96);
        t.Fir(t.Width - 22, 140);
        t.Snow();
        t.Lights(0);
    }

    public static void March(Tableau t)
    {
        t.Sky(0xFFA6DCF6, 0xFFFFE9EE);
        t.Icon("sun", t.Width * 0.5f, 42, 56);
        t.Cloud(t.Width * 0.34f, 44, 0.8f);
        t.Hills(0xFFCDEBC0, 76, shift: 110);
        t.Floor(0xFFA6DC8C, 0xFF4C9A58);
        t.Tree(18, 160, "rose", "white");
        t.Tree(t.Width - 96, 104, "lilac", "white");
        t.Tree(t.Width - 20, 146, "rose", "white");
        t.Strew(70, (x, y, i) => t.Icon("flower", x, y, 10 + (i % 3 * 2), i * 50));
        t.Row(step: 27, size: 34, before: -10, "tulip", "daisy", "tulip", "rose");
    }

    public static void Summer(Tableau t)
    {
        t.Sky(0xFF62BDF0, 0xFFE3F8F4);
        t.Icon("sun", t.Width * 0.92f, 62, 54);
        t.Cloud(t.Width * 0.28f, 62, 0.9f);
        // The nearer band has to be the lower one, 52 against 68, or it would hide the farther.
        // Their shifts differ by 110 while crests lie 300 apart, so the two do not run in step.
        t.Hills(0xFF7FD2E8, 68, shift: 20);
        t.Hills(0xFF4FB4DC, 52, shift: 130);
        t.Floor(0xFFFFEBB8, 0xFFEFC57E);
        t.Stand("palm-tree", 58, 150, before: -20);
        t.Stand("palm-tree", t.Width - 54, 134, before: -20);
        t.Bunting(0);
        t.Row(step: 142, size: 20, before: -5, "shell", "starfish");
    }

    private static void Halloween(Tableau t)
    {
        t.Sky(0xFF261C58, 0xFFB2588E);
        t.Stars();
        t.Moon(t.Width / 2, 62, 40);
        t.Hills(0xFF4A3480, 76, shift: 60);
        t.House(48, 112, "violet", "night");
        t.House(t.Width - 56, 128, "plum", "night");
        t.Fence("night");
        t.Floor(0xFF54408C, 0xFF35235C);
        t.Bat((t.Width / 2) + 12, 52, 1);
        t.Bat((t.Width / 2) - 58, 30, 0.7f);
        t.Bat(t.Width * 0.72f, 24, 0.6f);
        t.Icon("ghost", t.Width - 118, 52, 42, 12);
        t.Glow(t.Width / 2, t.Ground - 22, 62);
        t.Stand("pumpkin-cat", (t.Width / 2) - 40, 36);
        t.Stand("pumpkin-scared", (t.Width / 2) + 42, 40);
        // Drawn last and 4 units nearer, this pumpkin overlaps both neighbours: it reaches 27 to
        // each side of the middle, and theirs begin at 22.
        t.Stand("pumpkin-angry", t.Width / 2, 54, before: 4);
    }

    private static void Autumn(Tableau t)
    {
        t.Sky(0xFFF08E5C, 0xFFFFE6A8);
        t.Hills(0xFFE8B070, 84, shift: 50);
        // These two trees precede the floor, which hides the foot of their trunks and sets them
        // behind the rise; the later pair stands in front of it.
        t.Tree(t.Width * 0.36f, 78, "honey");
        t.Tree(t.Width * 0.62f, 88, "wine");
        t.Floor(0xFFD2B060, 0xFF96632E);
        t.Tree(24, 160, "coral", "butter");
        t.Tree(t.Width - 24, 150, "honey", "butter");
        t.Strew(64, (x, y, i) => t.Icon("leaf", x, y, 13 + (i % 3 * 3), i * 67));
        t.Lanterns(0, size: 28);
        t.Row(step: 58, size: 22, before: 0, "leaf", "pumpkin", "leaf", "food");
    }

    private static void Defender(Tableau t)
    {
        t.Sky(0xFF6DB4E8, 0xFFE6F4F4);
        t.Cloud(t.Width * 0.36f, 52, 0.9f);
        t.Cloud(t.Width * 0.66f, 70, 0.7f);
        t.Hills(0xFFA9CFA0, 80, shift: 30);
        t.Floor(0xFFA8C47A, 0xFF5E8648);
        t.Tent(30, 112, "leaf");
        t.Tent(t.Width - 116, 80, "blue");
        t.Tent(t.Width - 36, 104, "coral");
        t.Bunting(0, "leaf", "butter", "coral");
        t.Stand("drum", t.Width - 140, 36);
        t.Stand("trophy", t.Width - 100, 40);
    }

    private static void Valentine(Tableau t)
    {
        t.Sky(0xFF9A62B8, 0xFFFFD0C4);
        t.Stars();
        t.Hills(0xFFF2A2BC, 76, shift: 70);
        t.Floor(0xFFE888A4, 0xFFB04E72);
        t.Tree(22, 140, "rose", "white");
        t.Tree(t.Width - 18, 150, "rose", "white");
        // The remainders of i vary kind, size and tilt separately: i = 7 gives "heart2", size 18
        // and no tilt. The mix repeats after 30 hearts.
        t.Strew(74, (x, y, i) => t.Icon(i % 2 == 0 ? "heart1" : "heart2", x, y, 13 + (i % 3 * 5), (i % 5 * 10) - 20));
        t.Lights(0);
        t.Row(step: 38, size: 28, before: -8, "rose", "rose-white", "rose");
    }
}
