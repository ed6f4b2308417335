using System.Globalization;
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>What it costs to raise any mastery ability to a level. The id is the level.</summary>
public sealed class MasteryAbilityLevelDescription(string id, RawNode node) : Description(id)
{
    public int Level { get; } = int.Parse(id, CultureInfo.InvariantCulture);
    public int CommonTokensCost { get; } = node.GetInt("common_tokens_cost");
    public int RareTokensCost { get; } = node.GetInt("rare_tokens_cost");
    public int EpicTokensCost { get; } = node.GetInt("epic_tokens_cost");
    public int MythicTokensCost { get; } = node.GetInt("mythic_tokens_cost");
    public int GoldCost { get; } = node.GetInt("gold_cost");
}
