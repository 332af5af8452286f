namespace Pelmora.Client;

/// <summary>
/// The point of a list on which one entry's elements stand: <c>Picture("Tile.png", default, on: cell)</c>. Routines that are started
/// on it end when its page is turned away.
/// </summary>
public sealed class Cell : Component
{
    /// <summary>The entry's place in the whole list, from 0.</summary>
    public int Index { get; private set; }

    internal static Cell Lay(SceneObject on, int index, Pair at, Vector2 corner)
    {
        Cell cell = on.Holder("cell", at, corner).Add<Cell>();
        cell.Object.Rect!.Size = Vector2.Zero;
        cell.Index = index;
        return cell;
    }
}
