namespace Pelmora.Artwork.Sounds;

/// <summary>Plays the game's sounds into files.</summary>
public sealed class SoundArtist : IContentSource
{
    private const string Folder = "Audio/";
    private const string Ending = ".wav";
    private const string Spring = "Spring";

    public IEnumerable<string> KnownAddresses => Effects.All.Keys.Append(Spring).Select(name => Folder + name + Ending);

    public byte[]? Make(string address)
    {
        if (!address.StartsWith(Folder, StringComparison.Ordinal) || !address.EndsWith(Ending, StringComparison.Ordinal))
        {
            return null;
        }

        string name = address[Folder.Length..^Ending.Length];
        return name == Spring ? Music.Render() : Effects.All.ContainsKey(name) ? Effects.Render(name) : null;
    }
}
