/*
 * Adds lock, broken and rarity looks to a pet list cell. The pet, the lock and the broken state
 * arrive through separate setters in any order, and each ends in Refresh, which derives the
 * visuals from the three together.
 */
using Murvel.Client.Pets;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>A slot of the pocket as a cell of the pet windows.</summary>
public sealed class PocketPetInventoryView : PetListCell, IPocketPetCell, IPetLockableCell, IPetBreakableCell
{
    [Authored] private PetRoundView _view;
    [Authored] private SceneObject _currentPetCheckMark;
    [Authored] private Image _iconLock;
    [Authored] private SceneObject _lockedOverlay;
    [Authored] private SceneObject _bgBroken;
    [Authored] private Color _defaultHealthColor;
    [Authored] private Color _unavailableHealthColor;

    [NotAuthored]
    public bool IsLocked { get; private set; }

    [NotAuthored]
    public bool IsBroken { get; private set; }

    public override void SetModel(PetModel? pet)
    {
        // Has to run before Refresh, which reads Model.
        base.SetModel(pet);
        _view.ShowRarity(pet);
        Refresh();
    }

    public void SetLocked(bool isLocked)
    {
        IsLocked = isLocked;
        Refresh();
    }

    public void SetBroken(bool isBroken)
    {
        IsBroken = isBroken;
        Refresh();
    }

    protected override StatusWidget CreateWidget() =>
        _view.CreateWidget(Manager, "inventory_panel").AddCurrentPetCheckMark(_currentPetCheckMark);

    private void Refresh()
    {
        _iconLock.Owner.SetActive(IsLocked);
        // An empty locked slot shows a faint lock without the overlay; with a pet the lock is
        // opaque and the overlay is on.
        _iconLock.SetAlpha(Model is null ? 0.3f : 1);
        _lockedOverlay.SetActive(IsLocked && Model is not null);
        _bgBroken.SetActive(IsBroken);
        // Either state is enough for the unavailable colour; an empty slot leaves the ring's
        // colour as it was.
        if (Model is not null)
            _view.HealthIndicator.Color = IsLocked || IsBroken ? _unavailableHealthColor : _defaultHealthColor;
    }
}
