/*
 * Describes the opening of a murvel house's window and allows the tabs of the "murvel_house"
 * building, whichever building is passed.
 */
namespace Murvel.Client.Ui.Dialogs.Contexts;

/// <summary>Opens a house of murvels.</summary>
public sealed class MurvelHouseDialogContext : BuildingDialogContext
{
    public MurvelHouseDialogContext(string dialogId, BuildingModel? building, LocationModel? location)
        : base(dialogId, building, location) => AllowTabsOfBuilding("murvel_house");
}
