/*
 * Escapes a text for a JavaScript string literal in one pass over its characters, optionally with
 * the double quotes around it.
 */
using System.Text;

namespace Murvel.Client.Interface;

/// <summary>Makes a text fit for a script in a page.</summary>
public static class JavaScriptText
{
    public static string JavaScriptStringEncode(string? value, bool addDoubleQuotes)
    {
        var script = new StringBuilder();
        // Null counts as empty, which gives a pair of quotes if they are asked for.
        foreach (var letter in value ?? "")
        {
            _ = letter switch
            {
                '\b' => script.Append("\\b"),
                '\t' => script.Append("\\t"),
                '\n' => script.Append("\\n"),
                '\f' => script.Append("\\f"),
                '\r' => script.Append("\\r"),
                '"' or '\\' => script.Append('\\').Append(letter),
                < ' ' or '\'' or '<' or '>' => script.Append($"\\u{(int)letter:x4}"),
                _ => script.Append(letter),
            };
        }

        return addDoubleQuotes ? $"\"{script}\"" : script.ToString();
    }
}
