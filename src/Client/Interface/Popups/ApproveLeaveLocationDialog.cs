/*
 * Puts the quest's name into a warning and keeps the caller's action until the player decides.
 * Confirming runs the action; cancelling only hides the window, and hiding drops the action, so an
 * old one can't run at a later confirmation.
 */
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>Asks whether to leave although a quest would fail. The world waits for the answer.</summary>
[TypeKey<DialogController>("approve_leave_location")]
public sealed class ApproveLeaveLocationDialog : ModalDialogController
{
    [Authored] private Text _textLocalize;
    [Authored] private Button _cancelButton;

    private Action? _onOkClick;

    protected override bool Pauses => true;

    public void Show(string questHeaderTerm, Action? onOkClick)
    {
        _textLocalize.SetLocalizedText("ui_window_fail_quest_if_location_change_body".ToLocalized(questHeaderTerm.ToLocalized()));
        _onOkClick = onOkClick;
        Show();
    }

    protected override void OnInit() => Listen(_cancelButton, nameof(Button.Clicked), Hide);

    protected override void OnShow()
    {
    }

    protected override void OnHide() => _onOkClick = null;

    protected override void OnConfirmButtonClick()
    {
        // Copied first, because `OnHide` clears the field when the window closes. The action runs
        // after the base handling.
        var onOkClick = _onOkClick;
        base.OnConfirmButtonClick();
        onOkClick?.Invoke();
    }
}
