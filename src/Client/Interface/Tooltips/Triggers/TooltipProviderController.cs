using Murvel.Client.Core;
using Murvel.Model.Interface;

namespace Murvel.Client.Interface;

/// <summary>A tooltip that a window hands to a control: a fixed one, or one that is made when it is asked for.</summary>
public sealed class TooltipProviderController : ControllerBase, ITooltipInfoProvider
{
    private ITooltipInfoProvider? _tooltipInfoProvider;
    private Func<ITooltipModel?>? _funcTooltipModel;
    private ITooltipModel? _tooltipModel;

    public void Setup(ITooltipInfoProvider? provider) => _tooltipInfoProvider = provider;

    public void Setup(Func<ITooltipModel?>? build) => _funcTooltipModel = build;

    public void Setup(ITooltipModel? model) => _tooltipModel = model;

    public ITooltipModel? GetTooltipModel() => _tooltipModel ?? _tooltipInfoProvider?.GetTooltipModel() ?? _funcTooltipModel?.Invoke();
}
