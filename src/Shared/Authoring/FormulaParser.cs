/*
 * Turns the text of a formula into nested delegates that can be run with many scopes. Parse reads
 * a bare formula and ParseText a text with ${ } in it; both go down from ReadChoice through
 * ReadLevel, ReadSigned and ReadSteps to ReadOperand, which returns to ReadChoice for brackets,
 * lists and arguments. They share the position _at, so the order of the reads is the grammar.
 * Wrong syntax throws while reading, whereas variables are looked up only when the delegate runs.
 */
using System.Globalization;
using Murvel.Shared.Serialization;
using static Murvel.Shared.Authoring.FormulaValues;

namespace Murvel.Shared.Authoring;

/// <summary>A formula, ready to give its value.</summary>
internal delegate object? Formula(Scope scope);

/// <summary>Reads the formulas of families; <c>content/design/README.md</c> tells their language.</summary>
internal sealed class FormulaParser
{
    /// <summary>The operators between two values, the loosest first.</summary>
    private static readonly string[][] Levels = [["??"], ["||"], ["&&"], ["==", "!="], ["<=", ">=", "<", ">"], [".."], ["+", "-"], ["*", "/", "%"]];

    private readonly string _text;
    /// <summary>
    /// Peek, Sees and Take move this past blanks even when the sign they look for isn't there.
    /// </summary>
    private int _at;

    private FormulaParser(string text) => _text = text;

    /// <exception cref="FormatException">The text is no formula.</exception>
    public static Formula Parse(string text)
    {
        var parser = new FormulaParser(text);
        var formula = parser.ReadChoice();
        // Without this check, "1 2" would count as 1 and the rest would be dropped.
        return parser.Peek() == '\0' ? formula : throw parser.Expected("an operator");
    }

    /// <summary>A text with formulas in it. One that is nothing but a formula gives that formula's value, of whatever kind.</summary>
    public static Formula ParseText(string text)
    {
        var parser = new FormulaParser(text);
        var parts = new List<Formula>();
        while (parser._at < text.Length)
            parts.Add(parser.ReadTextPart());
        // "${n}" alone keeps a number or list as it is, while "Lv ${n}" becomes text.
        return parts is [var only] ? only : scope => string.Concat(parts.Select(part => ToText(part(scope))));
    }

    private Formula ReadTextPart()
    {
        var start = _text.IndexOf("${", _at, StringComparison.Ordinal);
        if (start == _at)
        {
            _at += 2;
            var formula = ReadChoice();
            Expect("}");
            return formula;
        }

        // No blanks are skipped here, so the spaces around a formula stay in the text.
        var plain = start < 0 ? _text[_at..] : _text[_at..start];
        _at += plain.Length;
        return _ => plain;
    }

    private Formula ReadChoice()
    {
        var condition = ReadLevel(0);
        // ReadLevel has already taken any ??, so a ? found here begins a choice. Both branches are
        // read, but only the chosen one runs.
        if (!Take("?"))
            return condition;

        var yes = ReadChoice();
        Expect(":");
        var no = ReadChoice();
        return scope => IsTrue(condition(scope)) ? yes(scope) : no(scope);
    }

    private Formula ReadLevel(int level)
    {
        if (level == Levels.Length)
            return ReadSigned();

        var formula = ReadLevel(level + 1);
        // Signs are tried in the order of their level, so <= must precede <, which would leave the
        // = behind. The loop groups from the left: 7 - 2 - 1 is (7 - 2) - 1.
        while (Array.Find(Levels[level], Take) is { } sign)
            formula = Join(sign, formula, ReadLevel(level + 1));
        return formula;
    }

    /// <summary>
    /// The first three run their right side only if the left one doesn't settle the result: n == 0
    /// || 6 / n &gt; 1 does not divide when n is 0.
    /// </summary>
    private static Formula Join(string sign, Formula left, Formula right) => sign switch
    {
        "??" => scope => left(scope) ?? right(scope),
        "||" => scope => IsTrue(left(scope)) || IsTrue(right(scope)),
        "&&" => scope => IsTrue(left(scope)) && IsTrue(right(scope)),
        _ => scope => Apply(sign, left(scope), right(scope)),
    };

    private Formula ReadSigned()
    {
        // The sign covers a whole power: -2^2 is read as 0 - (2^2).
        if (Take("-"))
            return Join("-", _ => 0, ReadSigned());
        if (Take("!"))
        {
            var negated = ReadSigned();
            return scope => !IsTrue(negated(scope));
        }

        var formula = ReadSteps();
        // The right side comes from ReadSigned, which groups from the right and allows a sign:
        // 2^3^2 is 2^(3^2), and 2^-1 can be read.
        return Take("^") ? Join("^", formula, ReadSigned()) : formula;
    }

    private Formula ReadSteps()
    {
        var formula = ReadOperand();
        while (true)
        {
            // The delegates below need a variable of their own: formula is assigned again, and one
            // that captured it would call itself without end.
            var owner = formula;
            if (Take("["))
            {
                var index = ReadChoice();
                Expect("]");
                formula = scope => Index(owner(scope), index(scope));
            }
            else if (!Sees("..") && Take("."))
            {
                // Two dots are left for ReadLevel, so a..b isn't read as a field of a.
                var field = ReadName();
                formula = scope => Index(owner(scope), field);
            }
            else
            {
                return formula;
            }
        }
    }

    private Formula ReadOperand()
    {
        if (Take("("))
        {
            var inner = ReadChoice();
            Expect(")");
            return inner;
        }

        if (Take("["))
        {
            var elements = ReadList("]");
            // Made anew on each run, so no two rows share the list.
            return scope => new RawList(elements.Select(element => element(scope)));
        }

        if (Take("'"))
        {
            // The text ends at the next quote, as there is no escape for one, and blanks behind
            // the opening quote belong to it.
            var text = ReadWhile(c => c != '\'');
            Expect("'");
            return _ => text;
        }

        return char.IsAsciiDigit(Peek()) ? ReadNumber() : ReadWord();
    }

    private Formula ReadNumber()
    {
        var digits = ReadWhile(char.IsAsciiDigit);
        // In 1..3 the number must stop after the 1; in 1.5 it goes on past the dot.
        if (!Sees("..") && Take("."))
            digits += "." + ReadWhile(char.IsAsciiDigit);
        var number = FromNumber(double.Parse(digits, CultureInfo.InvariantCulture));
        return _ => number;
    }

    private Formula ReadWord()
    {
        var name = ReadName();
        if (Take("("))
        {
            var arguments = ReadList(")");
            return scope => Call(name, [.. arguments.Select(argument => argument(scope))]);
        }

        return name switch
        {
            "true" => _ => true,
            "false" => _ => false,
            "null" => _ => null,
            _ => scope => scope.Get(name),
        };
    }

    private List<Formula> ReadList(string end)
    {
        var elements = new List<Formula>();
        while (!Take(end))
        {
            // A comma calls for another element, so [] and [1, 2] can be read but [1, ] throws.
            if (elements.Count > 0)
                Expect(",");
            elements.Add(ReadChoice());
        }

        return elements;
    }

    private string ReadName()
    {
        // Called only to skip blanks, at which ReadWhile would stop with an empty name.
        Peek();
        return ReadWhile(c => char.IsAsciiLetterOrDigit(c) || c == '_') is { Length: > 0 } name ? name : throw Expected("a value");
    }

    private string ReadWhile(Func<char, bool> belongs)
    {
        var start = _at;
        while (_at < _text.Length && belongs(_text[_at]))
            _at++;
        return _text[start.._at];
    }

    /// <summary>The next character that isn't blank.</summary>
    private char Peek()
    {
        ReadWhile(char.IsWhiteSpace);
        return _at < _text.Length ? _text[_at] : '\0';
    }

    /// <summary>
    /// Peek must run first, since it moves _at to where the span begins. The '\0' that it gives at
    /// the end of the text fits no sign.
    /// </summary>
    private bool Sees(string sign) => Peek() == sign[0] && _text.AsSpan(_at).StartsWith(sign, StringComparison.Ordinal);

    private bool Take(string sign)
    {
        if (!Sees(sign))
            return false;
        _at += sign.Length;
        return true;
    }

    private void Expect(string sign)
    {
        if (!Take(sign))
            throw Expected($"'{sign}'");
    }

    private FormatException Expected(string what) => new($"expected {what} after '{_text[.._at]}'");
}
