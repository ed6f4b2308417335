/*
 * Shows current and maximum fullness as two numbers and tints the digits, slash, icon and ground
 * in one colour.
 */
using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>A bar with digits that tells how full a worker is.</summary>
public sealed class PetHungerStatController : ControllerBase
{
    [Authored] private Image _bar;
    [Authored] private Text _current;
    [Authored] private Text _max;
    [Authored] private Image _icon;
    [Authored] private Text _slash;
    [Authored] private Image _background;

    public Image Bar => _bar;

    public void SetVisible(bool isVisible) => Owner.SetActive(isVisible);

    /// <summary>
    /// The bar is neither filled nor coloured here; the caller does that through Bar. The other
    /// parts keep their own alpha.
    /// </summary>
    public void Show(int current, int max, Color color)
    {
        _current.SetNumber(current);
        _max.SetNumber(max);
        foreach (var part in (ReadOnlySpan<Graphic>)[_icon, _current, _slash, _max, _background])
            part.SetColorWithSaveAlpha(color);
    }
}
