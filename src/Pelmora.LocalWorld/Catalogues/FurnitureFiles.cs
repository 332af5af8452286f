using Pelmora.Artwork.Rooms;

namespace Pelmora.LocalWorld.Catalogues;

/// <summary>What the furniture shop sells: the room artists' list.</summary>
internal static class FurnitureFiles
{
    /// <summary>They are won, or stand in front of every home.</summary>
    private static readonly string[] unsold = ["Microphone", "Drums", "KeysClub", "Moto", "Mailbox", "MailboxFull", "Booth"];

    public static JsonObject Shop()
    {
        var shop = new JsonObject();
        foreach (IGrouping<string, FurnitureItem> shelf in FurnitureList.All.GroupBy(item => item.Category)
            .ExceptBy(unsold, shelf => shelf.Key))
        {
            shop[shelf.Key] = new JsonObject(shelf.Select(item =>
                KeyValuePair.Create(item.Name, (JsonNode?)PriceList.Current.Furniture(item).Listed)));
        }

        return shop;
    }
}
