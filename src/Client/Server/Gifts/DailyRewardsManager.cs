using Murvel.Model.Core;
using Murvel.Model.DailyRewards;

namespace Murvel.Client.Server.Gifts;

/// <summary>Follows the player's current calendars of daily rewards, to open their windows when they ask for it.</summary>
public sealed class DailyRewardsManager
{
    private readonly DailyRewardSystemModel _system;

    public DailyRewardsManager(Player player)
    {
        _system = player.DailyRewards;
        _system.OnDailyRewardsV1Added += SetCurrent;
        _system.OnDailyRewardsV1Removed += _ => SetCurrent((DailyRewardsModel?)null);
        _system.OnDailyRewardsV2Added += SetCurrent;
        _system.OnDailyRewardsV2Removed += _ => SetCurrent((DailyRewardsV2Model?)null);
    }

    public DailyRewardsModel? CurrentDailyRewardsV1 { get; private set; }

    public DailyRewardsV2Model? CurrentDailyRewardsV2 { get; private set; }

    public void OnInitBattleOrGlobalMap() => _system.AfterLoadingScreenVanishes();

    // Awaits DailyRewardsDialog: move its Show from the old calendar's OnShow to the new one's.
    private void SetCurrent(DailyRewardsModel? calendar) => CurrentDailyRewardsV1 = calendar;

    // Awaits DailyRewardsV2Dialog: move its Show from the old calendar's OnShow to the new one's.
    private void SetCurrent(DailyRewardsV2Model? calendar) => CurrentDailyRewardsV2 = calendar;
}
