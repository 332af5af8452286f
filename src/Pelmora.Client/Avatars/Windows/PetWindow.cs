namespace Pelmora.Client;

/// <summary>What the windows full of pets share: cards in pages, each for the key of a pet or a piece.</summary>
public abstract class PetWindow : GameWindow
{
    protected static readonly Lettering Counter = new(22) { Shadow = Color.Black.WithAlpha(0.8f) };

    protected PagedGrid<string> Cards { get; private set; } = null!;

    /// <summary>The keys of a numbered list, the newest first. A number that it leaves out gets no card.</summary>
    protected static IEnumerable<string> NewestFirst(Json? list) =>
        Enumerable.Range(0, list?.Count ?? 0).Reverse().Select(Digits).Where(key => list!.Has(key));

    /// <summary>The area of most of the windows: three columns of cards.</summary>
    protected static PageLayout Shelf(Pair at, int rows = 2, float rowHeight = 214) =>
        new(at, (380, 433)) { Columns = 3, Rows = rows, Step = (128, rowHeight) };

    /// <summary>Sticks price, luxury, sale and novelty on the card of an offer.</summary>
    protected static void MarkOffer(Image card, Json offer, int price, Json? sale, bool isNew)
    {
        card.Object.PriceTag((9, 28), offer.TextOf("valute"), price);
        card.Object.Tag((9, 0), offer.TextOf("luxury"), Shared.Art("Luxury.png"), name: "luxury");

        // Both hang over the card's edge, which would cut them off.
        if (isNew)
        {
            card.Object.Parent!.NewMark((-8, -46));
        }

        if (sale is not null)
        {
            card.Object.Parent!.SaleMark((0, -54), sale.Int);
        }
    }

    /// <summary>Builds one card, which hangs from its cell by the upper left corner.</summary>
    protected abstract void AddCard(string key, Cell cell);

    /// <summary>Lays the pages out with their number and the arrows.</summary>
    protected void LayCards(PageLayout shelf, Pair counter, Pair previous, Pair next) =>
        Cards = Paged<string>(shelf with { From = Corner.TopLeft, First = (0, -10), Slide = (-380, 0) }, AddCard)
            .Arrows(Arrow(previous, Pointing.Left, name: "left"), Arrow(next, Pointing.Right, name: "right"))
            .Counter(Label("", counter, (150, 40), Counter, name: "page"));

    /// <summary>A card that shows its content only within its own shape.</summary>
    protected Image Card(string sprite, Cell cell, string name) => Picture(sprite, default, Corner.TopLeft, cell, name).AsTile();

    /// <summary>A line in the middle of the area while it has no cards.</summary>
    protected void HintWhenEmpty(string text)
    {
        Vector2 area = Cards.Object.Rect!.Size;
        Cards.WhenEmpty(Note(text, default, (area.X - 60, 130), new Lettering(24, Ink.Plum), Corner.Center, Cards));
    }
}
