using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>An ad placement that is shown only so often within a cooldown.</summary>
public class PlacementAdDescription(RawNode node)
{
    public string PlacementId { get; } = node.GetString("placement_id");

    public int ShowLimit { get; } = node.GetInt("show_limit");

    public double CooldownInSeconds { get; } = node.GetDouble("cooldown_in_seconds");
}
