/*
 * Opens a murvel house's window; without a building, only the id that it was opened with is
 * allowed as a tab.
 */
using Murvel.Model.Home;
using Murvel.Model.Places;

namespace Murvel.Client.Interface;

/// <summary>Opens a house of murvels.</summary>
public sealed class MurvelHouseDialogContext : BuildingDialogContext
{
    public MurvelHouseDialogContext(string dialogId, BuildingModel? building, LocationModel? location)
        : base(dialogId, building, location) => AllowTabsOfBuilding("murvel_house");
}
