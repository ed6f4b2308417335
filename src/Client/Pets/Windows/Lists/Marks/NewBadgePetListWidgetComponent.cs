/*
 * Badges follow each pet's IsNew flag; a click clears the flag on the pet itself, then redraws, so
 * the badge stays gone when models are set again.
 */
using Murvel.Model.Pets;

namespace Murvel.Client.Pets;

/// <summary>Marks the pets that the player has never pressed.</summary>
public sealed class NewBadgePetListWidgetComponent : PetListWidgetComponent
{
    public override void OnSetModels(IReadOnlyList<PetModel> models) => Cells.ForEach(UpdateBadge);

    public override void OnClick(IPetCell cell)
    {
        cell.Model?.SetIsNew(false);
        UpdateBadge(cell);
    }

    private static void UpdateBadge(IPetCell cell) => (cell as IPetNewBadgePetCell)?.SetNewBadge(cell.Model is { IsNew: true });
}
