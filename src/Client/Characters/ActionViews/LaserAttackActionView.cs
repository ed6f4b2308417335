/*
 * Adds a beam to the ordinary attack, aimed at the target's neck after the base has started.
 * Without a target none starts, yet disposal calls the stop regardless.
 */
using Murvel.Shared.Factories;

namespace Murvel.Client.Characters;

/// <summary>A beam that stays on its target.</summary>
[TypeKey<IActionView>("laser_attack")]
public sealed class LaserAttackActionView(GameCharacterController character) : AttackActionView(character)
{
    protected override void OnStart()
    {
        base.OnStart();
        if (Target?.ActiveSkeleton.NeckTransform is { } neck)
            Weapon.StartLaserWeaponVfx(neck);
    }

    protected override void OnDispose()
    {
        Weapon.StopLaserWeaponVfx();
        base.OnDispose();
    }
}
