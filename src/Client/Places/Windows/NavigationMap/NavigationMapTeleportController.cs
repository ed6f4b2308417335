/*
 * Takes a route from the click to the departure: works out the price, has it paid with gold or an
 * advert, then closes the dialogs and starts the teleport. Free routes skip payment, while the
 * paid paths meet in RequestBuyTeleport, which hands ProceedToTeleportation to the payment as its
 * follow-up.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Shop;
using Murvel.Model.Places;

namespace Murvel.Client.Places;

/// <summary>Pays for a teleport, with gold or an advert, and starts it. The windows close only then, so the question is seen.</summary>
public sealed class NavigationMapTeleportController(GameManager manager)
{
    private NavigationMapModel Map => manager.RunningPlayer.NavigationMap;

    public int PriceOf(NavigationMapRouteDescription route) => Map.TeleportationAction ? 0 : route.Price;

    public void Teleport(NavigationMapRouteDescription route)
    {
        // Where an unconfirmed payment for this route may explain missing gold, the request goes
        // out at once, without the confirmation dialog.
        if (PriceOf(route) == 0)
            ProceedToTeleportation(route);
        else if (PaymentFor(route).MayExplainShortage(route.Price))
            RequestBuyTeleport(route, byAd: false);
        else
            ShowTeleportConfirmDialog(route);
    }

    /// <param name="cooldown">Seconds.</param>
    public bool CanTeleportForAds(out double cooldown)
    {
        var rules = Map.Description.AdsTeleport;
        // With the timer at 1000, a cooldown of 300 and the time at 1100, 200 seconds remain; from
        // 1300 on Max gives exactly 0, which the test for equality relies on. No timer means no
        // wait.
        cooldown = manager.RunningWorld.ServerWallets.TryGetServerTimer(rules.ServerTimerId, out var last)
            ? Math.Max(0, last + rules.Cooldown - manager.TsNow.Now)
            : 0;
        return cooldown == 0;
    }

    public void StartTeleportForAds(NavigationMapRouteDescription route)
    {
        // Checked again at the click, since the button's state dates from when it was last shown.
        if (!CanTeleportForAds(out _))
            return;
        manager.AdsManager.ShowAdOrOffer(
            "", Map.Description.AdsTeleport.AdPlacementId, null, () => RequestBuyTeleport(route, byAd: true), serverValidate: false);
    }

    private void ShowTeleportConfirmDialog(NavigationMapRouteDescription route) =>
        manager.DialogsManager.DonutDealer.GoldHandle("teleport", route.Price, () => RequestBuyTeleport(route, byAd: false), new()
        {
            LocalizedText = "ui_navigation_map_teleport_popup_description".ToLocalized(route.Location.Name.ToLocalized()),
            AnalyticsVia = "coins_click",
            AnalyticsSubVia = "donut",
        });

    private UnconfirmedPayment PaymentFor(NavigationMapRouteDescription route) => new(manager, $"teleport_{route.Id}");

    /// <summary>
    /// The payment's key holds the route alone, while the request's id adds the time in whole
    /// seconds.
    /// </summary>
    private void RequestBuyTeleport(NavigationMapRouteDescription route, bool byAd) => PaymentFor(route).Pay(
        (onSuccess, onError) => manager.GoldShopManager.ServerWallets.RequestBuyTeleport(
            $"{route.Id}_{(long)manager.TsNow.Now}", byAd, route.Price, onSuccess, onError),
        manager.IngameMaintenance.UseCases.Teleport,
        () => ProceedToTeleportation(route));

    private void ProceedToTeleportation(NavigationMapRouteDescription route)
    {
        manager.DialogsManager.CloseAllDialogs();
        Map.StartPlayerTeleportation(route);
    }
}
