namespace Pelmora.Client;

/// <summary>
/// The pictures that only this game's own world draws. Where they are missing, whatever is clicked, holds something or tells something
/// shows one that the game brings along, and an ornament is left out.
/// </summary>
internal static class OwnPictures
{
    private static readonly HashSet<string> ornaments =
    [
        "Awaited.png", "BoardFrame.png", "Busy.png", "ButtonQuestChosen.png", "CatchPlate.png", "Champion.png",
        "ChatPaper.png", "CollectionCase.png", "Cook.png", "Frame.png", "GroupButtonChosen.png", "Guide.png", "Hint.png",
        "MadeOf.png", "NoFriends.png", "NoMail.png", "NoteTape.png", "PreviewShopNight.png", "Quiet.png", "Sandcastle.png",
        "Scientist.png", "Shelves.png", "Shine.png", "Single.png", "Somebody.png", "Stand.png", "Stars.png", "Summit.png", "TileRim.png",
        "YellowButtonAnimChosen.png", "YellowButtonTwoChosen.png",
    ];

    /// <summary>Read only when a picture is missing for the first time.</summary>
    private static Atlas Faces => BuiltInPictures.Sheet("Faces");

    /// <summary>What stands in for a picture that a sheet lacks: null for an ornament. False for a picture that every server has.</summary>
    public static bool TryReplace(string name, out Sprite? standIn) =>
        Faces.TryGet(name, out standIn) || ornaments.Contains(name);
}
