using Murvel.Client.Core;
using Murvel.Platform.Objects;

namespace Murvel.Client.Characters;

/// <summary>Tells how a scenario's projectile ends. One whose effect has none ends where it hits.</summary>
public sealed class ProjectileContainer : ControllerBase
{
    /// <summary>Off for one that stays where it hit until its time is over, or until its logic ends it.</summary>
    public bool DestroyOnHit { get; set; } = true;

    /// <summary>The part that has to reach the target, if it isn't the middle.</summary>
    public Transform? CollisionDetector { get; set; }

    /// <summary>Square metres; 0 for the usual distance.</summary>
    public float OverridenHitSqrDistance { get; set; }

    /// <summary>It points the way it flies.</summary>
    public bool RotateAlongMovement { get; set; } = true;
}
