namespace Pelmora.Client;

/// <summary>A building of the aquapark that is too large for one picture: an empty piece of furniture that carries the parts.</summary>
internal sealed record Composite(string ID, int X, int Y, Composite.Part[] Parts)
{
    public int Orientation { get; init; } = 1;

    /// <summary>The cells that count for the depth order; null for those of the empty piece.</summary>
    public (int Width, int Length)? Size { get; init; }

    public IEnumerator Build(IsoEngine engine)
    {
        yield return engine.parallelLoad(
            [Placement.Ornament("Aquapark", "Building", ID, X, Y, Orientation).PutOn(engine), .. Parts.SelectMany(part => part.Loads())]);
        if (engine.getIsoObject(ID) is not { } building)
        {
            yield break;
        }

        if (Size is var (width, length))
        {
            engine.setSizePoint(ID, width, length, 0);
        }

        PartOrder order = building.Add<PartOrder>();
        foreach (Part part in Parts)
        {
            if (part.Open() is not { } sprite)
            {
                Log.Warn($"the picture {part.File} is left out");
                continue;
            }

            SpriteRenderer picture = new SceneObject(part.Name, building) { LocalPosition = new Vector3(part.At, 0) }.Add<SpriteRenderer>();
            picture.Sprite = sprite;
            picture.SortingLayer = "Objects";
            order.Add(picture);
            yield return null;
        }
    }

    /// <param name="File">Under "//Furniture//Aquapark//", without ending.</param>
    /// <param name="At">From the building's corner, before that is halved.</param>
    /// <param name="HasList">Without a list the whole texture is shown.</param>
    internal sealed record Part(string Name, string File, Vector2 At, bool HasList = true)
    {
        private string Texture => "texture_" + Name;

        private string List => "xml_" + Name;

        public IEnumerable<IEnumerator> Loads()
        {
            string address = AssetsManager.Address("//Furniture//Aquapark//" + File);
            yield return AssetsManager.instance.loadWWW2DTexture(Texture, address + ".crn");
            if (HasList)
            {
                yield return AssetsManager.instance.loadWWWXML(List, address + ".xml");
            }
        }

        public Sprite? Open() => HasList
            ? AssetsManager.instance.ParseAtlas(Texture, List)?[File[(File.LastIndexOf('/') + 1)..] + ".png"]
            : AssetsManager.instance.ParseAtlas(Texture, "", Texture)?[Texture];
    }
}
