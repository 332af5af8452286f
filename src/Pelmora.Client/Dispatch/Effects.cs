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

            People.Avatar(message["userID"].Text)?.applyEffect(effect, message["effectTime"].Int);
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

            DoOnMainThread.ExecuteOnMainThread.Enqueue(() => People.Avatar(user)?.deleteEffect(effect));
        });
    }
}
