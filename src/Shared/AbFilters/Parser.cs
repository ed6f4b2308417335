/*
 * Works by recursive descent over a copy of the lexer's words, with _currentLexemId as the one
 * position that the methods share. Parse starts at the loosest operator; ParseBinary descends to
 * ParseUnary, which handles NOT and brackets and hands an identifier to ParseComparison, whose
 * right side comes from ParseValue. A method expects Current to be its first word and leaves it
 * behind its last one, unless the text ends there. Words that don't fit end in a FormatException
 * that names the position.
 */
using System.Runtime.CompilerServices;

namespace Murvel.Shared.AbFilters;

/// <summary>
/// Builds the tree of a filter. AND binds tighter than OR, and NOT only what follows it. What stands behind the first
/// whole expression is ignored, and so is a missing ")" at the end.
/// </summary>
public sealed class Parser
{
    private const ComparisonOperation GreaterOrEqual = ComparisonOperation.Greater | ComparisonOperation.Equals;
    private const ComparisonOperation LessOrEqual = ComparisonOperation.Less | ComparisonOperation.Equals;

    /// <summary>
    /// Current when the text has no words. -1 minus -1 puts Start at 0, so the error for an empty
    /// filter says pos=0.
    /// </summary>
    private static readonly Lexem _emptyLexem = new(LexemType.None, null, -1, -1);

    // By priority, the loosest first.
    private static readonly (LexemType Type, Func<BaseNode, BaseNode, BaseNode> Create)[] _binOperations =
    [
        (LexemType.Or, (left, right) => new OrOperationNode(left, right)),
        (LexemType.And, (left, right) => new AndOperationNode(left, right)),
    ];

    /// <summary>
    /// Also decides what counts as a comparison: ParseComparison refuses a word that has no entry
    /// here.
    /// </summary>
    private static readonly Dictionary<LexemType, ComparisonOperation> _comparisonMap = new()
    {
        [LexemType.Equality] = ComparisonOperation.Equals,
        [LexemType.Greater] = ComparisonOperation.Greater,
        [LexemType.Less] = ComparisonOperation.Less,
        [LexemType.GreaterOrEqual] = GreaterOrEqual,
        [LexemType.LessOrEqual] = LessOrEqual,
    };

    private readonly List<Lexem> _lexems;
    private int _currentLexemId;
    /// <summary>
    /// Kept after the first success, so a further Parse returns the same tree instead of reading on
    /// from the end.
    /// </summary>
    private BaseNode? _root;

    public Parser(Lexer lexer) => _lexems = [.. lexer.Lexems];

    private Lexem Current => _lexems.Count == 0 ? _emptyLexem : _lexems[_currentLexemId];

    private bool IsLast => _currentLexemId >= _lexems.Count - 1;

    /// <exception cref="FormatException">The text is no filter.</exception>
    public BaseNode Parse() => _root ??= ParseBinary(0);

    private BaseNode ParseBinary(int priority)
    {
        if (priority == _binOperations.Length)
            return ParseUnary();

        var node = ParseBinary(priority + 1);
        // In a=1 OR b=2 AND c=3, level 0 reads a=1, and its right side at level 1 takes b=2 AND
        // c=3 whole. Equal operators group from the left: a OR b OR c becomes (a OR b) OR c.
        while (Current.Type == _binOperations[priority].Type)
        {
            Next();
            node = _binOperations[priority].Create(node, ParseBinary(priority + 1));
        }

        return node;
    }

    private BaseNode ParseUnary()
    {
        // Nested NOTs and brackets recurse through here. This throws an exception that can be
        // caught, while a stack overflow would end the process.
        RuntimeHelpers.EnsureSufficientExecutionStack();
        switch (Current.Type)
        {
            // Next doesn't leave the last word, so without the IsLast check a NOT at the end would
            // be read again and again; the same holds for "(".
            case LexemType.Not when !IsLast:
                Next();
                return new NotOperationNode(ParseUnary());
            case LexemType.LBracket when !IsLast:
                Next();
                var node = ParseBinary(0);
                Next();
                return node;
            case LexemType.Identifier:
                return ParseComparison();
            default:
                throw Error($"Lexem {Current.Type} not binded as unary operation");
        }
    }

    private ComparisonNode ParseComparison()
    {
        var identifier = Current.Value!;
        Next();
        if (!_comparisonMap.TryGetValue(Current.Type, out var operation))
            throw Error($"expected comparison operation but found {Current.Type}!");

        Next();
        return new ComparisonNode(identifier, ParseValue(), operation);
    }

    private INodeValue ParseValue()
    {
        RuntimeHelpers.EnsureSufficientExecutionStack();
        var start = _currentLexemId;
        if (Current.Type == LexemType.LSquared && !IsLast)
        {
            Next();
            if (ParseArrayOrRange() is { } many)
                return many;
            // Back to the "[", so that the error names it and not the word where reading stopped.
            _currentLexemId = start;
        }
        else if (Current.Value != null && ValueContainer.Parse(Current) is { } single)
        {
            Next();
            return single;
        }

        throw Error($"unable to parse type {Current.Type}!");
    }

    // Null when the values are not separated or closed as they should be.
    private ValueContainer? ParseArrayOrRange()
    {
        // Kept before ParseValue moves on, since ParseRange compares the word types of both ends:
        // [1:5.0] is refused as IntNumber against DoubleNumber.
        var first = Current;
        var values = new List<INodeValue> { ParseValue() };
        if (Current.Type == LexemType.Colon)
            return ParseRange(first, values[0]);

        while (Current.Type == LexemType.Comma)
        {
            Next();
            values.Add(ParseValue());
        }

        if (Current.Type != LexemType.RSquared)
            return null;
        Next();
        return new ValueContainer(values, LexemType.Array);
    }

    private ValueContainer ParseRange(Lexem first, INodeValue left)
    {
        Next();
        var second = Current;
        var right = ParseValue();
        if (first.Type != second.Type)
        {
            throw Error(
                $"Unable to compare different types! first={first.Value}, type={first.Type}; second={second.Value}, type={second.Type}");
        }

        if (Current.Type != LexemType.RSquared)
            throw Error("range value not closed!, square bracket ] expected");
        Next();
        return new ValueContainer(new Range(left, right), LexemType.Range);
    }

    // The last word stays the current one.
    private void Next()
    {
        if (!IsLast)
            _currentLexemId++;
    }

    private FormatException Error(string message) =>
        new($"{message} at value={Current.Value}, pos={Current.Start}, type={Current.Type}");
}
