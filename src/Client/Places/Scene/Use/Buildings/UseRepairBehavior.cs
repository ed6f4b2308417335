using Murvel.Client.Interface;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>For what has to be repaired before it is of use, and for traps.</summary>
[TypeKey<UseBehaviorBase>("repair")]
public sealed class UseRepairBehavior(BattleController battle) : UseStructureBehaviorBase(battle)
{
    protected override string Verb => "ui_hud_use";

    public override UseSprites GetPicture(IUseTargetController target) => UseSprites.WorkbenchSprite;

    public override string? GetSprite(IUseTargetController target) => GetDestructToolIcon(target);

    protected override void Open(IBuildingUseTarget target)
    {
    }
}
