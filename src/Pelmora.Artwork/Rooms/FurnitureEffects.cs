/*
 * Draws short looping animations as sprite sheets. The name picks a size, a number of frames and a
 * painter; the sheet builder then calls that painter once for each picture with a turn from 0 to
 * below 1. Painters keep nothing between calls and work out every position from the turn alone.
 * Their motion has to arrive at turn 1 where it began at turn 0, or the loop would jump.
 */
using System.Globalization;
using SkiaSharp;

namespace Pelmora.Artwork.Rooms;

/// <summary>What moves on furniture in use: steam, a pan on the fire, a cleaning cloud, prizes that jump out of a machine.</summary>
internal static class FurnitureEffects
{
    /// <summary>Frames follow each other 48 times a second.</summary>
    private const int Second = 48;

    /// <summary>
    /// The name asked for and the name of the sprites differ: "CleanupAtlas" yields "Cleanup.png"
    /// and "Cleanup_0.png". An unknown name gives null.
    /// </summary>
    public static Atlas? Draw(string name) => name switch
    {
        // Steam hangs down from its place; the others stand on theirs.
        "SteamShower1" => Sheet("SteamShower", 114, 140, Second, true, Steam),
        "Pan1" => Sheet("Pan", 52, 48, Second / 2, false, Pan),
        "CleanupAtlas" => Sheet("Cleanup", 150, 124, Second, false, Cleanup),
        "JumpingGoldCoinAtlas" => Sheet("JumpingGoldCoin", 90, 120, Second, false, (g, t) => Prize(g, t, false)),
        "JumpingDiamondAtlas" => Sheet("JumpingDiamond", 90, 120, Second, false, (g, t) => Prize(g, t, true)),
        _ => null,
    };

    /// <summary>Every second frame has a picture of its own, to keep the sheet small.</summary>
    private static Atlas Sheet(string name, int width, int height, int frames, bool hangs, Action<Easel, double> draw)
    {
        var sheet = new SpriteSheet();
        // Frame -1 is the still picture, named without a number and drawn at turn 0 like frame 0.
        for (int frame = -1; frame < frames; frame++)
        {
            // The integer division rounds down to an even frame before the cast takes effect: of
            // 48 frames, 4 and 5 both get 4 / 48. The names still count every frame.
            double turn = frame < 0 ? 0 : frame / 2 * 2 / (double)frames;
            SKImage picture = SpriteSheet.Draw(width, height, canvas =>
            {
                using var easel = new Easel(canvas);
                draw(easel, turn);
            });
            string sprite = frame < 0 ? name + ".png" : string.Create(CultureInfo.InvariantCulture, $"{name}_{frame}.png");
            sheet.AddPivoted(sprite, picture, 0, hangs ? 1 : 0);
        }

        return sheet.Pack();
    }

    private static void Steam(Easel g, double turn)
    {
        for (int i = 0; i < 9; i++)
        {
            // Nine puffs share one path, each a ninth of the way behind the next. The remainder
            // sends a puff from the top back to the bottom, and the sine below makes it invisible
            // at both ends, which hides the jump.
            double way = (turn + i / 9.0) % 1;
            double x = 20 + i * 37 % 76 + Math.Sin((way + i * 0.37) * Math.PI * 2) * 7;
            double y = 128 - way * 118;
            double r = 9 + way * 13;
            double alpha = Math.Sin(way * Math.PI) * 0.5;
            g.Fill(Shape.Oval(x, y, r, r * 0.85), Fade.Around(x, y, r, r * 0.85, (0, "FFFFFF", alpha), (0.7, "F2FAFD", alpha * 0.7), (1, "E4F2F8", 0)));
        }
    }

    private static void Pan(Easel g, double turn)
    {
        // The negative half of the sine is cut off, so the toss fills the first half of the loop
        // and the pan rests in the second. At turn 0.25 the golden disc is 22 up, the pan only 2.
        double toss = Math.Max(0, Math.Sin(turn * Math.PI * 2));
        g.Draw(Shape.Oval(22, 38 - toss * 2, 17, 7), "5B5A6B", "2E2B38", 1.6);
        g.Fill(Shape.Oval(22, 36.6 - toss * 2, 13, 4.6), "7C7480");
        g.Stroke(Shape.Line(38, 36 - toss * 3, 49, 31 - toss * 4), "2E2B38", 4.6);
        g.Stroke(Shape.Line(38, 36 - toss * 3, 49, 31 - toss * 4), Palette.DarkWood, 2.4);
        g.Draw(Shape.Oval(22, 34 - toss * 22, 10, 3.4 + toss * 1.4), "F6D27C", "A8713A", 1.4);
        g.Fill(Shape.Oval(21, 33.4 - toss * 22, 6, 1.8), "FCE8AE");
    }

    private static void Cleanup(Easel g, double turn)
    {
        // Made anew with the same seed for each picture, so every bubble keeps its orbit and size
        // from frame to frame. Another draw in between would shift the values of all bubbles after
        // it.
        var pick = new Pick("suds");
        for (int i = 0; i < 14; i++)
        {
            double angle = (turn + i / 14.0) * Math.PI * 2;
            double x = 75 + Math.Cos(angle) * pick.Between(30, 56);
            double y = 70 + Math.Sin(angle) * pick.Between(18, 34);
            double r = pick.Between(7, 15);
            g.Draw(Shape.Oval(x, y, r, r * 0.9), Fade.Around(x - r * 0.3, y - r * 0.35, r * 1.4, r * 1.4, (0, "FFFFFF", 1), (1, "D5ECF6", 0.95)), "9CC9DD", 1.3);
        }

        // Two full rubs in each loop, 20 to either side.
        double rub = Math.Sin(turn * Math.PI * 4) * 20;
        Tint cloth = Palette.Butter;
        g.Draw(Shape.Blob(54 + rub, 76, 70 + rub, 64, 94 + rub, 68, 100 + rub, 82, 78 + rub, 90, 58 + rub, 88), cloth, cloth.Ink, 2);
        for (int i = 0; i < 3; i++)
        {
            // Scales all points of the star, so it shrinks to nothing and grows again twice in a
            // loop, with the three stars a third of a beat apart.
            double shine = Math.Sin((turn * 2 + i / 3.0) % 1 * Math.PI);
            double x = 30 + i * 46;
            double y = 26 + i % 2 * 20;
            g.Fill(Shape.Line(x, y - 13 * shine, x + 3 * shine, y - 3 * shine, x + 13 * shine, y, x + 3 * shine, y + 3 * shine, x, y + 13 * shine, x - 3 * shine, y + 3 * shine, x - 13 * shine, y, x - 3 * shine, y - 3 * shine).Close(), "FFFFFF");
        }
    }

    private static void Prize(Easel g, double turn, bool diamond)
    {
        // The absolute value makes two hops in each loop, between 92 at rest and 32 at the top.
        double y = 92 - Math.Abs(Math.Sin(turn * Math.PI * 2)) * 60;
        // A coin is narrowest, a quarter of its width, at the top of the hop and full at the
        // bottom. A diamond does not spin.
        double wide = diamond ? 1 : Math.Abs(Math.Cos(turn * Math.PI * 2)) * 0.75 + 0.25;
        // The shadow shrinks as the prize rises, from a radius of about 21 to about 14.
        g.Fill(Shape.Oval(45, 112, 14 + (y - 30) * 0.12, 4.5), "4A2C14", 0.18);
        if (diamond)
        {
            Tint c = "6FC3E8";
            g.Draw(Shape.Line(25, y - 6, 34, y - 19, 56, y - 19, 65, y - 6, 45, y + 18).Close(), c, "2C6C94", 2.4);
            g.Fill(Shape.Line(34, y - 19, 56, y - 19, 52, y - 6, 38, y - 6).Close(), "C9EEFA");
            g.Fill(Shape.Line(38, y - 6, 52, y - 6, 45, y + 18).Close(), "A2DDF3");
            return;
        }

        g.Draw(Shape.Oval(45, y, 21 * wide, 21), Palette.Honey, Palette.Honey.Ink, 2.4);
        g.Draw(Shape.Oval(45, y, 15 * wide, 15), Palette.Butter, Palette.Honey, 1.8);
        g.Fill(Shape.Oval(45 - 5 * wide, y - 6, 4 * wide, 5), "FFF6D0");
    }
}
