/*
 * Holds the parts of one pet list in the order they were added and leads them through Init, any
 * number of Show and Hide, then Dispose. Operations reach the parts by Broadcast, and the parts
 * use the same way to reach each other. When a source of pets is shown it publishes its pets; the
 * view then prepares cells, subscribes them to all the parts and fills them. Hide and Dispose go
 * from the last part to the first.
 */
using Murvel.Client.Core;
using Murvel.Model.Pets;

namespace Murvel.Client.Pets;

/// <summary>
/// A list of pets. A window composes it of one view of cells, one source of pets and any behaviours, initialises it once, and
/// shows, hides and disposes it with itself.
/// </summary>
public sealed partial class PetListWidget
{
    private readonly List<PetListWidgetComponent> _widgetModels = [];
    private bool _isInited;
    private bool _isShown;

    public SelectionPetListWidgetComponent? Selection { get; private set; }

    public PetModel? Selected => Selection?.Selected;

    /// <summary>Rather than several, or none.</summary>
    internal bool SelectsOne => Selection is not null && !Has<MultiSelectionPetListWidgetComponent>();

    public PetListWidget Init(GameManager manager)
    {
        if (_isInited)
            throw new InvalidOperationException("Do not call Init() twice");

        // Must come before the broadcast, so that the handler it adds is initialised too, and
        // before _isInited is set, since Add throws after that.
        ResolveDragDropAndScroll();
        Broadcast(component => component.Init(manager));
        _isInited = true;
        return this;
    }

    public void Dispose()
    {
        if (!_isInited)
            throw new InvalidOperationException("Call Init() before Dispose()");

        for (var i = _widgetModels.Count - 1; i >= 0; i--)
            _widgetModels[i].Dispose();
        // With no parts left and _isInited lowered, the widget could be composed and initialised
        // anew.
        _widgetModels.Clear();
        _isInited = false;
    }

    public void Show()
    {
        // A second Show first ends the subscriptions and cells of the one before; on a hidden list
        // this does nothing.
        Hide();
        _isShown = true;
        Broadcast(static component => component.Show());
    }

    public void Hide()
    {
        // Backwards, so that parts added after the view still have their cells when they clean up;
        // the view's own Hide unsubscribes them.
        for (var i = _widgetModels.Count - 1; i >= 0 && _isShown; i--)
            _widgetModels[i].Hide();
        _isShown = false;
    }

    public void Select(PetModel? petModel)
    {
        // Without a selection part Selected is null, so null is dropped here and any pet is passed
        // on.
        if (petModel != Selected)
            ForceSelect(petModel);
    }

    /// <summary>The callback of the selection isn't raised.</summary>
    public void SelectSilent(PetModel? petModel)
    {
        if (petModel != Selected)
            Broadcast(component => component.SelectSilent(petModel));
    }

    public void ForceSelect(PetModel? petModel) => Broadcast(component => component.Select(petModel));

    /// <param name="sortType">One of <see cref="PetListSortExtensions.SortTypes"/>.</param>
    public void Sort(string sortType) => Broadcast(component => component.Sort(sortType));

    public void SetTutorialHighlight(PetTutorialHighlightContext context) =>
        Broadcast(component => component.SetTutorialHighlight(context));

    public void RefreshRecycleHighlights(IReadOnlyCollection<PetModel> petModels) =>
        Broadcast(component => component.RefreshRecycleHighlights(petModels));

    internal void Broadcast(Action<PetListWidgetComponent> operation)
    {
        // Count is read at each step, so a part appended during the broadcast is reached as well,
        // where a foreach would throw.
        for (var i = 0; i < _widgetModels.Count; i++)
            operation(_widgetModels[i]);
    }

    private void ResolveDragDropAndScroll()
    {
        // One handler serves the whole list: drags only, scrolling only, or the combined one when
        // both are there. With neither, none is added.
        var (drags, scrolls) = (Has<DragDropPetListComponent>(), Has<ScrollRectPetListComponent>());
        if (drags || scrolls)
            Add(!scrolls ? new DragDropHandler() : !drags ? new ScrollHandler() : new DragDropWithScrollHandler(this));
    }

    private bool Has<T>() => _widgetModels.Exists(static component => component is T);

    private PetListWidget Add(PetListWidgetComponent component)
    {
        RequireOpen();
        return Append(component);
    }

    private void RequireOpen()
    {
        if (_isInited)
            throw new InvalidOperationException("Can't add widget after Init()");
    }

    private PetListWidget Append(PetListWidgetComponent component)
    {
        // Doesn't check _isInited, which lets AddTwoWaySyncSelectionTo extend a list that is
        // initialised already.
        component.Widget = this;
        _widgetModels.Add(component);
        return this;
    }
}
