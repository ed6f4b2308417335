using Murvel.Client.Interface;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Pets;

/// <summary>A bed in a house, with the worker who sleeps there.</summary>
public sealed class PetConsoleWorkerCell : PetListCell, IPetLockableCell, IPointerClickHandler
{
    [Authored] private SceneObject _lockBg;
    [Authored] private SceneObject _contentRoot;
    [Authored] private Image _icon;
    [Authored] private PetRarityView _petRarity;
    [Authored] private Image _taskIcon;
    [Authored] private StatusIconView _statusIconView;
    [Authored] private Text _petName;
    [Authored] private Image _elementIcon;
    [Authored] private Image _elementBg;
    [Authored] private SceneObject _rankStarsRoot;
    [Authored] private MurvelRankStarView _rankStarPrefab;

    public bool IsLocked => _lockBg.ActiveSelf;

    public override void SetModel(PetModel? pet)
    {
        base.SetModel(pet);
        _contentRoot.SetActive(pet is not null);
    }

    public void SetLocked(bool isLocked) => _lockBg.SetActive(isLocked);

    // Unlike in the vault, a press that becomes a scroll chooses nobody.
    public override void OnPointerDown(PointerEvent pointer) { }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (pointer.Dragged is null)
            ClickComponent?.Click(this);
    }

    protected override StatusWidget CreateWidget() => new StatusWidget(Manager, "console", 8)
        .AddPetStatus(_statusIconView)
        .AddPetIcon(_icon)
        .AddCharacterWorkStatus(_taskIcon.Owner, _taskIcon, isMarker: false)
        .AddPetRarity(_petRarity)
        .AddPetName(_petName, _petName.Owner)
        .AddElementView(_elementIcon, _elementBg)
        .AddPetRank(_rankStarsRoot, _rankStarPrefab);
}
