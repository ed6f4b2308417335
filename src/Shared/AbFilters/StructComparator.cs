namespace Murvel.Shared.AbFilters;

/// <summary>Compares numbers and versions. The filter's value must be of the very type: 5 is no double, 5.0 is.</summary>
public sealed class StructComparator<T>(string identifier, INodeValue filterValue, T dataValue, ComparisonOperation operation)
    : BaseComparator<T>(identifier, filterValue, dataValue, operation)
    where T : struct, IComparable<T>
{
    protected override bool CompareRange(Range range) => IsWithin(DataValue, range);

    protected override bool CompareSingleValue(INodeValue value) => value.Value is T expected
        ? Matches(DataValue.CompareTo(expected))
        : throw new InvalidCastException($"Can't convert id:{Identifier}, type:{value.Type} to {typeof(T).Name}");
}
