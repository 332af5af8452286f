/*
 * Builds the JSON record a new pet starts with: flags are "y" or "n" texts, counts are numbers,
 * and each call returns a fresh tree.
 */
using System.Text.Json.Nodes;

namespace Pelmora.LocalWorld;

internal static class Pets
{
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
