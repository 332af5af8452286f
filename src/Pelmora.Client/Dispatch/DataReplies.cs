namespace Pelmora.Client;

/// <summary>Answers and news on the data connection that change the state or tell the player something.</summary>
internal static class DataReplies
{
    public static void Register(CommandTable data)
    {
        foreach ((string command, string text) in new[]
        {
            ("complaintSuccessed", "Complaint sent for review"),
            ("complaintBadTime", "You can send a new complaint in 15 minutes"),
            ("successedRemoveComplaint", "successedRemoveComplaint"),
            ("successfulHomeSettingsSaved", "successfulHomeSettingsSaved"),
            ("friendWasDeleted", "A friend was removed from the notebook"),
        })
        {
            data.Now(command, _ => Notices.Show(text));
        }

        data.Now("roomRefused", message => RoomManager.TakeBack(message["roomNumber"].Text, message["interior"]));
        data.Now("languageSelected", message =>
        {
            LocalizationManager.SetLanguage(message["language"].Text);
            Main.instance.StartRoutine(Main.instance.UpdateLanguage());
        });
        data.Now("accountWasUnreadable", message => Main.instance.showErrorNotif(
            Shared.Text("AccountWasUnreadable").Replace("{0}", message["file"].Text, StringComparison.Ordinal),
            tryAgain: static () => { }).ButtonText = Shared.Text("Next"));
        data.Now("worldCannotSave", _ => Notices.Box(static () => Shared.Text("WorldCannotSave"), "worldCannotSave"));
        data.Now("worldSavesAgain", _ => GUIManager.instance?.EndOffer("worldCannotSave", ""));
        data.Now("accountIsFull", _ => Notices.Box(static () => Shared.Text("AccountIsFull"), ""));
        data.Now("updateClientTime", message => GameManager.instance.m_time = message["time"].Long);
        data.Now("successfully_update_inventory",
            message => State["thingsInventoryUnity"] = Json.Parse(message["thingsInventoryUnity"].Text));
        data.Now("successfullySetQuestVariables", message => PlayerState.Copy(message, "questVariables"));
        data.Now("badOpenedBox", message =>
        {
            if (message.Has("notContainsGender"))
            {
                Notices.Show("Clothing is not suitable for your character's gender");
            }
        });
        data.Now("successfullyCancelledSubscription", _ =>
        {
            State.Remove("active_simple_sub");
            State.Remove("active_simple_sub_name");
            State.Remove("active_simple_sub_time");
            Notices.Show("onSubscriptionCancel");
        });
        data.Now("updateSubscriptions", message =>
        {
            PlayerState.Copy(message, "subscriptions");
            if (message["subscriptions"].Count == 0)
            {
                Notices.Show("onSubscriptionCancel");
            }
        });
        data.Now("successfullyGetPackages", message =>
        {
            Rewards.Take(message);
            State["mailbox"] = Json.Object();
        });
        data.Now("exchangesRenewed", message => PlayerState.CopyIfThere(message, "availableExchangeValute", "availableAutumnValute"));
        data.Now("successfullyGetQuest", message =>
        {
            PlayerState.CopyIfThere(message, "EventQuests", "completedQuests");
            PlayerState.Copy(message, "takenQuests");
            Notices.Show("successfullyGetQuest");
        });
        data.Now("looksSlotWasSaved", _ =>
        {
            QuestEvents.Report("newClothesSlotAction");
            Notices.Show("looksSlotWasSaved");
        });
        data.Now("promoteProfession",
            message => PlayerState.Copy(message, "thingsInventoryUnity", "professionsExpUnity", "professionsUnity"));
        data.Now("successfullyCompletedJob", message =>
        {
            if (Owned.Gained(State.Find("thingsInventoryUnity"), message["thingsInventoryUnity"]).Any())
            {
                Notices.Show("FoundAtWork");
            }

            PlayerState.Copy(message, "goldCoins", "atWorkUnity", "professionsExpUnity", "thingsInventoryUnity");
            PlayerState.CopyIfThere(message, "experience");
        });
        data.Now("successfullyTrainedPet", message =>
        {
            PlayerState.Copy(message, "thingsInventoryUnity");

            // Only the skills are new. The rest may have local changes that weren't sent yet.
            foreach (PetRecord pet in Pets.Own)
            {
                if (message["pets"].Find(pet.Index, "skills") is { } skills)
                {
                    pet.Take("skills", skills);
                }
            }
        });
        data.Now("successfullyGetVKPromoActionReward", Rewards.Take);
        data.Now("successfully_get_advent", message =>
            PlayerState.CopyIfThere(message, "buyedClothesUnity", "buyedFurnitureUnity", "thingsInventoryUnity"));
        data.Now("successfullySelectProfession", message =>
        {
            Notices.Show(Me.Profession.Length == 0
                ? "Congratulations on the choice of profession"
                : "Congratulations on the change of profession");
            PlayerState.Copy(message, "currentProfessionUnity", "professionsUnity", "skillsUnity", "atWorkUnity", "changeWorkTimer");
            PlayerState.CopyIfThere(message, "professionsExpUnity");
            GameManager.instance.isoEngine.Alive()?.showHideSkills();
        });
        data.Now("successfullyUppedSkill", message =>
        {
            SkillTraining.Take(message);
            GameManager.instance.isoEngine.Alive()?.showHideSkills();
            PiecesManager.Burst("Star.png", 1, GameManager.user_id);
        });
        data.Now("successfullMutedByUser", message =>
        {
            PlayerState.Section("mutedList")[message["userID"].Text] = message["mutedData"];
            Notices.ShowText(Shared.Text("PlayerWasMuted") + message["mutedData"]["nickname"].Text);
        });
        data.Now("successfullDeletedFromMuted", message =>
        {
            if (message["deleteFromMutedList"] is { IsArray: true } ids)
            {
                foreach (Json id in ids)
                {
                    State["mutedList"].Remove(id.Text);
                }
            }
        });
        data.Now("yourFriendAlreadyScared", message =>
        {
            long left = State["scared"][message["scaredID"].Text].Long - GameManager.instance.m_time;
            string wait = Duration.ToTheMinute(left);
            Notices.ShowText($"{Shared.Text("yourFriendAlreadyScared")} {wait}");
        });
    }
}
