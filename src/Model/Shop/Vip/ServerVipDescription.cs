using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>What the server gives away with VIP time.</summary>
public sealed class ServerVipDescription(RawNode node)
{
    /// <summary>Seconds of the trial, which each account gets once.</summary>
    public int FreeTime { get; } = node.GetInt("free_time");

    /// <summary>Comes as a gift with the trial and with each purchase of VIP time.</summary>
    public int GiftGold { get; } = node.GetInt("gift_gold");
}
