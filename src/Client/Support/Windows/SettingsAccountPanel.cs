using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Support;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;
using Murvel.Shared.Network;

namespace Murvel.Client.Support;

/// <summary>One kind of account: whether the progress is linked to it, and the button that changes that.</summary>
public sealed class SettingsAccountPanel : ControllerBase, IInstantiableUiElement
{
    [Authored] private Image _icon;
    [Authored] private Button _connectButton;
    [Authored] private Button _disconnectButton;
    [Authored] private Text _name;
    [Authored] private Text _accountName;

    private GameManager _manager = null!;
    private SocialAccountDescription _description = null!;
    private ISocialService _service = null!;
    private Action<string, bool> _notify = static (_, _) => { };

    public void Init(GameManager manager)
    {
        _manager = manager;
        Listen(_connectButton, nameof(Button.Clicked), OnConnectButtonClick);
        Listen(_disconnectButton, nameof(Button.Clicked), OnDisconnectButtonClick);
    }

    public void Dispose() => EndListening();

    /// <param name="notify">Shows a term as a short notice of a success or a failure.</param>
    public void Show(TypeSocial typeSocial, Action<string, bool> notify)
    {
        EndListeningWhileShown();
        (_service, _notify) = (_manager.SocialServices.GetSocialService(typeSocial)!, notify);
        ListenWhileShown(_service, nameof(ISocialService.OnChangeConnectionStatus), UpdateVisual);
        _description = _manager.References!.SocialAccounts[typeSocial.ToString().ToLowerInvariant()];
        _icon.Sprite = Stage.Assets.GetSprite(_description.Icon);
        _name.Term = _description.Name;
        UpdateVisual();
    }

    private void UpdateVisual()
    {
        _connectButton.Owner.SetActive(!_service.IsConnected);
        _disconnectButton.Owner.SetActive(_service.IsConnected);
        _accountName.Value = _manager.SocialConnect?.Data.GetValueOrDefault(_service.Type)?.Name ?? "";
        _accountName.Owner.SetActive(_accountName.Value.Length > 0);
    }

    private void OnConnectButtonClick()
    {
        var service = _service;
        if (service.IsConnected)
            return;
        var current = ProfileProgressInfo.Create(_manager, _manager.Player!);
        _manager.DialogsManager.Get<SelectProgressConfirmationDialog>()!.Show(
            current, isCurrentProfile: true, () => service.UpdateService(OnBindComplete, SocialOp.Bind), onCancel: null);
    }

    private void OnDisconnectButtonClick()
    {
        var service = _service;
        if (service.IsConnected)
        {
            _manager.DialogsManager.Get<SettingsAccountWarningDialog>()!.Show(
                _description.Name, () => service.UpdateService(OnUnbindComplete, SocialOp.Unbind));
        }
    }

    private void OnBindComplete(SocialServiceResponse response) => Notify(
        response, "ui_settings_account_connect_notification", "ui_settings_account_connect_error_notification");

    private void OnUnbindComplete(SocialServiceResponse response) => Notify(
        response, "ui_settings_account_disconnect_notification", "ui_settings_account_disconnect_error_notification");

    private void Notify(SocialServiceResponse response, string success, string failure)
    {
        var isSuccess = response == SocialServiceResponse.Ok;
        if (this.Alive() && Owner.ActiveSelf)
            _notify(isSuccess ? success : failure, isSuccess);
    }
}
