namespace Murvel.Model.Vip.Parts;

/// <summary>One button puts the backpack's items into the chests.</summary>
public sealed class VipStackAutoDistributionDescription;
