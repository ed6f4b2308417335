/*
 * Shows an optional header, a text and one of two buttons that differ in look but run the same
 * action. OnInit connects both buttons once, and each Build only swaps the action and the texts.
 */
using Murvel.Client.Items;
using Murvel.Model.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>A text with one button.</summary>
public sealed class TooltipWithButtonController : TooltipView<TooltipWithButtonModel>
{
    [Authored] private Text _header;
    [Authored] private Text _text;
    [Authored] private Text _defaultButtonText;
    [Authored] private Text _greenButtonText;

    // They act when pressed: by the time of a click the tooltip has closed, since its control lost the selection.
    [Authored] private PressHandler _defaultButtonHandler;
    [Authored] private PressHandler _greenButtonHandler;

    /// <summary>
    /// The action of the model built last; when null, a press does nothing.
    /// </summary>
    private Action? _onButtonClick;

    public override bool Interactable => true;

    protected override void OnInit()
    {
        // The lambda reads the field at the press. Passing the delegate itself would bind the null
        // that it holds during OnInit.
        Listen(_defaultButtonHandler, nameof(PressHandler.OnPressed), () => _onButtonClick?.Invoke());
        Listen(_greenButtonHandler, nameof(PressHandler.OnPressed), () => _onButtonClick?.Invoke());
    }

    protected override void Build(TooltipWithButtonModel model)
    {
        _onButtonClick = model.OnButtonClick;
        _header.Owner.SetActive(model.HeaderId.Length > 0);
        _header.SetTerm(model.HeaderId);
        _text.SetTerm(model.TextId);
        // Exactly one of the two buttons is active, depending on UseGreenButton.
        _defaultButtonHandler.Owner.SetActive(!model.UseGreenButton);
        _greenButtonHandler.Owner.SetActive(model.UseGreenButton);
        // Both captions are set, so whichever button is visible has the right one.
        _defaultButtonText.SetTerm(model.ButtonTextId);
        _greenButtonText.SetTerm(model.ButtonTextId);
    }
}
