/*
 * Takes a line from an input field and hands it to the character's SpeechModel when confirmed.
 * Submitting the field takes the same path as the confirm button, while the cancel button only
 * plays a click and hides the window. Each showing starts with an empty, active field.
 */
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>Lets the player write a line that the character says aloud.</summary>
[TypeKey<DialogController>("speech")]
public sealed class SpeechDialogController : ModalDialogController
{
    [Authored] private Button _cancelButton;
    [Authored] private InputField _inputText;

    public override void SelectDefaultControl() => _inputText.Select();

    protected override void OnInit()
    {
        // Filters each added character by what CorrectChar makes of it for the regular font.
        _inputText.Validator = (_, _, added) => TextHelper.CorrectChar(Stage.Ui.Fonts.Regular, added);
        Listen(_cancelButton, nameof(Button.Clicked), OnCloseClick);
        Listen(_inputText, nameof(InputField.Submitted), (string _) => CallConfirmButtonClick());
    }

    protected override void OnShow()
    {
        _inputText.Value = "";
        _inputText.ActivateInputField();
    }

    protected override void OnHide()
    {
    }

    protected override void OnConfirmButtonClick()
    {
        // An empty line isn't said, but confirming still goes on to the base handler.
        if (_inputText.Value.Length > 0)
            _manager.Player?.Character.SpeechModel.SayWithBroadcast(_inputText.Value);
        base.OnConfirmButtonClick();
    }

    private void OnCloseClick()
    {
        _manager.SoundManager.PlayClickSound();
        Hide();
    }
}
