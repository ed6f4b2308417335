namespace Murvel.Model.Shop;

/// <summary>One button puts the backpack's items into the chests.</summary>
public sealed class VipStackAutoDistributionDescription;
