/*
 * Lets two shapes collide only if both are known, neither is a trigger, their layers meet and no
 * joint holds their bodies together.
 */
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using SolverBody = Jitter2.Dynamics.RigidBody;

namespace Murvel.Platform.Physics;

/// <summary>Tells the solver which shapes can push each other. It only reads, since the solver asks from several threads.</summary>
internal sealed class PairFilter(BodyStore bodies, LayerTable layers) : IBroadPhaseFilter
{
    private readonly HashSet<(SolverBody, SolverBody)> _jointed = [];

    public void Join(SolverBody a, SolverBody b) => _jointed.Add((a, b));

    /// <summary>
    /// Takes the bodies in the same order as Join, since the pair is stored as given.
    /// </summary>
    public void Part(SolverBody a, SolverBody b) => _jointed.Remove((a, b));

    public bool Filter(IDynamicTreeProxy proxyA, IDynamicTreeProxy proxyB)
    {
        if (bodies.Find(proxyA) is not { } a || bodies.Find(proxyB) is not { } b)
            return false;
        if (a.IsTrigger || b.IsTrigger || !layers.Meet(a.Owner.Layer, b.Owner.Layer))
            return false;
        var (first, second) = (((RigidBodyShape)proxyA).RigidBody!, ((RigidBodyShape)proxyB).RigidBody!);
        // The solver may name the two in either order, so both are looked up.
        return !_jointed.Contains((first, second)) && !_jointed.Contains((second, first));
    }
}
