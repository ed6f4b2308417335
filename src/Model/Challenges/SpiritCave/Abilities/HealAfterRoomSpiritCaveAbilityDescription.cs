/*
 * Works out the share of health restored after a room, for the model and the text alike.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Challenges;

/// <summary>Each cleared room restores a share of the player's health.</summary>
[TypeKey<SpiritCaveAbilityDescription>("heal_after_room")]
public sealed class HealAfterRoomSpiritCaveAbilityDescription(string id, RawNode node) : SpiritCaveAbilityDescription(id, node)
{
    public float Amount { get; } = node.GetFloat("amount");
    public float AmountPerUpgrade { get; } = node.GetFloat("amount_per_upgrade");

    /// <summary>
    /// With 0.1 and 0.05, levels 1 and 3 give 0.1 and 0.2. Without the guard, level 0 would give
    /// 0.05 to a player who has not learned it.
    /// </summary>
    public float GetHealAmount(int level) => level < 1 ? 0 : Amount + AmountPerUpgrade * (level - 1);

    protected override object[] GetNumbers(int level, World world) => [Percent(GetHealAmount(level))];
}
