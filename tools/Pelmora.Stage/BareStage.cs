/*
 * Starts a local world server on a temporary folder, sets up the client's managers against it and
 * calls show once the pages are prepared. Nothing is left running afterwards: the loop and the
 * server are closed as the block ends.
 */
namespace Pelmora.Stage;

/// <summary>A stage for people and pets alone: files and a window, but nobody signs in.</summary>
internal static class BareStage
{
    public static async Task Run(string folder, Action show)
    {
        Directory.CreateDirectory(folder);
        string data = Directory.CreateTempSubdirectory("pelmora-stage-").FullName;
        var settings = new LocalWorld.LocalWorldSettings
        {
            DataFolder = Path.Combine(data, "world"),
            ContentFolder = ShowOptions.DrawnIn(folder),
            Neighbours = false,
            DrawAhead = false,
            Log = _ => { },
        };
        await using (LocalWorld.WorldServer world = await LocalWorld.WorldServer.Start(settings.OnFreePorts()))
        {
            // The client is pointed at the server only now, because its port is read from the
            // running world.
            GameSettings.Current = new GameSettings { DataFolder = Path.Combine(data, "client") };
            GameManager.secureType = "http";
            GameManager.domain = $"127.0.0.1:{world.ContentPort}";
            GameManager.path = "//ssd//VK//Pelmora";

            using var loop = new GameLoop("Pelmora stage");
            FirstScene.Build();
            World.Find("Start")!.Destroy();
            var managers = new SceneObject("managers");
            managers.Add<AssetsManager>();
            managers.Add<LocalizationManager>();
            GameManager game = managers.Add<GameManager>();
            game.StartRoutine(game.initManager());
            // Await steps the frames itself until the routine is done, so show finds the pages
            // ready.
            Clock.Await(game.StartRoutine(Pages.Prepare()));
            show();
        }

        // This has to come after the block: until then the server and the client have their
        // folders in here.
        Directory.Delete(data, true);
    }
}
