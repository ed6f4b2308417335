using Murvel.Client.Core;
using Murvel.Client.Pets;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The card of a pet that was just caught; a click shows it in the console.</summary>
public sealed class CatchPetNotificationController : BattleHudPart, IMainUiLazyView
{
    [Authored] private Button _button;
    [Authored] private Image _icon;
    [Authored] private BackRaritySpriteController _bgRarity;
    [Authored] private Text _name;
    [Authored] private Image _rating;
    [Authored] private SceneObject _shinyFrame;

    /// <summary>Why the pet doesn't come along.</summary>
    [Authored] private Text _waits;

    private StatusWidget _statusWidget = null!;
    private PetModel? _petModel;

    public void SetModel(PetModel pet)
    {
        _statusWidget.SetPetModel(_petModel = pet);
        _shinyFrame.SetActive(pet.CharacterModel.Customization.IsShiny);
        _waits.Owner.SetActive(!pet.InPocket);
        _waits.SetLocalizedText(GetReasonToWait(pet));
    }

    protected override void OnInit()
    {
        _statusWidget = new StatusWidget(Manager, "", 3).AddPetIcon(_icon).AddPetRarity(_bgRarity).AddPetName(_name).AddPetRating(_rating, forCard: false);
        Listen(_button, nameof(Button.Clicked), OnClick);
        Listen(Player.Pets.PetPocket, nameof(PetPocketModel.PocketChanged), (PetModel _) => _waits.Owner.SetActive(_petModel is { InPocket: false }));
    }

    protected override void OnDispose() => _statusWidget.Dispose();

    private string GetReasonToWait(PetModel pet)
    {
        var pocket = Player.Pets.PetPocket;
        var result = pocket.CanAddNewToPocket(pet);
        if (result is AvailableSetToPocketResult.PocketLimitReached or AvailableSetToPocketResult.DuplicatedProtoPet
            && pocket.GetLeaving(pet) is { } leaving && GetPower(leaving) < GetPower(pet))
            return "ui_pet_caught_stronger".ToLocalized(leaving.Name);

        return result switch
        {
            AvailableSetToPocketResult.PocketLimitReached when pocket.Pocket is [var companion] =>
                "ui_pet_caught_one_place".ToLocalized(companion.Name),
            AvailableSetToPocketResult.PocketLimitReached => "ui_pet_caught_no_place".ToLocalized(),
            AvailableSetToPocketResult.DuplicatedProtoPet => "ui_pocket_slot_same_murvel_species_error".ToLocalized(),
            _ => "ui_pet_caught_waits".ToLocalized(),
        };
    }

    private static float GetPower(PetModel pet) => pet.CharacterModel.Stats.Strength.Amount;

    private void OnClick()
    {
        Manager.DialogsManager.ShowFullscreenDialog(new StatsDialogContext(PetConsoleDialog.Id));
        Manager.DialogsManager.Find<PetConsoleDialog>()?.SelectPet(_petModel);
    }
}
