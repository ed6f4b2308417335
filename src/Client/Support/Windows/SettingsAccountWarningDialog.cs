/*
 * Asks the player to confirm before an account is disconnected, and runs the caller's callback
 * only on confirmation. Show stores the callback and fills the header before opening the dialog.
 * OnHide drops the callback, so cancelling runs nothing.
 */
using Murvel.Client.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Support;

/// <summary>Asks whether the tie to an account is really to be cut.</summary>
[TypeKey<DialogController>("settings_account_warning_dialog")]
public sealed class SettingsAccountWarningDialog : ModalDialogController
{
    private const string HeaderTerm = "ui_settings_account_disconnect_warning_header";

    [Authored] private Button _cancelButton;
    [Authored] private Text _header;

    private Action? _onConfirm;

    /// <param name="socialNameId">The term of the account's kind.</param>
    public void Show(string socialNameId, Action? onConfirm)
    {
        _onConfirm = onConfirm;
        _header.SetLocalizedText(HeaderTerm.ToLocalized(socialNameId.ToLocalized()));
        Show();
    }

    protected override void OnInit() => Listen(_cancelButton, nameof(Button.Clicked), Hide);

    protected override void OnShow()
    {
    }

    protected override void OnHide() => _onConfirm = null;

    protected override void OnConfirmButtonClick()
    {
        // Copied before the base call, because a hide during that call would run OnHide and null
        // the field.
        var onConfirm = _onConfirm;
        base.OnConfirmButtonClick();
        onConfirm?.Invoke();
    }
}
