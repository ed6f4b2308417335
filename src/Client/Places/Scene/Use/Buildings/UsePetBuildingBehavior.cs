/*
 * Opens the workbench window of a feeder. Another type of controller is logged as an error and
 * ends the use, and a feeder under construction shows the upgrade information instead of the
 * window.
 */
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Model.Home;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Opens the feeder.</summary>
[TypeKey<UseBehaviorBase>("pet_building")]
public sealed class UsePetBuildingBehavior(BattleController battle) : UseStructureBehaviorBase(battle)
{
    public override UseSprites GetPicture(IUseTargetController target) => UseSprites.WorkbenchSprite;

    protected override void Open(IBuildingUseTarget target)
    {
        if (target is not FeederBuildingController)
        {
            Battle.Stage.Log.Error(
                $"{GetType().Name}: wrong target type '{target.GetType().Name}', expected {nameof(FeederBuildingController)}");
            return;
        }

        // Comes before TurnTo, so the player doesn't turn to a feeder that is still being built.
        if (target.Building.IsUnderConstruction())
        {
            Manager.DialogsManager.Get<UpgradeBuildingInfoDialogController>()?.Show(target.Building);
            return;
        }

        TurnTo(target);
        Manager.OpenWorkbench(target.Building as WorkbenchBuildingModel, Location);
    }
}
