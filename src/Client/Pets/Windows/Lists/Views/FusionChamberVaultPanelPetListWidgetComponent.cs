/*
 * Borrows the cells of the dialog's vault panel, shows just enough rows for the player's pets and
 * sets the title anew with each publication.
 */
using Murvel.Client.Interface;
using Murvel.Model.Pets;

namespace Murvel.Client.Pets;

/// <summary>The rows of the vault that hold pets, under a window's own title.</summary>
public sealed class FusionChamberVaultPanelPetListWidgetComponent(DialogPanelController dialog, string titleTerm)
    : PetCellsView<PetVaultCellController>
{
    protected override InstantiableUiList<PetVaultCellController> Items => VaultPanel.PetVaultCells;

    private PetVaultPanelController VaultPanel => dialog.PetVaultPanelController;

    /// <summary>
    /// The published count is ignored. With 5 columns, 7 pets need 10 cells; if the vault has only
    /// 8 places, it is 8.
    /// </summary>
    public override void OnSetCellCount(int count) => base.OnSetCellCount(
        Math.Min(WholeRows(Pets.Pets.AllPets.Count, VaultPanel.VaultColumnConstraintCount), Pets.Pets.GetMaxPetCellsCount()));

    public override void OnSetModels(IReadOnlyList<PetModel> models)
    {
        VaultPanel.SetTitle(titleTerm.ToLocalized());
        base.OnSetModels(models);
    }
}
