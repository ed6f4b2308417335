using Murvel.Client.Core;
using Murvel.Model.Shop;

namespace Murvel.Client.Shop;

/// <summary>Finishes the purchases for gold whose answer the last run didn't live to hear. The server charges each of them once.</summary>
public static class ShopV2InterruptedPayments
{
    /// <summary>What the wallets call a payment for this pack.</summary>
    public static string GetSubject(ShopV2PackModel pack) => $"shop_pack/{pack.Description.Id}";

    public static void Resume(GameManager manager)
    {
        var world = manager.RunningWorld;

        // A pack without goods pays for something that its window does, so only that window can ask again.
        var owed = world.Player.ShopV2Model.GetPacks()
            .Where(pack => world.ServerWallets.TakeInterruptedPayment(GetSubject(pack)) && pack.GetPotentialItems().Count > 0);
        foreach (var pack in owed.ToList())
        {
            var observer = new ShopV2RewardResultObserver(manager);
            observer.StartWatching(pack);
            var payment = pack.AltPayment is ShopV2CoinPayment && pack.Payment is not ShopV2CoinPayment ? pack.AltPayment : pack.Payment;
            (payment as ShopV2CoinPayment)?.Pay(new ShopV2AnalyticsContext("restart", "interrupted_payment", pack), () =>
            {
                observer.OnComplete();
                observer.Unsubscribe();
            });
        }
    }
}
