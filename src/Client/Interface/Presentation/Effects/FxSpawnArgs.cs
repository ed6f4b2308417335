using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Which effect to spawn, where, and what its components need to know.</summary>
[Authored]
public record struct FxSpawnArgs()
{
    /// <summary>Goes before <see cref="PrefabPath"/>.</summary>
    public FxObject? Prefab { get; set; }

    public string? PrefabPath { get; set; }

    public Transform? Parent { get; set; }

    /// <summary>Gives position and scale in place of <see cref="Position"/> and <see cref="Scale"/>.</summary>
    public Transform? Anchor { get; set; }

    public Vector3 Position { get; set; }

    public Vector3 Scale { get; set; } = Vector3.One;

    public bool TakeAnchorRotation { get; set; }

    public Quaternion Rotation { get; set; } = Quaternion.Identity;

    /// <summary>Metres; keeps an effect from being hidden by the body that it belongs to.</summary>
    public float MoveTowardsCamera { get; set; }

    public bool SpawnIfOutOfCamera { get; set; }

    public Transform? Target { get; set; }

    /// <summary>Metres; the effect turns only towards a target that is farther away.</summary>
    public float DistanceThreshold { get; set; }

    /// <summary>Positive: debris blows apart; negative: it doesn't; 0: as the template says.</summary>
    public int OverrideBlowing { get; set; }

    public Vector3 MoveToPosition { get; set; }

    public Transform? MoveToTransform { get; set; }

    /// <summary>Seconds.</summary>
    public float MoveTime { get; set; }

    /// <summary>Seconds; counts when positive.</summary>
    public float LifeTimeOverride { get; set; }

    /// <summary>Seconds, for components that run a life of their own.</summary>
    public float LifeCycleDuration { get; set; }

    public readonly Vector3 Destination => MoveToTransform.Alive() ? MoveToTransform.Position : MoveToPosition;
}
