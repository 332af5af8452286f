namespace Pelmora.Client;

/// <summary>
/// Every purchase is answered by one message whose flags tell what changed. They are handled in a fixed order, and the others in
/// the place are told what they can see.
/// </summary>
internal static class PurchaseResult
{
    private static readonly string[] faceAccessories = ["Mouth", "Sticker", "Blush", "Eye", "Eyebrows"];

    public static void Register(CommandTable data) => data.Now("successfulPurchase", Fold);

    private static void Fold(Json message)
    {
        When(message, "diamonds", m => PlayerState.CopyTexts(m, "diamonds"));
        When(message, "goldCoins", m => PlayerState.CopyTexts(m, "goldCoins"));
        When(message, "successfullyBuyedDiamondsEventClothes", Rewards.Take);
        When(message, "successfullyBuyedDiamondsEventFurniture", Rewards.Take);
        When(message, "successfullyBuyedFishing", Fishing);
        When(message, "rod", _ => Notices.Show("WhereToFish"));
        When(message, "updateSubscriptions", Subscription);
        When(message, "updatePets", NewPet);
        When(message, "successfullyChangedGender", Gender);
        When(message, "updateConsumables", Rewards.Take);
        When(message, "updateBuyedFurniture", Furniture);
        When(message, "successfullyCompletedQuest", Rewards.CompleteQuest);
        When(message, "successfullyBuyedCraft", m =>
        {
            Rewards.CompleteCraft(m);
            PlayerState.Copy(m, "thingsInventoryUnity");
        });
        When(message, "successfullyBuyedThing", Rewards.Take);
        When(message, "successfullyBuyedPetClothes", m =>
        {
            if (m.Find("updateBuyedPetsClothes") is { } clothes)
            {
                State["buyedPetsClothes"] = clothes;
            }

            if (m.Find("petLook") is { } look && Pets.Find(m["petIndex"].Text) is { } pet)
            {
                People.Dress(pet, look);
                if (SocketMultiplayer.IsInDoubt("savePetLook"))
                {
                    Pets.SaveLook(pet);
                }
            }

            PlayerState.Copy(m, "luxury", "rating");
        });
        When(message, "roomIndex", m =>
        {
            Owned.Rooms[m["roomIndex"].Text] = Json.Object();
            GUIManager.instance?.ShowRooms();
        });
        When(message, "successfullyBuyedRoom", m =>
        {
            PlayerState.Copy(m, "luxury", "rating");
            Notices.ShowText($"{Shared.Text("You got")} {m["countLuxury"].Text} {Shared.Text("luxury")}");
        });
        When(message, "updateVIP", Vip);
        When(message, "updateBuyedClothes", Clothes);
        When(message, "updateLooksSlots", _ =>
        {
            Json slots = PlayerState.Section("looks");
            slots["Look" + (slots.Count + 1)] = Json.Object();
        });
        When(message, "updateBuyedAnimations", Emotes.TakeBought);
        When(message, "updateBuyedMenuAnimations", m => PlayerState.Copy(m, "menuAnimations"));
        When(message, "successfullyJobChange", _ => State["changeWorkTimer"] = 0);
        When(message, "successfullySkillTime", _ =>
        {
            State["skillsTimestamp"] = 0;
            GameManager.instance.isoEngine.Alive()?.showHideSkills();
        });
        When(message, "successfullyChangedNickname", m =>
        {
            PlayerState.CopyTexts(m, "nickname");
            SocketMultiplayer.SendHere("updatePlayerNickname", ("nickname", m["nickname"].Text));
        });
        When(message, "successfullyChangedPetNickname", PetNickname);
    }

    private static void When(Json message, string flag, Action<Json> handle)
    {
        if (message.Has(flag))
        {
            handle(message);
        }
    }

    private static void Fishing(Json message)
    {
        PlayerState.Copy(message, "fishing");
        if (message["fishing"]["rods"].Count > 0)
        {
            QuestEvents.Report("buyRodAction");
        }

        if (message["fishing"]["baits"].Count > 0)
        {
            QuestEvents.Report("buyBaitAction");
        }
    }

    private static void Subscription(Json message)
    {
        State["active_simple_sub"] = "1";
        PlayerState.Copy(message, "active_simple_sub_name", "active_simple_sub_time");
        SocketMultiplayer.SendHere(
            "updateSubscriptionsSimple",
            ("active_simple_sub_name", message["active_simple_sub_name"]),
            ("active_simple_sub_time", message["active_simple_sub_time"]));
    }

    private static void NewPet(Json message)
    {
        string index = message["petIndex"].Text;
        Pets.Add(index, message["newPet"]);
        Notices.Show("PetMovedIn");
        if (RoomManager.instance is not null)
        {
            SocketMultiplayer.SendHere("addBuyedPetInRoom", ("petIndex", index));
        }
    }

    private static void Gender(Json message)
    {
        PlayerState.Copy(message, "buyedClothesUnity", "gender");
        if (People.Avatar(GameManager.user_id) is { } avatar)
        {
            PlayerState.Copy(message, "look");
            avatar.gender = message["gender"].Text;
            People.Dress(avatar, message["look"].Text);
        }

        ShowOthers(message["look"]);
        SocketMultiplayer.SendHere("updateGender", ("gender", message["gender"]));
    }

    private static void Furniture(Json message)
    {
        switch (message["category"].Text)
        {
            case "Half_Table" or "Full_Table":
                QuestEvents.Report("buyTableAction");
                break;
            case "Sofa":
                QuestEvents.Report("buySofaAction");
                break;
        }

        QuestEvents.Report("buyFurnitureAction");
        Rewards.Take(message);
        PlayerState.Copy(message, "luxury", "rating");
    }

    private static void Vip(Json message)
    {
        PlayerState.Copy(message, "buyedClothesUnity", "vip");
        SocketMultiplayer.SendHere("updateVIP");
        if (message.Has("newVIPRewards"))
        {
            Notices.Show("NewVIPRewards");
        }
    }

    private static void Clothes(Json message)
    {
        if (message.Find("newBuyedClothes") is { } bought)
        {
            foreach (string category in (ReadOnlySpan<string>)["Hat", "Glasses", "Eyebrows"])
            {
                if (bought.Has(category))
                {
                    QuestEvents.Report($"buy{category}Action");
                }
            }

            if (Array.Exists(faceAccessories, bought.Has))
            {
                QuestEvents.Report("buyFaceAccessoriesAction");
            }
        }

        QuestEvents.Report("newClothesAction");
        PlayerState.CopyIfThere(message, "look");
        Rewards.Take(message);
        PlayerState.Copy(message, "luxury", "rating");
        if (message.Find("look") is not { } look)
        {
            return;
        }

        PlayerState.CopyIfThere(message, "swimmingCircle");
        ShowOthers(look, message.Find("swimmingCircle"));
        if (People.Avatar(GameManager.user_id) is { } avatar)
        {
            People.Dress(avatar, look.Text);
        }
    }

    /// <summary>Tells what was bought and is worn. A look that was saved before and may only arrive now would take it off again.</summary>
    private static void ShowOthers(Json look, Json? ring = null)
    {
        if (SocketMultiplayer.IsInDoubt("savePlayerLook"))
        {
            SocketMultiplayer.SendHere("savePlayerLook", ("look", Look.From(look).ToJson()));
            return;
        }

        var news = new Json { { "command", "updatePlayerLook" }, { "look", look } };
        if (ring is not null)
        {
            news["swimmingCircle"] = ring;
        }

        SocketMultiplayer.SendJson(Whereabouts.Stamp(news));
    }

    private static void PetNickname(Json message)
    {
        string index = message["petIndex"].Text;
        string nickname = message["nickname"].Text;
        Pets.Find(index)?.Nickname = nickname;
        SocketMultiplayer.SendHere("updatePetNickname", ("nickname", nickname), ("petIndex", index));
        People.Pet(LocationDataManager.PetID(index, GameManager.user_id))?.nickname = nickname;
    }
}
