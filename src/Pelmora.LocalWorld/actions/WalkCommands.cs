/*
 * Takes a client's word on where its player walks or lands, updates the position through Stand,
 * and in a shared place passes a walk on to the others once Path has accepted its route.
 */
using System.Globalization;
using System.Text.Json.Nodes;

namespace Pelmora.LocalWorld;

/// <summary>People walking about.</summary>
internal sealed class WalkCommands(World world) : Commands(world)
{
    private const int LongestPath = 2000;
    private const int LastCell = 999;

    [OnMultiplayer("moving")]
    private void Moving(Player from, JsonObject message)
    {
        if (from.Place is not { IsShared: true } place || Path(message) is not { } path)
        {
            return;
        }

        // Comes before the message is built, so that positionData already carries the new
        // position; a refused path has returned earlier and moves nobody.
        Stand(from, message, "x", "y");
        from.Action = null;
        place.TellOthers(from, new JsonObject
        {
            ["command"] = "moving",
            ["id"] = from.Id,
            ["positionData"] = Presence.Position(from),
            ["path"] = path,
        });
    }

    /// <summary>Where somebody comes off a slide.</summary>
    [OnMultiplayer("setPosition")]
    private void Position(Player from, JsonObject message) => Stand(from, message, "x", "y");

    /// <summary>
    /// A coordinate that is missing or outside 0 to 999 keeps its present value, each on its own: x
    /// 1200 with y 5 changes only y.
    /// </summary>
    public static void Stand(Player from, JsonObject message, string x, string y) =>
        from.StandAt(message.Whole(x, 0, LastCell) ?? from.X, message.Whole(y, 0, LastCell) ?? from.Y, (int)message.Number("orientation", 1));

    /// <summary>The path as text, when it is one: cells by number, from 0 on.</summary>
    public static string? Path(JsonObject message)
    {
        JsonObject? cells = message.Object("path");
        if (cells is null || cells.Count > LongestPath)
        {
            return null;
        }

        for (int i = 0; i < cells.Count; i++)
        {
            // Keys must run without a gap: with two cells, "0" and "2" fail at the lookup of "1".
            if (cells.Member(i.ToString(CultureInfo.InvariantCulture)) is not JsonArray { Count: 2 } cell
                || cell.Any(part => part.Number() is not (>= 0 and <= LastCell)))
            {
                return null;
            }
        }

        return Json.Write(cells);
    }
}
