namespace Pelmora.Client;

/// <summary>Everything that one toy machine can give. The more paws, the rarer.</summary>
public sealed class ToyMachineCollections : GameWindow
{
    public string mode = "";
    public int index = -1;

    protected override float Shade => 0;

    protected override IEnumerator Build()
    {
        yield return Wait.Until(() => mode != "" || index >= 0, 5);
        if (index < 0 || index >= ToyPrize.Machines(mode).Count)
        {
            close();
            yield break;
        }

        container.Add<Quiet>();
        yield return Panel("ToyMachineCollectionWindow");
        Sheet("ToyMachine");
        var layout = new PageLayout(At: (20, imagePanel!.Rect.Height - 107 - 412), Size: (445, 412))
        {
            Columns = 2, Rows = 2, First = (17, 208), Step = (206, 206), Slide = (0, 412), Scrolls = true,
        };
        Paged<ToyPrize>(layout, AddCard)
            .Arrows(Arrow((222, 562), Pointing.Up, name: "upButton"), Arrow((222, 33), Pointing.Down, name: "downButton"))
            .Show(ToyPrize.Of(ToyPrize.Machines(mode)[index]));
        Cross((424, 563));
    }

    private void AddCard(ToyPrize prize, Cell cell)
    {
        Image card = Picture("PreviewBkg.png", default, on: cell, name: prize.Name);
        prize.ShowIn(Clip((4, 41), (196, 158), on: card));
        if (prize.Rarity switch { "1" => "OnePaw.png", "2" => "TwoPaw.png", "3" => "ThreePaw.png", _ => null } is { } paws)
        {
            Picture(paws, (42, 0), on: card, name: "paw").Object.Add<Description>();
        }
    }
}
