/*
 * Draws the pet that PocketPetGroupHudController hands it through UpdateState and turns clicks
 * into spawning or calling back. OnClick checks whether a press may act at all, and Toggle then
 * changes the pocket model, sets the mark at once and notifies the player. A null pet empties the
 * button and hides it.
 */
using Murvel.Client.Items;
using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>One pet of the pocket: a press lets it out, or calls it back.</summary>
public sealed class PocketPetHudButtonController : BattleHudPart, ITooltipInfoProvider
{
    [Authored] private PetRoundView _view;
    [Authored] private Button _button;

    /// <summary>Shown while the pet is out.</summary>
    [Authored] private SceneObject _activeMark;
    [Authored] private Image _elementIcon;
    [Authored] private Image _fightClassIcon;

    private StatusWidget _statusWidget = null!;
    private PetModel? _petModel;

    public void UpdateState(PetModel? petModel)
    {
        _petModel = petModel;
        SetWanted(petModel is not null);
        _statusWidget.SetPetModel(petModel);
        _view.ShowRarity(petModel);
        SetButtonState(petModel is { IsSpawnedPet: true });
        _elementIcon.ShowSprite(petModel?.AvatarDescription.Element?.IconRhombus);
        _fightClassIcon.ShowSprite(petModel?.AvatarDescription.FightClass?.Sprite);
    }

    /// <param name="active">Its pet is out.</param>
    public void SetButtonState(bool active) => _activeMark.SetActive(active);

    /// <summary>Every button tells of the pet that is led, whichever it shows itself.</summary>
    public ITooltipModel? GetTooltipModel() =>
        IsInited && Player.Pets.Pets.CurrentPet is { IsWounded: true } ? new MurvelStatusTooltipModel(null, "ui_stats_murvel_status_wounded") : null;

    protected override void OnInit()
    {
        _statusWidget = _view.CreateWidget(Manager, "hud");
        Listen(_button, nameof(Button.Clicked), OnClick);
        // Starts empty and hidden; the widget has to exist first, as UpdateState passes the pet to
        // it.
        UpdateState(null);
    }

    protected override void OnDispose() => _statusWidget.Dispose();

    private void OnClick()
    {
        var pets = Player.Pets;
        // An empty slot, a hero action that blocks the interface or a pocket effect still running
        // drops the press without a message.
        if (_petModel is not { } pet || Hero.Actions.Peek().BlockUi || pets.PetPocket.FxInProcess)
            return;
        if (pet.CanSpawn())
            Toggle(pet, pets);
        else if (pet.IsWounded)
            BattleUi.ShowHudNotify("ui_stats_murvel_status_wounded".ToLocalized(), BattleUiNotifyHudType.Fail);
        // Reached by every press that passed the first check, even when the pet could not come
        // out.
        InterruptHero();
    }

    private void Toggle(PetModel pet, PetsSystem pets)
    {
        // SpawnPet takes no argument, so the pet of this button has to be made current first.
        pets.Pets.SetCurrentPet(pet);
        // Whichever pet is out at this point is called back, and the same press releases none.
        if (pets.Pets.SpawnedPet is not null)
        {
            pets.PetPocket.DespawnPet();
            SetButtonState(false);
            BattleUi.ShowHudNotify("ui_notify_murvel_pocket_returned".ToLocalized(), BattleUiNotifyHudType.Info);
            return;
        }
        pets.PetPocket.SpawnPet();
        SetButtonState(true);
        BattleUi.ShowHudNotify("ui_notify_murvel_pocket_released".ToLocalized(), BattleUiNotifyHudType.Info);
        // The alert follows the release and does not prevent it.
        if (Hero.EquipCells.TryGetBrokenStackWithPetStat(out _))
            BattleUi.ShowHudNotify("ui_hud_murvel_equipment_broken_alert".ToLocalized(), BattleUiNotifyHudType.Fail);
    }
}
