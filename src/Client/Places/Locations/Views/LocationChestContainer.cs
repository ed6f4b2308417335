using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>The parts of a loot object's template; it has only those that it needs.</summary>
public sealed class LocationChestContainer : Component
{
    [Authored] public EntryPointContainer EntryPointContainer { get; private set; }

    /// <summary>Nothing can be built within them.</summary>
    public ColliderBounds? ColliderBounds => Get<ColliderBounds>();

    public Transform? ChestLidTransform { get; set; }

    /// <summary>Euler angles in degrees.</summary>
    public Vector3 ChestLidOpenRotation { get; set; }

    public SceneObject[] OpenedObjects { get; set; } = [];

    public SceneObject[] ClosedObjects { get; set; } = [];

    public SceneObject? ObjectForHideInEmptyState { get; set; }

    /// <summary>The default icon follows the contents instead of the lock.</summary>
    public bool HideIconOnEmptyState { get; set; }

    public SceneObject? MiniMapIconDefault { get; set; }

    public SceneObject? MiniMapIconUnlocked { get; set; }

    public SceneObject? MiniMapIconEmpty { get; set; }
}
