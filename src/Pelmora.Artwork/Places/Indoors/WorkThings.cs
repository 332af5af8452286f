using Pelmora.Artwork.Rooms;

namespace Pelmora.Artwork.Places.Indoors;

/// <summary>What all workplaces share: the numbers of the clients' places, and the things that recipes ask for.</summary>
internal static class WorkThings
{
    public static readonly Dictionary<string, Design> All = Make();

    private static Dictionary<string, Design> Make()
    {
        var all = new Dictionary<string, Design>();
        int[] tableSigns = [8, 11, 12, 13, 14];
        for (int i = 0; i < 5; i++)
        {
            int number = i + 1;
            all["ThingJob/ThingJob" + tableSigns[i]] = new("Table sign", 3, 3, 100, (g, p) => Sign(g, number, post: 24));
            all["ThingJob/ThingJob" + (16 + i)] = all["Cupboard/CupboardBuss" + (3 + i)] =
                new("Number on a post", 3, 3, 190, (g, p) => Sign(g, number, post: 112));
        }

        // Things lie as their icons, after which they are called, so that one knows them from the recipe. The middle makes up for how
        // high the game lifts them.
        void Lay(string category, double middle, Tint tray, string things)
        {
            foreach (string[] pair in things.Split(' ').Select(thing => thing.Split('=')))
            {
                all[$"{category}/{pair[0]}"] = new(pair[1], 3, 3, 100, (g, p) =>
                {
                    g.Box(middle - 1.5, middle - 1.5, 0, middle + 1.5, middle + 1.5, 6, tray, 0.5, 2, 0, 1.8);
                    g.Glow(Iso.At(middle, middle, 6), 40, 18, tray.Ink, 0.5);
                    g.Icon(pair[1], Iso.At(middle, middle, 36), 80);
                });
            }
        }

        Lay("IngredientsJob", 2.3, "E9C494",
            "Cabbage=cabbage Tomatoes=tomato Coffee=coffee-beans Water=water Meat=meat Bun=bun Milk=milk Eggs=eggs");
        Lay("IngredientsJob", 2.3, "6FAE9A",
            "Neck=guitar-neck WoodenCase=guitar-body KeysCraft=piano-keys PlasticCase=plastic-case Membrane=drumhead");
        Lay("IngredientsJob", 2.3, "6FAE9A", "Sticks=drumsticks Bow=violin-bow Cymbals=cymbal Beanbag=maraca Peltry=fur");
        Lay("Vase", 1.6, "8FB8DC", "VaseBuss2=coffee VaseBuss6=stamp VaseBuss1=folder");
        Lay("Vase", 2.2, "8FB8DC", "VaseBuss9=usb VaseBuss8=pen");
        Lay("Vase", 3.3, "8FB8DC", "VaseBuss5=paper VaseBuss4=puncher VaseBuss3=printer VaseBuss7=phone");
        Lay("Vase", 2.6, "F3D9B0", "Vase1066=wrapping Vase1067=bow Vase1065=basket Vase1064=vase");
        Lay("Vase", 2.4, "BFE6EE",
            "VaseSci12=glass-pane VaseSci6=tube-red VaseSci7=tube-blue VaseSci3=dna VaseSci5=petri VaseSci4=microscope");
        Lay("Vase", 2.4, "BFE6EE", "VaseSci8=silicone VaseSci11=wire VaseSci10=coal VaseSci9=tape");
        return all;
    }

    private static void Sign(Easel g, int number, double post)
    {
        g.Glow(Iso.At(1.5, 1.5), 34, 17, "4A2C40", 0.4);
        g.Turned(1.5, 1.5, Props.Brass, [(20, 0), (17, 5), (3.5, 9), (3.5, post)], 2, false);
        Spot at = Iso.At(1.5, 1.5, post + 28);
        g.Ball(at, 30, Palette.Honey, 2.4);
        g.Dot(at, 23, Palette.White);
        Shape digit = number switch
        {
            1 => Shape.Line(-5, -7, 1, -12, 1, 12),
            2 => new Shape().From(-7, -6).Bend(-6, -15, 8, -14, 7, -4).Bend(6, 2, -4, 6, -7, 12).To(8, 12),
            3 => new Shape()
                .From(-6, -9).Bend(0, -15, 8, -12, 6, -5).Bend(5, -1, 1, 0, -1, 0).Bend(9, 0, 9, 9, 3, 11).Bend(-1, 13, -5, 12, -7, 8),
            4 => Shape.Line(4, 12, 4, -12, -8, 4, 9, 4),
            _ => new Shape().From(7, -12).To(-5, -12).To(-6, -1).Bend(2, -5, 8, -1, 7, 5).Bend(6, 12, -3, 14, -7, 9),
        };
        g.Stroke(digit.Map(p => at + (p * 1.1)), Palette.DeepBrown, 6);
    }
}
