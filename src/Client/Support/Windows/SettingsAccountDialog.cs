using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;
using Murvel.Shared.Network;

namespace Murvel.Client.Support;

/// <summary>The accounts that the progress can be linked to, and the way to delete it.</summary>
[TypeKey<DialogController>("settings_account_dialog")]
public sealed class SettingsAccountDialog : ModalDialogController
{
    [Authored] private SettingsAccountPanel _panelPrefab;
    [Authored] private SceneObject _panelsRoot;
    [Authored] private SceneObject _noPanels;
    [Authored] private Button _deleteAccountButton;
    [Authored] private ToastNotify _notify;

    private InstantiableUiList<SettingsAccountPanel> _panels = null!;

    public override void SelectDefaultControl()
    {
        if (_panels.FirstOrDefault() is { Owner.ActiveSelf: true } first)
            Stage.Ui.SelectFirst(first.Owner);
        else
            base.SelectDefaultControl();
    }

    protected override void OnInit()
    {
        _panels = new(_panelPrefab, _panelsRoot, _manager);
        Listen(_deleteAccountButton, nameof(Button.Clicked), OnDeleteAccountButtonClick);
    }

    protected override void OnDispose() => _panels.Dispose();

    protected override void OnShow()
    {
        TypeSocial[] types = [.. _manager.SocialServices.AvailableSocialTypes];
        _panels.Fill(types, (panel, type) => panel.Show(type, _notify.Show));
        _noPanels.SetActive(types.Length == 0);
        _deleteAccountButton.Owner.SetActive(StoreConfig.ConfiguredSocialType is TypeSocial.GameCenter or TypeSocial.GPGS);
    }

    protected override void OnHide() => _panels.DisableAll();

    private void OnDeleteAccountButtonClick()
    {
        Hide();
        if (_manager.UserPersonalConfig is { DeleteAccountRequestTs: > 0 })
            _manager.DialogsManager.Get<DeleteAccountNotificationDialog>()!.Show(requestTs: 0, onHide: null);
        else
            _manager.DialogsManager.Get<DeleteAccountConfirmationDialog>()!.Show(DeleteAccountDialogState.DeleteAccount);
    }
}
