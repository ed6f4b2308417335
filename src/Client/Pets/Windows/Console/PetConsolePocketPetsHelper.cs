/*
 * Carries out the moves that the console's button and drags ask for. Moves that cost something go
 * through Ask, whose confirmation leads to Change; harmless ones call Change directly. Change
 * wraps the model call with the analytics mark, the sound and the new selection.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Pets;

namespace Murvel.Client.Pets;

/// <summary>Moves pets into the pocket and out of it, asking first where that takes another's place or a worker from its work.</summary>
public sealed class PetConsolePocketPetsHelper(GameManager manager, PetListWidget list)
{
    private PetsSystem Pets => manager.RunningPlayer.Pets;

    private PetPocketModel Pocket => Pets.PetPocket;

    public void AddToEmptySlot(PetModel pet)
    {
        // A worker is asked about first, and only if Pets.IsHome holds; elsewhere the call does
        // nothing.
        if (!pet.IsWorker)
            Change(pet, () => Pocket.TryAddNewToPocket(pet));
        else if (Pets.Pets.IsHome)
            Ask("mur_ui_console_removeworker_warn_title", "mur_ui_console_removeworker_warn_text", pet, null, () =>
                Pocket.TryAddNewToPocket(pet));
    }

    public void RemoveFromSlot(PetModel pet) => Change(pet, () => Pocket.TryRemoveFromPocket(pet));

    public void ReplaceInSlotPocket(PetModel pet, PetModel? pocketPetInSlot)
    {
        if (pocketPetInSlot is not { } leaving)
            return;

        // Two pets of the pocket trade slots at once, without a question and without passing
        // Change.
        if (pet.InPocket)
            Pocket.Replace(pet, leaving);
        else if (Pocket.CanTakeSlot(pet, leaving))
            Ask("mur_ui_console_replace_title", GetQuestion(pet, leaving), pet, leaving, () => Pocket.TryTakeSlot(pet, leaving));
    }

    /// <summary>
    /// The order matters: a worker that comes in decides the question, whoever leaves. Only then
    /// does it count whether the leaving pet is the current one.
    /// </summary>
    private static string GetQuestion(PetModel pet, PetModel leaving) =>
        pet.IsWorker ? "mur_ui_console_replace_worker"
        : leaving.IsCurrentPet ? "mur_ui_console_replace_to_petvault_active"
        : "mur_ui_console_replace_to_petvault_worker";

    /// <param name="textTerm">Names the one who comes, and the one who goes.</param>
    private void Ask(string titleTerm, string textTerm, PetModel pet, PetModel? leaving, Action change) =>
        manager.DialogsManager.Get<ShowMessageNotifyDialog>()?.ShowLocalizedConfirmCancel(
            titleTerm.ToLocalized(), textTerm.ToLocalized(pet.Name, leaving?.Name ?? ""), () => Change(pet, change));

    private void Change(PetModel pet, Action change)
    {
        var context = pet.GetAnalyticsMurvelStatusContext();
        // The mark must be set before the change and cleared after it, so that only what happens
        // in between is attributed to the console.
        context.UpdateViaField("console");
        change();
        context.UpdateViaField("");
        manager.SoundManager.PlaySound(UiSounds.PetReplace);
        list.ForceSelect(pet);
    }
}
