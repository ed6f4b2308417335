using Murvel.Model.Home;

namespace Murvel.Client.Home;

/// <summary>Builds the draft, and begins the next one of its kind unless the player is done with them; or ends a move.</summary>
public sealed class OkBuildButton : BuildButtonControllerBase
{
    public override bool IsDefaultActionInState => true;

    public override CheckBuilding CheckIsAppliable(BuildingController view) => BuilderController.CheckDraft();

    protected override bool CheckIsVisible(BuildingController view) => State != BuildButtonsUiState.Edit && !CanBePurchased;

    protected override void ApplyAction(BuildingController view)
    {
        var description = view.BuildingDescriptionView;
        if (!BuilderController.PlayAnyOf(description.View.Sounds.BuildSound))
            Manager.SoundManager.PlayClickSound();
        if (State == BuildButtonsUiState.Move)
        {
            BuilderController.TranslateBuilding();
            return;
        }

        var (wasWanted, rotation) = (IsWanted(description), view.RotationIndex);
        BuilderController.FinishBuilding();
        if (CanBuildMore(description) && wasWanted == IsWanted(description))
            BuilderController.StartNextBuilding(description, rotation);
    }

    protected override void NotifyActionFailed(CheckBuilding check)
    {
        base.NotifyActionFailed(check);
        BuilderController.ObstructionHighlight.BlinkObstructions(BuilderController.DraftCells);
    }

    /// <summary>By the task that the player follows.</summary>
    private bool IsWanted(BuildingDescription description) => World.BattlepassSystem.PinnedTask.FindBuildingToPlace() == description;

    private bool CanBuildMore(BuildingDescription description) => !BuildingAvailability.IsHidden(description, Player)
        && Battle.Location.Buildings.CountSameTypeBuilding(description.Id) < Battle.Location.Builder.GetMaxBuildingsCount(description);
}
