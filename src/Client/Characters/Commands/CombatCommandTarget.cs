/*
 * Pursues one character and strikes at it. Aim sets the target and clears the count of strikes;
 * CreateMove walks towards whoever should be hit, and CreateAction counts a strike and keeps the
 * action that the subclass's Strike returns. The victim is looked up anew at each of these steps,
 * so a taunt that begins midway redirects both the walk and the blow, while IsFinished goes on
 * judging the character aimed at.
 */
using System.Numerics;
using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>Goes for another character, once or for as long as it can be fought. A taunt draws it to the taunter instead.</summary>
public abstract class CombatCommandTarget : CharacterCommandTarget
{
    private CharacterModel? _targetModel;
    private bool _oneHit;
    private bool _checkWalls;

    public GameCharacterController? Target { get; private set; }

    /// <summary>How many it has started.</summary>
    protected int Attacks { get; private set; }

    public virtual void Aim(GameCharacterController? target, bool oneHit, bool checkWalls) =>
        (Target, _targetModel, _oneHit, _checkWalls, Attacks) = (target, target?.Model, oneHit, checkWalls, 0);

    public override int GetMovementRetries() => 2;

    public override bool IsFinished(GameCharacterController owner)
    {
        var model = owner.Model;
        if (model.States.Knockdown.Activated || model.States.Parkour.Activated || (_oneHit && Attacks > 0))
            return true;
        // Without a target, a one-hit command stays open until its single strike has been counted,
        // while a repeating one is finished at once.
        return _targetModel is not { } target
            ? !_oneHit
            : IsOver(target) || owner.BattleController.BodyOf(target) is null || target.Immortal.IsImmortal
                || model.GetRelationTo(target).Attitude == Attitude.Friendly || target.Taming.IsDefendingCharacter(model);
    }

    /// <summary>
    /// The wall is looked for in front of the character aimed at, even when a taunter would be hit.
    /// A completed walk stands in for the reach test but not for the wall test.
    /// </summary>
    public override bool IsInRangeToApply(GameCharacterController owner, bool isMovingCompleted) =>
        _targetModel is null
        || (!IsBehindWall(owner, _targetModel.Position)
            && (isMovingCompleted || IsInReach(owner.Model, GetTargetModelForHit(owner) ?? _targetModel)));

    public override void CreateMove(GameCharacterController owner, Action onComplete, Action onRollback)
    {
        if (GetTargetModelForHit(owner) is not { } victim)
            return;
        var range = owner.Model.GetFollowRangeForAttack(victim.Radius, victim, out var offset, false);
        owner.Model.Movement.SetDestination(victim, 1, offset, LimitRange(range), onComplete, onRollback);
    }

    public sealed override void CreateAction(GameCharacterController owner)
    {
        // Counted before the strike and whatever it returns, so a one-hit command ends after one
        // attempt even if no action came of it.
        Attacks++;
        StartedAction = Strike(owner, GetTargetModelForHit(owner));
    }

    protected static CharacterModel? IfPresent(CharacterModel? character, GameCharacterController owner) =>
        character is not null && character.CheckBehaviourLive() && owner.BattleController.BodyOf(character) is not null
            ? character
            : null;

    protected bool IsBehindWall(GameCharacterController owner, Vector3 point) =>
        _checkWalls && PhysicsHelper.CheckWalls(point, owner.Model.Position, out _, owner.World);

    protected virtual CharacterModel? GetTargetModelForHit(GameCharacterController owner) =>
        _targetModel is null ? null : IfPresent(owner.Model.Taunt.CurrentTaunter, owner) ?? _targetModel;

    /// <summary>The distance at which to stop, given the one for the weapon in hand.</summary>
    protected virtual float LimitRange(float weaponRange) => weaponRange;

    protected abstract bool IsOver(CharacterModel target);

    protected abstract bool IsInReach(CharacterModel attacker, CharacterModel victim);

    protected abstract CharacterAction? Strike(GameCharacterController owner, CharacterModel? victim);
}
