namespace Pelmora.Client;

/// <summary>A piece on the match-three board.</summary>
public sealed class PieceMT : Component
{
    public int type;

    public RectTransform rectTransform => Object.Rect!;
}
