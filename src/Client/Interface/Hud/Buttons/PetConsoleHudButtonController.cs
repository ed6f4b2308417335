/*
 * Shows the pets button with two numbers drawn from the same list. Changes to the vault's slots,
 * the pets, their new marks and the location's buildings all lead to UpdateState, which counts
 * again.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Pets;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Opens the list of pets; it tells how full their vault is, and its badge counts the new ones.</summary>
public sealed class PetConsoleHudButtonController : HudButtonController
{
    [Authored] private CapacityLabel _counter;

    private PetsModel Pets => Player.Pets.Pets;

    protected override void Subscribe()
    {
        Listen(Player.Pets.PetVault, nameof(PetVaultModel.OnSlotsLeveledUp), UpdateState);
        Listen(Pets, nameof(PetsModel.PetListChanged), UpdateState);
        Listen(Pets, nameof(PetsModel.PetIsNewChanged), (PetModel _) => UpdateState());
        Listen(Battle.Location.Buildings, nameof(LocationBuildings.Added), (BuildingModel _) => UpdateState());
        Listen(Battle.Location.Buildings, nameof(LocationBuildings.Removed), (BuildingModel _) => UpdateState());
    }

    protected override void UpdateState()
    {
        // An attack matters just at home; elsewhere the button stays wanted under attack.
        SetWanted(!(Battle.IsHome && IsUnderAttack));
        SetCount(Pets.AllPets.Count(static pet => pet.IsNew));
        // The label counts every pet, the badge the new ones: 12 pets with 2 new give a badge of 2
        // and a label of 12 against the maximum.
        _counter.Show(Pets.AllPets.Count, Pets.GetMaxPetCellsCount());
    }

    protected override DialogContext CreateDialogContext() => new StatsDialogContext("pet_console");
}
