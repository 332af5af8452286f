namespace Pelmora.LocalWorld;

/// <summary>Using things: potions and their effects, and boxes.</summary>
internal sealed class ThingCommands(World world) : Commands(world)
{
    public const int EffectTime = 600;

    private const int SpellTime = 60;

    private static readonly string[] potions = ["C_Increase", "C_Decrease"];
    private static readonly string[] spells = ["PumpkinCat", "PumpkinAngry", "PumpkinScared"];

    [OnMultiplayer("useIt"), Awaited, Once]
    private void Use(Player from, JsonObject message)
    {
        string thing = message.Text("thingName");
        if (!potions.Contains(thing) || HasEffect(from) || !Belongings.Take(from.Account, thing))
        {
            from.Tell(new JsonObject { ["command"] = "wrongEffect" });
            return;
        }

        Begin(from, thing, EffectTime);
        from.Place?.TellOthers(from, Effect(from, thing, EffectTime));
    }

    [OnMultiplayer("deleteEffect"), Once]
    private void End(Player from, JsonObject message)
    {
        string effect = message.Text("effectName");
        if (from.Account.State.Section("effects").Remove(effect))
        {
            var news = new JsonObject { ["command"] = "successDeleteUserEffect", ["userID"] = from.Id, ["effect"] = effect };
            if (from.Place is { IsShared: true } place)
            {
                place.TellAll(news);
            }
            else
            {
                from.Tell(news);
            }
        }
    }

    /// <summary>Turns somebody into a pumpkin for a minute.</summary>
    [OnMultiplayer("applyEffectOnUser")]
    private void Enchant(Player from, JsonObject message)
    {
        string spell = message.Text("newEffectName");
        if (from.Place is not { IsShared: true } place || from.Beside(message.Text("user_id")) is not { } other
            || !spells.Contains(spell) || !Season.Halloween.Allows(Now))
        {
            return;
        }

        // A potion that was paid for must not be lost to a joke, which still counts for whoever tried.
        int seconds = HasEffect(other) ? 0 : SpellTime;
        if (seconds > 0)
        {
            Begin(other, spell, seconds);
        }

        place.TellAll(Effect(other, spell, seconds));
    }

    private bool HasEffect(Player player) => player.Account.State.Section("effects").Any(effect => effect.Value.Number() > Now);

    /// <summary>
    /// Only this message enters an effect in its bearer's own state, where it gets its icon and lasts into the next place.
    /// </summary>
    private void Begin(Player bearer, string effect, int seconds)
    {
        bearer.Account.State["effects"] = new JsonObject { [effect] = Now + seconds };
        JsonObject news = Belongings.ThingsMessage("successEffect", bearer.Account);
        (news["effect"], news["effectTime"]) = (effect, seconds);
        bearer.Tell(bearer.Account.CopyInto(news, "effects"));
    }

    [OnData("openBox"), Awaited, Once]
    private void OpenBox(Player from, JsonObject message)
    {
        string box = message.Text("boxName");
        bool isHandmade = box == HobbyCommands.Box;
        if (!(isHandmade || Catalogue.Read("Boxes.json").ContainsKey(box)) || Belongings.Count(from.Account, box) == 0)
        {
            from.TellData(new JsonObject { ["command"] = "badOpenedBox" });
            return;
        }

        Account account = from.Account;
        Belongings.Take(account, box);
        JsonObject reward = isHandmade ? HobbyCommands.Unpack(account) : Prize(account, box);
        from.TellData(account.CopyInto(
            new JsonObject { ["command"] = "successfullyOpenedBox", ["rewards"] = new JsonArray(reward) },
            "buyedClothesUnity", "buyedFurnitureUnity", "thingsInventoryUnity"));
        if (reward.Text("Type") == "Valute")
        {
            from.TellBalance();
        }
    }

    /// <summary>Gives something out of a box. What the player lacks comes first, and clothes before furniture.</summary>
    /// <param name="box">"" for any.</param>
    /// <param name="isWon">The prize of long play: there is something new in it until the player has what all boxes hold.</param>
    public static JsonObject Prize(Account account, string box = "", bool isWon = false)
    {
        JsonObject[] all = [.. Catalogue.Read("Shops/BoxesShop.json").Items("RewardsList").OfType<JsonObject>()];
        JsonObject[] inside = box.Length == 0 ? all : [.. all.Where(good => good.Text("box") == box)];
        JsonObject[] others = isWon ? all : [];
        JsonObject[][] choices =
        [
            Lacking("Clothes", inside), Lacking("Clothes", others), Lacking("Furniture", inside), Lacking("Furniture", others),
            [.. inside.Where(good => good.Text("type") == "Furniture")],
        ];
        JsonObject[] choice = choices.First(goods => goods.Length > 0);
        JsonObject prize = choice[Random.Shared.Next(choice.Length)];
        return Rewards.Give(account, prize.Text("type"), prize.Text("category"), prize.Text("name"));

        JsonObject[] Lacking(string type, JsonObject[] goods) => [.. goods.Where(good => good.Text("type") == type
            && (type == "Clothes"
                ? good.Text("gender").Contains(account.Gender, StringComparison.Ordinal)
                    && !Belongings.OwnsClothes(account, good.Text("category"), good.Text("name"))
                : !Belongings.OwnsFurniture(account, good.Text("category"), good.Text("name"))))];
    }

    private static JsonObject Effect(Player on, string effect, int time) =>
        new() { ["command"] = "successEffectOnUser", ["userID"] = on.Id, ["effect"] = effect, ["effectTime"] = time };
}
