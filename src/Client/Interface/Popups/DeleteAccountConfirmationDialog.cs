/*
 * Serves two requests with one window: `Show` stores which one is meant, and `OnShow` picks the
 * text and the button to match. A reset is left to the manager. A deletion is reported to support
 * and sent to the server, and the window closes without waiting for the reply; `OnAnswer` handles
 * that later and is static, so it relies on nothing in the window.
 */
using Murvel.Client.Core;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;
using Murvel.Shared.Factories;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Interface;

/// <summary>Asks whether the progress, or the whole account, is really to go. The answer can be given only after a while.</summary>
[TypeKey<DialogController>("delete_account_confirmation")]
public sealed class DeleteAccountConfirmationDialog : NoticeDialog
{
    [Authored] private Text _dialogContentLabel;
    [Authored] private DelayActivationButton _resetButton;
    [Authored] private DelayActivationButton _deleteButton;
    [Authored] private Button _cancelButton;

    private DeleteAccountDialogState _currentState;

    public void Show(DeleteAccountDialogState state)
    {
        // Has to be set before the window opens, as `OnShow` reads it.
        _currentState = state;
        Show();
    }

    protected override void OnInit()
    {
        Listen(_cancelButton, nameof(Button.Clicked), Hide);
        Listen(_resetButton.Button, nameof(Button.Clicked), OnReset);
        Listen(_deleteButton.Button, nameof(Button.Clicked), OnDelete);
    }

    protected override void OnShow()
    {
        var deletes = _currentState == DeleteAccountDialogState.DeleteAccount;
        _dialogContentLabel.Term = deletes ? "ui_settings_account_delete_text" : "ui_settings_reset_progress_text";
        _resetButton.Owner.SetActive(!deletes);
        _deleteButton.Owner.SetActive(deletes);
        // Both buttons are started here and both are ended in `OnHide`, whichever of them is
        // visible.
        _resetButton.Show();
        _deleteButton.Show();
    }

    protected override void OnHide()
    {
        _resetButton.Hide();
        _deleteButton.Hide();
    }

    private void OnReset() => _manager.ResetProgressAndQuit();

    private void OnDelete()
    {
        // The answer may come when the window is gone.
        var manager = _manager;
        var now = manager.TsNow.Now.AsDateTime().ToStringTechMs();
        // Sent ahead of the request, so support hears of it whatever the server answers.
        manager.SupportManager.SendReport(new("Account Deletion Request", $"{manager.PlayerUid} {now}"));
        manager.RequestManager.RequestPostToJsonServer(
            manager.UserUrls.ServerTraderUrl, CommandType.delete_account, null, (success, reply) => OnAnswer(manager, success, reply), log: false);
        Hide();
    }

    /// <summary>The player learns of it at the next start, or by asking again.</summary>
    private static void OnAnswer(GameManager manager, bool success, RawNode reply)
    {
        // A reply can arrive and still carry an error, so both are checked. Only an accepted
        // request leaves its time in the config, where `DeleteAccountNotificationDialog` looks it
        // up when it is given no time of its own.
        if (!success || reply.ContainsKey("error"))
            manager.Stage.Log.Error(reply.GetString("error", ""));
        else if (manager.UserPersonalConfig is { } config)
            config.DeleteAccountRequestTs = manager.TsNow.Now;
    }
}
