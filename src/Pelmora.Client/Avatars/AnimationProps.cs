namespace Pelmora.Client;

/// <summary>The small moving pictures beside an avatar that belong to some movements: hearts, a book, a word balloon.</summary>
internal sealed class AnimationProps(Player player)
{
    private static readonly Prop[] all =
    [
        new("HeartsBackMir", "embarrassment", "HeartsBack", "HeartsBack", 129, new(-1, 1), new(2.3f, 0.58f), 24, true),
        new("HeartsBack", "embarrassment", "HeartsBack", "HeartsBack", 130, Vector2.One, new(-2.37f, 0.58f), 24, true),
        new("AnimBook", "reading", "AnimBook", "AnimBook", 131, new(3, 3), new(0.1f, 1.08f), 48, false),
        new("ilu", "ILU", "Ilu", "ilu", 132, new(2, 2), new(-2.54f, 4.12f), 48, false),
        new("Talking", "talking", "Talking", "Talking", 133, new(3, 3), new(-1.28f, 4.27f), 48, true),
        new("Kiss", "kiss", "Kiss", "Kiss", 134, Vector2.One, new(0.83f, 1.84f), 48, true),
    ];

    private readonly List<(Prop Prop, SpriteRenderer Picture)> shown = [];

    public void ShowFor(string animation)
    {
        foreach (Prop prop in all)
        {
            if (prop.Animation == animation && Shared.Sheet(prop.Sheet) is { } atlas)
            {
                SpriteRenderer picture = Signs.Picture(prop.Name, player.Object,
                    player.sortingLayerName, player.SortingOrder + prop.Order, prop.Position);
                picture.Object.LocalScale = prop.Scale;
                shown.Add((prop, picture));
                Juggler.instance.add(new JugglerData(picture, atlas, prop.Frames + ".png", prop.Framerate, "") { loop = prop.Loop });
            }
        }
    }

    public void HideAll()
    {
        foreach ((_, SpriteRenderer picture) in shown)
        {
            picture.Object.Destroy();
        }

        shown.Clear();
    }

    /// <summary>They stand in front of their avatar and behind whoever stands in front of it.</summary>
    public void TakeOrder()
    {
        foreach ((Prop prop, SpriteRenderer picture) in shown)
        {
            picture.Order = player.SortingOrder + prop.Order;
            picture.SortingLayer = player.sortingLayerName;
        }
    }

    private sealed record Prop(
        string Name, string Animation, string Sheet, string Frames, int Order, Vector2 Scale, Vector2 Position, int Framerate, bool Loop);
}
