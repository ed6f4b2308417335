using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>When the report of the time away is worth showing: any one of the least amounts is enough.</summary>
public sealed class AfkWelcomeBackDescription(RawNode node)
{
    public int MinMinedQuantity { get; } = node.GetInt("min_mined_quantity");

    public int MinCraftedQuantity { get; } = node.GetInt("min_crafted_quantity");

    public int MinConstructionsFinishedQuantity { get; } = node.GetInt("min_constructions_finished_quantity");

    /// <summary>Seconds.</summary>
    public int MinAfkTimeAmount { get; } = node.GetInt("min_afk_time_amount");

    /// <summary>Seconds, for a player who wants the report after long absences only.</summary>
    public int MaxAfkTimeAmount { get; } = node.GetInt("max_afk_time_amount");

    /// <summary>Below this story level it is never shown.</summary>
    public int MinBpLevel { get; } = node.GetInt("min_bp_level");

    public int GoldPriceForX2Afk { get; } = node.GetInt("gold_price_for_x2_afk");
}
