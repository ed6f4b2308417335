namespace Murvel.Model.Calendar;

/// <summary>What one claim granted, in order.</summary>
public sealed record RewardCalendarClaimResult(int Day, List<RewardDescription> Rewards);
