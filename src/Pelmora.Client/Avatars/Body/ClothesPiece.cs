namespace Pelmora.Client;

/// <summary>One texture of an item that is being put on: a sheet of cut-outs, or a thing with a skeleton of its own.</summary>
/// <param name="kind">Keeps the cached files of people and pets apart.</param>
internal sealed class ClothesPiece(string kind, string category, string name)
{
    private Atlas? atlas;
    private PuppetLimb? limb;

    public string Category => category;

    public string Name => name;

    /// <summary>Where a thing with a skeleton hangs; none for a sheet.</summary>
    public string? Container { get; init; }

    public bool PlaysOnce { get; init; }

    /// <summary>Its movement is started by the avatar's.</summary>
    public bool Waits { get; init; }

    public string TextureKey => Key("texture");

    private static AssetsManager Assets => AssetsManager.instance;

    /// <param name="address">Tells where a file of that name lies.</param>
    public IEnumerable<IEnumerator> Loads(Func<string, string> address)
    {
        yield return Assets.loadWWW2DTexture(TextureKey, address(name + ".crn"));
        if (Container is null)
        {
            yield return Assets.loadWWWXML(Key("xml"), address(name + ".xml"));
        }
        else
        {
            yield return Assets.loadWWWText(Key("json"), address(name + ".json"));
            yield return Assets.loadWWWText(Key("atlas"), address(name + ".atlas"));
        }
    }

    /// <summary>Reads the fetched files. A piece that lacks one shows nothing.</summary>
    public void Open()
    {
        if (Container is null)
        {
            LoadAtlasClothes();
        }
        else
        {
            LoadBonesClothes();
        }
    }

    public void PutOn(Mannequin body)
    {
        // A texture that nobody wears yet may have been freed since it was opened.
        if ((atlas?.Texture ?? limb?.Atlas.Texture) is { IsAlive: false })
        {
            Open();
        }

        if (atlas?.List is { } list)
        {
            body.Show(category, atlas, list, PlaysOnce);
        }

        if (limb is not null)
        {
            if (!Waits)
            {
                limb.Player.Play("0", !PlaysOnce);
            }

            body.Hang(category, Container!, limb);
        }
    }

    private string Key(string file) => $"{file}_{kind}_{name}";

    private void LoadAtlasClothes()
    {
        atlas = Assets.ParseAtlas(TextureKey, Key("xml"));
        if (atlas?.List is null)
        {
            Log.Warn($"Atlas atlas_{name} is empty");
        }
    }

    private void LoadBonesClothes()
    {
        limb = Assets.getTexture(TextureKey) is { } texture
            && Assets.getText(Key("json")) is { } bones
            && Assets.getText(Key("atlas")) is { } pictures
            && SkeletonData.Read(bones, name) is { } data
            && SkeletonAtlas.Read(pictures, texture, name) is { } cut
            ? new PuppetLimb(new SkeletonPlayer(data), cut)
            : null;
        if (limb is null)
        {
            Log.Warn($"the thing {name} is incomplete");
        }
    }
}
