using Murvel.Shared.Factories;

namespace Murvel.Model.Characters;

/// <summary>Burns while a fire touches the character, then smolders, with the secondary period and amount, for its duration.</summary>
[TypeKey<StatusEffect>("fire_damage_over_time")]
public sealed class FireDamageOverTimeStatusEffect(StatusEffectSettings settings) : PeriodicStatusEffect(settings)
{
    private double _burningTime;

    /// <summary>The fires add and remove themselves.</summary>
    public HashSet<object> EffectSources { get; } = [];

    public bool IsSmoldering => EffectSources.Count == 0;

    public override void Update(double dt)
    {
        if (IsSmoldering)
        {
            if (CountDown(dt, Settings.SecondaryTickPeriod).Due >= 1)
                Burn(Settings.SecondaryAmount);
            return;
        }

        // The countdown stands still in the flames, so their ticks need a clock of their own. The first one comes at once.
        RemainingTime = Settings.Duration;
        var ticksBefore = Math.Ceiling(_burningTime / Settings.TickPeriod);
        _burningTime += dt;
        if (Math.Ceiling(_burningTime / Settings.TickPeriod) > ticksBefore)
            Burn(Settings.Amount);
    }

    private void Burn(int damage) => Character.HitOverTime(new HitParams { Damage = damage }, Settings.Attacker);
}
