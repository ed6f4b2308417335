/*
 * Starts the moving mode for a selected building that is neither under construction nor upgraded
 * from the menu.
 */
using Murvel.Model.Home;

namespace Murvel.Client.Home;

/// <summary>Picks the selected building up.</summary>
public sealed class MoveBuildButton : BuildButtonControllerBase
{
    /// <summary>
    /// Kept apart from visibility: a building that can't be picked up now keeps its button, faded,
    /// and a press shows the reason.
    /// </summary>
    public override CheckBuilding CheckIsAppliable(BuildingController view) =>
        Battle.Location.Builder.CheckRemoveBuilding(view.Model, checkRecipe: false);

    protected override bool CheckIsVisible(BuildingController view) => State == BuildButtonsUiState.Edit
        && view.Model is { Description.ManageUpgradeFromBuildMenu: false } building && !building.IsUnderConstruction();

    protected override void ApplyAction(BuildingController view)
    {
        Manager.SoundManager.PlayClickSound();
        BuilderController.StartMovingMode();
    }
}
