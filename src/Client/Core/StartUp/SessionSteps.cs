/*
 * Takes the start from a chosen server configuration to a running session: it starts the clock,
 * builds the player's addresses, gets a token and the personal configuration, and sets up
 * analytics and consent. The methods are the actions of steps in StartUpGraph and read the results
 * of earlier steps from the graph, so those must have ended first. The JSON requests go through
 * Post, which ties a reply to its step. Failed token and configuration requests go on to TryAgain,
 * and their counters last from one try to the next until ResetCounters clears them.
 */
using System.Globalization;
using Murvel.Client.Interface;
using Murvel.Client.Support;
using Murvel.Model.Core;
using Murvel.Platform.Mathematics;
using Murvel.Shared.Data;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Core;

/// <summary>The steps that begin a session with the servers.</summary>
internal sealed class SessionSteps(GameManager game, StartUpGraph graph)
{
    /// <summary>
    /// Failed requests 1 to 5 are repeated without a word to the player; from the sixth on, each
    /// failure brings up the connection message first.
    /// </summary>
    private const int MaxRequests = 6;

    private int _sessionRequestsCounter;
    private int _abRequestsCounter;

    /// <summary>The first server time starts the clock; later ones keep it right.</summary>
    public void StartClock(AsyncValue step)
    {
        var requester = new ServerTimeRequester(game.RequestManager, game, graph.ServerConfig.Value!.PingUrls);
        requester.OnUpdateServerTs += OnFirstTime;
        requester.HasConnectionChange += hasNetwork =>
            game.DialogsManager.Get<ConnectionLostDialogController>()?.HasConnectionChange(hasNetwork);
        game.RequestManager.ServerTimeRequester = requester;

        void OnFirstTime(double ts)
        {
            game.LogStep(step);
            // The handler takes itself off, so the clock is started and the random numbers are
            // seeded once; later times go to UpdateShiftTs.
            requester.OnUpdateServerTs -= OnFirstTime;
            game.StartClock(ts);
            game.AnalyticsManager.SetServerTs((long)ts);
            requester.OnUpdateServerTs += game.UpdateShiftTs;
            // Seeded before Finish, so a step that waits for the clock also finds the random
            // numbers ready.
            SeedRandom(ts);
            step.Finish();
        }
    }

    public void ConnectSocial(AsyncValue<SocialConnect> step) => step.Finish(new SocialConnect(
        graph.GetProfileData.Value!.Player.SocialConnect, game.Settings.Platform, game.Settings.ConfiguredSocialType));

    /// <summary>The addresses are known at once; the step is done when there is a session, too.</summary>
    public void BuildUrls(AsyncValue<UserUrls> step)
    {
        // The value is set while the step is still open, because the token request below needs an
        // address to go to.
        var urls = step.Value = new UserUrls();
        urls.SetAuth(graph.ServerConfig.Value!, graph.Authentication.Value!, game.RequestManager.Log);
        game.CrashReporting.SetUid(game.PlayerUid);
        game.AnalyticsManager.SetUid(game.PlayerUid);
        // The token step has no dependencies in the graph, so it is required by hand here, after
        // SetAuth has filled in the addresses. This step ends in the callback, once the token is
        // there.
        game.AsyncDataUpdater.Require("on_get_initial_session_token", graph.GetUpdateSessionToken, () =>
        {
            urls.SessionToken = graph.GetUpdateSessionToken.Value!;
            step.Finish(urls);
        });
    }

    public void AskToken(AsyncValue<string> step)
    {
        _sessionRequestsCounter++;
        Post(step, game.UserUrls.UrlServer, CommandType.get_session_token, null, (success, reply) =>
        {
            // The request must have gone through and the reply itself must be good; if either
            // fails, the request counts as failed.
            if (success && reply.IsOk())
                step.Finish(reply.Text("token"));
            else
                TryAgain(step, "GetUpdateSessionToken", reply, _sessionRequestsCounter);
        });
    }

    /// <summary>A player who asked for the account's end is told how long it still lives.</summary>
    public void NotifyAboutDeleteAccount(AsyncValue step)
    {
        // With no personal configuration, or a request time of 0, there is nothing to tell and the
        // step ends at once.
        if (game.UserPersonalConfig is { DeleteAccountRequestTs: > 0 and var requestTs })
            game.DialogsManager.Get<DeleteAccountNotificationDialog>()!.Show(requestTs, step.Finish);
        else
            step.Finish();
    }

    /// <summary>Whoever runs the server wants to know more about this player's game. The start doesn't wait for that.</summary>
    public void SendRequestedReport(AsyncValue step)
    {
        step.Finish();
        if (game.UserPersonalConfig is not { UserReportRequested: true })
            return;
        game.LogInfo("Server requested report");
        game.BugReporting.CreateUserReport("#ServerRequestedReport " + game.PlayerUid, string.Empty);
    }

    public void AskForConsent(AsyncValue step)
    {
        game.ConsentManager.Init(game.UserPersonalConfig?.Country);
        game.ConsentManager.ConsentBehavior.RetrieveStatus(step.Finish);
    }

    /// <summary>
    /// Returns the action instead of being one, because the helper is made in the graph's
    /// constructor and has to be captured.
    /// </summary>
    public Action<AsyncValue> ShowPatchNotes(PatchNoteHelper patchNotes) => step =>
    {
        game.ReviewManager.SetEnabledByServer(game.ServerConfig.ReviewEnabled.Contains(GameRuntimePlatform.CurrentPlatform));
        game.LogStep(step);
        patchNotes.Show(step.Finish);
    };

    public void AskPersonalConfig(AsyncValue<UserPersonalConfigData> step)
    {
        _abRequestsCounter++;
        Post(step, game.UserUrls.ServerPersonalConfigUrl, CommandType.get_personal_config, DescribePlayer(), (success, reply) =>
        {
            // A reply counts when its error text is empty and it holds the configuration node; a
            // reply without the node is tried again like a failed request.
            if (success && reply.Text("error").Length == 0 && reply.GetNode("user_personal_config", noFail: true) is { } node)
            {
                var config = JsonToData.Deserealize<UserPersonalConfigData>(node);
                game.CrashReporting.SetPlayerModificator(config.UserStatus);
                // With a cleanup view the step stays open until the dialog calls Accept, and the
                // steps that need the configuration wait with it.
                if (config.CleanupView is { View: var view })
                    game.SystemMessageDialog.ShowCleanup(view, Accept);
                else
                    Accept();

                void Accept()
                {
                    // Analytics gets the configuration before Finish, so it is in place when the
                    // dependent steps run.
                    game.AnalyticsManager.SetUserPersonalConfigData(config);
                    step.Finish(config);
                }
            }
            else
            {
                TryAgain(step, "GetUserPersonalConfig", reply, _abRequestsCounter);
            }
        });
    }

    public void StartEventUpload(AsyncValue step)
    {
        game.AnalyticsManager.SetupClientToEtl(game, game.UserUrls, game.ServerConfig);
        step.Finish();
    }

    public void StartAttribution(AsyncValue step)
    {
        game.AnalyticsManager.StartAppsflyer();
        step.Finish();
    }

    public void BindParams(AsyncValue step)
    {
        var analytics = game.AnalyticsManager;
        var ids = new Dictionary<string, string?> { ["af_id"] = analytics.GetAppsFlyerId(), ["af_app_id"] = analytics.GetAppsFlyerAppId() };
        Post(step, game.UserUrls.AuthUrl, CommandType.bind_params, ids, (success, reply) =>
        {
            if (!success || !reply.IsOk())
                LogError("GetBindServerParams", reply);
            // Ends the step after a failure as well: the error is logged, the request isn't
            // repeated, and the start goes on.
            step.Finish();
        });
    }

    /// <summary>Another progress has tries of its own.</summary>
    public void ResetCounters() => _sessionRequestsCounter = _abRequestsCounter = 0;

    /// <summary>
    /// A seed from the development settings is used unchanged, since the mask binds tighter than
    /// ??. Otherwise the hash of the machine name is or-ed with the time, and the mask clears the
    /// sign bit. For example, ts 1700000000.5 becomes 1700000000500, whose low 32 bits read as
    /// -807048716; with a hash of 0 the seed is 1340434932.
    /// </summary>
    private void SeedRandom(double ts)
    {
        var device = BinaryHash.Hash(System.Text.Encoding.UTF8.GetBytes(Environment.MachineName));
        game.Stage.Random = new UniformRandom(game.Settings.Development.Seed ?? (device | unchecked((int)(long)(ts * 1000))) & int.MaxValue);
    }

    private Dictionary<string, string?> DescribePlayer()
    {
        var player = graph.GetProfileData.Value!.Player;
        // A first launch time of 0 marks a new player. The running build then stands for the first
        // one, and the clock's start time for the install time. The clock runs by then, because
        // GetSocialInitialBind waits for GetServerTimeRequester.
        var isNew = player.FirstLaunchTs == 0;
        var build = game.DescribeBuild();
        // An older profile may lack this; the fields below then fall back to 0, "0.0.0" and empty
        // text.
        var first = isNew ? build : player.FirstLaunchDataVersion;
        return new Dictionary<string, string?>
        {
            ["build_number"] = Number(build.BuildNumber),
            ["app_version"] = build.BuildVersion,
            ["platform"] = build.Platform,
            ["social_type"] = build.SocialType,
            ["first_launch_build_number"] = Number(first?.BuildNumber ?? 0),
            ["first_launch_app_version"] = first?.BuildVersion ?? "0.0.0",
            ["first_launch_platform"] = first?.Platform ?? string.Empty,
            ["first_launch_social_type"] = first?.SocialType ?? string.Empty,
            ["player_level"] = Number(player.Character.MobLevel),
            ["battlepass_level"] = Number(player.Battlepasses.BattlepassStory.Battlepass.Level),
            ["playing_time"] = Number(player.PlayingTimeTs),
            ["game_language"] = Translator.CurrentLanguage.Code,
            ["install_ts"] = Number((long)(isNew ? game.TsNow.StartTs : player.FirstLaunchTs)),
            ["os_version"] = NativeUtils.GetOsVersion(),
        };

        // The invariant culture keeps the numbers the same whatever the language of the device.
        static string Number(IFormattable value) => value.ToString(null, CultureInfo.InvariantCulture);
    }

    /// <summary>A reply that comes after the step has ended is dropped.</summary>
    private void Post(AsyncValue step, string url, CommandType command, Dictionary<string, string?>? fields, Action<bool, RawNode> onReply)
    {
        game.RequestManager.RequestPostToJsonServer(
            url,
            command,
            fields,
            (success, reply) =>
            {
                // Without this check a late failure could reach TryAgain and reset a step that had
                // already ended.
                if (!step.IsDone)
                    onReply(success, reply);
            },
            log: true);
    }

    /// <summary>
    /// Resets the step so that it can run again. The caller passes its own counter, already raised
    /// for this request: with 5 the reset comes at once, with 6 it is left to the message as its
    /// callback.
    /// </summary>
    private void TryAgain(AsyncValue step, string name, RawNode reply, int requests)
    {
        LogError(name, reply);
        if (requests < MaxRequests)
            step.Reset();
        else
            game.SystemMessage.ShowConnectionNotFound(step.Reset);
    }

    private void LogError(string name, RawNode reply) =>
        game.RequestManager.Log.Error($"{name}: error \"{reply.Text("error", "unknown error")}\"");
}
