/*
 * Shows the pet, counts down if needed and removes it on confirmation. Callers use Show with a
 * pet, which OnShow and the confirm handler read from _pet; OnHide clears it and stops the
 * countdown, so neither carries over to the next showing.
 */
using System.Collections;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Pets;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;
using Murvel.Shared.Factories;

namespace Murvel.Client.Pets;

/// <summary>Lets a pet go for good. For one that the player cares about, the button wakes only after a countdown.</summary>
[TypeKey<DialogController>("pet_enclosure_leave")]
public sealed class PetEnclosureLeaveDialog : ModalDialogController
{
    private const int SecondsCountToRemove = 3;

    [Authored] private Text _title;
    [Authored] private Image _icon;
    [Authored] private Text _murvelText;
    [Authored] private Text _warning;
    [Authored] private Text _confirmButtonText;

    private PetModel? _pet;

    public void Show(PetModel pet)
    {
        // The pet is set before the dialog opens because OnShow reads it and fills in nothing
        // without one.
        _pet = pet;
        Show();
    }

    protected override void OnInit() { }

    protected override void OnShow()
    {
        if (_pet is not { } pet)
            return;

        var views = _manager.RunningWorld.References.PetsCommonViews;
        (_title.Term, _warning.Term) = (views.LeaveDialogTitle, views.LeaveDialogWarning);
        _icon.SetSprite(pet.SkinDescription.GetIcon(pet.CharacterModel.Customization.IsShiny));
        _murvelText.SetLocalizedText($"{pet.Name} {"ui_workbench_lvl".ToLocalized(pet.Level)}");
        // Zero seconds skips the loop, so the button is ready at once.
        Run(CountDown(pet.CanRemoveWithoutConfirmation() ? 0 : SecondsCountToRemove));
    }

    protected override void OnHide()
    {
        StopAll();
        _pet = null;
    }

    protected override void OnNativeReturn() => OnBackgroundButtonClick();

    protected override void OnConfirmButtonClick()
    {
        if (_pet is not { } pet)
        {
            Stage.Log.Error("PetEnclosureLeaveDialog: OnConfirmButtonClick pet is null");
            return;
        }

        // The same context goes to RemovePet with this dialog as its via field, which is emptied
        // once the pet is removed and unregistered.
        var context = pet.GetAnalyticsMurvelStatusContext().UpdateDropFields().UpdateViaField("enclosure_leave_dialog");
        _manager.RunningPlayer.Pets.RemovePet(pet, context);
        _manager.RunningPlayer.Pets.UnregisterOwnedPet(pet);
        context.UpdateViaField("");
        base.OnConfirmButtonClick();
    }

    private IEnumerator CountDown(int seconds)
    {
        // The button is switched off before the first wait. From 3, its label reads 3, 2 and 1 for
        // a second each, then gets its normal text as the button wakes.
        _confirmButton?.Interactable = false;
        for (; seconds > 0; seconds--)
        {
            _confirmButtonText.SetLocalizedText(seconds.ToStringLookup());
            yield return Wait.Seconds(1);
        }
        _confirmButtonText.Term = "ui_remove_pet_let_go";
        _confirmButton?.Interactable = true;
    }
}
