/*
 * Re-indents JSON text in one pass over its characters, without building a tree, so numbers,
 * escapes and key order stay as written. Indent has the syntax checked first, because its helpers
 * look for a closing quote or the next visible character without testing for the end of the text.
 */
using System.Text;

namespace Murvel.Shared.Serialization;

/// <summary>Lays out existing JSON text anew: one entry a line, every value exactly as it stood.</summary>
internal static class JsonIndenter
{
    public static string Indent(string json)
    {
        JSONUtil.ValidateSyntax(json);
        var text = new StringBuilder(json.Length * 2);
        var level = 0;
        for (var i = 0; i < json.Length; i++)
        {
            var c = json[i];
            switch (c)
            {
                case '"':
                    var end = EndOfString(json, i);
                    text.Append(json, i, end - i);
                    // The loop's own step then lands just after the closing quote.
                    i = end - 1;
                    break;
                case '{' or '[':
                    text.Append(c);
                    var next = SkipSpace(json, i + 1);
                    // An empty pair stays together and leaves the level alone, so "[ ]" becomes
                    // "[]".
                    if (json[next] is '}' or ']')
                    {
                        text.Append(json[next]);
                        i = next;
                        break;
                    }

                    BreakLine(text, ++level);
                    break;
                case '}' or ']':
                    BreakLine(text, --level);
                    text.Append(c);
                    break;
                case ',':
                    text.Append(c);
                    BreakLine(text, level);
                    break;
                case ':':
                    text.Append(": ");
                    break;
                // Whitespace between tokens matches no case and is dropped.
                case > ' ':
                    text.Append(c);
                    break;
            }
        }

        return text.ToString();
    }

    private static void BreakLine(StringBuilder text, int level) => text.Append('\n').Append(' ', level * 2);

    private static int SkipSpace(string json, int index)
    {
        while (json[index] <= ' ')
            index++;
        return index;
    }

    private static int EndOfString(string json, int quote)
    {
        var index = quote + 1;
        // A backslash is passed together with the character after it, so an escaped quote does not
        // end the string.
        while (json[index] != '"')
            index += json[index] == '\\' ? 2 : 1;
        return index + 1;
    }
}
