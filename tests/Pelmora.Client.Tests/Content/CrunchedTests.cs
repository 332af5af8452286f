/*
 * Checks that CrunchedTexture unpacks .crn files to the pixels of a reference PNG, and that cut,
 * damaged or boastful files end in null or at least without an exception. The samples are
 * resources embedded in the test assembly, which File reads whole. The damage tests start from one
 * good sample and overwrite bytes at fixed places, so they depend on the layout of its header.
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
        using SKBitmap expected = SKBitmap.Decode(picture,
            new SKImageInfo(size.Width, size.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        (int width, int height, byte[] pixels) = CrunchedTexture.Unpack(File(name + ".crn"))!.Value;
        Assert.Equal((expected.Width, expected.Height), (width, height));
        // Bytes widen to int before the subtraction, so a difference can't wrap around. Zip stops
        // at the shorter of the two, which is why the sizes are compared first.
        int worst = pixels.Zip(expected.Bytes, (a, b) => Math.Abs(a - b)).Max();
        Assert.True(worst <= 2, $"off by {worst}");
        Assert.NotNull(CrunchedTexture.Read(File(name + ".crn"), name));
    }

    [Fact]
    public void Damaged_files_give_none()
    {
        byte[] file = File("panel-dxt5.crn");
        Assert.Null(CrunchedTexture.Read([], "empty"));
        for (int length = 1; length < file.Length; length++)
        {
            Assert.Null(CrunchedTexture.Read(file[..length], "cut"));
        }

        // Twice the height: the blocks run out halfway.
        Assert.Null(CrunchedTexture.Read([.. file[..14], 1, 0, .. file[16..]], "tall"));
        long before = GC.GetAllocatedBytesForCurrentThread();
        // Bytes 12 to 15 hold width and height, high byte first: 32, 0 claims 8192 each way, or
        // 268 million bytes at four per pixel. Staying under one million shows that the refusal
        // comes before the room is made.
        Assert.Null(CrunchedTexture.Read([.. file[..12], 32, 0, 32, 0, .. file[16..]], "huge"));
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 1_000_000);
        // The fixed seed repeats the same damage on each run. A changed file may still give a
        // picture, so the result is ignored and just an exception fails the test.
        var random = new Random(1);
        for (int i = 0; i < 2000; i++)
        {
            byte[] damaged = [.. file];
            damaged[random.Next(12, 90)] = (byte)random.Next(256);
            damaged[random.Next(file.Length)] ^= 4;
            _ = CrunchedTexture.Read(damaged, "damaged");
        }
    }

    [Fact]
    public void A_small_png_that_claims_a_huge_picture_is_refused_before_room_is_made()
    {
        using var empty = new SKBitmap(2048, 2048);
        empty.Erase(SKColors.Transparent);
        byte[] file = empty.Encode(SKEncodedImageFormat.Png, 100).ToArray();
        Assert.NotNull(Engine.Texture.FromPng(file, "packed tight"));
        long before = GC.GetAllocatedBytesForCurrentThread();
        // The first 2000 bytes keep the header with its 2048 by 2048 pixels, 16 MB unpacked, but
        // lose the end of the data.
        Assert.Null(Engine.Texture.FromPng(file.AsSpan(0, 2000), "boasting"));
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 100_000);
    }

    private static byte[] File(string name)
    {
        using Stream stream = typeof(CrunchedTests).Assembly.GetManifestResourceStream("crunched/" + name)!;
        byte[] file = new byte[stream.Length];
        stream.ReadExactly(file);
        return file;
    }
}
