namespace Murvel.Client.Ports;

/// <summary>Lets the rules ask about the walkable ground.</summary>
public sealed class GamePathfindingProvider(GameManager manager) : PathfindingProvider
{
    public override Vector3 PointOnNavMesh(Vector3 from, Vector3 point) => manager.PathfindingManager.PointOnNavMesh(from, point);

    public override bool TryGetPointOnNavMesh(Vector3 from, Vector3 point, out Vector3 result) =>
        manager.PathfindingManager.TryGetPointOnNavMesh(from, point, out result);

    // Awaits NewLocationController: TryPlayerSpawnSlotPosition gives the position of the entrance that the player came through.
}
