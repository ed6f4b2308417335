using System.Numerics;

namespace Murvel.Client.Interface;

/// <summary>Points to the ground below its target.</summary>
public sealed class NpcFollowPointer : FollowPointer
{
    protected override Vector3? GetTargetPosition() => base.GetTargetPosition() is { } target ? target with { Y = 0 } : null;
}
