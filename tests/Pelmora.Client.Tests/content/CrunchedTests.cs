/*
 * Checks the unpacking of crunched textures against reference pictures, and the reader's answer to
 * damaged data. Test files come from resources embedded in the test assembly, and pixels are
 * compared byte by byte in the same RGBA layout without premultiplied alpha.
 */
using SkiaSharp;
using Xunit;

namespace Pelmora.Client.Tests.Content;

public sealed class CrunchedTests : SceneTest
{
    [Theory]
    [InlineData("flat-dxt1")]
    [InlineData("panel-dxt5")]
    public void Packed_textures_give_their_pictures(string name)
    {
        byte[] picture = File(name + ".expected.png");
        SKSizeI size = SKBitmap.DecodeBounds(picture).Size;
        using SKBitmap expected = SKBitmap.Decode(picture, new SKImageInfo(size.Width, size.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        (int width, int height, byte[] pixels) = CrunchedTexture.Unpack(File(name + ".crn"))!.Value;
        Assert.Equal((expected.Width, expected.Height), (width, height));
        // Zip stops at the shorter sequence, and the bytes are subtracted as ints, so differences
        // can't wrap around. Each channel may be off by 2 at most.
        int worst = pixels.Zip(expected.Bytes, (a, b) => Math.Abs(a - b)).Max();
        Assert.True(worst <= 2, $"off by {worst}");
        Assert.NotNull(CrunchedTexture.Read(File(name + ".crn"), name));
    }

    [Fact]
    public void Damaged_files_give_none()
    {
        byte[] file = File("panel-dxt5.crn");
        Assert.Null(CrunchedTexture.Read([], "empty"));
        Assert.Null(CrunchedTexture.Read(file[..80], "cut"));
        // The fixed seed repeats the same damage on every run.
        var random = new Random(1);
        for (int i = 0; i < 2000; i++)
        {
            byte[] damaged = [.. file];
            // One byte at offsets 12 to 89 is replaced, then one bit anywhere is flipped. The
            // result may be null or a picture; only an exception fails the test.
            damaged[random.Next(12, 90)] = (byte)random.Next(256);
            damaged[random.Next(file.Length)] ^= 4;
            _ = CrunchedTexture.Read(damaged, "damaged");
        }
    }

    private static byte[] File(string name)
    {
        using Stream stream = typeof(CrunchedTests).Assembly.GetManifestResourceStream("crunched/" + name)!;
        byte[] file = new byte[stream.Length];
        stream.ReadExactly(file);
        return file;
    }
}
