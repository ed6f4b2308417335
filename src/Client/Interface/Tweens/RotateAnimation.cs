using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;

namespace Murvel.Client.Interface;

/// <summary>Turns its object between two sets of angles, in degrees.</summary>
public sealed class RotateAnimation : TweenVector3Animation
{
    protected override void Apply(Vector3 value)
    {
        if (InLocal)
            Transform.LocalRotation = Angles.FromEuler(value);
        else
            Transform.Rotation = Angles.FromEuler(value);
    }
}
