using Murvel.Model.Interface;

namespace Murvel.Client.Interface;

/// <summary>Explains why a button can't be used.</summary>
public interface IButtonTooltipInfoProvider
{
    ITooltipModel? GetTooltipModel();
}
