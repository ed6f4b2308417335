using Murvel.Client.Support;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>Tells how long an account that is to be deleted still lives.</summary>
[TypeKey<DialogController>("delete_account_notification")]
public sealed class DeleteAccountNotificationDialog : NoticeDialog
{
    private const int SecondsInDay = 86_400;
    private const int TimeToDeleteAccount = 30 * SecondsInDay;

    [Authored] private Text _description;
    [Authored] private Button _supportButton;

    private double _requestTs;
    private Action? _onHide;

    /// <param name="requestTs">When the player asked for it, by the server's clock; 0 for what the server knows.</param>
    public void Show(double requestTs, Action? onHide)
    {
        (_requestTs, _onHide) = (requestTs, onHide);
        Show();
    }

    protected override void OnInit() => Listen(_supportButton, nameof(Button.Clicked), OnSupportClick);

    protected override void OnShow()
    {
        if (_requestTs == 0)
            _requestTs = _manager.UserPersonalConfig?.DeleteAccountRequestTs ?? 0;
        var seconds = (int)Math.Max(0, _requestTs + TimeToDeleteAccount - _manager.TsNow.Now);
        _description.SetLocalizedText("ui_settings_account_delete_zendesk_text".ToLocalized(seconds / SecondsInDay));
    }

    protected override void OnHide()
    {
        _requestTs = 0;
        var onHide = _onHide;
        _onHide = null;
        onHide?.Invoke();
    }

    /// <summary>There is nothing to confirm.</summary>
    protected override void OnConfirmButtonClick() => Hide();

    private void OnSupportClick()
    {
        Hide();
        _manager.DialogsManager.Get<BugReportDialog>()?.CreateReport();
    }
}
