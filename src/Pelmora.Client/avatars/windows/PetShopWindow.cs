namespace Pelmora.Client;

/// <summary>The frame of the two narrow shops for pets, with three columns of cards.</summary>
public abstract class PetShopWindow(int rows, float rowHeight) : PetWindow(new CardShelf(
    At: (68, 41), Size: (380, 433), Columns: 3, Rows: rows, Step: (128, rowHeight), Counter: (186, 1), Next: (452, 277), Previous: (64, 230)))
{
    protected void Frame(string title)
    {
        Cross((471, 575));
        goPanel!.WritePetTitle(T(title), (264, 635), 36);
        Pages();
    }
}
