using System.Collections.Concurrent;
using Pelmora.Client;
using Pelmora.Engine;
using Pelmora.Stage;

namespace Pelmora.Play.Tests;

/// <summary>What only an evening with faults needs: see <see cref="TwoSeats"/>.</summary>
internal static partial class Seat
{
    /// <summary>In lines and letters.</summary>
    private const int LongestDiary = 1000;
    private const int LongestLine = 300;

    /// <summary>What the game has logged since it was asked last.</summary>
    private static readonly ConcurrentQueue<string> diary = new();

    private static string DoInEvening(string order)
    {
        switch (order.Split(' '))
        {
            case ["way", var which, var mood]:
                Array.ForEach(which switch { "data" => Way.All[..1], "multi" => Way.All[1..], _ => Way.All }, way => way.Become(mood));
                break;
            case ["close"]:
                Desktop.Closing.Raise();
                break;
            case ["has-finished"]:
                return Desktop.HasFinished() ? "yes" : "";
            case ["leave"]:
                if (!Desktop.HasFinished())
                {
                    Book.BreakOff();
                }

                World.Reset();
                GameManager.initializationData = new Json();
                DoOnMainThread.ExecuteOnMainThread.Clear();
                break;
            case ["is-free"]:
                return Game.IsAt<PlaceScene>() && ActionsManager.instance is not null && People.Avatar(Own) is not null ? "yes" : "";
            case ["is-banned"]:
                return World.Find("ImportantNotifications")?.Get<YouHasBeenBanned>() is null ? "" : "yes";
            case ["book"]:
                return string.Join('\n', Book.Faults());
            case ["diary"]:
                string lines = string.Join('\n', diary);
                diary.Clear();
                return lines;
            case ["linked"]:
                return SocketDataCommunication.instance.isConnected && SocketMultiplayer.instance.isConnected ? "yes" : "";
            case ["go-on"]:
                TakeWayBack();
                break;
            case ["ledger", ..]:
                return string.Join('\n', Ledger.Differences(JsonIn(order)));
            case ["unfriend", var friend]:
                Friend.All.FirstOrDefault(one => one.ID == friend)?.Delete();
                break;
            case ["send", var line, ..]:
                (line == "data" ? Say<SocketDataCommunication> : (Action<Json>)Say<SocketMultiplayer>)(JsonIn(order));
                break;
            case ["shop", ..]:
                CloseWindows();
                Json wish = JsonIn(order);
                Buying window = Buying.Ask(
                    wish.TextOf("typeOfPurchase"), Price.Gold(0), wish.TextOf("categoryOfPurchase"), wish.TextOf("nameOfPurchase"));
                (window.count, window.addit) = (wish.IntOf("count"), wish.Find("addit")?.Clone() ?? Json.Object());
                break;
            case ["say-yes" or "say-no"]:
                return Answer(order == "say-yes" ? "accept" : "deny") ? "done" : "";
            case ["find-pairs"]:
                Button[] pair = World.Find("cardsContainer")?.Children.Select(static card => card.Get<Button>()).OfType<Button>()
                    .GroupBy(static card => card.Object.Name).FirstOrDefault()?.Take(2).ToArray() ?? [];
                Array.ForEach(pair, static card => card.Click());
                return pair.Length > 0 ? "" : "done";
            case ["open", var name]:
                CloseWindows();
                GUIManager.addWindow(name);
                break;
            case ["poke", var which]:
                Button[] buttons = [.. GameManager.instance.windowsGUI.Tree()
                    .Where(static part => part.IsActive && part.Name is not ("bkgForDenyClick" or "Close.png"))
                    .Select(static part => part.Get<Button>()).OfType<Button>()];
                buttons.ElementAtOrDefault(Number(which) % Math.Max(1, buttons.Length))?.Click();
                break;
            case ["choose", var guest, var icon]:
                CloseWindows();
                if (People.Avatar(guest) is { } avatar)
                {
                    var menus = new ActionMenus(Actions.Object);
                    menus.Open(avatar.Object, static () => { });
                    new MenuChoices(Actions, menus).Guest(icon);
                }

                break;
            case ["cover", var kind, var name]:
                return Cover(kind, name) ? "done" : "";
            case ["tidy-up"]:
                CloseWindows();
                RoomManager.instance?.PutBack();
                RoomManager.instance?.setEditMode(false);
                break;
            case ["put", var thing]:
                if (World.Find("checkOneSender") is not null)
                {
                    GameManager.instance.windowsGUI.Get<Exchange>()!.clickThingForSend(thing);
                }

                break;
            case ["parcel", var receiver, var gift, var count]:
                Parcel.Send(new Json { { gift, Number(count) } }, receiver);
                break;
            default:
                throw new ArgumentException($"no such order: {order}");
        }

        return "";
    }

    private static void Note(string line)
    {
        diary.Enqueue($"{Frame.Time:0000.0} {(line.Length > LongestLine ? line[..LongestLine] : line).ReplaceLineEndings(" ")}");
        while (diary.Count > LongestDiary)
        {
            diary.TryDequeue(out _);
        }
    }

    /// <summary>Orders go one at a time.</summary>
    private static void Say<T>(Json message)
        where T : ServerConnection<T>
    {
        if (ServerConnection<T>.instance.Fates[message.TextOf("command")].Fate == Fate.Ordered)
        {
            ServerConnection<T>.AskJson(message);
        }
        else
        {
            ServerConnection<T>.SendJson(message);
        }
    }

    private static void CloseWindows() =>
        Array.ForEach([.. GameManager.instance.windowsGUI.Components.OfType<GameWindow>()], static window => window.close());

    private static Json JsonIn(string order) => Json.Parse(order[order.IndexOf('{', StringComparison.Ordinal)..]);

    /// <summary>Takes a wallpaper or floor in the hand, and once it is there, asks for the money for a stretch of it.</summary>
    private static bool Cover(string kind, string name)
    {
        if (RoomManager.instance is not { } home)
        {
            return true;
        }

        if (home.Carried is CoveringBrush { IsReady: true } brush)
        {
            GridPoint corner = new(HomeGrid.FirstX, HomeGrid.FirstY);
            return CoveringOrder.Ask(home, brush.Laid, new Stretch(kind, name, 1, corner, corner));
        }

        if (!home.inEditor)
        {
            CloseWindows();
            home.setEditMode(true);
            home.StartRoutine(kind == "Wall" ? home.addPlacedWallObject(name, kind) : home.addPlacedFloorObject(name, kind));
        }

        return false;
    }

    /// <summary>Answers what the shown box asks, or taps its news away. A box doesn't listen in its first moment.</summary>
    /// <returns>True once it has taken the answer.</returns>
    private static bool Answer(string word)
    {
        SceneObject? box = World.Find("notificationsCenterArea")?.Children.FirstOrDefault();
        Button? answer = box?.Tree().FirstOrDefault(part => part.Name == word)?.Get<Button>();
        (answer ?? box?.Get<Button>())?.Click();
        return answer is not null && !box.Exists();
    }

    /// <summary>Presses whatever the game offers to somebody who has lost it. During a game or a shift it offers nothing yet.</summary>
    private static void TakeWayBack()
    {
        if (JobManager.instance is not null)
        {
            Places.GoHome();
            return;
        }

        SceneObject? way = World.Find("ImportantNotifications")?.Get<ErrorNotification>()?.Object
            ?? World.Find("reconnect")
            ?? (AcceptanceOfConditions.IsOpen ? World.Find("Accept") : null)
            ?? (GameManager.initializationData.Count == 0 ? World.Find("vk") : null);
        if (way is { IsActive: false })
        {
            CloseWindows();
        }

        way?.GetAll<Button>().LastOrDefault()?.Click();
    }
}
