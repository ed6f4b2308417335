namespace Murvel.Shared.AbFilters;

/// <summary>The kinds of word in a filter. Messages name them.</summary>
public enum LexemType
{
    None = -1,
    LBracket,
    RBracket,
    Identifier,
    IntNumber,
    DoubleNumber,
    String,
    Date,
    Array,
    Range,
    Version,
    And,
    Not,
    Or,
    Equality,
    Greater,
    Less,
    GreaterOrEqual,
    LessOrEqual,
    LSquared,
    RSquared,
    Colon,
    Comma,
}
