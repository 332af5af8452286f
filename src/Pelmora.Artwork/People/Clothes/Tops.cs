/*
 * Gathers the tops into one rack: simple ones are sewn here from Torso and Sleeves, some are named
 * drawings, and the rest are spread in from Ensembles and Tailoring. Uniforms.Draw can find them
 * by label when handed this rack.
 */
namespace Pelmora.Artwork.People.Clothes;

/// <summary>Everything worn on the upper body.</summary>
public static class Tops
{
    public static readonly Rack Rack = new(Dyes.Cloth,
    [
        new Cut("T-shirt", item =>
        {
            Torso.Sew(item, 421, 3, Torso.Neck.Round, item.Pick(6));
            Sleeves.Sew(item, 0.58f, 3);
        }),
        Rack.Drawn("Hoodie", "Top_Hoodie"),
        Rack.Drawn("Striped jersey", "Top_Knit"),
        Rack.Drawn("Open jacket", "Top_Jacket"),
        new Cut("Tank top", item => Torso.Sew(item, 416, 2.4f, Torso.Neck.Pointed, item.Pick(4))),
        new Cut("Pullover", item =>
        {
            int print = item.Pick(4);
            Torso.Sew(item, 424, 4, Torso.Neck.High, print);
            Sleeves.Sew(item, 1.95f, 4, true);
        }),
        .. Ensembles.MoreTops,
        .. Tailoring.Tops,
    ]);
}
