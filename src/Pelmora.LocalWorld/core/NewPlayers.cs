using System.Text.Json.Nodes;

namespace Pelmora.LocalWorld;

/// <summary>What somebody has who comes into the world for the first time.</summary>
internal static class NewPlayers
{
    /// <summary>Everything but a character.</summary>
    public static JsonObject Blank() => (JsonObject)Rules.NewPlayer.DeepClone();

    /// <summary>Somebody who can go straight home.</summary>
    public static JsonObject Ready()
    {
        JsonObject state = Blank();
        state["nickname"] = "Robin";
        state["gender"] = "GenF";
        state["look"] = Rules.All.Object("DefaultGenF").Copy();
        return state;
    }
}
