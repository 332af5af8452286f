/*
 * Works out the picture and data addresses for a newcomer's first view: fixed surroundings, the
 * furniture in room "0" of a blank player, and the first item in each part of both default looks.
 * The rooms and looks are read again on each enumeration.
 */
using System.Text.Json.Nodes;

namespace Pelmora.LocalWorld;

/// <summary>What a new player sees first. It is drawn before anything else, while the player still signs in.</summary>
internal static class FirstHome
{
    private static readonly string[] Around =
    [
        "Backgrounds/Street-1", "Backgrounds/Street-2", "Backgrounds/Street-3", "Backgrounds/Street-4", "Backgrounds/Street-5", "Backgrounds/Street-6",
        "Backgrounds/Wall1Atlas", "Backgrounds/Wall2Atlas", "Furniture/MailboxFull/MailboxFull1", "Furniture/Booth/Booth1",
    ];

    /// <summary>
    /// Repeats go before the endings are added, so a piece that stands twice still gives one .crn
    /// and one .xml.
    /// </summary>
    public static IEnumerable<string> Addresses =>
        Around.Concat(Inside()).Concat(Clothes()).Distinct().SelectMany(address => new[] { address + ".crn", address + ".xml" });

    private static IEnumerable<string> Inside() =>
        from section in NewPlayers.Blank().Object("interiorUnity").Object("0")!
        from piece in (JsonObject)section.Value!
        select $"Furniture/{(piece.Value as JsonObject).Text("isoTag")}/{(piece.Value as JsonObject).Text("isoName")}";

    private static IEnumerable<string> Clothes() =>
        from gender in new[] { "DefaultGenF", "DefaultGenM" }
        from part in Rules.All.Object(gender)!
        select $"Clothes/{part.Key}/{((JsonArray)part.Value!)[0].Text()}";
}
