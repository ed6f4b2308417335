using Murvel.Model.Interface;

namespace Murvel.Client.Interface;

/// <summary>A tooltip view of one class of model.</summary>
public abstract class TooltipView<TModel> : AbstractTooltipController where TModel : ITooltipModel
{
    protected sealed override void OnBuildTooltip(ITooltipModel model, bool dontCapsHeader)
    {
        if (model is TModel own)
            Build(own);
    }

    protected abstract void Build(TModel model);
}
