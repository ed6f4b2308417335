/*
 * Opens the traders, the fortune wheels and the calendars and clubs that give out rewards. Traders
 * and wheels go through play.Open with a context that names what to show, while most reward
 * windows are fetched with Get and shown directly. Where a window depends on progress, the visit
 * either changes the player's models first or builds a separate state with fixed days, so the
 * window looks the same whatever the player has done.
 */
using Murvel.Client.Interface;
using Murvel.Client.Shop;
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Platform.Pools;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Playing.Visits;

/// <summary>The traders, and the windows that hand out rewards.</summary>
internal static class TradeVisits
{
    /// <summary>
    /// Returns the dialog of the given type without checking for null, so an unregistered one fails
    /// at the call that follows.
    /// </summary>
    private static T Get<T>(this PlaySession play) where T : DialogController => play.Game.DialogsManager.Get<T>()!;

    private static RawNode Json(string text) => JSONUtil.ReadJsonText(text);

    [Visit("trader")]
    private static void Pedlar(PlaySession play) => play.Open(new TraderDialogContext(false, false, "mur_npc_trader"));

    [Visit("trader.post")]
    private static void GoldTrader(PlaySession play) => play.Open(new TraderDialogContext(false, true, "mur_npc_tuppence"));

    [Visit("trader.mill")]
    private static void Postmaster(PlaySession play) => play.Open(new TraderDialogContext(false, false, "mur_npc_postmaster"));

    [Visit("trader.stall")]
    private static void Stallkeeper(PlaySession play) => play.Open(new TraderDialogContext(false, false, "mur_npc_fbo_hamster"));

    /// <summary>
    /// The one trader visit without a character id: null goes in its place and both flags are true.
    /// </summary>
    [Visit("trader.dovecote")]
    private static void Dovecote(PlaySession play) => play.Open(new TraderDialogContext(true, true, null));

    [Visit("fortune_wheel")]
    private static void MillersWheel(PlaySession play) =>
        play.Open(new FortuneWheelDialogContext(play.Player.FortuneWheels.GetModel("wheel_miller")));

    [Visit("multi_fortune_wheel")]
    private static void PedlarsWheel(PlaySession play) =>
        play.Open(new FortuneWheelDialogContext(play.Player.FortuneWheels.GetModel("wheel_pedlar")));

    [Visit("fortune_wheel_win")]
    private static void Win(PlaySession play)
    {
        var window = play.Get<FortuneWheelWinDialog>();
        // Shows the first preview of the wheel's second item, since indexes start at 0. That item
        // must have a reward, and the reward at least one preview. The wheel is not spun.
        window.Setup(play.References.FortuneWheels["wheel_pedlar"].Items[1].Reward!.Preview(play.World)[0]);
        window.Show();
    }

    [Visit("xmas_pot")]
    private static void Pot(PlaySession play)
    {
        // The amount is set outright and not added, so repeated visits find the pot at 18 each
        // time.
        play.Player.Resources["pot_jam"].Amount = 18;
        play.Open(new SacrificingPotDialogContext("pot_jam"));
    }

    /// <summary>
    /// RewindCalendar hands back the session, so the rewound calendar is in place before the dialog
    /// is fetched and shown.
    /// </summary>
    [Visit("reward_calendar")]
    private static void Calendar(PlaySession play) => play.RewindCalendar(2).Get<RewardCalendarDialog>().Show();

    [Visit("compensation")]
    private static void Compensation(PlaySession play)
    {
        play.Player.PostMigrationNotifications["first"] = new();
        play.Player.PostMigrationNotifications["second"] = new();
        // Adds the parcel only when none for "first" is still waiting to be announced, so repeated
        // visits do not pile up more of them. Its migration id has to equal the key of the
        // notification above. For "second" there is a notification but no parcel is added here.
        if (play.Player.ShopInbox.GetCompensations("first", isNotified: false).Count == 0)
            play.Player.ShopInbox.Add("mur_tools_murdice_2", 12, null, ShopV2InboxItemType.Compensation, migrationId: "first");
        play.Get<CompensationDialog>().Show();
    }

    [Visit("daily_rewards")]
    private static void OldCalendar(PlaySession play)
    {
        var design = play.References.DailyRewardsDescription;
        // Nine days of 86400 seconds are 777600, so the cycle starts that long before now and
        // agrees with nine days already rewarded. Moving one number means moving the other.
        play.Get<DailyRewardsDialog>()
            .Show(false, new(1, design, new() { LastRewardDay = 9, CycleStartTs = play.World.TsNow.Now - 9 * 86400 }, play.Player.DailyRewards, play.World), design);
    }

    [Visit("daily_rewards_v2")]
    private static void NewCalendar(PlaySession play)
    {
        var design = play.References.DailyRewardsV2Description["novice_daily_rewards"];
        // The state is made on the spot with four days taken, so the player's own calendar is
        // neither read nor changed.
        play.Get<DailyRewardsV2Dialog>().Show(new(design, new() { LastRewardDay = 4 }, play.World), -1, null);
    }

    [Visit("daily_rewards_v2_result")]
    private static void DayTaken(PlaySession play)
    {
        var reward = RewardInfo.Create(play.References.Rewards["donut_club_1"].Reward, play.World);
        // The reward info is rebuilt after it is created and before the window gets it.
        reward.RebuildRewardInfo();
        play.Get<DailyRewardsV2ResulDialogController>().Show(5, reward);
    }

    [Visit("top_up")]
    private static void Club(PlaySession play) => play.Get<TopUpDialogController>().Show(play.Player.TopUpOffers.AllOffers["donut_club"]);

    [Visit("top_up.stamps")]
    private static void Stamps(PlaySession play) => play.Get<TopUpDialogController>().Show(play.Player.TopUpOffers.AllOffers["stamp_card"]);

    [Visit("top_up_pack")]
    private static void Rung(PlaySession play)
    {
        var club = play.Player.TopUpOffers.AllOffers["donut_club"];
        // The index ^1 means the last item of the club, and it throws if the club has none. The
        // callback does nothing, so closing or buying has no further effect on the visit.
        play.Get<TopUpPackDialogController>().Show(club.Items[^1], club.GetDescription(), () => { });
    }
}
