namespace Murvel.Model.Company;

/// <summary>A profile, and the time at which it was stored.</summary>
public sealed record PlayerProfileCacheItem(double CachedTs, PlayerProfileModel Profile);
