using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>On the world map: leaves the player only one place to choose, or with false all again.</summary>
public sealed class BrkTutorialEnableGlobalMapMarkers : InstantAction
{
    public SharedBool enable = new();
    public SharedString locationId = new() { Value = "home" };

    protected override bool Try()
    {
        if (enable.Value && locationId.IsEmpty())
            return false;
        Context.GlobalMapController.GlobalMapPointsController?.EnableGlobalMapPointsUi(!enable.Value, locationId.Text());
        return true;
    }
}
