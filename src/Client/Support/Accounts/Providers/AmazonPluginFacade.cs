using Murvel.Client.Core;

namespace Murvel.Client.Support;

/// <summary>Asks for a store's account. Whoever asks while the same question is open gets its answer, and every question has one.</summary>
public sealed class AmazonPluginFacade
{
    /// <summary>Seconds after the player's return to the game in which a login has to end.</summary>
    private const float ReturnTime = 2;

    private readonly GameManager _manager;
    private readonly LoginWithAmazonAuthManager _auth;

    private int _logins;
    private Action<bool>? _onLogin;
    private Action<string?>? _onGetToken;
    private Action<UserInfo?>? _onGetUserInfo;

    public AmazonPluginFacade(GameManager manager, IStoreAccount sdk)
    {
        (_manager, _auth) = (manager, new LoginWithAmazonAuthManager(manager, sdk));
        _auth.LoginOnSuccess += () => EndLogin(error: null);
        _auth.LoginOnFailure += EndLogin;
        _auth.GetTokenOnSuccess += token =>
        {
            manager.LogInfo("TOKEN::"); // It stays out of the log.
            Take(ref _onGetToken)?.Invoke(token);
        };
        _auth.GetTokenOnFailure += error =>
        {
            Fail("TOKEN::" + error);
            Take(ref _onGetToken)?.Invoke(null);
        };
        _auth.GetUserInfoOnSuccess += info =>
        {
            manager.LogInfo("USER::" + info);
            Take(ref _onGetUserInfo)?.Invoke(info);
        };
        _auth.GetUserInfoOnFailure += error =>
        {
            Fail("USER::" + error);
            Take(ref _onGetUserInfo)?.Invoke(null);
        };
        _auth.SignOutOnSuccess += () => manager.LogInfo("SIGNOUT::OK");
        _auth.SignOutOnFailure += () => manager.LogInfo("SIGNOUT::FAIL");
    }

    public bool IsAuthed => _auth.IsAuthed;

    public void Auth(Action<bool> onLogin)
    {
        var isLoginPending = _onLogin is not null;
        _onLogin += onLogin;
        if (isLoginPending)
            return;

        _logins++;
        _manager.OnApplicationFocus += WatchLogin;
        _auth.Authorize();
    }

    public void GetToken(Action<string?> onToken)
    {
        _onGetToken += onToken;
        _auth.GetToken();
    }

    public void GetUserInfo(Action<UserInfo?> onUserInfo)
    {
        _onGetUserInfo += onUserInfo;
        _auth.GetProfile();
    }

    public void SignOut() => _auth.SignOut();

    private static T? Take<T>(ref T? callback) where T : Delegate
    {
        var taken = callback;
        callback = null;
        return taken;
    }

    /// <summary>The store doesn't tell that the player has left its window.</summary>
    private void WatchLogin()
    {
        var login = _logins;
        _manager.DeferredCall(ReturnTime, () =>
        {
            if (login == _logins)
                EndLogin("called manually");
        });
    }

    private void EndLogin(string? error)
    {
        if (Take(ref _onLogin) is not { } onLogin)
            return;

        _manager.OnApplicationFocus -= WatchLogin;
        if (error is null)
            _manager.LogInfo("LOGIN::OK");
        else
            Fail("LOGIN::" + error);
        onLogin(error is null);
    }

    private void Fail(string text) => _manager.Stage.Log.Error(text);
}
