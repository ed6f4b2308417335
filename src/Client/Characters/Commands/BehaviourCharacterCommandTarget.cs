namespace Murvel.Client.Characters;

/// <summary>Uses an object whose behaviour trees decide what comes of it.</summary>
public sealed class BehaviourCharacterCommandTarget : CallbackCharacterCommandTarget
{
    public const string UseActionMessage = "use";

    public override bool IsFinished(GameCharacterController owner) => IsUsed || Target is not IUseTargetBehaviorDesignerConsumer;

    protected override void Use(GameCharacterController owner)
    {
        (Target as IUseTargetBehaviorDesignerConsumer)?.BehaviorTrees?.SendEvent(UseActionMessage, owner.Model);
        base.Use(owner);
    }
}
