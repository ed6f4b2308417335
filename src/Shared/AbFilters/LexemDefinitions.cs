using System.Text.RegularExpressions;

namespace Murvel.Shared.AbFilters;

/// <summary>What the words of a filter look like. The first that fits is taken, so the order is part of the language.</summary>
public static class LexemDefinitions
{
    public static readonly (string Text, LexemType Type)[] Statics =
    [
        ("AND", LexemType.And),
        ("NOT", LexemType.Not),
        ("OR", LexemType.Or),
        (">=", LexemType.GreaterOrEqual),
        ("<=", LexemType.LessOrEqual),
        ("=", LexemType.Equality),
        (">", LexemType.Greater),
        ("<", LexemType.Less),
        (":", LexemType.Colon),
        (",", LexemType.Comma),
        ("(", LexemType.LBracket),
        (")", LexemType.RBracket),
        ("[", LexemType.LSquared),
        ("]", LexemType.RSquared),
    ];

    public static readonly (Regex Pattern, LexemType Type)[] Dynamics =
    [
        (At("'[a-zA-Z_][a-zA-Z0-9_]*'"), LexemType.String),
        (At("[a-zA-Z_][a-zA-Z0-9_]*"), LexemType.Identifier),
        (At(@"\d{2}-\d{2}-\d{4}"), LexemType.Date),
        (At(@"\d*\.\d*\.\d*"), LexemType.Version),
        (At(@"[-+]?\d*\.\d*"), LexemType.DoubleNumber),
        (At("(0|[1-9][0-9]*)"), LexemType.IntNumber),
    ];

    // Fits only where the search begins.
    private static Regex At(string pattern) => new(@"\G" + pattern, RegexOptions.CultureInvariant);
}
