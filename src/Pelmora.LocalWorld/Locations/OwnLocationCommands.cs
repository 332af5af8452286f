/*
 * Opens a player's place to others for a number of hours, and answers with the list of such
 * places. Create checks the order, takes the payment and only then writes an entry into the
 * owner's account, keyed by location. OwnLocations reads these entries for the list and for
 * lookups by id, and passes over one whose "until" is reached, so nothing here has to remove it.
 */
using System.Text.RegularExpressions;
using Pelmora.LocalWorld.Catalogues;

namespace Pelmora.LocalWorld;

/// <summary>Opening a place of one's own, and the list of all of them.</summary>
internal sealed partial class OwnLocationCommands(World world) : Commands(world)
{
    private const int LongestTitle = 20;
    private const int MostHours = 10_000;
    private const int HighestRating = 100_000;

    /// <summary>The digest of an empty password. Nobody could type it, so it locks nothing.</summary>
    private const string NoPassword = "d47674ac2c7e54972b55dccb0338e717";

    private static readonly string[] offered =
    [
        OwnLocations.Home, "IceRink", "Square", "Beach", "MaidenCafe", "Club", "City", "CityNight", "Alley", "Park",
        "Aquapark", "SummerFest2021",
    ];

    [OnMultiplayer("getLocationsList")]
    private void List(Player from, JsonObject message) => from.Tell(OwnLocations.List(World, from.Account));

    [OnMultiplayer("createOwnLocation"), Awaited, Once]
    private void Create(Player from, JsonObject message)
    {
        Account owner = from.Account;
        string location = message.Text("location");
        string typed = message.Text("locationUserName");
        bool paysDiamonds = message.Text("mode") == "diamonds";
        // The rating has to be in range even when gold is paid, though it then counts as 0.
        if (!offered.Contains(location) || typed.Length == 0
            || message.Whole("time", 1, MostHours) is not { } hours || message.Whole("rating", 0, HighestRating) is not { } rating)
        {
            World.Log("refused a location: not offered");
            return;
        }

        // One running entry for each location: a second order would overwrite time already paid
        // for.
        if (OwnLocations.Find(owner, location, Now) is not null)
        {
            from.Tell(new JsonObject { ["command"] = "youHaveThisLocation" });
            return;
        }

        // Only diamonds buy a better place on the list.
        long price = paysDiamonds ? rating + (PriceList.PlaceForAnHourInDiamonds * hours) : PriceList.PlaceForAnHourInGold * hours;
        // The last step that can refuse, so nobody pays for a place that isn't opened.
        if (!owner.Pay(paysDiamonds ? "D" : "G", price))
        {
            World.Log("refused a location: not enough money");
            return;
        }

        // A name of blanks would be an empty row in the list.
        string title = Names.Tidy(typed, LongestTitle) is { Length: > 0 } name ? name : owner.Nickname;
        var entry =
            new JsonObject { ["title"] = title, ["until"] = Now + ((long)hours * GameTime.Hour), ["rating"] = paysDiamonds ? rating : 0 };
        string password = message.Text("passMD5");
        // Only diamonds buy a lock. Case is ignored here because the lock is made from the digest
        // in lower case.
        if (paysDiamonds && Digest().IsMatch(password) && !password.Equals(NoPassword, StringComparison.OrdinalIgnoreCase))
        {
            OwnLocations.Lock(entry, password);
        }

        // Replaces an entry that has run out, if there is one.
        owner.Own.Section("locations")[location] = entry;
        var reply = new JsonObject
        {
            ["command"] = "successfullyCreatedOwnLocation",
            ["locationType"] = location == OwnLocations.Home ? "room" : "location",
            ["locationName"] = location,
            ["locationID"] = OwnLocations.IdOf(owner, location),
        };
        from.Tell(owner.CopyInto(reply, "diamonds", "goldCoins"));
    }

    /// <summary>
    /// Unlike $, \z doesn't let a line break through at the end.
    /// </summary>
    [GeneratedRegex(@"^[0-9a-fA-F]{32}\z")]
    private static partial Regex Digest();
}
