/*
 * Builds things held in a fist: a cracker that bursts, one or two torches that spit flames, and a
 * steaming tea cup. Each builder gets its root joint from Fist, which asks Grip for the place and
 * turn that suit a forearm angle, and hangs the moving parts on it. Particles are separate joints
 * with staggered keys, invisible until their start. They are shown before the object they come
 * from, so that it covers their origin.
 */
using Pelmora.Artwork.People.Clothes;
using Pelmora.Artwork.People.Moves;

namespace Pelmora.Artwork.People.Things;

/// <summary>What lies in a hand and comes to life there: a cracker, torches, a cup of tea.</summary>
internal static class Party
{
    private static readonly Ramp china = new(Ramp.Rgb(0xF7F3EE), Ramp.Rgb(0xD9D4DA), SKColors.White, Ramp.Rgb(0x6A6478));

    public static Thing Cracker()
    {
        var thing = new Thing();
        Thing.Joint fist = Fist(thing, false, Body.Person.Reach(false, 84, 204).Forearm);
        Ramp paper = Ramp.Of(0xE4604E);
        uint[] colours = [0xF7C84E, 0xF386A8, 0x57B26A, 0x4A90D9, 0x9470CF, 0xFFFFFF, 0xF2953B];
        // The fixed seed gives the same scatter on each run. Each bit draws its angle first and
        // its distance second; another draw in between would rearrange the whole burst.
        var chance = new Random(11);
        for (int i = 0; i < 30; i++)
        {
            // Angles run from -1.15 to 0.1 radians, which with y down means up and to the right.
            // An angle of -1.15 at distance 100 lands at about (41, -91).
            float angle = -1.15f + ((float)chance.NextDouble() * 1.25f);
            float far = 90 + ((float)chance.NextDouble() * 130);
            float x = far * MathF.Cos(angle);
            float y = far * MathF.Sin(angle);
            // Colour and shape are kept in locals of the loop body because the lambda runs later,
            // in Thing.Make. Had it captured i, every bit would see the final value 30.
            uint colour = colours[i % colours.Length];
            bool streamer = i % 4 == 0;
            Thing.Joint bit = thing.Add(fist, 16, -34);
            // A bit shoots out until 0.5 seconds, then falls 170 while drifting 16 to one side, by
            // turns right and left.
            bit.Move((0, 0, 0), (0.22f, x * 0.72f, (y * 0.9f) - 6), (0.5f, x, y), (1.7f, x + (i % 2 == 0 ? 16 : -16), y + 170));
            bit.Turn((0, 0), (0.5f, 200 + (i * 13)), (1.7f, 700));
            bit.Grow((0, 0.3f, 0.3f), (0.2f, 1, 1), (0.6f, 1, 0.3f), (0.9f, 1, 1), (1.2f, 1, 0.3f), (1.7f, 1, 1));
            thing.Show(bit, c =>
            {
                if (streamer)
                {
                    c.Stroke(Curve.Open((-12, 0), (-6, -5), (0, 0), (6, 5), (12, 0)), Ramp.Rgb(colour), 3.4f);
                }
                else
                {
                    c.Fill(Curve.Closed(new(-4, -3, true), new(4, -3, true), new(4, 3, true), new(-4, 3, true)), Ramp.Rgb(colour));
                }
            }, (0, 0), (0.01f, 1), (1.2f, 1), (1.7f, 0));
        }

        Thing.Joint flash = thing.Add(fist, 20, -42);
        flash.Grow((0, 0.2f, 0.2f), (0.12f, 1.3f, 1.3f), (0.24f, 1.6f, 1.6f));
        thing.Show(flash, c =>
        {
            c.Fill(Curve.Star(0, 0, 40, 17, 9), Ramp.Gold.Base);
            c.Fill(Curve.Star(0, 0, 27, 12, 9), Ramp.Rgb(0xFFF6C8));
        }, (0, 0), (0.01f, 1), (0.12f, 1), (0.24f, 0));

        // Turned 24 degrees, the tube has its mouth at about (17, -38) from the fist, close to
        // where bits and flash start. A change of the turn or length must move those too. The
        // short push down and left is the recoil.
        Thing.Joint tube = thing.Add(fist, 0, 0, 24);
        tube.Move((0, 0, 0), (0.06f, -6, 8), (0.3f, 0, 0));
        thing.Show(tube, c => c.Rounded(Curve.Closed(
            new(-7, 15, true), new(-12, -38, true), (0, -42), new(13, -38, true), new(8, 15, true)), paper, () =>
        {
            for (int i = 0; i < 5; i++)
            {
                c.Stroke(Curve.Open((-16, -28 + (i * 13)), (16, -36 + (i * 13))), Ramp.Rgb(0xF7C84E), 4);
            }
        }, -3, -3));
        return thing;
    }

    /// <summary>A spray of fire; the double one throws higher.</summary>
    public static Thing Torch(bool high)
    {
        var thing = new Thing();
        float forearm = high ? -150 : Body.Person.Reach(true, 68, 186).Forearm;
        Thing.Joint fist = Fist(thing, true, forearm);
        // The turn decides where the fire goes: -8 is almost straight up, 76 almost level to the
        // right. The high one even has slightly less reach, 170 against 176.
        Thing.Joint aim = thing.Add(fist, 0, 0, high ? -8 : 76);
        for (int i = 0; i < 38; i++)
        {
            // A flame lives 0.5 seconds and a new one starts every 0.042, so about twelve burn at
            // once. The last starts at about 2.6 and is out at 3.1.
            float start = 1.05f + (i * 0.042f);
            float reach = (high ? 170 : 176) - (i % 3 * 14);
            Thing.Joint flame = thing.Add(aim, 0, -46);
            // The remainder spreads neighbours apart: i from 0 to 4 gives -18, 0, 18, -9, 9
            // sideways. The turn below uses the same remainder, so a flame leans the way it
            // drifts.
            flame.Move((0, 0, 0), (start, 0, 0), (start + 0.5f, (i * 7 % 5 * 9) - 18, -reach));
            flame.Grow((0, 0.35f, 0.35f), (start, 0.35f, 0.35f), (start + 0.25f, 1.2f, 1.3f), (start + 0.5f, 1.5f, 2));
            flame.Turn((0, 0), (start, 0), (start + 0.5f, (i * 7 % 5 * 14) - 28));
            thing.Show(flame, c =>
            {
                SKPath fire = Curve.Closed((0, 20), (-17, 8), (-13, -10), new(-3, -28, true), (8, -12), (18, 4));
                c.Fill(fire, Ramp.Rgb(0xF2663B));
                // The scales multiply: the middle flame has 0.66 of the size, the core 0.66 *
                // 0.58, about 0.38.
                c.Save();
                c.Scale(0.66f);
                c.Fill(fire, Ramp.Rgb(0xF9A93A));
                c.Scale(0.58f);
                c.Fill(fire, Ramp.Rgb(0xFFF0A0));
                c.Restore();
            }, (0, 0), (start, 0), (start + 0.06f, 0.95f), (start + 0.3f, 0.85f), (start + 0.5f, 0));
        }

        thing.Show(aim, c =>
        {
            Ramp grip = Ramp.Of(high ? 0x6A4A8Au : 0x7A4A34u);
            foreach (float x in high ? (float[])[-6, 7] : [0])
            {
                c.Cord(Curve.Open((x * 0.3f, 24), (x, -34)), grip, 10, 5);
                c.Rounded(Curve.Closed(new(x - 10, -48, true), new(x + 10, -48, true), new(x + 5, -30, true), new(x - 5, -30, true)),
                    Ramp.Gold, null, -2, -2, 2.4f);
            }
        });
        return thing;
    }

    public static Thing TeaCup()
    {
        var thing = new Thing();

        // The wrist keeps the cup level, and tilts it a little at the lips.
        Move tea = ShowMoves.Tea();
        float low = tea.At(0).NearForearm;
        // Samples the arm's movement at 61 even times, so the cup follows the same curve as the
        // arm. Keys count from the starting angle, which makes the first one zero; a forearm 50
        // degrees further on gives 39.
        Thing.Joint fist = Fist(thing, true, low)
            .Turn([.. Enumerable.Range(0, 61).Select(i => i * tea.Length / 60).Select(t => (t, 0.78f * (tea.At(t).NearForearm - low)))]);
        for (int i = 0; i < 4; i++)
        {
            // Wisps start 0.8 seconds apart and last 1.4, so two overlap for 0.6. They hang on the
            // fist and travel with the cup.
            float start = 0.05f + (i * 0.8f);
            Thing.Joint steam = thing.Add(fist, 18 + (i % 2 * 8), -22);
            steam.Move((0, 0, 0), (start, 0, 0), (start + 0.7f, 6, -18), (start + 1.4f, -3, -36));
            steam.Grow((0, 0.6f, 0.6f), (start, 0.6f, 0.6f), (start + 1.4f, 1.3f, 1.4f));
            thing.Show(
                steam, c => c.Stroke(Curve.Open((0, 9), (-5, 3), (3, -3), (-1, -10)), SKColors.White.WithAlpha(220), 4),
                (0, 0), (start, 0), (start + 0.3f, 0.9f), (start + 1.4f, 0));
        }

        thing.Show(fist, c =>
        {
            // The handle goes first, so that the cup covers both its ends.
            c.Cord(Curve.Open((8, -12), (-4, -9), (-3, 3), (10, 3)), china, 8, 3.4f);
            SKPath cup = Curve.Closed(new(4, -18, true), (22, -16), new(40, -18, true), (36, 0), (28, 10), (15, 10), (7, 0));
            c.Rounded(cup, china, () =>
            {
                c.Fill(Curve.Circle(22, -3, 4.4f), Ramp.Rgb(0xF07E66));
                c.Stroke(Curve.Open((2, -12), (22, -10), (42, -12)), Ramp.Rgb(0x8FD0F0), 2.6f);
            }, -4, -3);
            c.Fill(Curve.Oval(22, -17, 16, 3), Ramp.Rgb(0xB5713A));
            c.Stroke(Curve.Oval(22, -17, 17.6f, 3.8f), china.Line, 2.2f);
        });
        return thing;
    }

    /// <summary>A joint in the fist, upright while the forearm points there.</summary>
    private static Thing.Joint Fist(Thing thing, bool near, float forearm)
    {
        (Pt place, float turn) = Grip.Place(near, forearm);
        // Without a parent the place counts from the canvas corner, so nothing here moves the
        // joint along with the arm.
        return thing.Add(null, place.X, place.Y, turn);
    }
}
