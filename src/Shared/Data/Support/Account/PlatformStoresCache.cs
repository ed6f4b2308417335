namespace Murvel.Shared.Data;

/// <summary>Order ids of store purchases, kept for the running game only.</summary>
public sealed class PlatformStoresCache
{
    public Dictionary<string, PlatformStoreCache> PlatformToStoreCache = [];
}
