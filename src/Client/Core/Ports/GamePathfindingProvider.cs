/*
 * Passes questions about walkable points on to the pathfinding manager, and finds the player's
 * entrance in the current battle's location.
 */
using System.Numerics;
using Murvel.Client.Places;
using Murvel.Model.Core;

namespace Murvel.Client.Core;

/// <summary>Lets the rules ask about the walkable ground.</summary>
public sealed class GamePathfindingProvider(GameManager manager) : PathfindingProvider
{
    public override Vector3 PointOnNavMesh(Vector3 from, Vector3 point) => manager.PathfindingManager.PointOnNavMesh(from, point);

    public override bool TryGetPointOnNavMesh(Vector3 from, Vector3 point, out Vector3 result) =>
        manager.PathfindingManager.TryGetPointOnNavMesh(from, point, out result);

    /// <summary>The entrance through which the player came.</summary>
    public override bool TryPlayerSpawnSlotPosition(out Vector3 result)
    {
        LocationEntrance? entrance = null;
        // Without a battle controller the call is skipped and the entrance stays null. The result
        // is then zero and the method returns false, so callers must check that before using the
        // point.
        manager.BattleController?.LocationController.TryGetEntrance(manager.World?.GlobalMapMovement.Entrance, out entrance);
        result = entrance?.Position ?? Vector3.Zero;
        return entrance is not null;
    }
}
