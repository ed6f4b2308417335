/*
 * Shows only with the test switch on, in the Edit state, for a view whose model is broken. A press
 * clears the broken state and then drops the selection.
 */
namespace Murvel.Client.Home;

/// <summary>Lets a developer repair a building from afar.</summary>
public sealed class FixBuildButton : BuildButtonControllerBase
{
    protected override bool CheckIsVisible(BuildingController view) =>
        Manager.TestBreakHomeBuildings && State == BuildButtonsUiState.Edit && view.Model is { IsBroken: true };

    protected override void ApplyAction(BuildingController view)
    {
        Manager.SoundManager.PlayClickSound();
        BuilderController.SetBuildingBroken(view.Building, broken: false, blast: false, showEffects: true);
        BuilderController.DeselectStructure();
    }
}
