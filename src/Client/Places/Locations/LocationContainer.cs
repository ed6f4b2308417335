using Murvel.Platform.Objects;
using Murvel.Platform.Physics;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>The fixed parts of a location's scene.</summary>
public sealed class LocationContainer : Component
{
    /// <summary>The parent of all that stands in the location.</summary>
    [Authored] public Transform LocationTransform { get; private set; }

    /// <summary>The parent of the views that wait in the live pool.</summary>
    [Authored] public Transform LivePoolTransform { get; private set; }

    /// <summary>The floor of a terrain that has no colliders of its own.</summary>
    [Authored] public BoxCollider? LocationCollider { get; private set; }

    /// <summary>Shows a square of one metre.</summary>
    [Authored] public MeshRenderer WaterRenderer { get; private set; }

    [Authored] public LocationLeaveBorderSettings LocationLeaveBorderSettings { get; private set; } = new();

    public LocationWaterMeshLinkSurfacesController? WaterMeshLinkSurfaces => Get<LocationWaterMeshLinkSurfacesController>();

    public SceneObject WaterPlane => WaterRenderer.Owner;
}
