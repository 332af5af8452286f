namespace Pelmora.LocalWorld;

/// <summary>
/// What people have asked each other and not answered yet. An answer counts only for a question that was asked.
/// </summary>
internal sealed class Proposals(World world)
{
    private const int Patience = 600;

    private readonly Dictionary<(string Kind, string From, string To), (long Until, string Detail)> open = [];

    public void Make(string kind, string from, string to, string detail = "")
    {
        foreach (var old in open.Where(o => o.Value.Until < world.Now).Select(o => o.Key).ToList())
        {
            open.Remove(old);
        }

        open[(kind, from, to)] = (world.Now + Patience, detail);
    }

    public bool IsOpen(string kind, string from, string to) => open.TryGetValue((kind, from, to), out var made) && made.Until >= world.Now;

    /// <summary>Ends a question with its answer; null when it was never asked.</summary>
    public string? Take(string kind, string from, string to)
    {
        bool asked = IsOpen(kind, from, to);
        return open.Remove((kind, from, to), out var made) && asked ? made.Detail : null;
    }
}
