using System.Globalization;

namespace Pelmora.Client;

/// <summary>Where a window about pets keeps its cards, and what turns their pages.</summary>
/// <param name="At">The clipped area that the cards lie in.</param>
/// <param name="Step">From one card to the next, to the right and down.</param>
public sealed record CardShelf(Spot At, Spot Size, int Columns, int Rows, Spot Step, Spot Counter, Spot Next, Spot Previous)
{
    public int PerPage => Columns * Rows;
}

/// <summary>What the windows full of pets share: cards in pages, the newest first.</summary>
public abstract partial class PetWindow(CardShelf shelf) : GameWindow
{
    protected static readonly Lettering Counter = new(22) { Shadow = Color.Black.WithAlpha(0.8f) };

    private PagedList pages = null!;
    private int count;

    /// <summary>Carries the cards of the page shown.</summary>
    protected SceneObject Cards => pages.Content;

    /// <summary>Shows the page that begins with this card.</summary>
    public void loadPreviews(int first) => pages.Show((first / shelf.PerPage) + 1);

    public void rightTween() => pages.Next();

    public void leftTween() => pages.Previous();

    protected static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>Builds one card. Its upper left corner stands at a place counted from that of <see cref="Cards"/>.</summary>
    protected abstract void AddCard(int index, Vector2 corner);

    /// <summary>Lays the pages out with their number and the arrows. They are empty until <see cref="Fill"/>.</summary>
    protected void Pages()
    {
        Label number = Label("", shelf.Counter, (150, 40), Counter, name: "page");
        pages = Pages(shelf.At, shelf.Size, (-380, 0), (0, -10), Build);
        pages.Changed.Add(() => number.Text = $"{Text(pages.Current)}/{Text(pages.Count)}");
        pages.Watch(Arrow(shelf.Previous, leftTween, 90, "left"), Arrow(shelf.Next, rightTween, -90, "right"));
    }

    /// <summary>Shows the first page of so many cards.</summary>
    protected void Fill(int cards)
    {
        count = cards;
        pages.Count = (cards + shelf.PerPage - 1) / shelf.PerPage;
        pages.Show(1);
    }

    /// <summary>An arrow that points up unless it is turned.</summary>
    protected Button Arrow(Spot at, Action tap, float turned, string name, Base on = default)
    {
        Button arrow = Button("YellowButtonUp.png", at, tap, on: on, name: name);
        arrow.Object.Rotation = turned;
        return arrow;
    }

    /// <summary>A card that shows its content only within its own shape.</summary>
    protected Image Card(string sprite, Vector2 corner, string name)
    {
        Image card = Picture(sprite, corner, Corner.TopLeft, Cards, name);
        card.Object.Add<Mask>().ShowsGraphic = true;
        return card;
    }

    /// <summary>A pet that stands on a card or the like. Its dressing ends when it goes.</summary>
    protected static AnthroPet Pet(SceneObject on, Look look, Spot feet, float scale)
    {
        AnthroPet pet = Previews.Pet(on, feet.X, feet.Y, scale);
        pet.StartRoutine(pet.wear(look, false));
        return pet;
    }

    private void Build(int page)
    {
        int newest = count - 1 - ((page - 1) * shelf.PerPage);
        for (int place = 0; place < shelf.PerPage && newest - place >= 0; place++)
        {
            AddCard(newest - place, new Vector2(place % shelf.Columns * shelf.Step.X, -(place / shelf.Columns) * shelf.Step.Y));
        }
    }
}
