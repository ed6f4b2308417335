using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Pets;

namespace Murvel.Client.Pets;

/// <summary>Moves pets into the pocket and out of it, asking first where that takes a worker from its work.</summary>
public sealed class PetConsolePocketPetsHelper(GameManager manager, PetListWidget list)
{
    private PetsSystem Pets => manager.RunningPlayer.Pets;

    private PetPocketModel Pocket => Pets.PetPocket;

    public void AddToEmptySlot(PetModel pet)
    {
        if (!pet.IsWorker)
            Change(pet, () => Pocket.TryTakeAlong(pet));
        else if (Pets.Pets.IsHome)
            Ask("mur_ui_console_removeworker_warn_title", "mur_ui_console_removeworker_warn_text", pet, null, () =>
                Pocket.TryTakeAlong(pet));
    }

    public void RemoveFromSlot(PetModel pet) => Change(pet, () => Pocket.TryRemoveFromPocket(pet));

    public void ReplaceInSlotPocket(PetModel pet, PetModel? pocketPetInSlot)
    {
        if (pocketPetInSlot is not { } leaving || (pet.IsWorker && !Pets.Pets.IsHome))
            return;

        if (pet.InPocket)
            Pocket.Replace(pet, leaving);
        else if (pet.IsWorker)
            Ask("mur_ui_console_replace_title", "mur_ui_console_replace_worker", pet, leaving, () => Pocket.TryTakeSlot(pet, leaving));
        else
            Swap(pet, leaving);
    }

    /// <summary>Another swap undoes it, so nobody is asked.</summary>
    private void Swap(PetModel pet, PetModel leaving)
    {
        var term = leaving.IsCurrentPet ? "mur_ui_console_replace_to_petvault_active" : "mur_ui_console_replace_to_petvault_worker";
        Change(pet, () => Pocket.TryTakeSlot(pet, leaving));
        manager.UiManager.NotifyManager.ShowGood(term.ToLocalized(pet.Name, leaving.Name), new(manager.Stage.Input.MousePosition, 0));
    }

    /// <param name="textTerm">Names the one who comes, and the one who goes.</param>
    private void Ask(string titleTerm, string textTerm, PetModel pet, PetModel? leaving, Action change) =>
        manager.DialogsManager.Get<ShowMessageNotifyDialog>()?.ShowLocalizedConfirmCancel(
            titleTerm.ToLocalized(), textTerm.ToLocalized(pet.Name, leaving?.Name ?? ""), () => Change(pet, change));

    private void Change(PetModel pet, Action change)
    {
        var context = pet.GetAnalyticsMurvelStatusContext();
        context.UpdateViaField("console");
        change();
        context.UpdateViaField("");
        manager.SoundManager.PlaySound(UiSounds.PetReplace);
        list.ForceSelect(pet);
    }
}
