namespace Murvel.Client.Ui.Dialogs;

/// <summary>Opens a window about a building; some openers have none.</summary>
public class BuildingDialogContext(string dialogId, BuildingModel? building, LocationModel? location) : DialogContext(dialogId)
{
    public BuildingModel? Building => building;

    public LocationModel? Location => location;
}
