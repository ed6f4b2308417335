using Murvel.Platform.Navigation;
using Murvel.Platform.Physics;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>The parts of something that can be carried.</summary>
public class LocationDragboxContainer : LocationDecorContainer
{
    /// <summary>In the way while it stands on the ground.</summary>
    [Authored] public NavMeshObstacle Obstacle { get; private set; }

    public Collider? DragCollider { get; set; }
}
