using System.Text;

namespace Murvel.Client.Core;

/// <summary>Gives Arabic letters the forms in which they join their neighbours, as the drawing of texts doesn't.</summary>
public static class ArabicLetters
{
    private const char Tatweel = '\u0640';
    private const char Lam = '\u0644';

    /// <summary>How many joined forms the letters from U+0621 on have: one (stands alone), two (joins the one before) or four.</summary>
    private const string FormCounts = "12222424244444222244444444" + "000000" + "4444444224";

    /// <summary>Offsets of a letter's forms; a letter without the last two ends a joined group.</summary>
    private const int Isolated = 0, Final = 1, Initial = 2, Medial = 3;

    private static readonly char[] FirstForms = CreateFirstForms();

    public static string Join(string text)
    {
        var joined = new StringBuilder(text.Length);
        var afterJoin = false;
        for (var i = 0; i < text.Length; i++)
        {
            var letter = text[i];
            if (IsMark(letter))
            {
                joined.Append(letter);
                continue;
            }

            if (letter == Lam && i + 1 < text.Length && LamAlef(text[i + 1]) is { } ligature)
            {
                joined.Append((char)(ligature + (afterJoin ? Final : Isolated)));
                afterJoin = false;
                i++;
                continue;
            }

            var beforeJoin = JoinsNext(letter) && JoinsPrevious(Next(text, i));
            joined.Append(Form(letter, afterJoin, beforeJoin));
            afterJoin = beforeJoin;
        }

        return joined.ToString();
    }

    public static bool IsMark(char letter) => letter is >= '\u064B' and <= '\u0652';

    private static char Form(char letter, bool joinsPrevious, bool joinsNext)
    {
        if (FormCount(letter) == 0)
            return letter;

        var form = (joinsPrevious, joinsNext) switch
        {
            (true, true) => Medial,
            (false, true) => Initial,
            (true, false) when FormCount(letter) > 1 => Final,
            _ => Isolated,
        };
        return (char)(FirstForms[letter - '\u0621'] + form);
    }

    private static char Next(string text, int index)
    {
        for (index++; index < text.Length; index++)
        {
            if (!IsMark(text[index]))
                return text[index];
        }

        return '\0';
    }

    private static bool JoinsNext(char letter) => letter == Tatweel || FormCount(letter) == 4;

    private static bool JoinsPrevious(char letter) => letter == Tatweel || FormCount(letter) >= 2;

    private static int FormCount(char letter) =>
        letter >= '\u0621' && letter - '\u0621' < FormCounts.Length ? FormCounts[letter - '\u0621'] - '0' : 0;

    /// <summary>The isolated form of lam with an alef, which are written as one.</summary>
    private static char? LamAlef(char alef) => alef switch
    {
        '\u0622' => '\uFEF5',
        '\u0623' => '\uFEF7',
        '\u0625' => '\uFEF9',
        '\u0627' => '\uFEFB',
        _ => null,
    };

    private static char[] CreateFirstForms()
    {
        var forms = new char[FormCounts.Length];
        var next = '\uFE80';
        for (var i = 0; i < forms.Length; i++)
        {
            forms[i] = next;
            next += (char)(FormCounts[i] - '0');
        }

        return forms;
    }
}
