using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Platform.Animation;
using Murvel.Platform.Navigation;
using Murvel.Platform.Objects;
using Murvel.Platform.Physics;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>The parts of a resource object's template; it has only those that it needs.</summary>
public sealed class LocationResourceContainer : Component
{
    /// <summary>Takes the rotation and the scale, which the interaction points don't follow.</summary>
    [Authored] public Transform MeshTransform { get; private set; }

    /// <summary>Nothing can be built within them.</summary>
    public ColliderBounds? ColliderBounds { get; set; }

    [Authored] public EntryPointContainer EntryPointContainer { get; private set; }

    /// <summary>Switched off when it is gathered.</summary>
    public NavMeshObstacle[] NavMeshObstacles { get; set; } = [];

    public Renderer[] ResourceRenderers { get; set; } = [];

    /// <summary>Falls in a random direction when it is gathered. Until then it and its colliders are switched off.</summary>
    public RigidBody? ResourceRigidbody { get; set; }

    /// <summary>Least and most degrees of yaw.</summary>
    public Vector2 RigidbodyFallDirection { get; set; } = new(0, 360);

    /// <summary>Gets the trigger "Play" when it is gathered.</summary>
    public Animator? Animator { get; set; }

    /// <summary>Hidden as soon as it is gathered.</summary>
    public SceneObject? InstantHideObject { get; set; }

    /// <summary>What is left once it is gathered, such as a stump.</summary>
    public Renderer? ActiveOnGather { get; set; }

    /// <summary>Its broken form, which takes the place of the whole one and dissolves in its stead.</summary>
    public Renderer? FractureRenderer { get; set; }

    /// <summary>Takes the place of the dissolve of the materials.</summary>
    public NoiseDissolveController? NoiseDissolveController { get; set; }

    /// <summary>Seconds from the start of a fall to the dissolve.</summary>
    public float FallTime { get; set; } = 2;

    /// <summary>Seconds.</summary>
    public float DelayBeforeDissolve { get; set; }

    /// <summary>Whole dissolves a second.</summary>
    public float DissolveSpeed { get; set; } = 1;

    public SceneObject? MiniMapIconLive { get; set; }

    public SceneObject? MiniMapIconLoot { get; set; }

    public FxSpawner? HitFxSpawner { get; set; }

    /// <summary>Sits in the crown, and plays when that meets the ground.</summary>
    public FxSpawner? FallFxSpawner { get; set; }

    public FxSpawner? DestroyFxSpawner { get; set; }

    /// <summary>Plays until it is gathered.</summary>
    public ParticleRenderer? ActiveEffect { get; set; }

    /// <summary>It sways when it is hit.</summary>
    public bool EnableResourceChop { get; set; }

    public string WeaponHitFxOverrideId { get; set; } = "";

    public Color? VacuumCleanerEffectColor { get; set; }
}
