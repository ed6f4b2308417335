/*
 * Plays the part of the game's host for the managers that sign in, save and talk to the server, so
 * that tests can run them without scenes. Start chains the steps of loading as AsyncValues, and
 * CreatePlayer ends them. Nothing moves by itself: Frame advances the stage, the clock and the
 * waiting steps, and Until and Play call it in a loop. The managers answer through the host's
 * methods, which mostly just store what they are told in fields that Start, Frame or a test reads
 * later.
 */
using System.Diagnostics;
using Microsoft.Extensions.Time.Testing;
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Shared.Data;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Tests.Core;

/// <summary>
/// A game without scenes: it starts as the real one does, from local save to session, then saves as its player's demands say. A
/// test drives its frames.
/// </summary>
public sealed class TestGame : IGameHost, ISystemMessage
{
    private const float FrameTime = 1f / 3;

    /// <summary>A save is due ten seconds after the last one and overdue after a minute; failures are tried again after two.</summary>
    private const string Design = """
        {
          "sync_save_enabled": true,
          "creation_reward": { "type": "empty" },
          "demanding_save": {
            "failed_save_requests_max_allowed_count": 3, "save_try_delay": 2, "save_on_sync_min_delay": 5, "history_revisions_size": 10,
            "setups": {
              "default": { "soft_try_periods": [10, 30], "dead_line_period": 60, "save_flag": "default" },
              "start": { "soft_try_periods": [0], "dead_line_period": -1, "save_flag": "default" },
              "logic": { "soft_try_periods": [0], "dead_line_period": 30, "save_flag": "gamelogic" },
              "shop": { "soft_try_periods": [0], "dead_line_period": 10, "save_flag": "shop" },
              "shop_intention": { "soft_try_periods": [0], "dead_line_period": 10, "save_flag": "shop" },
              "server_resource": { "soft_try_periods": [0], "dead_line_period": 10, "save_flag": "serverresources" }
            }
          }
        }
        """;

    /// <summary>
    /// Only the configuration is fetched from here; later requests use the addresses in UserUrls.
    /// </summary>
    private readonly Uri _server;
    /// <summary>
    /// Game time, which Frame moves on by the length of the frame. Play measures with it, while
    /// Until's limit is in real time.
    /// </summary>
    private readonly TsNow _tsNow = new(1_700_000_000, 600_000);
    private ProfileData? _profile;
    /// <summary>
    /// The server's save, once it has arrived. From then on GetProfile takes it instead of the
    /// local one.
    /// </summary>
    private RawNode? _reloadData;
    /// <summary>
    /// What the message on screen would do when its button is pressed; null means that no message
    /// is shown.
    /// </summary>
    private Action? _retry;

    public TestGame(Uri server, string folder)
    {
        _server = server;
        // Tests may pass very long frames to get over minutes quickly, so the limit on a frame's
        // length is lifted.
        Stage.Time.LongestDelta = float.MaxValue;
        // Listens before the managers are created, so that their first messages are in Log too.
        Stage.Log.Written += (level, text, error) => Log.Add($"{level}: {text} {error}");
        var root = new SceneObject(Stage, "game");
        RequestManager = root.Add<RequestManager>();
        CryptoManager = root.Add<CryptoManager>();
        AuthenticationManager = root.Add<AuthenticationManager>();
        SaveSyncManager = new SaveSyncManager(this);
        // The HttpClient must never time out by real time; time-outs are measured with Time, which
        // a test advances.
        RequestManager.Init(this, new HttpClient(Road) { Timeout = Timeout.InfiniteTimeSpan }, Time);
        AuthenticationManager.Init(this, new AccountFile(folder, Stage.Log));
        CryptoManager.Init(this, new SaveFolder(folder));
    }

    public Stage Stage { get; } = new();

    public NetworkRoad Road { get; } = new();

    /// <summary>An account that a new player signs in to.</summary>
    public (string Uid, string Auth)? KnownAccount { get; init; }

    /// <summary>Measures the time-outs of requests; stands still until a test advances it.</summary>
    public FakeTimeProvider Time { get; } = new();

    public List<string> Log { get; } = [];

    public CryptoManager CryptoManager { get; }

    public ProfileData Profile => _profile!;

    /// <summary>
    /// A new player has no such resource until Earn adds it, which counts as 0.
    /// </summary>
    public double Coins => _profile!.Player.Resources.TryGetValue("donut", out var coins) ? ((StaticResourceData)coins).Amount : 0;

    /// <summary>The server has confirmed all that was saved here, and nothing that was earned since waits for a save.</summary>
    public bool IsStored => _profile!.Player is { SaveIndex: > 0 } player && player.LastStoredRevision == player.LastSaveRevision
        && player.DemandingSave is { OngoingOrder: null } demands && !demands.Order.SaveSetups.Contains("logic") && IsSaved;

    /// <summary>This device has all that was earned.</summary>
    public bool IsSaved => CryptoManager.HasSaved(CryptoManager.LastDemandedSave);

    /// <summary>Why the start replaced the local progress by the server's, if it did.</summary>
    public string? ReloadReason { get; private set; }

    public RequestManager RequestManager { get; }

    public AsyncDataUpdater AsyncDataUpdater { get; } = new();

    public ISystemMessage SystemMessage => this;

    public SaveSyncManager SaveSyncManager { get; }

    public AuthenticationManager AuthenticationManager { get; }

    public ITsNow TsNow => _tsNow;

    public Player? Player { get; private set; }

    public ServerConfig ServerConfig { get; private set; } = null!;

    public UserUrls UserUrls { get; } = new();

    public string PlayerUid { get; private set; } = string.Empty;

    public string PlayerAuth { get; private set; } = string.Empty;

    public string SessionToken => UserUrls.SessionToken;

    public bool IsSessionExpired { get; private set; }

    public bool UsesServer => true;

    public bool IsAppCrashed => false;

    public bool IsSaveReset => false;

    public bool IsOverdue { get; private set; }

    public bool IsShown => _retry is not null;

    /// <summary>Runs frames until something holds; fails when it doesn't within a while.</summary>
    public void Until(Func<bool> condition, int seconds = 600, float frameTime = FrameTime)
    {
        // The limit is real time, since replies from the server take real time however long the
        // frames are.
        var watch = Stopwatch.StartNew();
        while (!condition())
        {
            Assert.True(watch.Elapsed.TotalSeconds < seconds, "Not within the time. Log:\n" + string.Join("\n", Log.TakeLast(30)));
            Frame(frameTime);
            Thread.Sleep(1); // Replies come on other threads.
        }
    }

    /// <summary>Plays for some seconds of game time.</summary>
    public void Play(double seconds, float frameTime = FrameTime)
    {
        // The end is fixed beforehand, so the last frame may run past it by less than its own
        // length.
        for (var end = _tsNow.Now + seconds; _tsNow.Now < end;)
        {
            Frame(frameTime);
            Thread.Sleep(1);
        }
    }

    /// <summary>
    /// Nothing else in this class updates the AsyncDataUpdater, so loading stands still unless
    /// frames are run. Playing time grows only once there is a player and while no save is overdue.
    /// </summary>
    public void Frame(float frameTime = FrameTime)
    {
        Stage.Frame(frameTime);
        _tsNow.Update(frameTime);
        AsyncDataUpdater.CallUpdate();
        if (Player is not null && !IsOverdue)
            _profile!.Player.PlayingTimeTs += frameTime;
    }

    /// <summary>Earns a coin, which the player would miss.</summary>
    public void Earn()
    {
        if (!_profile!.Player.Resources.TryGetValue("donut", out var coins))
            _profile.Player.Resources["donut"] = coins = new StaticResourceData();
        ((StaticResourceData)coins).Amount++;
        // Puts the setup "logic" into the save order, which keeps IsStored false until that order
        // has been dealt with.
        Player!.DemandingSave.SetLogicSave();
    }

    /// <summary>Starts the game with the newest save that its folder or the server has, or a new player.</summary>
    public TestGame Start()
    {
        // The steps are only described here; Require below sets them going. The configuration and
        // the profile come first, the account needs both, the addresses need the account, and the
        // comparison with the server needs addresses, profile and bind.
        var config = new AsyncValue<ServerConfig>("server_config", GetConfig, null);
        var profile = new AsyncValue<ProfileData>("get_profile_data", GetProfile, null);
        var auth = AuthenticationManager.CreateGetAuth(config, profile);
        // Only auth is named as the step to wait for, yet the configuration's value is read too.
        // This relies on auth having waited for the configuration that it was given.
        var urls = new AsyncValue<UserUrls>("get_user_urls", step => GetUrls(step, config.Value!, auth.Value!), null, auth);
        // There is no social account to bind here, so the step is done at once.
        var bind = new AsyncValue("get_social_initial_bind", step => step.Finish(), null, urls);
        var reload = SaveSyncManager.CreateServerGetMeta(urls, profile, bind);
        // Stays null in an ordinary start; only a reload sets it.
        AsyncValue? report = null;

        AsyncDataUpdater.Require("start", reload, Create);
        // After a reload the start isn't over until set_restore has been dealt with as well, or a
        // test would go on with that request still under way.
        Until(() => Player is not null && report is null or { IsDone: true });
        return this;

        // Runs once the comparison is done, and again as the callback of "restart" after a reload.
        // The second time reload.Value has to be false, or the progress would be loaded over and
        // over.
        void Create()
        {
            if (reload.Value)
            {
                // The reason is only found in the log, so the wording of that line matters: Last
                // throws if no line contains it.
                ReloadReason = Log.Last(line => line.Contains("SaveSync: ReloadProgress"));
                // The save doesn't come back as a result but through ReloadProgress, which fills
                // _reloadData; the step "wait" looks for it at each update.
                CryptoManager.LoadProgress(PlayerUid, PlayerAuth);
                AsyncDataUpdater.Require("reload", new AsyncValue("wait", null, step => { if (_reloadData is not null) step.Finish(); }), () =>
                {
                    SaveSyncManager.DisableSaveSyncOnReload();
                    // The profile was already read from the local save. Reset makes "restart" run
                    // GetProfile again, which now finds _reloadData.
                    profile.Reset();
                    AsyncDataUpdater.Require("restart", profile, Create);
                    report = SaveSyncManager.SendSetRestore();
                });
                return;
            }

            CreatePlayer(profile.Value!);
        }
    }

    /// <summary>Ends the process without any farewell: what isn't saved is lost.</summary>
    public void Kill() => CryptoManager.Dispose();

    public IPerformanceTracker PerformanceTracker { get; } = new StubPerformanceTracker();

    /// <summary>
    /// The action is cleared before it is called, because it may fail at once and show a new
    /// message; clearing afterwards would lose that one. Fails if no message is shown.
    /// </summary>
    public void PressRetry()
    {
        var retry = _retry!;
        _retry = null;
        retry();
    }

    /// <summary>
    /// Both kinds of message share one field, so the newer replaces the older and PressRetry
    /// answers whichever came last.
    /// </summary>
    public void ShowConnectionNotFound(Action retry) => _retry = retry;

    public void ShowAuthenticationError(Action retry) => _retry = retry;

    public void Hide() => _retry = null;

    public void ClearSaveResetMode()
    {
    }

    /// <summary>
    /// Leaves the folder as it is and only adds a line to Log for a test to find.
    /// </summary>
    public void ResetProgressAndQuit() => Log.Add("removed");

    public void SetSessionExpired(RawNode? reason) => IsSessionExpired = true;

    /// <summary>
    /// A ban is recorded just as an expired session is; a test can't tell them apart here.
    /// </summary>
    public void SetUserBanned(string uid, string command) => IsSessionExpired = true;

    /// <summary>
    /// While this is true, Frame doesn't add to the playing time.
    /// </summary>
    public void SetSaveOverdue(bool overdue) => IsOverdue = overdue;

    public void ShowReloadProgress()
    {
    }

    public void ReloadProgress(RawNode save) => _reloadData = save;

    private void GetConfig(AsyncValue<ServerConfig> step) => RequestManager.RequestGetToJsonServer(
        new Uri(_server, "public/config/get_config/1.0.0").AbsoluteUri,
        string.Empty,
        (success, reply) =>
        {
            // The value goes to the property and to the step together. On failure Reset leaves the
            // step unfinished, so that it can be asked for again.
            if (success)
                step.Finish(ServerConfig = new ServerConfig("gpgs", reply, AppVersion.BuildNumber));
            else
                step.Reset();
        },
        log: false);

    /// <summary>
    /// Called a second time after a reload, and then takes the server's save. The local save's text
    /// goes to SaveSyncManager only when the save was really read from the folder.
    /// </summary>
    private void GetProfile(AsyncValue<ProfileData> step)
    {
        var tree = _reloadData;
        if (tree is null)
        {
            tree = CryptoManager.LocalSaveSystem.SearchLastSaveData(out var text);
            SaveSyncManager.StoreLocalSdat(text);
        }

        var profile = JsonToData.Deserealize<ProfileData>(tree);
        // A save without an id, such as a new player's, gets a random one. KnownAccount fills in
        // only where the profile has no account yet, so an account that was saved wins.
        profile.Player.IdUser ??= Guid.NewGuid().ToString("N");
        if (KnownAccount is var (uid, auth) && profile.Player.Uid is null)
            (profile.Player.Uid, profile.Player.Auth) = (uid, auth);
        step.Finish(profile);
    }

    private void GetUrls(AsyncValue<UserUrls> step, ServerConfig config, AuthData auth)
    {
        (PlayerUid, PlayerAuth) = (auth.Uid, auth.Auth);
        // Comes before the request, which reads its address from UserUrls.
        UserUrls.SetAuth(config, auth, RequestManager.Log);
        RequestManager.RequestPostToJsonServer(
            UserUrls.UrlServer,
            CommandType.get_session_token,
            null,
            (success, reply) =>
            {
                // An answer may still be a refusal: anything but "ok" is treated like no answer,
                // and the step is reset.
                if (success && reply.GetString("result") == "ok")
                {
                    UserUrls.SessionToken = reply.GetString("token");
                    step.Finish(UserUrls);
                }
                else
                {
                    step.Reset();
                }
            },
            log: true);
    }

    /// <summary>
    /// The profile is stored before the player exists, because Frame and Earn reach it as soon as
    /// Player is set.
    /// </summary>
    private void CreatePlayer(ProfileData profile)
    {
        _profile = profile;
        // With two dollar signs only double braces insert a value, so the single ones remain as
        // JSON.
        Player = new TestWorld($$"""{ "player": {{Design}} }""", profile: profile).Player;
        // Registered first, since the history that SetAuth receives is read right after.
        AuthenticationManager.RegisterUid(PlayerUid, "lgoin");
        Player.SetAuth(PlayerUid, PlayerAuth, AuthenticationManager.GetUidHistory());
        CryptoManager.SetProfileData(profile);
        CryptoManager.SetPlayer(Player);
        // Orders a save for the arrival itself, by the setup "start" in Design.
        Player.DemandingSave.SetStartSave();
    }
}
