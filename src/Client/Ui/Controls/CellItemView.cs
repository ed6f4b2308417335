/*
 * Shows an item's sprite in a cell, enabled or tinted as disabled, with an amount and backgrounds
 * that a cell may lack. Init begins with Reset, which also blanks the amount, so an amount has to
 * be set after Init, not before.
 */
using Murvel.Client.Assets;
using Murvel.Client.Core;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Ui.Controls;

/// <summary>A cell with the picture of an item and how many there are.</summary>
public sealed class CellItemView : ControllerBase
{
    [Authored] private Image _icon;
    [Authored] private Text? _amount;
    [Authored] private Image? _background;
    [Authored] private Image? _disabledBackground;
    [Authored] private Color _disabledTint = Color.White;

    public void Init(string spriteId, bool isEnabled)
    {
        Reset();
        _icon.Enabled = true;
        _icon.Sprite = Stage.Assets.GetSprite(spriteId);
        _icon.Color = isEnabled ? Color.White : _disabledTint;
        SetBackground(isEnabled);
        // Reset leaves the owner's active state alone, so an empty cell stays on the screen if it
        // was there.
        Owner.SetActive(true);
    }

    /// <summary>An empty cell.</summary>
    public void Reset()
    {
        _icon.Enabled = false;
        SetFormattedAmount("");
        SetBackground(isEnabled: false);
    }

    /// <summary>0 shows no number.</summary>
    public void SetAmount(int amount) => SetFormattedAmount(amount == 0 ? "" : amount.ToStringLookup());

    public void SetFormattedAmount(string amount)
    {
        if (_amount is not null)
            _amount.Value = amount;
    }

    /// <summary>
    /// Of the two backgrounds one is on exactly when the other is off.
    /// </summary>
    private void SetBackground(bool isEnabled)
    {
        if (_background is not null)
            _background.Enabled = isEnabled;
        if (_disabledBackground is not null)
            _disabledBackground.Enabled = !isEnabled;
    }
}
