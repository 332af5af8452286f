namespace Pelmora.Client;

/// <summary>Potions and spells that begin or end on people in the place.</summary>
internal static class Effects
{
    public static void Register(CommandTable multiplayer)
    {
        multiplayer.Later("successEffectOnUser", message =>
        {
            string effect = message["effect"].Text;
            if (Player.IsPumpkin(effect))
            {
                QuestEvents.Report("turnIntoPumpkin");
            }

            string user = message["userID"].Text;
            int seconds = message["effectTime"].Int;
            if (seconds > 0 && Presence.Find("effects", user) is { } effects
                && GameManager.instance.getActualEffectTime(effects) <= Player.LastSeconds)
            {
                // Their avatar is made anew when they come from another room. Nobody has two effects at a time.
                effects.Clear();
                effects[effect] = GameManager.instance.m_time + seconds;
            }

            People.Avatar(user)?.applyEffect(effect, seconds);
        });
        multiplayer.Now("successDeleteUserEffect", message =>
        {
            string user = message["userID"].Text;
            string effect = message["effect"].Text;
            if (user == GameManager.user_id)
            {
                GUIManager.instance?.DeleteEffects();
                State.Find("effects")?.Remove(effect);
            }

            DoOnMainThread.ExecuteOnMainThread.Enqueue(() =>
            {
                Presence.Find("effects", user)?.Remove(effect);
                People.Avatar(user)?.deleteEffect(effect);
            });
        });
    }
}
