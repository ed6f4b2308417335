using Murvel.Shared.Extensions;

namespace Murvel.Shared.AbFilters;

/// <summary>Compares a timestamp, as the device's clock shows it, with the midnights of dates.</summary>
public sealed class DateComparator(string identifier, INodeValue filterValue, double dataValue, ComparisonOperation operation)
    : BaseComparator<double>(identifier, filterValue, dataValue, operation)
{
    private readonly DateTime _dt = dataValue.AsDateTime().ToLocalTime();

    protected override bool CompareRange(Range range) => IsWithin(_dt, range);

    protected override bool CompareSingleValue(INodeValue value) => value.Type == LexemType.Date
        ? Matches(_dt.CompareTo((DateTime)value.Value))
        : throw new ArgumentException($"Unable to compare {value.Type}");
}
