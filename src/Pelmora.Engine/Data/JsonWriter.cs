using System.Globalization;
using System.Text;

namespace Pelmora.Engine;

/// <summary>Writes documents character for character as the servers verify them: compact and printable ASCII only.</summary>
internal static class JsonWriter
{
    public static string Write(Json value)
    {
        var target = new StringBuilder();
        Write(target, value);
        return target.ToString();
    }

    /// <summary>A number in its shortest general form of up to 15 significant digits, without an added ".0".</summary>
    public static string General(double value) => value == 0 ? "0" : value.ToString("G15", CultureInfo.InvariantCulture);

    private static void Write(StringBuilder target, Json value)
    {
        switch (value.Kind)
        {
            case JsonKind.Object:
                WriteObject(target, value);
                break;
            case JsonKind.Array:
                WriteArray(target, value);
                break;
            case JsonKind.String:
                WriteText(target, value.AsText);
                break;
            case JsonKind.Int or JsonKind.Long:
                target.Append(CultureInfo.InvariantCulture, $"{value.AsLong}");
                break;
            case JsonKind.Double:
                WriteDouble(target, value.AsDouble);
                break;
            case JsonKind.Boolean:
                target.Append(value.AsFlag ? "true" : "false");
                break;
            case JsonKind.Null:
                target.Append("null");
                break;
            default:
                target.Append("{}");
                break;
        }
    }

    private static void WriteObject(StringBuilder target, Json value)
    {
        target.Append('{');
        bool first = true;
        foreach ((string name, Json member) in value.Members!)
        {
            if (!first)
            {
                target.Append(',');
            }

            first = false;
            WriteText(target, name);
            target.Append(':');
            Write(target, member);
        }

        target.Append('}');
    }

    private static void WriteArray(StringBuilder target, Json value)
    {
        target.Append('[');
        bool first = true;
        foreach (Json element in value.Elements!)
        {
            // Elements that were never given a value are left out.
            if (element.Kind == JsonKind.Empty)
            {
                continue;
            }

            if (!first)
            {
                target.Append(',');
            }

            first = false;
            Write(target, element);
        }

        target.Append(']');
    }

    private static void WriteDouble(StringBuilder target, double value)
    {
        if (!double.IsFinite(value))
        {
            target.Append("null");
            return;
        }

        string digits = General(value);
        target.Append(digits);
        if (digits.AsSpan().IndexOfAny('.', 'E') < 0)
        {
            target.Append(".0");
        }
    }

    private static void WriteText(StringBuilder target, string text)
    {
        target.Append('"');
        foreach (char unit in text)
        {
            switch (unit)
            {
                case '"':
                    target.Append("\\\"");
                    break;
                case '\\':
                    target.Append("\\\\");
                    break;
                case '\b':
                    target.Append("\\b");
                    break;
                case '\t':
                    target.Append("\\t");
                    break;
                case '\n':
                    target.Append("\\n");
                    break;
                case '\f':
                    target.Append("\\f");
                    break;
                case '\r':
                    target.Append("\\r");
                    break;
                case < ' ' or > '~':
                    target.Append("\\u").Append(((int)unit).ToString("X4", CultureInfo.InvariantCulture));
                    break;
                default:
                    target.Append(unit);
                    break;
            }
        }

        target.Append('"');
    }
}
