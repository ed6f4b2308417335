/*
 * Holds what an attack is aimed at and answers the questions that CharacterCommand asks while it
 * works on the command: is it finished, is it in range, how to walk there, what action to start.
 * One of the Aim overloads must follow each issue, because the object is reused. A set point takes
 * precedence over the character in the range check, the walk and the strike.
 */
using System.Numerics;
using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>Attacks a character, a point on the ground or thin air.</summary>
public sealed class AttackCharacterCommandTarget : CombatCommandTarget
{
    private Vector3? _point;
    private int _attacksOnSwitch;

    public override void Aim(GameCharacterController? target, bool oneHit, bool checkWalls)
    {
        base.Aim(target, oneHit, checkWalls);
        (_point, _attacksOnSwitch) = (null, -1);
    }

    public void Aim(Vector3 point, bool checkWalls)
    {
        // This call clears the point, so the new one has to be stored after it.
        Aim(null, oneHit: true, checkWalls);
        _point = point;
    }

    public override bool IsFinished(GameCharacterController owner) => owner.Model.States.Stun.Activated || base.IsFinished(owner);

    public override bool IsInRangeToApply(GameCharacterController owner, bool isMovingCompleted)
    {
        // The weapon is drawn before each attack, since the range depends on it.
        if (_attacksOnSwitch != Attacks)
        {
            // Remembering the number keeps the weapon while the character walks: with Attacks at 0
            // the first check draws, later ones don't, and the next draw comes when Attacks
            // changes.
            _attacksOnSwitch = Attacks;
            owner.Model.Weapon.SelectRandomDefault();
        }
        // A wall rules out a point even after the walk has ended; without one, a completed walk
        // counts as in range.
        return _point is { } point
            ? !IsBehindWall(owner, point) && (isMovingCompleted || owner.Model.TargetInWeaponRange(point))
            : base.IsInRangeToApply(owner, isMovingCompleted);
    }

    public override void CreateMove(GameCharacterController owner, Action onComplete, Action onRollback)
    {
        // The range check runs before the walk begins, so AttackRange is that of the weapon just
        // drawn.
        if (_point is { } point)
            owner.Model.Movement.SetDestination(point, 1, owner.Model.Weapon.AttackRange, onComplete, onRollback);
        else
            base.CreateMove(owner, onComplete, onRollback);
    }

    /// <summary>
    /// A taunter that is present takes the blow in place of the target. Without a target there is
    /// no victim, whatever the taunt.
    /// </summary>
    protected override CharacterModel? GetTargetModelForHit(GameCharacterController owner) =>
        Target is null
            ? null
            : IfPresent(owner.BattleController.GetCharacter(owner.Model.Taunt.TaunterByVulnerabilityCharacterInstanceId), owner)
                ?? base.GetTargetModelForHit(owner);

    protected override bool IsOver(CharacterModel target) => !target.CheckBehaviourLive();

    protected override bool IsInReach(CharacterModel attacker, CharacterModel victim) => attacker.TargetInWeaponRange(victim);

    protected override CharacterAction? Strike(GameCharacterController owner, CharacterModel? victim) => _point is { } point
        ? owner.Model.AttackCoordAction(owner.BattleController.Location, point)
        : owner.Model.AttackTargetAction(owner.BattleController.Location, victim);
}
