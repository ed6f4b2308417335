using System.Text.RegularExpressions;
using Murvel.Client.Interface;

namespace Murvel.Client.Core;

/// <summary>
/// Puts texts of right-to-left scripts into the order in which their letters are seen. Tags keep enclosing what they enclosed;
/// numbers, placeholders and foreign words stay readable, and so does all that stands between two left-to-right marks.
/// </summary>
public static partial class RightToLeftText
{
    private const string Brackets = "()[]«»";
    private const char LeftToRightMark = '\u200E';
    private const string LiteralStart = "<noparse>";
    private const string LiteralEnd = "</noparse>";

    /// <summary>Whether it has any letter of such a script.</summary>
    public static bool IsIn(ReadOnlySpan<char> text) =>
        text.ContainsAnyInRange('\u0590', '\u08ff') || text.ContainsAnyInRange('\ufb1d', '\ufefc');

    public static string Fix(string text) => string.Join('\n', text.Split('\n').Select(FixLine));

    /// <summary>
    /// Turns a fixed text around for a text component that sets its letters from the right: there lines can break.
    /// </summary>
    public static string Reverse(string text) =>
        string.Join('\n', text.Split('\n').Select(line => string.Concat(Turn(Letter().Matches(line)).Select(TurnLiteral))));

    /// <summary>Between these two tags everything is text, also what looks like a tag.</summary>
    private static string TurnLiteral(string unit)
    {
        if (!unit.StartsWith(LiteralStart, StringComparison.Ordinal) || !unit.EndsWith(LiteralEnd, StringComparison.Ordinal))
            return unit;
        var letters = LiteralLetter().Matches(unit[LiteralStart.Length..^LiteralEnd.Length]).Select(static letter => letter.Value);
        // Turned round, they may spell the end that they had been cleared of.
        return TextHelper.NoParse(string.Concat(letters.Reverse()));
    }

    private static string FixLine(string line) => string.Concat(Turn(Unit().Matches(ArabicLetters.Join(line))).Select(Mirror));

    private static string Mirror(string unit)
    {
        var bracket = unit.Length == 1 ? Brackets.IndexOf(unit[0]) : -1;
        return bracket < 0 ? unit.Trim(LeftToRightMark) : Brackets[bracket ^ 1].ToString();
    }

    private static List<string> Turn(MatchCollection matches)
    {
        var units = matches.Select(match => match.Value).Reverse().ToList();
        var closings = new Stack<int>();
        for (var i = 0; i < units.Count; i++)
        {
            if (units[i].StartsWith("</", StringComparison.Ordinal))
                closings.Push(i);
            else if (closings.TryPeek(out var closing) && IsPair(units[i], units[closing]))
                (units[i], units[closings.Pop()]) = (units[closing], units[i]);
        }

        return units;
    }

    /// <summary>Whether "&lt;color=#fff&gt;" and "&lt;/color&gt;" belong together.</summary>
    private static bool IsPair(string opening, string closing)
    {
        var name = closing[2..^1];
        return opening.Length > name.Length + 1 && opening[0] == '<'
            && string.CompareOrdinal(opening, 1, name, 0, name.Length) == 0
            && !char.IsLetter(opening[name.Length + 1]);
    }

    [GeneratedRegex("<noparse>.*?</noparse>|<[^<>]+>|.[\\u064B-\\u0652]*")]
    private static partial Regex Letter();

    [GeneratedRegex(".[\\u064B-\\u0652]*")]
    private static partial Regex LiteralLetter();

    /// <summary>A tag, marked text, foreign words, a number, range or placeholder with its sign, or a letter with its marks.</summary>
    [GeneratedRegex(
        """
        <[^<>]+>
        |\u200E[^\u200E]+\u200E
        |[A-Za-z\u00C0-\u04FF](?:[^\u0590-\u08FF\uFB1D-\uFEFC<>{}]*[A-Za-z\u00C0-\u04FF0-9])?
        |(?:(?<![^\s(])[+-])?(?:[0-9]|\{[^{}]*\})(?:[.,:/+-]?(?:[0-9]|\{[^{}]*\}))*%?
        |.[\u064B-\u0652]*
        """,
        RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex Unit();
}
