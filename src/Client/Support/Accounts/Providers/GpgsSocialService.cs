/*
 * Signs the player in through the store's game service and hands achievement progress to it. Init
 * activates the service and reports completion; LoginSocial then answers at once for a player who
 * is signed in, or goes through ManageSignIn. How a sign-in ended is looked up in a small table,
 * which decides the answer to the caller and whether the outcome is written to the preferences. A
 * stored refusal makes later silent attempts fail without calling the service, until the player
 * asks for the login.
 */
using System.Globalization;
using System.Runtime.CompilerServices;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Stages;
using Murvel.Shared.Network;

namespace Murvel.Client.Support;

/// <summary>
/// Signs in with a store's game service: silently at the start, and with its windows when the player asks. Who refused once isn't asked at
/// every start.
/// </summary>
public sealed class GpgsSocialService : AbstractSocialService
{
    private const string KeySignInStatusBehaviour = "GPGS_RememberSignInStatusBehaviour";

    /// <summary>
    /// One row for each status. The order matters: ProcessStatusResult takes the row at index 1,
    /// the internal error, for a status that no row names.
    /// </summary>
    private static readonly SignInStatusBehaviour[] SignInStatusBehaviours =
    [
        new("ok", SignInStatus.Success, Ok: true, RememberStatus: true, DontLogin: false, ShowSuggestionDialog: false),
        new("internal_error", SignInStatus.InternalError, Ok: false, RememberStatus: false, DontLogin: false, ShowSuggestionDialog: false),
        new("user_canceled", SignInStatus.Canceled, Ok: false, RememberStatus: true, DontLogin: true, ShowSuggestionDialog: false),
    ];

    /// <summary>Outlives the game, which makes a new provider each time it starts anew in the same process.</summary>
    private static readonly ConditionalWeakTable<IGameServices, object> ActivePlatforms = new();

    private readonly GameManager _manager;
    private readonly IGameServices _sdk;
    private readonly GPGSAchievementCacheModel _achievementCache;
    /// <summary>
    /// Holds for one sign-in: SetUiInteractiveLoginMode sets it, and ManageSignIn reads and resets
    /// it.
    /// </summary>
    private bool _uiInteractiveLoginMode;

    public GpgsSocialService(GameManager manager, IGameServices sdk) : base(TypeSocial.GPGS, "google") =>
        (_manager, _sdk, _achievementCache) = (manager, sdk, new GPGSAchievementCacheModel(manager.Stage.Preferences));

    /// <summary>How the last login ended that is worth remembering.</summary>
    private string PlayerPrefsSignInStatusBehaviour
    {
        get => _manager.Stage.Preferences.GetString(KeySignInStatusBehaviour);
        set
        {
            // Saved at once, so that a refusal is still known if the process ends soon after.
            _manager.Stage.Preferences.Set(KeySignInStatusBehaviour, value);
            _manager.Stage.Preferences.Save();
        }
    }

    public override void Init()
    {
        _sdk.SetDebugLog(false);
        // Comes before the callback, since whoever waits for that goes on to log in, and the
        // platform has to be active by then.
        EnsurePlatform();
        CallCompleteInitializeCallback();
    }

    public override bool IsLoggedIn() => _sdk.IsAuthenticated;

    public override string GetSocialId() => IsLoggedIn() ? _sdk.PlayerId : string.Empty;

    /// <summary>The service has no such thing.</summary>
    public override void LogoutSocial()
    {
    }

    public override void SetUiInteractiveLoginMode() => _uiInteractiveLoginMode = true;

    public override void LoginSocial(Action<bool> onComplete)
    {
        if (IsLoggedIn())
            onComplete(true);
        else
            ManageSignIn(onComplete);
    }

    public override void GetSocialUserInfo(Action<IReadOnlyDictionary<string, object>?> onUserInfo) => onUserInfo(
        IsLoggedIn() ? new Dictionary<string, object> { ["gpgs_id"] = _sdk.PlayerId, ["gpgs_name"] = _sdk.PlayerName } : null);

    /// <summary>
    /// The player's id is read when the code arrives, not when it is asked for. A missing or empty
    /// code is passed on as null, which the caller takes as no proof.
    /// </summary>
    public override void EmitSocialAuthentication(Action<IReadOnlyDictionary<string, string>?> onAuthData) =>
        _sdk.RequestServerSideAccess(_manager.TakeAnswer<string?>(code => onAuthData(string.IsNullOrEmpty(code)
            ? null
            : new Dictionary<string, string> { ["social"] = SocialName, ["social_uid"] = _sdk.PlayerId, ["social_auth_key"] = code })));

    /// <summary>
    /// Sends only progress above what the cache holds for this player. With 50 in the cache, a
    /// report of 40 or 50 is answered as a success without a call, and 60 is sent.
    /// </summary>
    public override void ReportAchievementProgress(string id, double progress, Action<bool, string>? onComplete)
    {
        if (!IsLoggedIn())
        {
            onComplete?.Invoke(false, "Not connected to GPGS");
            return;
        }

        // Has to precede the reads and writes of the cache, so that they concern the player who is
        // signed in now.
        _achievementCache.SetPlayerId(_sdk.PlayerId);
        if (_achievementCache.GetProgress(id) >= progress)
        {
            onComplete?.Invoke(true, "already reported");
            return;
        }

        _sdk.ReportProgress(id, progress, _manager.TakeAnswer<bool>(isReported =>
        {
            // Only an accepted report is cached; a failed one is therefore sent again the next
            // time.
            if (isReported)
                _achievementCache.SetProgress(id, progress);
            onComplete?.Invoke(isReported, isReported
                ? string.Empty
                : string.Create(CultureInfo.InvariantCulture, $"Failure report progress '{progress}' for achievement '{id}'"));
        }));
    }

    private void EnsurePlatform()
    {
        // The table compares by reference and holds its keys weakly, so each service object is
        // activated once and can still be collected, even though it is its own value.
        if (ActivePlatforms.TryAdd(_sdk, _sdk))
            _sdk.Activate();
    }

    private void ManageSignIn(Action<bool> onComplete)
    {
        var isInteractive = _uiInteractiveLoginMode;
        // Reset before the service is called, so that the next login is silent unless the player
        // asks again. The callback works with the local copy.
        _uiInteractiveLoginMode = false;
        if (isInteractive)
        {
            _manager.LogInfo("GpgsSocialService: ManageSignIn: _uiInteractiveLoginMode:True");
            // The player's own request overrides an earlier refusal. Cancelling again stores it
            // anew, while an internal error leaves it wiped.
            PlayerPrefsSignInStatusBehaviour = string.Empty;
        }
        else if (SignInStatusBehaviours.Any(last => last.DontLogin && last.Id == PlayerPrefsSignInStatusBehaviour))
        {
            _manager.LogInfo("GpgsSocialService: ManageSignIn:DontLogin");
            onComplete(false);
            return;
        }

        _sdk.Authenticate(isInteractive, _manager.TakeAnswer<SignInStatus>(status =>
        {
            _manager.LogInfo($"GpgsSocialService: ManageSignIn: {(isInteractive ? "manually request to perform sign-in" : "automatic sign-in attempt")} -> {status}");
            var behaviour = ProcessStatusResult(status);
            // Limited to silent attempts, so the interactive login that SuggestLogin starts can't
            // bring up the same dialog again.
            if (!isInteractive && behaviour.ShowSuggestionDialog && _manager.AndroidBuddy is { } alert)
                SuggestLogin(alert, onComplete);
            else
                onComplete(behaviour.Ok);
        }));
    }

    /// <summary>Either button leads to the login.</summary>
    private void SuggestLogin(INativeAlert alert, Action<bool> onComplete) => new SocialAlert(alert, term => term.ToLocalized(), (_, _) =>
    {
        // Set right before ManageSignIn, which uses it up. The caller of the first attempt gets
        // its answer only from this second one.
        SetUiInteractiveLoginMode();
        ManageSignIn(onComplete);
    }).Show(context: null);

    private SignInStatusBehaviour ProcessStatusResult(SignInStatus status)
    {
        var behaviour = Array.Find(SignInStatusBehaviours, known => known.Status == status) ?? SignInStatusBehaviours[1];
        // An internal error isn't stored, so it doesn't keep the next start from trying.
        if (behaviour.RememberStatus)
            PlayerPrefsSignInStatusBehaviour = behaviour.Id;
        return behaviour;
    }

    /// <summary>What follows from the end of a login.</summary>
    /// <param name="DontLogin">The next start doesn't try.</param>
    /// <param name="ShowSuggestionDialog">After a silent login the player is told what it is for, and asked.</param>
    private sealed record SignInStatusBehaviour(
        string Id, SignInStatus Status, bool Ok, bool RememberStatus, bool DontLogin, bool ShowSuggestionDialog);
}
