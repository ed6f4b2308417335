/*
 * Opens one of three pet windows that are tabs of each other, and carries the selected pet between
 * them.
 */
using Murvel.Model.Home;
using Murvel.Model.Pets;
using Murvel.Model.Places;

namespace Murvel.Client.Interface;

/// <summary>Opens the windows in which murvels grow, merge and leave.</summary>
public sealed class PetLevelingDialogContext : BuildingDialogContext
{
    public PetLevelingDialogContext(string dialogId, BuildingModel? building, LocationModel? location, PetModel? selectedPet = null)
        : base(dialogId, building, location)
    {
        SelectedPet = selectedPet;
        // Added even without a building, unlike the tabs from AllowTabsOfBuilding.
        AllowedDialogIds.UnionWith(["pet_leveling", "pet_merge", "pet_recycling"]);
    }

    public PetModel? SelectedPet { get; set; }
}
