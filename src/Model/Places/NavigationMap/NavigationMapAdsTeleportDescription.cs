using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>A teleport that is paid for by watching an advert.</summary>
public sealed class NavigationMapAdsTeleportDescription(RawNode node)
{
    /// <summary>Seconds between two of them.</summary>
    public int Cooldown { get; } = node.GetInt("cooldown");

    public string ServerTimerId { get; } = node.GetString("server_timer_id");

    public string AdPlacementId { get; } = node.GetString("ad_placement_id");
}
