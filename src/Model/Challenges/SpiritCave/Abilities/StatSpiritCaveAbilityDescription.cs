/*
 * Works out the size of a stat bonus from the ability's level and the player's division, both for
 * play and for the description texts.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Challenges;

/// <summary>Raises one of the player's stats, by more in higher divisions.</summary>
[TypeKey<SpiritCaveAbilityDescription>("stat")]
public sealed class StatSpiritCaveAbilityDescription(string id, RawNode node) : SpiritCaveAbilityDescription(id, node)
{
    private readonly AmountPerDivision _amount = new(node.GetNode("amount"));
    private readonly AmountPerDivision _amountPerUpgrade = new(node.GetNode("amount_per_upgrade"));

    public string StatId { get; } = node.GetString("stat_id");

    /// <summary>
    /// The first level gives the base amount alone and each further one adds a step: amounts 10 and
    /// 5 give 0, 10, 15 at levels 0 to 2.
    /// </summary>
    public float CalculateAmount(int level, int division) =>
        level < 1 ? 0 : _amount.Get(division) + _amountPerUpgrade.Get(division) * (level - 1);

    protected override object[] GetNumbers(int level, World world) => Show(CalculateAmount(level, world.Player.SpiritCaveModel.Division));

    protected override object[] GetUpgradeNumbers(World world) => Show(_amountPerUpgrade.Get(world.Player.SpiritCaveModel.Division));

    private object[] Show(float amount) => [IsPercent ? Percent(amount) : amount];
}
