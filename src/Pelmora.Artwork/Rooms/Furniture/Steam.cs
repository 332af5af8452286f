/*
 * Draws a two-second loop of rising steam and packs it into an atlas. Draw walks through the loop,
 * lets Rise paint the puffs for one moment of it and files each picture under two frame numbers.
 * Rise depends only on the fraction of the loop that has passed, so the end joins the start.
 */
using System.Globalization;

namespace Pelmora.Artwork.Rooms.Furniture;

/// <summary>Steam over a bath in use. Unlike other things that move on furniture it hangs down from its place.</summary>
internal static class Steam
{
    private const int Width = 114;
    private const int Height = 140;
    private const int Puffs = 9;

    /// <summary>48 frames are a second; every second one has a picture of its own.</summary>
    private const int Frames = 96;

    public static Atlas Draw()
    {
        var sheet = new SpriteSheet();
        for (int frame = 0; frame < Frames; frame += 2)
        {
            double turn = frame / (double)Frames;
            SKImage picture = SpriteSheet.Draw(Width, Height, canvas =>
            {
                using var easel = new Easel(canvas);
                Rise(easel, turn);
            });
            if (frame == 0)
            {
                Add("SteamShower.png");
            }

            // Picture 0 serves frames 0 and 1, and picture 94 serves 94 and 95.
            Add(string.Create(CultureInfo.InvariantCulture, $"SteamShower_{frame}.png"));
            Add(string.Create(CultureInfo.InvariantCulture, $"SteamShower_{frame + 1}.png"));

            void Add(string name) => sheet.AddPivoted(name, picture, 0, 1);
        }

        return sheet.Pack();
    }

    private static void Rise(Easel g, double turn)
    {
        for (int i = 0; i < Puffs; i++)
        {
            // The remainder sends a puff back to the bottom: puff 3 at turn 0.75 gives 1.083, so
            // 0.083. The jump stays unseen because alpha is 0 at both ends.
            double way = (turn + (i / (double)Puffs)) % 1;
            double x = 20 + (i * 37 % 76) + (Math.Sin((way + (i * 0.37)) * Math.PI * 2) * 7);
            double y = Height - 12 - (way * (Height - 22));
            double r = 9 + (way * 13);
            double alpha = Math.Sin(way * Math.PI) * 0.5;
            g.Fill(Shape.Oval(x, y, r, r * 0.85),
                Fade.Around(x, y, r, r * 0.85, (0, "FFFFFF", alpha), (0.7, "F2FAFD", alpha * 0.7), (1, "E4F2F8", 0)));
        }
    }
}
