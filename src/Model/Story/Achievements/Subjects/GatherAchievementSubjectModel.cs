using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Counts the amounts of listed items that the player gathers or loots; without a list, the finds one by one.</summary>
[TypeKey<AchievementSubjectModel>("gather")]
public sealed class GatherAchievementSubjectModel(GatherAchievementSubjectDescription description, AchievementSubjectData data, World world)
    : AchievementSubjectModel<GatherAchievementSubjectDescription>(description, data, world), IItemTally
{
    protected override void OnSubscribe(WorldEventBus bus)
    {
        bus.OnGather += OnGather;
        bus.OnLoot += Tally;
    }

    protected override void OnUnsubscribe(WorldEventBus bus)
    {
        bus.OnGather -= OnGather;
        bus.OnLoot -= Tally;
    }

    public void Tally(string stackId, int amount)
    {
        if (amount > 0 && Description.StackIds.Allows(stackId) && CheckLocation())
            Add(Description.StackIds.Count > 0 ? amount : 1);
    }

    private void OnGather(CharacterModel gatherer, string resourceId, IRewardResult? reward)
    {
        if (gatherer.IsPlayer && Description.ResourceIds.Allows(resourceId))
            this.TallyItems(reward);
    }
}

/// <summary>The keys of <see cref="GatherAchievementSubjectModel"/>.</summary>
[TypeKey<AchievementSubjectDescription>("gather")]
public sealed class GatherAchievementSubjectDescription(string id, RawNode node) : AchievementSubjectDescription(id, node)
{
    public IReadOnlyList<string> StackIds { get; } = node.GetIds<InventoryStackDescription>("stack_ids");

    /// <summary>The objects whose yield counts; empty for any. Loot counts in any case.</summary>
    public IReadOnlyList<string> ResourceIds { get; } = node.GetIds<ResourceObjectDescription>("resource_ids");
}
