namespace Pelmora.Artwork.People.Clothes;

/// <summary>Cuts a skirt off its waist, so that the game can let it follow the knees.</summary>
internal static class Skirts
{
    private const float Waist = 412;

    /// <summary>
    /// What the item has on the torso is parted at the waist. Under the skirt remain a seat and a lap of the same cloth, which come
    /// into sight when its wearer sits.
    /// </summary>
    public static void Loosen(Item item, Ramp cloth)
    {
        Action<SKCanvas> whole = item.Take("Body");
        SKPath seat = Curve.Closed(
            new(301, 408, true), (293, 432), (291, 450), (304, 466), (340, 467), (364, 458), (368, 440), new(360, 408, true));
        item.Put("Body", c =>
        {
            c.Within(seat, () => whole(c));
            c.Stroke(seat, cloth.Line);
            Between(c, 0, Waist + 3, whole);
        });
        item.Put("Skirt", c => Between(c, Waist, Pen.CanvasHeight, whole));
        Legwear.Thighs(item, cloth, 0.83f, 18.7f, 16.4f);
    }

    private static void Between(SKCanvas c, float from, float to, Action<SKCanvas> draw)
    {
        c.Save();
        c.ClipRect(new SKRect(0, from, Pen.CanvasWidth, to));
        draw(c);
        c.Restore();
    }
}
