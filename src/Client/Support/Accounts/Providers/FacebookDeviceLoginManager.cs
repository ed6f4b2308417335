using System.Collections;
using Murvel.Client.Core;
using Murvel.Platform.Routines;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Support;

/// <summary>
/// Signs in to a social network by a short code: the player types it on another device, and the game asks until that is done.
/// </summary>
public sealed class FacebookDeviceLoginManager(GameManager manager)
{
    /// <summary>Seconds between two questions, where the network doesn't say.</summary>
    private const int UsualInterval = 5;

    private FacebookDeviceLoginResponse? _loginResponse;
    private Routine? _pollingCoroutine;

    /// <summary>The code can't be used any more.</summary>
    public event Action? OnRequestExpired;

    /// <summary>The player has typed it. Whether they are signed in is told by <see cref="IsLoggedIn"/>.</summary>
    public event Action? OnLoginSuccess;

    public string Token { get; private set; } = string.Empty;

    public string UserId { get; private set; } = string.Empty;

    public string UserName { get; private set; } = string.Empty;

    /// <summary>None while there is no code.</summary>
    public string? UserCode => _loginResponse?.UserCode;

    /// <summary>Where it is typed.</summary>
    public string? VerificationUrl => _loginResponse?.VerificationUrl;

    public bool IsLoggedIn => Token.Length > 0 && UserId.Length > 0;

    private DeviceLoginSettings Settings => manager.Settings.Servers.DeviceLogin;

    private double Now => manager.TsNow.Now;

    public void Logout()
    {
        (Token, UserId, UserName) = (string.Empty, string.Empty, string.Empty);
        _loginResponse = _loginResponse is { } held ? held with { ExpiresTs = 0 } : null;
    }

    /// <param name="onSuccess">Gets the code: that which the player has already, if there is one.</param>
    public void RequestUserCode(Action<string> onSuccess, Action onFail)
    {
        if (UserCode is { } held)
        {
            onSuccess(held);
            return;
        }

        Send("v2.6/device/login", new() { ["access_token"] = Settings.AppCredential, ["scope"] = "public_profile" }, reply =>
        {
            if (reply.Text("user_code") is not { Length: > 0 } code)
            {
                onFail();
                return;
            }

            var interval = reply.Number("interval") is > 0 and var seconds ? seconds : UsualInterval;
            _loginResponse = new FacebookDeviceLoginResponse(
                reply.Text("code"), code, reply.Text("verification_uri"), Now + reply.Number("expires_in"), interval);
            onSuccess(code);
        });
    }

    public void EnablePolling() => _pollingCoroutine ??= manager.Run(Poll());

    public void DisablePolling()
    {
        _pollingCoroutine?.Stop();
        _pollingCoroutine = null;
    }

    private IEnumerator Poll()
    {
        while (true)
        {
            if (_loginResponse is { } old && old.ExpiresTs < Now)
            {
                _loginResponse = null;
                OnRequestExpired?.Invoke();
            }

            if (_loginResponse is not { } held)
            {
                yield return Wait.Seconds(1);
                continue;
            }

            yield return Wait.Seconds(held.RequestInterval);
            var status = new Answer<RawNode>(manager.Stage.Time, double.PositiveInfinity); // A request has its own limit.
            Send("v2.6/device/login_status", new() { ["access_token"] = Settings.AppCredential, ["code"] = held.Code }, status.Give);
            yield return status;
            if (status.Value!.Text("access_token") is { Length: > 0 } token && status.Value!.Number("expires_in") > 0)
                (_loginResponse, Token) = (null, token);
            if (Token.Length == 0)
                continue;

            var profile = new Answer<RawNode>(manager.Stage.Time, double.PositiveInfinity);
            Send("v2.3/me?", new() { ["fields"] = "name", ["access_token"] = Token }, profile.Give);
            yield return profile;
            (UserId, UserName) = (profile.Value!.Text("id"), profile.Value!.Text("name"));
            OnLoginSuccess?.Invoke();
        }
    }

    /// <param name="onReply">Gets an empty reply after any failure.</param>
    private void Send(string path, Dictionary<string, string?> fields, Action<RawNode> onReply)
    {
        if (Settings.Url.Length > 0)
            manager.RequestManager.PostToOthers(Settings.Url + path, fields, onReply);
        else
            onReply([]);
    }

    /// <summary>A code that the player may type until a time of the server's clock.</summary>
    /// <param name="Code">The same for the network's ears only.</param>
    private sealed record FacebookDeviceLoginResponse(
        string Code, string UserCode, string VerificationUrl, double ExpiresTs, float RequestInterval);
}

/// <summary>The build's entry at the social network.</summary>
public sealed record DeviceLoginSettings(string Url = "", string AppId = "", string ClientToken = "")
{
    public string AppCredential => $"{AppId}|{ClientToken}";
}
