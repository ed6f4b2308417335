using Murvel.Client.Interface;
using Murvel.Model.Pets;

namespace Murvel.Client.Pets;

/// <summary>The vault with all its places, and how many of them are taken.</summary>
public sealed class PetInventoryCellsVaultPanel(DialogPanelController dialog) : PetCellsView<PetVaultCellController>
{
    protected override InstantiableUiList<PetVaultCellController> Items => dialog.PetVaultPanelController.PetVaultCells;

    public override void OnSetModels(IReadOnlyList<PetModel> models)
    {
        dialog.PetVaultPanelController.SetVaultTitle(models.Count, Pets.Pets.GetMaxPetCellsCount());
        base.OnSetModels(models);
    }
}
