/*
 * Shows the forms for complaints and bans, the moderators' desk, the windows for sending guests
 * away and the list of hidden players. AtTheDesk plays the part of the server by feeding the
 * message in Desk to an open administration window. WithGuests puts an invented crowd into the
 * presence data while a window is set up. Both change the game's shared data and undo it before
 * they return.
 */
namespace Pelmora.Stage;

/// <summary>Complaints, bans and the moderators' tools; guests and hidden players.</summary>
internal sealed class ModerationSamples : Samples
{
    /// <summary>
    /// Covers a reason with nothing in it, one with a single complaint, and one with many and a
    /// comment with a line break and tags. The history below it belongs to Grumbler alone.
    /// </summary>
    private const string Desk = """
        {"command": "successedGetAdminComplaints",
         "complaints": {
          "200000002": {"nickname": "Wilhelmina the Loud", "reason": [{}]},
          "200000001": {"nickname": "Grumbler", "reason": [
           {"nickname": "Tobias", "id": 100000102, "complaints": {"spam": "1"}},
           {"nickname": "Mira", "id": 100000101, "comment": "He shouts at everybody in the park.\nFor an <b>hour</b> now.", "complaints":
            {"nickname": "1", "flood chatting or interactive": "1", "profile status": "1", "spam": "1", "obscene language": "1",
             "insults": "1"}}]}},
         "historyComplaints": [
          {"date": "03.05.2022 18:20", "nickname": "Grumbler", "id": 200000001, "type": "Silence", "time": 5400, "adminName": "Robin",
           "reason": {"flood chatting": "1", "insults": "1"}, "comment": "Take a breath, please."},
          {"date": "11.06.2022 09:05", "nickname": "Grumbler", "id": 200000001, "type": "Ban", "time": 90060, "adminName": "Robin",
           "reason": {"obscene language": "1"}, "comment": "We talked about this."}]}
        """;

    protected override Sample[] Windows =>
    [
        new("YouHasBeenBanned", _ => Main.instance.ShowBan(
            new Json { { "spam", 1 }, { "obscene language", 1 } }, "Be kind", GameManager.instance.m_time + 90_000)),
        Window<Complaint>(About),
        Window<BanReason>(About),
        Window<MuteReason>(About),
        new("Administration", stage => AtTheDesk(stage, "find")),
        new("AdminComplaints", stage => AtTheDesk(stage, "View")),
        Window<AdminChatLog>(window => window.chatLog = string.Join('\n', Enumerable.Range(10, 40).Select(second =>
            second % 3 == 0 ? $"18:20:{second} Mira <{Mira}>: Please stop." : $"18:20:{second} Grumbler <200000001>: This bench is MINE"))),
        new("HomeKick", stage => WithGuests(3, () => stage.Open<HomeKick>())),
        new("LocationKick", stage => WithGuests(17, () => stage.Open<LocationKick>())),
        new("BlocksWindow.nobody", stage => stage.Open<BlocksWindow>()),
        new("BlocksWindow", stage =>
        {
            Json hidden = Json.Object();
            stage.InWorld((_, world) =>
            {
                // Range starts at 3 and counts five, so these are the accounts 100000103 to
                // 100000107, each of which must exist in the world.
                foreach (Account other in Enumerable.Range(3, 5).Select(number => world.Accounts.Find($"10000010{number}")!))
                {
                    hidden[other.Id] = new Json { { "nickname", other.Nickname }, { "look", other.LookText } };
                }
            });
            // By now the callback above must have filled the list, since it is written out as text
            // here.
            stage.With(new Json { { "mutedList", hidden } }.Write(), () => stage.Open<BlocksWindow>());
            stage.Tap("DeleteFriend");
        }),
    ];

    /// <summary>
    /// The same id and nickname as in Desk, so the forms and the desk speak of one player.
    /// </summary>
    private static void About(ReasonForm form) => (form.complaintID, form.complaintNickname) = ("200000001", "Grumbler");

    private static void AtTheDesk(StagedGame stage, string tap)
    {
        // The rights are there before the window is added, and are taken away at the end, or later
        // samples would be shown to an administrator.
        GameManager.initializationData["adminRights"] = "admin";
        Component desk = GUIManager.addWindow("Administration")!;
        stage.Pass(0.2);
        // The complaints arrive after the window exists, and the tap waits until it is built,
        // since its target is a part of it.
        stage.Hear(Desk);
        stage.Until(() => ((GameWindow)desk).IsBuilt, "the desk");
        stage.Tap(tap);
        stage.Pass(1.2);
        GameManager.initializationData.Remove("adminRights");
    }

    private static void WithGuests(int count, Action show)
    {
        string[] names = ["Mira", "Tobias", "Wilhelmina the Loud", "Ann", "Oskar"];
        Friend[] friends = [.. Friend.All];
        Json kept = GameManager.initializationData[Presence.Key];
        // The crowd is built in a copy, so that the kept data can be put back unchanged.
        Json crowd = kept.Clone();
        // Names and looks repeat in turn: with five names, guest 5 is Mira again. At least one
        // friend is needed, since the remainder of a division by zero throws. The ids stay
        // distinct past ten, as 300000009 is followed by 3000000010.
        for (int i = 0; i < count; i++)
        {
            (crowd["id"][$"30000000{i}"], crowd["nickname"][$"30000000{i}"]) = (1, names[i % names.Length]);
            crowd["look"][$"30000000{i}"] = friends[i % friends.Length].Entry["look"].Clone();
        }

        GameManager.initializationData[Presence.Key] = crowd;
        show();
        GameManager.initializationData[Presence.Key] = kept;
    }
}
