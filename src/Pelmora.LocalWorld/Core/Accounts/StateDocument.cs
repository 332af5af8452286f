using Pelmora.LocalWorld.Catalogues;

namespace Pelmora.LocalWorld;

/// <summary>Writes the whole state with which a client starts: the player's own, and the rules of the game.</summary>
internal static class StateDocument
{
    /// <summary>What the client reads out of a text and doesn't start without.</summary>
    private static readonly string[] texts =
    [
        "moneyReturn", "completedQuests", "requestCons", "hobbieRecipe", "DefaultGenF", "DefaultGenM", "needs", "looks", "blackList",
        "subscriptions", "whoLiked", "CalendarEntriesExtended2020", "ExpLevels", "ChangeJob", "SkillTime", "relationships", "Rooms",
        "PotionsShop", "PetNickname", "buyedFurnitureUnity", "buyedClothesUnity", "fishing", "buyedPetsClothes", "pets", "effects",
        "interiorUnity", "menuAnimations", "buyedAnimations", "RulesForThings", "mailbox", "thingsInventoryUnity", "friendsList",
        "takenQuests", "MainQuests", "AdditionalQuests", "DailyQuests", "questVariables", "Dialogs", "JobRequirements",
        "FishingShopAndChance", "FishingGameChance", "FindTwoSizePriceRewards", "wedding", "skills", "ProfessionsConditions",
        "professionsUnity", "skillsUnity", "professionsExpUnity", "mutedList", "EventQuests",
    ];

    /// <summary>The same for what isn't always there.</summary>
    private static readonly string[] optionalTexts = ["look", "swimmingCircle", "matchThree"];

    public static JsonObject Of(Account account, World world)
    {
        var document = new JsonObject();
        foreach ((string key, JsonNode? value) in account.State)
        {
            document[key] = value.Copy();
        }

        foreach ((string key, JsonNode? value) in Rules.All)
        {
            document[key] = value.Copy();
        }

        document["friendsList"] = FriendCommands.AsTheyAreNow(account, world);
        document["EventQuests"] = QuestBook.EventQuests(account, world.Now);
        foreach (string key in texts)
        {
            document[key] = Json.Write(document.Member(key) ?? new JsonObject());
        }

        foreach (string key in optionalTexts)
        {
            if (document.Member(key) is { } value)
            {
                document[key] = Json.Write(value);
            }
        }

        if (ProfileCommands.HasGivenValentine(account, world.Now))
        {
            document["valentine_donated"] = "1";
        }

        if (RoomCommands.UnlaidOf(account) is { } unlaid)
        {
            document["unlaidCoverings"] = unlaid;
        }

        document["repeatsCountOnce"] = 1;
        document["topUsers"] = Ranking.Of(world);
        document["Sale"] = new JsonObject { ["AquaParkShop"] = OfferFiles.AquaParkSale() };
        document["New"] = new JsonObject { ["AquaParkShop"] = OfferFiles.AquaParkNew() };
        return document;
    }
}
