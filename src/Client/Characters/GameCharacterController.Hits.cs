/*
 * Turns hits and health changes into reactions, effects and cries of pain. OnHit bends the body,
 * then for real damage announces the hit, spawns impact, blood and damage effects and may knock a
 * carried box loose. Health changes arrive through a separate event, which records healing for the
 * replay and plays the damage sound. Sounds are rationed by the time of the last cry, kept in
 * _lastHitTime.
 */
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Platform.Stages;

namespace Murvel.Client.Characters;

/// <content>How hits and wounds look and sound.</content>
public sealed partial class GameCharacterController
{
    private const float DamageSoundChance = 0.125f;

    /// <summary>Seconds after a cry of pain without another, and until another is certain.</summary>
    private const float DamageSilencePeriod = 2, DamageChanceApplyPeriod = 5;

    /// <summary>Degrees that a blow bends the spine.</summary>
    private const float LongestBend = 30, LongestBendKnockedDown = 11;

    /// <summary>
    /// Starts below any whole health value from 0 up, so the first change isn't taken for a repeat.
    /// </summary>
    private int _lastHealthValue = -1;
    /// <summary>
    /// Time of the last cry, not of the last hit. Minus infinity makes the first wound count as
    /// long awaited, so it is certain to sound.
    /// </summary>
    private double _lastHitTime = double.NegativeInfinity;

    private void OnHit(HitParams hit)
    {
        if (hit.Attacker is not { } attacker || hit.IsMiss)
            return;

        var longestBend = Model.States.Knockdown.Activated ? LongestBendKnockedDown : LongestBend;
        // The difference points from the source of the blow to the character, so the body bends
        // away from it. This comes before the damage check, so a blow that does under 1 damage
        // still shows.
        Animation.StartHitReaction(Model.Position - hit.SourcePosition, longestBend);
        if (hit.Damage < 1)
            return;

        World.WorldEventBus.SendHit(Model, hit.WeaponDescription, attacker.AvatarId);
        TrySpawnEffects(hit, attacker);
        TrySpawnDamageEffects(hit.DamageEffectType);
        if (hit.MaterialEffectType == MaterialEffectType.Cold)
            Animation.MaterialController.Effects.Play(this, "@ColdSlowEnemies", 1);

        DropDragboxAfterHit();
    }

    private void TrySpawnEffects(in HitParams hit, CharacterModel attacker)
    {
        if (hit.WeaponDescription is not { } weapon || WeaponViewSettings.SelectWeaponViewPrefab(weapon.View).Length == 0
            || ActiveSkeleton.FxSpawnerHitBody is not { } onBody)
            return;

        var place = ActiveSkeleton.HitTransfrom.Position;
        // The weapon's impact shows on the first hit only; blood below isn't bound to that.
        if (hit.FirstHit && weapon.View.ImpactFx is { } impact)
            SpawnWith(onBody, impact.Prefab, place, hit.SourcePosition, 1);

        // The kind of blood comes from the weapon in the attacker's hands, so an attacker without
        // a controller or a weapon leaves none.
        if (FindController(attacker)?.Animation.CurrentWeapon?.WeaponContainer is not { HitEffect: var kind })
            return;

        // Keeps its default unless the attacker is the player and has a modifier that overrides
        // it.
        BloodEffectType bloodType = default;
        if (attacker.IsPlayer)
            attacker.SpiritCaveModifiers?.TryGetBloodEffectTypeOverride(out bloodType);

        if (ActiveSkeleton.AttackAnimationBlood?.Find(kind, bloodType) is not { } blood)
            return;

        SpawnWith(onBody, blood.BodyFx, place, hit.SourcePosition, blood.BodyScale);
        if (ActiveSkeleton.FxSpawnerHitFloor is { } onFloor)
            SpawnWith(onFloor, blood.FloorFx, onFloor.Transform.Position, hit.SourcePosition, blood.FloorScale);
    }

    private void TrySpawnDamageEffects(DamageEffectType type)
    {
        // The spawner isn't used below; a skeleton without one simply shows no damage effects.
        if (ActiveSkeleton.FxSpawnerHitBody is null)
            return;

        var body = ActiveSkeleton.HitTransfrom;
        if (type == DamageEffectType.Lightning)
            FxSpawner.Spawn(new FxSpawnArgs { PrefabPath = "@Weapon_lightning_hit_fx", Position = body.Position });
        else if (type == DamageEffectType.Fire && !Model.IsDead)
            FxSpawner.Spawn(new FxSpawnArgs { PrefabPath = "@FireSparks", Position = body.Position, Parent = ActiveSkeleton.Transform });
    }

    /// <summary>
    /// Reuses the spawner's other arguments and changes the path. The prefab is cleared too, so one
    /// left from before can't compete with the path.
    /// </summary>
    private static void SpawnWith(FxSpawner spawner, string? path, Vector3 position, Vector3 source, float scale)
    {
        spawner.SpawnArgs = spawner.SpawnArgs with { Prefab = null, PrefabPath = path };
        spawner.SpawnWithPosRotOverride(position, source, scale);
    }

    private GameCharacterController? FindController(CharacterModel? character) =>
        character is not null && BattleController.TryGetCharacterController(character, out var controller) ? controller : null;

    private void OnHealthChanged(double oldValue, double newValue, double resistedAmount, bool isCritical, bool isEffective)
    {
        // Health is compared in whole points, so a drop from 57.9 to 57.2 after 57 was seen ends
        // here.
        if ((int)newValue == _lastHealthValue)
            return;

        _lastHealthValue = (int)newValue;
        // Both values are cut to whole points first: 80.4 to 77.9 is 77 - 80 = -3 and may sound;
        // the way back is a heal of 3.
        var change = (int)newValue - (int)oldValue;
        // A loss caused by a new health maximum is no wound and stays silent.
        if (change > 0)
            World.Player.Replay.AssaultRecorder?.WriteCharacterHeal(Model, change);
        else if (change < 0 && !Model.Stats.Health.IsUpdatingHealthMaximum)
            PlayDamageSound();
    }

    private void PlayDamageSound()
    {
        var quiet = Stage.Time.Now - _lastHitTime;
        // Counted from the last cry: under 2 seconds there is none, from 2 to 5 seconds a wound
        // has a chance of 1 in 8, and from 5 seconds on it is certain.
        if (quiet < DamageSilencePeriod || (quiet < DamageChanceApplyPeriod && Stage.Random.Value > DamageSoundChance))
            return;

        _lastHitTime = Stage.Time.Now;
        PlayAnySound(AvatarView.Sounds.GetDamageSounds(Model.Customization.Gender));
    }
}
