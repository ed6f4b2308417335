using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>What one day of the calendar gives everybody, and what it adds for a VIP.</summary>
public sealed class RewardCalendarDayDescription(int day, RawNode node)
{
    public int Day { get; } = day;

    public RewardCalendarRewardDescription Common { get; } = new(node.GetNode("common"));

    public RewardCalendarRewardDescription? Vip { get; } = node.ContainsKey("vip") ? new(node.GetNode("vip")) : null;

    public void CacheDependencies(References references)
    {
        Common.CacheDependencies(references);
        Vip?.CacheDependencies(references);
    }
}
