using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>How a projectile flies.</summary>
[TypeFamily(typeof(string), typeof(RawNode), typeof(References))]
public abstract class ProjectileMoveDescription(RawNode node) : TypedDescription("", node)
{
    /// <summary>The projectile's life in seconds.</summary>
    public float Duration { get; } = node.GetFloat("duration");

    /// <summary>Metres per second.</summary>
    public float Speed { get; } = node.GetFloat("speed");
}

/// <summary>Stays where it is.</summary>
[TypeKey<ProjectileMoveDescription>("none")]
public sealed class NoneProjectileMoveDescription(RawNode node) : ProjectileMoveDescription(node);

/// <summary>Chases the target and hits when it is close.</summary>
[TypeKey<ProjectileMoveDescription>("homing")]
public sealed class HomingProjectileMoveDescription(RawNode node) : ProjectileMoveDescription(node);

/// <summary>Keeps moving towards the target.</summary>
[TypeKey<ProjectileMoveDescription>("follow")]
public sealed class FollowProjectileMoveDescription(RawNode node) : ProjectileMoveDescription(node);

/// <summary>Flies straight along the caster's direction, over the terrain.</summary>
[TypeKey<ProjectileMoveDescription>("unguided")]
public sealed class UnguidedProjectileMoveDescription(RawNode node) : ProjectileMoveDescription(node);

/// <summary>Flies to where the target stood at the shot.</summary>
[TypeKey<ProjectileMoveDescription>("ballistic")]
public sealed class BallisticProjectileMoveDescription(RawNode node) : ProjectileMoveDescription(node);
