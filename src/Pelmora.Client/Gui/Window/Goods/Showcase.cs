namespace Pelmora.Client;

/// <summary>
/// Shows people and goods inside an element, sized to it. What has to be fetched or dressed for that ends with the element, so
/// nobody keeps a list of routines.
/// </summary>
public static class Showcase
{
    /// <summary>The height of the tile for which <see cref="Portrait"/> was measured, and where the feet stand below it.</summary>
    private const float PortraitHeight = 76;
    private static readonly Vector2 portraitFeet = new(40.28f, -52);
    private const float PortraitScale = 30;

    /// <summary>A picture that cuts what is put on it to its own shape, and stays visible itself.</summary>
    public static Image AsTile(this Image picture)
    {
        picture.Object.Add<Mask>().ShowsGraphic = true;
        return picture;
    }

    /// <summary>Head and shoulders under a mask: the usual one of 76 x 76 unless another shape is given.</summary>
    public static SceneObject Portrait(this SceneObject on, Look look, Pair at, Sprite? shape = null)
    {
        SceneObject frame = on.Picture(shape ?? Shared.Art("PlayerPreviewMailBkg.png"), at, name: "playerPreviewMasked").AsMask();
        Vector2 size = frame.Rect!.Size;
        float zoom = size.Y / PortraitHeight;
        Vector2 feet = (portraitFeet * zoom) + new Vector2((size.X - size.Y) / 2, 0);

        // A page of portraits needn't breathe thirty times a second.
        frame.Avatar(look, feet, PortraitScale * zoom).PoseInterval = 0.09f;
        return frame;
    }

    /// <summary>A dressed avatar. <paramref name="scale"/> is the pixels for one of its units, of which it is about four high.</summary>
    public static Player Avatar(this SceneObject on, Look look, Pair feet, float scale)
    {
        Player avatar = Previews.Avatar(on, feet.X, feet.Y, scale);
        avatar.StartRoutine(avatar.Wear(look, false, true));
        return avatar;
    }

    public static AnthroPet Pet(this SceneObject on, Look look, Pair feet, float scale)
    {
        AnthroPet pet = Previews.Pet(on, feet.X, feet.Y, scale);
        pet.StartRoutine(pet.wear(look, false));
        return pet;
    }

    /// <summary>One piece of clothing, uncoloured, on a grey figure.</summary>
    public static Look OnGrey(string category, string name) => Look.Of(("Skin", "Grey_Skin"), (category, name));

    /// <summary>One piece of clothing on a grey figure, as large as a box allows that cuts off the rest of the figure.</summary>
    /// <param name="rises">The figure comes up out of something, with its head first.</param>
    public static void ShowClothes(this SceneObject box, string category, string name, bool rises = false) =>
        CloseUp.Show(box, box.Rect!.Size / 2, box.Rect.Size - new Vector2(14), category, name, rises: rises);

    /// <summary>A piece of furniture in the middle of a box. Without a scale it fills the box.</summary>
    public static void ShowFurniture(this SceneObject box, string category, string name, float? scale = null) =>
        (box.Get<RoutineOwner>() ?? box.Add<RoutineOwner>())
            .StartRoutine(FurniturePreview.Show(box, box.Rect!.Size, scale, category, name));

    /// <summary>
    /// A picture in the middle of a box, made smaller if it wouldn't leave the margin free. Without a picture the box stays empty.
    /// </summary>
    public static Image? ShowPicture(this SceneObject box, Sprite? sprite, float margin = 6, string? name = null)
    {
        if (sprite is null)
        {
            return null;
        }

        Image picture = box.Picture(sprite, corner: Corner.Center, name: name);
        Vector2 room = (box.Rect!.Size - new Vector2(2 * margin)) / sprite.Size;
        picture.Rect.Size *= Math.Clamp(MathF.Min(room.X, room.Y), 0, 1);
        return picture;
    }

    /// <summary>The picture of a thing. A box has that of its kind, if the state's "Boxes" have been fetched.</summary>
    public static Sprite? ThingPicture(string thing)
    {
        string picture = State.Find("Boxes", thing)?.TextOf("Image") ?? thing;
        return Shared.Sheet("Consumables")?[picture + ".png"];
    }

    /// <summary>
    /// A cell with a thing's picture, which tells what it is under the pointer, and its count in the upper left corner. The usual
    /// cell is 110 x 110.
    /// </summary>
    public static Image ThingCell(
        this SceneObject on, string thing, int? count, Pair at = default,
        Vector2 corner = default, Sprite? cell = null, float? margin = null)
    {
        Image face = on.Picture(cell ?? Shared.Art("InventoryBkgThing.png"), at, corner, thing);
        face.Object.Add<Description>();
        face.Object.ShowPicture(ThingPicture(thing), margin ?? (face.Rect.Width / 11), "picture");
        if (count is { } number)
        {
            float zoom = MathF.Max(0.7f, face.Rect.Height / 110);
            var look = new Lettering(MathF.Round(26 * zoom)) { Align = Alignment.MiddleLeft, Outline = Ink.Navy, Fits = true };
            face.Object.Text($"{number}", (7, 0), (face.Rect.Width - 10, 40 * zoom), look, Corner.TopLeft, "count");
        }

        return face;
    }

    /// <summary>Owns the routines that fill a box.</summary>
    private sealed class RoutineOwner : Component;
}
