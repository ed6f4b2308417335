using Murvel.Client.Core;
using Murvel.Model.Interface;

namespace Murvel.Client.Interface;

/// <summary>The view of one row of a tooltip.</summary>
public abstract class TooltipPropertyController : ControllerBase
{
    /// <summary>The <see cref="ITooltipProperty.Type"/> that it shows.</summary>
    public abstract string PropertyType { get; }

    public abstract void Setup(ITooltipProperty property);
}
