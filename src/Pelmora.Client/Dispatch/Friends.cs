namespace Pelmora.Client;

/// <summary>Friendship, likes and valentines.</summary>
internal static class Friends
{
    public static void Register(CommandTable multiplayer)
    {
        multiplayer.Now("addFriendRequest", message =>
        {
            // Whoever asks is no friend any more, even if nobody has said so.
            string asker = message["userID"].Text;
            PlayerState.Section("friendsList").Remove(asker);
            Notices.Box(() => $"{message["nickname"].Text} {Shared.Text("wants to add you as a friend")}", "addFriend", asker);
        });
        multiplayer.Now("denyAddFriend", message =>
            Notices.Box(() => $"{message["nickname"].Text} {Shared.Text("refused to add you to the notebook")}", "denyFriend"));
        multiplayer.Now("friendWasAdded", message =>
        {
            string friend = message["friendID"].Text;
            if (!Friend.Is(friend) || message.Has("news"))
            {
                QuestEvents.Report("addFriendAction");
                Notices.Show("friendWasAdded");
            }

            GUIManager.instance?.EndQuestion("friendWasAdded", friend);
            PlayerState.Section("friendsList")[friend] =
                new Json { { "look", message["look"].Text }, { "nickname", message["nickname"].Text } };
        });
        multiplayer.Now("friendIsGone", message =>
        {
            // A renewed friendship starts again from the first level.
            PlayerState.Section("friendsList").Remove(message["friendID"].Text);
            PlayerState.Section("relationships").Remove(message["friendID"].Text);
        });
        multiplayer.Now("forbiddenToAddToFriends", _ => Notices.Show("forbiddenToAddToFriends"));
        multiplayer.Now("relationshipUpped", RaiseRelationship);
        multiplayer.Later("youLiked", message =>
        {
            QuestEvents.Report("takeLikeAction");
            Notices.ShowText($"{Shared.Text("YouLiked")} {message["nickname"].Text}");
            PlayerState.Copy(message, "likes", "rating");
        });
        multiplayer.Later("youValentined", message =>
        {
            string nickname = message["nickname"].Text;
            string Sender() => nickname == GiftValentine.Anonymous ? Shared.Text("AnonymeValentine") : nickname;
            Notices.Box(() => $"{Shared.Text("YouValentined")} {Sender()} {Shared.Text("+BonusValentine")}", "valentine");
            PlayerState.Copy(message, "valentines_count");
            PlayerState.Section("eventValute")["count"] = message["countValute"];
        });
    }

    private static void RaiseRelationship(Json message)
    {
        int level = (int)Math.Floor(message["level"].Double);
        string friend = message["friendID"].Text;
        if (level is >= 2 and <= 5)
        {
            QuestEvents.Report($"upRelationshipsRelationships{level}Action");
        }

        PlayerState.Section("relationships")[friend] = message["level"];
        string Text() => Shared.Text("Your relationship with the player ") + message["nickname"].Text +
            Shared.Text(" has risen to the level of: ") + Shared.Text($"Relationships{level}");
        Notices.Box(Text, "upRelationships", friend);
    }
}
