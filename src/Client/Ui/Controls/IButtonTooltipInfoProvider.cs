namespace Murvel.Client.Ui.Controls;

/// <summary>Explains why a button can't be used.</summary>
public interface IButtonTooltipInfoProvider
{
    ITooltipModel? GetTooltipModel();
}
