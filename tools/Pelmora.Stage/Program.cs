using System.Collections;
using System.Numerics;
using Pelmora.Client;
using Pelmora.Engine;
using Pelmora.LocalWorld;
using Pelmora.Stage;

// Puts people and pets on a stage without the rest of the game, and takes pictures: dotnet run --project tools/Pelmora.Stage -- <folder> [page]...
if (args is not [{ } folder, .. var wanted])
{
    Console.Error.WriteLine("Pelmora.Stage <folder for pictures> [line|signs|window|extras|moves|things]...");
    return 2;
}

Directory.CreateDirectory(folder);
string data = Path.Combine(folder, "data");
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
Wait(game.StartRoutine(Pages.Prepare()));

foreach ((string name, Func<SceneObject, IEnumerator> build, double seconds) in Pages.All)
{
    if (wanted.Length > 0 && !wanted.Contains(name))
    {
        continue;
    }

    Vector3 middle = game.mainCamera.Object.Position;
    var page = new SceneObject(name) { LocalPosition = middle with { Z = 0 } };
    Wait(game.StartRoutine(build(page)));
    for (int picture = 1; picture <= (name == "things" ? 5 : 1); picture++)
    {
        double end = Frame.Time + seconds;
        while (Frame.Time < end)
        {
            loop.Turn();
        }

        File.WriteAllBytes(Path.Combine(folder, $"{name}{picture}.png"), Snapshot.OfWindow()!.ToPng());
    }

    page.Destroy();
    game.windowsGUI.DestroyChildren();
}

await world.DisposeAsync();
return 0;

void Wait(Routine routine)
{
    while (routine.IsRunning)
    {
        loop.Turn();
    }
}
