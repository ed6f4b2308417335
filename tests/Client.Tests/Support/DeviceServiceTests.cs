/*
 * Checks how the game talks to a phone, a store and a social network's page, with the test class
 * itself playing those services. Options hands it to the game, its explicit interface members note
 * calls in _calls, and the receivers it is given are kept so that a test can answer as the
 * platform would. The fields _tracking, _permission and _dependencyError hold the next replies and
 * must be set before the step that reads them. xUnit makes a new instance for each case, so
 * nothing carries over.
 */
using Murvel.Client.Core;
using Murvel.Client.Shop;
using Murvel.Client.Support;
using Murvel.Model.Support;
using Murvel.Shared.Data;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Tests.Support;

/// <summary>What a phone's system, a store's application and a social network's page do for the game.</summary>
public sealed class DeviceServiceTests : IAndroidPlugin, IAndroidIntents, IAppTracking, IPageSdk, IDeviceRegion, IEventSdk, IEventTracker
{
    /// <summary>
    /// Kept in the order of the calls, since several tests compare the whole list.
    /// </summary>
    private readonly List<string> _calls = [];
    private IAndroidPluginReceiver _receiver = null!;
    private Action<string, string> _onPageAnswer = null!;
    private AttTrackingResult _tracking = AttTrackingResult.NotDetermined;
    private string? _dependencyError;
    /// <summary>
    /// -1 stands for a permission not given and 0 for one that is given, as in the RawStatus of the
    /// plugin's answers.
    /// </summary>
    private int _permission = -1;

    string IAndroidIntents.PackageName => "game.murvel";

    string IAppTracking.OsVersion => "14.5";

    string IDeviceRegion.SimCountryIso => "ru";

    /// <summary>
    /// Empty on purpose: with "ru" only on the SIM card, a test can tell which of the two signs was
    /// used.
    /// </summary>
    string IDeviceRegion.NetworkCountryIso => "";

    bool IDeviceRegion.HasVpn => true;

    [Fact]
    public void ThePluginsAnswersReachWhoAsked()
    {
        using var play = PlaySession.AtHome(options: Options(new() { Android = this }));
        var buddy = play.Game.AndroidBuddy!;
        var (alerts, permissions) = (new List<bool>(), new List<AndroidPermissionRequestResult>());
        buddy.OnAlertCallback += alerts.Add;
        // One callback brings a whole batch of results, hence AddRange.
        buddy.OnAndroidPermissionCallback += permissions.AddRange;

        buddy.ShowNativeAlert(new DialogConfig("state", "title", "message", "yes", ""));
        // Only the last call is compared, so calls made while the game started don't matter.
        // Labels left empty are still written.
        Assert.Equal(
            """alert {"state":"state","title":"title","message":"message","pos_btn_label":"yes","neg_btn_label":"","neutral_btn_label":"","""
            + "\"days_before_prompt\":0,\"launches_before_prompt\":0}",
            _calls[^1]);
        // Three buttons give two answers: positive is true, negative is false, and neutral tells
        // the listener nothing.
        foreach (var button in new[] { "neutral", "positive", "negative" })
            OnAnotherThread(() => _receiver.AlertCallback(button));
        // The answers arrive in one string, parted by "|". A status of 0 means granted. The last
        // flag of a result is true for "camera", which is refused and for which
        // ShouldShowRequestPermissionRationale says false; "ask again" is refused too, but may be
        // asked for once more.
        OnAnotherThread(() => _receiver.AndroidPermissionCallback(
            """{"Permission":"camera","RawStatus":-1}|{"Permission":"audio","RawStatus":0}|{"Permission":"ask again","RawStatus":-1}"""));
        OnAnotherThread(() => _receiver.GCMRegistrationCallback("here"));
        // The answers came from other threads; a frame has to run before their effects are
        // checked.
        play.Frames();

        Assert.Equal("here", buddy.GcmRegistrationId);
        Assert.Equal([true, false], alerts);
        Assert.Equal([new("camera", false, true), new("audio", true, false), new("ask again", false, false)], permissions);
    }

    [Fact]
    public void ABuildThatNeedsAPermissionAsksUntilItHasIt()
    {
        using var play = PlaySession.AtHome(options: Options(new() { Android = this }));
        var isDone = false;
        // The permission is still -1, so this shows the alert instead of finishing.
        play.Game.AndroidPermissionDialog!.Init(() => isDone = true);
        _receiver.AlertCallback("positive");
        // Only the first word is compared, because an alert is noted with its whole configuration.
        Assert.Equal(["alert", "settings"], _calls.Select(call => call.Split(' ')[0]));

        // The player grants it in the system's settings and comes back; regaining focus makes the
        // dialog read the status again.
        _permission = 0;
        play.Stage.Notify(Murvel.Platform.Objects.ApplicationEvent.FocusGained);
        Assert.True(isDone);
    }

    [Theory]
    [InlineData(AttTrackingResult.NotDetermined, 1)]
    [InlineData(AttTrackingResult.Denied, 0)]
    public void ThePlayerIsAskedOnceWhetherTheyMayBeFollowed(AttTrackingResult status, int questions)
    {
        _tracking = status;
        using var play = PlaySession.AtHome(options: Options(new() { AppTracking = this }));
        Assert.Equal(questions, _calls.Count);
        // Restart runs before the count is read. The number must stay the same, because the first
        // answer has changed _tracking to Authorized, or because it was Denied from the start.
        Assert.Equal(questions, play.Restart() is not null ? _calls.Count : 0);
    }

    [Fact]
    public void OneStoresBuildOpensItsApplicationForAReview()
    {
        using var play = PlaySession.AtHome(options: Options(new() { Intents = this }, TypeSocial.CafeBazaar));
        play.Game.ReviewManager.RedirectToReview();
        // The link is built from PackageName and aimed at the store's application, the only
        // package that IsAppInstalled reports.
        Assert.Equal("ACTION_EDIT bazaar://details?id=game.murvel com.farsitel.bazaar", Assert.Single(_calls));
    }

    [Fact]
    public void ThePageOfANetworkAnswersByName()
    {
        using var play = PlaySession.AtHome();
        var answers = new List<string>();
        var first = new OkSDK(play.Game, this);
        first.OnApiCallback += (method, result, data) => answers.Add(method + result + data);
        first.Init(() => answers.Add("init"));
        // The page reports its start twice, yet "init" may appear only once. The API answer has no
        // data, so method, result and an empty text join to "payok".
        foreach (var answer in new[] { "InitComplete", "InitComplete", "API_callback" })
            _onPageAnswer(answer, """{"method":"pay","result":"ok"}""");

        // The second service registers its own receiver, so the answers sent below reach it and no
        // longer the first.
        var second = new VkSDK(play.Game, this);
        second.OnPurchaseCompleteCallback += (product, order) => answers.Add($"{product} {order}");
        second.OnAdCallback += (call, isDone) => answers.Add($"{call} {isDone}");
        second.Init(() => answers.Add(second.UserName));
        _onPageAnswer("OnInitComplete", """{"vk_user_name":"Odo"}""");
        _onPageAnswer("OnPurchaseComplete", """{"productId":"small","orderId":"1"}""");
        // Unreadable data must still end the wait for the advertisement, with isDone false.
        _onPageAnswer("OnShowRewardedAd", "{broken");

        Assert.Equal(["init", "payok", "Odo", "small 1", "OnShowRewardedAd False"], answers);
        Assert.Equal(["OkInit", "VkInit"], _calls);
    }

    /// <summary>
    /// A Russian server country counts only if both "enabled" and "use_server_country" are set.
    /// Without a server country the SIM card's "ru" is enough when it may be used, while the empty
    /// network country proves nothing.
    /// </summary>
    [Theory]
    [InlineData("{}", "RU", false)]
    [InlineData("""{"use_server_country":true}""", "RU", false)]
    [InlineData("""{"enabled":true,"use_server_country":true}""", "RU", true)]
    [InlineData("""{"enabled":true,"use_server_country":true}""", "NO", false)]
    [InlineData("""{"enabled":true,"use_sim_country":true}""", null, true)]
    [InlineData("""{"enabled":true,"use_network_country":true,"use_billing_country":true}""", null, false)]
    public void ACountryIsToldByTheSignsThatCount(string config, string? serverCountry, bool isRussian)
    {
        using var play = PlaySession.AtHome(options: Options(new() { Region = this }));
        Assert.Equal(isRussian, new RussiaDetector(play.Game).IsRussian(serverCountry, new RussiaDetectorDescription(JSONUtil.ReadJsonText(config))));
    }

    [Theory]
    [InlineData(null, true)]
    [InlineData("too old", false)]
    public void ASecondServiceCountsPurchasesOnceItIsReady(string? error, bool isReady)
    {
        using var play = PlaySession.AtHome(options: Options(new() { Events = this }));
        if (error is not null)
            play.ExpectError(error);
        // CheckAndFixDependencies reads this during Restart, so it has to be set first. The calls
        // of the first start are cleared for the same reason: only the second start is under test.
        _dependencyError = error;
        _calls.Clear();
        play.Restart();
        var product = new BrkStoreProduct("small", BrkStoreProductType.Consumable) { Purchase = new("order", "transaction", "secret", "secret") };
        var purchase = new StoreProductState(new SilentStore(), "small", null);
        // The request was made with no product; this fills it from the product and its purchase,
        // whose "transaction" then shows up in the events.
        BrkBaseStore.UpdatePurchaseRequest(purchase, product);
        play.Game.AnalyticsManager.SendPurchaseAnalytics(purchase, sendAfPurchase: false);
        play.ExpectError("not initialized subscription"); // The server knows none.
        play.Game.AnalyticsManager.SendSubscriptionAnalytics(purchase, SubscriptionHistoryStatus.Upgraded);
        play.Game.AnalyticsManager.SendSubscriptionAnalytics(purchase, SubscriptionHistoryStatus.Canceled);

        // Upgraded is counted as "subscribe" and Canceled as "subscription_expired". A service
        // that failed to start must get no event at all. Except works on sets, so it would also
        // drop repeated entries.
        Assert.Equal(
            isReady ? ["app_open", "purchase transaction", "subscribe transaction", "subscription_expired transaction"] : [],
            _calls.Except(["paying_conversion"]));
    }

    [Fact]
    public void OneStoresBuildCountsLevelsByTokens()
    {
        var tokens = new AdjustTokens { App = "app", PlayerLevelup = "level", TutorialStart = "start", Levels = new Dictionary<int, string> { [10] = "ten" } };
        var options = Options(new() { EventTracker = this }, TypeSocial.CafeBazaar);
        // The settings from Options are applied first and the tokens laid over them; replacing
        // them would lose the tracker and the store.
        using var play = PlaySession.AtHome(options: options with
        {
            Settings = all => options.Settings!(all) with { Servers = all.Servers with { AdjustTokens = tokens } },
        });
        // Start has already noted the application's token.
        _calls.Clear();
        // Going from 9 to 11 reaches two levels. Each sends the common token, and level 10 sends
        // its own as well: level, ten, level.
        play.Game.AnalyticsManager.HeroLevelUp(9, 11);
        play.Game.AnalyticsManager.SendTutorialStart();
        play.Game.AnalyticsManager.SendHardTutorialFinish(isSkip: false); // It has no token.
        Assert.Equal(["level", "ten", "level", "start"], _calls);
    }

    void IAndroidPlugin.SetReceiver(IAndroidPluginReceiver receiver) => _receiver = receiver;

    int IAndroidPlugin.GetPermissionStatus(string permission) => _permission;

    bool IAndroidPlugin.ShouldShowRequestPermissionRationale(string permission) => permission == "ask again";

    void IAndroidPlugin.RequestPermission(IReadOnlyList<string> permissions) => _calls.Add("request");

    void IAndroidPlugin.GotoAppSettings() => _calls.Add("settings");

    void IAndroidPlugin.ShowToast(string message, int duration) => _calls.Add("toast");

    void IAndroidPlugin.ShowAlert(string config) => _calls.Add("alert " + config);

    string IAndroidPlugin.GetPlatformInfo() => "";

    bool IAndroidIntents.IsAppInstalled(string packageName) => packageName == "com.farsitel.bazaar";

    void IAndroidIntents.StartActivity(string action, string data, string packageName) => _calls.Add($"{action} {data} {packageName}");

    AttTrackingResult IAppTracking.GetAppTrackingStatus() => _tracking;

    void IAppTracking.RequestAppTracking(Action<AttTrackingResult> onResult)
    {
        _calls.Add("may I?");
        // Changed before the answer is given, so whoever asks for the status from the callback
        // already sees the new one.
        _tracking = AttTrackingResult.Authorized;
        OnAnotherThread(() => onResult(_tracking));
    }

    void IAppTracking.RegisterAppAttribution() => _calls.Add("attribution");

    void IPageSdk.SetReceiver(Action<string, string> onAnswer) => _onPageAnswer = onAnswer;

    void IPageSdk.Call(string function, params IReadOnlyList<string> arguments) => _calls.Add(function);

    string IPageSdk.Read(string function) => "";

    void IEventSdk.CheckAndFixDependencies(Action<string?> onEnd, Action onToken, Action<PushMessage> onMessage)
    {
        // The error, or null for success, comes first. The token and the message follow even after
        // an error, so the game must cope with them in that state.
        onEnd(_dependencyError);
        onToken();
        onMessage(new PushMessage("somebody", "1", "", new Dictionary<string, string> { ["token"] = "secret" }));
    }

    /// <summary>
    /// An event without a transaction leaves a trailing space, which is cut: "app_open".
    /// </summary>
    void IEventSdk.LogEvent(string name, IReadOnlyDictionary<string, object> parameters) =>
        _calls.Add($"{name} {parameters.GetValueOrDefault("transaction_id")}".TrimEnd());

    void IEventTracker.Start(string appToken) => _calls.Add(appToken);

    void IEventTracker.TrackEvent(string token, TrackedPurchase? purchase) => _calls.Add(token);

    /// <summary>
    /// Answers as a platform does, off the game's thread. Join makes sure that the answer has been
    /// given before the test goes on.
    /// </summary>
    private static void OnAnotherThread(Action answer)
    {
        var thread = new Thread(() => answer());
        thread.Start();
        thread.Join();
    }

    private static PlayOptions Options(OutsideServices outside, TypeSocial store = TypeSocial.GPGS) =>
        new() { Settings = all => all with { Outside = outside, ConfiguredSocialType = store } };

    /// <summary>
    /// Gives StoreProductState the store it needs without selling anything: it counts as
    /// initialized and refuses each purchase.
    /// </summary>
    private sealed class SilentStore : BrkBaseStore
    {
        public override BrkStoreType StoreType => BrkStoreType.Editor;

        public override bool IsInitialized => true;

        public override bool StartPurchase(StoreProductState request) => false;

        public override void FinishPurchase(StoreProductState request)
        {
        }

        protected override void OnInitialize()
        {
        }
    }
}
