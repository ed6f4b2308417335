using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Commands the tree's own character to attack, with one of its attacks if that is named.</summary>
public abstract class AttackTask : BrkAction
{
    public SharedString attackId = new();

    /// <summary>An attack was commanded in this run.</summary>
    protected bool SingleHitDone { get; private set; }

    public override void OnEnd()
    {
        SingleHitDone = false;
        if (Context.CharacterController is not { } self)
            return;
        if (self.Command.IsCurrentOwner(this))
            self.Command.Stop();
        if (!attackId.IsEmpty())
            self.Model.Weapon.SetAttackDescription(null);
    }

    /// <summary>Gives the command; false if that is not possible.</summary>
    protected abstract bool Attack(GameCharacterController self);

    protected BehaviorStatus KeepAttacking(bool once)
    {
        if (Context.CharacterController is not { } self)
            return BehaviorStatus.Failure;
        if (self.Command.IsCurrentOwner(this))
            return BehaviorStatus.Running;
        if (SingleHitDone && once)
            return BehaviorStatus.Success;

        if (!attackId.IsEmpty())
            self.Model.Weapon.SetAttackDescription(Context.References.Attacks[attackId.Value]);
        SingleHitDone = Attack(self);
        return SingleHitDone ? BehaviorStatus.Running : BehaviorStatus.Failure;
    }
}
