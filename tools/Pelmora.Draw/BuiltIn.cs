using Pelmora.Artwork;
using Pelmora.Artwork.Interface;

namespace Pelmora.Draw;

/// <summary>Writes the sheets that are part of the client: they are shown before anything can be downloaded.</summary>
internal static class BuiltIn
{
    public static void Write(string folder)
    {
        Directory.CreateDirectory(folder);
        foreach ((string name, Atlas sheet) in InterfaceArtist.BuiltIn())
        {
            File.WriteAllBytes(Path.Combine(folder, name + ".png"), sheet.Png);
            File.WriteAllBytes(Path.Combine(folder, name + ".xml"), sheet.List);
            Console.WriteLine($"{name}: {sheet.Png.Length / 1000} kB");
        }
    }
}
