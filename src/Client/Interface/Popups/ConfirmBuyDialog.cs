/*
 * Shows a question and an amount, and treats cancel and the native return as a click on the
 * background. `SetText` only fills the labels; opening the window is a separate call.
 */
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>A question with a price in donuts.</summary>
[TypeKey<DialogController>("confirm_buy")]
public class ConfirmBuyDialog : ModalDialogController
{
    [Authored] private Text _questionLabel;
    [Authored] private Text _amountLabel;
    [Authored] private Button _cancelButton;

    /// <param name="text">Ready to be shown, as the amount is.</param>
    public void SetText(string text, string amount)
    {
        _questionLabel.SetLocalizedText(text);
        _amountLabel.Value = amount;
    }

    protected override void OnInit() => Listen(_cancelButton, nameof(Button.Clicked), () =>
    {
        _manager.SoundManager.PlayClickSound();
        CallBackgroundButtonClick();
    });

    protected override void OnShow()
    {
    }

    protected override void OnHide()
    {
    }

    /// <summary>
    /// Goes through the virtual method, so a subclass that overrides the background click, as
    /// `ConfirmResetDialog` does to report a refusal, also covers this way out.
    /// </summary>
    protected override void OnNativeReturn() => OnBackgroundButtonClick();
}
