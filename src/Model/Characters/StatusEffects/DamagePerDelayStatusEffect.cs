/*
 * Accumulates elapsed time and turns the whole periods in it into one combined hit, while the base
 * class runs down the duration.
 */
using Murvel.Shared.Factories;

namespace Murvel.Model.Characters;

/// <summary>Deals its amount once in every period.</summary>
[TypeKey<StatusEffect>("damage_per_delay")]
public sealed class DamagePerDelayStatusEffect(StatusEffectSettings settings) : PeriodicStatusEffect(settings)
{
    private double _accumulatedDt;

    public override void Update(double dt)
    {
        base.Update(dt);
        _accumulatedDt += dt;
        var ticks = (int)(_accumulatedDt / Settings.TickPeriod);
        // Keeps the remainder: with a period of 0.5, a dt of 1.2 gives 2 ticks and carries 0.2
        // over.
        _accumulatedDt -= ticks * Settings.TickPeriod;
        if (ticks >= 1)
            Character.HitOverTime(new HitParams { Damage = ticks * Settings.Amount, Attacker = Settings.Attacker }, Settings.Attacker);
    }
}
