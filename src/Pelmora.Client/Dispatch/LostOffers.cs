namespace Pelmora.Client;

/// <summary>Offers between players that were withdrawn or have become impossible.</summary>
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
