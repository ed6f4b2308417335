using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Walks up to a character and attacks it, once or until it is out of the fight.</summary>
public sealed class BrkAttackAction : AttackTask
{
    public SharedBrkCharacterModelVariable character = new();
    public SharedBool singleHit = new();
    public SharedBool checkWalls = new();

    public override BehaviorStatus OnUpdate()
    {
        if (character.Unwrap is not { } target || !Context.IsInBattle(target))
            return BehaviorStatus.Failure;
        return !target.CheckBehaviourLive() || target.Immortal.IsImmortal ? BehaviorStatus.Success : KeepAttacking(singleHit.Value);
    }

    protected override bool Attack(GameCharacterController self)
    {
        self.Command.Attack(Context.ControllerOf(character.Unwrap), singleHit.Value, checkWalls.Value, isPlayer: false, this);
        return true;
    }
}
