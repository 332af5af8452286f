using System.Numerics;
using Pelmora.Client;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Play.Tests;

public sealed class FurnishingTests : IDisposable
{
    private const int Pieces = 40;

    private readonly string folder = Directory.CreateTempSubdirectory("pelmora-furnish-").FullName;

    private static RoomManager Room => RoomManager.instance!;

    private static IsoEngine Ground => GameManager.instance.isoEngine!;

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void A_home_furnished_anew_is_the_same_after_a_restart_and_for_a_visitor()
    {
        Assert.SkipUnless(Game.HasScreen, "there is no screen");
        string furnished;
        string owner;
        using (var game = new Game(folder))
        {
            game.SignIn("vk");
            owner = GameManager.user_id;
            Room.setEditMode(true);
            Furnish(game);
            game.Tap("SaveRoom.crn");
            Cover(game, "Wall", (2, 8), (2, 28), 5);
            Cover(game, "Floor", (22, 23), (40, 40), 16);
            furnished = Written();
            Assert.Equal(Pieces, Room.saveRoom()!["Furniture"].Count);
            game.Keep("furnished");
        }

        using (var game = new Game(folder))
        {
            game.SignIn("vk");
            Assert.Equal(furnished, Written());
        }

        using (var game = new Game(folder))
        {
            game.SignIn("ok");
            Assert.Equal(["Lumko", owner], GameManager.socialFriends.Take(2).Select(friend => friend.TextOf("id")));
            SocketMultiplayer.SendJson(new Json { { "command", "connectToRoom" }, { "room", owner } });
            game.Until(Game.IsAt<AnotherPlayerHome>, "visiting");
            game.Keep("furnished-for-a-visitor");
            Assert.Equal(furnished, Written());
        }
    }

    /// <summary>Empties the room and puts up what stood there in other places, as far as there is room.</summary>
    private static void Furnish(Game game)
    {
        var stock = new List<(string Name, string Kind)>();
        foreach (IsoParameters piece in Ground.getIsoParemetersList().ToArray())
        {
            if (piece.isoTag is not ("Player" or "Pet" or "Mailbox" or "MailboxFull" or "Booth"))
            {
                stock.Add((piece.isoName, piece.isoTag));
                Ground.getFurnitureController(piece.isoID)!.deleteHandler();
            }
        }

        Assert.Empty(Room.saveRoom()!["Furniture"].Names);
        while (stock.Count < Pieces)
        {
            stock.Add((Buy(game, "Stool"), "Stool"));
        }

        foreach ((string name, string kind) in stock.Take(Pieces))
        {
            Room.StartRoutine(Room.addPlacedIsoObject(name, kind));
            game.Until(() => Ground.getIsoObject(IsoEngine.placedIsoObject) is not null, $"carrying {name}");
            (int x, int y) = FreePlace(Ground.getIsoParameters(IsoEngine.placedIsoObject)!);
            Ground.setPositionPoint(IsoEngine.placedIsoObject, x, y, 0);
            Room.placeIsoObject();
        }
    }

    private static string Buy(Game game, string kind)
    {
        string name = Room.shop![kind].Names.First(piece => Room.shop[kind][piece][0].Text == "G");
        string coins = GameManager.initializationData["goldCoins"].Text;
        SocketDataCommunication.SendJson(Json.Parse(LocalWorld.Tests.Client.Order($"Furniture/{kind}/{name}")));
        game.Until(() => GameManager.initializationData["goldCoins"].Text != coins, $"richer by a {kind}");
        return name;
    }

    private static (int X, int Y) FreePlace(IsoParameters piece)
    {
        int width = (int)(piece.isoWidth / Ground.cellSize);
        int length = (int)(piece.isoLength / Ground.cellSize);
        return (from y in Enumerable.Range(3, 69 - length)
                from x in Enumerable.Range(2, 69 - width)
                where Enumerable.Range(0, width * length)
                    .All(i => Ground.isBuild(x + (i % width), y + (i / width)) && !Ground.isPut(x + (i % width), y + (i / width)))
                select (x, y)).First();
    }

    /// <summary>Draws a stretch with the mouse and pays for it.</summary>
    private static void Cover(Game game, string kind, (int X, int Y) from, (int X, int Y) to, int pieces)
    {
        Room.setEditMode(true);
        string name = Room.shop![kind].Names.Last(
            covering => Room.shop[kind][covering][0].Text == "G" && !covering.StartsWith("Rug", StringComparison.Ordinal));
        Routine load = Room.StartRoutine(kind == "Wall" ? Room.addPlacedWallObject(name, kind) : Room.addPlacedFloorObject(name, kind));
        game.Until(() => load.IsDone, $"carrying {name}");
        GameManager.instance.MoveCamera!.orthographicSize = 4;
        Look(from);
        game.Pass(0.5);
        game.TapWorld(Place(from));
        Look(to);
        game.TapWorld(Place(to));
        game.Tap("Buy");
        game.Until(() => !Room.inEditor, "laid");
        Assert.Equal(pieces, Room.saveRoom()![kind == "Wall" ? "Walls" : "Floor"].Count(piece => piece["isoName"].Text == name));
        game.Until(() => Engine.World.Find("Buy") is null, "past the purchase");
    }

    private static void Look((int X, int Y) cell)
    {
        GameManager.instance.mainCamera.Object.Position = new Vector3(Place(cell), -100);
        GameManager.instance.MoveCamera!.calcCameraPosAtCenter();
    }

    private static Vector2 Place((int X, int Y) cell) =>
        Ground.pointToPixelsWorldUnits(new Vector3(cell.X + 0.5f, cell.Y + 0.5f, 0)).AsVector2();

    /// <summary>The room piece by piece; they load side by side, so their order may differ.</summary>
    private static string Written()
    {
        Json room = Room.saveRoom()!;
        return string.Join('\n',
            room.Names.SelectMany(section => room[section].Select(piece => piece.Write())).Order(StringComparer.Ordinal));
    }
}
