namespace Murvel.Model.Interface;

/// <summary>What a tooltip shows.</summary>
public interface ITooltipModel
{
    /// <summary>Selects the view.</summary>
    string Type { get; }

    /// <summary>A tooltip that a click opened closes when its control loses the selection.</summary>
    bool HideOnDeselect => true;
}
