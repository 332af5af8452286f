namespace Pelmora.Client;

/// <summary>A picture that is put together from blocks of 4 x 4 pixels, each with a short ramp of colours and one of alphas.</summary>
internal sealed class BlockPicture(int width, int height)
{
    public int BlocksAcross { get; } = (width + 3) / 4;

    public int BlocksDown { get; } = (height + 3) / 4;

    /// <summary>RGBA rows from the top.</summary>
    public byte[] Pixels { get; } = new byte[width * height * 4];

    /// <summary>Two colours and what lies between them; an opaque picture may have blocks with one see-through value.</summary>
    public void PutColors(int blockX, int blockY, uint pair, ulong pattern, bool isOpaque)
    {
        uint first = pair & 0xFFFF;
        uint second = pair >> 16;
        (int R, int G, int B) a = Unfold(first);
        (int R, int G, int B) b = Unfold(second);
        bool hasHole = isOpaque && first <= second;
        Span<byte> ramp =
        [
            (byte)a.R, (byte)a.G, (byte)a.B, 255,
            (byte)b.R, (byte)b.G, (byte)b.B, 255,
            0, 0, 0, 255,
            0, 0, 0, (byte)(hasHole ? 0 : 255),
        ];
        for (int i = 0; i < 3; i++)
        {
            int from = ramp[i];
            int to = ramp[4 + i];
            ramp[8 + i] = (byte)(hasHole ? (from + to) / 2 : ((2 * from) + to) / 3);
            ramp[12 + i] = (byte)(hasHole ? 0 : (from + (2 * to)) / 3);
        }

        for (int pixel = 0; pixel < 16; pixel++)
        {
            if (PlaceOf(blockX, blockY, pixel) is >= 0 and var at)
            {
                ramp.Slice((int)((pattern >> (pixel * 4)) & 3) * 4, 4).CopyTo(Pixels.AsSpan(at));
            }
        }
    }

    public void PutAlpha(int blockX, int blockY, uint pair, ulong pattern)
    {
        int first = (int)(pair & 255);
        int second = (int)(pair >> 8);
        Span<byte> ramp = [(byte)first, (byte)second, 0, 0, 0, 0, 0, 255];
        int steps = first > second ? 7 : 5;
        for (int i = 1; i < steps; i++)
        {
            ramp[i + 1] = (byte)((((steps - i) * first) + (i * second)) / steps);
        }

        for (int pixel = 0; pixel < 16; pixel++)
        {
            if (PlaceOf(blockX, blockY, pixel) is >= 0 and var at)
            {
                Pixels[at + 3] = ramp[(int)((pattern >> (pixel * 4)) & 7)];
            }
        }
    }

    private static (int R, int G, int B) Unfold(uint color)
    {
        int red = (int)(color >> 11) & 31;
        int green = (int)(color >> 5) & 63;
        int blue = (int)color & 31;
        return ((red << 3) | (red >> 2), (green << 2) | (green >> 4), (blue << 3) | (blue >> 2));
    }

    /// <summary>Where a block's pixel lies, or -1 beyond the picture's edge.</summary>
    private int PlaceOf(int blockX, int blockY, int pixel)
    {
        int x = (blockX * 4) + (pixel & 3);
        int y = (blockY * 4) + (pixel >> 2);
        return x < width && y < height ? ((y * width) + x) * 4 : -1;
    }
}
