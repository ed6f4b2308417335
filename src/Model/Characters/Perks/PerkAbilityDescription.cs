using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>The numbers of a perk that is triggered. Times are seconds.</summary>
public sealed class PerkAbilityDescription(RawNode node)
{
    public float Value { get; } = node.GetFloat("value");

    /// <summary>Where the bonus of a stacking perk stops growing.</summary>
    public float MaxValue { get; } = node.GetFloat("max_value");

    public float Duration { get; } = node.GetFloat("duration");
    public float Chance { get; } = node.GetFloat("chance");
    public float Cooldown { get; } = node.GetFloat("cooldown");
    public bool FormatDuration { get; } = node.GetBool("format_duration");
    public bool FormatMaxValue { get; } = node.GetBool("format_max_value");
    public bool FormatChance { get; } = node.GetBool("format_chance");
}
