/*
 * Latches the owner's "use" event in _eventReceived, which OnUpdate turns into a status.
 * SetRegistered does the subscribing for OnAwake, OnStart and both endings, and a derived task
 * adjusts it through AlwaysListens and Receive.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Succeeds once after its object was used. It listens from its first run on.</summary>
public class BrkHasReceivedUseAction : ConditionalTask
{
    protected const string Use = "use";

    private bool _eventReceived;
    private bool _registered;

    /// <summary>It listens from the tree's beginning, and without a pause.</summary>
    protected virtual bool AlwaysListens => false;

    public override void OnAwake() => SetRegistered(AlwaysListens);

    public override void OnStart() => SetRegistered(true);

    public override BehaviorStatus OnUpdate() => _eventReceived.ToStatus();

    public override void OnEnd()
    {
        // Without an event the registration stays, so a use between two runs is still seen by the
        // next one.
        if (_eventReceived)
            SetRegistered(AlwaysListens);
        _eventReceived = false;
    }

    public override void OnBehaviorComplete()
    {
        SetRegistered(false);
        _eventReceived = false;
    }

    protected virtual void Receive(object? user) => ReceiveEvent();

    private void ReceiveEvent() => _eventReceived = true;

    private void SetRegistered(bool registered)
    {
        // Leaving on an unchanged state keeps the handlers from being registered twice.
        if (registered == _registered || Owner is null)
            return;

        _registered = registered;
        if (registered)
        {
            // Both forms are registered, so the event counts with or without a user as its
            // argument.
            Owner.RegisterEvent(Use, ReceiveEvent);
            Owner.RegisterEvent<object?>(Use, Receive);
        }
        else
        {
            Owner.UnregisterEvent(Use, ReceiveEvent);
            Owner.UnregisterEvent(Use, Receive);
        }
    }
}
