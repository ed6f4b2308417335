/*
 * Fills a card through a status widget that is built in OnInit around the card's own images and
 * texts. SetModel then gives the widget its pet and keeps the same pet for the click.
 */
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

    /// <summary>
    /// Null until OnInit, so SetModel must come after it.
    /// </summary>
    private StatusWidget _statusWidget = null!;
    private PetModel? _petModel;

    public void SetModel(PetModel pet)
    {
        _statusWidget.SetPetModel(_petModel = pet);
        _shinyFrame.SetActive(pet.CharacterModel.Customization.IsShiny);
    }

    protected override void OnInit()
    {
        _statusWidget = new StatusWidget(Manager, "", 4).AddPetIcon(_icon).AddPetRarity(_bgRarity).AddPetName(_name).AddPetRating(_rating, forCard: false);
        Listen(_button, nameof(Button.Clicked), OnClick);
    }

    protected override void OnDispose() => _statusWidget.Dispose();

    private void OnClick()
    {
        // The dialog has to be shown first, since the next line looks it up to select the pet. If
        // it isn't found, the selection is skipped.
        Manager.DialogsManager.ShowFullscreenDialog(new StatsDialogContext(PetConsoleDialog.Id));
        Manager.DialogsManager.Find<PetConsoleDialog>()?.SelectPet(_petModel);
    }
}
