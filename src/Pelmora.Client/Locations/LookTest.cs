namespace Pelmora.Client;

/// <summary>For those who check the wardrobe: stands the sample looks that the server sends on the beach, in rows of three.</summary>
public sealed class LookTest : Component
{
    private const int FirstCell = 20;
    private const int CellsApart = 5;
    private const int InRow = 3;

    private int counter;

    protected override void Created() => this.OnData("successedGetLookTest", incomingData);

    private void incomingData(Json message)
    {
        (int row, int column) = Math.DivRem(counter++, InRow);
        Player sample = LocationDataManager.PutAvatar(
            Object.Get<IsoEngine>()!, message.TextOf("index"), "Player", FirstCell + (column * CellsApart), FirstCell + (row * CellsApart));
        StartRoutine(sample.Wear(Look.From(message.TextOf("look")), false, true));
    }
}
