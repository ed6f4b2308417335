/*
 * Shows, hides and colours a badge with a text. SetCount goes through SetState and that through
 * SetVisible, which switches the whole object, so hiding the badge hides its icon and text
 * together.
 */
using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

public enum NotifyIconState
{
    None,
    Green,
    Red,
}

/// <summary>A badge on a button: something there is new, or wrong.</summary>
public class NotifyIconController : ControllerBase
{
    [Authored] private Image _icon;
    [Authored] private Text _text;
    [Authored] private Color _greenColor;
    [Authored] private Color _redColor;

    public void SetState(NotifyIconState state)
    {
        SetVisible(state != NotifyIconState.None);
        // None takes the green colour too, which isn't seen because the object is already off.
        _icon.Color = state == NotifyIconState.Red ? _redColor : _greenColor;
    }

    public void SetVisible(bool isVisible) => Owner.SetActive(isVisible);

    public void SetText(string text) => _text.Value = text;

    /// <summary>Good news by their number; 0 hides it.</summary>
    public void SetCount(int count)
    {
        // A negative count hides the badge just as 0 does.
        SetState(count > 0 ? NotifyIconState.Green : NotifyIconState.None);
        _text.SetNumber(count);
    }
}
