/*
 * Draws what a pet wears on its head, as two racks of cuts that PetRacks offers under "Hat" and
 * "Horns". Each cut pairs a name with a method that takes the item and hands item.Put a drawing
 * callback for the part "Head"; the straw hat goes through Trace instead, which recolours shapes
 * from the "pet" stencils. Inside a callback the order of calls is the order of layers: a later
 * shape hides what it overlaps, and many joints rely on that. Colours come from the item's Cloth
 * and Accent ramps or from fixed ramps.
 */
using Pelmora.Artwork.People.Clothes;

namespace Pelmora.Artwork.People.Pets;

/// <summary>What fits between a pet's ears. The near ear lies over it.</summary>
internal static class PetHats
{
    // The middle of the crown, where hats sit.
    private const float X = 257;
    /// <summary>
    /// The canvas's y grows downwards, so Y - 40 lies above this point and Y + 4 just below it.
    /// Moving X or Y shifts the shapes built from them, but not the headphones, which use absolute
    /// points.
    /// </summary>
    private const float Y = 322;

    /// <summary>
    /// Trace needs the stencil's id as well as the item, hence the lambda for the straw hat. The
    /// two cuts that pass "" and false, the chef's and the pirate's, draw with fixed ramps and take
    /// no colour from the item.
    /// </summary>
    public static readonly Rack Rack = new(Dyes.Cloth,
        new Cut("Straw hat", item => Trace(item, "Hat_Straw")),
        new Cut("Party hat", Party),
        new Cut("Little crown", Crown),
        new Cut("Woolly hat", Woolly),
        new Cut("Flower wreath", Wreath),
        new Cut("Cap", Cap),
        new Cut("Top hat", TopHat),
        new Cut("Bow", Bow),
        new Cut("Wizard's hat", Wizard),
        new Cut("Chef's hat", Chef, "", false),
        new Cut("Pirate's hat", Pirate, "", false),
        new Cut("Beret", Beret),
        new Cut("Flower pot", FlowerPot),
        new Cut("Headphones", Headphones));

    /// <summary>
    /// Like the hats these stand on X and Y, but they are dyed from Dyes.Bright. The ram's horns
    /// and the halo draw with fixed ramps, so the item's colours don't show in them.
    /// </summary>
    public static readonly Rack Horns = new(Dyes.Bright,
        new Cut("Antlers", Antlers),
        new Cut("Unicorn horn", Unicorn),
        new Cut("Feelers", Feelers),
        new Cut("Little horns", Imp),
        new Cut("Ram's horns", Ram, "", false),
        new Cut("Halo", Halo, "", false),
        new Cut("Stars on springs", Stars),
        new Cut("Dragon's crest", Crest));

    /// <summary>
    /// Puts one part on the item for each "pet" stencil whose id is the given id, a dash and a part
    /// name. An id that matches nothing adds no part and raises no error.
    /// </summary>
    public static void Trace(Item item, string id)
    {
        foreach ((string name, Stencil stencil) in Stencil.File("pet"))
        {
            // The dash belongs to the test: without it "Hat_Straw" would also catch a longer id
            // that merely begins the same way.
            if (name.StartsWith(id + "-", StringComparison.Ordinal))
            {
                // What follows the dash names the part, so "Hat_Straw-Head" gives "Head". Ramp.Dye
                // blends by overlay: white and black stay as they are, while a grey of 64 under a
                // dye channel of 242 becomes 121. Alpha is kept, so the stencil's opacity survives
                // the dyeing.
                item.Put(name[(id.Length + 1)..], c => stencil.Draw(c, grey => Ramp.Dye(grey, item.Colour)));
            }
        }
    }

    private static void Party(Item item) => item.Put("Head", c =>
    {
        SKPath cone = Curve.Closed(new(X - 20, Y, true), new(X + 5, Y - 56, true), new(X + 22, Y - 2, true), (X + 2, Y + 5));
        c.Rounded(cone, item.Cloth, () =>
        {
            // Four stripes, 15 apart going up: the middle of the first is at Y + 1, of the last at
            // Y - 44. They run from X - 28 to X + 30, wider than the cone, so that they cross it
            // from edge to edge.
            for (int i = 0; i < 4; i++)
            {
                c.Stroke(Curve.Open((X - 28, Y - 6 - (i * 15)), (X + 4, Y + 1 - (i * 15)), (X + 30, Y - 8 - (i * 15))),
                    item.Accent.Light, 5);
            }
        });
        // Drawn last to hide the cone's tip: the ball reaches from Y - 65 to Y - 51 and the tip is
        // at Y - 56.
        c.Rounded(Curve.Circle(X + 5, Y - 58, 7), item.Accent, null, -2, -2, 2.4f);
    });

    private static void Crown(Item item) => item.Put("Head", c =>
    {
        Ramp gold = Ramp.Of(0xF2B83A);
        // Points marked true are corners and keep the spikes sharp. The closing (X, Y + 6) is a
        // smooth point, which makes the lower edge bulge around the head.
        SKPath crown =
            Curve.Closed(new(X - 22, Y + 1, true), new(X - 26, Y - 26, true), new(X - 12, Y - 13, true),
                new(X, Y - 34, true), new(X + 12, Y - 13, true),
            new(X + 26, Y - 26, true), new(X + 22, Y + 1, true), (X, Y + 6));
        c.Rounded(crown, gold, () => c.Stroke(Curve.Open((X - 24, Y - 4), (X, Y), (X + 24, Y - 4)), gold.Light, 2.4f));
        // Each ball's centre is one unit above a spike's tip (Y - 26, Y - 34, Y - 26). If the
        // spikes move, these must move with them. The balls alone take the item's colour; the
        // metal stays gold.
        foreach ((float x, float y) in ((float, float)[])[(X - 26, Y - 27), (X, Y - 35), (X + 26, Y - 27)])
        {
            c.Rounded(Curve.Circle(x, y, 4.6f), item.Cloth, null, -1, -1, 2);
        }
    });

    private static void Woolly(Item item) => item.Put("Head", c =>
    {
        // The bobble comes before the dome, which then covers its lower part and makes it look
        // sewn on.
        c.Rounded(Curve.Circle(X + 2, Y - 42, 9), item.Accent, null, -3, -3, 2.4f);
        SKPath dome = Curve.Closed(
            new(X - 27, Y - 4, true), (X - 22, Y - 28), (X, Y - 39), (X + 22, Y - 28), new(X + 27, Y - 4, true), (X, Y + 2));
        c.Rounded(dome, item.Cloth, () =>
        {
            // The ribs draw together towards the top, as the offset shrinks to 0.8 and then 0.2 of
            // itself: the left one goes from X - 14 through X - 11.2 to X - 2.8.
            foreach (float x in (float[])[-14, 0, 14])
            {
                c.Stroke(Curve.Open((X + x, Y), (X + (x * 0.8f), Y - 22), (X + (x * 0.2f), Y - 40)), item.Cloth.Shadow, 2.2f);
            }
        });
        // Laid over the finished dome, so the rim hides its lower edge and the feet of the ribs.
        SKPath rim = Curve.Closed(
            (X - 31, Y - 2), (X - 28, Y - 11), (X, Y - 6), (X + 28, Y - 11), (X + 31, Y - 2), (X + 26, Y + 5), (X, Y + 9), (X - 26, Y + 5));
        c.Rounded(rim, item.Accent, null, -3, -3);
    });

    private static void Wreath(Item item) => item.Put("Head", c =>
    {
        c.Cord(Curve.Open((X - 34, Y - 4), (X, Y + 3), (X + 34, Y - 4)), Ramp.Of(0x4FA66A), 9, 5);
        for (int i = -2; i <= 2; i++)
        {
            float x = X + (i * 15);
            // A parabola that keeps the flowers near the sagging cord: the middle one is at Y + 1,
            // its neighbours at Y - 0.8 and the outer two at Y - 6.2.
            float y = Y + 1 - (i * i * 1.8f);
            // Even places, zero and the negative ones included, take the cloth, odd ones the
            // accent, so both ends match the middle.
            Ramp petals = i % 2 == 0 ? item.Cloth : item.Accent;
            c.Flower(x, y, petals, 5.4f, 4.4f, 3.6f);
        }
    });

    private static void Cap(Item item) => item.Put("Head", c =>
    {
        // The brim points to the right only and goes first, so that the dome covers its inner end.
        SKPath brim = Curve.Closed((X + 8, Y - 8), (X + 34, Y - 8), (X + 50, Y + 1), (X + 34, Y + 4), (X + 6, Y + 2));
        c.Rounded(brim, item.Accent, null, -2, -4);
        SKPath dome = Curve.Closed(
            new(X - 27, Y, true), (X - 23, Y - 22), (X - 2, Y - 33), (X + 20, Y - 22), new(X + 26, Y - 2, true), (X, Y + 4));
        c.Rounded(dome, item.Cloth, () => c.Stroke(Curve.Open((X - 2, Y - 33), (X + 6, Y - 16), (X + 7, Y + 2)), item.Cloth.Shadow, 2.2f));
        c.Rounded(Curve.Circle(X - 2, Y - 33, 3.6f), item.Accent, null, -1, -1, 2);
    });

    private static void TopHat(Item item) => item.Put("Head", c =>
    {
        SKPath pipe = Curve.Closed(
            new(X - 17, Y - 4, true), new(X - 20, Y - 43, true), (X, Y - 47), new(X + 20, Y - 43, true), new(X + 17, Y - 4, true));
        // The band is a wide stroke within the pipe's callback. The brim follows because it has to
        // cover the pipe's open lower edge at Y - 4.
        c.Rounded(pipe, item.Cloth, () => c.Stroke(Curve.Open((X - 24, Y - 13), (X, Y - 9), (X + 24, Y - 13)), item.Accent.Base, 9));
        c.Rounded(Curve.Oval(X, Y - 2, 31, 6.4f), item.Cloth, null, -2, -3);
    });

    private static void Bow(Item item) => item.Put("Head", c =>
    {
        // Side is -1 for the left and 1 for the right; multiplying each x offset by it mirrors the
        // loop about X. The knot comes after both loops and hides the corner at (X, Y - 6) where
        // they meet.
        foreach (int side in (int[])[-1, 1])
        {
            SKPath loop = Curve.Closed(
                new(X, Y - 6, true), (X + (side * 14), Y - 22), (X + (side * 28), Y - 19), (X + (side * 27), Y), (X + (side * 14), Y + 2));
            c.Rounded(loop, item.Cloth,
                () => c.Stroke(Curve.Open((X + (side * 5), Y - 7), (X + (side * 18), Y - 9)), item.Cloth.Shadow, 2.4f), -3, -4);
        }

        c.Rounded(Curve.Oval(X, Y - 7, 7, 8), item.Accent, null, -2, -2);
    });

    private static void Antlers(Item item) => item.Put("Head", c =>
    {
        Ramp horn = Ramp.Of(0xB98A5A);
        foreach (int side in (int[])[-1, 1])
        {
            SKPath[] twigs =
            [
                Curve.Open((X + (side * 8), Y + 1), (X + (side * 13), Y - 22), (X + (side * 9), Y - 48)),
                Curve.Open((X + (side * 12), Y - 18), (X + (side * 22), Y - 27), (X + (side * 24), Y - 40)),
                Curve.Open((X + (side * 12), Y - 31), (X + (side * 3), Y - 37)),
            ];
            // All dark strokes of an antler go down before any brown one. Finishing twig by twig
            // would leave dark lines across the forks. The widths 11 and 5.6 leave an outline of
            // 2.7 on either side.
            foreach (SKPath twig in twigs)
            {
                c.Stroke(twig, horn.Line, 11);
            }

            foreach (SKPath twig in twigs)
            {
                c.Stroke(twig, horn.Base, 5.6f);
            }
        }
    });

    private static void Unicorn(Item item) => item.Put("Head", c =>
    {
        SKPath horn = Curve.Closed(new(X - 10, Y + 3, true), new(X + 6, Y - 52, true), new(X + 11, Y + 2, true), (X, Y + 7));
        c.Rounded(horn, Ramp.Of(0xF7D98A), () =>
        {
            // Four slanting stripes, 12 apart, each rising 9 from left to right, give the horn its
            // twist. They carry the item's colour on a fixed pale ramp.
            for (int i = 0; i < 4; i++)
            {
                c.Stroke(Curve.Open((X - 12, Y - 2 - (i * 12)), (X + 14, Y - 11 - (i * 12))), item.Cloth.Base, 3.4f);
            }
        }, -3, -3);
    });

    private static void Feelers(Item item) => item.Put("Head", c =>
    {
        foreach (int side in (int[])[-1, 1])
        {
            SKPath wire = Curve.Open((X + (side * 6), Y), (X + (side * 9), Y - 22), (X + (side * 17), Y - 36));
            // The wire ends at Y - 36, inside the ball that is drawn next around Y - 41 with
            // radius 8, so its end doesn't show. The headband comes last and covers the feet of
            // both wires.
            c.Stroke(wire, item.Cloth.Line, 4);
            c.Rounded(Curve.Circle(X + (side * 18), Y - 41, 8), item.Cloth, null, -3, -3);
        }

        c.Stroke(Curve.Open((X - 30, Y + 1), (X, Y + 3), (X + 30, Y + 1)), item.Cloth.Line, 5);
    });

    private static void Imp(Item item) => item.Put("Head", c =>
    {
        foreach (int side in (int[])[-1, 1])
        {
            // The corners at the foot and at the tip keep the horn pointed, while the smooth
            // points between them bend its two edges. Side mirrors the whole shape.
            SKPath horn = Curve.Closed(
                new(X + (side * 6), Y + 3, true), (X + (side * 7), Y - 12), new(X + (side * 20), Y - 33, true),
                (X + (side * 24), Y - 14), new(X + (side * 21), Y + 2, true));
            c.Rounded(horn, item.Cloth, null, -3, -2);
        }
    });

    private static void Wizard(Item item) => item.Put("Head", c =>
    {
        SKPath cone = Curve.Closed(
            new(X - 22, Y - 4, true), (X - 10, Y - 32), new(X + 18, Y - 68, true), (X + 12, Y - 40), new(X + 22, Y - 4, true));
        c.Rounded(cone, item.Cloth, () =>
        {
            c.Fill(Curve.Star(X - 3, Y - 20, 7, 3.2f), item.Accent.Light);
            c.Fill(Curve.Star(X + 9, Y - 38, 5, 2.2f), item.Accent.Light);
        });
        // The brim has to come after the cone, whose straight lower edge at Y - 4 it covers.
        c.Rounded(Curve.Oval(X, Y - 2, 35, 7), item.Cloth, null, -2, -3);
    });

    private static void Chef(Item item) => item.Put("Head", c =>
    {
        // The tones are given one by one because Ramp.Of with pure white would lift base and light
        // alike to 255 in each channel, and the shading between them would be lost.
        Ramp white = new(Ramp.Rgb(0xFBFAF8), Ramp.Rgb(0xD8D6E2), SKColors.White, Ramp.Rgb(0x76708A));
        c.Rounded(Curve.Closed(
            (X - 22, Y - 14), (X - 33, Y - 28), (X - 22, Y - 42), (X - 8, Y - 42), (X + 4, Y - 50),
            (X + 18, Y - 43), (X + 32, Y - 34), (X + 26, Y - 16)), white, () =>
        {
            c.Stroke(Curve.Open((X - 8, Y - 10), (X - 10, Y - 28)), white.Shadow, 2.4f);
            c.Stroke(Curve.Open((X + 9, Y - 10), (X + 11, Y - 28)), white.Shadow, 2.4f);
        });
        // The band goes over the puffy top and hides the lower ends of the two folds, which start
        // at Y - 10.
        c.Rounded(
            Curve.Closed(
                new(X - 23, Y - 17, true), (X, Y - 13), new(X + 24, Y - 18, true),
                new(X + 22, Y, true), (X, Y + 4), new(X - 22, Y + 1, true)),
            white);
    });

    private static void Pirate(Item item) => item.Put("Head", c =>
    {
        Ramp black = Ramp.Of(0x4A4656);
        c.Rounded(Curve.Closed(
            new(X - 40, Y - 6, true), (X - 26, Y - 24), (X, Y - 42), (X + 26, Y - 24), new(X + 42, Y - 8, true),
            (X + 20, Y), (X, Y + 4), (X - 20, Y + 1)), black, () =>
            c.Stroke(Curve.Open((X - 40, Y - 5), (X - 20, Y - 5), (X, Y - 1), (X + 22, Y - 6), (X + 42, Y - 7)), Ramp.Rgb(0xF2B83A), 3));
        // The skull is a circle and a square jaw in the same white, overlapping so that no seam
        // shows. The eyes must follow both.
        c.Fill(Curve.Circle(X, Y - 21, 8), SKColors.White);
        c.Fill(Curve.Closed(new(X - 4, Y - 16, true), new(X + 4, Y - 16, true), new(X + 4, Y - 9, true), new(X - 4, Y - 9, true)),
            SKColors.White);
        c.Fill(Curve.Circle(X - 3, Y - 21, 2.2f), black.Line);
        c.Fill(Curve.Circle(X + 3, Y - 21, 2.2f), black.Line);
    });

    private static void Beret(Item item) => item.Put("Head", c =>
    {
        // The stalk starts at Y - 30, below the beret's upper edge, and goes first so that the
        // cloth hides its foot.
        c.Stroke(Curve.Open((X + 4, Y - 30), (X + 7, Y - 39)), item.Cloth.Line, 6);
        c.Rounded(Curve.Closed(
            (X - 26, Y - 2), (X - 36, Y - 16), (X - 16, Y - 30), (X + 12, Y - 32),
            (X + 34, Y - 20), (X + 28, Y - 3), (X, Y - 2)), item.Cloth, () =>
            c.Stroke(Curve.Open((X - 30, Y - 8), (X, Y - 12), (X + 32, Y - 9)), item.Cloth.Shadow, 2.4f));
    });

    private static void FlowerPot(Item item) => item.Put("Head", c =>
    {
        Ramp green = Ramp.Of(0x4FA66A);
        Ramp clay = Ramp.Of(0xD9774E);
        c.Cord(Curve.Open((X, Y - 24), (X - 2, Y - 44)), green, 6, 3);
        c.Rounded(Curve.Closed(new(X, Y - 28, true), (X + 12, Y - 42), new(X + 22, Y - 40, true), (X + 14, Y - 28)),
            green, null, -1, -2, 2.2f);
        for (int petal = 0; petal < 6; petal++)
        {
            // Steps of 60 degrees, clockwise from the top: petal 0 is centred 9 above the flower's
            // middle, petal 3 as far below it. With radius 7 the neighbours overlap, and the heart
            // drawn afterwards closes the gap in the middle.
            float a = petal * MathF.PI / 3;
            c.Rounded(Curve.Circle(X - 2 + (9 * MathF.Sin(a)), Y - 53 - (9 * MathF.Cos(a)), 7), item.Cloth, null, -2, -2, 2.2f);
        }

        c.Rounded(Curve.Circle(X - 2, Y - 53, 6), Ramp.Of(0xF2B83A), null, -1, -1, 2);
        c.Rounded(
            Curve.Closed(
                new(X - 17, Y - 20, true), new(X + 17, Y - 20, true), new(X + 12, Y + 2, true), (X, Y + 4), new(X - 12, Y + 2, true)),
            clay, null, -3, -3);
        // The rim spans Y - 27 to Y - 17, so it covers both the pot's upper edge at Y - 20 and the
        // foot of the stem at Y - 24. It has to stay last.
        c.Rounded(Curve.Closed(new(X - 20, Y - 27, true), new(X + 20, Y - 27, true), new(X + 19, Y - 17, true), new(X - 19, Y - 17, true)),
            clay, null, -2, -2);
    });

    private static void Headphones(Item item) => item.Put("Head", c =>
    {
        // Absolute canvas points that don't follow X and Y. The ear cups below are centred close
        // to the arc's two ends, at 198 and 303, and cover them; change the three shapes together.
        SKPath arc = Curve.Open((198, 356), (202, 328), (222, 311), (252, 307), (282, 312), (300, 330), (303, 354));
        c.Cord(arc, item.Cloth, 12, 6.6f);
        c.Rounded(Curve.Oval(198, 362, 11, 16), item.Accent, null, -3, -4);
        c.Rounded(Curve.Oval(304, 359, 9, 15), item.Accent, null, -2, -4);
    });

    private static void Ram(Item item) => item.Put("Head", c =>
    {
        Ramp bone = Ramp.Of(0xE8D2A8);
        foreach (int side in (int[])[-1, 1])
        {
            // The line goes out to 37 from the middle, then turns back inwards to 23, which makes
            // the curl.
            SKPath curl = Curve.Open(
                (X + (side * 8), Y), (X + (side * 14), Y - 20), (X + (side * 30), Y - 22),
                (X + (side * 37), Y - 8), (X + (side * 28), Y), (X + (side * 23), Y - 9));
            c.Cord(curl, bone, 14, 8.6f);
        }
    });

    private static void Halo(Item item) => item.Put("Head", c =>
    {
        Ramp gold = Ramp.Of(0xF7CF5A);
        SKPath ring = Curve.Oval(X - 4, Y - 50, 33, 9);
        c.Cord(ring, gold, 10.6f, 6);
        // A thin shine along the same ring; drawn before the cord it would be hidden.
        c.Stroke(ring, gold.Light, 2);
    });

    private static void Stars(Item item) => item.Put("Head", c =>
    {
        c.Stroke(Curve.Open((X - 30, Y + 1), (X, Y + 3), (X + 30, Y + 1)), item.Cloth.Line, 5);
        foreach (int side in (int[])[-1, 1])
        {
            var spring = new SKPathBuilder();
            spring.MoveTo(X + (side * 8), Y);
            for (int i = 1; i < 7; i++)
            {
                // Each step rises 5 and leans 1.8 outwards, while the swing of 4 changes
                // direction. The swing isn't multiplied by side, so both springs zigzag the same
                // way: the first bend on the right is at X + 13.8, on the left at X - 5.8.
                spring.LineTo(X + (side * (8 + (i * 1.8f))) + (i % 2 == 0 ? -4 : 4), Y - (i * 5));
            }

            c.Stroke(spring.Detach(), item.Cloth.Line, 2.6f);
            // The larger dark star is the outline of the smaller one that follows, and both cover
            // the spring's upper end.
            c.Fill(Curve.Star(X + (side * 21), Y - 41, 15, 7.4f), item.Cloth.Line);
            c.Fill(Curve.Star(X + (side * 21), Y - 41, 11.4f, 5.4f), item.Cloth.Base);
        }
    });

    private static void Crest(Item item) => item.Put("Head", c =>
    {
        // The order runs from the outer spikes to the middle, so the tallest lies in front. Spikes
        // are 18 wide but about 11 apart and therefore overlap. The factor 1.3 fans the tips out
        // and the 4 leans them to the right: -22 ends at X - 24.6, 0 at X + 4.
        foreach ((float x, float tall) in ((float, float)[])[(-22, 22), (22, 20), (-11, 34), (12, 32), (0, 44)])
        {
            c.Rounded(
                Curve.Closed(
                    new(X + x - 9, Y + 2, true), (X + x - 5, Y - (tall * 0.5f)), new(X + (x * 1.3f) + 4, Y - tall, true),
                    (X + x + 8, Y - (tall * 0.4f)), new(X + x + 9, Y + 2, true)),
                item.Cloth, null, -2, -3, 2.6f);
        }
    });
}
