/*
 * Connects spirit cave entrances to the use button: it gives the verb and picture, and hands the
 * use itself to the target's own Use without any check here, so rules for entering belong in the
 * target.
 */
using Murvel.Client.Challenges;
using Murvel.Client.Interface;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Goes into the spirit cave, deeper down, or out of it.</summary>
[TypeKey<UseBehaviorBase>("spirit_cave_entrance")]
public sealed class UseSpiritCaveEntranceBehaviour(BattleController battle) : UseBehaviorBase<SpiritCaveEntranceBaseController>(battle)
{
    public override string GetVerb(IUseTargetController target) => "ui_hud_go";


    public override UseSprites GetPicture(IUseTargetController target) => UseSprites.WorkbenchSprite;

    protected override void Action(SpiritCaveEntranceBaseController target) => target.Use();
}
