/*
 * Keeps one weapon item for a skeleton and times attack animations and effects around it.
 * LoadWeaponVisual takes the item and hides it until the hub's equipment switch shows it. Attack
 * picks a trigger and a playback speed, and stores the clip's remainder in _secondsAfterHit, which
 * ChangeAttackAnimationSpeedAfterHit uses once the blow has landed. Bow attacks go on through
 * Bow_StartOvercharge and Bow_Fire, each of which clears the other's trigger. Most effect calls go
 * through Weapon and do nothing while it is null.
 */
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Model.Items;
using Murvel.Platform.Animation;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using WeaponAttackAnimation = Murvel.Client.Characters.WeaponContainer.WeaponAttackAnimation;

namespace Murvel.Client.Characters;

/// <summary>Holds a skeleton's weapon, plays its attacks so that the blow lands when the damage does, and shows their effects.</summary>
public sealed class AttackAnimationController : AnimationSubController
{
    // Metres; the flash of a shot turns only towards a target that is farther away.
    private const float ShotFxAimDistanceThreshold = 3;
    private const float ProjectileFxSeconds = 0.12f;
    /// <summary>
    /// Shorter times are not divided by, which would give enormous speeds.
    /// </summary>
    private const float ShortestSeconds = 0.01f;
    private const string BowFire = "BowFire";
    private const string BowOvercharged = "BowOvercharged";

    private static readonly int BowStringPulled = Animator.Hash("bow_string_pulled");

    /// <summary>
    /// The path last asked for, kept even if no item came of it; the same path is then not tried
    /// again until an unload or another path replaces it.
    /// </summary>
    private string _weaponPrefabPath = "";
    /// <summary>
    /// Seconds at speed 1 from the blow to the clip's end, set by the latest Attack that found a
    /// trigger.
    /// </summary>
    private float _secondsAfterHit;

    /// <summary>Raised when the clip says that the weapon is heard.</summary>
    public event Action? OnWeaponSound;

    public GlowEffectController GlowEffect { get; } = new();

    [NotAuthored]
    public EquipmentController? CurrentWeapon { get; private set; }

    private WeaponContainer? Weapon => CurrentWeapon?.WeaponContainer;

    /// <summary>People have one.</summary>
    private CharacterAimController? AimController => field ??= Get<CharacterAimController>();

    public override void Dispose()
    {
        GlowEffect.Dispose();
        OnWeaponSound = null;
        base.Dispose();
    }

    /// <param name="isUi">For a preview in a window.</param>
    public void LoadWeaponVisual(string prefabPath, GameCharacterController? characterController, bool isUi)
    {
        if (prefabPath == _weaponPrefabPath)
            return;
        // Has to come before the path is stored, because unloading clears _weaponPrefabPath.
        UnloadWeaponVisual();
        _weaponPrefabPath = prefabPath;
        CurrentWeapon = TakeItem(prefabPath, characterController, isUi ? "UI3d" : "ShadowCasterDynamic");
        if (CurrentWeapon is null)
            return;
        GlowEffect.SetWeapon(Weapon, characterController);
        // The weapon starts hidden, and the hub then decides whether the running action shows it;
        // in the other order it would be hidden again.
        ActivateWeapon(false);
        Hub.SwitchEquipmentIfAnimationNeeds();
    }

    public void UnloadWeaponVisual()
    {
        _weaponPrefabPath = "";
        if (CurrentWeapon is null)
            return;
        // Hand and glow let go of the weapon while CurrentWeapon is still set; the next line also
        // reads its character, so the disposal comes last.
        PutAway(ActiveEquipment.Weapon);
        GlowEffect.SetWeapon(null, CurrentWeapon.CharacterController);
        CurrentWeapon.Dispose();
        CurrentWeapon = null;
    }

    public void ActivateWeapon(bool active)
    {
        Weapon?.WeaponObject.SetActive(active);
        // A hidden weapon must leave no trail, so it is cut off at once instead of fading.
        if (!active)
            AnimCb_WeaponTrailsOff(0);
        GlowEffect.ActivateWeapon(active);
    }

    /// <param name="secondsToHit">Until the model deals the damage.</param>
    public void Attack(int animIdx, float secondsToHit)
    {
        Weapon?.WeaponStartAttackFx?.Spawn();
        CurrentWeapon?.SetAnimationIndex(animIdx);
        // No weapon means fists. An animation without a trigger ends here, after the start effect
        // and the index have already been handled.
        if (TriggerOf(Weapon?.AttackAnimation ?? WeaponAttackAnimation.Fists) is not { } trigger)
            return;
        // Clears what an earlier bow shot may have left set, so that it can't act on this attack.
        Body.ResetTrigger(BowOvercharged);
        Body.ResetTrigger(BowFire);
        LowLevel.StartBuiltInAction(trigger, animIdx, CalcAttackAnimSpeed(secondsToHit, trigger, animIdx));
    }

    public void SetAimTarget(Transform? target) => AimController?.SetTargetTransform(target);

    public void InterruptAiming() => AimController?.SetAimSource(null, WeaponAttackAnimation.NoAnimation);

    /// <summary>Spreads what is left of the clip over the rest of the action.</summary>
    public void ChangeAttackAnimationSpeedAfterHit(float secondsToEnd)
    {
        // If 0.6 s of the clip remain and the action has 0.3 s, the speed becomes 2. A clip
        // without a hit mark has 0 s left after the blow, and 1 is used instead. Without a weapon
        // the speed stays as Attack set it.
        if (secondsToEnd < ShortestSeconds)
            Stage.Log.Warning("couldn't calculate attack anim speed: secondsToEnd is too small", this);
        else if (CurrentWeapon is not null)
            LowLevel.SetActionSpeed((_secondsAfterHit > 0 ? _secondsAfterHit : 1) / secondsToEnd);
    }

    public void Bow_StartOvercharge()
    {
        Body.ResetTrigger(BowFire);
        Body.SetTrigger(BowOvercharged);
    }

    public void Bow_Fire(bool arrowMiss)
    {
        // A miss skips only the weapon's own animation; the body still lets go below.
        if (!arrowMiss)
            Weapon?.WeaponAnimator?.SetTrigger(BowFire);
        Body.ResetTrigger(BowOvercharged);

        // A creature that spits has nothing to let go of.
        if (Body.Graph?.Knows(Animator.Hash(BowFire)) == true)
            Body.SetTrigger(BowFire);
    }

    public bool IsBowStringPulled() => Body.GetFloat(BowStringPulled) > 0.5f;

    public void AnimCb_PlayAttackSound() => OnWeaponSound?.Invoke();

    public void AnimCb_WeaponTrailsOn() => Weapon?.WeaponTrail?.Emitting = true;

    /// <param name="fadeTime">At 0 the trail vanishes at once; otherwise it fades.</param>
    public void AnimCb_WeaponTrailsOff(float fadeTime)
    {
        if (fadeTime > 0)
            Weapon?.WeaponTrail?.FadeOut(fadeTime);
        else
            Weapon?.WeaponTrail?.Stop();
    }

    /// <param name="fixedDirection">The shot goes straight ahead, wherever the target is.</param>
    public void PlayWeaponShotFx(GameCharacterController? targetController, WeaponDescription weapon, bool isPlayer, bool fixedDirection)
    {
        // Null for anyone but the player, so both lookups below give nothing: no additional effect
        // and no override of the shot's type.
        var modifiers = isPlayer ? Manager?.Player?.Character.SpiritCaveModifiers : null;
        if (modifiers?.TryGetShotAdditionalEffect(weapon) is { } additional)
            FxSpawner.Spawn(
                new FxSpawnArgs { PrefabPath = additional.Prefab, Position = Transform.Position, Rotation = Transform.Rotation });
        // A fixed direction passes no target, so the effect has nothing to turn to.
        Weapon?.WeaponAttackFx?.SpawnWithTargetOverride(
            fixedDirection ? null : targetController?.ActiveSkeleton.NeckTransform,
            fixedDirection ? 0 : ShotFxAimDistanceThreshold,
            modifiers?.TryGetShotEffectTypeOverride(weapon));
        Weapon?.WeaponAttackShellFx?.Spawn();
        Weapon?.EffectsController?.CreateEmissionBurst();
    }

    public void PlayProjectileFx(Vector3 fromPos, GameCharacterController? targetController, string fxId)
    {
        // Needs a weapon in hand, although the start is passed in, as well as a hit point on the
        // target and a known effect; lacking one of them, nothing is spawned.
        if (CurrentWeapon is null || targetController?.ActiveSkeleton.HitTransfrom is not { } target
            || Manager?.References?.FxViews.GetValueOrDefault(fxId) is not { } fx)
            return;
        FxSpawner.Spawn(new FxSpawnArgs
        {
            PrefabPath = fx.Prefab, Position = fromPos, Target = target, DistanceThreshold = 0.01f, MoveToPosition = target.Position,
            MoveTime = ProjectileFxSeconds,
        });
    }

    public void BreakWeapon()
    {
        // Without a break effect the attack effect isn't played either.
        if (Weapon?.WeaponBreakFx is not { } breaking)
            return;
        Weapon.WeaponAttackFx?.Spawn();
        breaking.Spawn();
    }

    public void UpdateEquipmentController() => Weapon?.EffectsController?.UpdateEmissionCycle();

    public void StartLaserWeaponVfx(Transform target) => Weapon?.LaserBeamVfx?.Play(target);

    public void StopLaserWeaponVfx() => Weapon?.LaserBeamVfx?.Stop();

    /// <summary>
    /// Fits the part of the clip before the blow into the time until the damage: a 1.2 s clip
    /// marked at 0.5 s, with damage due in 0.25 s, plays at speed 2 and leaves 0.7 s in
    /// _secondsAfterHit. That remainder is stored even when the time is too short and the speed
    /// falls back to 1.
    /// </summary>
    private float CalcAttackAnimSpeed(float secondsToHit, string trigger, int animIdx)
    {
        (var before, _secondsAfterHit) = AnimationsDurations.TimesToHit(Body.Graph, trigger, animIdx);
        return secondsToHit < ShortestSeconds ? 1 : before / secondsToHit;
    }

    /// <summary>
    /// Each name serves twice, as the trigger that starts the action and as the animation that
    /// TimesToHit looks up in the graph. If the graph lacks it, the timing falls back to 1 s before
    /// the blow and 0 after.
    /// </summary>
    private static string? TriggerOf(WeaponAttackAnimation animation) => animation switch
    {
        WeaponAttackAnimation.Fists => "ActionAttackMeleeFists",
        WeaponAttackAnimation.Knife => "ActionAttackMeleeKnife",
        WeaponAttackAnimation.OneHand => "ActionAttackMeleeOneHand",
        WeaponAttackAnimation.TwoHands => "ActionAttackMeleeTwoHands",
        WeaponAttackAnimation.Spear => "ActionAttackMeleeSpear",
        WeaponAttackAnimation.Pistol => "ActionAttackRangePistol",
        WeaponAttackAnimation.PistolPowerful => "ActionAttackRangePistolPowerful",
        WeaponAttackAnimation.ScoutRifle or WeaponAttackAnimation.CrossBow => "ActionAttackRangeRifle",
        WeaponAttackAnimation.Shotgun => "ActionAttackRangeShotgun",
        WeaponAttackAnimation.Heavy => "ActionAttackHeavy",
        WeaponAttackAnimation.Bow => "ActionAttackBowStart",
        WeaponAttackAnimation.BowSimple => "ActionAttackBowSimple",
        WeaponAttackAnimation.ThrowKnife => "ActionAttackThrowKnife",
        WeaponAttackAnimation.Item => "ActionAttackThrowItem",
        _ => null,
    };
}
