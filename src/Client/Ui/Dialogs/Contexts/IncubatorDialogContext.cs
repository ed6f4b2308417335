/*
 * Describes the opening of an incubator's window and allows the tabs of the "incubator" building,
 * whichever building is passed.
 */
namespace Murvel.Client.Ui.Dialogs.Contexts;

/// <summary>Opens an incubator.</summary>
public sealed class IncubatorDialogContext : WorkbenchBuildingDialogContext
{
    public IncubatorDialogContext(string dialogId, WorkbenchBuildingModel? building, LocationModel? location)
        : base(dialogId, building, location) => AllowTabsOfBuilding("incubator");
}
