using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Factories;

namespace Murvel.Model.Characters;

/// <summary>Sweeps the weapon's own cone twice. The second strike is free, and is lost if the swing ends before it is due.</summary>
[TypeKey<WeaponAttackAction>("double_cone")]
public sealed class DoubleConeWeaponAttackAction(AttackOrder order, DoubleConeWeaponAttackActionDescription description, World world)
    : ConeWeaponAttackAction("double_cone_attack", order, description, world)
{
    private readonly float _delay = description.Delay;
    private double? _timeToSecondStrike;

    protected override ConeWeaponAttackActionDescription Shape =>
        Weapon.AttackActionDescription as ConeWeaponAttackActionDescription ?? base.Shape;

    protected override void HitBehaviour()
    {
        base.HitBehaviour();
        _timeToSecondStrike = _delay;
    }

    protected override void OnUpdate(double dt)
    {
        base.OnUpdate(dt);
        _timeToSecondStrike -= dt;
        if (_timeToSecondStrike is not <= 0)
            return;

        _timeToSecondStrike = null;
        base.HitBehaviour();
        HitOverBehaviour();
        CallHit(blankShot: false);
    }
}
