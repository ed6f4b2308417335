/*
 * Provides player levels, tutorial, customization, vips, ads and analytics data, mostly single
 * records, built on first read and kept. SaveSetups is the exception, as it reads through the
 * player record. Of the records here, the reward calendar is linked by CacheRewardCalendar and the
 * customization during the pass for pets, so both are complete only after the passes have run.
 */
using Murvel.Model.Characters;
using Murvel.Model.Shop;
using Murvel.Model.Story;
using Murvel.Model.Support;

namespace Murvel.Model.Core;

public sealed partial class References
{
    public PlayerLevelsDescription PlayerLevels => field ??= Record<PlayerLevelsDescription>("player_levels");

    /// <summary>
    /// Not stored here: the value is looked up in the player record on each read, and the first
    /// read builds that record if needed. PlayerDescription means the property here, not the type
    /// of the same name.
    /// </summary>
    public Descriptions<Setup> SaveSetups => PlayerDescription.DemandingSave.Setups;

    public Descriptions<QuantileDescription> Quantiles => field ??= CreateDescriptions<QuantileDescription>("quantiles");

    public Descriptions<SocialAccountDescription> SocialAccounts =>
        field ??= CreateDescriptions<SocialAccountDescription>("social_accounts");

    public ReviewDialogDescription ReviewDialog => field ??= Record<ReviewDialogDescription>("review_dialog");

    public TutorialDescription Tutorial => field ??= Record<TutorialDescription>("tutorial");

    public DeathScreenDescription DeathScreen => field ??= Record<DeathScreenDescription>("death_screen");

    public DayNightTimeDescription DayNightTime => field ??= Record<DayNightTimeDescription>("day_night_time");

    public CustomizationDescription Customization => field ??= Record<CustomizationDescription>("customization");

    public Descriptions<VipDescription> Vips => field ??= CreateDescriptions<VipDescription>("vips");

    public Descriptions<CompensationVipDescription> CompensationVips =>
        field ??= CreateDescriptions<CompensationVipDescription>("compensation_vips");

    public RewardCalendarDescription RewardCalendar => field ??= Record<RewardCalendarDescription>("reward_calendar");

    public AdsSystemDescription AdsSystem => field ??= Record<AdsSystemDescription>("ads_system");

    public Descriptions<TimePeriodBarSetDescription> BarSets => field ??= CreateDescriptions<TimePeriodBarSetDescription>("barsets");

    public Descriptions<AnalyticCounterDescription> AnalyticCounters =>
        field ??= CreateDescriptions<AnalyticCounterDescription>("analytic_counters");

    /// <summary>
    /// Runs late in the pass order, after the item behaviours and the codex are linked.
    /// </summary>
    private void CacheRewardCalendar() => RewardCalendar.CacheDependencies(this);
}
