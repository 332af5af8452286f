using System.Numerics;
using Pelmora.Artwork.People;

namespace Pelmora.Stage;

/// <summary>Who stands on the stage, and in what.</summary>
internal static class Cast
{
    /// <summary>No frame is drawn between the pictures, so nobody would count as seen.</summary>
    private const string AlwaysPosed = "Image";

    /// <summary>A look as a neighbour would wear it; even numbers are women.</summary>
    public static Look Outfit(int number, params (string Category, string Item)[] extras) =>
        Look.Of(
        [
            .. Wardrobe.Outfit(number % 2 == 0 ? Wardrobe.Women : Wardrobe.Men, number).Select(worn => (worn.Key, worn.Value)), .. extras,
        ]);

    public static Look PetOutfit(int number) => Look.Of(("Skin", "Skin" + number), ("Hat", "Hat" + number), ("Neck", "Neck" + number));

    public static Player Person(SceneObject? page, float x, float y, Vector2 scale) => Place<Player>("Player/Player", page, x, y, scale);

    public static AnthroPet Pet(SceneObject? page, float x, float y, Vector2 scale) =>
        Place<AnthroPet>("Pets/Anthro/AnthroPet", page, x, y, scale);

    public static Routine Dress(Player player, Look look) => player.StartRoutine(player.Wear(look, false, true));

    public static Routine Dress(AnthroPet pet, Look look) => pet.StartRoutine(pet.wear(look, false));

    private static T Place<T>(string template, SceneObject? page, float x, float y, Vector2 scale)
        where T : Character
    {
        SceneObject thing = Templates.Create(template, page);
        thing.LocalPosition = new Vector3(x, y, 0);
        thing.LocalScale = scale;
        T character = thing.Get<T>()!;
        character.renderMode = AlwaysPosed;
        character.play("stay", true);
        return character;
    }
}
