using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

// Awaits GlobalMapController: BrkTutorialHighlightGlobalMapLocation, BrkTutorialEnableGlobalMapUi and -Markers, and the map's scenarios.

/// <summary>Base of the game's tasks that do something.</summary>
public abstract class BrkAction : ActionTask
{
    protected BrkTaskContext Context => this.SetupTaskContext();
}
