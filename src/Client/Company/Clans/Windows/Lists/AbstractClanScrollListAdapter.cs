/*
 * Keeps the models of the rows and the chosen one, and makes the visible rows agree with it.
 * SetModels replaces the models, picks a choice and announces it; a click or key in a row comes in
 * through Select, which announces only a real change. Subclasses bar rows through CanSelect and
 * carry a choice over to new models through StaysSelected. Otherwise models are compared by
 * reference, since TModel is only known to be a class.
 */
using Murvel.Client.Interface;
using Murvel.Platform.Templates;

namespace Murvel.Client.Company;

/// <summary>A list of which always one row is chosen: the first, whenever it is filled anew.</summary>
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
        var before = SelectedModel;
        (Models, SelectedModel) = (models, null);
        // Rows drawn during the reset find no choice yet; their frame comes with Refresh below.
        // The position is kept only if the former choice has a counterpart among the new models.
        ResetItems(models.Count, keepPosition: before is not null && models.Any(model => StaysSelected(model, before)));
        var inSight = VisibleHolders.Select(static holder => holder.Item.Model).OfType<TModel>();
        // Tried in order: the counterpart in sight, the first selectable row in sight, the first
        // selectable of all, else null. With a caption, A and B in sight and B chosen before, B
        // stays if StaysSelected matches it; otherwise A is taken, if CanSelect bars the caption.
        SelectedModel = (before is null ? null : inSight.FirstOrDefault(model => StaysSelected(model, before)))
            ?? inSight.FirstOrDefault(CanSelect) ?? models.FirstOrDefault(CanSelect);
        Refresh();
        // Raised on each fill, even for the same choice or for null, so listeners also learn of an
        // emptied list.
        OnSelectEvent?.Invoke(SelectedModel);
        BringToView(SelectedModel);
    }

    public void Focus() => Stage.Ui.Select(VisibleHolders.FirstOrDefault(holder => holder.Item.Model == SelectedModel)?.Root.Owner);

    /// <summary>Shows what has changed in a row.</summary>
    public void Redraw(Func<TModel, bool> isChanged)
    {
        foreach (var holder in VisibleHolders.Where(holder => isChanged(Models[holder.ItemIndex])))
            UpdateViewsHolder(holder);
    }

    protected virtual bool CanSelect(TModel model) => true;

    /// <summary>Whether a row that is in sight is chosen because that one was.</summary>
    protected virtual bool StaysSelected(TModel model, TModel before) => false;

    protected override ItemViewsHolder<TRow> CreateViewsHolder(int itemIndex)
    {
        var holder = base.CreateViewsHolder(itemIndex);
        // Subscribed once, when the holder is made: the row passes the Model it has at that
        // moment, so a later SetModel needs no new subscription.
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
        BringToView(model);
    }

    private void BringToView(TModel? model)
    {
        if (VisibleHolders.FirstOrDefault(holder => holder.Item.Model == model) is { } chosen)
            BringToViewCurrentGamepadSelection(chosen.ItemIndex);
    }
}
