using System.Text.Json.Nodes;

namespace Pelmora.LocalWorld;

/// <summary>People and pets walking about.</summary>
internal sealed class WalkCommands(World world) : Commands(world)
{
    [OnMultiplayer("moving")]
    private void Moving(Player from, JsonObject message)
    {
        if (from.Place is not { IsShared: true } place || Path(message) is not { } path)
        {
            return;
        }

        from.StandAt(message.Whole("x", 0, 999) ?? from.X, message.Whole("y", 0, 999) ?? from.Y, (int)message.Number("orientation", 1));
        from.Action = null;
        place.TellOthers(from, new JsonObject
        {
            ["command"] = "moving",
            ["id"] = from.Id,
            ["positionData"] = Presence.Position(from),
            ["path"] = path,
        });
    }

    [OnMultiplayer("cancelAction")]
    private void CancelAction(Player from, JsonObject message)
    {
        from.Action = null;
        from.Place?.TellOthers(from, new JsonObject { ["command"] = "cancelAction", ["playerID"] = from.Id });
    }

    /// <summary>The path as text, when it is one: cells by number, from 0 on.</summary>
    private static string? Path(JsonObject message)
    {
        JsonObject? cells = message.Object("path");
        if (cells is null || cells.Count > 2000)
        {
            return null;
        }

        for (int i = 0; i < cells.Count; i++)
        {
            if (cells.Member(i.ToString()) is not JsonArray { Count: 2 } cell || cell[0].Number() is null || cell[1].Number() is null)
            {
                return null;
            }
        }

        return Json.Write(cells);
    }
}
