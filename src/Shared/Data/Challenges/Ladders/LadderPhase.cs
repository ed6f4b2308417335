/*
 * Numbers a ladder's phases; data stores them as ints, so keep the values.
 */
namespace Murvel.Shared.Data;

public enum LadderPhase
{
    None = 0,
    Preview = 1,
    Initial = 2,
    Main = 3,
    Final = 4,
    Completed = 5,
}
