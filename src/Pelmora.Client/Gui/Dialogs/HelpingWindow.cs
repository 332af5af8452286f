using System.Xml.Linq;

namespace Pelmora.Client;

/// <summary>Quest help: explains a main quest with a row of numbered pictures.</summary>
public sealed class HelpingWindow : GameWindow
{
    /// <summary>The number of the quest to explain.</summary>
    public string questIndex = "";

    protected override IEnumerator Build()
    {
        yield return Wait.Until(() => questIndex.Length > 0, 10);
        if (!ContentNames.IsPlain(questIndex))
        {
            yield break;
        }

        string sheet = questIndex + "HelpingAtlas";
        string language = GameManager.language;
        yield return LoadSheet(sheet, $"//Helping//{language}//{questIndex}Atlas_{language}");
        if (Sheet(sheet) is not { List: { } list } pictures)
        {
            yield break;
        }

        yield return Panel("HelpingWindow");
        Vector2 panel = imagePanel!.Rect.Size;
        SceneObject strip = Holder(name: "helpingContainer");
        float x = 0;
        int number = 1;
        foreach (XElement entry in list.Elements("SubTexture"))
        {
            string name = (string?)entry.Attribute("name") ?? "";
            Image picture = Picture(pictures[name], at: (x, 0), on: strip, name: name);
            Vector2 size = picture.Rect.Size;
            picture.Rect.AnchoredPosition = new Vector2(x, (panel.Y - size.Y) / 2);
            Label($"{number}", at: (x + (size.X / 2) - 50, 50), size: (100, 50), 31, on: strip, name: "helpingText");
            x += size.X + 20;
            number++;
        }

        strip.Rect!.AnchoredPosition = new Vector2(MathF.Abs((panel.X - (x - 20)) / 2), 0);
        Cross(at: (819, 381));
        Label(T("Hint"), at: (0, 182), size: (309, 60), 35, Corner.Center, name: "label");
    }
}
