using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;

namespace Murvel.Model.Pets;

/// <summary>A catch ball that has left the hand. On a miss it has no target.</summary>
public readonly record struct CatchBallProjectileLocationActionArrowLaunchedEventParams(
    bool Miss, float Speed, CharacterModel? TargetModel, Vector3 TargetPosition);

/// <summary>
/// Winds up and throws the equipped catch ball. The scene flies it and, on arrival, asks the catch system. A miss costs no ball.
/// </summary>
public sealed class CatchBallThrowAction(
    CharacterModel character,
    CharacterModel? target,
    InventoryStackDescription ball,
    CatchBallWeaponAttackActionDescription attack,
    WeaponDescription weapon,
    World world) : CharacterAction("catch_ball_throw", character, world)
{
    private bool _overchargeStarted;
    private bool _shotCompleted;

    /// <summary>Raised with false at the end of a throw.</summary>
    public event Action<bool>? OnHit;

    public event Action<CatchBallProjectileLocationActionArrowLaunchedEventParams>? OnArrowLaunched;

    /// <summary>Raised once, when the wind-up is long enough.</summary>
    public event Action? OnOverchargeStarted;

    /// <summary>Seconds since the start, with a small head start, and then since the throw.</summary>
    public double ElapsedTime { get; private set; } = 0.02f;

    public CharacterModel? Target { get; } = target;
    public WeaponDescription WeaponDescription { get; } = weapon;
    public InventoryStackDescription DiceStackDescription { get; } = ball;

    /// <summary>Seconds of the throw's animation.</summary>
    public float AttackDamagePeriod { get; private set; } = attack.MinChargeTime;

    public float BowStretchedTime => attack.BowStretchedTime;
    public int HitState { get; private set; }
    public int CurrentIndexState { get; private set; }

    private StatesModel States => Character.States;

    public double GetReadyToShootTime() => attack.MinChargeTime;
    public bool CanShot() => ElapsedTime >= attack.MinChargeTime;

    /// <summary>Whether it throws as soon as it can, rather than when the player lets go.</summary>
    public bool IsAutoShoot() => States.Auto.Activated || !Character.IsPlayer || attack.ShootRepeat;

    /// <summary>What the scene hands to the catch system when the ball reaches its target.</summary>
    public CatchContext CreateCatchContext(CharacterModel reached, int tries) =>
        new(reached, World.Player, attack.MaxCatchStepCount, attack.CatchPower, DiceStackDescription.Id, tries);

    public override void CallCompleted()
    {
        Detach();
        base.CallCompleted();
    }

    protected override void OnInit()
    {
        CurrentIndexState = WeaponDescription.HitStateSelector.GetCurrentHitState(World);
        HitState = WeaponDescription.HitStateSelector.HitStates[CurrentIndexState];
        Character.Stats.AttackSpeedModifier.AmountChanged += OnAttackModifierChanged;
        States.Auto.Changed += AutoStateChanged;
        States.AttackPressed.Changed += OnAttackPressedChanged;
        States.HeavyLoad.Activate();
    }

    protected override void OnClear() => Detach();

    protected override void OnUpdate(double dt)
    {
        ElapsedTime += dt;
        Character.SetDirectionTo(Target);
        if (CheckActionCancel())
        {
            Cancel();
            return;
        }

        if (!_overchargeStarted && CanShot())
        {
            _overchargeStarted = true;
            OnOverchargeStarted?.Invoke();
        }

        if (!_shotCompleted && IsAutoShoot() && CanShot())
            Shoot();
        if (!_shotCompleted || ElapsedTime < WeaponDescription.AttackEndingTime)
            return;

        OnHit?.Invoke(false);
        CallCompleted();
        if (States.Auto.Activated || attack.ShootRepeat)
            Cancel();
    }

    private bool CheckActionCancel() =>
        (Target != null && (Target.IsDead || Character.IsDead))
            || (Character.IsPlayer && !States.AttackPressed.Activated && !States.Auto.Activated);

    private void OnAttackModifierChanged(double oldModifier, double modifier) =>
        AttackDamagePeriod = WeaponDescription.AttackDamageTime / (WeaponDescription.SpeedModifier * (float)modifier);

    private void AutoStateChanged(State state) => Cancel();

    private void OnAttackPressedChanged(State pressed)
    {
        if (pressed.Activated || attack.ShootRepeat || _shotCompleted)
            return;

        if (CanShot())
            Shoot();
        else if (!IsAutoShoot())
            Cancel();
    }

    private void Shoot()
    {
        // The ball may have been put away during the wind-up.
        if (Character.EquipCells.CatchBallCell?.Stack is not { } balls || balls.Id != DiceStackDescription.Id)
        {
            Cancel();
            return;
        }

        var isOvercharged = ElapsedTime >= attack.MissFireOverchargeTime + attack.MinChargeTime;
        var (position, miss) = ChargedShot.Aim(Character, Target, attack, WeaponDescription.AttackRange, isOvercharged, World);
        (ElapsedTime, _shotCompleted) = (0, true);
        OnArrowLaunched?.Invoke(new(miss, attack.ArrowSpeed, miss ? null : Target, position));
        if (!miss && Target != null)
            SpendBall(balls, Target);
    }

    private void SpendBall(IInventoryStack balls, CharacterModel reached)
    {
        World.Player.Pets.CatchSystem.AddCatchBallStatistics(balls);
        World.Providers.Analytics.SendResourceSpend(balls.Id, reached.AvatarId, 1, "capture", "", "");
        balls.ChangeAmount(-1);
        if (balls.GetAmount() == 0)
            Character.Equip.RemoveStack(balls);

        reached.StatusEffects.ApplyStatusEffect(new StatusEffectSettings
        {
            TypeDescription = World.References.BuiltinStatusEffectTypes.Catching,
            Duration = WeaponDescription.AttackEndingTime,
        });
    }

    private void Detach()
    {
        Character.Stats.AttackSpeedModifier.AmountChanged -= OnAttackModifierChanged;
        States.Auto.Changed -= AutoStateChanged;
        States.AttackPressed.Changed -= OnAttackPressedChanged;
        States.HeavyLoad.Deactivate();
    }
}
