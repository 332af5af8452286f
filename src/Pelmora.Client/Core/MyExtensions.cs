namespace Pelmora.Client;

/// <summary>Cuts lists into chunks.</summary>
public static class MyExtensions
{
    /// <summary>Chunks of that size; the last one holds the rest, and an empty list gives one empty chunk.</summary>
    public static Json Split(this Json collection, int size)
    {
        var result = Json.Array();
        var chunk = new Json();
        int count = 0;
        foreach (Json element in collection)
        {
            if (count == size)
            {
                result.Add(chunk);
                chunk = new Json();
                count = 0;
            }

            chunk.Add(element);
            count++;
        }

        result.Add(chunk);
        return result;
    }
}
