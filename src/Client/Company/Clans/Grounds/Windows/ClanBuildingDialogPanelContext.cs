using Murvel.Client.Interface;
using Murvel.Model.Company;
using Murvel.Model.Home;
using Murvel.Model.Places;

namespace Murvel.Client.Company;

/// <summary>Opens the window of a clan's building.</summary>
/// <param name="isTooFar">It was opened from a list: the player can look, and act only at the building itself.</param>
public class ClanBuildingDialogPanelContext(LocationModel? location, ClanBuildingModel? building, bool isTooFar, string id = ClanBuildingDialogPanel.Id)
    : DialogContext(id)
{
    public LocationModel? Location => location;

    public ClanBuildingModel? Building => building;

    public bool IsTooFar => isTooFar;
}

/// <summary>Opens the window of a module.</summary>
public sealed class BuildingModuleDialogPanelContext(BuildingModuleModel? buildingModule, LocationModel? location, ClanBuildingModel? building, bool isTooFar)
    : ClanBuildingDialogPanelContext(location, building, isTooFar, BuildingModuleDialogPanel.Id)
{
    public BuildingModuleModel? BuildingModule => buildingModule;
}
