/*
 * Asks isLockedAtIndex anew for each lockable cell whenever the models are set, so a changed
 * answer reaches the cells with the next OnSetModels.
 */
using Murvel.Model.Pets;

namespace Murvel.Client.Pets;

/// <summary>Locks cells by their position.</summary>
public sealed class CellLockStatePetListWidgetComponent(Func<int, bool> isLockedAtIndex) : PetListWidgetComponent
{
    public override void OnSetModels(IReadOnlyList<PetModel> models)
    {
        for (var i = 0; i < Cells.Count; i++)
            (Cells[i] as IPetLockableCell)?.SetLocked(isLockedAtIndex(i));
    }
}
