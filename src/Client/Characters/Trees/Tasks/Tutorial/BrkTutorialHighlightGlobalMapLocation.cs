using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Marks a place of the world map and brings the camera there, or takes the mark away; without an id all of them.</summary>
public sealed class BrkTutorialHighlightGlobalMapLocation : InstantAction
{
    public SharedBool enable = new();
    public SharedString localizationId = new();
    public SharedString locationId = new();

    /// <summary>Metres above the place.</summary>
    public SharedFloat verticalOffset = new() { Value = 10 };
    public SharedBool cameraFocus = new() { Value = true };

    /// <summary>Metres a second.</summary>
    public SharedFloat focusSpeed = new() { Value = 100 };

    protected override bool Try()
    {
        var overlay = Context.GlobalMapController.GlobalMapUiController.Container.GlobalMapTutorialUiController;
        if (!overlay.HighlightLocation(enable.Value, localizationId.Text(), locationId.Text(), verticalOffset.Value))
            return false;
        if (cameraFocus.Value)
            overlay.FocusCameraOnLocation(locationId.Text(), focusSpeed.Value);
        return true;
    }
}
