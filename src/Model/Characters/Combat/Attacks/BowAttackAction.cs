/*
 * Times the drawing of a bow, decides where the arrow goes and pays for the shot, while the hit
 * itself waits until LandArrow is called. OnInit scales the charge times. OnUpdate then counts
 * ElapsedTime and calls Shoot when the bow shoots by itself, and OnAttackPressedChanged calls it
 * when the player lets go of a ready bow. Shoot launches one arrow through OnArrowLaunched and
 * sets ElapsedTime back to zero, after which OnUpdate waits out Weapon.AttackEndingTime and
 * completes the action.
 */
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Factories;

namespace Murvel.Model.Characters;

/// <summary>An arrow that has left the bow. Its damage is only for show: the scene resolves a <see cref="WeaponHit"/> on arrival.</summary>
public readonly record struct BowAttackActionArrowLaunchedEventParams(
    bool Miss, float Speed, bool IsPlayer, int HitState, bool StartedFromCanyonChallenge, CharacterModel? TargetModel,
    Vector3 TargetPosition, int Damage);

/// <summary>Draws a bow while the attack is held, and launches an arrow that the scene flies to the target.</summary>
[TypeKey<WeaponAttackAction>("bow")]
public sealed class BowAttackAction(AttackOrder order, BowWeaponAttackActionDescription description, World world)
    : WeaponAttackAction("bow_attack", order, description, world)
{
    private readonly BowWeaponAttackActionDescription _description = description;
    private float _minChargeTime;
    private bool _overchargeStarted;
    private bool _shotCompleted;

    public event Action<BowAttackActionArrowLaunchedEventParams>? OnArrowLaunched;

    /// <summary>Raised once, when the bow is fully drawn.</summary>
    public event Action? OnOverchargeStarted;

    /// <summary>Seconds since the start, and then since the shot.</summary>
    public double ElapsedTime { get; private set; }

    public float BowStretchedTime { get; private set; }
    public float HeadshotProbability => _description.HeadshotProbability;

    /// <summary>
    /// Dexterity shortens the draw: with a charge time of 1 second, 0 points leave it at 1 and 100
    /// points give 1 / 200 * 100 = 0.5.
    /// </summary>
    public float GetReadyToShootTime() => _minChargeTime / (Character.Stats.Dexterity.Amount + 100) * 100;
    /// <summary>
    /// Shoot sets ElapsedTime back to zero, so this cannot tell whether the arrow is already gone;
    /// callers check _shotCompleted as well.
    /// </summary>
    public bool CanShot() => ElapsedTime >= GetReadyToShootTime();

    /// <summary>Whether it shoots as soon as it can, rather than when the player lets go.</summary>
    public bool IsAutoShoot() =>
        Character.States.Auto.Activated || !Character.IsPlayer || _description.ShootRepeat || !_description.SurvivalStretchingBehaviour;

    /// <summary>What the scene does when the arrow reaches its target.</summary>
    public void LandArrow(CharacterModel target)
    {
        new WeaponHit(Character, Weapon, WeaponStack, World) { Attack = Attack, HitState = HitState }.HitTargetBehaviour(target);
        HitOverTargetBehaviour(target);
    }

    protected override void OnInit()
    {
        // The base class picks the swing and sets AttackDamagePeriod, so it has to run before that
        // period is replaced by the draw time below.
        base.OnInit();
        var scale = BattleSystemFormulas.CalculateAttackPeriodScale(Character.Weapon, Weapon, WeaponStack, World);
        _minChargeTime = scale * (_description.MinChargeTime / Weapon.SpeedModifier);
        BowStretchedTime = scale * (_description.BowStretchedTime / Weapon.SpeedModifier);
        AttackDamagePeriod = GetReadyToShootTime();
        Character.Stats.AttackSpeedModifier.AmountChanged += OnAttackModifierChanged;
        Character.States.Auto.Changed += CancelOnState;
        Character.States.AttackPressed.Changed += OnAttackPressedChanged;
        Character.States.HeavyLoad.Activate();
    }

    protected override void Detach()
    {
        Character.Stats.AttackSpeedModifier.AmountChanged -= OnAttackModifierChanged;
        Character.States.Auto.Changed -= CancelOnState;
        Character.States.AttackPressed.Changed -= OnAttackPressedChanged;
        Character.States.HeavyLoad.Deactivate();
        base.Detach();
    }

    protected override bool CancelCheckInUpdate() =>
        LacksSkillPoints || (Target != null && (Target.IsDead || Character.IsDead)) || WeaponBroken
        || (_description.SurvivalStretchingBehaviour && IsTriggerReleased);

    protected override void OnUpdate(double dt)
    {
        ElapsedTime += dt;
        LookAtTarget();
        if (CancelCheckInUpdate())
        {
            Cancel();
            return;
        }

        if (!_overchargeStarted && ElapsedTime >= _minChargeTime)
        {
            _overchargeStarted = true;
            OnOverchargeStarted?.Invoke();
        }

        if (!_shotCompleted && IsAutoShoot() && CanShot())
            Shoot();
        if (!_shotCompleted || ElapsedTime < Weapon.AttackEndingTime)
            return;

        CallCompleted();
        if (Character.States.Auto.Activated || _description.ShootRepeat)
            Cancel();
    }

    private void OnAttackModifierChanged(double oldModifier, double modifier)
    {
        // A higher modifier shortens both periods: an AttackDamageTime of 0.6 at SpeedModifier 1
        // and modifier 2 becomes 0.3.
        var speed = Weapon.SpeedModifier * (float)modifier;
        (AttackDamagePeriod, AttackEndingPeriod) = (Weapon.AttackDamageTime / speed, Weapon.AttackEndingTime / speed);
    }

    private void OnAttackPressedChanged(State pressed)
    {
        // A new press, a release of a repeating bow or any change after the shot ends the attack.
        // Otherwise the player has let go: a ready bow shoots, and an unready one is cancelled
        // unless IsAutoShoot holds, in which case it draws on until OnUpdate shoots.
        if (pressed.Activated || _description.ShootRepeat || _shotCompleted)
            CancelUnlessWeaponBroken();
        else if (CanShot())
            Shoot();
        else if (!IsAutoShoot())
            Cancel();
    }

    private void Shoot()
    {
        // An arrow held for MissFireOverchargeTime beyond the charge time misses: with 2 and 1
        // seconds, from 3 seconds on. This and the damage read ElapsedTime, so both must be worked
        // out before it is reset below.
        var isOvercharged = ElapsedTime >= _description.MissFireOverchargeTime + _minChargeTime;
        var (position, miss) = ChargedShot.Aim(Character, Target, _description, Character.Weapon.AttackRange, isOvercharged, World);
        var damage = miss ? 0 : CalculateArrowDamage();
        var inCanyonWave = World.Player.CanyonChallengeModel.IsWaveActive;
        (ElapsedTime, _shotCompleted) = (0, true);
        OnArrowLaunched?.Invoke(
            new(miss, _description.ArrowSpeed, Character.IsPlayer, HitState, inCanyonWave, miss ? null : Target, position, damage));
        DecreaseDurability(wearsWeapon: !miss);
        ChangeSkillPoints();
        ActionsAfterWeaponAttackEnd();
    }

    private int CalculateArrowDamage()
    {
        var plain = Weapon.Damage + (int)(WeaponStack?.GetStat("damage") ?? 0);
        // Charge runs from 0 at _minChargeTime to 1 where the shot starts to miss. A multiplier of
        // 2 at half charge turns 10 plain damage into (1 * 0.5 + 1) * 10 = 15. Dexterity allows a
        // shot before _minChargeTime, which the clamp counts as 0.
        var charge = Math.Clamp((ElapsedTime - _minChargeTime) / _description.MissFireOverchargeTime, 0, 1);
        var charged = (int)(((_description.MaxChargeDamageMultiplier - 1) * charge + 1) * plain);
        return (int)((charged + BattleSystemFormulas.GetAttackerStrength(Character)) * Character.CombatDamageModifier);
    }
}
