/*
 * Names comparison outcomes as separate bits, so an operation can accept several.
 */
namespace Murvel.Shared.AbFilters;

[Flags]
public enum ComparisonOperation
{
    None = 0,
    Equals = 1,
    Greater = 2,
    Less = 4,
}
