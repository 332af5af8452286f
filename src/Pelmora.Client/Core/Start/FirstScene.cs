namespace Pelmora.Client;

/// <summary>
/// The scene that is there for the whole run: the camera, the interface's layers from back to front, and the start of the game.
/// </summary>
public static class FirstScene
{
    private static readonly Vector2 display = new(800, 600);
    private static readonly Vector2 windows = new(1280, 768);

    /// <summary>Begins to read what the first screens show, beside whatever else the start has to do. It needs no window.</summary>
    public static void Prepare()
    {
        BuiltInPictures.Prepare("Start");
        BuiltInPictures.Prepare("Travel");
        BuiltInPictures.Prepare("Panels");
        Task.Run(static () => (BodyPlan.Person.Skeleton.Value, BodyPlan.Pet.Skeleton.Value));
    }

    /// <param name="openWorld">
    /// Finds the world to play in, if that isn't known yet. It is asked again when that fails and the player wants another try.
    /// </param>
    public static void Build(Func<Task<GameSettings>>? openWorld = null)
    {
        GameTables.Fill();
        GameManager.RegisterEmptyScene();
        SortingLayers.Set(
            "Default", "Backgrounds", "BigWallRoom", "Floor", "PreviewFloor", "Walls", "PreviewWalls", "Grid", "MapDetails", "Objects",
            "Pieces", "Progress", "Nickname", "Dialogue", "UserMenu", "GUI");
        SortingLayers.Stage = "Objects";

        new SceneObject("Main Camera").Add<Camera>();
        Canvas.Create("GUI", 0, display);
        Canvas.Create("WindowsGUI", 10, windows);
        Canvas.Create("DialogsGUI", 20, windows);
        Canvas.Create("Notifications", 30, display);
        Canvas.Create("Descriptions", 40, windows);
        Canvas.Create("LoadingScreen", 50, windows);
        Canvas.Create("StartWindows", 60, windows);
        Canvas.Create("AcceptanceOfConditionsContainer", 70, windows);
        SceneObject important = Canvas.Create("ImportantNotifications", 80, windows);
        Main main = new SceneObject("Start").Add<Main>();
        main.importantNotificationsContainer = important;
        main.WorldOpener = openWorld;
    }
}
