/*
 * Answers one comparison whose operands were bound at its creation.
 */
namespace Murvel.Shared.AbFilters;

public interface IFilterComparator
{
    bool Compare();
}
