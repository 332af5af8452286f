namespace Pelmora.Client;

/// <summary>The stickers of one pack, four to a row. VIPs can change between the packs.</summary>
internal static class StickerPanel
{
    private const int Columns = 4;

    private static readonly (string Name, string Pack, float X)[] tabs = [("redPanda", "RedPanda", 0), ("lamb", "Lamb", 65)];

    public static Atlas? Pack(string name) => Shared.Sheet(name == "Lamb" ? "StickersLamb" : "Stickers");

    public static SceneObject Build(SceneObject on, string pack, Action<int> send, Action<string> changePack)
    {
        SceneObject panel = on.Plate(BuiltInPictures.Get("Panels", "WhitePanel.png"), default, (480, 206), name: "Stickers").Object;
        SceneObject mask = panel.Clip("bkgWhiteMasked", (0, -2), (480, 202), Corner.TopLeft);
        Scroller grid = Scroller.On(mask, panel.Bar((452, 13), height: 180), "stickersField");
        Atlas? stickersAtlas = Pack(pack);
        int count = stickersAtlas?.Count ?? 0;
        foreach (int number in Enumerable.Range(1, count))
        {
            (int row, int column) = Math.DivRem(number - 1, Columns);
            Image sticker = grid.Content.Picture(stickersAtlas![$"{number}.png"], corner: Corner.TopLeft, name: $"previewButton_{number}");
            sticker.Rect.Size /= 2;
            sticker.Rect.AnchoredPosition = new Vector2((112 * column) + 56 - (sticker.Rect.Width / 2), -5 - (100 * row));
            sticker.OnTap(() => send(number));
        }

        grid.Content.Rect!.Size = new Vector2(480, 105 * MathF.Round((float)count / Columns, MidpointRounding.AwayFromZero));
        grid.MoveTo(0);
        if (Vip.IsActive)
        {
            foreach ((string name, string tabPack, float x) in tabs)
            {
                Image tab = panel.Picture(ChatWindow.Art(tabPack + ".png"), (x, 210), name: name);
                tab.Object.LocalScale = new Vector2(0.5f);
                tab.Color = Pack(tabPack) == stickersAtlas ? Color.White : Color.Hex(0xC8BCA8);
                tab.OnTap(() => changePack(tabPack));
            }
        }

        return panel;
    }
}
