using System.Globalization;

namespace Pelmora.Client;

/// <summary>Shows a piece of furniture in the middle of a masked box, as shops, inventories and rewards do.</summary>
internal static class FurniturePreview
{
    /// <summary>What a piece that fills its box leaves free on each side.</summary>
    private const float Margin = 12;

    /// <summary>Beyond this a small piece would blur.</summary>
    private const float Largest = 1.25f;

    /// <summary>
    /// Without a scale the piece fills the box. Files that are missing are asked for again every 5 s; after 20 s of waiting the box
    /// stays empty.
    /// </summary>
    public static IEnumerator Show(SceneObject previewMasked, Vector2 maskSize, float? scale, string category, string furnName)
    {
        if (!ContentNames.IsPlain(category) || !ContentNames.IsPlain(furnName))
        {
            Log.Warn($"no furniture can be called \"{category}\" \"{furnName}\"");
            yield break;
        }

        yield return FurnitureFiles.Load(category, furnName, retrySeconds: 20);
        if (previewMasked.IsAlive && FurnitureFiles.Sheet(furnName) is { } atlas && atlas.TryGet(category + ".png", out Sprite? piece))
        {
            Build(previewMasked, maskSize, scale ?? Filling(maskSize, piece), category, furnName, atlas);
        }
    }

    private static float Filling(Vector2 box, Sprite piece)
    {
        Vector2 room = (box - new Vector2(2 * Margin)) / piece.Size;
        return MathF.Min(Largest, MathF.Min(room.X, room.Y));
    }

    private static void Build(SceneObject previewMasked, Vector2 maskSize, float scale, string category, string furnName, Atlas atlas)
    {
        SceneObject container = previewMasked.Holder(furnName);
        container.LocalScale = new Vector2(scale);
        container.SetFirst();

        string name = category + ".png";
        Image main = Part(container, atlas, name)!;
        container.Rect!.AnchoredPosition = (maskSize / 2) + ((main.Rect.Pivot - Corner.Center) * main.Rect.Size * scale);
        string? rate =
            (string?)atlas.List?.Elements("SubTexture").First(entry => (string?)entry.Attribute("name") == name).Attribute("framerate");
        if (int.TryParse(rate, CultureInfo.InvariantCulture, out int framerate))
        {
            Juggler.instance.add(new JugglerData(main, atlas.List, atlas, name, framerate, furnName + "preview"));
        }

        if (FurnitureKind.Of(category).IsBed)
        {
            Part(container, atlas, category + "_part2.png");
            Part(container, atlas, category + "_part1.png");
        }
    }

    /// <summary>A picture whose pivot, the corner of its untrimmed frame, lies on the container's point.</summary>
    private static Image? Part(SceneObject container, Atlas atlas, string name)
    {
        if (!atlas.TryGet(name, out Sprite? sprite))
        {
            return null;
        }

        Image image = container.Picture(sprite);
        image.Rect.Pivot = sprite.Pivot;
        return image;
    }
}
