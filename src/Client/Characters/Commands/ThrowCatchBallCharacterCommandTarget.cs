/*
 * Throws a catch ball using the range of the ball, not that of the weapon in hand. The
 * four-argument Aim stores that range, which then serves both as the distance at which to stop and
 * as the reach test.
 */
using Murvel.Model.Characters;
using Murvel.Model.Items;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Characters;

/// <summary>Throws the equipped catch ball at a creature.</summary>
public sealed class ThrowCatchBallCharacterCommandTarget : CombatCommandTarget
{
    private float _range;

    public void Aim(GameCharacterController? target, bool oneHit, bool checkWalls, WeaponDescription catchBall)
    {
        Aim(target, oneHit, checkWalls);
        _range = catchBall.AttackRange;
    }

    /// <summary>
    /// A throw that yields no action ends the command, even one that may repeat.
    /// </summary>
    public override bool IsFinished(GameCharacterController owner) => (Attacks > 0 && StartedAction is null) || base.IsFinished(owner);

    protected override float LimitRange(float weaponRange) => _range;

    protected override bool IsOver(CharacterModel target) => target.IsDead;

    protected override bool IsInReach(CharacterModel attacker, CharacterModel victim) =>
        attacker.Position.IsInRange(victim.Position, _range);

    protected override CharacterAction? Strike(GameCharacterController owner, CharacterModel? victim) =>
        owner.Model.ThrowCatchBallTargetAction(victim);
}
