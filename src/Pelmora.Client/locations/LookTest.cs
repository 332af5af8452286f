namespace Pelmora.Client;

/// <summary>For those who check the wardrobe: stands the sample looks that the server sends on the beach, in rows of three.</summary>
public sealed class LookTest : Component
{
    private const int MostSamples = 50;
    private const int FirstCell = 20;
    private const int CellsApart = 5;
    private const int InRow = 3;

    private int counter;
    private int indexTest = 700000;

    /// <summary>Asks for samples until there are enough.</summary>
    public IEnumerator testGetLook()
    {
        do
        {
            yield return Wait.Seconds(0.5);
            SocketDataCommunication.SendJson(new Json { { "command", "getTestLook" }, { "index", indexTest++ } });
        }
        while (counter < MostSamples);
    }

    protected override void Created() => SocketDataCommunication.instance?.onMessage.Add(incomingData);

    protected override void Destroyed() => SocketDataCommunication.instance?.onMessage.Remove(incomingData);

    private void incomingData(string text)
    {
        const string Reply = "successedGetLookTest";
        if (text.Contains(Reply, StringComparison.Ordinal) && Json.TryParse(text, out Json? message) && message.TextOf("command") == Reply)
        {
            (int row, int column) = Math.DivRem(counter++, InRow);
            Player sample = LocationDataManager.PutAvatar(
                Object.Get<IsoEngine>()!, message.TextOf("index"), "Player", FirstCell + (column * CellsApart), FirstCell + (row * CellsApart));
            StartRoutine(sample.Wear(Look.From(message.TextOf("look")), false, true));
        }
    }
}
