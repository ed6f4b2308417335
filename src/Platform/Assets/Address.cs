/*
 * Splits the text of an asset address into a path and its arguments, and writes them back with
 * uniform spacing. Instances come from Parse, which cuts the path off at the first bracket and
 * lets Split divide the rest at commas outside inner brackets. Values stay plain text, so an
 * argument that is itself an address has to be parsed again by whoever needs its parts.
 */
using System.Text;

namespace Murvel.Platform.Assets;

/// <summary>
/// The name by which an asset is found: a path, and for recipes and templates with parameters their arguments, as in
/// <c>mesh/rock(seed=3, size=1.5)</c>. Arguments may be addresses themselves.
/// </summary>
public sealed class Address
{
    private Address(string path, IReadOnlyList<AddressArgument> arguments)
    {
        Path = path;
        Arguments = arguments;
    }

    public string Path { get; }

    public IReadOnlyList<AddressArgument> Arguments { get; }

    /// <summary>Throws a <see cref="FormatException"/> on unbalanced brackets.</summary>
    public static Address Parse(string text)
    {
        text = text.Trim();
        var open = text.IndexOf('(');
        if (open < 0)
            return text.Contains(')') ? throw Unbalanced(text) : new Address(text, []);
        // A bracket was found, so the text has a last character to look at.
        if (text[^1] != ')')
            throw Unbalanced(text);
        var arguments = new List<AddressArgument>();
        foreach (var part in Split(text, open + 1, text.Length - 1))
        {
            var sign = part.IndexOf('=');
            var bracket = part.IndexOf('(');
            // An equals sign behind a bracket belongs to an inner address: 'rock(seed=3)' is one
            // unnamed value, while 'shape=rock(seed=3)' is cut at its first sign into 'shape' and
            // 'rock(seed=3)'.
            arguments.Add(sign < 0 || (bracket >= 0 && bracket < sign)
                ? new AddressArgument(null, part)
                : new AddressArgument(part[..sign].Trim(), part[(sign + 1)..].Trim()));
        }
        return new Address(text[..open].Trim(), arguments);
    }

    public override string ToString()
    {
        if (Arguments.Count == 0)
            return Path;
        var text = new StringBuilder(Path).Append('(');
        foreach (var argument in Arguments)
        {
            if (text[^1] != '(')
                text.Append(", ");
            if (argument.Name is not null)
                text.Append(argument.Name).Append('=');
            text.Append(argument.Value);
        }
        return text.Append(')').ToString();
    }

    private static IEnumerable<string> Split(string text, int from, int to)
    {
        var depth = 0;
        var start = from;
        for (var i = from; i < to; i++)
        {
            switch (text[i])
            {
                case '(':
                    depth++;
                    break;
                // The guard lowers the depth at each closing bracket, even when it doesn't match.
                // In 'a(b)(c)' the first one takes it to -1, which throws although the brackets
                // balance in number.
                case ')' when --depth < 0:
                    throw Unbalanced(text);
                case ',' when depth == 0:
                    yield return text[start..i].Trim();
                    start = i + 1;
                    break;
            }
        }
        if (depth != 0)
            throw Unbalanced(text);
        // An empty last piece is dropped, so 'a()' has no arguments and 'a(1,)' has one. An empty
        // piece before a comma is kept, because it holds a place: 'a(,1)' has two.
        if (text[start..to].Trim() is { Length: > 0 } last)
            yield return last;
    }

    private static FormatException Unbalanced(string text) => new($"unbalanced brackets in '{text}'");
}
