using System.Buffers;
using System.Globalization;
using System.Text.Json;

namespace Pelmora.LocalWorld;

/// <summary>
/// Reading of documents whose numbers may travel as texts and whose objects may travel as JSON text. Nothing here throws for
/// a value of another kind: it counts as absent.
/// </summary>
internal static class Json
{
    /// <summary>No number needs more letters. What is longer is none, whatever it begins with.</summary>
    private const int LongestNumber = 40;

    private static readonly JsonDocumentOptions reading = new() { AllowDuplicateProperties = false, MaxDepth = 32 };

    private static readonly JsonSerializerOptions writing = new()
    {
        Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    public static JsonObject? Parse(string text)
    {
        try
        {
            var document = JsonNode.Parse(text, documentOptions: reading) as JsonObject;
            if (text.Contains(@"\ud", StringComparison.OrdinalIgnoreCase))
            {
                // Half a surrogate pair would only fail where it is read or saved; it shows when the document is written once.
                document?.ToJsonString();
            }

            return document;
        }
        catch (Exception failure) when (failure is JsonException or InvalidOperationException or ArgumentException)
        {
            return null;
        }
    }

    /// <summary>
    /// A file that the world brings along; null if it holds something else than an object. Whoever enters a name twice is told so.
    /// </summary>
    public static JsonObject? ParseOwn(string text, string file)
    {
        try
        {
            return JsonNode.Parse(text.TrimStart('\uFEFF'), documentOptions: reading) as JsonObject;
        }
        catch (JsonException mistake)
        {
            throw new InvalidOperationException($"{file}: {mistake.Message}", mistake);
        }
    }

    /// <summary>Writes large documents piece by piece, in the same way as <see cref="Write"/>.</summary>
    public static Utf8JsonWriter Writer(IBufferWriter<byte> target) =>
        new(target, new JsonWriterOptions { Encoder = writing.Encoder, SkipValidation = true });

    public static string Write(JsonNode node) => node.ToJsonString(writing);

    public static byte[] WriteBytes(JsonNode node) => JsonSerializer.SerializeToUtf8Bytes(node, writing);

    public static string Text(this JsonNode? node) => node is JsonValue value ? value.ToString() : "";

    public static string Text(this JsonObject? owner, string name) => owner.Member(name).Text();

    public static long? Number(this JsonNode? node)
    {
        string text = node.Text();
        if (text.Length > LongestNumber)
        {
            return null;
        }

        if (long.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out long whole))
        {
            return whole;
        }

        return double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out double real) && Math.Abs(real) < 1e15
            ? (long)real
            : null;
    }

    public static long Number(this JsonObject? owner, string name, long otherwise = 0) => owner.Member(name).Number() ?? otherwise;

    /// <summary>What something costs; null when that isn't told, which is not the same as nothing.</summary>
    public static long? Price(this JsonObject? owner, string name) => owner.Member(name).Number();

    /// <summary>A whole number that must be there and within the bounds, or null.</summary>
    public static int? Whole(this JsonObject? owner, string name, int least, int most) =>
        owner.Member(name).Number() is { } number && number >= least && number <= most ? (int)number : null;

    public static JsonObject? Object(this JsonObject? owner, string name) => owner.Member(name) switch
    {
        JsonObject found => found,
        JsonValue text when text.GetValueKind() == JsonValueKind.String => Parse(text.ToString()),
        _ => null,
    };

    public static JsonNode? Member(this JsonObject? owner, string name) =>
        owner is not null && owner.TryGetPropertyValue(name, out JsonNode? value) ? value : null;

    /// <summary>The object under a name, made when there is none.</summary>
    public static JsonObject Section(this JsonObject owner, string name)
    {
        if (owner.Member(name) is JsonObject found)
        {
            return found;
        }

        var made = new JsonObject();
        owner[name] = made;
        return made;
    }

    /// <summary>The array under a name; an empty one when there is none.</summary>
    public static JsonArray Items(this JsonObject? owner, string name) => owner.Member(name) as JsonArray ?? [];

    /// <summary>The array under a name, made when there is none.</summary>
    public static JsonArray List(this JsonObject owner, string name)
    {
        if (owner.Member(name) is not JsonArray list)
        {
            owner[name] = list = [];
        }

        return list;
    }

    /// <summary>An object in which all these names have the same value.</summary>
    public static JsonObject Table(IEnumerable<string> names, JsonNode value) =>
        new(names.Select(name => KeyValuePair.Create(name, value.Copy())));

    /// <summary>A copy that may be put into another document.</summary>
    public static JsonNode? Copy(this JsonNode? node) => node?.DeepClone();
}
