/*
 * Adds one blocking box, read from the transform, Center and Size at placement; later changes
 * count from the next placement.
 */
using System.Numerics;
using Murvel.Platform.Navigation;

namespace Murvel.Client.Characters;

/// <summary>A box in which nobody may walk.</summary>
public sealed class NavMeshGridModifierVolume : NavMeshGridPart
{
    public Vector3 Size { get; set; } = Vector3.One;

    public Vector3 Center { get; set; }

    public override void AddSources(List<NavMeshSource> sources) => sources.Add(NavMeshSource.Blocking(Transform, Center, Size));
}
