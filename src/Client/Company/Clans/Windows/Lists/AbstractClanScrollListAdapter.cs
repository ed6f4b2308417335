using Murvel.Client.Interface;
using Murvel.Platform.Templates;

namespace Murvel.Client.Company;

/// <summary>A list of which always one row is chosen. Whoever is chosen stays so when the list is filled anew.</summary>
public abstract class AbstractClanScrollListAdapter<TRow, TModel> : ViewList<TRow>
    where TRow : AbstractClanListItemController<TModel>
    where TModel : class
{
    /// <summary>The list was filled, or the player chose another row; without rows there is none.</summary>
    public event Action<TModel?>? OnSelectEvent;

    [NotAuthored]
    public TModel? SelectedModel { get; private set; }

    [NotAuthored]
    public IReadOnlyList<TModel> Models { get; private set; } = [];

    public void SetModels(IReadOnlyList<TModel> models)
    {
        Models = models;
        SelectedModel = models.FirstOrDefault(model => SelectedModel is { } before && IsSame(model, before)) ?? models.FirstOrDefault(CanSelect);
        ResetItems(models.Count, keepPosition: true);
        OnSelectEvent?.Invoke(SelectedModel);
    }

    /// <summary>Shows what has changed in a row.</summary>
    public void Redraw(Func<TModel, bool> isChanged)
    {
        foreach (var holder in VisibleHolders.Where(holder => isChanged(Models[holder.ItemIndex])))
            UpdateViewsHolder(holder);
    }

    protected virtual bool CanSelect(TModel model) => true;

    protected abstract bool IsSame(TModel model, TModel other);

    protected override ItemViewsHolder<TRow> CreateViewsHolder(int itemIndex)
    {
        var holder = base.CreateViewsHolder(itemIndex);
        holder.Item.OnSelectEvent += Select;
        return holder;
    }

    protected override void UpdateViewsHolder(ItemViewsHolder<TRow> holder)
    {
        var model = Models[holder.ItemIndex];
        holder.Item.SetModel(model, model == SelectedModel);
    }

    private void Select(TModel model)
    {
        if (model == SelectedModel || !CanSelect(model))
            return;

        SelectedModel = model;
        foreach (var holder in VisibleHolders)
            holder.Item.SetSelectionState(holder.Item.Model == model);
        OnSelectEvent?.Invoke(model);
    }
}
