/*
 * Shows the account's id in a message, copies it on request and closes the app on confirmation.
 * Clicks on the background and the native return do nothing, so neither gets the player past the
 * window.
 */
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>Tells a player that the account is closed. There is no way on but out.</summary>
[TypeKey<DialogController>("ban")]
public sealed class BanDialog : NoticeDialog
{
    [Authored] private Text _description;
    [Authored] private Button _textButton;
    [Authored] private AlphaAnimation _copiedNotification;

    private string _uid = "";

    public void Show(string uid)
    {
        // Stored before the window opens, because `OnShow` builds the text from it.
        _uid = uid;
        Show();
    }

    /// <summary>
    /// The id is copied from the field, not from the text on the label, which holds the whole
    /// message.
    /// </summary>
    protected override void OnInit() => Listen(_textButton, nameof(Button.Clicked), OnCopyUid);

    protected override void OnShow() => _description.SetLocalizedText("ui_user_banned_dialog_text".ToLocalized(_uid));

    protected override void OnConfirmButtonClick()
    {
        _manager.CloseApp();
        base.OnConfirmButtonClick();
    }

    protected override void OnBackgroundButtonClick()
    {
    }

    protected override void OnNativeReturn()
    {
    }

    private void OnCopyUid()
    {
        Stage.Input.Clipboard = _uid;
        _copiedNotification.Play();
    }
}
