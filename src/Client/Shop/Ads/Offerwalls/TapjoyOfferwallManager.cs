/*
 * Leads a visit through the SDK: connect, set the user id, request content, show it, and after
 * closing ask the game's server for the reward. The first two steps are skipped once they have
 * succeeded. Each step starts from the answer to the one before, and a failure ends the visit
 * through Fail. _visit is raised by each opening and by Dispose, and answers about content compare
 * it with the number they were asked under.
 */
using Murvel.Client.Core;
using Murvel.Client.Support;
using Murvel.Model.Shop;

namespace Murvel.Client.Shop;

/// <summary>
/// The offerwall is started when the player first opens it. What was earned there arrives as a gift from the game's server, which may
/// take some seconds after the wall is closed.
/// </summary>
public sealed class TapjoyOfferwallManager(GameManager manager, IOfferwallSdk sdk) : OfferwallManagerBase(manager)
{
    private const string CoinsType = "soft";

    /// <summary>Seconds in which the offerwall has to start, and to find something to show.</summary>
    private const float AnswerTime = 7;

    /// <summary>
    /// True only after the user id was accepted too; a connection alone isn't enough.
    /// </summary>
    private bool _isInitialized;
    private bool _isInitializationInProgress;

    /// <summary>Counts the visits, so that a late answer to an earlier one changes nothing.</summary>
    private int _visit;

    private string _placement = string.Empty;

    /// <summary>A weak device is spared it.</summary>
    public override bool IsAvailable() =>
        Manager.References?.AdsSystem.GetAndroidPerformanceMode(AdsSystemDescription.TapjoyPerformanceDescriptionId) is not { IsEnabled: true } mode
        || !mode.IsWeak(NativeUtils.GetOsLevel(), DeviceFacts.MemoryMegabytes);

    public override void Dispose()
    {
        _visit++;
        base.Dispose();
    }

    protected override void ShowOffer(string placementId)
    {
        (_placement, _visit) = (placementId, _visit + 1);
        // If a start is already running, nothing is begun here: OnInitialized will request content
        // for the placement just stored, even if an earlier visit began the start.
        if (_isInitialized)
            RequestContent();
        else if (!_isInitializationInProgress)
            InitializePlugin();
    }

    private void InitializePlugin()
    {
        _isInitializationInProgress = true;
        Log("initialize tapjoy on demand");
        sdk.Connect(Manager.Settings.Servers.AndroidTapjoySDKKey, Answer(error =>
        {
            if (error is not null)
            {
                OnInitialized("Connect failure " + error);
                return;
            }

            Log("Tapjoy connected");
            sdk.SetUserID(Manager.PlayerUid, Answer(problem =>
            {
                if (problem is null)
                    Log("SetUserIDSuccess");
                OnInitialized(problem is null ? null : "SetUserIDFailure: " + problem);
            }));
        }));
    }

    private void OnInitialized(string? error)
    {
        (_isInitialized, _isInitializationInProgress) = (error is null, false);
        // The outcome is kept above even if nobody waits any more, so the next opening can go
        // straight to the content. After an error both flags are false, and the next opening
        // connects anew.
        if (!HasCallback())
            return;
        if (error is null)
            RequestContent();
        else
            Fail("tapjoy init failed: " + error);
    }

    private void RequestContent()
    {
        var visit = _visit;
        Log($"Request placement {_placement} content");
        sdk.RequestContent(_placement, Answer(error =>
        {
            // A second opening turns visit 1 into 2, so content that arrives for 1 is not shown.
            if (visit != _visit || !HasCallback())
                return;
            if (error is not null)
            {
                Fail("Request failed: " + error);
                return;
            }

            Log("PlacementContentReady");
            // Taken without the time limit of Answer, because the player may stay on the wall far
            // longer than 7 seconds.
            sdk.ShowContent(_placement, Manager.TakeAnswer<string?>(problem => OnDismissed(visit, problem)));
            Log("Offerwall opened");
        }));
    }

    private void OnDismissed(int visit, string? error)
    {
        if (visit != _visit || !HasCallback())
            return;
        if (error is not null)
        {
            Fail(error);
            return;
        }

        Log("Offerwall closed");
        var gifts = new CompensationRequester(Manager.ServerLine, Manager.TransactionManager);
        var fields = new Dictionary<string, string?>(CompensationRequester.GetOwnGifts(Manager.ServerLine))
        {
            ["placement"] = _placement, ["coinId"] = CoinsType, ["offerwall_rewards"] = "true",
        };
        // The visit stays open until the server has answered; closing the wall alone earns
        // nothing.
        gifts.RequestResult(fields, CompensationRequester.OfferwallRewardContext, () => OfferwallSuccessResult(hasReward: true), () => Fail("Get credits failed"));
    }

    private void Fail(string error)
    {
        Manager.Stage.Log.Error("[OfferWall] " + error);
        OfferwallFailedResult();
    }

    /// <summary>
    /// Silence counts as an error: after AnswerTime the receiver gets "no answer", so a step that
    /// hangs ends in Fail instead of leaving the player waiting.
    /// </summary>
    private Action<string?> Answer(Action<string?> receive) => Manager.TakeAnswer<string?>(receive, silence: "no answer", AnswerTime);

    private void Log(string text) => Manager.LogInfo("[OfferWall] " + text);
}
