using Pelmora.Artwork.People;
using Pelmora.Artwork.Rooms;
using Pelmora.LocalWorld.Catalogues;

namespace Pelmora.LocalWorld;

/// <summary>What is drawn before anybody asks for it, in the order in which a new player comes to see it.</summary>
internal static class DrawingOrder
{
    private const string Backgrounds = "Backgrounds/";

    private static readonly string[] around =
    [
        "Backgrounds/Street-1", "Backgrounds/Street-2", "Backgrounds/Street-3", "Backgrounds/Street-4",
        "Backgrounds/Street-5", "Backgrounds/Street-6", "Backgrounds/Wall1Atlas", "Backgrounds/Wall2Atlas",
        "Furniture/MailboxFull/MailboxFull1", "Furniture/Booth/Booth1",
    ];

    /// <summary>
    /// The first home and the choice of language while the player still signs in, then the windows, the neighbours, the public
    /// places, and what is slow in the clothes shop.
    /// </summary>
    public static IEnumerable<string> Addresses =>
        Files(
        [
            .. around, .. Inside(HomeDesigns.All[0]), .. Worn(Rules.All.Object("DefaultGenF")!), .. Worn(Rules.All.Object("DefaultGenM")!),
            "GUIElements/LanguageBkgAtlas",
        ])
            .Union(ContentPack.KnownAddresses.Where(address => !address.StartsWith(Backgrounds, StringComparison.Ordinal)))
            .Union(Files([.. Neighbourhood.Outfits.SelectMany(Worn), .. HomeDesigns.All.SelectMany(Inside)]))
            .Union(ContentPack.KnownAddresses)
            .Union(Files([.. Costumes, .. Auras]));

    /// <summary>A page of costumes shows some thirty things at once.</summary>
    private static IEnumerable<string> Costumes => ClothesFiles.CostumeParts().SelectMany(costume => Worn((JsonObject)costume.Value!));

    /// <summary>An aura has many frames: five of them take longer to draw than a shop's page should wait.</summary>
    private static IEnumerable<string> Auras =>
        from category in (string[])["BackAura", "BottomAura", "HatAura"]
        from item in ClothesFiles.Shop().Object(category)!
        select $"Clothes/{category}/{item.Key}";

    private static IEnumerable<string> Files(string[] sheets) => sheets.SelectMany(sheet => new[] { sheet + ".crn", sheet + ".xml" });

    private static IEnumerable<string> Inside(HomeDesign home) =>
        home.Furniture.Concat(home.Walls).Concat(home.Floor).Select(piece => $"Furniture/{piece.Category}/{piece.Name}");

    private static IEnumerable<string> Worn(JsonObject look) => look.Select(part => $"Clothes/{part.Key}/{Looks.Item(look, part.Key)}");
}
