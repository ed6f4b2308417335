using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <summary>An upright cylinder that stands on its object.</summary>
public sealed class TriggerDetectionRange : Component
{
    /// <summary>Metres below the base that still count, for uneven ground.</summary>
    private const float Sag = 0.1f;

    public float Height { get; set; } = 1;

    public float Radius { get; set; } = 1;

    public bool IsInRange(Vector3 position)
    {
        var above = position.Y - Transform.Position.Y;
        return above >= -Sag && above <= Height && position.IsInRangeXZ(Transform.Position, Radius);
    }
}
