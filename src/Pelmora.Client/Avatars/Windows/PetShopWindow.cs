namespace Pelmora.Client;

/// <summary>The frame of the two narrow shops for pets.</summary>
public abstract class PetShopWindow : PetWindow
{
    protected void Frame(string title, int rows, float rowHeight)
    {
        Cross((471, 575));
        goPanel!.WritePetTitle(T(title), (264, 635), 36);
        LayCards(Shelf((68, 41), rows, rowHeight), counter: (186, 1), previous: (26, 230), next: (452, 230));
    }
}
