namespace Pelmora.Client;

/// <summary>A window of the moderators that lists cases on cards.</summary>
public abstract class CaseListWindow : GameWindow
{
    protected IEnumerator LoadCards() => LoadSheet("AdminGUI", "//GUIElements//AdminGUI");

    /// <summary>Cards under one another, a page of which glides by at a time.</summary>
    protected PagedGrid<T> Cards<T>(PageLayout layout, Action<T, Cell> card, Pair up, Pair down, string name) =>
        Paged(layout with { From = Corner.TopLeft, Scrolls = true }, card, name: name)
            .Arrows(Arrow(up, Pointing.Up, name: name + "Up"), Arrow(down, Pointing.Down, name: name + "Down"));

    protected Image Card(string sprite, Cell cell) => Picture(sprite, default, Corner.TopLeft, cell);

    protected void CardButton(Image card, string caption, Pair at, Action tap) =>
        Button("BlueButton.png", at, T(caption), tap, look: 23, on: card, name: caption).Object.LocalScale = new Vector2(0.8f, 0.8f);
}
