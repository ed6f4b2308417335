using System.Numerics;
using Murvel.Platform.Objects;

namespace Murvel.Client.Interface;

/// <summary>Moves its object along a straight line.</summary>
public sealed class LineAnimation : TweenVector3Animation
{
    protected override void Apply(Vector3 value) => Transform.Place(value, InLocal);
}
