/*
 * Deals the damage in portions as time passes. In Update, CountDown yields the ticks due and those
 * left, TakeShare takes the matching part out of the remaining amount, and HitOverTime applies it.
 */
using Murvel.Shared.Factories;

namespace Murvel.Model.Characters;

/// <summary>Spreads an amount of damage over its duration: poison, a burn, a wound.</summary>
[TypeKey<StatusEffect>("damage_over_time")]
public sealed class DamageOverTimeStatusEffect : PeriodicStatusEffect
{
    private float _remainingAmount;

    public DamageOverTimeStatusEffect(StatusEffectSettings settings)
        : base(settings)
    {
        _remainingAmount = settings.Amount;
        AddStartCooldown();
    }

    public float RemainingAmount => _remainingAmount;

    public override void Update(double dt)
    {
        var (due, left) = CountDown(dt, Settings.TickPeriod);
        // Between ticks the remaining amount is not touched.
        if (due < 1)
            return;

        // Ticks that fall due in the same Update are dealt as one hit.
        var hit = new HitParams
        {
            Damage = TakeShare(ref _remainingAmount, due, left),
            WeaponDescription = Settings.WeaponDescription,
            ElementDescription = Settings.ElementDescription,
            Attacker = Settings.Attacker,
        };
        Character.HitOverTime(hit, Settings.Attacker);
    }
}
