using Murvel.Shared.Factories;

namespace Murvel.Model.Characters;

/// <summary>Changes nothing, but marks a character so that something happens if it dies soon. Another hit restarts it.</summary>
public abstract class MarkStatusEffect(StatusEffectSettings settings) : StatusEffect(settings)
{
    public sealed override void ApplyEffectIncrements() => RemainingTime = Settings.Duration;
}

/// <summary>The death of the marked character speeds up the player's attacks.</summary>
[TypeKey<StatusEffect>("player_attack_speed")]
public sealed class GainPlayerAttackSpeedStatusEffect(StatusEffectSettings settings) : MarkStatusEffect(settings);

/// <summary>The vulnerability of the marked character jumps to a nearby enemy when it dies.</summary>
[TypeKey<StatusEffect>("perk_vulnerability_spread")]
public sealed class VulnerabilitySpreadStatusEffect(StatusEffectSettings settings) : MarkStatusEffect(settings);
