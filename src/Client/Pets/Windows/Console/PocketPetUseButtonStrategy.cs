/*
 * Translates the pocket's verdict on a pet into the label, action and blocked reason of the use
 * button. GetState changes nothing: it returns a state whose OnUse calls the helper later, so it
 * can be asked as often as needed, for drawing as well as for checking a move.
 */
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Pets;

namespace Murvel.Client.Pets;

/// <summary>What the console's large button says and does for a pet.</summary>
public sealed class PocketPetUseButtonStrategy(World world, PetConsolePocketPetsHelper helper)
{
    private const string Add = "mur_ui_console_addbattle";
    private const string Remove = "mur_ui_console_removebattle";

    private PetPocketModel Pocket => world.Player.Pets.PetPocket;

    public PocketPetUseState GetState(PetModel? pet) =>
        pet is null ? new(Add, BlockedReason: "ui_pet_choose".ToLocalized()) : StateOf(pet);

    private static string ReasonOf(string term) => BlockedReasons.Join("ui_console_work_unavailable_tooltip_title", term);

    /// <summary>
    /// The arms for a worker depend on their order. With a full pocket a worker is offered a
    /// replacement, even if its species is already there; with room left, the same species blocks
    /// it, and only a new species is added.
    /// </summary>
    private PocketPetUseState StateOf(PetModel pet) => Pocket.CanAddNewToPocket(pet) switch
    {
        AvailableSetToPocketResult.Ok => new(Add, () => helper.AddToEmptySlot(pet)),
        AvailableSetToPocketResult.PocketLimitReached => Replacing(pet),
        AvailableSetToPocketResult.CurrentWorker when Pocket.PocketLimitReached => Replacing(pet),
        AvailableSetToPocketResult.CurrentWorker when !Pocket.CheckSameInPocket(pet.ProtoPetDescription) =>
            new(Add, () => helper.AddToEmptySlot(pet)),
        AvailableSetToPocketResult.CurrentWorker or AvailableSetToPocketResult.DuplicatedProtoPet =>
            new(Add, BlockedReason: ReasonOf("ui_pocket_slot_same_murvel_species_error")),
        AvailableSetToPocketResult.AlreadyInPocket => new(Remove, () => helper.RemoveFromSlot(pet), IsRed: true),
        AvailableSetToPocketResult.CanyonChallengeActive =>
            new(pet.InPocket ? Remove : Add, BlockedReason: ReasonOf("ui_murvel_storage_lock_arena")),
        _ => new(pet.InPocket ? Remove : Add, BlockedReason: ReasonOf("ui_console_work_unavailable_tooltip_description")),
    };

    /// <summary>
    /// The pet that has to leave is looked up when the action runs, not when the button is drawn,
    /// so a change of the pocket in between is taken into account.
    /// </summary>
    private PocketPetUseState Replacing(PetModel pet) => new(Add, () => helper.ReplaceInSlotPocket(pet, Pocket.GetLeaving(pet)));
}

/// <param name="Term">Of the button's label.</param>
/// <param name="OnUse">Null while it is blocked.</param>
/// <param name="IsRed">It takes the pet out.</param>
/// <param name="BlockedReason">Ready to be shown; none while it can be used.</param>
public readonly record struct PocketPetUseState(string Term, Action? OnUse = null, bool IsRed = false, string? BlockedReason = null);
