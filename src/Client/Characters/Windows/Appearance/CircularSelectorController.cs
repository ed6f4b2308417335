/*
 * Keeps a chosen index among a count of options and shows it as a number, with a mark and a colour
 * for the default one. Init wires the arrows and the stepper to Step, while Setup supplies the
 * options and the starting choice. Both Setup and Step end in Select, but only Step raises
 * OnSelected, so setting up doesn't pass for a player's choice.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Characters;

/// <summary>Numbered options between two arrows, which go round.</summary>
public sealed class CircularSelectorController : ControllerBase
{
    [Authored] private Button _leftButton;
    [Authored] private Button _rightButton;
    [Authored] private Text _label;
    [Authored] private Image _checkBox;
    [Authored] private Color _defaultValueColor;
    [Authored] private Color _changedValueColor;

    private string _optionId = "";
    private int _count;
    private int _defaultIndex;

    /// <summary>The player has chosen another.</summary>
    public event Action? OnSelected;

    /// <summary>-1 without options.</summary>
    [NotAuthored] public int Index { get; private set; }

    public void Init()
    {
        Listen(_leftButton, nameof(Button.Clicked), () => Step(-1));
        Listen(_rightButton, nameof(Button.Clicked), () => Step(1));
        Listen(Get<Stepper>(), nameof(Stepper.Stepped), Step);
    }

    /// <param name="optionId">A term with a place for the option's number.</param>
    /// <param name="defaultIndex">The option that has a mark; -1 for none.</param>
    public void Setup(string optionId, int count, int index, int defaultIndex)
    {
        (_optionId, _count, _defaultIndex) = (optionId, count, defaultIndex);
        // The upper limit is applied last, so no options give -1: index 0 with count 0 becomes
        // min(0, -1). With 5 options, index 9 becomes 4.
        Select(Math.Min(Math.Max(index, 0), count - 1));
    }

    public void SetInteractable(bool value) => _leftButton.Interactable = _rightButton.Interactable = Get<Stepper>()!.Interactable = value;

    private void Select(int index)
    {
        Index = index;
        _label.SetLocalizedText(_optionId.ToLocalized(index + 1));
        _checkBox.Owner.SetActive(index == _defaultIndex);
        _label.Color = _checkBox.Color = index == _defaultIndex ? _defaultValueColor : _changedValueColor;
    }

    private void Step(int by)
    {
        // Without options the modulo below would divide by zero.
        if (_count == 0)
            return;
        // Adding the count keeps a step back from going negative: with 4 options, index 0 and step
        // -1, (0 - 1 + 4) % 4 gives 3.
        Select((Index + by + _count) % _count);
        OnSelected?.Invoke();
    }
}
