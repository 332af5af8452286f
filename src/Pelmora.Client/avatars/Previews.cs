namespace Pelmora.Client;

/// <summary>
/// Avatars and pets inside windows: masked, and drawn in the order of the elements, such as <c>Previews.Avatar(box, 63, 9, 20)</c>. Dress
/// them afterwards; dressing ends with them.
/// </summary>
public static class Previews
{
    /// <param name="x">Where the feet stand, in pixels from the element's lower left corner.</param>
    /// <param name="scale">Pixels for one unit of the figure, which is about four units high.</param>
    public static Player Avatar(SceneObject parent, float x, float y, float scale)
    {
        SceneObject thing = Place("Player/Player", parent, x, y, scale);
        Player player = thing.Get<Player>()!;
        player.renderMode = "Image";
        player.play("stay", true);
        return player;
    }

    public static AnthroPet Pet(SceneObject parent, float x, float y, float scale)
    {
        SceneObject thing = Place("Pets/Anthro/AnthroPet", parent, x, y, scale);
        AnthroPet pet = thing.Get<AnthroPet>()!;
        pet.renderMode = "Image";
        pet.play("stay", true);
        return pet;
    }

    private static SceneObject Place(string template, SceneObject parent, float x, float y, float scale)
    {
        SceneObject thing = Templates.Create(template, parent);
        thing.SetRenderLayerOfTree("Special");
        thing.LocalPosition = new Vector3((parent.Rect?.LowerLeft ?? default) + new Vector2(x, y), 0);
        thing.LocalScale = new Vector2(scale);
        return thing;
    }
}
