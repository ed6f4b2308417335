using Murvel.Platform.Assets;
using Murvel.Platform.Meshes;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Places;

/// <summary>What target markers are made of.</summary>
public static class TargetRecipes
{
    /// <summary>A white band of radius 1 that lies just above the ground.</summary>
    [Recipe("mesh/target_ring")]
    public static Mesh Ring() => Shape.Lathe(32, (1, 0.05f), (0.88f, 0.06f)).Paint(Color.White).ToMesh();
}
