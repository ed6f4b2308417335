using Murvel.Platform.Assets;
using Murvel.Platform.Meshes;
using Murvel.Platform.Navigation;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Characters;

/// <summary>Makes the mesh that its object shows ground to walk on, or an obstacle.</summary>
public sealed class NavMeshGridModifierMesh : NavMeshGridPart
{
    public bool Walkable { get; set; }

    /// <summary>Counts in place of the mesh that is shown.</summary>
    public Mesh? Mesh { get; set; }

    public override void AddSources(List<NavMeshSource> sources)
    {
        if ((Mesh ?? Get<MeshRenderer>()?.Mesh) is { } mesh)
            sources.Add(NavMeshSource.FromMesh(mesh, Transform.World, AreaOf(Walkable)));
    }

    public override void ValidateAsset(AssetValidationContext context) => context.Expect(
        Mesh is not null || Get<MeshRenderer>() is not null,
        "NavMeshGridModifierMesh: no meshes to bake, object can be optimized by removing navmesh modifier mesh");
}
