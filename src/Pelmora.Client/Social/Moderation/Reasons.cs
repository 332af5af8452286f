namespace Pelmora.Client;

/// <summary>
/// What somebody can be reported or punished for. A set of reasons is an object whose names are the keys, in the order of
/// ticking.
/// </summary>
public static class Reasons
{
    public static readonly IReadOnlyList<string> OfComplaints =
        ["nickname", "flood chatting or interactive", "profile status", "spam", "obscene language", "insults", "other"];

    public static readonly IReadOnlyList<string> OfMutes = ["offensive language", "flood chatting", "spam", "insults", "other"];

    public static string Text(string reason) => Shared.Text(reason + " Complaint");

    /// <summary>"Reason: spam, insults"; the prefix alone for no reasons.</summary>
    public static string Line(string prefix, Json? set) =>
        prefix + string.Join(',', (set?.Names ?? []).Select(reason => " " + Text(reason)));

    /// <summary>Reads a set that travels as a text; a damaged one is empty.</summary>
    public static Json Parse(string text) => Json.TryParse(text, out Json? set) ? set : Json.Object();
}
