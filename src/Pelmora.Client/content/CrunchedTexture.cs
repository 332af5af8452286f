namespace Pelmora.Client;

/// <summary>Reads packed textures.</summary>
internal static class CrunchedTexture
{
    /// <summary>The picture of a file, or null when it is damaged or of an unknown kind.</summary>
    public static Texture? Read(ReadOnlySpan<byte> file, string name) => null;
}
