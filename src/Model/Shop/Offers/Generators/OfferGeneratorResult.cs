using Murvel.Shared.Data;

namespace Murvel.Model.Shop;

/// <summary>What an offer's pack is filled with.</summary>
public sealed record OfferGeneratorResult
{
    /// <summary>Without any, the pack gives its baskets.</summary>
    public List<ShopV2ItemData>? Items { get; init; }

    /// <summary>0 leaves it to the offer's timer.</summary>
    public double ExpireTs { get; init; }

    public string? TransactionId { get; init; }

    /// <summary>In percent.</summary>
    public int Discount { get; init; }
}
