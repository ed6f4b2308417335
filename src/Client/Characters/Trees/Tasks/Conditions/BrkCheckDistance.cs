using Murvel.Platform.Behaviors;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Characters;

/// <summary>Two points are near each other, in space or on the ground.</summary>
public sealed class BrkCheckDistance : BrkConditional
{
    public SharedVector3 positionA = new();
    public SharedVector3 positionB = new();
    public bool xz;
    public SharedFloat radius = new();

    protected override bool Holds() =>
        xz ? positionA.Value.IsInRangeXZ(positionB.Value, radius.Value) : positionA.Value.IsInRange(positionB.Value, radius.Value);
}
