/*
 * Supplies the button term of a payment that costs nothing and flags it as free.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>Nothing to pay.</summary>
[TypeKey<ShopV2PaymentDescription>("free")]
public sealed class ShopV2FreePaymentDescription(RawNode node) : ShopV2PaymentDescription(node)
{
    /// <summary>The term on the button.</summary>
    public string Description { get; } = node.GetTerm("description");

    /// <summary>
    /// Adverts set this flag too, so it alone does not tell a free item from one paid for by
    /// watching.
    /// </summary>
    public override bool IsFreeOrAds => true;
    public override bool IsRealMoney => false;
}
