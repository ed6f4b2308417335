using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

public enum MiniMapBakeObjectMode { Include, Exclude }

/// <summary>Decides whether the decor's meshes at and below it are in the minimap's background. The nearest counts.</summary>
public sealed class MiniMapBakeObject : Component
{
    public MiniMapBakeObjectMode Mode { get; set; }

    /// <summary>Without one, what is opaque and large enough to matter is.</summary>
    public static bool IsBaked(MeshRenderer renderer) => renderer.Owner.Up<MiniMapBakeObject>() is { Mode: var mode }
        ? mode == MiniMapBakeObjectMode.Include
        : renderer is { Enabled: true, Material.Blending: Blending.Opaque } && renderer.Bounds.Size.xz().Length() > 1;
}
