namespace Murvel.Model.Characters;

/// <summary>An effect that hurts or heals in ticks.</summary>
public abstract class PeriodicStatusEffect(StatusEffectSettings settings) : StatusEffect(settings)
{
    public sealed override bool Updatable => true;

    /// <summary>Puts the first tick just under one period after the start, not at the start.</summary>
    public void AddStartCooldown() => RemainingTime += 0.999 * Settings.TickPeriod;

    /// <summary>Counts down. A tick is due each time the remaining time falls below a multiple of the period.</summary>
    /// <returns>The ticks due now, and those that were still to come before.</returns>
    protected (int Due, int Left) CountDown(double dt, double period)
    {
        var left = (int)(RemainingTime / period);
        base.Update(dt);
        return (left - (int)(RemainingTime / period), left);
    }

    /// <summary>Takes the share of the due ticks out of what is still to be dealt, so that the last tick gets what is left.</summary>
    protected static int TakeShare(ref float remaining, int due, int left)
    {
        var share = (int)(due >= left ? remaining : Math.Min(remaining / left * due, remaining));
        remaining -= share;
        return share;
    }
}
