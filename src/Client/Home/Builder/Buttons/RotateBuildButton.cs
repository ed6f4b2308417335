using Murvel.Model.Home;

namespace Murvel.Client.Home;

/// <summary>Gives the draft a quarter turn. A selected building is picked up for it.</summary>
public sealed class RotateBuildButton : BuildButtonControllerBase
{
    public override CheckBuilding CheckIsAppliable(BuildingController view) =>
        IsMovable ? Battle.Location.Builder.CheckRemoveBuilding(view.Model, checkRecipe: false) : CheckBuilding.Ok;

    protected override bool CheckIsVisible(BuildingController view) =>
        (view.Model is null || IsMovable) && !view.BuildingDescriptionView.DisallowRotation;

    protected override void ApplyAction(BuildingController view)
    {
        Manager.SoundManager.PlaySound("sounds_builder_turn_block");
        if (State == BuildButtonsUiState.Edit)
            BuilderController.StartMovingMode();
        BuilderController.RotateBuilding();
    }
}
