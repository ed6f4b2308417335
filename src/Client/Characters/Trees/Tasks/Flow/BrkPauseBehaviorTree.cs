namespace Murvel.Client.Characters;

/// <summary>Lets its own tree rest until another starts it.</summary>
public sealed class BrkPauseBehaviorTree : BrkAction
{
    public override void OnEnd() => Owner?.DisableBehavior(pause: true);
}
