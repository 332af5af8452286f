using SkiaSharp;

namespace Pelmora.Draw;

internal static class Png
{
    /// <summary>For pictures that are shown smaller than they were drawn.</summary>
    public static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    public static void Write(string file, SKSurface surface)
    {
        using SKImage picture = surface.Snapshot();
        using SKData data = picture.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(file, data.ToArray());
    }
}
