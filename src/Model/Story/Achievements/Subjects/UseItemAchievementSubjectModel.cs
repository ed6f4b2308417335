/*
 * Adds 1 for a use event whose item is listed.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Counts the uses of listed items.</summary>
[TypeKey<AchievementSubjectModel>("use_item")]
public sealed class UseItemAchievementSubjectModel(
    UseItemAchievementSubjectDescription description, AchievementSubjectData data, World world)
    : AchievementSubjectModel<UseItemAchievementSubjectDescription>(description, data, world)
{
    protected override void OnSubscribe(WorldEventBus bus) => bus.OnItemUse += OnItemUse;

    protected override void OnUnsubscribe(WorldEventBus bus) => bus.OnItemUse -= OnItemUse;

    /// <summary>
    /// The event carries no amount, so one event is one use: with two items listed, using one twice
    /// and the other once adds 3.
    /// </summary>
    private void OnItemUse(string stackId)
    {
        if (Description.StackIds.Contains(stackId))
            Add(1);
    }
}

/// <summary>The keys of <see cref="UseItemAchievementSubjectModel"/>.</summary>
[TypeKey<AchievementSubjectDescription>("use_item")]
public sealed class UseItemAchievementSubjectDescription(string id, RawNode node) : AchievementSubjectDescription(id, node)
{
    /// <summary>
    /// An empty list matches no item here; it does not stand for any item, as it does in the gather
    /// subject.
    /// </summary>
    public IReadOnlyList<string> StackIds { get; } = node.GetIds<InventoryStackDescription>("stack_ids");
}
