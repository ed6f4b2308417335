/*
 * Commands an attack without a target. Each command is one hit; unless singleHit is set,
 * KeepAttacking gives another once the last has ended.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Swings at nothing.</summary>
public sealed class BrkFakeAttackAction : AttackTask
{
    public SharedBool singleHit = new();

    public override BehaviorStatus OnUpdate() => KeepAttacking(singleHit.Value);

    protected override bool Attack(GameCharacterController self)
    {
        self.Command.Attack(null, oneHit: true, checkWalls: false, isPlayer: false, this);
        return true;
    }
}
