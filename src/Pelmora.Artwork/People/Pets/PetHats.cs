using Pelmora.Artwork.People.Clothes;
using SkiaSharp;

namespace Pelmora.Artwork.People.Pets;

/// <summary>What fits between a pet's ears. The near ear lies over it.</summary>
internal static class PetHats
{
    // The middle of the crown, where hats sit.
    private const float X = 257;
    private const float Y = 322;

    public static readonly Rack Rack = new(Palette.Cloth,
        new Cut("Straw hat", item => Trace(item, "Hat_Straw")),
        new Cut("Party hat", Party),
        new Cut("Little crown", Crown),
        new Cut("Woolly hat", Woolly),
        new Cut("Flower wreath", Wreath),
        new Cut("Cap", Cap),
        new Cut("Top hat", TopHat),
        new Cut("Bow", Bow));

    public static readonly Rack Horns = new(Palette.Bright,
        new Cut("Antlers", Antlers),
        new Cut("Unicorn horn", Unicorn),
        new Cut("Feelers", Feelers),
        new Cut("Little horns", Imp));

    public static void Trace(Item item, string id)
    {
        foreach ((string name, Stencil stencil) in Stencil.File("pet"))
        {
            if (name.StartsWith(id + "-", StringComparison.Ordinal))
            {
                item.Put(name[(id.Length + 1)..], c => stencil.Draw(c, grey => Ramp.Dye(grey, item.Colour)));
            }
        }
    }

    private static void Party(Item item) => item.Put("Head", c =>
    {
        SKPath cone = Curve.Closed(new(X - 20, Y, true), new(X + 5, Y - 56, true), new(X + 22, Y - 2, true), (X + 2, Y + 5));
        c.Rounded(cone, item.Cloth, () =>
        {
            for (int i = 0; i < 4; i++)
            {
                c.Stroke(Curve.Open((X - 28, Y - 6 - (i * 15)), (X + 4, Y + 1 - (i * 15)), (X + 30, Y - 8 - (i * 15))), item.Accent.Light, 5);
            }
        });
        c.Rounded(Curve.Circle(X + 5, Y - 58, 7), item.Accent, null, -2, -2, 2.4f);
    });

    private static void Crown(Item item) => item.Put("Head", c =>
    {
        Ramp gold = Ramp.Of(0xF2B83A);
        SKPath crown = Curve.Closed(new(X - 22, Y + 1, true), new(X - 26, Y - 26, true), new(X - 12, Y - 13, true), new(X, Y - 34, true), new(X + 12, Y - 13, true),
            new(X + 26, Y - 26, true), new(X + 22, Y + 1, true), (X, Y + 6));
        c.Rounded(crown, gold, () => c.Stroke(Curve.Open((X - 24, Y - 4), (X, Y), (X + 24, Y - 4)), gold.Light, 2.4f));
        foreach ((float x, float y) in ((float, float)[])[(X - 26, Y - 27), (X, Y - 35), (X + 26, Y - 27)])
        {
            c.Rounded(Curve.Circle(x, y, 4.6f), item.Cloth, null, -1, -1, 2);
        }
    });

    private static void Woolly(Item item) => item.Put("Head", c =>
    {
        c.Rounded(Curve.Circle(X + 2, Y - 42, 9), item.Accent, null, -3, -3, 2.4f);
        SKPath dome = Curve.Closed(new(X - 27, Y - 4, true), (X - 22, Y - 28), (X, Y - 39), (X + 22, Y - 28), new(X + 27, Y - 4, true), (X, Y + 2));
        c.Rounded(dome, item.Cloth, () =>
        {
            foreach (float x in (float[])[-14, 0, 14])
            {
                c.Stroke(Curve.Open((X + x, Y), (X + (x * 0.8f), Y - 22), (X + (x * 0.2f), Y - 40)), item.Cloth.Shadow, 2.2f);
            }
        });
        SKPath rim = Curve.Closed((X - 31, Y - 2), (X - 28, Y - 11), (X, Y - 6), (X + 28, Y - 11), (X + 31, Y - 2), (X + 26, Y + 5), (X, Y + 9), (X - 26, Y + 5));
        c.Rounded(rim, item.Accent, null, -3, -3);
    });

    private static void Wreath(Item item) => item.Put("Head", c =>
    {
        c.Stroke(Curve.Open((X - 34, Y - 4), (X, Y + 3), (X + 34, Y - 4)), Ramp.Of(0x4FA66A).Line, 9);
        c.Stroke(Curve.Open((X - 34, Y - 4), (X, Y + 3), (X + 34, Y - 4)), Ramp.Of(0x4FA66A).Base, 5);
        for (int i = -2; i <= 2; i++)
        {
            float x = X + (i * 15);
            float y = Y + 1 - (i * i * 1.8f);
            Ramp petals = i % 2 == 0 ? item.Cloth : item.Accent;
            for (int petal = 0; petal < 5; petal++)
            {
                float a = petal * 1.2566f;
                c.Rounded(Curve.Circle(x + (5.4f * MathF.Sin(a)), y - (5.4f * MathF.Cos(a)), 4.4f), petals, null, -1, -1, 1.8f);
            }

            c.Fill(Curve.Circle(x, y, 3.6f), Ramp.Rgb(0xF7C84E));
        }
    });

    private static void Cap(Item item) => item.Put("Head", c =>
    {
        SKPath brim = Curve.Closed((X + 8, Y - 8), (X + 34, Y - 8), (X + 50, Y + 1), (X + 34, Y + 4), (X + 6, Y + 2));
        c.Rounded(brim, item.Accent, null, -2, -4);
        SKPath dome = Curve.Closed(new(X - 27, Y, true), (X - 23, Y - 22), (X - 2, Y - 33), (X + 20, Y - 22), new(X + 26, Y - 2, true), (X, Y + 4));
        c.Rounded(dome, item.Cloth, () => c.Stroke(Curve.Open((X - 2, Y - 33), (X + 6, Y - 16), (X + 7, Y + 2)), item.Cloth.Shadow, 2.2f));
        c.Rounded(Curve.Circle(X - 2, Y - 33, 3.6f), item.Accent, null, -1, -1, 2);
    });

    private static void TopHat(Item item) => item.Put("Head", c =>
    {
        SKPath pipe = Curve.Closed(new(X - 17, Y - 4, true), new(X - 20, Y - 43, true), (X, Y - 47), new(X + 20, Y - 43, true), new(X + 17, Y - 4, true));
        c.Rounded(pipe, item.Cloth, () => c.Stroke(Curve.Open((X - 24, Y - 13), (X, Y - 9), (X + 24, Y - 13)), item.Accent.Base, 9));
        c.Rounded(Curve.Oval(X, Y - 2, 31, 6.4f), item.Cloth, null, -2, -3);
    });

    private static void Bow(Item item) => item.Put("Head", c =>
    {
        foreach (int side in (int[])[-1, 1])
        {
            SKPath loop = Curve.Closed(new(X, Y - 6, true), (X + (side * 14), Y - 22), (X + (side * 28), Y - 19), (X + (side * 27), Y), (X + (side * 14), Y + 2));
            c.Rounded(loop, item.Cloth, () => c.Stroke(Curve.Open((X + (side * 5), Y - 7), (X + (side * 18), Y - 9)), item.Cloth.Shadow, 2.4f), -3, -4);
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
            c.Stroke(wire, item.Cloth.Line, 4);
            c.Rounded(Curve.Circle(X + (side * 18), Y - 41, 8), item.Cloth, null, -3, -3);
        }

        c.Stroke(Curve.Open((X - 30, Y + 1), (X, Y + 3), (X + 30, Y + 1)), item.Cloth.Line, 5);
    });

    private static void Imp(Item item) => item.Put("Head", c =>
    {
        foreach (int side in (int[])[-1, 1])
        {
            SKPath horn = Curve.Closed(new(X + (side * 6), Y + 3, true), (X + (side * 7), Y - 12), new(X + (side * 20), Y - 33, true), (X + (side * 24), Y - 14), new(X + (side * 21), Y + 2, true));
            c.Rounded(horn, item.Cloth, null, -3, -2);
        }
    });
}
