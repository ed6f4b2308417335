using Murvel.Platform.Behaviors;

namespace Murvel.Client.Trees.Tasks;

// Awaits ClanPvPCounterAttackController: BrkGetCounterAttackLevel, BrkIsCounterAttackStarted.
// Awaits BuilderController: the tutorial's tasks that highlight, check, focus and move its tabs, recipes and drafts.
// Awaits WorkbenchCraftDialog: the tutorial's tasks that highlight, check and select recipes, and that check the open workbench.
// Awaits TechnologyDialog: BrkTutorialHighlightTechnology, BrkTutorialSelectTechnology, BrkResetScrollForTechnology.
// Awaits GlobalMapController: BrkTutorialHighlightGlobalMapLocation, BrkTutorialEnableGlobalMapUi and -Markers, and the map's scenarios.

/// <summary>Base of the game's tasks that do something.</summary>
public abstract class BrkAction : ActionTask
{
    protected BrkTaskContext Context => this.SetupTaskContext();
}
