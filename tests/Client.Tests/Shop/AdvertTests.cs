/*
 * Stands in for four advert services and checks that the game pays each reward once, whatever
 * order or number of answers they give. Play hands the test object itself to the game through the
 * Outside settings. The service methods note calls in _calls and keep the game's callbacks in
 * fields; a test asks for an advert, calls those callbacks when it chooses, and runs frames so
 * that the game can respond. xUnit makes a new object for each case, so this state is not carried
 * over.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Shop;
using Murvel.Model.Shop;
using Murvel.Platform.Ui;
using Murvel.Shared.Network;

namespace Murvel.Client.Tests.Shop;

public sealed class AdvertTests : IAdMediation, IZonedAds, IVideoNetwork, IOfferwallSdk
{
    /// <summary>
    /// Keyed by whether the advert is rewarded; creating another of the same kind replaces the one
    /// before.
    /// </summary>
    private readonly Dictionary<bool, TestAd> _ads = [];
    private readonly List<string> _calls = [];
    private Action<(ZonedAd, bool)>? _onAdFinished;
    private Action<AdShowResultType>? _onShown;
    private Action<string?>? _onDismiss;

    /// <summary>An advert can be had.</summary>
    private bool _isReady = true;

    /// <summary>
    /// Read from the log, so it is false until the game has called Initialize.
    /// </summary>
    bool IVideoNetwork.IsInitialized => _calls.Contains("init video");

    bool IVideoNetwork.IsSupported => true;

    /// <summary>
    /// Throws if the game has not yet created a rewarded advert, so it is used only after Play.
    /// </summary>
    private TestAd Rewarded => _ads[true];

    [Theory]
    [InlineData(AdShowResultType.Finished)]
    [InlineData(AdShowResultType.Skipped)]
    [InlineData(AdShowResultType.Failed)]
    public void AnAdvertOfTheMediationEarnsItsRewardOnce(AdShowResultType end)
    {
        using var play = Play(all => all with { Outside = new() { AdMediation = this } });
        var earned = 0;
        play.Game.AdsManager.ShowAdOrOffer("", "rv_gold_10", null, () => earned++, serverValidate: false);
        play.Frames();
        Assert.Contains("show rv_gold_10", _calls);
        Assert.True(play.Game.Engine!.IsPaused);

        Rewarded.Tell(MediatedAdEventType.Displayed);
        play.Frames();
        Assert.True(play.Game.SoundManager.IsMusicMute);
        // Only the Finished case sends Rewarded. Skipped sends Closed alone, and one reward is
        // still expected at the end.
        if (end == AdShowResultType.Finished)
            Rewarded.Tell(MediatedAdEventType.Rewarded);
        Rewarded.Tell(end == AdShowResultType.Failed ? MediatedAdEventType.DisplayFailed : MediatedAdEventType.Closed);
        // In the Failed case these six seconds are also what the offer needs to count as watched
        // before it is hidden.
        play.Pass(6);

        if (end == AdShowResultType.Failed)
        {
            // An offer stands in, and counts as watched after a while.
            Assert.Equal(0, earned);
            Assert.IsType<ShopV2OfferPackDialog>(play.TopWindow).Hide();
            play.Frames();
        }

        Assert.Equal(1, earned);
        Assert.False(play.Game.SoundManager.IsMusicMute || play.Game.Engine!.IsPaused || play.Game.IngameMaintenance.IsAnyActionInProgress);
    }

    [Theory]
    [InlineData(3, 1)]
    [InlineData(30, 0)]
    public void AnAdvertThatIsLateIsWaitedForButNotForLong(double lateness, int rewards)
    {
        // Set before the session starts, because the game may ask IsAdReady from then on.
        _isReady = false;
        using var play = Play(all => all with { Outside = new() { AdMediation = this }, Development = all.Development with { TestAdsLateInit = true } });
        Assert.Empty(_calls);
        var earned = 0;
        play.Game.AdsManager.ShowAdOrOffer("", "rv_gold_10", null, () => earned++, serverValidate: false);
        play.Pass(lateness);
        _isReady = true;
        Rewarded.Tell(MediatedAdEventType.Loaded);
        play.Frames();
        Rewarded.Tell(MediatedAdEventType.Rewarded);
        play.Pass(1);

        // An advert 3 seconds late gives (1, 0): one reward and no offer. At 30 seconds it is (0,
        // 1): the offer is already on top, and the late Rewarded event earns nothing.
        Assert.Equal((rewards, 1 - rewards), (earned, play.TopWindow is ShopV2OfferPackDialog ? 1 : 0));
    }

    [Fact]
    public void OneStoresBuildKeepsAnAdvertForEachZone()
    {
        var zones = new Dictionary<string, string> { ["mysteryboxreward_promo"] = "a", ["shop_heal"] = "b" };
        using var play = Play(all => all with
        {
            Outside = new() { ZonedAds = this },
            ConfiguredSocialType = TypeSocial.CafeBazaar,
            Servers = all.Servers with { AdZones = zones },
        });
        var earned = 0;
        // The second placement has no zone of its own, and the calls checked below show that it
        // gets zone a, which belongs to mysteryboxreward_promo.
        foreach (var (placement, isCompleted) in new[] { ("shop_heal", true), ("no_such_placement", false) })
        {
            play.Game.AdsManager.ShowAdOrOffer("", placement, null, () => earned++, serverValidate: false);
            // The condition is there to run a frame before the log is read. For shop_heal the last
            // entry is "show b", and cutting off "show " leaves the zone id b.
            var shown = play.Frames() is not null ? _calls[^1] : "";
            _onAdFinished!((new ZonedAd("ad", shown["show ".Length..]), isCompleted));
            // A placement is not enabled straight after its advert ends; shop_heal is found
            // enabled again at the end of the test, after the passes of 2 seconds.
            Assert.False(play.Frames().Game.AdsManager.CheckEnable(placement));
            play.Pass(2);
        }

        Assert.Equal(["show b", "show a"], _calls.Where(call => call.StartsWith("show")));
        Assert.Equal(1, earned);
        Assert.True(play.Game.AdsManager.CheckEnable("shop_heal"));
    }

    [Fact]
    public void AWeakDeviceLoadsItsAdvertsWhenTheyAreWanted()
    {
        const string design = """{ "ads_system": { "android_performance_mode": { "ads": { "enabled": true, "min_os_version": 30, "active_socials": ["gpgs"] } } } }""";
        using var play = Play(
            all => all with { Outside = new() { VideoAds = this, AdMediation = this }, Servers = all.Servers with { VideoNetworkAppKey = "key" } }, design);
        var earned = 0;
        play.Game.AdsManager.ShowAdOrOffer("", "shop_heal", null, () => earned++, serverValidate: false);
        play.Frames();
        // The end is reported twice, and only one reward may come of it.
        for (var i = 0; i < 2; i++)
            _onShown!(AdShowResultType.Finished);

        // The condition runs a frame before earned is read, so the reward has had its chance to
        // arrive.
        Assert.Equal(1, play.Frames() is not null ? earned : 0);
        // One load and one show are expected although Load answers twice. An advert of the
        // mediation would appear here as "show shop_heal", without the prefix.
        Assert.Equal(["init video", "load Placement_shop_heal", "show Placement_shop_heal"], _calls);
    }

    [Theory]
    [InlineData(true, 25)]
    [InlineData(false, 0)]
    public void WhatIsEarnedOnTheOfferwallArrivesOnce(bool isEarned, int donuts)
    {
        using var play = Play(all => all with { Outside = new() { Offerwall = this } });
        var pack = play.Pack("pack_offerwall");
        pack.Payment.Pay(new ShopV2AnalyticsContext("test", null, pack), null);
        play.Frames().Frames();
        Assert.Equal(["connect", "user " + play.Game.PlayerUid, "request offerwall", "show offerwall"], _calls);

        // Both credits carry the same id "1", so the second is a repeat that must not pay again.
        for (var i = 0; isEarned && i < 2; i++)
            Credit(play);
        if (!isEarned)
            play.ExpectError("Get credits failed");
        for (var i = 0; i < 2; i++)
            _onDismiss!(null);
        play.Pass(20);

        // Each donut item counts as 25 whatever its amount, so 25 means exactly one item and a
        // repeated credit would give 50.
        Assert.Equal(donuts, play.Player.ShopInbox.Items.Where(item => item.Id == ShopV2Inbox.DonutId).Sum(item => 25));
        Assert.Equal(!isEarned, play.TopWindow is NoAdsDialog);
        Assert.False(play.Game.IngameMaintenance.IsAnyActionInProgress);
    }

    [Fact]
    public void WithoutAdvertsTheShopPaysWhoeverIsShortOfDonutsForHearingAnOfferOut()
    {
        using var play = Play(all => all);
        // Donuts are spent first so that the player is short of them, which the pack needs to be
        // available.
        play.References.CoinDefinitions.Get<DonutCoinDefinitionDescription>("spend_coin_soft_40").Pay(play.Player);
        play.OpenShop(ShopViews.Bank).Pass(0.5).Picture("bank_with_pedlar");
        var pack = play.Shop.GetPack("pack_advert")!;
        Assert.True(pack.IsAvailableForPurchase());
        // Read after the spending, so the 5 donuts expected below come from the pack alone.
        var donuts = play.Player.Donut.Amount;
        pack.Payment.Pay(new ShopV2AnalyticsContext("test", null, pack), null);
        // The offer must stay open for these six seconds before Hide, or it would not count as
        // heard out.
        play.Pass(6).Picture("heard_out").Window<ShopV2OfferPackDialog>().Hide();
        play.Pass(1);

        Assert.Equal((donuts + 5, true), (play.Player.Donut.Amount, pack.IsCooldown));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheShopOffersOnlyWhatTheBuildCanShow(bool hasProviders)
    {
        using var play = Play(all => hasProviders ? all with { Outside = new() { Offerwall = this, AdMediation = this } } : all);
        play.OpenShop(ShopViews.Bank).Pass(0.5).Picture(hasProviders ? "bank_with_adverts" : "bank_without_adverts");
        // The lookup gives null when the build has no offerwall; the packs for adverts are only in
        // the picture.
        Assert.Equal(hasProviders, play.Shop.GetPack("pack_offerwall") is not null);
    }

    void IAdMediation.Init(string appKey, string userId, Action<string?> onEnd) => onEnd(null);

    void IAdMediation.ValidateIntegration()
    {
    }

    void IAdMediation.SetPauseGame(bool isPaused)
    {
    }

    IMediatedAd IAdMediation.CreateAd(string adUnitId, bool isRewarded, Action<MediatedAdEvent> onEvent) =>
        _ads[isRewarded] = new TestAd(this, onEvent);

    void IZonedAds.Initialize(string appKey, Action<(ZonedAd Ad, bool IsCompleted)> onAdFinished) => _onAdFinished = onAdFinished;

    /// <summary>
    /// Answers at once, so an advert is on hand for whichever zone the game asks about.
    /// </summary>
    void IZonedAds.RequestAd(string zoneId, Action<ZonedAd?> onAnswer, Action<string?> onError, Action<ZonedAd> onExpiring) =>
        onAnswer(new ZonedAd("ad", zoneId));

    void IZonedAds.ShowAd(ZonedAd ad) => _calls.Add("show " + ad.ZoneId);

    /// <summary>
    /// Does not call onEnd, so the game can learn that the network is ready only from
    /// IsInitialized.
    /// </summary>
    void IVideoNetwork.Initialize(string appKey, bool testMode, Action<VideoNetworkError?> onEnd) => _calls.Add("init video");

    void IVideoNetwork.Load(string placement, Action<VideoNetworkError?> onEnd)
    {
        _calls.Add("load " + placement);
        onEnd(null);
        // The repeated answer checks that one load does not lead to two shows.
        onEnd(null);
    }

    void IVideoNetwork.Show(string placement, Action<string> onEvent, Action<(AdShowResultType State, VideoNetworkError? Error)> onEnd)
    {
        _calls.Add("show " + placement);
        // The end is kept for the test to report, as often as it likes.
        _onShown = state => onEnd((state, null));
    }

    void IOfferwallSdk.Connect(string sdkKey, Action<string?> onEnd)
    {
        _calls.Add("connect");
        // Answers from another thread, as TestAd does, so the game must cope with a callback
        // outside its own loop.
        new Thread(() => onEnd(null)).Start();
    }

    void IOfferwallSdk.SetUserID(string userId, Action<string?> onEnd)
    {
        _calls.Add("user " + userId);
        onEnd(null);
    }

    void IOfferwallSdk.RequestContent(string placement, Action<string?> onEnd)
    {
        _calls.Add("request " + placement);
        onEnd(null);
    }

    void IOfferwallSdk.ShowContent(string placement, Action<string?> onDismiss)
    {
        _calls.Add("show " + placement);
        _onDismiss = onDismiss;
    }

    /// <summary>The offerwall tells the game's server, perhaps more than once.</summary>
    private static void Credit(PlaySession play) => Assert.True(
        play.Server.Economy.RunAsync(play.Game.PlayerUid, player => player.Gifts.SendOfferwallReward("1", "earn_coin_soft_25")).Result);

    /// <summary>
    /// The second that passes lets the game start its advert services before a test uses them.
    /// </summary>
    private static PlaySession Play(Func<GameSettings, GameSettings> settings, string? design = null) =>
        PlaySession.InMidGame(options: new() { Settings = settings, Design = design }).Pass(1);

    /// <summary>Tells everything on another thread.</summary>
    private sealed class TestAd(AdvertTests network, Action<MediatedAdEvent> onEvent) : IMediatedAd
    {
        /// <summary>
        /// Join makes sure the callback has returned before the test goes on; what the game puts
        /// off to its own loop still needs a frame.
        /// </summary>
        public void Tell(MediatedAdEventType type)
        {
            var thread = new Thread(() => onEvent(new MediatedAdEvent(type)));
            thread.Start();
            thread.Join();
        }

        public void LoadAd()
        {
        }

        /// <summary>
        /// Reads the test's field at each call, so a test can make the advert ready in the middle
        /// of a session.
        /// </summary>
        public bool IsAdReady() => network._isReady;

        public void ShowAd(string placementName) => network._calls.Add("show " + placementName);

        public bool IsPlacementCapped(string placementName) => false;
    }
}
