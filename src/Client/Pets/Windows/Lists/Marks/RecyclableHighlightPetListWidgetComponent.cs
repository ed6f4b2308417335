/*
 * Lights up the recycling mark on the cells whose pet is in the collection last handed to
 * RefreshRecycleHighlights, and clears it when a cell leaves the list.
 */
using Murvel.Client.Characters;
using Murvel.Model.Pets;

namespace Murvel.Client.Pets;

/// <summary>Shows which pets are marked for recycling.</summary>
public sealed class RecyclableHighlightPetListWidgetComponent : PetListWidgetComponent
{
    public override void Unsubscribe(IPetCell cell)
    {
        base.Unsubscribe(cell);
        (cell as IRecyclableHighlightPetCell)?.HideRecycleHighlight();
    }

    public override void RefreshRecycleHighlights(IReadOnlyCollection<PetModel> petModels)
    {
        // Each call settles every such cell again, so a pet left out loses its mark; an empty cell
        // has none.
        foreach (var cell in Cells.OfType<IRecyclableHighlightPetCell>())
        {
            if (cell.Model is { } pet && petModels.Contains(pet))
                cell.ShowRecycleHighlight();
            else
                cell.HideRecycleHighlight();
        }
    }
}
