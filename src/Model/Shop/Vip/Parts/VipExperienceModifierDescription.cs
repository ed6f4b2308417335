using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>The player gains more experience.</summary>
public sealed class VipExperienceModifierDescription(RawNode node)
{
    /// <summary>The extra share: 0.25 is a quarter more.</summary>
    public double ExperienceModifier { get; } = node.GetDouble("value");
}
