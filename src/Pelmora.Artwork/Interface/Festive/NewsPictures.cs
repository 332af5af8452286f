/*
 * Paints the illustration of a news item, chosen by key, and puts a frame round it. Paint scales
 * the canvas so that the scene is 660 units wide, and therefore the scene methods give x as plain
 * numbers, while what stands on the floor is measured from t.Ground, which moves with the shape of
 * the box. Scenes paint from back to front, and four of them start from a landscape of Festivals
 * and add props and people. Curtains serves two scenes and is called after the people, so that it
 * hangs in front.
 */
using Pelmora.Artwork.Interface.Pictures;
using Pelmora.Artwork.Kit;

namespace Pelmora.Artwork.Interface.Festive;

/// <summary>The pictures of the news: a little scene for each, 660 wide, with bare ground in front where the text will lie.</summary>
internal static class NewsPictures
{
    /// <summary>
    /// Counted in scene units, not pixels. Paint divides the real width by it, so t.Width comes out
    /// the same and Curtains can use it as the right edge.
    /// </summary>
    private const float Width = 660;

    private static readonly Dictionary<string, Action<Tableau>> scenes = new()
    {
        ["jumble-sale"] = JumbleSale,
        ["boxes"] = Boxes,
        ["egg-hunt"] = EggHunt,
        ["treasure"] = Treasure,
        ["premiere"] = Premiere,
        ["boutique"] = Fitting,
        ["bouquet"] = Bouquet,
        ["dance"] = Dance,
        ["presents"] = Presents,
        ["lunar"] = Lunar,
        ["band"] = Band,
    };

    private static IReadOnlyDictionary<string, Actor> Cast => Festivals.Cast;

    /// <summary>The words are the scene, and how many pixels of ground lie in front of the people.</summary>
    public static void Paint(SKCanvas canvas, SKRect at, string[] words)
    {
        SKRect view = SKRect.Inflate(at, -5, -5);
        // A box of 340 by 200 leaves a view of 330 by 190 and a scale of 0.5; with 50 pixels of
        // ground in front, t.Ground is (190 - 50) / 0.5 = 280.
        Tableau.Set(canvas, view, view.Width / Width, Embedded.Number(words[1]), scenes[words[0]]);
        // The rim follows the full box, after Set has restored the canvas, so it is neither scaled
        // nor clipped to the scene.
        Joinery.Rim(canvas, at, 20, 9);
    }

    private static void JumbleSale(Tableau t)
    {
        Festivals.Summer(t);
        float g = t.Ground;
        // The stall is built from the back: posts, awning, hanging clothes, counter, and the wares
        // on top. The awning's box overlaps the posts by 24 units and the counter's board overlaps
        // its body by 4, so that no gap shows at the joins.
        t.Box("brown", 222, g - 200, 9, 190);
        t.Box("brown", 429, g - 200, 9, 190);
        ShopFittings.Awning(t.Canvas, SKRect.Create(206, g - 236, 248, 60), Hue.Of("coral"));
        t.Icon("dress", 268, g - 138, 70, -4);
        t.Icon("mask", 330, g - 150, 48);
        t.Icon("swimsuit", 392, g - 140, 62, 5);
        t.Box("honey", 214, g - 66, 232, 62);
        t.Box("cream", 206, g - 76, 248, 14);
        t.Icon("hat", 252, g - 92, 46);
        t.Icon("lamp", 332, g - 98, 50);
        t.Icon("shoes", 406, g - 90, 42);
        t.Icon("diamond", 330, g - 34, 42);
        t.Put(Cast["bather"], 132, 236, Gesture.Shows, "balloon");
        t.Put(Cast["surfer"], 536, -240, Gesture.Waves);
    }

    private static void Boxes(Tableau t)
    {
        t.Room(0xFF7A62C4, 0xFFE4A0CC);
        t.Rays(330, t.Ground - 90, 210);
        t.Confetti();
        t.Bunting(0);
        t.Stand("box-home", 44, 76, before: -12);
        t.Icon("box-leaf", 46, t.Ground - 102, 56, -6);
        t.Stand("box-winter", 620, 80, before: -10);
        t.Icon("box-sun", 616, t.Ground - 104, 58, 7);
        t.Stand("box-party", 330, 112, before: 2);
        t.Icon("dress", 262, 86, 52, -22);
        t.Icon("furniture", 331, 66, 54, 4);
        t.Icon("wings", 400, 88, 52, 20);
        t.Put(Actor.Woman(31, "Hat:party hat"), 172, 152, Gesture.Cheers);
        t.Put(Actor.Man(18, "Glasses:star"), 492, -164, Gesture.Wonders);
    }

    private static void EggHunt(Tableau t)
    {
        Festivals.Easter(t);
        t.Glow(330, t.Ground - 70, 110);
        t.Stand("egg", 330, 128, before: -2);
        t.Stand("basket", 262, 54, before: 2);
        t.Stand("carrot", 404, 44, before: 2);
        t.Put(Cast["bunny"], 166, 146, Gesture.Shows, "egg");
        t.Put(Cast["seeker"], 492, -162, Gesture.Cheers);
        t.Pet("Skin9", 580, -74);
    }

    private static void Treasure(Tableau t)
    {
        t.Sky(0xFF23307A, 0xFF6E8EE0);
        t.Stars();
        t.Rays(250, t.Ground - 70, 240);
        t.Floor(0xFF5C6CC0, 0xFF343C88);
        t.Stand("box-open", 256, 150, before: 4);
        // Nine diamonds fly up in an arch. The offset i - 4 gives the place and the tilt, and its
        // square lowers the ends; odd ones hang 34 lower and are 12 smaller. So i = 4 lies at x
        // 256, 196 above the ground, size 44 and upright, and i = 5 at x 281, 158 above the
        // ground, size 32 and turned by 11 degrees.
        for (int i = 0; i < 9; i++)
        {
            t.Icon("diamond", 256 + ((i - 4) * 25),
                t.Ground - 196 + ((i - 4) * (i - 4) * 4) + (i % 2 * 34), 44 - (i % 2 * 12), (i - 4) * 11);
        }

        t.Put(Actor.Woman(26, "Hat:crown", "Neck:pearls"), 88, 190, Gesture.Cheers);
        t.Stand("furniture", 520, 80, before: 14);
        t.Stand("lamp", 596, 74, before: 2);
        foreach ((float x, float before) in ((float, float)[])[(60, 46), (196, 44), (322, 50), (432, 44), (610, 48)])
        {
            t.Stand("diamond", x, 26, before);
        }

        // The window writes a remark into this bubble.
        t.Shape("night", $"M420 66H606Q632 66 632 88V138Q632 160 606 160H536L520 176L508 160H420Q394 160 394 138V88Q394 66 420 66Z");
    }

    private static void Premiere(Tableau t)
    {
        float g = t.Ground;
        t.Sky(0xFF2A1C4E, 0xFF6A3C84);
        t.Stars();
        t.Floor(0xFF8C4A6C, 0xFF3A2040, bulge: 0);
        // These are the x positions of the two actors below, so a beam and its actor must be moved
        // together. The light is painted first and stays behind them.
        foreach (float x in (float[])[256, 404])
        {
            // A beam is a bare gradient without the outline that t.Shape would add, so the path is
            // parsed here and has to ask for invariant numbers itself. It widens from 28 at the
            // top to 184 at the ground.
            SKPath beam = Felt.Parse(FormattableString.Invariant($"M{x - 14} 0H{x + 14}L{x + 92} {g}H{x - 92}Z"));
            Felt.FillDown(t.Canvas, beam, new SKColor(0xB0FFF3BF), new SKColor(0x30FFF3BF));
        }

        Felt.Shape(t.Canvas, Felt.Oval(330, g - 4, 190, 22), Hue.Of("honey"), 4, 2.4f);
        t.Put(Actor.Woman(33, "Wings:butterfly", "Hat:crown", "SelfTop:long dress"), 256, 164, Gesture.Waves);
        t.Put(Actor.Man(22, "Hat:top hat", "Neck:cape", "SelfTop:suit"), 404, -160, Gesture.Shows, "wand");
        Curtains(t, fold: 50);
        t.Icon("sparkle", 160, 120, 34);
        t.Icon("sparkle", 512, 140, 28);
    }

    /// <summary>Drawn aside at both edges, and tied with bows.</summary>
    private static void Curtains(Tableau t, float fold)
    {
        float g = t.Ground;
        // Each pair is an edge and the direction that leads into the picture, so the same sums
        // serve both sides.
        foreach ((float edge, float way) in ((float, float)[])[(0, 1), (Width, -1)])
        {
            // The widest fold goes first and the narrower ones lie on it; in the other order it
            // would hide them. With a fold of 50 the left side reaches 150, 100 and 50 at the top
            // and is gathered to 48, 32 and 16 at the tie.
            for (int folds = 3; folds > 0; folds--)
            {
                float reach = way * folds;
                (float top, float tie) = (edge + (reach * fold), edge + (reach * 16));
                t.Shape("wine", $"M{edge} -4H{top}Q{top} {g * 0.45f} {tie} {g * 0.66f}L{edge + (reach * 26)} {g}H{edge}Z");
            }

            t.Icon("bow", edge + (way * 34), g * 0.66f, 44);
        }
    }

    private static void Fitting(Tableau t)
    {
        float g = t.Ground;
        t.Room(0xFFB4E4D0, 0xFFDDF5E4);
        t.Box("brown", 26, 62, 8, g - 76);
        t.Box("brown", 222, 62, 8, g - 76);
        t.Box("brown", 18, 58, 220, 8);
        t.Icon("jacket", 68, 100, 74);
        t.Icon("pants", 128, 104, 76);
        t.Icon("dress", 186, 102, 76);
        t.Stand("bag-small", 262, 44, before: -10);
        t.Stand("shoes", 84, 48, before: -12);
        t.Stand("hat", 160, 52, before: -8);
        // The next box lies 10 inside this one on each side, hence 20 less in width and height:
        // the outer ends at g - 16 and the inner at g - 26. Change both together.
        t.Box("honey", 536, 36, 100, g - 52, 46);
        t.Box("sky", 546, 46, 80, g - 72, 38);
        Felt.Line(t.Canvas, Felt.Parse("M562 112L604 72M568 134L612 92"), SKColors.White.WithAlpha(190), 5);
        Felt.Shape(t.Canvas, Felt.Oval(400, g - 4, 130, 18), Hue.Of("rose"), 2, 2.4f);
        t.Put(Actor.Woman(35, "Glasses:round", "Top:cardigan"), 330, 172, Gesture.Offers, "scarf");
        t.Put(Actor.Woman(40, "SelfTop:dress with sleeves", "Hat:beret"), 466, 166, Gesture.Dances);
    }

    private static void Bouquet(Tableau t)
    {
        Festivals.March(t);
        t.Put(Cast["suitor"], 244, 172, Gesture.Offers, "tulip-bouquet");
        t.Put(Cast["florist"], 388, -166, Gesture.Wonders);
        t.Pet("Skin9", 140, 78);
    }

    private static void Dance(Tableau t)
    {
        t.Sky(0xFF262C70, 0xFFE88A8C);
        t.Stars();
        t.Hills(0xFF5A4890, 110, shift: 40);
        t.Tent(70, 190, "lilac");
        t.Tent(596, 170, "coral");
        t.Floor(0xFF9A6890, 0xFF523A70);
        t.Lanterns(0, size: 40);
        t.Put(Actor.Woman(44, "Neck:flower garland", "SelfTop:party dress"), 186, 226, Gesture.Dances);
        t.Put(Actor.Man(27, "Hat:headphones"), 334, 232, Gesture.Cheers);
        t.Put(Actor.Woman(47, "Glasses:heart"), 494, -222, Gesture.Shows, "maracas");
        t.Icon("music", 258, 106, 32, -12);
        t.Icon("music", 420, 96, 28, 14);
    }

    private static void Presents(Tableau t)
    {
        Festivals.Winter(t);
        t.Glow(330, 120, 130);
        t.Fir(330, 240, trimmed: true);
        t.Stand("calendar", 336, 74, before: 8);
        t.Stand("gift", 268, 56, before: 4);
        t.Stand("box-winter", 404, 54, before: 4);
        t.Put(Cast["reindeer"], 164, 200, Gesture.Shows, "box-party");
        t.Put(Cast["skater"], 500, -206, Gesture.Waves);
        // With this fold the curtains reach 96 in from each edge at the top, not 150 as in
        // Premiere. Coming last, they partly cover the firs that Winter sets at the edges.
        Curtains(t, fold: 32);
    }

    private static void Lunar(Tableau t)
    {
        float g = t.Ground;
        t.Sky(0xFF3A1C4C, 0xFFC8504C);
        t.Stars();
        t.Moon(330, 128, 46);
        t.House(52, 124, "wine", "night");
        t.House(610, 132, "wine", "night");
        t.Floor(0xFF8C5050, 0xFF48242E, bulge: 0);
        t.Box("coral", 232, 62, 16, g - 84);
        t.Box("coral", 412, 62, 16, g - 84);
        t.Shape("honey", $"M196 44Q250 58 330 34Q410 58 464 44Q452 76 420 76H240Q208 76 196 44Z");
        t.Lanterns(-6, size: 34);
        t.Put(Portraits.Of("MerchantLunar"), 330, 176, Gesture.Stands);
        // The counter follows the merchant so that it hides the legs, and the wares follow the
        // counter. Its top is at g - 54; the tea, 30 in size around g - 66, reaches down to g - 51
        // and so rests on it.
        t.Box("wine", 256, g - 54, 148, 56);
        t.Icon("gold-coin", 330, g - 32, 32);
        t.Icon("tea", 278, g - 66, 30);
        t.Icon("vase", 386, g - 70, 36);
        t.Put(Actor.Woman(52, "Hair:bun", "SelfTop:long dress"), 150, 160, Gesture.Shows, "lantern");
        t.Put(Actor.Man(30, "Tail:dragon", "Horns:little horns"), 506, -162, Gesture.Wonders);
    }

    private static void Band(Tableau t)
    {
        float g = t.Ground;
        t.Sky(0xFF7CC4F0, 0xFFF0FAE4);
        t.Cloud(96, 44, 1);
        t.Cloud(580, 56, 0.8f);
        t.Hills(0xFFB4E0A8, 90, shift: 60);
        t.Floor(0xFF94D07C, 0xFF448E52);
        t.Tree(44, 170, "leaf", "rose");
        t.Tree(620, 160, "mint", "white");
        // The posts come before the roof and the stage, which cover their two ends: the stage
        // begins at g - 12 and the posts run on to g - 4.
        foreach (float x in (float[])[132, 518])
        {
            t.Box("cream", x, 40, 11, g - 44);
        }

        t.Shape("blue", $"M104 46Q260 30 330 -14Q400 30 556 46Q330 66 104 46Z");
        t.Box("cream", 116, g - 12, 428, 16);
        t.Stand("drum-kit", 330, 92, before: -6);
        t.Put(Actor.Man(34, "Top:waistcoat", "Neck:bow tie"), 214, 150, Gesture.Shows, "violin");
        t.Put(Actor.Woman(56, "Hat:wreath"), 452, -148, Gesture.Offers, "tambourine");
        t.Icon("music", 310, 96, 32, -10);
        t.Icon("music", 354, 116, 24, 14);
        t.Stand("rose-bouquet", 92, 50);
        t.Stand("lily-bouquet", 570, 50);
    }
}
