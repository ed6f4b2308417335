/*
 * Leaves repair and attack to UseStructureBehaviorBase and adds no use of its own, as Open is
 * empty. UsePostboxBehavior also holds an instance to begin a repair or an attack.
 */
using Murvel.Client.Interface;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>For buildings that can only be repaired or attacked.</summary>
[TypeKey<UseBehaviorBase>("decoration")]
public sealed class UseDecorationBehavior(BattleController battle) : UseStructureBehaviorBase(battle)
{
    public override UseSprites GetPicture(IUseTargetController target) =>
        target is IBuildingUseTarget { IsBuildingFriendlyToPlayer: true, Building.IsBroken: true }
            ? UseSprites.WorkbenchSprite
            : UseSprites.DefaultSprite;

    protected override string Verb => "ui_hud_use";

    protected override void Open(IBuildingUseTarget target)
    {
    }
}
