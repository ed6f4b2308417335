using Murvel.Shared.Factories;

namespace Murvel.Model.Characters;

/// <summary>Slows and hurts a character for as long as it stands on a trail of frost.</summary>
[TypeKey<StatusEffect>("cold_trail_damage_over_time")]
public sealed class ColdTrailDamageOverTimeStatusEffect(StatusEffectSettings settings) : SpeedLossStatusEffect(settings, MinSpeedModifier)
{
    private double _timePassed;

    /// <summary>The trails add and remove themselves.</summary>
    public HashSet<object> EffectSources { get; } = [];

    public bool HasSources => EffectSources.Count > 0;
    public override bool Updatable => true;

    public override void Update(double dt)
    {
        if (!HasSources)
        {
            IsActive = false;
            return;
        }

        var ticksBefore = (int)(_timePassed / Settings.TickPeriod);
        _timePassed += dt;
        if ((int)(_timePassed / Settings.TickPeriod) > ticksBefore)
            Character.HitOverTime(new HitParams { Damage = Settings.Amount }, Settings.Attacker);
    }

    protected override void Write(CharacterModel character, float value) =>
        character.Stats.MoveSpeed.SetColdTrailDamageSlowdownEffectModifier(value);
}
