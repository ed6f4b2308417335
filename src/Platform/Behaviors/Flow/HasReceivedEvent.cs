namespace Murvel.Platform.Behaviors.Flow;

/// <summary>Succeeds once for an event that has arrived since the tree began or since it last succeeded.</summary>
public sealed class HasReceivedEvent : ConditionalTask
{
    public SharedString eventName = new();

    private string _registered = "";
    private bool _received;

    public override void OnAwake() => Owner!.RegisterEvent(_registered = eventName.Value ?? "", Receive);

    public override BehaviorStatus OnUpdate() => _received.ToStatus();

    public override void OnEnd() => _received = false;

    public override void OnBehaviorComplete()
    {
        Owner!.UnregisterEvent(_registered, Receive);
        _received = false;
    }

    private void Receive() => _received = true;
}
