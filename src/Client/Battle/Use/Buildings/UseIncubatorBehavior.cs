/*
 * Opens the workbench window for the used building, passing null when that building is not a
 * WorkbenchBuildingModel.
 */
namespace Murvel.Client.Battle.Use.Buildings;

/// <summary>Opens the incubator.</summary>
[TypeKey<UseBehaviorBase>("incubator")]
public sealed class UseIncubatorBehavior(BattleController battle) : UseStructureBehaviorBase(battle)
{
    protected override void Open(IBuildingUseTarget target) => Manager.OpenWorkbench(target.Building as WorkbenchBuildingModel, Location);
}
