namespace Murvel.Model.Interface;

/// <summary>A control that has a tooltip.</summary>
public interface ITooltipInfoProvider
{
    /// <summary>Null while there is nothing to tell.</summary>
    ITooltipModel? GetTooltipModel();
}
