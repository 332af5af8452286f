namespace Pelmora.Client;

/// <summary>What the rings of actions and the window that arranges them agree on.</summary>
internal static class Emotes
{
    public static Json Pages => PlayerState.Section("menuAnimations");

    /// <summary>The key of a ring's page, counted from 1.</summary>
    public static string PageName(int page) => $"menu{page}";

    /// <summary>A page shows seven icons at most, and every one but the last needs one of them to lead on.</summary>
    public static int RoomOn(string page) => page == PageName(Pages.Count) ? 7 : 6;

    /// <summary>
    /// A bought emote is put into the ring, where the player looks for it: on the page that is being arranged, or else on one with room.
    /// </summary>
    public static void TakeBought(Json message)
    {
        string[] bought = [.. message["buyedAnimations"].Names.Except(PlayerState.Section("buyedAnimations").Names)];
        PlayerState.Copy(message, "buyedAnimations");
        if (Pages.Count == 0)
        {
            return;
        }

        string arranged = GameManager.instance.windowsGUI.Get<Animations>()?.Page ?? PageName(1);
        foreach (string emote in bought)
        {
            string? free = Pages.Names.OrderByDescending(page => page == arranged)
                .FirstOrDefault(page => PlayerState.Section(Pages, page).Count < RoomOn(page));
            if (free is null)
            {
                Notices.Show("EmoteWaits");
                continue;
            }

            Pages[free][emote] = 1;
            Notices.ShowText($"{Shared.Text("EmoteInRing")} {free["menu".Length..]}");
        }

        SavePages();
    }

    public static void SavePages() => SocketDataCommunication.Send("saveMenuAnimations", ("menuAnimations", Pages));

    /// <summary>By the alphabet whatever the case, and digits before letters.</summary>
    public static IEnumerable<string> Sorted(IEnumerable<string> names) =>
        names.OrderBy(static name => name, StringComparer.OrdinalIgnoreCase).ThenByDescending(static name => name, StringComparer.Ordinal);
}
