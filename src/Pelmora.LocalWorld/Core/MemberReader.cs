using System.Text.Json.Nodes;

namespace Pelmora.LocalWorld;

/// <summary>Reads the members of an object without handing out anything that could be changed.</summary>
internal readonly struct MemberReader(JsonObject owner)
{
    public bool Has(string name) => owner.ContainsKey(name);

    public string Text(string name) => owner.Text(name);

    public long Number(string name) => owner.Number(name);

    public JsonNode? Copy(string name) => owner.Member(name).Copy();
}
