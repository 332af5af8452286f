using System.Globalization;
using System.Xml.Linq;

namespace Pelmora.Client;

/// <summary>Shows a piece of furniture in the middle of a masked box, as shops, inventories and rewards do.</summary>
internal static class FurniturePreview
{
    /// <summary>Files that are missing are asked for again every 5 s; after 20 s of waiting the box stays empty.</summary>
    public static IEnumerator Show(SceneObject previewMasked, Vector2 maskSize, float scale, string category, string furnName)
    {
        if (!ContentNames.IsPlain(category) || !ContentNames.IsPlain(furnName))
        {
            Log.Warn($"no furniture can be called \"{category}\" \"{furnName}\"");
            yield break;
        }

        AssetsManager assets = AssetsManager.instance;
        string file = AssetsManager.Address($"//Furniture//{category}//{furnName}");
        Atlas? atlas = null;
        for (int waited = 0; waited <= 20; waited += 5)
        {
            if (waited > 0)
            {
                yield return Wait.Seconds(5);
            }

            yield return assets.loadWWW2DTexture("texture_" + furnName, file + ".crn");
            yield return assets.loadWWWXML("xml_" + furnName, file + ".xml");
            atlas = assets.ParseAtlas("texture_" + furnName, "xml_" + furnName);
            if (atlas is { List: not null } && atlas.Has(category + ".png"))
            {
                break;
            }

            atlas = null;
        }

        if (atlas?.List is { } list && previewMasked.IsAlive)
        {
            Build(previewMasked, maskSize, scale, category, furnName, atlas, list);
        }
    }

    private static void Build(SceneObject previewMasked, Vector2 maskSize, float scale, string category, string furnName, Atlas atlas, XElement list)
    {
        SceneObject container = previewMasked.Holder(furnName);
        container.LocalScale = new Vector2(scale, scale);
        Image main = Part(container, atlas, list, category + ".png")!;
        XElement entry = list.Elements("SubTexture").First(part => (string?)part.Attribute("name") == category + ".png");
        if (entry.Attribute("framerate") is { } rate && int.TryParse(rate.Value, NumberStyles.Integer, CultureInfo.InvariantCulture, out int framerate))
        {
            Juggler.instance.add(new JugglerData(main, list, atlas, category + ".png", framerate, furnName + "preview"));
        }

        float frameX = Number(entry, "frameX");
        float frameY = Number(entry, "frameY");
        float frameHeight = Number(entry, "frameHeight");
        Vector2 size = main.Rect.Size;
        container.Rect!.AnchoredPosition = new Vector2(
            (frameX * scale) + ((maskSize.X - (size.X * scale)) / 2),
            ((maskSize.Y - (size.Y * scale)) / 2) - ((frameHeight - (MathF.Abs(frameY) + size.Y)) * scale));

        if (category is "Bed" or "Double_Bed")
        {
            Part(container, atlas, list, category + "_part2.png");
            Part(container, atlas, list, category + "_part1.png");
        }

        container.SetFirst();
    }

    /// <summary>A picture whose pivot, the corner of its untrimmed frame, lies on the container's point.</summary>
    private static Image? Part(SceneObject container, Atlas atlas, XElement list, string name)
    {
        if (!atlas.TryGet(name, out Sprite? sprite))
        {
            return null;
        }

        Image image = container.Picture(sprite);
        image.Rect.Pivot = AssetsManager.getImagePivot(list, name);
        return image;
    }

    private static float Number(XElement entry, string name) =>
        float.TryParse(entry.Attribute(name)?.Value, NumberStyles.Float, CultureInfo.InvariantCulture, out float value) ? value : 0;
}
