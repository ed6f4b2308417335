using Murvel.Model.Home;
using Murvel.Model.Places;

namespace Murvel.Client.Interface;

/// <summary>Opens a window about a building; some openers have none.</summary>
public class BuildingDialogContext(string dialogId, BuildingModel? building, LocationModel? location) : DialogContext(dialogId)
{
    public BuildingModel? Building => building;

    public LocationModel? Location => location;

    /// <summary>With a building, its own window and its upgrade are tabs of each other.</summary>
    protected void AllowTabsOfBuilding(string ownDialogId)
    {
        if (building is not null)
            AllowedDialogIds.UnionWith([ownDialogId, "collection_upgrade"]);
    }
}
