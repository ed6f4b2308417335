using Murvel.Client.Interface;
using Murvel.Model.Home;

namespace Murvel.Client.Home;

/// <summary>Takes the selected building down for its materials, once the player has confirmed it.</summary>
public sealed class DestroyBuildButton : BuildButtonControllerBase
{
    public override CheckBuilding CheckIsAppliable(BuildingController view) => BuilderController.CheckDestroyBuilding();

    protected override bool CheckIsVisible(BuildingController view) =>
        BuilderController.Selected == view && view.BuildingDescriptionView.RemoveButton;

    protected override void ApplyAction(BuildingController view) =>
        Manager.DialogsManager.Get<ShowMessageNotifyDialog>()?.ShowConfirmDelete(() => ProcessDestroyBuilding(view));

    /// <summary>The world has gone on while the question was open.</summary>
    private void ProcessDestroyBuilding(BuildingController view)
    {
        if (!IsInited || BuilderController.Selected != view)
            return;
        if (BuilderController.CheckDestroyBuilding() == CheckBuilding.Ok)
        {
            BuilderController.PlayAnyOf(view.BuildingDescriptionView.View.Sounds.DestroySound);
            BuilderController.DestroyBuilding();
        }
        BuilderController.DeselectStructure();
        BattleUi.Container.BuilderUi.Reset();
    }
}
