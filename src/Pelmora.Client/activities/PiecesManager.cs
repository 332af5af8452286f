namespace Pelmora.Client;

/// <summary>The reward pieces that jump out of things.</summary>
public sealed class PiecesManager : SingleComponent<PiecesManager>
{
    /// <summary>Lets pieces jump out at a place, one after the other.</summary>
    public IEnumerator createPiece(string pieceName, Atlas atlas, int count, float scale, float x, float y)
    {
        yield break;
    }
}
