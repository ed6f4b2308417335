/*
 * Turns a tree of dictionaries, lists and plain values into JSON text, gathered in one
 * StringBuilder. Write makes a new writer for each call, so the text and the nesting level belong
 * to that call alone. WriteValue chooses the form by runtime type and recurses through
 * WriteEntries and WriteElements, which raise the level, call StartItem before each item and
 * finish with End. The options decide on line breaks, null entries and escapes.
 */
using System.Collections;
using System.Globalization;
using System.Text;

namespace Murvel.Shared.Serialization;

/// <summary>Writes parsed trees, and plain dictionaries and lists, as JSON text.</summary>
internal sealed class JsonTreeWriter(JsonTextOptions options)
{
    private const char Bullet = '\u2022';

    private readonly StringBuilder _text = new();
    private int _level;

    public static string Write(object? value, JsonTextOptions options)
    {
        var writer = new JsonTreeWriter(options);
        writer.WriteValue(value);
        return writer._text.ToString();
    }

    private void WriteValue(object? value)
    {
        // The order matters: strings and dictionaries are enumerable too, so they must be matched
        // before the general list case.
        switch (value)
        {
            case null:
                _text.Append("null");
                break;
            case string text:
                WriteString(text);
                break;
            case bool flag:
                _text.Append(flag ? "true" : "false");
                break;
            case double or float:
                WriteFraction(Convert.ToDouble(value, CultureInfo.InvariantCulture), (IFormattable)value);
                break;
            case IDictionary<string, object?> node:
                WriteEntries(node);
                break;
            case IDictionary node:
                WriteEntries(node.Keys.Cast<object>().Select(key => KeyValuePair.Create(RawValue.ToText(key), node[key])));
                break;
            case IEnumerable list:
                WriteElements(list);
                break;
            case sbyte or byte or short or ushort or int or uint or long or ulong or decimal:
                _text.Append(CultureInfo.InvariantCulture, $"{value}");
                break;
            default:
                WriteString(RawValue.ToText(value));
                break;
        }
    }

    /// <summary>A whole number keeps its point, so that it is read back as a fraction.</summary>
    private void WriteFraction(double value, IFormattable shortest)
    {
        if (!double.IsFinite(value))
            throw new ArgumentException($"JSON has no number for {value}.");

        // Formats the value in its own type, because a float widened to double would show extra
        // digits: 0.1f gives "0.1", not "0.10000000149011612".
        var text = shortest.ToString("R", CultureInfo.InvariantCulture);
        _text.Append(text);
        // 3.0 is formatted as "3" and needs the suffix, or JsonTreeReader would return an int;
        // "1E+16" already reads as a fraction.
        if (text.AsSpan().IndexOfAny('.', 'E') < 0)
            _text.Append(".0");
    }

    private void WriteEntries(IEnumerable<KeyValuePair<string, object?>> entries)
    {
        var any = false;
        _text.Append('{');
        _level++;
        foreach (var (key, value) in entries)
        {
            // Skipping comes before StartItem, so a left-out entry leaves no comma. Lists keep
            // their nulls, which hold the positions of the other elements.
            if (value is null && options.HasFlag(JsonTextOptions.SkipNulls))
                continue;
            StartItem(ref any);
            WriteString(key);
            _text.Append(options.HasFlag(JsonTextOptions.Indented) ? ": " : ":");
            WriteValue(value);
        }

        End('}', any);
    }

    private void WriteElements(IEnumerable elements)
    {
        var any = false;
        _text.Append('[');
        _level++;
        foreach (var element in elements)
        {
            StartItem(ref any);
            WriteValue(element);
        }

        End(']', any);
    }

    /// <summary>
    /// The flag belongs to one object or array and tells whether an item was already written, which
    /// decides on the comma here and on the closing line break in End.
    /// </summary>
    private void StartItem(ref bool any)
    {
        if (any)
            _text.Append(',');
        any = true;
        BreakLine();
    }

    private void End(char bracket, bool any)
    {
        // Lowered before the break, so that the bracket lines up with the line that opened it. An
        // empty container gets no break and stays "{}" or "[]".
        _level--;
        if (any)
            BreakLine();
        _text.Append(bracket);
    }

    private void BreakLine()
    {
        if (options.HasFlag(JsonTextOptions.Indented))
            _text.Append('\n').Append(' ', _level * 2);
    }

    private void WriteString(string value)
    {
        _text.Append('"');
        for (var i = 0; i < value.Length; i++)
        {
            // Only the pair of carriage return and line feed is written raw; either one alone is
            // still escaped by WriteCharacter.
            if (value[i] == '\r' && i + 1 < value.Length && value[i + 1] == '\n' && options.HasFlag(JsonTextOptions.OpenText))
            {
                _text.Append("\r\n");
                i++;
            }
            else
            {
                WriteCharacter(value[i]);
            }
        }

        _text.Append('"');
    }

    private void WriteCharacter(char c)
    {
        switch (c)
        {
            case '"' or '\\':
                _text.Append('\\').Append(c);
                break;
            case '\n':
                _text.Append("\\n");
                break;
            case '\r':
                _text.Append("\\r");
                break;
            case '\t':
                _text.Append("\\t");
                break;
            case < ' ':
            // The condition covers this label only; control characters are escaped under all
            // options. A character outside the 16-bit range arrives as two halves, each with an
            // escape of its own.
            case > '~' when options.HasFlag(JsonTextOptions.EscapeUnicode):
            case Bullet when options.HasFlag(JsonTextOptions.OpenText):
                _text.Append(CultureInfo.InvariantCulture, $"\\u{(int)c:X4}");
                break;
            default:
                _text.Append(c);
                break;
        }
    }
}
