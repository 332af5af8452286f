using System.Text.Json.Nodes;

namespace Pelmora.LocalWorld;

/// <summary>The making of a character, and its emotes.</summary>
internal sealed class CharacterCommands(World world) : Commands(world)
{
    /// <summary>
    /// A newcomer's character. What can't be worn is left out and an empty name replaced, because the client has no way back from
    /// a refusal.
    /// </summary>
    [OnData("createCharacter")]
    private void Create(Player from, JsonObject message)
    {
        Account account = from.Account;
        if (!account.IsReady)
        {
            string gender = message.Text("gender") == "GenF" ? "GenF" : "GenM";
            JsonObject look = Looks.Default(gender);
            JsonObject offered = Catalogue.Read("CharacterCreation/CharacterCreation.json");
            foreach ((string category, JsonNode? entry) in Looks.Clean(message.Object("look")) ?? [])
            {
                string item = ((JsonArray)entry!)[0].Text();
                if (item.Contains(gender, StringComparison.Ordinal) && offered.Object(category)?.ContainsKey(item) == true)
                {
                    // Trousers and shorts take each other's place.
                    look.Remove(category switch { "Pants" => "Shorts", "Shorts" => "Pants", _ => category });
                    look[category] = entry.Copy();
                }
            }

            string nickname = Names.Tidy(message.Text("nickname"), Names.LongestNickname);
            account.State["gender"] = gender;
            account.State["nickname"] = nickname.Length > 0 ? nickname : "Robin";
            Looks.StartWith(account, look);
            account.Changed = true;
        }

        from.TellData(new JsonObject { ["command"] = "successfullCreatedCharacter" });
    }

    /// <summary>Which emotes lie on which page of the menu.</summary>
    [OnData("saveMenuAnimations")]
    private void SaveEmotes(Player from, JsonObject message) => EmotePages.Arrange(from.Account, message.Object("menuAnimations"));
}
