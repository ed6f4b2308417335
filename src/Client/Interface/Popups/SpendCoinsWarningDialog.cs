/*
 * Shows a header, a message, a price and two buttons, and calls back once the window has closed.
 * Show sets all parts at once; a caller may also use the setters and then the plain Show. The
 * setters have to come first, because OnShow reads the stored price and OnHide clears the price
 * and both callbacks.
 */
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;
using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>Asks before gold is spent.</summary>
[TypeKey<DialogController>("spend_coins_warning")]
public sealed class SpendCoinsWarningDialog : ModalDialogController
{
    [Authored] private Button _cancelButton;
    [Authored] private Text _headerText;
    [Authored] private Text _messageText;
    [Authored] private SceneObject _priceRoot;
    [Authored] private Text _priceAmountText;
    [Authored] private Text _firstButtonLocalize;
    [Authored] private Text _secondButtonLocalize;

    private Action? _onConfirm;
    private Action? _onCancel;
    private int _priceAmount;

    /// <param name="header">Ready, as the message is.</param>
    public void Show(string header, string message, int priceAmount, Action? onConfirm, Action? onCancel = null)
    {
        SetLocalizedText(header, message);
        SetPrice(priceAmount);
        SetFirstButton("ui_confirm_button", onConfirm);
        SetSecondButton("ui_cancel_button", onCancel);
        Show();
    }

    public void SetLocalizedText(string header, string message)
    {
        _headerText.SetLocalizedText(header);
        _messageText.SetLocalizedText(message);
    }

    /// <summary>Counts for the next showing only.</summary>
    public void SetPrice(int priceAmount) => _priceAmount = priceAmount;

    /// <summary>
    /// Replaces an earlier callback rather than adding to it, as SetSecondButton does too.
    /// </summary>
    public void SetFirstButton(string term, Action? onConfirm) => (_firstButtonLocalize.Term, _onConfirm) = (term, onConfirm);

    public void SetSecondButton(string term, Action? onCancel) => (_secondButtonLocalize.Term, _onCancel) = (term, onCancel);

    protected override void OnInit() => Listen(_cancelButton, nameof(Button.Clicked), OnCloseButton);

    protected override void OnShow()
    {
        // A price of 250 shows the price row; 0 or less hides it.
        _priceRoot.SetActive(_priceAmount > 0);
        _priceAmountText.Value = _priceAmount.ToStringLookup();
    }

    /// <summary>
    /// Without this reset, a later showing that sets no price or callback would inherit those of
    /// the last one.
    /// </summary>
    protected override void OnHide() => (_onConfirm, _onCancel, _priceAmount) = (null, null, 0);

    protected override void OnConfirmButtonClick()
    {
        // Copied first, since closing runs OnHide, which clears the field. Calling it last lets
        // the callback open this window again with new callbacks.
        var onConfirm = _onConfirm;
        base.OnConfirmButtonClick();
        onConfirm?.Invoke();
    }

    /// <summary>The cross cancels, too.</summary>
    protected override void OnNativeReturn() => OnCloseButton();

    private void OnCloseButton()
    {
        // The same order as for confirming: copy, hide, then call.
        var onCancel = _onCancel;
        Hide();
        onCancel?.Invoke();
    }
}
