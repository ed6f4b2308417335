/*
 * Shows and hides the character, and plays its sounds and its weapon, tool and hit effects. Body
 * and weapon dissolve through Fade, with a routine kept for each so that a new fade can stop the
 * one before; simple attachments are just switched on or off. Mob stealth and stasis drive these
 * fades from model events. Much of the rest passes requests on to the animation controllers, the
 * sound manager or the effect spawner, adding checks for missing weapons, sounds or paths.
 */
using System.Collections;
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;

namespace Murvel.Client.Characters;

/// <content>Fading in and out, sounds, and the effects of weapons and tools.</content>
public sealed partial class GameCharacterController
{
    /// <summary>Whole dissolves in a second.</summary>
    private const float VisibilityFadeSpeed = 5;

    /// <summary>Metres from the camera at which a shake is no longer felt.</summary>
    private const float ShakeReach = 25;

    private Routine? _fadeCharacter;
    private Routine? _fadeWeapon;
    /// <summary>
    /// Stays null for pets and for views without idle sounds or a usable pair of times.
    /// </summary>
    private Routine? _idleSound;

    public event Action<GameCharacterController?>? OnTargetSelected;

    /// <summary>Raised for the named moments of the active skeleton's clips.</summary>
    public event EventHandler<OnAnimationEventArgs>? OnAnimationEvent;

    /// <summary>
    /// Changes when a weapon fade ends, not when it starts, so during a fade it still holds the old
    /// value.
    /// </summary>
    public bool WeaponIsVisible { get; private set; } = true;

    public void UpdateVisibility(bool visible)
    {
        UpdateVisibilityCharacter(visible);
        UpdateVisibilityWeapon(visible);
        UpdateAdditionalPrefabsVisibility(visible);
    }

    /// <summary>A body of which a part can't dissolve stays as it is.</summary>
    public void UpdateVisibilityCharacter(bool visible)
    {
        // A part without a material yields null here, not false, and so doesn't block the fade.
        if (ActiveSkeleton.AllRenderers.Exists(static part => part.Material?.Reads(ShaderProperties.DissolvePropertyId) == false))
        {
            Stage.Log.Warning("Character have wierd shader, check it!", this);
            return;
        }

        // Two fades on the same renderers would pull the dissolve in opposite directions, so the
        // old one stops first.
        _fadeCharacter?.Stop();
        _fadeCharacter = Fade(ActiveSkeleton.AllRenderers, visible, null);
    }

    public void UpdateVisibilityWeapon(bool visible)
    {
        if (Animation.EquipmentHolder?.Equipment?.EquipmentController is not { } held)
            return;

        // The weapon's active effect is switched at once; only its renderers dissolve.
        held.ActiveFx?.SetActive(visible);
        _fadeWeapon?.Stop();
        _fadeWeapon = Fade(held.AllRenderers, visible, () => WeaponIsVisible = visible);
    }

    public void UpdateAdditionalPrefabsVisibility(bool visible)
    {
        foreach (var attachment in ActiveSkeleton.SimpleContainers)
            attachment.ObjectTransform.Owner.SetActive(visible);
    }

    public void PlaySound(AudioView? audioView) => GameManager.SoundManager.PlaySound(audioView, Transform, is3D: true);

    public void PlaySound(string soundName) => GameManager.SoundManager.PlaySound(soundName, Transform, is3D: true);

    /// <summary>One of them by chance; nothing for an empty list.</summary>
    public void PlayAnySound(IReadOnlyList<AudioView> sounds)
    {
        // Next gives 0 to Count - 1, so the index fits; the check keeps an empty list from being
        // indexed.
        if (sounds.Count > 0)
            PlaySound(sounds[Stage.Random.Next(sounds.Count)]);
    }

    public void ShakeCamera(float shakePower, float shakeTime)
    {
        var camera = BattleController.CameraSystemController;
        // Falls off in a straight line: at 10 metres 1 - 10 / 25 = 0.6 of the power is left, and
        // from 25 metres on none. The clamp keeps the factor from going negative.
        var nearness = Math.Clamp(1 - Vector3.Distance(Transform.Position, camera.Transform.Position) / ShakeReach, 0, 1);
        camera.Shake(shakePower * nearness, amplitude: 0.15f, frequency: 10, shakeTime);
    }

    public void OnAnimationEventFired(string eventName) => OnAnimationEvent?.Invoke(this, new OnAnimationEventArgs(eventName));

    /// <summary>
    /// Stores nothing; it only tells the listeners, who must be ready for null when there is no
    /// target.
    /// </summary>
    public void SetTarget(GameCharacterController? target) => OnTargetSelected?.Invoke(target);

    public void SetAimTarget(Transform? target) => Animation.AttackAnimationController.SetAimTarget(target);

    public void LoadWeaponVisual() => LoadWeaponVisual(Model.Weapon.Description);

    /// <summary>
    /// The prefab is picked by the weapon's view, so a weapon other than the one the model holds
    /// can be shown too.
    /// </summary>
    public void LoadWeaponVisual(WeaponDescription weapon) =>
        Animation.AttackAnimationController.LoadWeaponVisual(WeaponViewSettings.SelectWeaponViewPrefab(weapon.View), this, isUi: false);

    public void UnloadWeaponVisual() => Animation.AttackAnimationController.UnloadWeaponVisual();

    public void BreakWeapon() => Animation.AttackAnimationController.BreakWeapon();

    public bool CanUseWeaponSoundOnHit() => Animation.CurrentWeapon is { UseWeaponSoundOnHit: true };

    /// <summary>
    /// The override stays in place until it is set again or cleared with null.
    /// </summary>
    public void SetToolHitOverrideSfx(IReadOnlyList<AudioView>? sounds) => Animation.GatherAnimationController.ToolHitSfxOverride = sounds;

    public void ClearToolHitOverrideSfx() => SetToolHitOverrideSfx(null);

    public void SetTargetHitOverrideFx(string? path) => Animation.GatherAnimationController.TargetBuildingHitFxOverride = path;

    /// <summary>
    /// Has work only when the tool broke: the break is played while the tool is still in hand, then
    /// the tool is unset, then the gathering is ended as failed.
    /// </summary>
    public void ResourceGather(bool toolIsBroken)
    {
        if (!toolIsBroken)
            return;

        Animation.GatherAnimationController.BreakTool();
        OnToolSet(null);
        Animation.GatherAnimationController.GatherFailed();
    }

    public void PlayWeaponShotFx(GameCharacterController? target, WeaponDescription weapon, bool fixedDirection) =>
        Animation.AttackAnimationController.PlayWeaponShotFx(target, weapon, Model.IsPlayer, fixedDirection);

    public void PlayProjectileFx(Vector3 from, GameCharacterController? target, string fxId) =>
        Animation.AttackAnimationController.PlayProjectileFx(from, target, fxId);

    /// <summary>
    /// Takes the weapon and the hit point from the attacker, and passes no effect id, so that just
    /// the weapon's own hit effect can play.
    /// </summary>
    public void PlayWeaponHitFx(GameCharacterController? attacker)
    {
        if (attacker.Alive())
            PlayWeaponHitFx(attacker.Animation.CurrentWeapon, attacker.ActiveSkeleton.HitTransfrom.Position, null);
    }

    /// <summary>
    /// Can play two effects at this character's hit point: the one named by the id, and the
    /// weapon's own, which also gets the attacker's position. Without a weapon neither plays, even
    /// if an id is given.
    /// </summary>
    public void PlayWeaponHitFx(EquipmentController? attackerWeapon, Vector3 attackerPosition, string? fxId)
    {
        if (attackerWeapon is null)
            return;

        var place = ActiveSkeleton.HitTransfrom.Position;
        if (!string.IsNullOrEmpty(fxId))
            FxSpawner.Spawn(new FxSpawnArgs { PrefabPath = References.FxViews[fxId].Prefab, Position = place });

        attackerWeapon.WeaponContainer?.WeaponHitFx?.SpawnWithPosRotOverride(place, attackerPosition);
    }

    public void PlayKnockbackLandingFx(string? fxPath)
    {
        if (!string.IsNullOrEmpty(fxPath))
            FxSpawner.Spawn(new FxSpawnArgs { PrefabPath = fxPath, Position = Transform.Position });
    }

    public void EmitWaterSplash() => BattleController.WaterSplashManager.ForceEmit(CharacterContainer.WaterSplashEmitter);

    /// <summary>
    /// Goes through the model instead of playing the clip here. An unknown emotion is ignored.
    /// </summary>
    public void PlayEmotion(string emotionId)
    {
        if (References.EmotionViews.TryGetValue(emotionId, out var emotion))
            Model.CallAnimation(emotion.AnimationView.Id);
    }

    /// <summary>A hidden object runs no routine, so it takes the end state at once.</summary>
    private Routine? Fade(IReadOnlyList<Renderer> renderers, bool visible, Action? onEnd)
    {
        // This is the dissolve amount, so 0 is fully shown and 1 fully gone.
        var to = visible ? 0 : 1;
        if (Owner.ActiveInTree)
            return Run(Dissolve.Fade(renderers, to, VisibilityFadeSpeed, Stage.Time, onEnd));

        Dissolve.Set(renderers, to);
        // Callers rely on the callback in both branches; without it WeaponIsVisible would keep its
        // old value for a hidden character.
        onEnd?.Invoke();
        return null;
    }

    /// <summary>
    /// Stops a running fade and puts the weapon back to its plain look. The flag is set here by
    /// hand, as the end of the stopped fade can't be counted on to do it.
    /// </summary>
    private void SetWeaponFadeInstant()
    {
        _fadeWeapon?.Stop();
        WeaponIsVisible = true;
        Animation.EquipmentHolder?.Equipment?.EquipmentController?.ResetVisualForPool();
    }

    /// <summary>
    /// Entering mob stealth hides body, weapon and attachments; leaving it shows them, after the
    /// voice controller has been told.
    /// </summary>
    private void OnMobStealthChanged(State mobStealth)
    {
        if (!mobStealth.Activated)
            BattleController.MobStealthVoiceSpeechController.ProcessShowVisibility(Model);

        UpdateVisibility(!mobStealth.Activated);
    }

    /// <summary>
    /// Stasis hides the weapon and the attachments but leaves the body's renderers alone. Material
    /// effects are stopped on entering and on leaving.
    /// </summary>
    private void OnStasisChanged(State stasis)
    {
        Animation.MaterialController.Effects.Stop(this);
        UpdateVisibilityWeapon(!stasis.Activated);
        UpdateAdditionalPrefabsVisibility(!stasis.Activated);
    }

    private void StartIdleSound()
    {
        var sounds = AvatarView.Sounds.GetIdleSounds(Model.Customization.Gender);
        // The list pattern needs at least two times, shortest and longest, and ignores further
        // ones; a null or shorter list means no idle sound.
        if (!Model.IsPet && sounds.Count > 0 && AvatarView.Sounds.IdleSoundTime is [var shortest, var longest, ..])
            _idleSound = Run(IdleSound(sounds, shortest, longest));
    }

    private IEnumerator IdleSound(List<AudioView> sounds, float shortest, float longest)
    {
        // Each has a rhythm of its own.
        float[] pauses = [Pause(), Pause(), Pause()];
        // The three pauses are drawn once and then repeated: 4, 9 and 6 seconds would go on as 4,
        // 9, 6. The loop ends when it finds the character dead.
        for (var i = 0; !Model.IsDead; i = (i + 1) % pauses.Length)
        {
            yield return Wait.Seconds(pauses[i]);
            PlayAnySound(sounds);
        }

        float Pause() => Stage.Random.Range(shortest, longest);
    }
}
