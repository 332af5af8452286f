namespace Pelmora.Client;

/// <summary>
/// Quests, crafts, boxes and prizes. Bought, traded and sent goods are taken over here, too, so that the player is told where they are.
/// </summary>
internal static class Rewards
{
    // The first letter is a Cyrillic one, in the texts too.
    public const string NewParcel = "\u0421heck the mailbox, you received a parcel!";

    public static void Register(CommandTable data)
    {
        data.Now("successfullyCompletedQuest", CompleteQuest);
        data.Now("successfullyCreatedCraft", message =>
        {
            CompleteCraft(message);
            PlayerState.Copy(message, "thingsInventoryUnity");
        });
        data.Now("successfullyOpenedBox", message =>
        {
            QuestEvents.Report("openBoxAction");
            PlayerState.Copy(message, "buyedClothesUnity", "buyedFurnitureUnity", "thingsInventoryUnity");
            GUIManager.Open<OpenedBox>(window => window.rewards = message["rewards"]);
        });
        data.Now("successfullyTakeGiftEntries", message =>
        {
            PlayerState.CopyIfThere(message, "buyedClothesUnity");
            ShowGiven(message);
            if (message.Find("clothesName") is { } name)
            {
                var reward = new Json { { "Type", "Clothes" }, { "Category", message["clothesCategory"] }, { "Name", name } };
                GUIManager.Open<OpenedBox>(window => window.rewards = Json.Array([reward]));
            }

            Notices.Show("You took a gift");
        });
        data.Now("toyMachineWin", message =>
        {
            PlayerState.CopyIfThere(message, "buyedClothesUnity", "buyedFurnitureUnity");
            PlayerState.Copy(message, "luxury", "rating");
            GUIManager.Open<ToyMachineWin>(window =>
            {
                window.rewardName = message["rewardName"].Text;
                window.rewardCategory = message["rewardCategory"].Text;
                window.rewardType = message["rewardType"].Text;
            });
            Notices.ShowText($"{Shared.Text("You got")} +{message["gotLuxury"].Text} {Shared.Text("luxury")}");
            TellWhereItIs([(message["rewardType"].Text, message["rewardCategory"].Text)]);
        });
        data.Now("youCatchFish", message =>
        {
            Take(message);
            PlayerState.Copy(message, "fishing");
            ShowCatch(message);
        });
        data.Now("winFindTwo", message =>
        {
            Take(message);
            ShowCatch(message);
        });
    }

    /// <summary>What was bought or won has gone into a drawer that a newcomer has never opened.</summary>
    public static void TellWhereItIs(IEnumerable<(string Type, string Category)> goods)
    {
        string[] places = [.. goods.ToLookup(
            static one => one.Type switch
            {
                "Clothes" or "clothes" => "NowInWardrobe",
                "Furniture" or "furniture" => "NowWithFurniture",
                "InventoryThing" => "NowWithThings",
                _ => "",
            },
            static one => one.Category)
            .Where(static place => place.Key.Length > 0)
            .Select(static place => Shared.Text(place.Key)
                + (place.Key == "NowWithFurniture" ? " " + string.Join(", ", place.Distinct().Select(Shared.Text)) : ""))];
        if (places.Length > 0)
        {
            Notices.ShowText(string.Join('\n', places));
        }
    }

    /// <summary>Takes over the inventories that a message tells, and says where new goods are.</summary>
    public static void Take(Json message)
    {
        Json[] gained = [.. Gained(message)];
        PlayerState.CopyIfThere(message, "buyedClothesUnity", "buyedFurnitureUnity", "thingsInventoryUnity");
        TellWhereItIs(gained.Select(static one => (one["Type"].Text, one["Category"].Text)));
    }

    /// <summary>
    /// What the inventories of a message have more of than the player's, each as a <see cref="Reward"/>. Clothes that are worn home need no
    /// word.
    /// </summary>
    public static IEnumerable<Json> Gained(Json message)
    {
        Look worn = Me.Look;
        return Of("Clothes", "buyedClothesUnity")
            .Where(one => one["Category"].Text is var part and not ("SkinID" or "Look") && worn.GetValueOrDefault(part)?[0] != one["Name"].Text)
            .Concat(Of("Furniture", "buyedFurnitureUnity"))
            .Concat(Owned.Gained(State.Find("thingsInventoryUnity"), message.Find("thingsInventoryUnity"))
                .Select(thing => One("InventoryThing", "", thing,
                    message["thingsInventoryUnity"][thing].IntOf("quantity") - Owned.CountOf(thing))));

        IEnumerable<Json> Of(string type, string goods) =>
            from category in message.Find(goods)?.Names ?? []
            from name in Owned.Gained(State.Find(goods, category), message[goods][category])
            select One(type, category, name, 1);

        static Json One(string type, string category, string name, int count) =>
            new() { { "Type", type }, { "Category", category }, { "Name", name }, { "Count", count } };
    }

    public static void CompleteQuest(Json message)
    {
        Take(message);
        PlayerState.Copy(
            message, "completedQuests", "questVariables", "takenQuests",
            "goldCoins", "diamonds", "luxury", "experience", "rating", "hobbieRecipe");
        ShowGiven(message);
        if (message.Has("newRecipe"))
        {
            Notices.Show("newRecipe");
        }

        if (message.Has("newMailPackage"))
        {
            PlayerState.Copy(message, "mailbox");
            Notices.Show(NewParcel);
        }
    }

    public static void CompleteCraft(Json message)
    {
        QuestEvents.Report("hobbieCreateAction");
        if (message["type"].Text == "clothes")
        {
            QuestEvents.Report("hobbieCreateClothesAction");
        }

        if (IsWantedByEvent(message["recipeCategory"].Text, message["recipeName"].Text))
        {
            QuestEvents.Report("hobbieCreateNPCEventAction");
        }

        Notices.Show("Now you can get this item by opening the inventory box");
    }

    /// <summary>Shows what the player got instead of clothes that were owned already.</summary>
    private static void ShowGiven(Json message)
    {
        if (message.Find("rewards") is { } instead)
        {
            GUIManager.Open<OpenedBox>(window => window.rewards = instead);
        }
    }

    private static bool IsWantedByEvent(string category, string name) => (State.Find("EventQuests") ?? [])
        .SelectMany(static quest => quest.Find("rewards", "recipes") ?? [])
        .Any(recipe => recipe.TextOf("category") == category && recipe.TextOf("name") == name);

    private static void ShowCatch(Json message) =>
        GUIManager.Open<FishingGameCatched>(window => window.rewardName = message["rewardName"].Text);
}
