namespace Pelmora.Client;

/// <summary>What the rings of actions and the window that arranges them agree on.</summary>
internal static class Emotes
{
    /// <summary>The key of a ring's page, counted from 1.</summary>
    public static string PageName(int page) => $"menu{page}";

    /// <summary>By the alphabet whatever the case, and digits before letters.</summary>
    public static IEnumerable<string> Sorted(IEnumerable<string> names) =>
        names.OrderBy(static name => name, StringComparer.OrdinalIgnoreCase).ThenByDescending(static name => name, StringComparer.Ordinal);
}
