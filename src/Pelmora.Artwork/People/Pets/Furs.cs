/*
 * Turns one stencil of a grey pet into a rack of pets by swapping its tones for those of a fur.
 * Draw recolours each container of the stencil, leaves ears and tail to the Breed where the fur
 * has one, then adds eye patches, the ground shadow, closed lids and the look of a fever. Fur
 * holds the colours and derives from them both the swap table for the stencil and the Coat for the
 * Breed. Drawings put into one container count on lying over one another in the order of the
 * calls.
 */
using Pelmora.Artwork.People.Clothes;

namespace Pelmora.Artwork.People.Pets;

/// <summary>The pets' bodies: one drawing in many furs, with the ears and tails of different animals.</summary>
internal static class Furs
{
    /// <summary>
    /// Its five colours are themselves keys in Colours, so they map to themselves. It must stand
    /// before the array below, which reads it while static fields are set in order of text.
    /// </summary>
    private static readonly Fur grey = new("Grey raccoon", 0xAEB2BE, 0x6E7386, 0xF4F3F2, 0xEDB3B4, 0x4E8FC0);

    /// <summary>
    /// Colours are given as 0xRRGGBB in the order body, dark, belly, ear, iris. Entries without a
    /// breed, such as the foxes, keep the ears and tail of the stencil.
    /// </summary>
    private static readonly Fur[] all =
    [
        new("Honey fox", 0xF0A45A, 0xA85B34, 0xFFF1DC, 0xF3A9A0, 0x4F9A6A),
        grey,
        new("Cocoa bear", 0x9A6A50, 0x7A4E3C, 0xF3DEC2, 0xDE9A8C, 0xD9953A, Breed.Bear),
        new("Lilac rabbit", 0xB7A0DC, 0x7B61AE, 0xF8F0FA, 0xF2A9C0, 0xD2699A, Breed.Rabbit),
        new("Snow cat", 0xEEF0F4, 0xBFCBDA, 0xFFFFFF, 0xF4B9C0, 0x5AA0D0, Breed.Cat),
        new("Midnight cat", 0x5C6488, 0x363B5C, 0xC9CDE2, 0xC990A6, 0xE6B84A, Breed.Cat),
        new("Ginger squirrel", 0xE07B46, 0x8C3F2A, 0xFFE9D2, 0xF0A096, 0x3E93A8, Breed.Squirrel),
        new("Mint fox", 0x9AD3BE, 0x4F9488, 0xF2FBF4, 0xF2B4B0, 0x9A6AB8),
        new("Sand puppy", 0xE6C99A, 0xA98258, 0xFFF8E8, 0xF0B0A0, 0x6A7FB8, Breed.Dog),
        new("Rose rabbit", 0xF2A6B8, 0xB8607E, 0xFFF2F2, 0xF6B4B8, 0x5A9A7A, Breed.Rabbit),
        new("Panda", 0xF4F2F0, 0x4A4656, 0xFFFFFF, 0x6E6A7A, 0x6A4630, Breed.Bear, Marks.Panda),
        new("Spotted puppy", 0xF2EDE6, 0x6A4A3C, 0xFFFFFF, 0xF0B0A0, 0x7A5230, Breed.Dog, Marks.Patch),
        new("Siamese cat", 0xEBDCC4, 0x7A5A4C, 0xFFF9EE, 0xE8A9A0, 0x4E9AD0, Breed.Cat),
        new("Silver squirrel", 0xA9B2C4, 0x5E6884, 0xF6F8FB, 0xEDB3B4, 0x4F9A7A, Breed.Squirrel),
    ];

    /// <summary>
    /// Must follow the array, which it reads during initialisation. Each Cut keeps its own fur and
    /// runs Draw only when its action is called.
    /// </summary>
    public static readonly Rack Rack = new(Dyes.None, [.. all.Select(fur => new Cut(fur.Label, item => Draw(item, fur)))]);

    /// <summary>The plain grey pet on which shops show their things.</summary>
    public static void DrawPlain(Item item) => Draw(item, grey);

    private static void Draw(Item item, Fur fur)
    {
        Dictionary<uint, SKColor> colours = fur.Colours();
        // The same table with the dark tone as body colour, so the body's shaded tones are mixed
        // from the dark one as well.
        Dictionary<uint, SKColor> limbs = (fur with { Body = fur.Dark }).Colours();
        foreach ((string name, Stencil stencil) in Stencil.File("pet"))
        {
            if (name.StartsWith("Grey-", StringComparison.Ordinal))
            {
                string container = name["Grey-".Length..];
                // Ears and tail of the stencil are left out when a breed draws its own; otherwise
                // both would show.
                if (fur.Breed is null || !(container == "Tail" || container.StartsWith("Ear", StringComparison.Ordinal)))
                {
                    // A panda's head and body keep the light fur, while each other container takes
                    // the dark one.
                    Dictionary<uint, SKColor> tones = fur.Marks == Marks.Panda && container is not ("Head" or "Body") ? limbs : colours;
                    // The mask drops the alpha to find the key, and the old alpha is then put
                    // back, so translucent parts stay so. Tones missing from the table pass
                    // unchanged.
                    item.Put(container, c => stencil.Draw(c, old =>
                        tones.TryGetValue((uint)old & 0xFFFFFF, out SKColor colour) ? colour.WithAlpha(old.Alpha) : old));
                }
            }
        }

        // Comes after the stencil loop, so that the patches lie over the head's fur.
        if (fur.Marks != Marks.None)
        {
            item.Put("Head", c => EyePatches(c, Ramp.Rgb(fur.Dark), fur.Marks == Marks.Panda));
        }

        fur.Breed?.Draw(item, fur.Coat());
        item.Put("Shadow", c => c.GroundShadow(252, 514, 60, 19));
        (float X, uint Colour)[] eyes =
            [(227, fur.Marks == Marks.None ? fur.Body : fur.Dark), (280, fur.Marks == Marks.Panda ? fur.Dark : fur.Body)];
        foreach ((float x, uint colour) in eyes)
        {
            item.Put("Lids", c => Lid(c, x, colour));
            item.Put("Fever", c => HeavyLid(c, x, colour));
        }

        item.Put("Fever", Fever);
    }

    private static void HeavyLid(SKCanvas c, float x, uint colour)
    {
        // It sinks towards the outer corner.
        float tilt = x < 250 ? 4 : -4;
        c.Within(
            Curve.Oval(x, 357.5f, 16, 17),
            () => c.Fill(
                Curve.Closed(new(x - 20, 336, true), new(x + 20, 336, true), new(x + 20, 356 - tilt, true), new(x - 20, 356 + tilt, true)),
                Ramp.Rgb(colour)));
        // The line ends at 13 of the lid's 20 units to either side, and 13 / 20 = 0.65, so it lies
        // exactly on the slanted edge.
        c.Stroke(Curve.Open((x - 13, 356 + (tilt * 0.65f)), (x + 13, 356 - (tilt * 0.65f))), Ramp.Rgb(0x3A2430), 3.4f);
    }

    /// <summary>A red nose, a cold cloth on the brow and a thermometer in the mouth.</summary>
    private static void Fever(SKCanvas c)
    {
        SKColor red = Ramp.Rgb(0xE8504A);
        c.Fill(Curve.Oval(255, 372, 9, 7), red);
        c.Rounded(
            Curve.Closed(new(233, 322, true), (254, 319), new(275, 322, true), new(274, 339, true), (254, 337), new(234, 339, true)),
            Ramp.Of(0x9ADCF7), null, -2, -3, 2.4f);
        SKPath glass = Curve.Open((258, 385), (304, 398));
        // The dark stroke is 4.4 wider than the white one and so leaves an outline of 2.2 on each
        // side. The red one follows the same slope but stops short of the outer end.
        c.Stroke(glass, Ramp.Rgb(0x4E5568), 11);
        c.Stroke(glass, SKColors.White, 6.6f);
        c.Stroke(Curve.Open((260, 385.6f), (292, 394.6f)), red, 3.4f);
    }

    /// <summary>Fur over an eye, and the curve of a contented one.</summary>
    private static void Lid(SKCanvas c, float x, uint colour)
    {
        c.Fill(Curve.Oval(x, 357.5f, 16, 17), Ramp.Rgb(colour));
        // The curve turns pale on dark fur, where a dark line would be lost.
        c.Stroke(Curve.Open((x - 11, 362), (x, 354), (x + 11, 362)),
            Ramp.Rgb(Ramp.Lightness(Ramp.Rgb(colour)) < 90 ? 0xE8E0E0u : 0x3A2430u), 4);
    }

    /// <summary>Dark fur round the near eye or both; the eyes themselves stay free.</summary>
    private static void EyePatches(SKCanvas c, SKColor colour, bool both)
    {
        foreach ((float x, float y, int side) in ((float, float, int)[])[(227, 358, -1), (280, 358, 1)])
        {
            if (both || side < 0)
            {
                using SKPath eye = Curve.Oval(x, y, 12.6f, 14);
                c.Save();
                // Cuts the eye out of the area that can be painted, so the patch may be one plain
                // closed shape. The Restore lifts the clip before the next eye.
                c.ClipPath(eye, SKClipOperation.Difference, antialias: true);
                c.Fill(
                    Curve.Closed(
                        (x - (side * 12), y - 12), (x, y - 20), (x + (side * 14), y - 13), (x + (side * 20), y + 8),
                        (x + (side * 12), y + 21), (x - (side * 6), y + 18), (x - (side * 15), y + 3)),
                    colour);
                c.Restore();
            }
        }
    }

    /// <summary>
    /// Panda darkens both eyes and the limbs, Patch only the fur round the near eye.
    /// </summary>
    private enum Marks
    {
        None,
        Panda,
        Patch,
    }

    private sealed record Fur(
        string Label, uint Body, uint Dark, uint Belly, uint Ear, uint Iris, Breed? Breed = null, Marks Marks = Marks.None)
    {
        /// <summary>The tones of the grey drawing, and what stands for them in this fur.</summary>
        public Dictionary<uint, SKColor> Colours() => new()
        {
            [0xAEB2BE] = Ramp.Rgb(Body),
            [0x9A91A0] = Ramp.Mix(Body, 0x5A2A40, 0.24f),
            [0x645662] = Ramp.Mix(Body, 0x2E1420, 0.58f),
            [0x6E7386] = Ramp.Rgb(Dark),
            [0x5A586A] = Ramp.Mix(Dark, 0x2E1420, 0.31f),
            [0x4E4758] = Ramp.Mix(Dark, 0x2E1420, 0.5f),
            [0xF4F3F2] = Ramp.Rgb(Belly),
            [0xD9D5D9] = Ramp.Mix(Belly, 0x5A2A40, 0.17f),
            [0xEDB3B4] = Ramp.Rgb(Ear),
            [0xD6989F] = Ramp.Mix(Ear, 0x5A2A40, 0.17f),
            [0x4E8FC0] = Ramp.Rgb(Iris),
            [0x9EC1DC] = Ramp.Mix(Iris, 0xFFFFFF, 0.45f),
        };

        public Coat Coat() => new(Tones(Body), Tones(Dark), Tones(Belly), Tones(Ear));

        /// <summary>
        /// Mixes with the same three colours as the swap table, so drawn ears and tails match the
        /// recoloured stencil.
        /// </summary>
        private static Ramp Tones(uint colour) =>
            new(Ramp.Rgb(colour), Ramp.Mix(colour, 0x5A2A40, 0.2f), Ramp.Mix(colour, 0xFFFFFF, 0.4f), Ramp.Mix(colour, 0x2E1420, 0.58f));
    }
}
