using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>A part of a board with quests and rules of its own.</summary>
public sealed class QuestPoolSlotDescription(string id, RawNode node, References references) : Description(id)
{
    /// <summary>In order of priority.</summary>
    public IReadOnlyList<string> Quests { get; } = node.GetIds<QuestDescription>("quests");

    /// <summary>The prices of the day's second, third and later takes; the last one repeats.</summary>
    public IReadOnlyList<CoinDefinitionDescription> RetryPrices { get; } = references.CoinDefinitions.GetAll(node, "retry_prices");

    /// <summary>Offered and running quests together.</summary>
    public int MaxQuests { get; } = node.GetInt("max_quests");

    /// <summary>Takes a day; 0 for any number.</summary>
    public int MaxQuestsPerDay { get; } = node.GetInt("max_quests_per_day");

    public bool ReuseCanceled { get; } = node.GetBool("reuse_canceled");

    public bool ReturnCanceledOnBoard { get; } = node.GetBool("return_canceled_on_board");

    public bool ReuseCompleted { get; } = node.GetBool("reuse_completed");

    public bool RandomOrder { get; } = node.GetBool("random_order");

    /// <summary>Names a record in both tables of weights.</summary>
    public string WeightDistributionId { get; } = node.GetId<QuestWeightDistributionDescription>("weight_distribution_id");

    /// <summary>Serves when all weights come out as 0.</summary>
    public string FallbackWeightDistributionId { get; } = node.GetId<QuestWeightDistributionDescription>("fallback_weight_distribution_id");

    /// <summary>Seconds after midnight UTC at which the slot's day begins.</summary>
    public double DailyUpdateTimerOffset { get; } = node.GetDouble("daily_update_timer_offset");

    public float Weight { get; } = node.GetFloat("weight", 1);

    public IRequirement? Requirement { get; } = references.Requirements.GetByKeyIfContains(node, "requirement_id")?.Requirement;

    public bool IsDailyUpdate { get; } = node.GetBool("daily_update");

    public bool IsLimitedByRetries => MaxQuestsPerDay > 0;

    public bool OrderByAvailability => !IsLimitedByRetries;
}
