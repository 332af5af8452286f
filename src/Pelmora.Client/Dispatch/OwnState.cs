namespace Pelmora.Client;

/// <summary>Answers to the player's own wishes on the multiplayer connection: look, status, effects, subscriptions.</summary>
internal static class OwnState
{
    public static void Register(CommandTable multiplayer)
    {
        multiplayer.Now("successfullSavedLook", message =>
        {
            PlayerState.Copy(message, "look");
            if (People.Avatar(GameManager.user_id) is { } avatar)
            {
                People.Dress(avatar, message["look"].Text);
            }
        });
        multiplayer.Now("badSavedLook", _ => Notices.Show("badSavedLook"));
        multiplayer.Now("successfulSavedStatus", message =>
        {
            PlayerState.Copy(message, "status");
            Notices.Show("Status was saved");
        });
        multiplayer.Later("successEffect", message =>
        {
            PlayerState.Copy(message, "effects");
            PlayerState.CopyIfThere(message, "thingsInventoryUnity");
            People.Avatar(GameManager.user_id)?.applyEffect(message["effect"].Text, message["effectTime"].Int);
            GUIManager.instance?.ShowEffects();
        });
        multiplayer.Now("wrongEffect", _ => Notices.Show("WrongEffect"));
        multiplayer.Now("updateSubscriptions", message =>
        {
            Json subscriptions = message["subscriptions"];
            if (subscriptions.Count > 0 && subscriptions.Count != (State.Find("subscriptions")?.Count ?? 0))
            {
                Notices.Show("Successfull subscription");
            }

            State["subscriptions"] = subscriptions;
        });
    }
}
