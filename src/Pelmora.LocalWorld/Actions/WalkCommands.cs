using System.Globalization;
using System.Text.Json.Nodes;

namespace Pelmora.LocalWorld;

/// <summary>People walking about.</summary>
internal sealed class WalkCommands(World world) : Commands(world)
{
    private const int LongestPath = 2000;

    [OnMultiplayer("moving")]
    private void Moving(Player from, JsonObject message)
    {
        if (from.Place is not { IsShared: true } place || Path(place, message) is not { } path)
        {
            return;
        }

        Stand(from, message, "x", "y");
        from.Action = null;
        place.TellOthers(from, new JsonObject
        {
            ["command"] = "moving",
            ["id"] = from.Id,
            ["positionData"] = PeopleTables.Position(from),
            ["path"] = path,
        });
    }

    /// <summary>
    /// Where somebody comes off a slide, strokes a pet, or has stopped to wave. Whoever is here sees it; who is in another room of the
    /// home will need to know.
    /// </summary>
    [OnMultiplayer("setPosition")]
    private void Position(Player from, JsonObject message)
    {
        Stand(from, message, "x", "y");
        JsonObject news = PeopleTables.Position(from);
        (news["command"], news["id"]) = ("setPosition", from.Id);
        from.Place?.TellOthers(from, news);
    }

    /// <summary>Somebody who claims to be beyond the ground stays where they were.</summary>
    public static void Stand(Player from, JsonObject message, string x, string y)
    {
        Area ground = Grounds.Of(from.Place);
        from.StandAt(message.Whole(x, 0, ground.X1) ?? from.X,
            message.Whole(y, 0, ground.Y1) ?? from.Y, (int)message.Number("orientation", 1));
    }

    /// <summary>The path as text, when it is one: cells of the place's ground by number, from 0 on.</summary>
    public static string? Path(Place place, JsonObject message)
    {
        Area ground = Grounds.Of(place);
        JsonObject? cells = message.Object("path");
        if (cells is null || cells.Count > LongestPath)
        {
            return null;
        }

        for (int i = 0; i < cells.Count; i++)
        {
            if (cells.Member(i.ToString(CultureInfo.InvariantCulture)) is not JsonArray { Count: 2 } cell
                || !ground.Holds(cell[0].Number() ?? -1, cell[1].Number() ?? -1))
            {
                return null;
            }
        }

        return Json.Write(cells);
    }
}
