/*
 * Turns materials into a finished piece: Create looks the recipe up with Recipe, checks and takes
 * what it needs, then has Deliver hand over the result and fill the reply. A request that fails a
 * check ends without a reply and without taking anything.
 */
using System.Text.Json.Nodes;

namespace Pelmora.LocalWorld;

/// <summary>Things made by hand, from recipes of the own profession or learned ones.</summary>
internal sealed class HobbyCommands(World world) : Commands(world)
{
    [OnData("createCraft")]
    private void Create(Player from, JsonObject message)
    {
        Account account = from.Account;
        string group = message.Text("profession");
        if (message.Whole("index", 0, 1000) is not { } index || Recipe(account, group, index) is not { } recipe)
        {
            return;
        }

        // Gathers the needs by name, a missing count being 1, so that they can be checked as a
        // whole; a recipe without needs costs nothing.
        var needs = new JsonObject();
        foreach (JsonObject? need in (recipe.Member("needs") as JsonArray ?? []).Select(n => n as JsonObject))
        {
            needs[need.Text("name")] = need.Number("count", 1);
        }

        // All needs are checked before the first is taken, so a shortage of the last one can't
        // cost the player the others.
        if (!Belongings.Has(account, needs))
        {
            return;
        }

        foreach ((string thing, JsonNode? count) in needs)
        {
            Belongings.Take(account, thing, count.Number()!.Value);
        }

        var reply = new JsonObject { ["command"] = "successfullyCreatedCraft" };
        Deliver(account, recipe, reply);
        from.TellData(reply);
    }

    /// <summary>A recipe that the player may use; null when there is no such one.</summary>
    public static JsonObject? Recipe(Account account, string group, int index)
    {
        // Either the group is the current profession, which opens all its recipes, or this index
        // was learned: index 4 needs the key "4" under its group. An empty group can't match a
        // profession that isn't set.
        bool known = group.Length > 0 && group == account.State.Text("currentProfessionUnity")
            || account.State.Section("hobbieRecipe").Object(group)?.ContainsKey(index.ToString(System.Globalization.CultureInfo.InvariantCulture)) == true;
        return known && Catalogue.Read("Hobbie.json").Member(group) is JsonArray recipes && index >= 0 && index < recipes.Count ? recipes[index] as JsonObject : null;
    }

    /// <summary>What was made goes into the wardrobe or the furniture store.</summary>
    public static void Deliver(Account account, JsonObject recipe, JsonObject reply)
    {
        JsonObject? result = recipe.Object("result");
        string type = result.Text("type");
        // Must precede the copies below, which show the client its belongings with the new piece
        // among them.
        Rewards.Give(account, type == "furniture" ? "Furniture" : "Clothes", result.Text("category"), result.Text("name"));
        reply["type"] = type;
        reply["recipeCategory"] = result.Text("category");
        reply["recipeName"] = result.Text("name");
        reply["thingsInventoryUnity"] = Belongings.ThingsOf(account);
        reply["buyedClothesUnity"] = account.State.Section("buyedClothesUnity").Copy();
        reply["buyedFurnitureUnity"] = account.State.Section("buyedFurnitureUnity").Copy();
    }
}
