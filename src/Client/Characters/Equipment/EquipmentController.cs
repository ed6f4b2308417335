/*
 * Wraps one held item so that it can be taken from a pool, given to a character and put back. Init
 * wakes the object, sets its shadows and starts the effects of whichever container the item has;
 * Dispose ends the tool effects and the laser, lets go of the character and clears the dissolve
 * for the next user. In between, the animation index set for a blow decides what GetAnimationInfo
 * finds.
 */
using Murvel.Client.Core;
using Murvel.Platform.Assets;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Characters;

/// <summary>The pooled view of a weapon, a tool or a carried box.</summary>
public sealed class EquipmentController : PoolItemController
{
    /// <summary>
    /// A component that was found is kept, while a missing one is looked up again at each read.
    /// </summary>
    public ToolContainer? ToolContainer => field ??= Get<ToolContainer>();

    public WeaponContainer? WeaponContainer => field ??= Get<WeaponContainer>();

    /// <summary>
    /// Adds the component if the item lacks one, so this is never null.
    /// </summary>
    public HoldableEquipment Holdable => field ??= Get<HoldableEquipment>() ?? Owner.Add<HoldableEquipment>();

    /// <summary>
    /// Collected once, inactive ones included; renderers added after the first read are not in it.
    /// </summary>
    public List<Renderer> AllRenderers => field ??= [.. Owner.Down<MeshRenderer>(inactive: true)];

    public bool UseWeaponSoundOnHit { get; set; } = true;

    /// <summary>It is switched with the weapon's visibility.</summary>
    public SceneObject? ActiveFx { get; set; }

    public WeaponRagdollTargets? WeaponRagdollTargets { get; set; }

    /// <summary>Metres a second with which it throws a body that it kills.</summary>
    public float VelocityHit { get; set; } = 5;

    public int CurrentAnimationIndex { get; private set; }

    /// <summary>Null for a box, and in windows.</summary>
    public GameCharacterController? CharacterController { get; private set; }

    public void Init(GameManager manager, GameCharacterController? characterController)
    {
        Owner.SetActive(true);
        InnerInit(manager);
        CharacterController = characterController;
        // Set both ways at each Init, because a pooled item may have been held by a ghost before.
        var shadows = characterController is { Model.IsGhost: true } ? ShadowMode.Off : ShadowMode.On;
        AllRenderers.ForEach(renderer => renderer.Shadows = shadows);
        WeaponContainer?.EffectsController?.Init();
        WeaponContainer?.LaserBeamVfx?.Init(manager);
        ToolContainer?.VacuumCleanerEffect?.Init(manager);
        ToolContainer?.DrillEffect?.Init(manager);
    }

    public override void Prepare() => Owner.SetActive(false);

    public override void Dispose()
    {
        ToolContainer?.VacuumCleanerEffect?.Dispose();
        ToolContainer?.DrillEffect?.Dispose();
        WeaponContainer?.LaserBeamVfx?.Dispose();
        CharacterController = null;
        ResetVisualForPool();
        base.Dispose();
    }

    public void ResetVisualForPool() => Dissolve.Set(AllRenderers, 0);

    /// <summary>
    /// The index counts within WeaponRagdollTargets.Animations, and the entry there is used only if
    /// its attack animation matches the weapon's.
    /// </summary>
    public void SetAnimationIndex(int index) => CurrentAnimationIndex = index;

    /// <summary>From which side the present blow comes; null for a straight one.</summary>
    public WeaponRagdollAnimation? GetAnimationInfo() =>
        WeaponRagdollTargets?.Animations.ElementAtOrDefault(CurrentAnimationIndex) is { } blow
        && blow.AttackAnimation == WeaponContainer?.AttackAnimation
            ? blow
            : null;

    public override void ValidateAsset(AssetValidationContext context) =>
        context.Expect(WeaponContainer is null || VelocityHit != 0, "Velocity hit is 0");
}
