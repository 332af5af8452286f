using System.Globalization;

namespace Pelmora.LocalWorld;

/// <summary>Things made by hand, from recipes of the own profession or learned ones.</summary>
internal sealed class HobbyCommands(World world) : Commands(world)
{
    public const string Box = "BoxHandmade";

    /// <summary>In an account: what lies in the boxes in its mailbox.</summary>
    private const string Posted = "postedHandmade";

    [OnData("createCraft"), Awaited, Once]
    private void Create(Player from, JsonObject message)
    {
        Account account = from.Account;
        string group = message.Text("profession");
        if (message.Whole("index", 0, 1000) is not { } index || Recipe(account, group, index) is not { } recipe)
        {
            return;
        }

        var needs = new JsonObject();
        foreach (JsonObject? need in recipe.Items("needs").Select(n => n as JsonObject))
        {
            needs[need.Text("name")] = need.Number("count", 1);
        }

        if (!Belongings.Has(account, needs))
        {
            return;
        }

        Belongings.Take(account, needs);
        var reply = new JsonObject { ["command"] = "successfullyCreatedCraft" };
        Deliver(account, group, recipe, reply);
        from.TellData(reply);
    }

    /// <summary>A recipe that the player may use; null when there is no such one.</summary>
    public static JsonObject? Recipe(Account account, string group, int index)
    {
        bool known = (group.Length > 0 && group == account.State.Text("currentProfessionUnity"))
            || account.State.Section("hobbieRecipe").Object(group)?.ContainsKey(index.ToString(CultureInfo.InvariantCulture)) == true;
        return known ? RecipesOf(group).ElementAtOrDefault(index) : null;
    }

    /// <param name="made">The name of what the recipe makes.</param>
    public static void Learn(Account account, string group, string made)
    {
        if (RecipesOf(group).FindIndex(recipe => recipe.Object("result").Text("name") == made) is >= 0 and var index)
        {
            account.State.Section("hobbieRecipe").Section(group)[index.ToString(CultureInfo.InvariantCulture)] = 1;
        }
    }

    /// <summary>What was made comes in a box among the player's things.</summary>
    public static void Deliver(Account account, string group, JsonObject recipe, JsonObject reply)
    {
        JsonObject? result = recipe.Object("result");
        Packed(account).Add(result.Copy());
        Belongings.Give(account, Box);
        reply["type"] = result.Text("type");
        reply["recipeCategory"] = group;
        reply["recipeName"] = result.Text("name");
        reply["thingsInventoryUnity"] = Belongings.ThingsOf(account);
    }

    /// <summary>Gives what has lain longest in a box; a box that somebody else has packed holds a surprise.</summary>
    public static JsonObject Unpack(Account account)
    {
        if (Packed(account) is not [JsonObject made, ..] packed)
        {
            return ThingCommands.Prize(account);
        }

        packed.RemoveAt(0);
        return Rewards.Give(account, made.Text("type") == "furniture" ? "Furniture" : "Clothes", made.Text("category"), made.Text("name"));
    }

    /// <summary>What lies in boxes goes with them to their new owner.</summary>
    public static void HandOver(Account from, Account to, long boxes) => Move(Packed(from), Packed(to), boxes);

    /// <summary>The same by post: it waits until the mailbox is emptied, apart from the boxes that the new owner has already.</summary>
    public static void Post(Account from, Account to, long boxes)
    {
        if (boxes > 0)
        {
            Move(Packed(from), to.Own.List(Posted), boxes);
        }
    }

    public static void TakeFromMail(Account account)
    {
        if (account.OwnReader.Has(Posted))
        {
            Move(account.Own.List(Posted), Packed(account), long.MaxValue);
            account.Own.Remove(Posted);
        }
    }

    private static void Move(JsonArray from, JsonArray to, long boxes)
    {
        for (; boxes > 0 && from is [var made, ..]; boxes--)
        {
            from.RemoveAt(0);
            to.Add(made);
        }
    }

    private static List<JsonObject> RecipesOf(string group) =>
        [.. Catalogue.Read("Hobbie.json").Items(group).OfType<JsonObject>()];

    private static JsonArray Packed(Account account) => account.State.List("handmade");
}
