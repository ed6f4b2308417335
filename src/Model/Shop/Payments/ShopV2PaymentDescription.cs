using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>How a pack is paid. As it is, with the store product that was chosen when the pack was generated.</summary>
// Unused: nothing is sold for real money on a computer.
[TypeFamily(typeof(string), typeof(RawNode), typeof(References))]
[TypeKey<ShopV2PaymentDescription>("stored_transaction")]
public class ShopV2PaymentDescription(RawNode node) : TypedDescription("", node)
{
    public virtual bool IsFreeOrAds => false;

    /// <summary>The server tells when the pack was bought.</summary>
    public virtual bool IsServerBoughtTimer => false;

    /// <summary>It needs a store.</summary>
    public virtual bool IsRealMoney => true;

    /// <summary>Whether the build has what it takes.</summary>
    public virtual bool IsAvailable(World world) => !IsRealMoney || world.Providers.Payments.HasStore;
}
