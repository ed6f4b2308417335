using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Shop;

/// <summary>What the client's kinds of payment share.</summary>
public abstract class GamePayment(GameManager manager, ShopV2PackModel pack, ShopV2PaymentDescription description, World world)
    : ShopV2Payment(pack, description, world)
{
    protected GameManager Manager { get; } = manager;

    protected IngameMaintenance Waiting => Manager.IngameMaintenance;

    protected string PackId => Pack.Description.Id;

    /// <summary>Digits only, and nothing for 0.</summary>
    protected static string FormatAmount(int price) => price == 0 ? string.Empty : price.ToStringLookup();

    protected string GetTranslation(string term) => World.Providers.Localization.GetTranslation(term);

    /// <summary>Ends a payment that no store took part in.</summary>
    protected void Deliver()
    {
        CallNonTransactionPaymentComplete();
        CallPaymentComplete();
    }
}
