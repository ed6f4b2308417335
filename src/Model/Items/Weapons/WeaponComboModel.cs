/*
 * Keeps the index of the next combo step together with the place and time of the last attack.
 * ResolveAttackActionDescription first drops stale progress and then reads the step. Advance
 * belongs after that, since it moves the index on and restarts both reset limits.
 */
using System.Numerics;

namespace Murvel.Model.Items;

/// <summary>A character's progress through its weapon's combo, which starts over when it walks away or waits.</summary>
public sealed class WeaponComboModel
{
    /// <summary>In metres.</summary>
    public const float ResetDistance = 1.5f;

    public const float FirearmResetDistance = 3.5f;

    /// <summary>In seconds.</summary>
    public const double ResetTime = 3;

    private Vector3 _lastAttackPosition;
    private double _lastAttackTime;

    /// <summary>The next step.</summary>
    public int CurrentIndex { get; private set; }

    public void Reset() => CurrentIndex = 0;

    /// <summary>The weapon must have a combo.</summary>
    public WeaponComboAttackDescription GetCurrentAttack(WeaponDescription weapon) =>
        weapon.ComboAttacks[Math.Min(CurrentIndex, weapon.ComboAttacks.Count - 1)];

    public WeaponAttackActionDescription ResolveAttackActionDescription(WeaponDescription weapon, Vector3 position, double time)
    {
        if (!weapon.HasCombo)
            return weapon.AttackActionDescription;

        ValidateAttack(weapon, position, time);
        return GetCurrentAttack(weapon).AttackActionDescription ?? weapon.AttackActionDescription;
    }

    public void ValidateAttack(WeaponDescription weapon, Vector3 position, double time)
    {
        float distance = weapon.IsFirearm ? FirearmResetDistance : ResetDistance;
        // Squares are compared to spare a root: with a limit of 1.5, a move of 2 metres gives 4 >
        // 2.25 and resets. A pause of exactly 3 seconds still keeps the combo.
        if (Vector3.DistanceSquared(position, _lastAttackPosition) > distance * distance || time - _lastAttackTime > ResetTime)
            Reset();
    }

    public void Advance(WeaponDescription weapon, Vector3 position, double time)
    {
        _lastAttackPosition = position;
        _lastAttackTime = time;
        // With three steps the index runs 0, 1, 2, 0. Without a combo it just keeps growing, and
        // GetCurrentAttack clamps it to the last step if a combo weapon follows.
        CurrentIndex = weapon.HasCombo ? (CurrentIndex + 1) % weapon.ComboAttacks.Count : CurrentIndex + 1;
    }
}
