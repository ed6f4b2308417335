/*
 * Confirms the draft in the Build and Move states, once CheckDraft gives Ok. A move ends with
 * placing the building; a build finishes the draft and may start another from the same
 * description.
 */
using Murvel.Model.Home;

namespace Murvel.Client.Home;

/// <summary>Builds the draft, and begins the next of its kind while more may be built, or ends a move.</summary>
public sealed class OkBuildButton : BuildButtonControllerBase
{
    public override bool IsDefaultActionInState => true;

    public override CheckBuilding CheckIsAppliable(BuildingController view) => BuilderController.CheckDraft();

    /// <summary>
    /// A draft that lacks only its price, and that the shop sells, hides this button; in the Build
    /// state PurchaseBuildButton shows instead.
    /// </summary>
    protected override bool CheckIsVisible(BuildingController view) =>
        State != BuildButtonsUiState.Edit && !CanBePurchased(BuilderController.CheckDraft());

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

        BuilderController.FinishBuilding();
        if (CanBuildMore(description))
            BuilderController.StartBuilding(description);
    }

    /// <summary>
    /// The count must be below the limit: at 2 of 3 another draft starts, at 3 of 3 none does.
    /// </summary>
    private bool CanBuildMore(BuildingDescription description) => !BuildingAvailability.IsHidden(description, Player)
        && Battle.Location.Buildings.CountSameTypeBuilding(description.Id) < Battle.Location.Builder.GetMaxBuildingsCount(description);
}
