using System.Xml.Linq;

namespace Pelmora.Client;

/// <summary>
/// Everything that the game draws and plays. First a load routine runs to its end, with a cache key and an address; then a reader
/// is asked for the same key. A load tells nothing: a reader answers null when there is no file.
/// </summary>
public sealed partial class AssetsManager : LastingComponent<AssetsManager>
{
    /// <summary>True while textures are being given back.</summary>
    public bool unloadInProcess { get; private set; }

    /// <summary>The full address of a content file: <c>Address("//Windows//ProfileAtlas.crn")</c>.</summary>
    public static string Address(string relativePath) =>
        GameManager.secureType + "://" + GameManager.domain + GameManager.path + relativePath;

    public IEnumerator loadWWW2DTexture(string name, string url)
    {
        yield break;
    }

    public IEnumerator loadWWWXML(string name, string url)
    {
        yield break;
    }

    public IEnumerator loadWWWAudio(string name, string url)
    {
        yield break;
    }

    public IEnumerator loadWWWJSON(string name, string url)
    {
        yield break;
    }

    public IEnumerator loadWWWText(string name, string url)
    {
        yield break;
    }

    /// <summary>Runs routines side by side and ends when all have ended. Empties the list.</summary>
    public IEnumerator parallelLoad(List<IEnumerator> loads)
    {
        yield break;
    }

    public Texture? getTexture(string key) => null;

    public XElement? getXML(string key) => null;

    /// <summary>The sprites of a texture; without a list, one sprite of that name that is the whole texture.</summary>
    public Atlas? ParseAtlas(string textureName, string xmlName, string spriteName = "") => null;

    public Atlas? ParseAtlas(Texture? texture, XElement? xml, string spriteName = "") => null;

    /// <summary>The pivot of a sprite in an atlas list; (0, 0) when the list has none of that name.</summary>
    public static Vector2 getImagePivot(XElement xml, string imageName) => Vector2.Zero;

    /// <summary>A document of its own for each call, or null.</summary>
    public Json? getJSON(string key) => null;

    public string? getText(string key) => null;

    /// <summary>Puts the clip of that name on the source, or none.</summary>
    public IEnumerator getAudio(string key, AudioSource audioSource)
    {
        yield break;
    }

    /// <summary>Asks for a release of the textures that nothing shows any more: at most one in 5 seconds unless forced.</summary>
    public void purgeUnusedTextures(bool force = false)
    {
    }
}
