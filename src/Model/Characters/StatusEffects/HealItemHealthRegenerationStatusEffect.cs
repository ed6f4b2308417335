using Murvel.Shared.Factories;

namespace Murvel.Model.Characters;

/// <summary>Spreads the healing of an item over its duration. Ticks at full health spend nothing, so later ones heal more.</summary>
[TypeKey<StatusEffect>("health_regeneration")]
public sealed class HealItemHealthRegenerationStatusEffect(StatusEffectSettings settings) : PeriodicStatusEffect(settings)
{
    private float _remainingAmount = Math.Abs((float)settings.Amount);

    public float TotalAmount { get; } = Math.Abs((float)settings.Amount);
    public float RemainingAmount => _remainingAmount;

    public override void Update(double dt)
    {
        var (due, left) = CountDown(dt, Settings.TickPeriod);
        if (due > 0 && Character.Stats.Health.DamagedHealth > 0)
            Character.HealInstant(TakeShare(ref _remainingAmount, due, left));
    }
}
