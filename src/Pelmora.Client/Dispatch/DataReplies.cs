namespace Pelmora.Client;

/// <summary>Answers and news on the data connection that change the state or tell the player something.</summary>
internal static class DataReplies
{
    /// <summary>What brings parts of the state, those with a "?" not always, and tells the player something or nothing.</summary>
    private static readonly (string Command, string Parts, string Text)[] plain =
    [
        ("complaintSuccessed", "", "Complaint sent for review"),
        ("complaintBadTime", "", "You can send a new complaint in 15 minutes"),
        ("successedRemoveComplaint", "", "successedRemoveComplaint"),
        ("successfulHomeSettingsSaved", "", "successfulHomeSettingsSaved"),
        ("friendWasDeleted", "", "A friend was removed from the notebook"),
        ("successfullySetQuestVariables", "questVariables", ""),
        ("successfullyGetQuest", "EventQuests? completedQuests? takenQuests", "successfullyGetQuest"),
        ("exchangesRenewed", "availableExchangeValute? availableAutumnValute?", ""),
        ("promoteProfession", "thingsInventoryUnity professionsExpUnity professionsUnity", ""),
        ("successfully_get_advent", "buyedClothesUnity? buyedFurnitureUnity? thingsInventoryUnity?", ""),
    ];

    public static void Register(CommandTable data)
    {
        foreach ((string command, string parts, string text) in plain)
        {
            data.Now(command, message => Take(message, parts, text));
        }

        data.Now("updateClientTime", message => GameManager.instance.m_time = message["time"].Long);
        data.Now("successfully_update_inventory",
            message => State["thingsInventoryUnity"] = Json.Parse(message["thingsInventoryUnity"].Text));
        data.Now("successfullyGetVKPromoActionReward", Rewards.Take);
        data.Now("roomRefused", message => RoomManager.TakeBack(message["roomNumber"].Text, message["interior"]));
        data.Now("accountWasUnreadable", message => Main.instance.showErrorNotif(
            Shared.Text("AccountWasUnreadable").Replace("{0}", message["file"].Text, StringComparison.Ordinal),
            tryAgain: static () => { }).ButtonText = Shared.Text("Next"));
        data.Now("worldCannotSave", _ => Notices.Box(static () => Shared.Text("WorldCannotSave"), "worldCannotSave"));
        data.Now("worldSavesAgain", _ => GUIManager.instance?.EndOffer("worldCannotSave", ""));
        data.Now("accountIsFull", _ => Notices.Box(static () => Shared.Text("AccountIsFull"), ""));
        data.Now("languageSelected", ChangeLanguage);
        data.Now("badOpenedBox", RefuseBox);
        data.Now("successfullyCancelledSubscription", EndSubscription);
        data.Now("updateSubscriptions", TakeSubscriptions);
        data.Now("successfullyGetPackages", static message =>
        {
            Rewards.Take(message);
            State["mailbox"] = Json.Object();
        });
        data.Now("looksSlotWasSaved", static _ =>
        {
            QuestEvents.Report("newClothesSlotAction");
            Notices.Show("looksSlotWasSaved");
        });
        data.Now("successfullyCompletedJob", EndShift);
        data.Now("successfullySelectProfession", ChooseProfession);
        data.Now("successfullyUppedSkill", RaiseSkill);
        data.Now("successfullyTrainedPet", TrainPet);
        data.Now("successfullMutedByUser", Mute);
        data.Now("successfullDeletedFromMuted", Unmute);
        data.Now("yourFriendAlreadyScared", TellWhenToScare);
    }

    private static void Take(Json message, string parts, string text)
    {
        foreach (string part in parts.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (part is [.. var name, '?'])
            {
                PlayerState.CopyIfThere(message, name);
            }
            else
            {
                PlayerState.Copy(message, part);
            }
        }

        if (text.Length > 0)
        {
            Notices.Show(text);
        }
    }

    private static void ChangeLanguage(Json message)
    {
        LocalizationManager.SetLanguage(message["language"].Text);
        Main.instance.StartRoutine(Main.instance.UpdateLanguage());
    }

    private static void RefuseBox(Json message)
    {
        if (message.Has("notContainsGender"))
        {
            Notices.Show("Clothing is not suitable for your character's gender");
        }
    }

    private static void EndSubscription(Json message)
    {
        State.Remove("active_simple_sub");
        State.Remove("active_simple_sub_name");
        State.Remove("active_simple_sub_time");
        Notices.Show("onSubscriptionCancel");
    }

    private static void TakeSubscriptions(Json message)
    {
        PlayerState.Copy(message, "subscriptions");
        if (message["subscriptions"].Count == 0)
        {
            Notices.Show("onSubscriptionCancel");
        }
    }

    private static void EndShift(Json message)
    {
        if (Owned.Gained(State.Find("thingsInventoryUnity"), message["thingsInventoryUnity"]).Any())
        {
            Notices.Show("FoundAtWork");
        }

        Take(message, "goldCoins atWorkUnity professionsExpUnity thingsInventoryUnity experience?", "");
    }

    private static void ChooseProfession(Json message)
    {
        Notices.Show(Me.Profession.Length == 0
            ? "Congratulations on the choice of profession"
            : "Congratulations on the change of profession");
        Take(message, "currentProfessionUnity professionsUnity skillsUnity atWorkUnity changeWorkTimer professionsExpUnity?", "");
        GameManager.instance.isoEngine.Alive()?.showHideSkills();
    }

    private static void RaiseSkill(Json message)
    {
        SkillTraining.Take(message);
        GameManager.instance.isoEngine.Alive()?.showHideSkills();
        PiecesManager.Burst("Star.png", 1, GameManager.user_id);
    }

    /// <summary>Only the skills are new. The rest may have local changes that weren't sent yet.</summary>
    private static void TrainPet(Json message)
    {
        PlayerState.Copy(message, "thingsInventoryUnity");
        foreach (PetRecord pet in Pets.Own)
        {
            if (message["pets"].Find(pet.Index, "skills") is { } skills)
            {
                pet.Take("skills", skills);
            }
        }
    }

    private static void Mute(Json message)
    {
        PlayerState.Section("mutedList")[message["userID"].Text] = message["mutedData"];
        Notices.ShowText(Shared.Text("PlayerWasMuted") + message["mutedData"]["nickname"].Text);
    }

    private static void Unmute(Json message)
    {
        foreach (Json id in message["deleteFromMutedList"])
        {
            State["mutedList"].Remove(id.Text);
        }
    }

    private static void TellWhenToScare(Json message)
    {
        long left = State["scared"][message["scaredID"].Text].Long - GameManager.instance.m_time;
        Notices.ShowText($"{Shared.Text("yourFriendAlreadyScared")} {Duration.ToTheMinute(left)}");
    }
}
