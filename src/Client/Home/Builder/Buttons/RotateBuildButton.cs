/*
 * Turns the draft on a press. && binds tighter than ||, so DisallowRotation hides the button only
 * in a move, not for a new building.
 */
namespace Murvel.Client.Home;

/// <summary>Gives the draft a quarter turn.</summary>
public sealed class RotateBuildButton : BuildButtonControllerBase
{
    protected override bool CheckIsVisible(BuildingController view) => State == BuildButtonsUiState.Build
        || State == BuildButtonsUiState.Move && !view.BuildingDescriptionView.DisallowRotation;

    protected override void ApplyAction(BuildingController view)
    {
        Manager.SoundManager.PlaySound("sounds_builder_turn_block");
        BuilderController.RotateBuilding();
    }
}
