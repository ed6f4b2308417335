/*
 * Counts a weapon's consecutive hits as one growing bonus. Activation adds the first stack and
 * each later increment another; both go through AddStack, which raises the bonus up to its
 * maximum, hands it to the subclass and notes the time, the place and how long the next hit may
 * take. IsStackValid compares the present with these notes but changes nothing. The subclasses
 * supply the step, the maximum and the stat that is affected.
 */
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Factories;

namespace Murvel.Model.Characters;

/// <summary>A weapon's bonus that grows with every hit for as long as its wielder stands still and keeps attacking.</summary>
public abstract class WeaponStackingStatusEffect(StatusEffectSettings settings, World world) : StatusEffect(settings)
{
    private const int SwingsToKeepStacks = 2;

    private float _currentBonus;
    private double _lastHitTime;
    /// <summary>
    /// Longest gap since the last hit, two attack periods: with a period of 0.8 the stacks hold for
    /// 1.6.
    /// </summary>
    private double _allowedInterval;
    /// <summary>
    /// Where the character stood at the last hit; any real distance from it makes the stacks
    /// invalid.
    /// </summary>
    private Vector3 _characterPosition;

    /// <summary>
    /// The settings must carry a weapon description, as the step and the maximum are read from it.
    /// </summary>
    protected WeaponStatsDescription WeaponStats => Required(Settings.WeaponDescription).Stats;
    protected abstract double BonusPerStack { get; }
    protected abstract double MaxBonus { get; }

    public sealed override void Activate(CharacterModel character) => AddStack(character);
    public sealed override void ApplyEffectIncrements() => AddStack(Character);

    public sealed override void Deactivate(CharacterModel character)
    {
        // Starts the count from nothing should the effect be activated again.
        _currentBonus = 0;
        ResetStat(character);
    }

    /// <summary>The effect has no end of its own: the scene removes it once this is false.</summary>
    public bool IsStackValid() =>
        CharacterMath.IsZero(Character.Position - _characterPosition)
        && Character.Actions.Peek() is WeaponAttackAction or IdleAction
        && world.TsNow.Now - _lastHitTime <= _allowedInterval;

    /// <summary>
    /// Receives the whole bonus so far, not the latest step, so an implementation has to overwrite
    /// the previous value instead of adding to it.
    /// </summary>
    protected abstract void SetStat(CharacterModel character, float bonus);
    protected abstract void ResetStat(CharacterModel character);

    private void AddStack(CharacterModel character)
    {
        // With a step of 0.05 and a maximum of 0.12, three hits give 0.05, 0.1 and 0.12. Hits at
        // the maximum still renew the time and place below.
        _currentBonus = (float)Math.Min(_currentBonus + BonusPerStack, MaxBonus);
        _lastHitTime = world.TsNow.Now;
        _characterPosition = character.Position;
        SetStat(character, _currentBonus);

        var weapon = character.Weapon;
        // Worked out anew at each hit, after the bonus is set, so the window follows the current
        // weapon and its speed.
        _allowedInterval = SwingsToKeepStacks
            * BattleSystemFormulas.CalculateAttackSpeed(weapon, weapon.Description, weapon.Stack, world).Period;
    }
}

/// <summary>Stacks of weapon damage.</summary>
[TypeKey<StatusEffect>("weapon_stacking_damage")]
public sealed class WeaponStackingDamageStatusEffect(StatusEffectSettings settings, World world)
    : WeaponStackingStatusEffect(settings, world)
{
    protected override double BonusPerStack => WeaponStats.StackingDamageValueModifier;
    protected override double MaxBonus => WeaponStats.StackingDamageValueMax;

    /// <summary>
    /// The effect itself is the key of its increment, and the reset must pass the same instance.
    /// </summary>
    protected override void SetStat(CharacterModel character, float bonus) =>
        character.Weapon.DamageModifier.SetIncrementFromStatusEffect(this, bonus);

    protected override void ResetStat(CharacterModel character) => character.Weapon.DamageModifier.ResetIncrementFromStatusEffect(this);
}

/// <summary>Stacks of attack speed.</summary>
[TypeKey<StatusEffect>("weapon_stacking_attack_speed")]
public sealed class WeaponStackingAttackSpeedStatusEffect(StatusEffectSettings settings, World world)
    : WeaponStackingStatusEffect(settings, world)
{
    protected override double BonusPerStack => WeaponStats.StackingAttackSpeedValueModifier;
    protected override double MaxBonus => WeaponStats.StackingAttackSpeedValueMax;

    protected override void SetStat(CharacterModel character, float bonus) =>
        character.Stats.AttackSpeedModifier.SetModifierFromWeaponStacking(bonus);

    protected override void ResetStat(CharacterModel character) => character.Stats.AttackSpeedModifier.ResetModifierFromWeaponStacking();
}
