/*
 * Adds 1 for a broken item whose rarity equals the described one.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Counts the items of a rarity that the player wears out.</summary>
[TypeKey<AchievementSubjectModel>("durability_item_broken")]
public sealed class DurabilityItemBrokenAchievementSubjectModel(
    DurabilityItemBrokenAchievementSubjectDescription description, AchievementSubjectData data, World world)
    : AchievementSubjectModel<DurabilityItemBrokenAchievementSubjectDescription>(description, data, world)
{
    protected override void OnSubscribe(WorldEventBus bus) => bus.OnDurabilityItemBroken += OnBroken;

    protected override void OnUnsubscribe(WorldEventBus bus) => bus.OnDurabilityItemBroken -= OnBroken;

    private void OnBroken(DurabilityInventoryStack stack)
    {
        // The match is exact, so a rarer item does not count in place of a common one. One event
        // adds 1, whatever else the stack holds.
        if (stack.GetDescription().Rarity == Description.Rarity)
            Add(1);
    }
}

/// <summary>The keys of <see cref="DurabilityItemBrokenAchievementSubjectModel"/>.</summary>
[TypeKey<AchievementSubjectDescription>("durability_item_broken")]
public sealed class DurabilityItemBrokenAchievementSubjectDescription(string id, RawNode node) : AchievementSubjectDescription(id, node)
{
    /// <summary>
    /// Read once when the description is built; the handler compares against this value and does
    /// not go back to the node.
    /// </summary>
    public Rarity Rarity { get; } = node.GetEnum<Rarity>("rarity");
}
