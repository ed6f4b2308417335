using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Shop;

namespace Murvel.Playing;

public sealed partial class PlaySession
{
    public ShopV2Model Shop => Player.ShopV2Model;

    public PlaySession OpenShop(string? tabId = null) => Open(new ShopV2DialogContext(tabId, "test", "test", preload: false));

    /// <summary>Lists a pack if it isn't listed, or can't be bought any more.</summary>
    public ShopV2PackModel Pack(string id) =>
        Shop.GetPack(id) is { } listed && listed.IsAvailableForPurchase() ? listed : Shop.TryCreateAndAddNewPack(id)!;

    /// <summary>Turns the calendar back: so many days are claimed, and the next is due.</summary>
    public PlaySession RewindCalendar(int claimedDays)
    {
        var calendar = Game.CryptoManager.InternalData!.Player.RewardCalendar;
        (calendar.LastClaimedDay, calendar.LastClaimedTs, calendar.CalendarStartTs) = (claimedDays, 0, 0);
        calendar.VipClaimedDays.Clear();
        Player.RewardCalendar.StartFakeTimerIfNeeded();
        return this;
    }

    public PlaySession OpenPack(ShopV2PackModel? pack)
    {
        Game.ShowPack(pack, "test", "test");
        return Frames();
    }
}
