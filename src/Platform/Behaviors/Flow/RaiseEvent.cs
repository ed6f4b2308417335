namespace Murvel.Platform.Behaviors.Flow;

/// <summary>Sends an event to its own tree.</summary>
public sealed class RaiseEvent : ActionTask
{
    public SharedString eventName = new();

    public override BehaviorStatus OnUpdate()
    {
        Owner!.SendEvent(eventName.Value ?? "");
        return BehaviorStatus.Success;
    }
}
