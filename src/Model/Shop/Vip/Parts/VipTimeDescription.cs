namespace Murvel.Model.Shop;

/// <summary>The VIP runs for a paid period.</summary>
public sealed class VipTimeDescription;
