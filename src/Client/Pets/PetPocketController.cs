/*
 * Keeps the views of the pocket's pets in step with the model while a battle location runs.
 * SpawnInitialCharacters creates the views, and the pocket's event later adds or dismisses them
 * one by one. A swap of the spawned pet takes two events: ReturnSpawnedPet stashes the pet that is
 * still set, then TryTakePocketPet brings out the new one. Stashing and taking undo each other, so
 * a change to one usually needs its counterpart in the other.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Pets;

namespace Murvel.Client.Pets;

/// <summary>
/// Gives each pet in the pocket a view. The one that is out defends the player; the others are parked, hidden and immortal.
/// </summary>
public sealed class PetPocketController : BattleBehaviour
{
    private readonly PetSatelliteController _petSatelliteController;

    public PetPocketController(BattleController battle) : base(battle)
    {
        _petSatelliteController = new PetSatelliteController(Manager, previewUi3d: false);
        _petSatelliteController.SetSatellitePlacer(battle.PlayerCharacter.Transform);
        Listen(Pets, nameof(Pets.SpawnedPetChanged), TryTakePocketPet);
        // The handler reads Pets.SpawnedPet, so it depends on this event being raised while the
        // old pet is still set.
        Listen(Pets, nameof(Pets.PreSpawnedPetChanged), ReturnSpawnedPet);
        Listen(Pocket, nameof(Pocket.PocketChanged), UpdatePocketPet);
    }

    private PetsModel Pets => Player.Pets.Pets;

    private PetPocketModel Pocket => Player.Pets.PetPocket;

    public void SpawnInitialCharacters()
    {
        foreach (var pet in Pocket.AllPets)
            UpdatePocketPet(pet);
        // This comes after the loop because it needs the pet's view, and gives up without one.
        TryTakePocketPet();
    }

    public void LeaveLocation()
    {
        foreach (var pet in Pocket.Pocket)
            Dismiss(pet.CharacterModel);
    }

    public override void Dispose()
    {
        base.Dispose();
        _petSatelliteController.Dispose();
    }

    /// <summary>
    /// A pet outside the pocket loses its pocket immortality, worker or not. One in the pocket that
    /// already has a view is left as it is, so repeated events don't add a second.
    /// </summary>
    private void UpdatePocketPet(PetModel pet)
    {
        if (!pet.InPocket)
        {
            // A worker's view is not the pocket's to remove.
            if (!Player.Pets.PetWorkers.WorkersList.Contains(pet))
                Dismiss(pet.CharacterModel);
            pet.CharacterModel.Immortal.SetImmortalPetPocket(false);
        }
        else if (!Battle.TryGetCharacterController(pet.CharacterModel, out _))
        {
            var view = Battle.AddCharacterView(pet.CharacterModel);
            // Stashing comes first, so that the view is already parked and immortal when it enters
            // the battle.
            StashPocketPet(view);
            Battle.PlaceCharacterViewToBattle(view);
        }
    }

    private void Dismiss(CharacterModel pet)
    {
        pet.Immortal.SetImmortalPetPocket(false);
        Battle.CharacterLeaveBattle(pet);
    }

    private void TryTakePocketPet()
    {
        if (!Pets.CanTakePetToCurrentLocation() || Pets.SpawnedPet is not { } pet
            || !Battle.TryGetCharacterController(pet.CharacterModel, out var view))
            return;
        TakePocketPet(view);
        Pocket.SpawnCharacterCompleted();
    }

    private void ReturnSpawnedPet()
    {
        if (Pets.SpawnedPet is { } pet && Battle.TryGetCharacterController(pet.CharacterModel, out var view))
            StashPocketPet(view);
    }

    private void StashPocketPet(GameCharacterController view)
    {
        var pet = view.Model;
        PlayerModel.Taming.RemoveDefender(pet);
        pet.Immortal.SetImmortalPetPocket(true);
        pet.Worker?.SetEnabledForMasterMind(false);
        view.Park();
        pet.SetPosition(Vector3.Zero);
    }

    private void TakePocketPet(GameCharacterController view)
    {
        var pet = view.Model;
        pet.SetPosition(Battle.PetController.GetSpawnPosNear(rand: false, PlayerModel.Position, PlayerModel.Rotation));
        // Only the turn around Y is copied, so the pet stays upright.
        pet.SetRotation(new Vector3(0, PlayerModel.Rotation.Y, 0));
        pet.Immortal.SetImmortalPetPocket(false);
        PlayerModel.Taming.AddDefender(pet, skipWisdomCost: true);
        view.Unpark();
        Player.Replay.AssaultRecorder?.WriteCharacterSpawn(pet);
    }
}
