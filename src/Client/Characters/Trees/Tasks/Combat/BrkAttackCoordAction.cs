using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Makes one area attack at a point; fails with a weapon that has none.</summary>
public sealed class BrkAttackCoordAction : AttackTask
{
    public SharedVector3 position = new();
    public SharedBool checkWalls = new();

    public override BehaviorStatus OnUpdate() => KeepAttacking(once: true);

    protected override bool Attack(GameCharacterController self)
    {
        if (!self.Model.Weapon.Description.AttackActionDescription.IsAoe)
            return false;
        self.Command.AttackCoordAoe(position.Value, checkWalls.Value, isPlayer: false, this);
        return true;
    }
}
