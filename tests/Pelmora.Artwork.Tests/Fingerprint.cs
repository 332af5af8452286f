using System.Buffers.Binary;
using System.Globalization;
using System.Runtime.InteropServices;
using System.Xml.Linq;
using SkiaSharp;

namespace Pelmora.Artwork.Tests;

/// <summary>
/// A few numbers that change with whatever can be seen or heard, and hardly with a processor's rounding: each is a sum over the
/// whole thing.
/// </summary>
internal sealed class Fingerprint(params IEnumerable<double> numbers)
{
    /// <summary>How far apart two numbers of the same thing may be.</summary>
    private const int Leeway = 2;

    /// <summary>After how many pixels a pattern comes again, across and upwards: one each for red, green and blue.</summary>
    private static readonly (double Across, double Up)[] waves = [(23, 31), (37, 19), (53, 61)];

    /// <summary>What shines through where a picture is clear: no picture has just this colour, so that shapes count too.</summary>
    private static readonly float[] behind = [0.35f, 0.6f, 0.45f];

    private readonly int[] values = [.. numbers.Select(number => (int)Math.Round(number))];

    /// <summary>A sheet in the form that the other methods take.</summary>
    public static SKBitmap Read(byte[] png)
    {
        using SKCodec codec = SKCodec.Create(new MemoryStream(png));
        return SKBitmap.Decode(codec, new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
    }

    /// <summary>A part of a picture that has no list.</summary>
    public static Fingerprint OfPicture(SKBitmap picture, SKRectI part) => OfSprites(picture,
    [
        new XElement("SubTexture", new XAttribute("name", ""), new XAttribute("x", part.Left), new XAttribute("y", part.Top),
            new XAttribute("width", part.Width), new XAttribute("height", part.Height),
            new XAttribute("frameX", 0), new XAttribute("frameY", 0), new XAttribute("frameHeight", part.Height)),
    ]);

    /// <summary>
    /// The mean colour of some sprites, and how far each of its parts follows a pattern that is fixed to the sprites' pivots. That
    /// tells a picture from its mirror image, and does not depend on how the sheet was packed.
    /// </summary>
    public static Fingerprint OfSprites(SKBitmap sheet, IEnumerable<XElement> sprites)
    {
        ReadOnlySpan<uint> pixels = MemoryMarshal.Cast<byte, uint>(sheet.GetPixelSpan());
        int stride = sheet.RowBytes / 4;
        var colours = new double[3];
        var patterns = new double[3];
        double visible = 0;
        foreach (XElement sprite in sprites)
        {
            SKRectI place = DrawnAtlas.Place(sprite);
            double left = -Number(sprite, "frameX");
            double top = Number(sprite, "frameY") + Number(sprite, "frameHeight");
            double phase = Phase((string)sprite.Attribute("name")!);
            float[][] across = [.. waves.Select(wave => Wave(place.Width, left, wave.Across, phase))];
            float[][] up = [.. waves.Select(wave => Wave(place.Height, -top, wave.Up, phase))];
            (float[] redWave, float[] greenWave, float[] blueWave) = (across[0], across[1], across[2]);
            for (int y = 0; y < place.Height; y++)
            {
                (long red, long green, long blue, int seen) = (0, 0, 0, 0);
                (float redSum, float greenSum, float blueSum) = (0, 0, 0);
                ReadOnlySpan<uint> line = pixels.Slice(((place.Top + y) * stride) + place.Left, place.Width);
                for (int x = 0; x < line.Length; x++)
                {
                    uint pixel = line[x];
                    if (pixel == 0)
                    {
                        continue;
                    }

                    (int r, int g, int b, int a) =
                        ((int)(pixel & 255), (int)((pixel >> 8) & 255), (int)((pixel >> 16) & 255), (int)(pixel >> 24));
                    red += r;
                    green += g;
                    blue += b;
                    seen++;
                    redSum += (r - (a * behind[0])) * redWave[x];
                    greenSum += (g - (a * behind[1])) * greenWave[x];
                    blueSum += (b - (a * behind[2])) * blueWave[x];
                }

                colours[0] += red;
                colours[1] += green;
                colours[2] += blue;
                visible += seen;
                patterns[0] += redSum * up[0][y] / 255;
                patterns[1] += greenSum * up[1][y] / 255;
                patterns[2] += blueSum * up[2][y] / 255;
            }
        }

        double size = Math.Max(1, visible);
        return new Fingerprint([.. colours.Select(colour => colour / size), .. patterns.Select(pattern => 100 * pattern / Math.Sqrt(size))]);
    }

    /// <summary>How loud and how shrill each eighth of a sound is, in tenths of a decibel, after its length in milliseconds.</summary>
    public static Fingerprint OfSound(byte[] wave)
    {
        const int Header = 44;
        const double Silence = 30;
        int rate = BinaryPrimitives.ReadInt32LittleEndian(wave.AsSpan(24));
        double[] samples = [.. MemoryMarshal.Cast<byte, short>(wave.AsSpan(Header)).ToArray().Select(sample => (double)sample)];
        return new Fingerprint(
        [
            1000.0 * samples.Length / rate,
            .. samples.Chunk((samples.Length + 7) / 8)
                .SelectMany(part => new[] { Level(part), Level([.. part.Zip(part.Skip(1), (one, next) => next - one)]) }),
        ]);

        static double Level(double[] part) => 100 * Math.Log10((part.Sum(sample => sample * sample) / part.Length) + (Silence * Silence));
    }

    /// <summary>Where the bones are at some moments of a movement, in tenths of a pixel, after its length in hundredths of a second.</summary>
    public static Fingerprint OfMovement(PosedSkeleton body, string name)
    {
        const int Moments = 12;
        double length = body.Length(name);
        return new Fingerprint(
        [
            100 * length,
            .. Enumerable.Range(0, Moments).Select(moment => 10 * body.At(name, length * (moment + 0.4) / Moments).Sum(bone =>
            {
                (double sin, double cos) = Math.SinCos(Phase(bone.Key));
                return (bone.Value.X * cos) + (bone.Value.Y * sin) + (bone.Value.Rotation * (1.5 + cos));
            })),
        ]);
    }

    public override string ToString() => string.Join(' ', values.Select(value => value.ToString(CultureInfo.InvariantCulture)));

    public bool Matches(string approved)
    {
        string[] numbers = approved.Split(' ');
        return numbers.Length == values.Length
            && numbers.Select((number, i) => Math.Abs(int.Parse(number, CultureInfo.InvariantCulture) - values[i]) <= Leeway).All(near => near);
    }

    private static float[] Wave(int length, double start, double period, double phase) =>
        [.. Enumerable.Range(0, length).Select(i => (float)Math.Cos((2 * Math.PI * (start + i) / period) + phase))];

    private static double Number(XElement sprite, string attribute) =>
        double.Parse((string)sprite.Attribute(attribute)!, CultureInfo.InvariantCulture);

    /// <summary>An angle for a name, so that two that change places don't make up for each other.</summary>
    private static double Phase(string name) => ((name.Aggregate(17u, (sum, letter) => (sum * 31) + letter) * 2654435761u) >> 12) % 6283 / 1000.0;
}
