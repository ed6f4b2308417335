using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>A bonus to one stat, named by the type, that the player keeps for good after first eating a food.</summary>
public sealed class FoodPermanentBonusDescription(string id, RawNode node) : TypedDescription(id, node)
{
    public float Amount { get; } = node.GetFloat("amount");
    public string TooltipStatId { get; } = node.GetString("tooltip_stat_id", node.GetString("type"));
}
