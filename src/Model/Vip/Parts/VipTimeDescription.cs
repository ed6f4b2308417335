namespace Murvel.Model.Vip.Parts;

/// <summary>The VIP runs for a paid period.</summary>
public sealed class VipTimeDescription;
