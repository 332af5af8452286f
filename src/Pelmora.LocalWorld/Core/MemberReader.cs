namespace Pelmora.LocalWorld;

/// <summary>Reads the members of an object without handing out anything that could be changed.</summary>
internal readonly struct MemberReader(JsonObject owner)
{
    public bool Has(string name) => owner.ContainsKey(name);

    public string Text(string name) => owner.Text(name);

    public long Number(string name) => owner.Number(name);

    /// <summary>The names in an object; none when there is no such object.</summary>
    public IEnumerable<string> Names(string name) => owner.Object(name)?.Select(member => member.Key) ?? [];

    public JsonNode? Copy(string name) => owner.Member(name).Copy();
}
