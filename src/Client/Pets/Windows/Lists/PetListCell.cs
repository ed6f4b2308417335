using Murvel.Client.Interface;
using Murvel.Model.Interface;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Pets;

/// <summary>Base of pet cells: passes presses, drags and the wish for a tooltip on to the list that the cell belongs to.</summary>
public abstract class PetListCell : HudPart, IInstantiableUiElement, IPetClickableCell, IPetSelectableCell, IPetTooltipCell,
    IPetDragDropSlot, ITooltipInfoProvider, IPointerDownHandler, IPointerUpHandler, ISelectHandler, ISubmitHandler, IDragHandler, IDropHandler
{
    [Authored] private SceneObject _selectionFrame;

    private StatusWidget _statusWidget = null!;
    private PetModel? _shownPet;
    private bool _hidesHunger;
    private bool _isSelected;

    [NotAuthored]
    public PetModel? Model { get; private set; }

    [NotAuthored]
    public ClickPetListWidgetComponent? ClickComponent { get; set; }

    [NotAuthored]
    public PetTooltipPetListWidgetComponent? PetTooltipComponent { get; set; }

    [NotAuthored]
    public IPetDragDropHandler? DragDropHandler { get; set; }

    /// <summary>Out of sight a cell only remembers its pet, so that a long list opens as fast as a short one.</summary>
    [NotAuthored]
    public bool IsInSight
    {
        get;
        set
        {
            field = value;
            if (value && _shownPet != Model)
                ShowPet(Model);
        }
    } = true;

    public virtual void SetModel(PetModel? pet)
    {
        (Model, _hidesHunger) = (pet, false);
        if (IsInSight || _shownPet is not null)
            ShowPet(IsInSight ? pet : null);
    }

    public void Select(bool selected) => _selectionFrame.SetActive(_isSelected = selected);

    public void SetHighlightDragDropTarget(bool active) => _selectionFrame.SetActive(active || _isSelected);

    /// <summary>Until the cell gets its next pet.</summary>
    public void DisableHunger()
    {
        _hidesHunger = true;
        _statusWidget.DisableHunger();
    }

    public Rect GetRectTransform() => (Rect)Transform;

    public ITooltipModel? GetTooltipModel() => PetTooltipComponent?.GetTooltipModel(this);

    // A key sends a press without a hit, and is answered when it submits.
    public virtual void OnPointerDown(PointerEvent pointer)
    {
        if (pointer.Hit is not null)
            ClickComponent?.Click(this);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (pointer is { Hit: not null, Dragged: null })
            ClickComponent?.PointerUp(this, pointer.ClickTime);
    }

    /// <summary>Keys choose a pet by moving onto it.</summary>
    public void OnSelect()
    {
        if (Model is not null && Manager.GamepadManager.GamepadNavigation.IsMoving)
            ClickComponent?.Reach(this);
    }

    public void OnSubmit()
    {
        ClickComponent?.Click(this);
        ClickComponent?.PointerUp(this, Stage.Time.RealNow);
    }

    public void OnBeginDrag(PointerEvent pointer) => DragDropHandler?.OnBeginDragHandler(pointer, this);

    public void OnDrag(PointerEvent pointer) => DragDropHandler?.OnDragHandler(pointer, this);

    public void OnEndDrag(PointerEvent pointer) => DragDropHandler?.OnEndDragHandler(pointer, this);

    public void OnDrop(PointerEvent pointer) => DragDropHandler?.OnDropHandler(pointer, this);

    protected abstract StatusWidget CreateWidget();

    protected virtual void ShowPet(PetModel? pet)
    {
        _statusWidget.SetPetModel(_shownPet = pet);
        if (_hidesHunger)
            _statusWidget.DisableHunger();
    }

    protected override void OnInit() => _statusWidget = CreateWidget();

    protected override void OnDispose() => _statusWidget.Dispose();
}
