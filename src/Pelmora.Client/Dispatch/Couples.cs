namespace Pelmora.Client;

/// <summary>Engagements, weddings, divorces.</summary>
internal static class Couples
{
    public static void Register(CommandTable multiplayer)
    {
        multiplayer.Now("requestEngagementWedding", message =>
        {
            Func<string>? proposal = message["mode"].Text switch
            {
                "engagement" => static () => Shared.Text("предлагает помолвку"),
                "wedding" when message["gender"].Text == "GenF" => static () => Shared.Text("предлагает пожениться"),
                "wedding" => static () => Shared.Text("предлагает выйти замуж"),
                _ => null,
            };
            if (proposal is not null)
            {
                Notices.Box(() => $"{message["nickname"].Text} {proposal()}", message["mode"].Text, message["userID"].Text);
            }
        });
        multiplayer.Now("denyWedding", message =>
            Notices.Box(() => $"{message["nickname"].Text} {Shared.Text("refused you")}", "denyWedding"));
        multiplayer.Now("successfullEngagement", message => Join(message, 1, "Congratulations on your engagement"));
        multiplayer.Now("successfullWedding", message => Join(message, 2, "Congratulations on your marriage"));
        multiplayer.Now("divorce", message => ShowDivorce(message["nickname"].Text));
        multiplayer.Now("successfullDivorce", _ =>
        {
            if (Partner.Own is { } partner)
            {
                ShowDivorce(partner.Nickname);
            }
        });
    }

    private static void Join(Json message, int bond, string text)
    {
        (string partner, string outcome) = (message["friendID"].Text, message["command"].Text);
        bool isKnown = Partner.Own is { } own && own.ID == partner && own.IsMarried == (bond == 2);
        if (!isKnown || message.Has("news"))
        {
            Notices.Box(() => Shared.Text(text), outcome);
        }

        GUIManager.instance?.EndQuestion(outcome, partner);
        PlayerState.Copy(message, "wedding");
        if (Presence.Data is { } present)
        {
            PlayerState.Section(present, "wedding")[partner] = Json.Array([GameManager.user_id, bond]);
        }
    }

    private static void ShowDivorce(string nickname)
    {
        Notices.Box(() => $"{Shared.Text("Now you are divorced from")} {nickname}", "divorce");
        if (Partner.Own is { } partner && Presence.Find("wedding") is { } couples)
        {
            // Otherwise their cards would still show them as a couple, and they couldn't make up, until one of them leaves the place.
            couples[partner.ID] = Json.Array();
            couples[GameManager.user_id] = Json.Array();
        }

        State["wedding"] = Json.Array();
    }
}
