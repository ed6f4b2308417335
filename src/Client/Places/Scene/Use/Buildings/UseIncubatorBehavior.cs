/*
 * Opens the workbench window for the building at the current location, once the base class has
 * found nothing to repair or attack; Open doesn't turn the player to it.
 */
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Model.Home;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Opens the incubator.</summary>
[TypeKey<UseBehaviorBase>("incubator")]
public sealed class UseIncubatorBehavior(BattleController battle) : UseStructureBehaviorBase(battle)
{
    public override UseSprites GetPicture(IUseTargetController target) => UseSprites.WorkbenchSprite;

    protected override void Open(IBuildingUseTarget target) => Manager.OpenWorkbench(target.Building as WorkbenchBuildingModel, Location);
}
