using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Shop;

namespace Murvel.Client.Shop;

/// <summary>Opens the windows of the player's calendars of daily rewards when they ask for it.</summary>
public sealed class DailyRewardsManager
{
    private readonly DailyRewardSystemModel _system;

    // A calendar that has ended is dropped, and its listeners with it.
    public DailyRewardsManager(Player player, DailyRewardsDescription oldDesign, DialogsManager dialogs)
    {
        _system = player.DailyRewards;
        _system.OnDailyRewardsV1Added += calendar =>
            calendar.OnShow += withSound => dialogs.Get<DailyRewardsDialog>()?.Show(withSound, calendar, oldDesign);
        _system.OnDailyRewardsV2Added += calendar =>
            calendar.OnShow += (model, day, reward) => dialogs.Get<DailyRewardsV2Dialog>()?.Show(model, day, reward);
    }

    public void AfterLoadingScreenVanishes() => _system.AfterLoadingScreenVanishes();
}
