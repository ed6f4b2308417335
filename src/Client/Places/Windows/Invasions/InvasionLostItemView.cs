/*
 * Shows one stolen stack as an icon and an amount, both replaced by each Setup; the icon is null
 * when the stack's id isn't found.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>A stack that the attackers have carried off.</summary>
public sealed class InvasionLostItemView : ControllerBase, IInstantiableUiElement
{
    [Authored] private Image _icon;
    [Authored] private Text _amount;

    public void Setup(string? icon, int amount)
    {
        _icon.ShowSprite(icon);
        _amount.SetNumber(amount);
    }
}
