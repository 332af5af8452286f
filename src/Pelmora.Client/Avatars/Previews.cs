namespace Pelmora.Client;

/// <summary>
/// Avatars and pets inside windows: masked, and drawn in the order of the elements, such as <c>Previews.Avatar(box, 63, 9, 20)</c>. Dress
/// them afterwards; dressing ends with them.
/// </summary>
public static class Previews
{
    /// <param name="x">Where the feet stand, in pixels from the element's lower left corner.</param>
    /// <param name="scale">Pixels for one unit of the figure, which is about four units high.</param>
    public static Player Avatar(SceneObject parent, float x, float y, float scale) => Place<Player>("Player/Player", parent, x, y, scale);

    public static AnthroPet Pet(SceneObject parent, float x, float y, float scale) =>
        Place<AnthroPet>("Pets/Anthro/AnthroPet", parent, x, y, scale);

    private static T Place<T>(string template, SceneObject parent, float x, float y, float scale)
        where T : Character
    {
        SceneObject thing = Templates.Create(template, parent);
        thing.SetRenderLayerOfTree("Special");
        thing.LocalPosition = new Vector3((parent.Rect?.LowerLeft ?? default) + new Vector2(x, y), 0);
        thing.LocalScale = new Vector2(scale);
        T character = thing.Get<T>()!;
        character.renderMode = "Image";
        character.play("stay", true);
        return character;
    }
}
