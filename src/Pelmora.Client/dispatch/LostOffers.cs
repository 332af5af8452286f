namespace Pelmora.Client;

/// <summary>What players have offered each other, and what can't come about any more.</summary>
internal static class LostOffers
{
    public static void Register(CommandTable multiplayer)
    {
        multiplayer.Now("offerEnded", message => GUIManager.instance?.EndOffer(message["offer"].Text, message["userID"].Text));
        multiplayer.Now("offerFailed", message =>
        {
            string? reason = message["why"].Text switch
            {
                "over" => "OfferIsOver",
                "left" => "PlayerHasLeft",
                "busy" => "PlayerIsBusy",
                "full" => "FriendsAreFull",
                "taken" => "This player is already in a relationship",
                "distant" => "Need to raise relationships to level: Friends forever",
                _ => null,
            };
            if (reason is not null)
            {
                Notices.Show(reason);
            }
        });
    }
}
