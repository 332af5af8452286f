using System.Globalization;
using System.Text;

namespace Pelmora.Engine;

/// <summary>Reads documents, comments and single quotes included. Rejects what is nested too deeply.</summary>
internal sealed class JsonReader(string source)
{
    private const int DeepestLevel = 200;

    private int at;
    private int level;

    public Json Read()
    {
        if (source.Length > 0 && source[0] == '\uFEFF')
        {
            at = 1;
        }

        Json value = Value();
        SkipBlanks();
        return at == source.Length ? value : throw Wrong("something follows the document");
    }

    private Json Value()
    {
        SkipBlanks();
        if (at == source.Length)
        {
            throw Wrong("the document ends early");
        }

        switch (source[at])
        {
            case '{':
                return ReadObject();
            case '[':
                return ReadArray();
            case '"' or '\'':
                return new Json(ReadText());
            case '-' or (>= '0' and <= '9'):
                return Number();
            default:
                return Word();
        }
    }

    private Json ReadObject()
    {
        Enter();
        var value = Json.Object();
        if (Next() == '}')
        {
            return Leave(value);
        }

        while (true)
        {
            if (Next() is not ('"' or '\''))
            {
                throw Wrong("a member name is missing");
            }

            string name = ReadText();
            Expect(':');
            value[name] = Value();
            char next = Next();
            if (next == '}')
            {
                return Leave(value);
            }

            if (next != ',')
            {
                throw Wrong("a comma or brace is missing");
            }

            at++;
        }
    }

    private Json ReadArray()
    {
        Enter();
        var value = Json.Array();
        if (Next() == ']')
        {
            return Leave(value);
        }

        while (true)
        {
            value.Add(Value());
            char next = Next();
            if (next == ']')
            {
                return Leave(value);
            }

            if (next != ',')
            {
                throw Wrong("a comma or bracket is missing");
            }

            at++;
        }
    }

    private void Enter()
    {
        at++;
        if (++level > DeepestLevel)
        {
            throw Wrong("the document is nested too deeply");
        }
    }

    private Json Leave(Json value)
    {
        at++;
        level--;
        return value;
    }

    private char Next()
    {
        SkipBlanks();
        return at < source.Length ? source[at] : throw Wrong("the document ends early");
    }

    private void Expect(char wanted)
    {
        if (Next() != wanted)
        {
            throw Wrong($"'{wanted}' is missing");
        }

        at++;
    }

    private Json Number()
    {
        int start = at;
        bool real = false;
        while (at < source.Length && source[at] is (>= '0' and <= '9') or '-' or '+' or '.' or 'e' or 'E')
        {
            real |= source[at] is '.' or 'e' or 'E';
            at++;
        }

        ReadOnlySpan<char> digits = source.AsSpan(start, at - start);
        if (!real && long.TryParse(digits, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out long whole))
        {
            return whole is >= int.MinValue and <= int.MaxValue ? new Json((int)whole) : new Json(whole);
        }

        return double.TryParse(digits, NumberStyles.Float, CultureInfo.InvariantCulture, out double value)
            ? new Json(value)
            : throw Wrong("this is no number");
    }

    private Json Word()
    {
        int start = at;
        while (at < source.Length && char.IsAsciiLetter(source[at]))
        {
            at++;
        }

        return source.AsSpan(start, at - start) switch
        {
            "true" => new Json(true),
            "false" => new Json(false),
            "null" => Json.Null(),
            _ => throw Wrong("no value begins like this"),
        };
    }

    private string ReadText()
    {
        char quote = source[at++];
        int start = at;
        while (at < source.Length && source[at] != quote && source[at] != '\\')
        {
            at++;
        }

        if (at < source.Length && source[at] == quote)
        {
            return source[start..at++];
        }

        var text = new StringBuilder(source, start, at - start, Math.Max(16, (at - start) * 2));
        while (at < source.Length)
        {
            char unit = source[at++];
            if (unit == quote)
            {
                return text.ToString();
            }

            text.Append(unit == '\\' ? Escaped() : unit);
        }

        throw Wrong("a text has no end");
    }

    private char Escaped()
    {
        if (at == source.Length)
        {
            throw Wrong("a text has no end");
        }

        char unit = source[at++];
        switch (unit)
        {
            case 'b':
                return '\b';
            case 't':
                return '\t';
            case 'n':
                return '\n';
            case 'f':
                return '\f';
            case 'r':
                return '\r';
            case 'u':
                if (at + 4 <= source.Length
                    && ushort.TryParse(source.AsSpan(at, 4), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out ushort code))
                {
                    at += 4;
                    return (char)code;
                }

                throw Wrong("a letter's code is damaged");
            case '"' or '\'' or '\\' or '/':
                return unit;
            default:
                throw Wrong("no such escape");
        }
    }

    private void SkipBlanks()
    {
        while (at < source.Length)
        {
            char unit = source[at];
            if (unit is ' ' or '\t' or '\n' or '\r')
            {
                at++;
            }
            else if (unit == '/' && at + 1 < source.Length && source[at + 1] is '/' or '*')
            {
                bool line = source[at + 1] == '/';
                int end = source.IndexOf(line ? "\n" : "*/", at + 2, StringComparison.Ordinal);
                if (end < 0 && !line)
                {
                    throw Wrong("a comment has no end");
                }

                at = end < 0 ? source.Length : end + (line ? 1 : 2);
            }
            else
            {
                return;
            }
        }
    }

    private FormatException Wrong(string what) => new($"{what} (at {at})");
}
