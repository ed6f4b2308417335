/*
 * Holds the part of a comparison that doesn't depend on the type of the user's value. Compare
 * looks at what the filter's value holds and takes the path for a list, a range or a single value.
 * Derived classes supply the last two, and can build them on IsWithin and Matches.
 */
namespace Murvel.Shared.AbFilters;

/// <summary>Compares one thing known about a user with the value that a filter gives.</summary>
public abstract class BaseComparator<T>(string identifier, INodeValue filterValue, T dataValue, ComparisonOperation operation)
    : IFilterComparator
{
    protected string Identifier { get; } = identifier;

    protected INodeValue FilterValue { get; } = filterValue;

    protected T DataValue { get; } = dataValue;

    /// <summary>
    /// Flags may be combined: Equals with Greater is 3, which Matches accepts for a comparison of 0
    /// or above.
    /// </summary>
    protected ComparisonOperation Operation { get; } = operation;

    public virtual bool Compare() => FilterValue.Value switch
    {
        List<INodeValue> values => CompareArray(values),
        Range range => CompareRange(range),
        _ => CompareSingleValue(FilterValue),
    };

    protected abstract bool CompareRange(Range range);

    protected abstract bool CompareSingleValue(INodeValue value);

    /// <summary>Applies the operation to how the user's value compares with the filter's.</summary>
    protected bool Matches(int comparison) => Operation.HasFlag(comparison switch
    {
        0 => ComparisonOperation.Equals,
        > 0 => ComparisonOperation.Greater,
        < 0 => ComparisonOperation.Less,
    });

    /// <summary>
    /// Both ends count: for 5 to 10, the values 5 and 10 match and 11 doesn't. The casts unbox, so
    /// the ends must hold exactly TValue; an int end with a double value throws.
    /// </summary>
    protected bool IsWithin<TValue>(TValue value, Range range)
        where TValue : IComparable<TValue>
    {
        ExpectEquals("Range comparison supports only equals(=) operation!");
        return value.CompareTo((TValue)range.Left.Value) >= 0 && value.CompareTo((TValue)range.Right.Value) <= 0;
    }

    protected void ExpectEquals(string message)
    {
        // Combined flags fail too, so "greater or equal" is refused.
        if (Operation != ComparisonOperation.Equals)
            throw new NotSupportedException(message);
    }

    private bool CompareArray(List<INodeValue> values)
    {
        ExpectEquals("array comparison supports only equals(=) operation!");
        // One matching element is enough, and an empty list matches nobody.
        return values.Any(CompareSingleValue);
    }
}
