using System.Numerics;
using Murvel.Client.Characters;

namespace Murvel.Client.Places;

/// <summary>Finds how to pass an obstacle that one can't walk around: over a stile, or through a gate that a lever opens.</summary>
public sealed class PassageFinder(BattleController battle)
{
    /// <summary>Metres between a gate's middle and the ground on either side.</summary>
    private const float GateSide = 1.5f;

    /// <summary>Metres around a lever, or either end of a stile, within which there must be free ground.</summary>
    private const float Reach = 1.5f;

    private PathfindingManager Ground => battle.Manager.PathfindingManager;

    /// <summary>Where to walk to, and where the way to the goal goes on; no second point when something is to be done there first.</summary>
    public (Vector3 Near, Vector3? Far)? Find(Vector3 from, Vector3 to)
    {
        foreach (var target in battle.LocationController.UseTargets)
        {
            switch (target)
            {
                case ParkourController { Route: var route } when IsNear(from, route.Start) && Leads(route.End, to):
                    return (route.Start, route.End);
                case TargetReceiverController gate when FindSides(gate, from, to) is var (near, far):
                    if (battle.Location.TargetTriggers.Check(gate.TriggerId))
                        return (near, far);
                    if (FindLever(gate, from) is { } lever)
                        return (lever.Transform.Position, null);
                    break;
            }
        }

        return null;
    }

    /// <summary>The lever of a gate, if one can walk to it.</summary>
    public TargetTriggerController? FindLever(TargetReceiverController gate, Vector3 from)
    {
        foreach (var target in battle.LocationController.UseTargets)
        {
            if (target is TargetTriggerController lever && lever.TriggerId == gate.TriggerId && IsNear(from, lever.Transform.Position))
                return lever;
        }

        return null;
    }

    private (Vector3 Near, Vector3 Far)? FindSides(TargetReceiverController gate, Vector3 from, Vector3 to)
    {
        var (middle, side) = (gate.Transform.Position, Vector3.Transform(GateSide * Vector3.UnitZ, gate.Transform.Rotation));
        return IsNear(from, middle - side) && Leads(middle + side, to) ? (middle - side, middle + side)
            : IsNear(from, middle + side) && Leads(middle - side, to) ? (middle + side, middle - side)
            : null;
    }

    private bool IsNear(Vector3 from, Vector3 place) => Ground.CorrectCandidatePosition(from, place, Reach, out _);

    private bool Leads(Vector3 from, Vector3 to) => Ground.TryGetPointOnNavMesh(from, to, out _);
}
