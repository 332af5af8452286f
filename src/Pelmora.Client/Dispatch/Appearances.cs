namespace Pelmora.Client;

/// <summary>
/// Messages about changed looks, names and the like of people in the place: first into the place's document, then on their avatars.
/// </summary>
internal static class Appearances
{
    public static void Register(CommandTable multiplayer)
    {
        Change(multiplayer, "newPlayerLook", "look", "look", static (avatar, value) => People.Dress(avatar, value.Text));
        Change(multiplayer, "updatePlayerNickname", "nickname", "nickname", static (avatar, value) => avatar.nickname = value.Text);
        Change(multiplayer, "updateGender", "gender", "gender", static (avatar, value) => avatar.gender = value.Text);
        Change(multiplayer, "updateUserVIP", "vip", "vip", static (avatar, value) => avatar.vip = value.Long);
        Change(multiplayer, "updateUserSubscriptions", "subscriptions", "subscriptions",
            static (avatar, value) => avatar.subscription = value);
        Change(multiplayer, "updateProfileBkg", "profileBkg", "bkg");
        Change(multiplayer, "updateStatus", "status", "status");
        Change(multiplayer, "updateLikes", "likes", "likes");
        Change(multiplayer, "updateValentines", "valentines_count", "valentines_count");
        Change(multiplayer, "updateWedding", "wedding", "wedding");
        Change(multiplayer, "denyToInteractive", "denyToInteractive", "denyToInteractive");
    }

    private static void Change(
        CommandTable multiplayer, string command, string attribute, string member, Action<Player, Json>? show = null) =>
        multiplayer.Later(command, message =>
        {
            string user = message["userID"].Text;
            if (Presence.Find(attribute) is not { } values || !values.Has(user))
            {
                return;
            }

            Json value = message[member].Clone();
            values[user] = value;
            if (show is not null && People.Avatar(user) is { } avatar)
            {
                show(avatar, value);
            }
        });
}
