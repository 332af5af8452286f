namespace Pelmora.LocalWorld;

/// <summary>The making of a character, and its emotes.</summary>
internal sealed class CharacterCommands(World world) : Commands(world)
{
    /// <summary>
    /// A newcomer's character. What can't be worn is left out and an empty name replaced, because the client has no way back from
    /// a refusal.
    /// </summary>
    [OnData("createCharacter"), Awaited]
    private void Create(Player from, JsonObject message)
    {
        Account account = from.Account;
        if (!account.IsReady)
        {
            string gender = message.Text("gender") == "GenF" ? "GenF" : "GenM";
            JsonObject offered = Catalogue.Read("CharacterCreation/CharacterCreation.json");
            JsonObject chosen = Looks.Clean(message.Object("look")) ?? [];
            JsonObject look = Looks.Over(Looks.Default(gender), chosen.Where(part => Looks.Item(chosen, part.Key) is var item
                && item.Contains(gender, StringComparison.Ordinal) && offered.Object(part.Key)?.ContainsKey(item) == true), gender);

            string nickname = Names.Tidy(message.Text("nickname"), Names.LongestNickname);
            account.State["gender"] = gender;
            account.State["nickname"] = nickname.Length > 0 ? nickname : "Robin";
            Looks.StartWith(account, look);
        }

        from.TellData(new JsonObject { ["command"] = "successfullCreatedCharacter" });
    }

    /// <summary>Which emotes lie on which page of the menu.</summary>
    [OnData("saveMenuAnimations")]
    private void SaveEmotes(Player from, JsonObject message) => EmotePages.Arrange(from.Account, message.Object("menuAnimations"));
}
