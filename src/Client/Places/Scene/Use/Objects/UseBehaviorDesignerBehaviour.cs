using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Leaves the use to the target's behaviour tree.</summary>
[TypeKey<UseBehaviorBase>("behavior_designer")]
public sealed class UseBehaviorDesignerBehaviour(BattleController battle) : UseBehaviorBase(battle)
{
    public override bool IsSingleTap() => false;

    protected override void Action(IUseTargetController target) => Owner.Command.UseBehaviour(target, isPlayer: true, CommandLock, null);
}
