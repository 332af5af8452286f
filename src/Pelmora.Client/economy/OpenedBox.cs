namespace Pelmora.Client;

/// <summary>Shows rewards one after the other.</summary>
public sealed class OpenedBox : LaterWindow
{
    /// <summary>{"Type", "Category", "Name", "Count"} each.</summary>
    public Json rewards = Json.Array();
}
