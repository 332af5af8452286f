using System.Collections.Concurrent;

namespace Pelmora.Artwork.Tests;

/// <summary>Every sheet that a test looks at is drawn once, for all tests together.</summary>
internal static class Drawings
{
    private static readonly ConcurrentDictionary<string, Lazy<Atlas>> drawn = new();

    /// <summary>The texture and the list behind an address without its ending.</summary>
    public static Atlas Of(string address) => drawn.GetOrAdd(address, static key => new Lazy<Atlas>(() => new Atlas(
        Studio.Make(key + ".crn") ?? throw new InvalidOperationException("nobody draws " + key),
        Studio.Make(key + ".xml") ?? throw new InvalidOperationException("nobody lists " + key)))).Value;
}
