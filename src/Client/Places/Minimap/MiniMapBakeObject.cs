using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

public enum MiniMapBakeObjectMode { Include, Exclude }

/// <summary>Decides whether the decor's meshes at and below it are in the minimap's background. What is excluded once stays out.</summary>
public sealed class MiniMapBakeObject : Component
{
    public MiniMapBakeObjectMode Mode { get; set; }

    /// <summary>Without one, what is opaque and large enough to matter is.</summary>
    public static bool IsBaked(MeshRenderer renderer)
    {
        var isIncluded = false;
        for (var mark = renderer.Owner.Up<MiniMapBakeObject>(); mark is not null; mark = mark.Owner.Parent?.Up<MiniMapBakeObject>())
        {
            if (mark.Mode == MiniMapBakeObjectMode.Exclude)
                return false;
            isIncluded = true;
        }

        return isIncluded || (renderer is { Enabled: true, Material.Blending: Blending.Opaque } && renderer.Bounds.Size.xz().Length() > 1);
    }
}
