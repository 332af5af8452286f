/*
 * Fills four static racks with garments for the legs and feet. An entry is a Cut with a label and
 * a callback, so building a rack draws nothing; the callback draws later, when it is handed an
 * Item. The callbacks pass the work to shared helpers with a few measures. Entries spread in from
 * Ensembles, Tailoring and Footwear follow those listed here.
 */
namespace Pelmora.Artwork.People.Clothes;

/// <summary>Trousers, skirts, socks and shoes.</summary>
public static class Bottoms
{
    public static readonly Rack Pants = new(Dyes.Calm,
    [
        Trousers("Straight trousers", 1.95f, fit: 0, cuff: true),
        Rack.Drawn("Joggers", "Pants_Joggers"),
        Rack.Drawn("Jeans", "Pants_Jeans"),
        Trousers("Wide trousers", 1.95f, fit: 2, cuff: false),
        Trousers("Cropped trousers", 1.45f, fit: 1, cuff: true),
        .. Ensembles.MorePants,
        .. Tailoring.Trousers,
    ]);

    /// <summary>
    /// The first skirt's colours are picked from Dyes.Cloth by name. A name that Dyes.Cloth lacks
    /// drops out without an error, so renaming a dye there shortens this choice.
    /// </summary>
    public static readonly Rack Shorts = new(Dyes.Cloth,
    [
        new Cut("Skirt", item => Legwear.Skirt(item, 481, 18, Print.Plain, c => Tailoring.Border(c, item, 474)), "GenF")
        {
            // Every new girl wears the first of them, and must stand out from the floorboards.
            Colours = [.. Dyes.Cloth.Where(dye => dye.Name is "Coral" or "Denim" or "Berry" or "Lilac")],
        },
        new Cut("Pleated skirt", item =>
        {
            Rack.Trace(item, "Shorts_Skirt");
            Skirts.Loosen(item, item.Cloth);
        }, "GenF"),
        new Cut("Shorts", item => Legwear.Shorts(item, 485, 11, Print.Plain)),
        .. Ensembles.MoreShorts,
        .. Tailoring.Skirts,
    ]);

    public static readonly Rack Socks = new(Dyes.Bright,
    [
        new Cut("Socks", item => Legwear.Socks(item, 12, Knit.Plain)),
        new Cut("Striped socks", item => Legwear.Socks(item, 24, Knit.Striped)),
        new Cut("Knee socks", item => Legwear.Socks(item, 31, Knit.Plain)),
        new Cut("Dotted socks", item => Legwear.Socks(item, 20, Knit.Dotted)),
        new Cut("Socks with hearts", item => Legwear.Socks(item, 26, Knit.Hearts)),
        new Cut("Frilled socks", item => Legwear.Socks(item, 11, Knit.Frilled)),
        new Cut("Striped knee socks", item => Legwear.Socks(item, 31, Knit.Striped)),
        new Cut("Leg warmers", item => Legwear.Socks(item, 29, Knit.Ribbed)),
    ]);

    public static readonly Rack Shoes = new(Dyes.Shoes,
    [
        new Cut("Sneakers", item => Footwear.Shoes(item, 3, 5, true, (c, x, a) => Footwear.Laces(c, item, x, a))),
        new Cut("High sneakers", item => Footwear.Shoes(item, 9, 5, true, (c, x, a) => Footwear.Laces(c, item, x, a))),
        new Cut("Boots", item => Footwear.Shoes(item, 17, 5, false)) { Colours = Dyes.Leather },
        Rack.Drawn("Flats", "Shoes_Flats", "GenF"),
        .. Ensembles.MoreShoes,
        .. Footwear.More,
    ]);

    /// <summary>
    /// Derives every width from the one number fit: 0 gives 2, 14.8 and 11, while 2 gives 3.4, 16.8
    /// and 15.8. Pelvis and Legs must get the same first width, or hips and legs would no longer
    /// agree.
    /// </summary>
    private static Cut Trousers(string label, float length, int fit, bool cuff) => new(label, item =>
    {
        Legwear.Pelvis(item, 406, 2 + (fit * 0.7f));
        Legwear.Legs(item, length, 2 + (fit * 0.7f), 14.8f + fit, 11 + (fit * 2.4f), cuff);
    });
}
