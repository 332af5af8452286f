using System.Globalization;

namespace Pelmora.LocalWorld;

/// <summary>People walking about.</summary>
internal sealed class WalkCommands(World world) : Commands(world)
{
    private const int LongestPath = 2000;

    [OnMultiplayer("moving")]
    private void Moving(Player from, JsonObject message)
    {
        if (from.Place is not { IsShared: true } place || Path(place, message) is not { } path || !Stand(from, message, "x", "y"))
        {
            return;
        }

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

    /// <summary>Puts somebody on the cell that a message names. Who claims to be beyond the ground stays where they were: false.</summary>
    public static bool Stand(Player from, JsonObject message, string x, string y)
    {
        if (Grounds.Of(from.Place).Read(message.Member(x), message.Member(y)) is not var (column, row))
        {
            return false;
        }

        from.StandAt(column, row, message.Number("orientation", 1));
        return true;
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

        var path = new JsonObject();
        for (int i = 0; i < cells.Count; i++)
        {
            string number = i.ToString(CultureInfo.InvariantCulture);
            if (cells.Member(number) is not JsonArray { Count: 2 } cell || ground.Read(cell[0], cell[1]) is not var (x, y))
            {
                return null;
            }

            path[number] = new JsonArray(x, y);
        }

        return Json.Write(path);
    }
}
