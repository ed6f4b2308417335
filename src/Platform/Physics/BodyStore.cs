/*
 * Keeps the solver's bodies in step with the colliders and rigid bodies that are switched on. A
 * change detaches a collider at once and puts it in _waiting; Refresh later attaches it, assembles
 * the rigid bodies whose colliders changed and sorts the followers. A solid collider shares the
 * follower of its rigid body, while a trigger or a collider without a body gets a static follower
 * of its own. _byShape leads from a solver shape back to its collider, which ContactTracker and
 * PairFilter rely on.
 */
using System.Numerics;
using Jitter2.Collision;
using Jitter2.Dynamics;
using Murvel.Platform.Objects;

namespace Murvel.Platform.Physics;

/// <summary>
/// The solver's bodies for the colliders and rigid bodies that are switched on. What changed is rebuilt before the next step or
/// ray, when all components of an object had their chance to wake.
/// </summary>
internal sealed class BodyStore(Jitter2.World solver)
{
    private readonly List<Follower> _followers = [];
    private readonly Dictionary<IDynamicTreeProxy, Collider> _byShape = [];
    private readonly List<Collider> _waiting = [];
    private readonly List<Follower> _incomplete = [];
    private int _lastNumber;
    private bool _sorted = true;

    /// <summary>Parents before their children.</summary>
    public List<Follower> Followers => _followers;

    public Collider? Find(IDynamicTreeProxy shape) => _byShape.GetValueOrDefault(shape);

    public void Add(Collider collider)
    {
        collider.Number = ++_lastNumber;
        _waiting.Add(collider);
    }

    public void Remove(Collider collider)
    {
        // If it stayed in the list, the next Refresh would attach a collider that is switched off.
        _waiting.Remove(collider);
        Detach(collider);
        // Contacts are cleared on both sides here, so ContactTracker finds no difference to report
        // as an exit.
        foreach (var other in collider.Touching)
            other.Touching.Remove(collider);
        collider.Touching.Clear();
    }

    public void Rebuild(Collider collider)
    {
        Detach(collider);
        // Twice in the list, it would be attached twice and leave its first follower behind.
        if (!_waiting.Contains(collider))
            _waiting.Add(collider);
    }

    public Follower Add(RigidBody body)
    {
        var follower = Create(body.Transform, body);
        // Colliders that woke before their body find it now.
        foreach (var collider in body.Owner.Down<Collider>())
        {
            // Colliders that still wait have no follower and look for their body in Attach anyway.
            if (collider is { Follower: not null, Body: null })
                Rebuild(collider);
        }
        return follower;
    }

    public void Remove(Follower follower)
    {
        foreach (var collider in follower.RigidBody!.Owner.Down<Collider>())
        {
            // This includes triggers, which have followers of their own but still name this body.
            if (collider.Body == follower.RigidBody)
                Rebuild(collider);
        }
        // Rebuild marks the follower incomplete through Detach, so this has to come after the
        // loop, or Refresh would assemble a body that the solver no longer has.
        _incomplete.Remove(follower);
        Drop(follower);
    }

    /// <summary>Rebuilds the shapes of objects that were stretched.</summary>
    public void Rescale()
    {
        // Backwards, since Rebuild drops the follower of a collider without a rigid body from this
        // list.
        for (var i = _followers.Count - 1; i >= 0; i--)
        {
            if (!_followers[i].IsStretched)
                continue;
            // Detach takes colliders out of the follower's list, hence the copy.
            foreach (var collider in _followers[i].Colliders.ToArray())
                Rebuild(collider);
        }
    }

    /// <summary>Brings the solver up to date with components that came, went or changed.</summary>
    public void Refresh()
    {
        // Attach marks bodies incomplete, so it has to run before they are assembled.
        if (_waiting.Count > 0)
        {
            foreach (var collider in _waiting)
                Attach(collider);
            _waiting.Clear();
        }
        if (_incomplete.Count > 0)
        {
            foreach (var follower in _incomplete)
                Assemble(follower);
            _incomplete.Clear();
        }
        if (!_sorted)
        {
            // List.Sort may swap equals, so the index keeps the old order within a depth: depths
            // 1, 0, 1 get (1, 0), (0, 1), (1, 2) and end as (0, 1), (1, 0), (1, 2).
            for (var i = 0; i < _followers.Count; i++)
                _followers[i].Rank = (DepthOf(_followers[i].Transform), i);
            _followers.Sort(static (a, b) => a.Rank.CompareTo(b.Rank));
            _sorted = true;
        }
    }

    private static int DepthOf(Transform transform) => transform.Parent is { } parent ? DepthOf(parent) + 1 : 0;

    private static RigidBody? NearestBody(Collider collider)
    {
        // The search begins at the collider's own object and passes over bodies that are not
        // running.
        for (var at = collider.Owner; at is not null; at = at.Parent)
        {
            if (at.Get<RigidBody>() is { IsRunning: true } body)
                return body;
        }
        return null;
    }

    private Follower Create(Transform transform, RigidBody? body)
    {
        var made = solver.CreateRigidBody();
        // Static until its transform moves, when Follower.BeginStep may make it kinematic.
        if (body is null)
            made.MotionType = MotionType.Static;
        var follower = new Follower(made, transform, body);
        _followers.Add(follower);
        _sorted = false;
        return follower;
    }

    private void Drop(Follower follower)
    {
        solver.Remove(follower.Solver);
        _followers.Remove(follower);
    }

    private void Attach(Collider collider)
    {
        collider.Body = NearestBody(collider);
        // The shapes of a solid collider wait for Assemble, since their place depends on the mass
        // centre of the whole body.
        if (!collider.IsTrigger && collider.Body is { Follower: { } home })
        {
            home.Colliders.Add(collider);
            collider.Follower = home;
            MarkIncomplete(home);
            return;
        }
        var follower = Create(collider.Transform, null);
        follower.Colliders.Add(collider);
        collider.Follower = follower;
        // The follower sits on the collider's own transform with no mass centre, so the shapes
        // need no offset.
        AddShapes(collider, new Placement(Vector3.Zero, Quaternion.Identity));
    }

    private void Detach(Collider collider)
    {
        if (collider.Follower is not { } follower)
            return;
        // Needs the collider's follower, so it comes before that is cleared.
        RemoveShapes(collider);
        follower.Colliders.Remove(collider);
        collider.Follower = null;
        collider.Body = null;
        // A follower without a rigid body has just this one collider and goes with it; that of a
        // rigid body stays, even when empty.
        if (follower.RigidBody is null)
            Drop(follower);
        else
            MarkIncomplete(follower);
    }

    private void MarkIncomplete(Follower follower)
    {
        if (!_incomplete.Contains(follower))
            _incomplete.Add(follower);
    }

    /// <summary>Builds a rigid body out of its colliders, around their common centre of mass.</summary>
    private void Assemble(Follower follower)
    {
        var origin = Placement.Of(follower.Transform);
        var center = Vector3.Zero;
        var volume = 0f;
        foreach (var collider in follower.Colliders)
        {
            RemoveShapes(collider);
            foreach (var shape in collider.CreateShapes(Placement.Of(collider.Transform).From(origin), collider.Transform.Scale, solidBody: true))
            {
                // The mass at density one serves as volume and weighs the middles: volume 1 at x =
                // 0 and 3 at x = 4 give 12 / 4 = 3. These shapes only measure and are not added to
                // the solver.
                shape.CalculateMassInertia(out _, out var middle, out var part);
                center += (Vector3)middle * part;
                volume += part;
            }
        }
        // Without volume the centre stays at the transform. This comes before AddShapes because
        // follower.Origin includes the centre.
        follower.SetMassCenter(volume > 0 ? center / volume : Vector3.Zero);
        foreach (var collider in follower.Colliders)
            AddShapes(collider, Placement.Of(collider.Transform).From(follower.Origin));
        // The shapes were added with the mass preserved, so it is set once, when they are
        // complete.
        follower.Solver.SetMassInertia(follower.RigidBody!.Mass);
    }

    private void AddShapes(Collider collider, Placement place)
    {
        var follower = collider.Follower!;
        // Kept as an array, since another pass over CreateShapes can make new objects, and the
        // solver and _byShape must hold the same ones.
        collider.Shapes = [.. collider.CreateShapes(place, collider.Transform.Scale, solidBody: follower.RigidBody is not null)];
        follower.Solver.AddShapes(collider.Shapes, MassInertiaUpdateMode.Preserve);
        // Makes ContactTracker look at the new shapes even if the object stands still.
        follower.Moved = true;
        foreach (var shape in collider.Shapes)
            _byShape.Add(shape, collider);
    }

    private void RemoveShapes(Collider collider)
    {
        foreach (var shape in collider.Shapes)
            _byShape.Remove(shape);
        if (collider.Shapes.Length > 0)
            collider.Follower!.Solver.RemoveShapes(collider.Shapes, MassInertiaUpdateMode.Preserve);
        collider.Shapes = [];
    }
}
