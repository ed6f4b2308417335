using Murvel.Client.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Support;

/// <summary>Shows the code that the player types on another device, and closes when that is done.</summary>
[TypeKey<DialogController>("facebook_device_auth")]
public sealed class FacebookDeviceAuthDialog : ModalDialogController
{
    [Authored] private Text _digitsLabel;
    [Authored] private Button _loginButton;

    private Action<bool>? _onCompleteCallback;

    private FacebookDeviceLoginManager Logins => _manager.DeviceLogin;

    /// <param name="onComplete">Is told whether the player is signed in, however the window closes.</param>
    public void Show(Action<bool> onComplete)
    {
        _onCompleteCallback = onComplete;
        Show();
    }

    protected override void OnInit() => Listen(_loginButton, nameof(Button.Clicked), OnLoginClick);

    protected override void OnShow()
    {
        _digitsLabel.Value = string.Empty;
        Logins.EnablePolling();
        Logins.OnRequestExpired += RequestCode;
        Logins.OnLoginSuccess += Hide;
        RequestCode();
    }

    protected override void OnHide()
    {
        Logins.OnRequestExpired -= RequestCode;
        Logins.OnLoginSuccess -= Hide;
        Logins.DisablePolling();
        var onComplete = _onCompleteCallback;
        _onCompleteCallback = null;
        onComplete?.Invoke(Logins.IsLoggedIn);
    }

    /// <summary>The page wants the code, so it is of no use before there is one.</summary>
    private void OnLoginClick()
    {
        if (Logins.VerificationUrl is { Length: > 0 } url)
            StoreConfig.OpenUrl(url);
    }

    private void RequestCode()
    {
        var waiting = _manager.IngameMaintenance;
        waiting.AddActionInProgress(waiting.UseCases.FacebookDeviceLogin, delay: 0);
        Logins.RequestUserCode(
            code =>
            {
                waiting.RemoveActionInProgress(waiting.UseCases.FacebookDeviceLogin);
                _digitsLabel.Value = code;
            },
            () =>
            {
                waiting.RemoveActionInProgress(waiting.UseCases.FacebookDeviceLogin);
                Hide();
            });
    }
}
