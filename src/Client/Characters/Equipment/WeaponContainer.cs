using Murvel.Client.Interface;
using Murvel.Platform.Animation;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>What makes a held item a weapon: how it is carried and swung, and its effects.</summary>
public sealed class WeaponContainer : Component
{
    public enum WeaponAttackAnimation
    {
        Fists = 0,
        Knife = 1,
        OneHand = 2,
        TwoHands = 3,
        Pistol = 4,
        ScoutRifle = 5,
        Heavy = 7,
        Shotgun = 8,
        Bow = 10,
        Spear = 12,
        CrossBow = 13,
        ThrowKnife = 14,
        NoAnimation = 15,
        Item = 16,
        Snowball = 17,
        Empty = 18,
        BowSimple = 19,
        PistolPowerful = 20,
    }

    /// <summary>The numbers are the move modes of the animator graphs.</summary>
    public enum WeaponMovementAnimation
    {
        Free = 0,
        OneHand = 1,
        Rifle = 2,
        Heavy = 3,
        SneakFree = 4,
        SneakRifle = 5,
        Bow = 8,
        Pistol = 10,
        SneakBow = 11,
        SneakHeavy = 12,
        SneakOneHand = 13,
        SneakPistol = 14,
        Dynamite = 15,
        VacuumCleaner = 16,
        Drill = 17,
    }

    /// <summary>What is shown and hidden.</summary>
    [Authored] public SceneObject WeaponObject { get; set; } = null!;

    /// <summary>What goes on the windows' layer in a preview.</summary>
    public List<SceneObject> ChangeLayerObjects => field ??= Owner.Down<Renderer>(inactive: true).ConvertAll(renderer => renderer.Owner);

    public WeaponAttackAnimation AttackAnimation { get; set; }

    public WeaponMovementAnimation MovementAnimation { get; set; }

    public WeaponMovementAnimation SneakAnimation { get; set; } = WeaponMovementAnimation.SneakFree;

    /// <summary>Picks the hit effects of the victim.</summary>
    public WeaponAttackAnimation HitEffect { get; set; }

    public Animator? WeaponAnimator { get; set; }

    public FxSpawner? WeaponStartAttackFx { get; set; }

    public FxSpawner? WeaponAttackFx { get; set; }

    public FxSpawner? WeaponAttackShellFx { get; set; }

    public FxSpawner? WeaponHitFx { get; set; }

    public FxSpawner? WeaponBreakFx { get; set; }

    public TrailRenderer? WeaponTrail { get; set; }

    public WeaponLaser? LaserBeamVfx { get; set; }

    /// <summary>The address of its arrow's template.</summary>
    public string ArrowControllerObjectPoolKey { get; set; } = "";

    public Transform? CrossBowArraowAnchor { get; set; }

    public Transform? BowArrowLookAt { get; set; }

    public WeaponEffectsController? EffectsController { get; set; }
}
