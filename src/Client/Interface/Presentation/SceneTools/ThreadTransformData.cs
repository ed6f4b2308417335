using System.Numerics;
using Murvel.Platform.Objects;

namespace Murvel.Client.Interface;

/// <summary>Where an object was at one moment, so that boxes can be tested without it.</summary>
public readonly record struct ThreadTransformData(Vector3 Position, Quaternion Rotation, Vector3 LocalScale)
{
    public ThreadTransformData(Transform transform)
        : this(transform.Position, transform.Rotation, transform.LocalScale)
    {
    }
}
