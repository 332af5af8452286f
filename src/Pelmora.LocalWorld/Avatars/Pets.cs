using System.Text.Json.Nodes;

namespace Pelmora.LocalWorld;

internal static class Pets
{
    /// <summary>What clients call a pet in a place.</summary>
    public static string IsoId(Account owner, string index) => $"Pet_{index}_{owner.Id}";

    public static JsonObject New(string skin, string nickname) => new()
    {
        ["look"] = new JsonObject { ["Skin"] = new JsonArray(skin, "0") },
        ["nickname"] = nickname,
        ["status"] = new JsonObject { ["isWalked"] = "n", ["walkingCount"] = 0, ["sickCount"] = 0, ["isSick"] = "n" },
        ["isWalking"] = "n",
        ["isShowed"] = "y",
        ["inRoom"] = 0,
        ["skills"] = new JsonObject(),
    };
}
