/*
 * Lends the list the cells of the dialog's pocket panel; joining, filling and leaving are the
 * base's work.
 */
using Murvel.Client.Interface;

namespace Murvel.Client.Pets;

/// <summary>The host's pocket.</summary>
public sealed class PocketPetCellsVaultPanel(DialogPanelController dialog) : PetCellsView<PocketPetInventoryView>
{
    protected override InstantiableUiList<PocketPetInventoryView> Items => dialog.PocketPetPanelController.PocketPetCells;
}
