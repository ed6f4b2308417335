/*
 * Plays the clip, sounds, effects and held arrow of a weapon attack along the events of its
 * action. OnInit subscribes as the action is bound, OnStart swings the weapon once the view runs,
 * OnHit shows the blow and OnDispose clears the target. The held arrow is the only state kept
 * between these calls: it is taken at the start and released at the hit or on disposal, whichever
 * comes first.
 */
using Murvel.Model.Characters;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Factories;

namespace Murvel.Client.Characters;

/// <summary>Shows a blow or a shot. The model decides all that counts; this follows its events.</summary>
[TypeKey<IActionView>("simple_attack")]
public class AttackActionView(GameCharacterController character) : CharacterActionView<WeaponAttackAction>(character)
{
    private ArrowController? _handArrow;

    protected AttackAnimationController Weapon => Animation.AttackAnimationController;

    /// <summary>
    /// Looked up anew on each use. It is null without a target, without a body in the scene or
    /// while that body is in the pet pool, so callers have to allow for that.
    /// </summary>
    protected GameCharacterController? Target => Battle.BodyOf(Action.Target);

    protected override void OnInit()
    {
        Listen(Action, nameof(Action.OnHit), OnHit);
        Listen(Action, nameof(Action.OnBreakWeapon), OnBreakWeapon);
        Listen(Action, nameof(Action.OnComboScenarioStarted), PlayAttackScenarios);
    }

    protected override void OnStart()
    {
        // The sound event belongs to the character's animation and not to this action, so it is
        // heard only from the start of the view until its disposal.
        Listen(Weapon, nameof(Weapon.OnWeaponSound), PlayHitSound);
        Character.EmitWaterSplash();
        if (Model.States.Cinematic.Activated)
        {
            GameLog.Error("AttackActionView Error: prevent call attack view while character IsCinematic");
            return;
        }
        // Swing comes first because it loads the weapon's visual, and TakeBowArrow looks at the
        // weapon in hand.
        Swing();
        TakeBowArrow();
        Battle.DsonoquaArenaCast?.StartCast(Character, (float)Action.AttackDamagePeriod);
        if (Action.Weapon.View.OnAttackStartSounds is { Count: > 0 } sounds)
            PlaySound(sounds[Manager.Stage.Random.Next(sounds.Count)]);
    }

    protected override void OnDispose()
    {
        ReleaseBowArrow();
        Character.SetTarget(null);
        Battle.DsonoquaArenaCast?.EndCast(Character);
    }

    /// <summary>
    /// A blank shot passes no target on, but it still releases the arrow, turns the character and
    /// plays the weapon's own effects.
    /// </summary>
    protected virtual void OnHit(bool blankShot)
    {
        ReleaseBowArrow();
        Character.Movement.ForceSyncModelRotation();
        var target = blankShot ? null : Target;
        target?.PlayWeaponHitFx(Character);
        if (!blankShot && Action is AoeWeaponAttackAction area)
        {
            foreach (var other in area.GetTargets())
            {
                // The main target has had its effect above and would otherwise show it twice if
                // the area lists it too.
                if (other != Action.Target)
                    Battle.BodyOf(other)?.PlayWeaponHitFx(Character);
            }
        }
        PlayWeaponEffects(target);
        Battle.DsonoquaArenaCast?.TryToExplodeCanyonArena(Character, Battle.Player.Character.Position);
        // The weapon's sound event also leads to PlayHitSound; this condition decides whether the
        // hit itself sounds.
        if (Character.CanUseWeaponSoundOnHit())
            PlayHitSound();
        // Until the burst is completed, the clip keeps its speed for the hits to come.
        if (Action.BurstCompleted)
            Weapon.ChangeAttackAnimationSpeedAfterHit(Action.AttackEndingPeriod);
    }

    /// <param name="target">None for a blank shot.</param>
    protected virtual void PlayWeaponEffects(GameCharacterController? target) =>
        Character.PlayWeaponShotFx(target, Action.Weapon, fixedDirection: false);

    /// <summary>Takes out the weapon and begins the attack's clip.</summary>
    protected void Swing()
    {
        Character.LoadWeaponVisual(Action.Weapon);
        Weapon.Attack(Action.HitState, Action.AttackDamagePeriod);
        Character.SetTarget(Target);
        Character.SetAimTarget(Target?.ActiveSkeleton.NeckTransform);
    }

    /// <summary>Shows the arrow or knife of a weapon whose shot doesn't fly as one.</summary>
    protected void TakeBowArrow()
    {
        // Nothing is taken if there is no weapon container or no arrow is held with it. _handArrow
        // then stays null, which ReleaseBowArrow accepts.
        if (Weapon.CurrentWeapon?.WeaponContainer is not { } weapon || !ArrowController.IsHeldWith(weapon))
            return;
        _handArrow = ArrowController.Take(Manager, weapon.ArrowControllerObjectPoolKey);
        _handArrow?.Nock(weapon, Animation.RightPalmTransform);
        _handArrow?.Show();
    }

    protected void ReleaseBowArrow()
    {
        _handArrow?.Dispose();
        _handArrow = null;
    }

    /// <summary>Tells developers who test weapons which sound it is.</summary>
    protected void PlaySound(AudioView sound)
    {
        if (Manager.Settings.Development.DebugSound != 0)
            GameLog.Info($"AttackActionView: {sound}");
        Character.PlaySound(sound);
    }

    protected void PlayAttackScenarios(ScenarioAttackActionEventParams attack)
    {
        foreach (var scenario in attack.AttackActionScenarios)
        {
            // Positions, target and miss come from the event rather than from Action, so each
            // scenario starts from what the event reported.
            Battle.ProjectileScenariosManager.PlayScenario(scenario, new ProjectileScenarioContext(Manager, Battle, attack.SelfModel)
            {
                SelfPosition = attack.SelfPosition,
                SelfDirection = attack.SelfDirection,
                TargetModel = attack.TargetModel,
                TargetPosition = attack.TargetPosition,
                Miss = attack.Miss,
                MasterWeaponDescription = attack.WeaponDescription,
            });
        }
    }

    private void PlayHitSound()
    {
        var debugSound = Manager.Settings.Development.DebugSound;
        // At 0 the action decides, and having a target counts as a hit even for a blank shot. A
        // positive setting forces the hit sounds, a negative one the empty ones.
        var isHit = debugSound == 0 ? Action.Target is not null : debugSound > 0;
        var sounds = isHit ? Action.Weapon.View.HitSounds : Action.Weapon.View.HitEmptySounds;
        if (sounds.Count == 0)
            return;

        // The index wraps round the list: with three sounds, index 4 plays sounds[1].
        PlaySound(sounds[Action.CurrentIndexState % sounds.Count]);
    }

    private void OnBreakWeapon()
    {
        // The second quick cell is tried only if the first is null or its stack couldn't be
        // equipped. The sound plays only if one of them succeeded.
        if (TryEquip(Model.EquipCells.QuickCell) || TryEquip(Model.EquipCells.SecondQuickCell))
            Manager.SoundManager.PlaySound("sounds_interface_switch_tools");

        bool TryEquip(IInventoryCell? cell) => cell is not null && Model.EquipStackFromInventoryCell(Model.Equip, cell);
    }
}
