using Murvel.Model.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Base of the tooltips that are a grid of cells.</summary>
public abstract class CellsTooltipView<TModel> : TooltipView<TModel> where TModel : ITooltipModel
{
    [Authored] private SceneObject _itemsRoot;
    [Authored] private TooltipItemCell _itemTemplate;

    protected InstantiableUiList<TooltipItemCell> Items => field ??= new(_itemTemplate, _itemsRoot, Manager);
}
