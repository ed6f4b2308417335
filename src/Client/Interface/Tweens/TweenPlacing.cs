/*
 * Lets the movement animations set a position relative to the parent or to the world through one
 * call.
 */
using System.Numerics;
using Murvel.Platform.Objects;

namespace Murvel.Client.Interface;

internal static class TweenPlacing
{
    public static void Place(this Transform transform, Vector3 position, bool isLocal)
    {
        if (isLocal)
            transform.LocalPosition = position;
        else
            transform.Position = position;
    }
}
