/*
 * Gathers the one-piece cuts into a rack coloured from Dyes.Cloth: two are sewn here, and the
 * spreads append the lists of Ensembles and Tailoring after them, in that order.
 */
namespace Pelmora.Artwork.People.Clothes;

/// <summary>One-piece garments.</summary>
public static class Dresses
{
    public static readonly Rack Rack = new(Dyes.Cloth,
    [
        new Cut("Summer dress", item => Torso.Sew(item, 0, 2.2f, Torso.Neck.Round, item.Pick(4), new Torso.Skirt(484, 20)), "GenF"),
        new Cut("Dress with sleeves", item =>
        {
            Torso.Sew(item, 0, 2.2f, Torso.Neck.Pointed, item.Pick(4), new Torso.Skirt(490, 14));
            Sleeves.Sew(item, 0.36f, 2.4f);
        }, "GenF"),
        .. Ensembles.MoreDresses,
        .. Tailoring.Suits,
    ]);
}
