/*
 * Answers requests to go somewhere: each handler picks or makes a Place, and World.Places.Enter
 * takes the player there with the success command for that kind of place. Homes and public
 * locations can be refused with a message first; a job is checked against the player's own state.
 */
using System.Text.Json.Nodes;

namespace Pelmora.LocalWorld;

/// <summary>The six ways to ask for a place.</summary>
internal sealed class PlaceCommands(World world) : Commands(world)
{
    /// <summary>
    /// From the profession in the player's state to the one scene where it is worked.
    /// </summary>
    private static readonly Dictionary<string, string> Workplaces = new(StringComparer.Ordinal)
    {
        ["musician"] = "MusicianJob",
        ["scientist"] = "ScientistJob",
        ["businessman"] = "BusinessmanJob",
        ["cook"] = "CookJob",
        ["florist"] = "FloristJob",
    };

    [OnMultiplayer("connectToRoom")]
    private void ToRoom(Player from, JsonObject message)
    {
        // An unknown id and an account without a character get the same answer.
        if (World.Accounts.Find(message.Text("room")) is not { IsReady: true } owner)
        {
            from.Tell(new JsonObject { ["command"] = "locationNotExist" });
            return;
        }

        Place home = World.Places.Home(owner);
        // Owners skip these checks, so they can enter their own home while it is edited or closed
        // to others.
        if (owner != from.Account)
        {
            if (owner.State.Text("denyAccess") == "1" || owner.State.Section("blackList").ContainsKey(from.Id))
            {
                from.Tell(new JsonObject { ["command"] = "denyAccess" });
                return;
            }

            if (home.IsEdited)
            {
                from.Tell(new JsonObject { ["command"] = "roomInEditMode" });
                return;
            }
        }

        World.Places.Enter(from, home, "successfullyConnectedToRoom");
    }

    [OnMultiplayer("connectToFreeLocation")]
    private void ToFreeLocation(Player from, JsonObject message) => ToPublic(from, message.Text("location"));

    [OnMultiplayer("connectToLocation")]
    private void ToLocation(Player from, JsonObject message) => ToPublic(from, message.Text("locationName"));

    /// <summary>
    /// Both public commands end here; they differ only in the message member that holds the name.
    /// </summary>
    private void ToPublic(Player from, string name)
    {
        // Only listed names go on to become part of a place's key.
        if (!PublicLocations.Names.Contains(name))
        {
            from.Tell(new JsonObject { ["command"] = "locationNotExist" });
            return;
        }

        Place place = World.Places.Open(name + "1", () => new Place(name + "1", name, "location"));
        World.Places.Enter(from, place, "successfullyConnectedToLocation");
    }

    /// <summary>
    /// The place is made anew for each request and doesn't go through World.Places.Open.
    /// </summary>
    [OnMultiplayer("connectToEventLocation")]
    private void ToEventLocation(Player from, JsonObject message) =>
        World.Places.Enter(from, new Place("Easter1", "Easter", "EventLocation"), "successfullyConnectedToEventLocation");

    [OnMultiplayer("connectToLumkoHome")]
    private void ToMascot(Player from, JsonObject message) =>
        World.Places.Enter(from, new Place("Lumko", "LumkoHome", "LumkoHome"), "successfullyConnectedToLumkoHome");

    [OnMultiplayer("connectToJob")]
    private void ToJob(Player from, JsonObject message)
    {
        string profession = from.Account.State.Text("currentProfessionUnity");
        // The scene asked for must belong to the current profession, and the time in atWorkUnity
        // must have come. Otherwise the player stays put and is told nothing.
        if (Workplaces.GetValueOrDefault(profession) is { } scene && message.Text("location") == scene
            && from.Account.State.Number("atWorkUnity") <= Now)
        {
            // The player's id makes the key personal: a cook with id 200000001 gets
            // "CookJob200000001".
            World.Places.Enter(from, new Place(scene + from.Id, scene, "job"), "successfullyConnectedToJob");
        }
    }
}
