namespace Murvel.Model.Shop;

/// <summary>What the server says about a VIP: when its period ends, and whether it was a free grant.</summary>
public sealed record VipState(string VipId, double EndTs, bool IsFree);
