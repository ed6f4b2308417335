/*
 * Shows the number of pets against the number of cells as its label, and the number of new pets as
 * its badge. Changes to the list, to a pet's new mark or to the vault's slots all lead to Count,
 * which refreshes both.
 */
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Pets;
using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>Leads to the murvels; counts the new ones, and warns when there is no room for more.</summary>
[TypeKey<RightPanelButtonModel>("pet_console")]
public sealed class PetConsoleRightPanelButtonModel(RightPanelButtonDescription description) : RightPanelButtonModel(description)
{
    private PetsModel Pets => Player.Pets.Pets;

    public override string GetLocalizedName() => $"{Pets.AllPetsList.Count}/{Pets.GetMaxPetCellsCount()}";

    /// <summary>
    /// With 20 cells, 19 pets give no warning and 20 do, unless the window is already open.
    /// </summary>
    public override bool HasWarning() => !IsCurrent && Pets.AllPetsList.Count >= Pets.GetMaxPetCellsCount();

    protected override void OnShow()
    {
        ListenWhileShown(Pets, nameof(PetsModel.PetIsNewChanged), (PetModel _) => Count());
        ListenWhileShown(Pets, nameof(PetsModel.PetListChanged), Count);
        ListenWhileShown(Player.Pets.PetVault, nameof(PetVaultModel.OnSlotsLeveledUp), Count);
        Count();
    }

    private void Count()
    {
        Notify.Set(Pets.AllPetsList.Count(static pet => pet.IsNew));
        // Notify carries only the badge, so the label and warning need Changed to be redrawn.
        RaiseChanged();
    }
}
