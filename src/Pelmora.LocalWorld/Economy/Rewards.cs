namespace Pelmora.LocalWorld;

/// <summary>Prizes: each is given and described as the window shows it that opens for it.</summary>
internal static class Rewards
{
    private const int CoinsForClothes = 100;

    /// <summary>Nobody needs a piece of clothing twice: who has it already gets coins.</summary>
    public static JsonObject Give(Account account, string type, string category, string name, long count = 1)
    {
        switch (type)
        {
            case "Clothes" when Belongings.OwnsClothes(account, category, name):
                return GiveCoins(account, CoinsForClothes);
            case "Clothes":
                Belongings.GiveClothes(account, category, name);
                break;
            case "Furniture":
                Belongings.GiveFurniture(account, category, name, count);
                break;
            default:
                Belongings.Give(account, name, count);
                break;
        }

        return new JsonObject { ["Type"] = type, ["Category"] = category, ["Name"] = name };
    }

    public static JsonObject GiveCoins(Account account, long count)
    {
        account.GoldCoins += count;
        return new JsonObject { ["Type"] = "Valute", ["Name"] = "BigGoldCoin", ["Count"] = count };
    }
}
