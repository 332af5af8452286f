using Pelmora.Artwork;
using Pelmora.Artwork.Interface;
using SkiaSharp;

namespace Pelmora.Draw;

/// <summary>Writes the sheets that are part of the client: they are shown before anything can be downloaded.</summary>
internal static class BuiltIn
{
    /// <summary>They are packed once and unpacked at every start.</summary>
    private static readonly SKPngEncoderOptions tightly = new(SKPngEncoderFilterFlags.None, 9);

    public static void Write(string folder)
    {
        Directory.CreateDirectory(folder);
        foreach ((string name, Atlas sheet) in InterfaceArtist.BuiltIn())
        {
            File.WriteAllBytes(Path.Combine(folder, name + ".xml"), sheet.List);
            string file = Path.Combine(folder, name + ".png");
            if (File.Exists(file) && sheet.LooksLike(File.ReadAllBytes(file)))
            {
                continue;
            }

            using SKBitmap picture = SKBitmap.Decode(sheet.Png);
            using SKPixmap pixels = picture.PeekPixels();
            using SKData png = pixels.Encode(tightly)!;
            File.WriteAllBytes(file, png.ToArray());
            Console.WriteLine($"{name}: {png.Size / 1000} kB");
        }
    }
}
