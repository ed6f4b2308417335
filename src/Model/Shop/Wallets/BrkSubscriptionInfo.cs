namespace Murvel.Model.Shop;

/// <summary>What the store reports about a subscription.</summary>
public readonly record struct BrkSubscriptionInfo(bool IsTrial, bool IsActive, bool IsExpired, DateTime ExpireDate);
