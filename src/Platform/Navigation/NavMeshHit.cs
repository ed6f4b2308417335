using System.Numerics;

namespace Murvel.Platform.Navigation;

/// <summary>Where a straight walk was stopped.</summary>
/// <param name="Normal">Away from the obstacle, level.</param>
public readonly record struct NavMeshHit(Vector3 Position, Vector3 Normal, float Distance);
