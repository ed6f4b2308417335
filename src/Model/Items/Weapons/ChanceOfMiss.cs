using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>The distances between which a weapon goes from never missing to always.</summary>
public sealed class ChanceOfMiss(RawNode node)
{
    public float MinRange { get; } = node.GetFloat("min_range");
    public float MaxRange { get; } = node.GetFloat("max_range");

    /// <summary>Negative at short range, which makes up for an attacker's own chance to miss.</summary>
    public float CalculateChanceOfMiss(float distance) => (distance - MinRange) / (MaxRange - MinRange);
}
