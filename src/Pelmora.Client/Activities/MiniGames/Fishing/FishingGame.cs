namespace Pelmora.Client;

/// <summary>At the water: the player chooses a rod and a bait, and sees what bites on them.</summary>
public sealed class FishingGame : GameWindow
{
    private const int FishPerRow = 3;
    private const float FishPitch = 93;

    private PagedGrid<string> rods = null!;
    private PagedGrid<string> baits = null!;
    private SceneObject previewsFishContainer = null!;

    protected override float Shade => 0;

    private string currentRod => rods.Entries[rods.Page - 1];

    private string currentBait => baits.Entries[baits.Page - 1];

    protected override IEnumerator Build()
    {
        if (FishingGear.OwnRods.Length == 0 || FishingGear.OwnBaits.Count == 0)
        {
            Notices.Show(FishingGear.OwnRods.Length == 0 ? "NeedBuyRod" : "NeedBuyBaits");
            close();
            yield break;
        }

        yield return Panel("FishingWindow");
        Label(T("MiniGameFishing"), (252, 406), (260, 42), new Lettering(32) { Shadow = Ink.Shadow, Fits = true }, name: "title");
        Label(T("CanCatch") + ":", (446, 324), (279, 40), new Lettering(30) { Outline = Ink.Navy, Fits = true }, name: "CanCatch");
        Button("YellowButtonTwo.png", (113, 26), T("Choose"), Choose, new Lettering(25, Ink.Brown), name: "Choose");
        Cross((718, 396));

        var count = new Lettering(33, Ink.Blue) { Align = Alignment.MiddleRight };
        rods = Carousel(x: 56, "Rod", FishingGear.OwnRods, static (_, _) => { });
        baits = Carousel(x: 239, "Bait", FishingGear.OwnBaits,
            (bait, tile) => tile.Text($"{FishingGear.CountOf(bait)}", (0, 139), (127, 60), count, name: "countText"));
        previewsFishContainer = Holder((446, 40), name: "previewsFishContainer");
        rods.Changed.Add(generateFishPreviews);
        baits.Changed.Add(generateFishPreviews);
        generateFishPreviews();
    }

    private PagedGrid<string> Carousel(float x, string name, IEnumerable<string> items, Action<string, SceneObject> inscribe)
    {
        PagedGrid<string> strip = FishingGear.Carousel(goPanel!, (x, 156), $"previews{name}sContainer", inscribe)
            .Arrows(Arrow((x + 24, 102), Pointing.Left, name: "left" + name), Arrow((x + 83, 102), Pointing.Right, name: "right" + name));
        strip.Show(items);
        return strip;
    }

    private void generateFishPreviews()
    {
        previewsFishContainer.DestroyChildren();
        Sprite? tile = Art("BkgMiniPreviewFish.png");
        for (int place = 0; place < FishPerRow * FishPerRow; place++)
        {
            Pair at = (place % FishPerRow * FishPitch, (FishPerRow - 1 - (place / FishPerRow)) * FishPitch);
            if (FishingGear.Fish(currentRod, currentBait, place) is { } fish)
            {
                previewsFishContainer.ThingCell(fish, count: null, at, cell: tile);
            }
            else
            {
                previewsFishContainer.Picture(tile, at, name: $"BkgMiniPreviewFish{place + 1}").Color = Color.White.WithAlpha(0.35f);
            }
        }
    }

    private void Choose()
    {
        GUIManager.Open<FishingGameStageOne>(cast => (cast.rod, cast.bait) = (currentRod, currentBait));
        close();
    }
}
