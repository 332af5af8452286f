using System.Buffers.Binary;

namespace Pelmora.Client;

/// <summary>
/// Reads packed textures: blocks of 4 x 4 pixels whose colours and patterns lie in code books, told by Huffman-coded steps from one
/// entry to the next. Only the largest level is unpacked.
/// </summary>
internal static class CrunchedTexture
{
    private const int HeaderSize = 74;
    private const int LargestSide = 8192;
    private const int Opaque = 0;
    private const int WithAlpha = 2;

    /// <summary>Blocks come in groups of 2 x 2 that share their colours in one of eight ways.</summary>
    private static readonly byte[][] sharing =
        [[0, 0, 0, 0], [0, 0, 1, 1], [0, 1, 0, 1], [0, 0, 1, 2], [1, 2, 0, 0], [0, 1, 0, 2], [1, 0, 2, 0], [0, 1, 2, 3]];

    private static readonly byte[] colorOrder = [0, 2, 3, 1];
    private static readonly byte[] alphaOrder = [0, 2, 3, 4, 5, 6, 7, 1];

    /// <summary>The picture of a file, or null when it is damaged or of an unknown kind.</summary>
    public static Texture? Read(byte[] file, string name)
    {
        try
        {
            if (Unpack(file) is var (width, height, pixels))
            {
                return Texture.FromPixels(width, height, pixels);
            }
        }
        catch (Exception damage) when (damage is InvalidDataException or IndexOutOfRangeException or ArgumentException)
        {
            Log.Warn($"{name}: {damage.Message}");
        }

        return null;
    }

    internal static (int Width, int Height, byte[] Pixels)? Unpack(byte[] file)
    {
        if (file.Length < HeaderSize || file[0] != 'H' || file[1] != 'x')
        {
            return null;
        }

        int width = BinaryPrimitives.ReadUInt16BigEndian(file.AsSpan(12));
        int height = BinaryPrimitives.ReadUInt16BigEndian(file.AsSpan(14));
        int format = file[18];
        if (width is 0 or > LargestSide || height is 0 or > LargestSide || format is not (Opaque or WithAlpha))
        {
            return null;
        }

        if ((uint)Number(file, 6, 4) > file.Length)
        {
            throw new InvalidDataException("the file is cut off");
        }

        uint[] colors = ReadColors(file);
        ulong[] patterns = ReadPatterns(file, 41, 4, colorOrder);
        uint[] alphas = format == WithAlpha ? ReadAlphas(file) : [];
        ulong[] alphaPatterns = format == WithAlpha ? ReadPatterns(file, 57, 8, alphaOrder) : [];

        var tables = new PackedBits(file, Number(file, 67, 3), Number(file, 65, 2));
        HuffmanCode groups = tables.ReadCode();
        HuffmanCode colorSteps = tables.ReadCode();
        HuffmanCode patternSteps = tables.ReadCode();
        HuffmanCode alphaSteps = format == WithAlpha ? tables.ReadCode() : colorSteps;
        HuffmanCode alphaPatternSteps = format == WithAlpha ? tables.ReadCode() : patternSteps;

        int start = Number(file, 70, 4);
        var bits = new PackedBits(file, start, file.Length - start);

        // Every block takes a bit at least.
        if (width * height / 16 > (file.Length - start) * 8L)
        {
            throw new InvalidDataException("the file is too small for its picture");
        }

        var picture = new BlockPicture(width, height);
        var color = new Walk(colors.Length);
        var pattern = new Walk(patterns.Length);
        var alpha = new Walk(alphas.Length);
        var alphaPattern = new Walk(alphaPatterns.Length);
        int across = (picture.BlocksAcross + 1) / 2;
        int down = (picture.BlocksDown + 1) / 2;
        Span<int> groupColors = stackalloc int[4];
        Span<int> groupAlphas = stackalloc int[4];
        int waiting = 1;
        for (int y = 0; y < down; y++)
        {
            // Rows run to and fro.
            for (int i = 0; i < across; i++)
            {
                int x = (y & 1) == 0 ? i : across - 1 - i;
                if (waiting == 1)
                {
                    waiting = bits.Read(groups) | 512;
                }

                byte[] shared = sharing[waiting & 7];
                waiting >>= 3;
                int count = shared.Max() + 1;
                for (int c = 0; c < count && format == WithAlpha; c++)
                {
                    groupAlphas[c] = alpha.Step(bits.Read(alphaSteps));
                }

                for (int c = 0; c < count; c++)
                {
                    groupColors[c] = color.Step(bits.Read(colorSteps));
                }

                for (int block = 0; block < 4; block++)
                {
                    int alphaStep = format == WithAlpha ? alphaPattern.Step(bits.Read(alphaPatternSteps)) : 0;
                    int step = pattern.Step(bits.Read(patternSteps));
                    int blockX = (x * 2) + (block & 1);
                    int blockY = (y * 2) + (block >> 1);
                    picture.PutColors(blockX, blockY, colors[groupColors[shared[block]]], patterns[step], isOpaque: format == Opaque);
                    if (format == WithAlpha)
                    {
                        picture.PutAlpha(blockX, blockY, alphas[groupAlphas[shared[block]]], alphaPatterns[alphaStep]);
                    }
                }
            }
        }

        return (width, height, picture.Pixels);
    }

    private static int Number(byte[] file, int at, int bytes)
    {
        int number = 0;
        for (int i = 0; i < bytes; i++)
        {
            number = (number << 8) | file[at + i];
        }

        return number;
    }

    /// <summary>A code book's place, size and number of entries stand in the header.</summary>
    private static (PackedBits Bits, int Count) OpenBook(byte[] file, int at) =>
        (new PackedBits(file, Number(file, at, 3), Number(file, at + 3, 3)), Number(file, at + 6, 2));

    /// <summary>Pairs of colours with 5, 6 and 5 bits for red, green and blue.</summary>
    private static uint[] ReadColors(byte[] file)
    {
        (PackedBits bits, int count) = OpenBook(file, 33);
        HuffmanCode five = bits.ReadCode();
        HuffmanCode six = bits.ReadCode();
        uint[] colors = new uint[count];
        Span<uint> parts = stackalloc uint[6];
        for (int i = 0; i < count; i++)
        {
            for (int part = 0; part < 6; part++)
            {
                bool isGreen = part % 3 == 1;
                parts[part] = (parts[part] + (uint)bits.Read(isGreen ? six : five)) & (isGreen ? 63u : 31u);
            }

            colors[i] = parts[2] | (parts[1] << 5) | (parts[0] << 11) | (parts[5] << 16) | (parts[4] << 21) | (parts[3] << 27);
        }

        return colors;
    }

    private static uint[] ReadAlphas(byte[] file)
    {
        (PackedBits bits, int count) = OpenBook(file, 49);
        HuffmanCode code = bits.ReadCode();
        uint[] alphas = new uint[count];
        uint first = 0;
        uint second = 0;
        for (int i = 0; i < count; i++)
        {
            first = (first + (uint)bits.Read(code)) & 255;
            second = (second + (uint)bits.Read(code)) & 255;
            alphas[i] = first | (second << 8);
        }

        return alphas;
    }

    /// <summary>
    /// Which of a block's values each of its 16 pixels takes, with 4 bits for each; told as changes of two pixels at a time.
    /// </summary>
    private static ulong[] ReadPatterns(byte[] file, int at, int values, byte[] order)
    {
        (PackedBits bits, int count) = OpenBook(file, at);
        HuffmanCode code = bits.ReadCode();
        ulong[] patterns = new ulong[count];
        Span<int> pixels = stackalloc int[16];
        int changes = (2 * values) - 1;
        for (int i = 0; i < count; i++)
        {
            for (int pair = 0; pair < 16; pair += 2)
            {
                int change = bits.Read(code);
                pixels[pair] = (pixels[pair] + (change % changes) + 1) & (values - 1);
                pixels[pair + 1] = (pixels[pair + 1] + (change / changes) + 1) & (values - 1);
            }

            for (int pixel = 0; pixel < 16; pixel++)
            {
                patterns[i] |= (ulong)order[pixels[pixel]] << (pixel * 4);
            }
        }

        return patterns;
    }

    /// <summary>Goes through a code book by steps, round and round.</summary>
    private struct Walk(int count)
    {
        private int at;

        public int Step(int by)
        {
            at += by;
            if (at >= count)
            {
                at -= count;
            }

            return at;
        }
    }
}
