using Murvel.Shared.Factories;

namespace Murvel.Model.Characters;

/// <summary>Heals its amount once in every period, and at most once per update.</summary>
[TypeKey<StatusEffect>("health_regen")]
public sealed class HealthRegenerationStatusEffect(StatusEffectSettings settings) : PeriodicStatusEffect(settings)
{
    private double _timer = settings.TickPeriod;

    public override void Update(double dt)
    {
        base.Update(dt);
        _timer -= dt;
        if (_timer > 0)
            return;

        _timer += Settings.TickPeriod;
        Character.HealInstant(Settings.Amount);
    }
}
