/*
 * Opens the feeder's window with its upgrade as a tab if there is a building, and hands the choice
 * about the parent button to the base class.
 */
using Murvel.Model.Home;
using Murvel.Model.Places;

namespace Murvel.Client.Interface;

/// <summary>Opens the murvels' feeder.</summary>
public sealed class PetDialogContext : WorkbenchBuildingDialogContext
{
    public PetDialogContext(
        string dialogId, WorkbenchBuildingModel? building, LocationModel? location, bool goToParentButtonAvailable = false)
        : base(dialogId, building, location, goToParentButtonAvailable) => AllowTabsOfBuilding("pet_feeder");
}
