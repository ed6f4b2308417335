using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>The numbers of a perk that always applies.</summary>
public sealed class PerkValueDescription(RawNode node)
{
    public float Value { get; } = node.GetFloat("value");
    public float Value2 { get; } = node.GetFloat("value_2");
    public bool FormatValue2 { get; } = node.GetBool("format_value_2");
}
