/*
 * Holds a list row's model, marks the player's own row and the chosen one, and reports a choice. A
 * click and the focus of the keys both end in Choose, which raises OnSelectEvent; the list adapter
 * decides whether that changes anything and calls SetSelectionState back. Init comes before
 * SetModel, since subclasses use Manager while they draw.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Company;

/// <summary>A row that can be chosen, by a click or by the keys.</summary>
public abstract class AbstractClanListItemController<TModel> : ControllerBase, IInstantiableUiElement, ISelectHandler
    where TModel : class
{
    [Authored] private Button _button;

    /// <summary>Behind the player, or the player's own clan.</summary>
    [Authored] private SceneObject _ownBackground;

    [Authored] private SceneObject _selectedFrame;

    public event Action<TModel>? OnSelectEvent;

    [NotAuthored]
    public TModel? Model { get; private set; }

    protected GameManager Manager { get; private set; } = null!;

    protected abstract bool IsOwn { get; }

    public void Init(GameManager manager)
    {
        Manager = manager;
        Listen(_button, nameof(Button.Clicked), Choose);
        OnInit();
    }

    public void SetModel(TModel model, bool isSelected)
    {
        // Comes first, because the subclasses' IsOwn reads Model and would otherwise judge the
        // row's former content.
        Model = model;
        OnModelSet(model);
        _ownBackground.SetActive(IsOwn);
        SetSelectionState(isSelected);
    }

    /// <summary>
    /// Paints the frame and raises no event, so the adapter can call it on the visible rows in the
    /// middle of a choice.
    /// </summary>
    public void SetSelectionState(bool isSelected) => _selectedFrame.SetActive(isSelected);

    public void OnSelect() => Choose();

    public void OnDeselect()
    {
    }

    protected virtual void OnInit()
    {
    }

    protected abstract void OnModelSet(TModel model);

    private void Choose()
    {
        if (Model is not null)
            OnSelectEvent?.Invoke(Model);
    }
}
