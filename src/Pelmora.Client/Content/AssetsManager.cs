using System.Text;
using System.Xml;
using System.Xml.Linq;

namespace Pelmora.Client;

/// <summary>
/// Loads and caches everything that the game draws and plays. First run a load routine, with a cache key and an address; then call a
/// reader with the same key. Loads don't report errors: the reader returns null when there is no file.
/// </summary>
public sealed partial class AssetsManager : LastingComponent<AssetsManager>
{
    private const string SideFile = "_CCData";

    private readonly DeviceStorage storage = new(Path.Combine(GameSettings.Current.DataFolder, "cache")) { IsCache = true };
    private readonly Dictionary<string, AudioClip> audio = new(StringComparer.Ordinal);

    /// <summary>The full address of a content file: <c>Address("//Windows//ProfileAtlas.crn")</c>.</summary>
    public static string Address(string relativePath) =>
        GameManager.secureType + "://" + GameManager.domain + GameManager.path + relativePath;

    /// <summary>A new document for each call, or null.</summary>
    public Json? getJSON(string key)
    {
        if (getText(key) is not { } text)
        {
            return null;
        }

        if (Json.TryParse(text, out Json? document))
        {
            return document;
        }

        Invalidate(key);
        return null;
    }

    public string? getText(string key) => storage.Read(key) is { } file ? Decode(file) : null;

    /// <summary>Sets the source's clip, or none if there is no file. It happens at once, in the routine's first step.</summary>
    public IEnumerator getAudio(string key, AudioSource audioSource)
    {
        CatchUp(key);
        if (!audio.TryGetValue(key, out AudioClip? clip) && storage.Read(key) is { } file)
        {
            clip = AudioClip.FromWav(file, key);
            if (clip is null)
            {
                Invalidate(key);
            }
            else
            {
                audio[key] = clip;
            }
        }

        audioSource.Clip = clip;
        yield break;
    }

    protected override void Created()
    {
        base.Created();
        Log.Info("AssetsManage path " + storage.Folder);
    }

    private static string Decode(byte[] file)
    {
        using var reader = new StreamReader(new MemoryStream(file), Encoding.UTF8, detectEncodingFromByteOrderMarks: true);
        return reader.ReadToEnd();
    }

    private static XElement? ReadList(byte[] file)
    {
        try
        {
            // Lists are flat, and the time to build a tree grows with the square of its depth.
            const int Deepest = 16;
            var settings = new XmlReaderSettings { DtdProcessing = DtdProcessing.Prohibit, XmlResolver = null };
            using var scout = XmlReader.Create(new MemoryStream(file), settings);
            while (scout.Read())
            {
                if (scout.Depth > Deepest)
                {
                    return null;
                }
            }

            using var reader = XmlReader.Create(new MemoryStream(file), settings);
            return XElement.Load(reader);
        }
        catch (XmlException)
        {
            return null;
        }
    }

    /// <summary>Marks an unreadable file, so that its next load downloads it again.</summary>
    private void Invalidate(string key)
    {
        Log.Warn($"the file {key} can't be read; its next load fetches it again");
        fetched.Remove(key);
        compared.Remove(key);
        storage.Delete(key + SideFile);
    }
}
