/*
 * Shows in the Build and Move states, and leaves the cancelling itself to the builder UI after a
 * click sound.
 */
namespace Murvel.Client.Home;

/// <summary>Drops the draft.</summary>
public sealed class CancelBuildButton : BuildButtonControllerBase
{
    protected override bool CheckIsVisible(BuildingController view) => State != BuildButtonsUiState.Edit;

    protected override void ApplyAction(BuildingController view)
    {
        Manager.SoundManager.PlayClickSound();
        BattleUi.Container.BuilderUi.CancelEdit();
    }
}
