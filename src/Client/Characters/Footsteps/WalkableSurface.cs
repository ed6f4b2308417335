using Murvel.Platform.Objects;

namespace Murvel.Client.Characters;

/// <summary>On or above the colliders of a floor, a bridge or a rock: what it is made of. Elsewhere the terrain decides.</summary>
public sealed class WalkableSurface : Component
{
    public WalkableSurfaceType SurfaceType { get; set; } = WalkableSurfaceType.Floor;

    /// <summary>Audio views that replace the walker's own step sounds.</summary>
    public string[] StepAudioNames { get; set; } = [];
}
