namespace Pelmora.Client;

/// <summary>Walks people and pets from cell to cell.</summary>
public sealed class Moving : SingleComponent<Moving>
{
    /// <summary>Walks along grid points [x, y].</summary>
    public void moveByPath(string id, Json path)
    {
    }
}
