namespace Pelmora.Client;

/// <summary>Cuts lists into chunks.</summary>
public static class MyExtensions
{
    /// <summary>Chunks of that size; the last one holds the rest, and an empty list gives one empty chunk.</summary>
    public static Json Split(this Json collection, int size) =>
        Json.Array(collection.Count > 0 ? collection.Chunk(size).Select(Json.Array) : [new Json()]);
}
