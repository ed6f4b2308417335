/*
 * Draws one pocket slot from three independent inputs: its pet, whether it is locked and whether
 * it is broken. Each setter stores its value and calls Refresh, which derives the lock, overlay,
 * background and health colour from all three, so the setters may come in any order. OnInit must
 * run before SetModel, because it creates the status widget that SetModel fills and OnDispose
 * releases.
 */
namespace Murvel.Client.Hud.Pocket;

/// <summary>A slot of the pocket as a cell of the pet windows.</summary>
public sealed class PocketPetInventoryView : HudPart, IInstantiableUiElement
{
    [Authored] private PetRoundView _view;
    [Authored] private SceneObject _currentPetCheckMark;
    [Authored] private SceneObject _selectionFrame;
    [Authored] private Image _iconLock;
    [Authored] private SceneObject _lockedOverlay;
    [Authored] private SceneObject _bgBroken;
    [Authored] private Color _defaultHealthColor;
    [Authored] private Color _unavailableHealthColor;

    private StatusWidget _statusWidget = null!;

    // Awaits PetListWidget: implement its cell interfaces, and pass clicks, tooltips and drags on to its components.

    [NotAuthored]
    public PetModel? Model { get; private set; }

    [NotAuthored]
    public bool IsLocked { get; private set; }

    [NotAuthored]
    public bool IsBroken { get; private set; }

    /// <summary>
    /// Null empties the slot; its lock and broken state stay as they were.
    /// </summary>
    public void SetModel(PetModel? pet)
    {
        Model = pet;
        _statusWidget.SetPetModel(pet);
        _view.ShowRarity(pet);
        Refresh();
    }

    public void Select(bool selected) => _selectionFrame.SetActive(selected);

    /// <summary>
    /// Shares the selection frame with Select, so whichever was called last decides whether the
    /// frame shows.
    /// </summary>
    public void SetHighlightDragDropTarget(bool active) => Select(active);

    public void SetLocked(bool locked)
    {
        IsLocked = locked;
        Refresh();
    }

    public void SetBroken(bool broken)
    {
        IsBroken = broken;
        Refresh();
    }

    protected override void OnInit() =>
        _statusWidget = _view.CreateWidget(Manager, "inventory_panel").AddCurrentPetCheckMark(_currentPetCheckMark);

    protected override void OnDispose() => _statusWidget.Dispose();

    private void Refresh()
    {
        _iconLock.Owner.SetActive(IsLocked);
        // The lock of an empty slot is faint, while over a pet it is opaque and comes with the
        // overlay.
        _iconLock.SetAlpha(Model is null ? 0.3f : 1);
        _lockedOverlay.SetActive(IsLocked && Model is not null);
        _bgBroken.SetActive(IsBroken);
        // Without a pet the health colour is left alone; SetModel refreshes again once there is
        // one.
        if (Model is not null)
            _view.HealthIndicator.Color = IsLocked || IsBroken ? _unavailableHealthColor : _defaultHealthColor;
    }
}
