/*
 * Runs a weapon attack from wind-up to follow-through and holds the steps that other attacks
 * override. OnInit has SelectSwing choose the animation, combo step and periods, then subscribes
 * to the events that cancel the attack. OnUpdate counts _elapsedTime and calls Shoot, which checks
 * the aim and has Strike deal the hits, charge the costs and credit the kills. The attack
 * completes AttackEndingPeriod after its last shot, while a repetitive one goes on until
 * cancelled. What an override of OnInit subscribes to, its Detach must release, or the character's
 * events would still reach a finished attack.
 */
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Shared.Factories;

namespace Murvel.Model.Characters;

/// <summary>
/// One swing of the character's weapon: it winds up, makes one shot or a burst of them, and follows through.
/// As it stands it hits a single target; the other kinds of attack derive from it.
/// </summary>
[TypeFamily(typeof(AttackOrder), typeof(WeaponAttackActionDescription), typeof(World))]
[TypeKey<WeaponAttackAction>("simple")]
public partial class WeaponAttackAction(string type, AttackOrder order, WeaponAttackActionDescription description, World world)
    : CharacterAction(type, order.Character, world)
{
    private WeaponComboAttackDescription? _comboAttack;
    private float _comboShotInterval;
    /// <summary>
    /// Seconds since the start or, after a shot, since that shot fell due.
    /// </summary>
    private double _elapsedTime;
    private int _shotsFired;
    private bool _attackFxExecuted;
    /// <summary>
    /// Stays true until Strike has run once, so a shot stopped by a wall does not use it up.
    /// </summary>
    private bool _firstHit = true;

    public WeaponAttackAction(AttackOrder order, WeaponAttackActionDescription description, World world)
        : this("simple_attack", order, description, world)
    {
    }

    /// <summary>Raised for each shot, with true if it hit nobody.</summary>
    public event Action<bool>? OnHit;

    /// <summary>Raised once, just before the first shot, if the weapon has an effect to show.</summary>
    public event Action? OnAttackFx;

    public event Action<ScenarioAttackActionEventParams>? OnComboScenarioStarted;

    public LocationModel? Location { get; } = order.Location;
    public CharacterModel? Target { get; } = order.Target;
    public Vector3 CoordTarget { get; } = order.CoordTarget;
    /// <summary>
    /// Attack, weapon and stack are read when the action is created, and stay the same if the
    /// character changes weapons later.
    /// </summary>
    public AttackDescription? Attack { get; } = order.Character.Weapon.CurrentAttack;
    public WeaponDescription Weapon { get; } = order.Character.Weapon.Description;

    /// <summary>Null unless the weapon is an intact item in the character's hands.</summary>
    public DurabilityInventoryStack? WeaponStack { get; } = order.Character.Weapon.Stack as DurabilityInventoryStack;

    /// <summary>Which of the weapon's animations is played.</summary>
    public int HitState { get; private set; }

    /// <summary>
    /// The index of the combo step or, without a combo, the index into the weapon's HitStates.
    /// </summary>
    public int CurrentIndexState { get; private set; }

    /// <summary>Seconds from the start to the first shot.</summary>
    public float AttackDamagePeriod { get; protected set; }

    /// <summary>Seconds from the last shot to the end.</summary>
    public float AttackEndingPeriod { get; protected set; }

    public int ComboShots => _comboAttack?.Shots ?? 1;
    public bool BurstCompleted => _shotsFired >= ComboShots;

    /// <summary>Whether it goes on shooting until it is cancelled.</summary>
    public virtual bool RepetitiveAttack => false;

    public override bool ResetsWeaponCombo => false;

    /// <summary>Whether the attacker keeps turning towards its target.</summary>
    protected bool Follow { get; set; } = true;

    /// <summary>
    /// A zero vector counts as no point at all.
    /// </summary>
    protected Vector3? AimedPoint => CharacterMath.IsZero(CoordTarget) ? null : CoordTarget;
    protected bool IsTriggerReleased => Character is { IsPlayer: true, States: { AttackPressed.Activated: false, Auto.Activated: false } };
    /// <summary>
    /// The comparison is strict, so exactly 10 points meet a cost of 10. Without an attack it is
    /// false.
    /// </summary>
    protected bool LacksSkillPoints => !Character.IgnoreWeaponSkillPointCost && Attack?.SkillPointCost > Character.Stats.SkillPoint.Amount;

    public override void CallCompleted()
    {
        Detach();
        base.CallCompleted();
    }

    protected override void OnInit()
    {
        Unbroken |= Character.UnbreakableWeaponAttacks;
        SelectSwing();
        Character.Weapon.Changed += CancelUnlessWeaponBroken;
        Character.OnKnockback += OnKnockback;
        Character.States.Knockdown.Changed += CancelOnState;
        Character.States.Stun.Changed += CancelOnState;
        Character.States.Stasis.Changed += CancelOnState;
        Character.SetDirectionTo(Target);
    }

    protected virtual void Detach()
    {
        // CallCompleted and OnClear both come here; removing a handler that is already gone does
        // nothing.
        Character.Weapon.Changed -= CancelUnlessWeaponBroken;
        Character.OnKnockback -= OnKnockback;
        Character.States.Knockdown.Changed -= CancelOnState;
        Character.States.Stun.Changed -= CancelOnState;
        Character.States.Stasis.Changed -= CancelOnState;
    }

    protected override void OnUpdate(double dt)
    {
        _elapsedTime += dt;
        LookAtTarget();
        if (CancelCheckInUpdate())
        {
            Cancel();
            return;
        }

        // An offset of 0.2 before a first shot due at 0.5 shows the effect from 0.3 seconds on.
        // Without an AttackFx the right side is null and the comparison false, so nothing is
        // raised.
        if (!_attackFxExecuted && _elapsedTime >= AttackDamagePeriod - Weapon.View.AttackFx?.BeforeTimeEndOffset)
        {
            _attackFxExecuted = true;
            OnAttackFx?.Invoke();
        }

        // A burst waits AttackDamagePeriod for its first shot and _comboShotInterval for each
        // later one: 0.5 and 0.1 give shots at 0.5, 0.6 and 0.7. Subtracting the wait, rather than
        // starting from zero, carries over the overshoot of a long update.
        var wait = _shotsFired > 0 && _comboAttack != null ? _comboShotInterval : AttackDamagePeriod;
        if (_elapsedTime >= wait && (!BurstCompleted || RepetitiveAttack))
        {
            Shoot();
            _elapsedTime -= wait;
        }

        if (_elapsedTime >= AttackEndingPeriod && BurstCompleted && !RepetitiveAttack)
            CallCompleted();
    }

    protected override void OnClear() => Detach();
    /// <summary>
    /// A cancelled swing loses the combo, while a completed one keeps the step that AdvanceCombo
    /// made.
    /// </summary>
    protected override void OnCancel() => Character.Weapon.Combo.Reset();

    /// <summary>
    /// Silence stops only the attacks listed as the avatar's charge attacks; others go on.
    /// </summary>
    protected virtual bool CancelCheckInUpdate() =>
        LacksSkillPoints
        || (Character.States.Silence.Activated && Attack != null && Character.AvatarDescription.ChargeAttacks.Attacks.Contains(Attack));

    /// <summary>
    /// Strike asks this after HitBehaviour, so an override can answer by what that has found.
    /// </summary>
    protected virtual bool HasTargets() => Target != null;

    protected virtual void HitBehaviour()
    {
        if (Target != null)
            HitTargetBehaviour(Target, 0);
    }

    /// <summary>Credits the kills of the last shot.</summary>
    protected virtual void HitOverBehaviour()
    {
        if (Target != null)
            HitOverTargetBehaviour(Target);
    }

    protected void HitTargetBehaviour(CharacterModel target, float weaponMaxDamage) => new WeaponHit(Character, Weapon, WeaponStack, World)
    {
        Attack = Attack,
        AttackAction = description,
        HitState = HitState,
        FirstHit = _firstHit,
        WeaponMaxDamage = weaponMaxDamage,
        DamageMult = _comboAttack?.DamageMult ?? 1,
        CritChanceBonus = _comboAttack?.CriticalChanceBonus ?? 0,
    }.HitTargetBehaviour(target);

    /// <summary>Credits the attacker if this target is dead.</summary>
    protected void HitOverTargetBehaviour(CharacterModel target) => target.ProcessKillBehaviour(Character);

    protected void CallHit(bool blankShot) => OnHit?.Invoke(blankShot);
    protected void CancelOnState(State state) => Cancel();

    /// <summary>The attack that breaks a weapon still plays to its end.</summary>
    protected void CancelUnlessWeaponBroken()
    {
        if (!WeaponBroken)
            Cancel();
    }

    protected void LookAtTarget()
    {
        if (Follow && Target != null)
            Character.SetDirectionTo(Target);
        else if (Follow && AimedPoint is { } point)
            Character.SetDirectionTo(point);
    }

    protected void AdvanceCombo()
    {
        // The attack may have broken the weapon and had it taken away by now, so the combo moves
        // on only while the same weapon description is in hand.
        if (Weapon.HasCombo && !RepetitiveAttack && Character.Weapon.Description == Weapon)
            Character.Weapon.Combo.Advance(Weapon, Character.Position, World.TsNow.Now);
    }

    protected ScenarioAttackActionEventParams DescribeScenarios(
        bool miss, Vector3 aim, IReadOnlyList<ProjectileScenarioDescription> scenarios) =>
        new(miss, Target, aim, Character, null, Character.Forward, Weapon, scenarios);

    private void OnKnockback(Vector3 push, WeaponAttackActionDescription cause) => Cancel();

    private void SelectSwing()
    {
        var model = Character.Weapon;
        if (Weapon.HasCombo)
        {
            model.Combo.ValidateAttack(Weapon, Character.Position, World.TsNow.Now);
            _comboAttack = model.Combo.GetCurrentAttack(Weapon);
            (CurrentIndexState, HitState) = (model.Combo.CurrentIndex, _comboAttack.HitState);
            // With a scale of 0.5 and a SpeedModifier of 2, a ShotInterval of 0.4 becomes 0.1.
            _comboShotInterval = BattleSystemFormulas.CalculateAttackPeriodScale(model, Weapon, WeaponStack, World)
                * (_comboAttack.ShotInterval / Weapon.SpeedModifier);
        }
        else
        {
            CurrentIndexState = Weapon.HitStateSelector.GetCurrentHitState(World);
            HitState = Weapon.HitStateSelector.HitStates[CurrentIndexState];
        }

        (AttackDamagePeriod, AttackEndingPeriod) =
            BattleSystemFormulas.CalculateAttackSpeed(model, Weapon, WeaponStack, _comboAttack, World);
    }

    private void Shoot()
    {
        // A burst is paid for once, a beam with every shot.
        var isPaidShot = _shotsFired == 0 || RepetitiveAttack;
        // A dead target is no longer aimed at; the ordered point, if there is one, takes its
        // place.
        var aim = Target is { IsDead: false } ? Target.Position : AimedPoint;
        // Strike runs only with a point to aim at and no wall in between. Otherwise nobody is hit,
        // and neither durability nor skill points are touched.
        var blank = aim == null || PhysicsHelper.CheckWalls(aim.Value, Character.Position, out _, World) || !Strike(isPaidShot);
        if (isPaidShot)
            ActionsAfterWeaponAttackEnd();

        _shotsFired++;
        if (BurstCompleted)
            AdvanceCombo();
        // _comboAttack still holds the step of this swing, even though AdvanceCombo may have moved
        // the combo on.
        FireComboScenario(blank);
        Character.TsAttackEnd = World.TsNow.Now + AttackEndingPeriod;
        CallHit(blank);
    }

    private void FireComboScenario(bool blankShot)
    {
        if (_comboAttack?.ProjectileScenarios is { Count: > 0 } scenarios)
            OnComboScenarioStarted?.Invoke(DescribeScenarios(blankShot, Target?.Position ?? AimedPoint ?? Character.Position, scenarios));
    }

    /// <summary>Returns whether there was anybody to hit.</summary>
    private bool Strike(bool isPaidShot)
    {
        HitBehaviour();
        _firstHit = false;
        var hasTargets = HasTargets();
        if (isPaidShot)
        {
            // A swing that finds nobody does not wear the weapon, yet its skill points are settled
            // all the same.
            DecreaseDurability(hasTargets);
            ChangeSkillPoints();
        }

        HitOverBehaviour();
        // Shoot raises _shotsFired only after this returns, hence the + 1: in a burst of three the
        // third strike sees 2. From then on the attacker no longer turns with its target.
        if (!RepetitiveAttack && _shotsFired + 1 >= ComboShots)
            Follow = false;
        return hasTargets;
    }
}
