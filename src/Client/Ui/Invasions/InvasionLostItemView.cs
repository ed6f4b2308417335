namespace Murvel.Client.Ui.Invasions;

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
