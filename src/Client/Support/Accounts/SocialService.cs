/*
 * Links one provider's account to the player's progress, unlinks it, and reports achievements to
 * it. UpdateService starts an operation, which runs as a routine: log in, ask the server which
 * progress the account leads to, settle a conflict, bind, check the binding and store the user's
 * data. Only one operation runs at a time across the services. Each ends through Finish, which
 * stops the routine from within any nested step and then tells the caller, so a step that returns
 * has succeeded.
 */
using System.Collections;
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Story;
using Murvel.Platform.Diagnostics;
using Murvel.Platform.Rendering;
using Murvel.Platform.Routines;
using Murvel.Platform.Storage;
using Murvel.Platform.Ui;
using Murvel.Shared.AbFilters;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Support;

/// <summary>
/// Binds the account of one provider to the progress. When the account belongs to another progress, the player chooses between the two;
/// see <c>SocialService.Restore.cs</c>.
/// </summary>
public sealed partial class SocialService(SocialServiceGameManager game, AbstractSocialService provider) : ISocialService
{
    /// <summary>The preference by which the platform's service is bound at start: 0 after the player unbound it.</summary>
    public const string KeyBindingAutoResolution = "social_binding_auto_resolution";

    /// <summary>Seconds in which a provider has to answer.</summary>
    private const double AnswerTime = 10;

    /// <summary>The same where the player has something to do first.</summary>
    private const double PlayersTime = 15 * 60;

    /// <summary>
    /// These count the tries after the first: up to four for a proof, six for a server request and
    /// three for the user's data.
    /// </summary>
    private const int AuthRetries = 3;
    private const int ServerRetries = 5;
    private const int UserInfoRetries = 2;

    private Action<SocialServiceResponse>? _onComplete;
    private Routine? _operation;

    public event Action? OnChangeConnectionStatus;

    /// <summary>
    /// Tells whether an account is stored with the progress, while IsLoggedIn tells whether the
    /// provider has a session now. Either can be true without the other.
    /// </summary>
    public bool IsConnected => SocialId.Length > 0;

    public bool IsLoggedIn => provider.IsLoggedIn();

    /// <summary>
    /// Set when an operation begins and reset in Finish, before the caller is told.
    /// </summary>
    public bool IsInProgress { get; private set; }

    public TypeSocial Type => provider.Type;

    public string SocialId => game.UserData.SocialId;

    /// <summary>
    /// The uid from the server's last accepted answer about this account: null before the first
    /// one, empty if it leads to no progress.
    /// </summary>
    public string? CurrentUid { get; private set; }

    /// <summary>
    /// While any service is busy the call is dropped, and onComplete isn't called.
    /// </summary>
    public void UpdateService(Action<SocialServiceResponse>? onComplete, SocialOp op)
    {
        if (game.IsAnyServiceInProgress)
            return;

        Log($"UpdateService: SocialOp.{op}");
        // Taken from the request as it was made. AutoBind may become Bind in the next line, but
        // has to stay silent.
        var isInteractive = op is SocialOp.Bind or SocialOp.Unbind;
        op = ResolveForPlatform(op);
        (IsInProgress, _onComplete) = (true, onComplete);
        switch (op)
        {
            case SocialOp.Bind when !IsConnected:
                _operation = game.Run(Bind(isInteractive));
                break;
            case SocialOp.Unbind when IsConnected:
                Log("Unbind: ok");
                SignOut();
                break;
            case SocialOp.AchievementsLogin when IsConnected:
                _operation = game.Run(LoginForAchievements());
                break;
            case SocialOp.AchievementsLogin:
                Log("Unbind: user does not have autologin rights, ok");
                Finish(SocialServiceResponse.Ok);
                break;
            // Nothing to change, as for Bind with an account that is already linked. It succeeds
            // without asking the provider or the server.
            default:
                Log($"{op}: supreme offline check ok");
                OnChangeConnectionStatus?.Invoke();
                Finish(SocialServiceResponse.Ok);
                break;
        }
    }

    /// <summary>Has the server forget the account too, which else finds this progress again at the next sign-in.</summary>
    public void ForceUnbindFromServer(Action<SocialServiceResponse>? onComplete)
    {
        if (game.IsAnyServiceInProgress)
            return;

        (IsInProgress, _onComplete) = (true, onComplete);
        _operation = game.Run(UnbindFromServer());
    }

    public void ReportAchievementProgress(Achievement achievement, int current)
    {
        if (!IsLoggedIn)
            return;
        foreach (var stage in achievement.Description.Stages)
        {
            // Clamped so that the share stays within 0 and 100 percent. For an amount of 50, a
            // current value of 20 gives 40 percent and 70 gives 100. An amount of zero gives zero,
            // which the next line skips before it could divide by it.
            var done = Math.Clamp(current, 0, stage.Amount);
            if (done > 0 && stage.GetSocialAchievementId(Type) is { Length: > 0 } id)
                provider.ReportAchievementProgress(id, 100.0 * done / stage.Amount, (success, message) => OnReported(success, id, current, message));
        }
    }

    public void Dispose()
    {
        // Stops the routine without Finish, so the caller of a running operation isn't told.
        _operation?.Stop();
        provider.Uninitilize();
    }

    private SocialOp ResolveForPlatform(SocialOp op)
    {
        // Only the platform's own service is bound at start, so for another one AutoBind is an
        // error of the caller, and the preference stays untouched.
        if (!game.IsPlatformService(this))
        {
            return op != SocialOp.AutoBind
                ? op
                : throw new InvalidOperationException(
                    $"Fatal. Social: UpdateService: SocialOp.{op} is invalid for not platform service ({Type})");
        }

        // Only the player's own decisions are stored; AutoBind reads them.
        if (op is SocialOp.Bind or SocialOp.Unbind)
            game.Preferences.Set(KeyBindingAutoResolution, op == SocialOp.Bind ? 1 : 0);
        if (op != SocialOp.AutoBind)
            return op;
        // Without a stored decision the value is 1, so a new player's account is bound at the
        // first start.
        return game.Preferences.GetInt(KeyBindingAutoResolution, 1) == 1 ? SocialOp.Bind : SocialOp.Unbind;
    }

    private void Finish(SocialServiceResponse result)
    {
        Log($"Finish: {result}");
        // Both are copied and cleared before the callback runs, so that it can start a new
        // operation whose state isn't wiped afterwards.
        var (onComplete, operation) = (_onComplete, _operation);
        (IsInProgress, _onComplete, _operation) = (false, null, null);
        operation?.Stop();
        onComplete?.Invoke(result);
    }

    /// <summary>The game starts anew, and whoever began the operation goes with the old one.</summary>
    private void FinishByInterruption()
    {
        // Dropped first, so that Finish has nobody to tell.
        _onComplete = null;
        Finish(SocialServiceResponse.Interrupt);
    }

    /// <summary>What ends the operation ends its steps with it.</summary>
    private IEnumerator Bind(bool isInteractive)
    {
        yield return null; // Whoever started it has to have it first.
        yield return LogIn(isInteractive);
        var bound = new ServerBindData();
        yield return FindProgress(found => bound = found);
        // An account without progress skips the choice and is bound below. One that leads to the
        // played progress skips both. For another progress ChooseProgress returns only if this
        // device's is kept.
        if (!bound.NoData && !IsPlayed())
            yield return ChooseProgress(bound);
        if (!IsPlayed())
        {
            yield return SetBindData();
            // The server is asked again instead of trusting the reply to the bind. The new answer
            // replaces bound, which IsPlayed reads.
            yield return FindProgress(found => bound = found); // From now on the account has to lead here.
            if (!IsPlayed())
            {
                Finish(SocialServiceResponse.FailedToBind);
                yield break;
            }
        }

        yield return TakeUserInfo();
        Log("Bind: ok");
        OnChangeConnectionStatus?.Invoke();
        Finish(SocialServiceResponse.Ok);

        bool IsPlayed() => game.MatchPlayerUidAuth(bound.Uid, bound.Auth);
    }

    private IEnumerator LogIn(bool isInteractive)
    {
        // A login in which the player may have to act gets 15 minutes, a silent one 10 seconds,
        // for each of the two waits below.
        var patience = isInteractive || provider.AsksPlayer ? PlayersTime : AnswerTime;
        var initialized = new Answer<bool>(game.Time, patience); // Some ask the player already here.
        // Set before Init, since a provider may report completion within that call, as
        // GpgsSocialService does.
        provider.CompleteInitialize = () =>
        {
            initialized.Give(true);
            Log("Init: complete");
        };
        Log("Init: start");
        provider.Init();
        yield return initialized;

        Log("Login: start");
        // Set just before the login that it is meant for.
        if (isInteractive)
            provider.SetUiInteractiveLoginMode();
        var isLoggedIn = new Answer<bool>(game.Time, patience);
        // A provider that wasn't ready in time isn't asked to log in; the operation ends as a
        // failed login.
        if (initialized.Value)
            provider.LoginSocial(isLoggedIn.Give);
        else
            isLoggedIn.Give(false);
        yield return isLoggedIn;
        Log(isLoggedIn.Value ? "Login: complete, SocialId (...)" : "Login: failed");
        if (!isLoggedIn.Value)
            Finish(SocialServiceResponse.FailedToLogin);
    }

    /// <summary>Each request to the server proves the account anew.</summary>
    private IEnumerator Prove(Action<IReadOnlyDictionary<string, string>> onProof)
    {
        // A provider that answers with null is asked again at once, a silent one after 10 seconds.
        for (var i = 0; i <= AuthRetries; i++)
        {
            Log("AuthData: start");
            var proof = new Answer<IReadOnlyDictionary<string, string>>(game.Time, AnswerTime);
            provider.GetSocialAuthDataAndLoginIfNeed(proof.Give);
            yield return proof;
            if (!proof.IsGiven)
                Log("AuthData: failed by timeout, no response from social plugin");
            if (proof.Value is not { } fields)
                continue;
            Log("AuthData: complete");
            onProof(fields);
            yield break;
        }

        Log("AuthData: failed");
        Finish(SocialServiceResponse.FailedToGetPluginAuth);
    }

    private IEnumerator FindProgress(Action<ServerBindData> onFound)
    {
        yield return AskServer("BindData", CommandType.get_by_social, SocialServiceResponse.FailedToGetBindData, reply =>
        {
            var found = new ServerBindData(reply.Text("uid"), reply.Text("auth"));
            // No progress is accepted only if the server says "notfound". Otherwise both uid and
            // key are required: a uid with an empty key counts as a failed try.
            if (reply.Text("error") != "notfound" && (found.NoData || found.Auth.Length == 0))
                return false;
            // Comes before the line that writes both values to the log.
            game.Log.Hide(found.Uid, found.Auth);
            game.RegisterUid(found.Uid, $"bind,{Type},{provider.GetSocialId()}");
            var progress = found.NoData ? "nodata" : $"{found.Uid}/{found.Auth}";
            Log($"BindData: complete {progress}. is match with current {game.MatchPlayerUidAuth(found.Uid, found.Auth)}");
            CurrentUid = found.Uid;
            onFound(found);
            return true;
        });
    }

    private IEnumerator SetBindData()
    {
        yield return AskServer(
            "SetBindData", CommandType.bind, SocialServiceResponse.FailedToBind, static reply => reply.Text("error").Length == 0);
        Log("SetBindData: complete");
        // Cleared only after the server has accepted the binding; until then Decide goes on
        // keeping this device's progress.
        if (game.IsPlatformService(this))
            game.Lobby.ForceRebindPlatformSocial = false;
    }

    /// <param name="step">What the log calls it.</param>
    /// <param name="take">Whether the reply is good.</param>
    private IEnumerator AskServer(
        string step, CommandType command, SocialServiceResponse failure, Func<RawNode, bool> take, int retries = ServerRetries)
    {
        var error = string.Empty;
        for (var i = 0; i <= retries; i++)
        {
            // Only a start value: if Prove gets no proof it ends the operation, and the request
            // below isn't sent.
            IReadOnlyDictionary<string, string> proof = new Dictionary<string, string>();
            yield return Prove(fields => proof = fields);
            Log($"{step}: start");
            var reply = new Answer<RawNode>(game.Time, double.PositiveInfinity); // The request has its own limit.
            game.RequestToAuthServer(command, proof, reply.Give);
            yield return reply;
            if (take(reply.Value!))
                yield break;
            // Kept beyond the loop, because the last error decides below whether the provider is
            // logged out.
            error = reply.Value!.Text("error");
            Log($"{step}: error \"{error}\"");
        }

        Log($"{step}: failed");
        if (error == "not confirmed")
            provider.LogoutSocial(); // The proof of this login has run out, and only a new one gives another.
        Finish(failure);
    }

    private IEnumerator TakeUserInfo()
    {
        IReadOnlyDictionary<string, object>? info = null;
        // Failing here doesn't undo the binding. After three tries without an answer the operation
        // goes on with empty data.
        for (var i = 0; i <= UserInfoRetries && info is null; i++)
        {
            Log("SocialUserInfo: start");
            var answer = new Answer<IReadOnlyDictionary<string, object>>(game.Time, AnswerTime);
            provider.GetSocialUserInfo(answer.Give);
            yield return answer;
            info = answer.Value;
        }

        Log(info is null ? "SocialUserInfo: failed" : "SocialUserInfo: complete");
        // Stored even without the other data, for the account counts as connected only once it has
        // an id.
        game.UserData.SetUid(provider.GetSocialId());
        game.UpdateUserData(info ?? new Dictionary<string, object>());
    }

    private IEnumerator UnbindFromServer()
    {
        yield return null;
        // Asked only once. If that fails, AskServer ends the operation, and the account stays
        // linked on this device too.
        yield return AskServer(
            "Unbind", CommandType.unbind, SocialServiceResponse.FailedToUnbind, static reply => reply.Text("error").Length == 0, retries: 0);
        Log("Unbind: complete");
        SignOut();
    }

    private void SignOut()
    {
        // The data goes before the event, so that listeners already find the account disconnected.
        game.ClearUserData();
        provider.LogoutSocial();
        OnChangeConnectionStatus?.Invoke();
        Finish(SocialServiceResponse.Ok);
    }

    private IEnumerator LoginForAchievements()
    {
        yield return null;
        // Silent, as the player didn't ask for this login. If it fails, LogIn ends the operation
        // itself, so the check below catches a provider that reported success and still isn't
        // logged in.
        yield return LogIn(isInteractive: false);
        if (provider.IsLoggedIn())
        {
            Log("GetAchievementsLogin: ok");
            Finish(SocialServiceResponse.Ok);
        }
        else
        {
            game.Log.Error($"Social: GetAchievementsLogin: Something went wrong ({Type})");
            Finish(SocialServiceResponse.FailedToAchievementsLogin);
        }
    }

    /// <summary>
    /// Achievement reports run outside the operations, so a failure is only logged and doesn't go
    /// through Finish.
    /// </summary>
    private void OnReported(bool success, string id, int current, string message)
    {
        if (!success)
        {
            game.Log.Error(
                $"Social: ReportAchievementProgress: error ({Type}) '{provider.GetType().Name}': '{id}' - '{current}'. Error: '{message}'");
        }
    }

    private void Log(string text) => game.Log.Info($"Social: {text} ({Type})");
}
