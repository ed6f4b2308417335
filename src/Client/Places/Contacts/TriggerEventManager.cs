using System.Diagnostics.CodeAnalysis;
using Murvel.Client.Core;
using Murvel.Platform.Physics;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <param name="trigger">The area.</param>
/// <param name="entity">Who came or went.</param>
/// <param name="entered">False for an exit.</param>
/// <param name="destruction">The exit comes from the disposal of either side.</param>
public delegate void ContactHandler(TriggerEventManager trigger, TriggerEntity entity, bool entered, bool destruction);

/// <summary>An area of trigger colliders that knows which entities are in it. It is inert until <see cref="Init"/>.</summary>
public sealed class TriggerEventManager : ControllerBase, ITriggerListener
{
    // Only grows, and a name keeps its bit, so games side by side can share it.
    private static readonly Dictionary<string, long> CollisionFlags = [];

    /// <summary>It notices entities that share one of these names.</summary>
    [Authored] private List<string> _collisionMask = [];

    private readonly Dictionary<TriggerEntity, int> _multiColliderRemainder = new(2);
    private bool _releaseOnDisable;

    public event ContactHandler? OnContactsChanged;

    [NotAuthored]
    public ControllerBase? TriggerOwner { get; set; }

    /// <summary>Whether contacts are resolved.</summary>
    [NotAuthored]
    public bool IsArmed { get; set; }

    [NotAuthored]
    public long CollisionMask { get; set; }

    [NotAuthored]
    public HashSet<TriggerEntity> Contacts { get; } = new(3);

    public static long CreateLongCollisionMask(IEnumerable<string> collisionMask)
    {
        lock (CollisionFlags)
        {
            var mask = 0L;
            foreach (var name in collisionMask)
            {
                if (!CollisionFlags.TryGetValue(name, out var bit))
                {
                    CollisionFlags[name] = bit = CollisionFlags.Count < 64
                        ? 1L << CollisionFlags.Count
                        : throw new InvalidOperationException($"No bit is left for the collision name '{name}'");
                }

                mask |= bit;
            }

            return mask;
        }
    }

    /// <summary>With release on disable, switching it off drops its contacts without an event.</summary>
    public void Init(ControllerBase triggerOwner, bool releaseOnDisable = false) =>
        (TriggerOwner, _releaseOnDisable, CollisionMask, IsArmed) = (triggerOwner, releaseOnDisable, CreateLongCollisionMask(_collisionMask), true);

    public void Dispose()
    {
        foreach (var entity in Contacts.ToArray())
            ResolveTriggerEvent(entity, enter: false, destruction: true);
        Contacts.Clear();
        _multiColliderRemainder.Clear();
        (TriggerOwner, _releaseOnDisable, CollisionMask, IsArmed) = (null, false, 0, false);
    }

    public bool IsMatchCollision(Collider collider, [NotNullWhen(true)] out TriggerEntity? entity)
    {
        entity = IsArmed ? collider.Get<TriggerEntity>() : null;
        return entity is { IsArmed: true } && (entity.CollisionMask & CollisionMask) != 0;
    }

    /// <summary>Of several colliders of one entity, the first to enter and the last to leave count.</summary>
    public void ResolveTriggerEvent(TriggerEntity entity, bool enter, bool destruction)
    {
        var inside = _multiColliderRemainder.GetValueOrDefault(entity);
        if (enter ? inside >= 1 : inside >= 2 && !destruction)
        {
            _multiColliderRemainder[entity] = inside + (enter ? 1 : -1);
            return;
        }

        if (enter)
        {
            _multiColliderRemainder[entity] = 1;
            Contacts.Add(entity);
            entity.Triggers.Add(this);
        }
        else
        {
            Release(entity);
        }

        CallOnContactsChanged(entity, enter, destruction);
        entity.CallOnTriggersChanged(this, enter, destruction);
    }

    public void OnTriggerEnter(Collider other) => OnTriggerEvent(other, enter: true);

    public void OnTriggerExit(Collider other) => OnTriggerEvent(other, enter: false);

    protected override void OnDisable()
    {
        if (!_releaseOnDisable)
            return;

        foreach (var entity in Contacts.ToArray())
            Release(entity);
    }

    protected override void OnDestroy() => Dispose();

    private void OnTriggerEvent(Collider other, bool enter)
    {
        if (IsMatchCollision(other, out var entity))
            ResolveTriggerEvent(entity, enter, destruction: false);
    }

    private void CallOnContactsChanged(TriggerEntity entity, bool enter, bool destruction) =>
        OnContactsChanged?.Invoke(this, entity, enter, destruction);

    private void Release(TriggerEntity entity)
    {
        _multiColliderRemainder.Remove(entity);
        Contacts.Remove(entity);
        entity.Triggers.Remove(this);
    }
}
