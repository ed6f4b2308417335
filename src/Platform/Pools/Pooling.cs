using System.Numerics;
using Murvel.Platform.Objects;

namespace Murvel.Platform.Pools;

public static class Pooling
{
    /// <summary>Takes an instance of a component's object and gives the instance's component of that class.</summary>
    public static T Take<T>(this ObjectPools pools, T template, SceneObject? parent = null) where T : Component =>
        pools.Take(template.Owner, parent).Get<T>()!;

    public static T Take<T>(this ObjectPools pools, T template, SceneObject? parent, Vector3 position, Quaternion rotation)
        where T : Component => pools.Take(template.Owner, parent, position, rotation).Get<T>()!;
}
