/*
 * Takes payment for two kinds of game and hands out a prize drawn at random from the rules or the
 * catalogue. A game of cards needs two messages: paying notes the game in the account, and winning
 * is accepted only against that note, which it uses up. The toy machine does everything in one
 * message, from payment to prize. Each handler ends by telling the player what has changed in the
 * account.
 */
namespace Pelmora.LocalWorld;

/// <summary>Games that are paid for and bring a prize: pairs of cards, and the toy machines.</summary>
internal sealed class GameCommands(World world) : Commands(world)
{
    /// <summary>In the account: the game of cards that was paid and not won yet. It can be won after a loss of the line.</summary>
    private const string PaidGame = "paidGame";

    [OnData("playFindTwo"), Awaited, Once]
    private void PlayPairs(Player from, JsonObject message)
    {
        string game = message.Text("gameIndex");
        if (Rules.All.Object("FindTwoSizePriceRewards").Object(game) is not { } offer || offer.Price("price") is not { } price)
        {
            Refuse(message, "no price");
        }
        else if (from.Account.Pay(offer.Text("valute"), price))
        {
            // There is room for one game: paying for another replaces the note, and the earlier
            // one can no longer be won.
            from.Account.Own[PaidGame] = game;
            from.CardsSince = Now;
            from.TellBalance();
        }
    }

    [OnData("winFindTwo"), Awaited, Once]
    private void WinPairs(Player from, JsonObject message)
    {
        string game = message.Text("gameIndex");
        if (game.Length == 0 || from.Account.OwnReader.Text(PaidGame) != game)
        {
            Refuse(message, "no such game was paid");
            return;
        }

        // The note goes before the prize is given, so one payment brings one prize and a repeated
        // message is refused above.
        from.Account.Own.Remove(PaidGame);
        from.CardsSince = 0;
        JsonObject rewards = Rules.All.Object("FindTwoSizePriceRewards").Object(game).Object("rewards")!;
        string thing = rewards.ElementAt(Random.Shared.Next(rewards.Count)).Value.Text();
        Belongings.Give(from.Account, thing);
        from.TellData(from.Account.CopyInto(new JsonObject { ["command"] = "winFindTwo", ["rewardName"] = thing }, Belongings.Things));
    }

    /// <summary>The rarer a toy, the fewer of them are in the machine. Clothes that the player has are left out.</summary>
    [OnData("playToyMachine"), Awaited, Once]
    private void PlayToyMachine(Player from, JsonObject message)
    {
        Account account = from.Account;
        string currency = message.Text("mode");
        // The mode serves twice: it picks the list of machines here and is the currency paid in
        // below.
        if (Catalogue.Read("MiniGames/ToyMachine/ToyMachine.json").Member(currency) is not JsonArray machines
            || message.Whole("index", 0, machines.Count - 1) is not { } index || machines[index] is not JsonObject machine)
        {
            return;
        }

        if (machine.Price("price") is not { } price)
        {
            Refuse(message, "no price");
            return;
        }

        // A toy is listed once per copy, and the draw takes any entry with equal chance. With one
        // toy each of rarity 1, 2 and 3 there are 6 + 3 + 1 = 10 entries, so they come up in 60,
        // 30 and 10 of a hundred games.
        List<(string Type, string Category, string Name, long Rarity)> toys =
        [
            .. from type in new[] { "clothes", "furniture" }
               from shelf in machine.Object(type) ?? []
               from toy in ((JsonArray)shelf.Value!).OfType<JsonObject>()
               where type != "clothes" || !Belongings.OwnsClothes(account, shelf.Key, toy.Text("name"))
               from copy in Enumerable.Range(0, toy.Number("rarity") switch { 1 => 6, 2 => 3, _ => 1 })
               select (type, shelf.Key, toy.Text("name"), toy.Number("rarity")),
        ];
        // The list is checked before paying, so a machine with nothing left for this player costs
        // nothing.
        if (toys.Count == 0 || !account.Pay(currency, price))
        {
            return;
        }

        (string won, string category, string name, long rarity) = toys[Random.Shared.Next(toys.Count)];
        Rewards.Give(account, won == "clothes" ? "Clothes" : "Furniture", category, name);
        // Luxury grows with rarity: a toy of rarity 3 brings 6.
        Belongings.GiveLuxury(account, 2 * rarity);
        var reply = new JsonObject
        {
            ["command"] = "toyMachineWin", ["rewardName"] = name, ["rewardCategory"] = category, ["rewardType"] = won,
            ["gotLuxury"] = 2 * rarity,
        };
        from.TellData(account.CopyInto(
            reply, "luxury", "rating", won == "clothes" ? "buyedClothesUnity" : "buyedFurnitureUnity", "goldCoins", "diamonds"));
    }
}
