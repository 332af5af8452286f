namespace Pelmora.Client;

/// <summary>A small moving picture that points out something in a place.</summary>
/// <param name="Sheet">In the cache, before "Texture" and "Xml".</param>
/// <param name="Picture">The name of its frames, without ending.</param>
internal sealed record Marker(string Sheet, string Picture, string Layer, float Scale, int Framerate)
{
    /// <summary>Bobs over what wants a tap.</summary>
    public static readonly Marker Arrow = new("ArrowCalendar", "Arrow", Layer: "GUI", Scale: 2, Framerate: 30) { TakesTaps = true };

    /// <summary>A tap on it counts as one on the thing.</summary>
    public bool TakesTaps { get; init; }

    private string ObjectName => Picture + ".crn";

    /// <summary>Hides the marker over a thing, or shows it again. Nothing happens if there is none.</summary>
    public void Show(SceneObject over, bool isShown)
    {
        over.Find(ObjectName)?.ActiveSelf = isShown;
    }

    /// <summary>Does nothing when the thing or the pictures didn't come.</summary>
    public void Put(SceneObject? over, Vector2 at, string animationID = "")
    {
        if (over is null || Shared.Sheet(Sheet) is not { } atlas)
        {
            return;
        }

        var holder = new SceneObject(ObjectName, over) { LocalScale = new Vector2(Scale), LocalPosition = new Vector3(at, 0) };
        SpriteRenderer marker = holder.Add<SpriteRenderer>();
        marker.Sprite = atlas[Picture + ".png"];
        marker.SortingLayer = Layer;
        if (TakesTaps && marker.Sprite is { } shown)
        {
            holder.Tag = over.Tag;
            CircleCollider.Around(shown, holder);
        }

        Juggler.instance.add(new JugglerData(marker, atlas, Picture + ".png", Framerate, animationID));
    }
}
