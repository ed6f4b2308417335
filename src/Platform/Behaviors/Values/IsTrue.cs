namespace Murvel.Platform.Behaviors.Values;

/// <summary>Succeeds while a boolean is set.</summary>
public sealed class IsTrue : ConditionalTask
{
    public SharedBool value = new();

    public override BehaviorStatus OnUpdate() => value.Value.ToStatus();
}
