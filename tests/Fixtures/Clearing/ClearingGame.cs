using Murvel.Platform.Navigation;
using Murvel.Platform.Objects;
using Murvel.Platform.Physics;
using Murvel.Platform.Stages;

namespace Murvel.Fixtures.Clearing;

/// <summary>
/// A small living scene. It finds out where one can walk, and moves everything on in steps of the same length, so
/// that a run with the same frames ends the same way.
/// </summary>
public sealed class ClearingGame : Component
{
    private const float StepSeconds = 1f / 30;

    private List<IStepped> _stepped = [];
    private float _due;

    protected override void OnStart()
    {
        var sources = new List<NavMeshSource>();
        foreach (var collider in Owner.Down<Collider>())
        {
            if (collider.IsTrigger || collider.Owner.Up<RigidBody>() is not null || collider.Owner.Up<NavMeshAgent>() is not null)
                continue;
            sources.Add(NavMeshSource.From(collider, collider is MeshCollider { Convex: false } ? NavMeshAreas.Walkable : NavMeshAreas.NotWalkable));
        }
        Stage.Navigation.RebuildNow(sources);
        // Whoever woke before there was ground finds it now.
        foreach (var agent in Owner.Down<NavMeshAgent>())
            agent.Warp(agent.Transform.Position);
        _stepped = Owner.Down<IStepped>();
    }

    protected override void OnUpdate()
    {
        _due += Stage.Time.Delta;
        if (_due < StepSeconds - 0.001f)
            return;
        // At most one step a frame: a slow computer plays slower instead of falling behind more and more.
        _due = Math.Min(_due - StepSeconds, StepSeconds);
        foreach (var stepped in _stepped)
            stepped.Step(StepSeconds);
        Stage.Physics.Step(StepSeconds);
    }
}
