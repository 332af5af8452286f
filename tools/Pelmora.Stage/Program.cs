using Pelmora.Client;
using Pelmora.Engine;
using Pelmora.LocalWorld;
using Pelmora.Stage;

// Puts people and pets on a stage without the rest of the game, and takes pictures.
Action<string, string[]>? show = args.ElementAtOrDefault(1) switch { "pages" => Pages.Show, "strips" => Strips.Film, "clothes" => Fittings.Show, _ => null };
if (show is null)
{
    Console.Error.WriteLine("""
        <folder> pages [line|signs|window|dyes]...   people and pets as the game shows them
        <folder> strips [<movement>|pets]...         eight frames of each movement
        <folder> clothes [<category>|pets]...        what the shops have, worn
        """);
    return 2;
}

string folder = args[0];
Directory.CreateDirectory(folder);
string data = Directory.CreateTempSubdirectory("pelmora-stage-").FullName;
var settings = new LocalWorldSettings { DataFolder = Path.Combine(data, "world"), Neighbours = false, DrawAhead = false, CharacterCreation = false, Log = _ => { } };
LocalWorld world = await LocalWorld.Start(settings.OnFreePorts());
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
Clock.Await(game.StartRoutine(Pages.Prepare()));
show(folder, args[2..]);
await world.DisposeAsync();
Directory.Delete(data, true);
return 0;
