using Murvel.Model.Home;

namespace Murvel.Client.Home;

/// <summary>Builds the draft, in place of the tier before if it stands over that, or ends a move. Of what is put up in numbers, such as a fence, the next piece is in the hand at once.</summary>
public sealed class OkBuildButton : BuildButtonControllerBase
{
    /// <summary>A building of which there are fewer is placed once: who wants another chooses it again.</summary>
    private const int LeastInNumbers = 4;

    public override bool IsDefaultActionInState => true;

    public override CheckBuilding CheckIsAppliable(BuildingController view) => BuilderController.CheckDraft();

    protected override bool CheckIsVisible(BuildingController view) => State != BuildButtonsUiState.Edit && !CanBePurchased;

    protected override void ApplyAction(BuildingController view)
    {
        if (!BuilderController.IsDraftSeen)
            return;
        var description = view.BuildingDescriptionView;
        if (!BuilderController.PlayAnyOf(description.View.Sounds.BuildSound))
            Manager.SoundManager.PlayClickSound();
        if (State == BuildButtonsUiState.Move)
        {
            BuilderController.TranslateBuilding();
            return;
        }

        if (view.Model is not null)
        {
            BuilderController.UpgradeBuilding();
            return;
        }

        var rotation = view.RotationIndex;
        BuilderController.FinishBuilding();
        if (description.MaxAmount >= LeastInNumbers && CanBuildMore(description))
            BuilderController.StartNextBuilding(description, rotation);
    }

    protected override void NotifyActionFailed(CheckBuilding check)
    {
        base.NotifyActionFailed(check);
        BuilderController.ObstructionHighlight.BlinkObstructions(BuilderController.DraftCells);
    }

    private bool CanBuildMore(BuildingDescription description) => !BuildingAvailability.IsHidden(description, Player)
        && Battle.Location.Buildings.CountSameTypeBuilding(description.Id) < Battle.Location.Builder.GetMaxBuildingsCount(description);
}
