namespace Pelmora.Client;

/// <summary>One recipe of the hobby catalogue.</summary>
/// <param name="Index">Its place in its group, by which the server knows it.</param>
internal sealed record HobbyRecipe(string Group, int Index, Json Entry)
{
    public string Type => Result.TextOf("type");

    public string Name => Result.TextOf("name");

    public string Category => Result.TextOf("category");

    public string Gender => Result.TextOf("gender");

    public bool IsFurniture => Type == "furniture";

    /// <summary>Of the finished thing.</summary>
    public Price Cost => Price.Diamonds(Result.IntOf("price"));

    public IEnumerable<(string Thing, int Count)> Needs =>
        (Entry.Find("needs") ?? []).Select(need => (need.TextOf("name"), need.IntOf("count", 1)));

    public bool SuitsPlayer => Type != "clothes" || Gender is "" or "GenM_GenF" || Gender == Me.Gender;

    private Json Result => Entry.Find("result") ?? Json.Object();
}
