using System.Numerics;
using Murvel.Platform.Objects;

namespace Murvel.Client.Interface;

/// <summary>Makes its object larger or smaller.</summary>
public sealed class ScaleAnimation : TweenVector3Animation
{
    protected override void Apply(Vector3 value) => Transform.LocalScale = value;
}
