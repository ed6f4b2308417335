using Murvel.Client.Core;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>On the object of a collider that areas can notice. It is inert until <see cref="Init"/>.</summary>
public sealed class TriggerEntity : ControllerBase
{
    [Authored] private List<string> _collisionMask = [];

    public event ContactHandler? OnTriggersChanged;

    [NotAuthored]
    public ControllerBase? EntityOwner { get; set; }

    /// <summary>Whether areas notice it.</summary>
    [NotAuthored]
    public bool IsArmed { get; set; }

    [NotAuthored]
    public long CollisionMask { get; set; }

    /// <summary>The areas that it is in.</summary>
    [NotAuthored]
    public HashSet<TriggerEventManager> Triggers { get; } = new(3);

    public void Init(ControllerBase entityOwner) =>
        (EntityOwner, CollisionMask, IsArmed) = (entityOwner, TriggerEventManager.CreateLongCollisionMask(_collisionMask), true);

    public void Dispose()
    {
        foreach (var trigger in Triggers.ToArray())
            trigger.ResolveTriggerEvent(this, enter: false, destruction: true);
        Triggers.Clear();
        (EntityOwner, CollisionMask, IsArmed) = (null, 0, false);
    }

    internal void CallOnTriggersChanged(TriggerEventManager trigger, bool enter, bool destruction) =>
        OnTriggersChanged?.Invoke(trigger, this, enter, destruction);

    protected override void OnDestroy() => Dispose();
}
