using System.Numerics;
using Murvel.Platform.Objects;

namespace Murvel.Client.Interface;

/// <summary>Undoes the place and the turn of its parents, so that a canvas below it covers the screen wherever they are.</summary>
public sealed class StayAtOrigin : Component
{
    protected override void OnLateUpdate() => Transform.SetWorld(Vector3.Zero, Quaternion.Identity);
}
