using Murvel.Model.Story;

namespace Murvel.Model.Shop;

/// <summary>What one claim granted, in order.</summary>
public sealed record RewardCalendarClaimResult(int Day, List<RewardDescription> Rewards);
