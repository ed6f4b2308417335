using Murvel.Shared.Data;

namespace Murvel.Model.Shop;

/// <summary>Gifts from the server, with the revision of the request that fetched them.</summary>
public sealed record ServerGiftsState(string RequestRevision, GiftsBatch GiftContent);
