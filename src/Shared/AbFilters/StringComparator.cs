/*
 * Lets a filter test a text only against a single quoted text with =, ignoring case; a range or a
 * value of another type ends in an exception.
 */
namespace Murvel.Shared.AbFilters;

/// <summary>Compares texts in any letter case, and only for being equal.</summary>
public sealed class StringComparator(string identifier, INodeValue filterValue, string dataValue, ComparisonOperation operation)
    : BaseComparator<string>(identifier, filterValue, dataValue, operation)
{
    protected override bool CompareRange(Range range) =>
        throw new NotSupportedException($"{Identifier} comparator doesn't support range values: {nameof(StringComparator)}");

    protected override bool CompareSingleValue(INodeValue value)
    {
        // Must come before the cast below, which needs the string that ValueContainer.Parse makes
        // for this type; 'ru' then fits RU.
        if (value.Type != LexemType.String)
            throw new ArgumentException($"Unable to compare {value.Type}");

        ExpectEquals("String comparison supports only equals(=) operation!");
        return string.Equals(DataValue, (string)value.Value, StringComparison.InvariantCultureIgnoreCase);
    }
}
