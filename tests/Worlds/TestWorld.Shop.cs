/*
 * Lets a test buy shop packs without a store or adverts. Start installs LocalPayments before
 * World.Create and calls StartShop last; Buy then runs a LocalPayment and learns the outcome from
 * its callback.
 */
using Murvel.Model.Core;
using Murvel.Model.Shop;

namespace Murvel.Worlds;

public sealed partial class TestWorld
{
    public ShopV2Model Shop => Player.ShopV2Model;

    /// <summary>Pays as the client would, except that gold and adverts are taken as given and a store confirms at once.</summary>
    /// <returns>Whether the payment went through.</returns>
    public bool Buy(ShopV2PackModel? pack)
    {
        // Only the callback sets this, and Pay calls back before it returns, so a null pack or a
        // refused payment gives false.
        bool paid = false;
        pack?.Payment.Pay(new ShopV2AnalyticsContext("test", "", pack), () => paid = true);
        return paid;
    }

    private void StartShop()
    {
        Player.ContextOffersSystem.OnStart();
        Shop.Init();
        Player.ChainOffersModel.Init();
    }

    private sealed class LocalPayments : ShopV2PaymentFactoryProvider
    {
        public override ShopV2Payment BuildPayment(ShopV2PaymentDescription description, ShopV2PackModel pack, World world) =>
            new LocalPayment(pack, description, world);
    }

    private sealed class LocalPayment(ShopV2PackModel pack, ShopV2PaymentDescription description, World world)
        : ShopV2Payment(pack, description, world)
    {
        /// <summary>
        /// For real money, the description's own id wins over the pack's; other payments have none.
        /// </summary>
        public override string? TransactionId =>
            Description.IsRealMoney ? (Description as ShopV2TransactionPaymentDescription)?.TransactionId ?? Pack.TransactionId : null;

        public override void Pay(ShopV2AnalyticsContext analyticsContext, Action? onComplete)
        {
            base.Pay(analyticsContext, onComplete);
            var price = (Description as ShopV2DonutPaymentDescription)?.DonutPrice;
            // Only a donut payment has a price. For others it is null, and null == false doesn't
            // hold, so they pass unpriced.
            if (!Pack.IsAvailableForPurchase() || price?.Check(World.Player) == false)
                return;
            price?.Pay(World.Player);
            // Real money goes through an intent; if none is created, Pay returns before the
            // completion call and Buy reports false.
            var shop = World.Player.ShopV2Model;
            if (!Description.IsRealMoney)
                CallNonTransactionPaymentComplete();
            else if (shop.CreateAndStashIntent(Pack, analyticsContext) is { } product)
                shop.ApplyTransaction(product);
            else
                return;
            CallPaymentComplete();
        }
    }
}
