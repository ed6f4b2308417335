/*
 * Wraps each call to the store's account in a pair of events, one for success and one for failure.
 * Authorize has to succeed first: it sets IsAuthed, without which GetToken and GetProfile raise
 * their failure event at once and don't call the store. Every answer passes through the manager's
 * TakeAnswer before the state changes or an event is raised.
 */
using Murvel.Client.Core;

namespace Murvel.Client.Support;

/// <summary>Drives the sign-in with the account of a store, keeps whether the player has agreed to it, and tells every outcome as an event.</summary>
public sealed class LoginWithAmazonAuthManager(GameManager manager, IStoreAccount sdk)
{
    /// <summary>Seconds for what needs no player.</summary>
    private const float AnswerTime = 10;

    /// <summary>
    /// Becomes the error text when the store stays silent for AnswerTime, and reaches the listeners
    /// through the failure events.
    /// </summary>
    private const string NoAnswer = "no answer";

    public event Action? LoginOnSuccess;

    /// <summary>Also when the player has cancelled it.</summary>
    public event Action<string>? LoginOnFailure;

    /// <summary>
    /// The token is neither null nor empty.
    /// </summary>
    public event Action<string>? GetTokenOnSuccess;

    public event Action<string>? GetTokenOnFailure;

    public event Action<UserInfo>? GetUserInfoOnSuccess;

    public event Action<string>? GetUserInfoOnFailure;

    public event Action? SignOutOnSuccess;

    public event Action? SignOutOnFailure;

    /// <summary>In this run; a new one asks again.</summary>
    public bool IsAuthed { get; private set; }

    /// <summary>
    /// Passes no time limit and no answer for silence, unlike GetToken and GetProfile, because the
    /// player may stay in the store's window for long.
    /// </summary>
    public void Authorize()
    {
        Log("Starting AuthListener");
        sdk.Authorize(manager.TakeAnswer<string?>(error =>
        {
            // Set before the events, so that a listener of LoginOnSuccess can call GetToken
            // straight away.
            IsAuthed = error is null;
            Log(error switch
            {
                null => "AuthListener onSuccess",
                IStoreAccount.Canceled => "AuthListener onCancel",
                _ => "native err:" + error,
            });
            if (error is null)
                LoginOnSuccess?.Invoke();
            else
                LoginOnFailure?.Invoke(error);
        }));
    }

    public void GetToken()
    {
        if (!IsAuthed)
        {
            GetTokenOnFailure?.Invoke("Cannot call GetToken before a successful Authorize call!");
            return;
        }

        Log("Starting GetTokenListener");
        sdk.GetToken(manager.TakeAnswer<StoreAnswer<string>>(
            answer =>
            {
                Log(answer.Value is null ? "GetTokenListener onError" : "GetTokenListener onSuccess");
                // Stricter than the log line above: an empty token is logged as a success but ends
                // as a failure. After a timeout the value is null and the error is "no answer",
                // which is what listeners get.
                if (string.IsNullOrEmpty(answer.Value))
                    GetTokenOnFailure?.Invoke(answer.Error ?? "GetTokenListener onSuccess returned an empty token!");
                else
                    GetTokenOnSuccess?.Invoke(answer.Value);
            },
            silence: new(null, NoAnswer),
            AnswerTime));
    }

    public void GetProfile()
    {
        if (!IsAuthed)
        {
            GetUserInfoOnFailure?.Invoke("Cannot call get profile before a successful Authorize call!");
            return;
        }

        Log("Starting profile listener");
        sdk.GetProfile(manager.TakeAnswer<StoreAnswer<UserInfo>>(
            answer =>
            {
                Log(answer.Value is null ? "GetProfileListener onError" : "GetProfileListener onSuccess");
                if (answer.Value is null)
                    GetUserInfoOnFailure?.Invoke(answer.Error ?? "no profile");
                else
                    GetUserInfoOnSuccess?.Invoke(answer.Value);
            },
            silence: new(null, NoAnswer),
            AnswerTime));
    }

    /// <summary>Also ends what an earlier run has left.</summary>
    public void SignOut()
    {
        if (!IsAuthed)
            Log("Cannot logut cause not connected!");
        Log("Starting sign out listener");
        sdk.SignOut(manager.TakeAnswer<bool>(isDone =>
        {
            // A failed sign-out leaves the flag as it was; a successful one clears it.
            IsAuthed &= !isDone;
            Log(isDone ? "SignOutListener onSuccess" : "SignOutListener onError");
            (isDone ? SignOutOnSuccess : SignOutOnFailure)?.Invoke();
        }));
    }

    private void Log(string message) => manager.LogInfo("LoginWithAmazonAuthManager: " + message);
}
