using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Extensions;
using Murvel.Shared.Factories;

namespace Murvel.Model.Characters;

/// <summary>A beam that keeps hitting its target for as long as the attack is held and the target stays in reach.</summary>
[TypeKey<WeaponAttackAction>("laser")]
public sealed class LaserAttackAction(AttackOrder order, WeaponAttackActionDescription description, World world)
    : WeaponAttackAction("laser_attack", order, description, world)
{
    /// <summary>Metres beyond the weapon's range to which a beam, once started, follows.</summary>
    private const float Slack = 1;

    public override bool RepetitiveAttack => true;

    protected override void OnInit()
    {
        base.OnInit();
        Character.States.Auto.Changed += CancelOnState;
        Character.States.AttackPressed.Changed += OnAttackPressedChanged;
        Character.States.HeavyLoad.Activate();
    }

    protected override void Detach()
    {
        base.Detach();
        Character.States.Auto.Changed -= CancelOnState;
        Character.States.AttackPressed.Changed -= OnAttackPressedChanged;
        Character.States.HeavyLoad.Deactivate();
    }

    protected override bool CancelCheckInUpdate() =>
        base.CancelCheckInUpdate() || Character.IsDead || Target is not { IsDead: false }
        || !Character.Position.IsInRange(Target.Position, Character.Weapon.AttackRange + Slack) || WeaponBroken || IsTriggerReleased;

    private void OnAttackPressedChanged(State state) => CancelUnlessWeaponBroken();
}
