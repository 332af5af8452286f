/*
 * Draws doors and tall inner walls, and offers them as the lists Doors and Partitions. A door's
 * design carries its style into the painting Door, which sets frame and leaf in order of depth and
 * lets Face decorate the leaf, shut or open, through a function that lays flat shapes on the right
 * plane. Partition chooses a base tone from the skin, builds the wall, lets Paint add the pattern
 * inside a clip, and finishes with skirting and the cap from LowWalls. Nothing is kept between
 * calls; what varies comes from the Piece.
 */
namespace Pelmora.Artwork.Rooms.Furniture;

/// <summary>Doors and inner walls. Doors open outwards from the hinge at y = 0, so the passage stays free.</summary>
internal static class Openings
{
    /// <summary>
    /// Listed in Parts by each door and compared with p.Part when painting; the two have to agree,
    /// or the open leaf would not be drawn.
    /// </summary>
    private const int Open = 0;
    private const double DoorHeight = 312;
    /// <summary>
    /// Top of the leaf, which starts at 3. It stays 2 below the head board, whose underside is at
    /// 312 - 24 = 288.
    /// </summary>
    private const double Leaf = 286;

    public static readonly Design[] Doors =
    [
        Door("Front door", Style.Oval),
        Door("Panelled door", Style.Panels),
        Door("Glass door", Style.Glass),
        Door("Plank door", Style.Planks),
        Door("Door with a heart", Style.Heart),
        Door("Porthole door", Style.Porthole),
    ];

    public static readonly Design[] Partitions =
    [
        new("Papered wall", 1, 5, 172, (g, p) => Partition(g, p, Skin.Plain)),
        new("Panelled wall", 1, 5, 172, (g, p) => Partition(g, p, Skin.Panels)),
        new("Brick wall", 1, 5, 172, (g, p) => Partition(g, p, Skin.Bricks)),
        new("Glass blocks", 1, 5, 172, (g, p) => Partition(g, p, Skin.Glass)),
        new("Wooden screen", 1, 5, 172, (g, p) => Partition(g, p, Skin.Slats)),
        new("Striped wall", 1, 5, 172, (g, p) => Partition(g, p, Skin.Stripes)),
        new("Flower wall", 1, 5, 172, (g, p) => Partition(g, p, Skin.Hedge)),
        .. LowWalls.All,
    ];

    private enum Style
    {
        Oval,
        Panels,
        Glass,
        Planks,
        Heart,
        Porthole,
    }

    private enum Skin
    {
        Plain,
        Panels,
        Bricks,
        Glass,
        Slats,
        Stripes,
        Hedge,
    }

    private static Design Door(string label, Style style) =>
        new(label, 1, 6, (int)DoorHeight, (g, p) => Door(g, p, style)) { Parts = [Open] };

    /// <summary>
    /// An open leaf goes on before the first post, which then covers its hinge end; a shut one goes
    /// on between the posts, so the second post covers its far edge. Head board and threshold come
    /// last and hide the tops of the posts and the gap under the leaf.
    /// </summary>
    private static void Door(Easel g, Piece p, Style style)
    {
        Tint frame = style is Style.Planks or Style.Panels ? p.Wood.Light(0.15) : "FFF1D6";
        Tint leaf = style == Style.Planks ? p.Wood : p.Colour.Shade(0.35);
        g.Blur(Iso.Ring(0.1, 0.1, 1.2, 6.1, 0.3, 0), "5A2E2A", 3, 0.28);
        bool open = p.Part == Open;
        if (open)
        {
            OpenLeaf(g, style, leaf);
        }

        g.Box(0.05, 0, 0, 0.95, 0.62, DoorHeight - 20, frame, 0.1, 0, 0, 2.2, 0.12);
        if (!open)
        {
            g.Box(0.3, 0.62, 3, 0.72, 5.38, Leaf, leaf, 0.04, 0, 0, 2, 0.12);
            Face(g, style, leaf, shape => Iso.Front(0.72, shape), 3, -1);
            g.Knob(0.82, 4.85, 142, 5.5, Palette.Butter);
        }

        g.Box(0.05, 5.38, 0, 0.95, 6, DoorHeight - 20, frame, 0.1, 0, 0, 2.2, 0.12);
        g.Box(-0.05, -0.1, DoorHeight - 24, 1.05, 6.1, DoorHeight, frame, 0.15, 5, 3, 2.4, 0.08);
        g.Box(0.1, 0.6, 0, 1, 5.4, 4, Palette.Wood, 0.05, 1, 0, 1.6, 0);
    }

    /// <summary>
    /// The shut leaf turned by a quarter: its 4.76 along y become 4.75 along x, and its decorated
    /// face is now the plane y = 0.52. The middle is (0.75 + 5.5) / 2, about 3.12.
    /// </summary>
    private static void OpenLeaf(Easel g, Style style, Tint leaf)
    {
        g.Fill(Shape.Polygon(Iso.At(0.75, 0.15), Iso.At(5.5, 0.15), Iso.At(5.7, 0.7), Iso.At(0.75, 0.7)), "5A2E2A", 0.22);
        g.Box(0.75, 0.12, 3, 5.5, 0.52, Leaf, leaf, 0.04, 0, 0, 2, 0.12);
        Face(g, style, leaf, shape => Iso.Side(0.52, shape), 3.12, 1);
        Spot knob = Iso.At(5, 0.62, 142);
        g.Ball(knob, 5.5, Palette.Butter, 1.4);
    }

    /// <summary>What is on a leaf: its middle lies at <paramref name="m"/>, <paramref name="light"/> is where the light side is.</summary>
    private static void Face(Easel g, Style style, Tint leaf, Func<Shape, Shape> on, double m, int light)
    {
        // Where the leaf's middle falls across the canvas, for the fade in Pane. The 0.52 and 0.72
        // repeat the planes that OpenLeaf and Door give to on, so they have to change together.
        double middle = light > 0 ? Iso.At(m, 0.52).X : Iso.At(0.72, m).X;
        switch (style)
        {
            case Style.Oval:
                Field(m - 1.8, 24, m - 0.15, 128);
                Field(m + 0.15, 24, m + 1.8, 128);
                Pane(Shape.Oval(m, 212, 1.35, 38));
                g.Stroke(on(Shape.Line(m, 174, m, 250)), leaf.Ink, 2.4);
                g.Stroke(on(Shape.Line(m - 1.35, 212, m + 1.35, 212)), leaf.Ink, 2.4);
                break;
            case Style.Panels:
                // Rows repeat every 88 and are 74 high: 22 to 96, 110 to 184 and 198 to 272, which
                // stays under the leaf's top at 286.
                for (int row = 0; row < 3; row++)
                {
                    Field(m - 1.85, 22 + (row * 88), m - 0.15, 96 + (row * 88));
                    Field(m + 0.15, 22 + (row * 88), m + 1.85, 96 + (row * 88));
                }

                break;
            case Style.Glass:
                for (int row = 0; row < 4; row++)
                {
                    Pane(Iso.Panel(m - 1.85, 24 + (row * 64), m - 0.12, 80 + (row * 64), 3));
                    Pane(Iso.Panel(m + 0.12, 24 + (row * 64), m + 1.85, 80 + (row * 64), 3));
                }

                break;
            case Style.Planks:
                for (int i = -2; i <= 2; i++)
                {
                    g.Stroke(on(Shape.Line(m + (i * 0.8), 6, m + (i * 0.8), Leaf - 4)), leaf.Ink, 1.8, 0.6);
                }

                foreach (double z in (ReadOnlySpan<double>)[48, 230])
                {
                    g.Fill(on(Shape.Box(m - 2.2, z, 4.4, 15)), leaf.Deep);
                    // Low coordinates are the hinge side whether the leaf is shut or open, so the
                    // metal starts there and stops 1 short of the board's other end.
                    g.Fill(on(Shape.Box(m - 2.2, z, 3.4, 6)), "5B5A6B");
                }

                break;
            case Style.Heart:
                Field(m - 1.8, 22, m + 1.8, 120);
                Pane(Shape.Heart(m, 200, 1.3, 32));
                break;
            default:
                g.Stroke(on(Shape.Box(m - 2, 16, 4, Leaf - 34, 0.3, 6)), leaf.Glint, 2, 0.6);
                Pane(Shape.Oval(m, 206, 1.2, 25));
                // The ring's radius of 29 less half its width leaves 26.5, just clear of the
                // pane's outline, which ends at 26.2.
                g.Stroke(on(Shape.Oval(m, 206, 1.42, 29)), Palette.Butter, 5);
                g.Draw(on(Iso.Panel(m - 1.9, 12, m + 1.9, 44, 2)), Palette.Butter, Palette.Butter.Ink, 1.6);
                break;
        }

        void Field(double a, double z0, double b, double z1)
        {
            Shape panel = on(Iso.Panel(a, z0, b, z1, 6));
            g.Fill(panel, leaf.Deep, 0.26);
            g.Stroke(panel, leaf.Ink, 1.4, 0.6);
            g.Stroke(on(Shape.Line(a + 0.2, z0 - 1.5, b - 0.2, z0 - 1.5)), leaf.Glint, 1.6, 0.7);
        }

        void Pane(Shape flat)
        {
            Shape pane = on(flat);
            // The sign of light turns the fade round: with 1 it runs from 28 right of the middle
            // to 28 left of it, with -1 the other way, and the paler tone lies at its end.
            g.Draw(pane, Fade.Across(middle + (light * 28), middle - (light * 28), (0, "FFD98A", 1), (1, "FFF3BF", 1)), leaf.Ink, 2.4);
        }
    }

    /// <summary>Inner walls have lines only where the next piece covers them, so that rows close.</summary>
    private static void Partition(Easel g, Piece p, Skin skin)
    {
        const double High = 172;
        Tint wall = skin switch
        {
            Skin.Bricks => p.Again ? p.Colour.Light(0.3) : "E7A988",
            Skin.Glass => "BFE4EE",
            Skin.Slats => p.Woodwork,
            Skin.Hedge => "7FBF86",
            Skin.Stripes => p.Colour.Light(0.3),
            _ => p.Colour.Light(0.78),
        };
        g.Blur(Iso.Ring(0.1, 0, 1.35, 5.05, 0.1, 0), "5A2E2A", 3, 0.3);
        g.Box(0.1, 0, 0, 0.9, 5, High - 4, wall, 0.02, 0, 0, 0, 0.14);
        Shape face = Iso.Front(0.9, Shape.Box(0, 0, 5, High - 4));

        // Tones follow the lean of the wall, so that no joint shows in a row.
        g.Fill(face, wall.Right);
        g.Fill(face, Fade.Down(Iso.At(0.9, 0, 70), 70, (0, wall.Deep, 0), (1, wall.Deep, 0.25)));
        // The clip is needed: the top brick row reaches 180 and slats 170 on a face that ends at
        // 168, and hedge plants are set as far as 5 beyond both ends.
        using (g.Clip(face))
        {
            Paint(g, p, skin, wall);
        }

        // The skirting goes over the pattern and hides its lowest 20, so it has to follow Paint.
        if (skin is not (Skin.Glass or Skin.Hedge or Skin.Bricks))
        {
            g.Fill(Iso.Front(0.9, Shape.Box(0, 0, 5, 20)), skin == Skin.Slats ? wall.Shade(0.3) : "FFF8EA");
            g.Stroke(Iso.Front(0.9, Shape.Line(0, 20, 5, 20)), wall.Ink, 1.2, 0.5);
        }

        g.Stroke(Iso.Front(0.9, Shape.Line(0, 0, 5, 0)), wall.Ink, 2);
        Tint cap = skin == Skin.Hedge ? "6BAE74" : skin == Skin.Slats ? Palette.Wood : LowWalls.Trim;
        LowWalls.Cap(g, cap, 160, High);
    }

    private static void Paint(Easel g, Piece p, Skin skin, Tint wall)
    {
        // Plain has no case and keeps the bare wall.
        switch (skin)
        {
            case Skin.Panels:
                for (int i = 0; i < 2; i++)
                {
                    Shape panel = Iso.Front(0.9, Iso.Panel((i * 2.5) + 0.35, 34, (i * 2.5) + 2.15, 146, 5));
                    g.Fill(panel, wall.Light(0.35));
                    g.Stroke(panel, wall.Shade(0.9), 1.6, 0.55);
                }

                break;
            case Skin.Bricks:
                for (int row = 0; row < 15; row++)
                {
                    g.Stroke(Iso.Front(0.9, Shape.Line(0, row * 12, 5, row * 12)), Palette.Cream, 2, 0.85);
                    // Bricks are 1.25 long and odd rows start at 0.625, so four fit into 5 and the
                    // bond continues in the next wall. These steps are exact in binary, so y <= 5
                    // does reach 5 in even rows.
                    for (double y = row % 2 * 0.625; y <= 5; y += 1.25)
                    {
                        g.Stroke(Iso.Front(0.9, Shape.Line(y, row * 12, y, (row * 12) + 12)), Palette.Cream, 2, 0.85);
                    }
                }

                break;
            case Skin.Glass:
                Tint pale = p.Again ? p.Accent.Light(0.3) : "D6F0F6";
                for (int row = 0; row < 7; row++)
                {
                    for (int i = 0; i < 4; i++)
                    {
                        Shape block = Iso.Front(0.9, Iso.Panel((i * 1.25) + 0.05, (row * 24) + 2, (i * 1.25) + 1.2, (row * 24) + 23, 3));
                        g.Draw(block, (row + i) % 3 == 0 ? pale : "A9D8E8", Palette.White, 2.4);
                        g.Stroke(Iso.Front(0.9, Shape.Line((i * 1.25) + 1, (row * 24) + 18, (i * 1.25) + 0.5, (row * 24) + 18)),
                            "FFFFFF", 2.4, 0.8);
                    }
                }

                break;
            case Skin.Slats:
                for (int i = 0; i <= 10; i++)
                {
                    g.Stroke(Iso.Front(0.9, Shape.Line(i * 0.5, 0, i * 0.5, 170)), wall.Ink, 1.8, 0.55);
                    g.Stroke(Iso.Front(0.9, Shape.Line((i * 0.5) + 0.1, 0, (i * 0.5) + 0.1, 170)), wall.Glint, 1.4, 0.5);
                }

                break;
            case Skin.Stripes:
                for (int i = 0; i < 5; i++)
                {
                    g.Fill(Iso.Front(0.9, Shape.Box(i + 0.25, 0, 0.5, 170)), Palette.Cream, 0.85);
                }

                break;
            case Skin.Hedge:
                // Whatever leaves one end comes in at the other.
                Pick pick = p.Pick;
                for (int i = 0; i < 70; i++)
                {
                    double y = pick.Part() * 5;
                    double z = pick.Part() * 165;
                    bool flower = i % 9 == 0;
                    Tint green = i % 2 == 0 ? wall.Shade(0.4) : wall.Light(0.4);
                    // A plant at y = 4.9 is also painted at -0.1 and 9.9; the clip drops what lies
                    // outside, and the part cut off at one end appears at the other. All three
                    // copies share the numbers drawn once above, or the halves would not match.
                    foreach (double shift in (ReadOnlySpan<double>)[-5, 0, 5])
                    {
                        Spot at = Iso.At(0.9, y + shift, z);
                        if (flower)
                        {
                            g.Flower(at.X, at.Y, 8, i % 18 == 0 ? p.Colour : p.Accent);
                        }
                        else
                        {
                            // The lean changes every two plants and the tone with each one, so
                            // both greens lean both ways.
                            g.Leaf(at.X, at.Y + 6, at.X + (i % 4 < 2 ? 9 : -9), at.Y - 8, 5, green);
                        }
                    }
                }

                break;
        }
    }
}
