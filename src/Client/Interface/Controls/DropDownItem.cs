/*
 * Shows one option and passes its index to a callback when its button is clicked. OnCreate
 * connects the button and clears the highlight, while Setup supplies text, index, background and
 * callback. Being selected or deselected switches the highlight.
 */
using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>One row of a list of options.</summary>
public sealed class DropDownItem : ControllerBase, ISelectHandler
{
    [Authored] private Button _button;
    [Authored] private Text _text;
    [Authored] private SceneObject _highlight;

    /// <summary>Marks the present choice.</summary>
    [Authored] private SceneObject _arrows;

    [Authored] private Image _bgEven;
    [Authored] private Image _bgOdd;
    [Authored] private Color _highlightTextColor = Color.White;
    [Authored] private Color _defaultTextColor = Color.White;

    private int _index;
    private Action<int>? _onClick;

    /// <param name="text">Ready to be shown.</param>
    public void Setup(string text, int index, bool isCurrent, Action<int>? onClick)
    {
        _text.SetLocalizedText(text);
        _index = index;
        _onClick += onClick;
        // Two columns of these make a chequered pattern.
        _bgEven.Enabled = index % 4 is 0 or 3;
        // Indexes 0 to 3 give even, odd, odd, even, and 4 starts over; laid out two to a line,
        // each line so begins with the other background than the one above.
        _bgOdd.Enabled = !_bgEven.Enabled;
        _arrows.SetActive(isCurrent);
    }

    public void SetHighlight(bool isHighlighted)
    {
        _highlight.SetActive(isHighlighted);
        _text.Color = isHighlighted ? _highlightTextColor : _defaultTextColor;
    }

    public void OnSelect() => SetHighlight(true);

    public void OnDeselect() => SetHighlight(false);

    protected override void OnCreate()
    {
        // Index and callback are read at the click, not here, so Setup may come later.
        Listen(_button, nameof(Button.Clicked), () => _onClick?.Invoke(_index));
        SetHighlight(false);
    }
}
