using Murvel.Platform.Navigation;
using Murvel.Platform.Physics;

namespace Murvel.Client.Characters;

/// <summary>Has paths go around its object's capsule, a zone that hurts or holds up.</summary>
public sealed class NavMeshGridModifierZone : NavMeshGridPart
{
    // Metres beside it, since walkers cut corners.
    private const float Margin = 0.4f;

    public bool Avoided { get; set; } = true;

    public override void AddSources(List<NavMeshSource> sources)
    {
        if (!Avoided || Get<CapsuleCollider>() is not { } zone)
            return;

        var width = 2 * (zone.Radius + Margin);
        sources.Add(NavMeshSource.Avoided(Transform, zone.Center, new(width, zone.Height, width)));
    }
}
