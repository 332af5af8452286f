using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Pelmora.Engine;

public enum JsonKind
{
    /// <summary>Created without content: becomes an object or an array with its first member or element.</summary>
    Empty,
    Null,
    Object,
    Array,
    String,
    Int,
    Long,
    Double,
    Boolean,
}

/// <summary>
/// The one document type for messages, state and catalogues: ordered and mutable. Members are reached by name and, in
/// objects too, by position. Numbers often travel as texts, so values are usually read through their text
/// (<see cref="Text"/>, <see cref="Int"/>, <see cref="Float"/> ...); the As... members convert the kind itself and fail otherwise.
/// </summary>
public sealed class Json : IEnumerable<Json>
{
    private OrderedDictionary<string, Json>? members;
    private List<Json>? elements;
    private string? text;
    private long whole;
    private double real;

    public Json()
    {
    }

    public Json(string value)
    {
        Kind = JsonKind.String;
        text = value;
    }

    public Json(int value)
    {
        Kind = JsonKind.Int;
        whole = value;
    }

    public Json(long value)
    {
        Kind = JsonKind.Long;
        whole = value;
    }

    public Json(double value)
    {
        Kind = JsonKind.Double;
        real = value;
    }

    public Json(bool value)
    {
        Kind = JsonKind.Boolean;
        whole = value ? 1 : 0;
    }

    public JsonKind Kind { get; private set; }

    public bool IsObject => Kind == JsonKind.Object;

    public bool IsArray => Kind == JsonKind.Array;

    public bool IsNull => Kind == JsonKind.Null;

    /// <summary>The number of members or elements; 0 for everything else.</summary>
    public int Count => members?.Count ?? elements?.Count ?? 0;

    /// <summary>The member names in their order; none for anything but an object.</summary>
    public IReadOnlyList<string> Names => members is null ? [] : members.Keys;

    /// <summary>The text of the value: digits of a number, True or False, the text itself; a null gives "".</summary>
    public string Text => Kind switch
    {
        JsonKind.String => text!,
        JsonKind.Int or JsonKind.Long => whole.ToString(CultureInfo.InvariantCulture),
        JsonKind.Double => JsonWriter.General(real),
        JsonKind.Boolean => whole != 0 ? "True" : "False",
        JsonKind.Null => "",
        JsonKind.Object => "(object)",
        JsonKind.Array => "(array)",
        _ => "(empty)",
    };

    /// <summary>The whole number in the value's text.</summary>
    public int Int => Kind == JsonKind.Int ? (int)whole : int.Parse(Text, NumberStyles.Integer, CultureInfo.InvariantCulture);

    /// <summary>The whole number in the value's text.</summary>
    public long Long =>
        Kind is JsonKind.Int or JsonKind.Long ? whole : long.Parse(Text, NumberStyles.Integer, CultureInfo.InvariantCulture);

    /// <summary>The number in the value's text.</summary>
    public double Double => Kind switch
    {
        JsonKind.Double => real,
        JsonKind.Int or JsonKind.Long => whole,
        _ => double.Parse(Text, NumberStyles.Float, CultureInfo.InvariantCulture),
    };

    /// <summary>The number in the value's text, in single precision.</summary>
    public float Float =>
        Kind is JsonKind.Int or JsonKind.Long ? whole : float.Parse(Text, NumberStyles.Float, CultureInfo.InvariantCulture);

    public long AsLong => Kind is JsonKind.Int or JsonKind.Long ? whole : throw Mismatch(JsonKind.Long);

    public double AsDouble => Kind == JsonKind.Double ? real : throw Mismatch(JsonKind.Double);

    public string AsText => Kind == JsonKind.String ? text! : throw Mismatch(JsonKind.String);

    public bool AsFlag => Kind == JsonKind.Boolean ? whole != 0 : throw Mismatch(JsonKind.Boolean);

    internal OrderedDictionary<string, Json>? Members => members;

    internal List<Json>? Elements => elements;

    /// <summary>A member by name. Reading one that isn't there fails; setting one keeps its place or adds it last.</summary>
    [AllowNull]
    public Json this[string name]
    {
        get => members is not null && members.TryGetValue(name, out Json? value)
            ? value
            : throw new KeyNotFoundException($"no member \"{name}\"");
        set
        {
            if (Kind == JsonKind.Empty)
            {
                Kind = JsonKind.Object;
                members = [];
            }

            (members ?? throw Mismatch(JsonKind.Object))[name] = value ?? Null();
        }
    }

    /// <summary>An element, or a member of an object, by position.</summary>
    [AllowNull]
    public Json this[int index]
    {
        get => members is not null ? members.GetAt(index).Value : (elements ?? throw Mismatch(JsonKind.Array))[index];
        set
        {
            if (members is not null)
            {
                members.SetAt(index, value ?? Null());
            }
            else
            {
                (elements ?? throw Mismatch(JsonKind.Array))[index] = value ?? Null();
            }
        }
    }

    public static implicit operator Json(string value) => new(value);

    public static implicit operator Json(int value) => new(value);

    public static implicit operator Json(long value) => new(value);

    public static implicit operator Json(double value) => new(value);

    public static implicit operator Json(float value) => new((double)value);

    public static implicit operator Json(bool value) => new(value);

    public static Json Null() => new() { Kind = JsonKind.Null };

    /// <summary>An object that stays one while it has no members.</summary>
    public static Json Object() => new() { Kind = JsonKind.Object, members = [] };

    /// <summary>An array that stays one while it has no elements.</summary>
    public static Json Array() => new() { Kind = JsonKind.Array, elements = [] };

    public static Json Array(IEnumerable<Json> values) => new() { Kind = JsonKind.Array, elements = [.. values] };

    /// <summary>Reads a document; fails with a <see cref="FormatException"/> that says where.</summary>
    public static Json Parse(string document) => new JsonReader(document).Read();

    public static bool TryParse(string? document, [NotNullWhen(true)] out Json? value)
    {
        try
        {
            value = document is null ? null : Parse(document);
        }
        catch (FormatException)
        {
            value = null;
        }

        return value is not null;
    }

    public bool Has(string name) => members is not null && members.ContainsKey(name);

    /// <summary>A member, or null when the value has none of that name (or is no object at all).</summary>
    public Json? Find(string name) => members is not null && members.TryGetValue(name, out Json? value) ? value : null;

    /// <summary>Follows a path of names; null where it breaks off.</summary>
    public Json? Find(params ReadOnlySpan<string> path)
    {
        Json? at = this;
        foreach (string name in path)
        {
            at = at?.Find(name);
        }

        return at;
    }

    /// <summary>The text of a member, or the given one when it isn't there or is null.</summary>
    public string TextOf(string name, string otherwise = "") => Find(name) is { IsNull: false } value ? value.Text : otherwise;

    /// <summary>The whole number of a member, or the given one when there is none to be read.</summary>
    public int IntOf(string name, int otherwise = 0) =>
        Find(name) is { } value
            && int.TryParse(value.Text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int number) ? number : otherwise;

    /// <summary>Like <see cref="IntOf"/>, for numbers beyond 32 bits.</summary>
    public long LongOf(string name) =>
        long.TryParse(TextOf(name), NumberStyles.Integer, CultureInfo.InvariantCulture, out long number) ? number : 0;

    /// <summary>Is this text a member name of the object, or an element of the array?</summary>
    public bool Contains(string value)
    {
        if (members is not null)
        {
            return members.ContainsKey(value);
        }

        if (elements is not null)
        {
            foreach (Json element in elements)
            {
                if (element.Kind is not (JsonKind.Object or JsonKind.Array) && element.Text == value)
                {
                    return true;
                }
            }
        }

        return false;
    }

    public string NameAt(int index) => (members ?? throw Mismatch(JsonKind.Object)).GetAt(index).Key;

    public void Add(Json? value)
    {
        if (Kind == JsonKind.Empty)
        {
            Kind = JsonKind.Array;
            elements = [];
        }

        (elements ?? throw Mismatch(JsonKind.Array)).Add(value ?? Null());
    }

    /// <summary>Lets an object initializer write members: <c>new Json { { "command", "init" } }</c>.</summary>
    public void Add(string name, Json? value) => this[name] = value;

    public bool Remove(string name) => members is not null && members.Remove(name);

    public void Clear()
    {
        members?.Clear();
        elements?.Clear();
    }

    /// <summary>A deep copy that shares nothing with this value.</summary>
    public Json Clone()
    {
        var copy = new Json { Kind = Kind, text = text, whole = whole, real = real };
        if (members is not null)
        {
            copy.members = new OrderedDictionary<string, Json>(members.Count);
            foreach ((string name, Json value) in members)
            {
                copy.members.Add(name, value.Clone());
            }
        }
        else if (elements is not null)
        {
            copy.elements = new List<Json>(elements.Count);
            foreach (Json element in elements)
            {
                copy.elements.Add(element.Clone());
            }
        }

        return copy;
    }

    /// <summary>The compact text form in which messages are signed and sent.</summary>
    public string Write() => JsonWriter.Write(this);

    public override string ToString() => Write();

    /// <summary>The values of the members or elements, in order.</summary>
    public IEnumerator<Json> GetEnumerator()
    {
        if (members is not null)
        {
            return members.Values.GetEnumerator();
        }

        return elements is not null ? elements.GetEnumerator() : Enumerable.Empty<Json>().GetEnumerator();
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private InvalidOperationException Mismatch(JsonKind wanted) => new($"a value of kind {Kind} is no {wanted}");
}
