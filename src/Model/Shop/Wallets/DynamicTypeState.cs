namespace Murvel.Model.Shop;

/// <summary>A wallet, chosen at run time, that takes the place of a coin definition's own.</summary>
public sealed record DynamicTypeState(string? Type);
