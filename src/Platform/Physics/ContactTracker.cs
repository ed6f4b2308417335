/*
 * Finds which triggers a moved collider begins or ceases to touch and tells the listeners. Look
 * compares the present overlaps with the collider's Touching list and queues the differences;
 * Update calls the listeners only after that search, so they can switch objects on or off without
 * disturbing it. Touching is kept on both colliders, so a pair is reported once even if both
 * moved.
 */
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Murvel.Platform.Diagnostics;
using Murvel.Platform.Objects;

namespace Murvel.Platform.Physics;

/// <summary>
/// Knows which triggers are touched by what. The solver reports no meetings of bodies that it does not move, and here those are
/// the most important ones: a character that walks into an area. Only what moved is looked at.
/// </summary>
internal sealed class ContactTracker(DynamicTree tree, BodyStore bodies, LayerTable layers, Log log)
{
    private readonly List<IDynamicTreeProxy> _near = [];
    private readonly List<Collider> _met = [];
    private List<(Collider A, Collider B, bool Enter)> _news = [];
    private List<(Collider A, Collider B, bool Enter)> _telling = [];

    public void Update()
    {
        foreach (var follower in bodies.Followers)
        {
            if (!follower.Moved)
                continue;
            follower.Moved = false;
            foreach (var collider in follower.Colliders)
                Look(collider);
        }
        if (_news.Count == 0)
            return;
        (_news, _telling) = (_telling, _news);
        // After the swap this list holds the news that was told last time.
        _news.Clear();
        foreach (var (a, b, enter) in _telling)
        {
            // A listener may switch one of them off, which ends their contact without a word.
            if (a.IsRunning && b.IsRunning)
                Tell(a, b, enter);
            if (a.IsRunning && b.IsRunning)
                Tell(b, a, enter);
        }
    }

    private void Look(Collider collider)
    {
        _met.Clear();
        foreach (var shape in collider.Shapes)
        {
            _near.Clear();
            // This compares boxes only; Overlap then checks the true shapes of the few that
            // remain.
            tree.Query(_near, shape.WorldBoundingBox);
            foreach (var proxy in _near)
            {
                if (bodies.Find(proxy) is { } other && CanMeet(collider, other) && !_met.Contains(other) && Overlap(shape, (RigidBodyShape)proxy))
                    _met.Add(other);
            }
        }
        // Backwards because of RemoveAt. Exits are queued before the enters of the same collider.
        for (var i = collider.Touching.Count - 1; i >= 0; i--)
        {
            var other = collider.Touching[i];
            if (_met.Contains(other))
                continue;
            collider.Touching.RemoveAt(i);
            other.Touching.Remove(collider);
            _news.Add((collider, other, false));
        }
        // Sorting by number makes the order of the enters independent of the order in which the
        // tree finds them.
        _met.Sort(static (a, b) => a.Number.CompareTo(b.Number));
        foreach (var other in _met)
        {
            if (collider.Touching.Contains(other))
                continue;
            collider.Touching.Add(other);
            other.Touching.Add(collider);
            _news.Add((collider, other, true));
        }
    }

    /// <summary>
    /// Two colliders without a body can meet, hence the test for null; two of the same body can't.
    /// </summary>
    private bool CanMeet(Collider a, Collider b) =>
        (a.IsTrigger || b.IsTrigger) && a.Owner != b.Owner && (a.Body is null || a.Body != b.Body) && layers.Meet(a.Owner.Layer, b.Owner.Layer);

    private static bool Overlap(RigidBodyShape a, RigidBodyShape b) => NarrowPhase.Overlap(
        a, b, a.RigidBody!.Orientation, b.RigidBody!.Orientation, a.RigidBody.Position, b.RigidBody.Position);

    private void Tell(Collider own, Collider other, bool enter)
    {
        Tell(own.Owner, other, enter);
        // A body on the collider's own object was told by the line above.
        if (own.Body is { } body && body.Owner != own.Owner)
            Tell(body.Owner, other, enter);
    }

    private void Tell(SceneObject target, Collider other, bool enter)
    {
        // By index with a fresh count, since a listener may change the components during the loop.
        for (var i = 0; i < target.Components.Count; i++)
        {
            if (target.Components[i] is not ITriggerListener listener || target.Components[i].IsDestroyed)
                continue;
            // When a listener throws, the error is logged and the remaining ones are still told.
            try
            {
                if (enter)
                    listener.OnTriggerEnter(other);
                else
                    listener.OnTriggerExit(other);
            }
            catch (Exception error)
            {
                log.Exception(error, target.Components[i]);
            }
        }
    }
}
