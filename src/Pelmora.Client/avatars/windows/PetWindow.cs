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
public abstract class PetWindow : GameWindow
{
    private readonly CardShelf shelf;
    private PagedList pages = null!;

    protected PetWindow(CardShelf shelf) => this.shelf = shelf;

    /// <summary>Carries the cards of the page shown.</summary>
    protected SceneObject Cards => pages.Content;

    /// <summary>Shows the page that begins with this card.</summary>
    public void loadPreviews(int first) => pages.Show((first / shelf.PerPage) + 1);

    public void rightTween() => pages.Next();

    public void leftTween() => pages.Previous();

    protected static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>Builds one card. Its upper left corner stands at a place counted from that of <see cref="Cards"/>.</summary>
    protected abstract void AddCard(int index, Vector2 corner);

    /// <summary>Shows the first page of so many cards, with its number and the arrows.</summary>
    protected void Pages(int count)
    {
        Label number = Label("", shelf.Counter, (150, 40), new Lettering(22) { Shadow = Color.Black.WithAlpha(0.8f) }, name: "page");
        pages = Pages(shelf.At, shelf.Size, (-380, 0), (0, -10), page => Build(count, page));
        pages.Count = (count + shelf.PerPage - 1) / shelf.PerPage;
        pages.Changed.Add(() => number.Text = $"{Text(pages.Current)}/{Text(pages.Count)}");
        pages.Show(1);
        Button("YellowButtonUp.png", shelf.Next, rightTween, name: "right").Object.Rotation = -90;
        Button("YellowButtonUp.png", shelf.Previous, leftTween, name: "left").Object.Rotation = 90;
    }

    /// <summary>A pet on a card. Turning the page ends its dressing.</summary>
    protected static void Pet(SceneObject card, Look look, Spot feet, float scale)
    {
        AnthroPet pet = Previews.Pet(card, feet.X, feet.Y, scale);
        pet.StartRoutine(pet.wear(look, false));
    }

    private void Build(int count, int page)
    {
        int newest = count - 1 - ((page - 1) * shelf.PerPage);
        for (int place = 0; place < shelf.PerPage && newest - place >= 0; place++)
        {
            AddCard(newest - place, new Vector2(place % shelf.Columns * shelf.Step.X, -(place / shelf.Columns) * shelf.Step.Y));
        }
    }
}
