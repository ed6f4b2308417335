/*
 * Turns the ability's level into a creature and a count, which are null and 0 until it is learned.
 */
using Murvel.Model.Pets;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Challenges;

/// <summary>Whom the scene summons, and how many.</summary>
[TypeKey<SpiritCaveAbilityModel>("summon")]
public sealed class SummonSpiritCaveAbilityModel(SpiritCaveAbilityData data, SummonSpiritCaveAbilityDescription description)
    : SpiritCaveAbilityModel<SummonSpiritCaveAbilityDescription>(data, description)
{
    public AvatarDescription? GetAvatar() => IsLearned ? Description.GetAvatar(IsUpgraded) : null;

    /// <summary>
    /// Amount 1 with 1 per upgrade gives 1, 2, 3 at levels 1 to 3.
    /// </summary>
    public int GetAmount() => IsLearned ? Description.Amount + (Level - 1) * Description.AmountPerUpgrade : 0;
}
