/*
 * Brings the saved pets back in two stages. The constructor has ValidatePetsData repair or drop
 * saved entries before any model exists; Init then builds a model for each remaining entry,
 * completes the statistics and restores the companion. RegisterPet and Unsubscribe are a pair,
 * used for new and removed pets as well.
 */
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Pets;

public sealed partial class PetsModel
{
    /// <summary>
    /// Goes through the player's pet system and codex, so both must exist by now. It may run only
    /// once: registering an id a second time throws.
    /// </summary>
    public void Init()
    {
        foreach ((string id, var data) in _data.OwnedPets)
        {
            // The lookup relies on ValidatePetsData, which has removed entries with an unknown
            // prototype.
            var pet = RegisterPet(id, data, _world.References.ProtoPets[data.ProtoPetId]);
            if (GetPetStatistics(pet.SkinDescription) is not { } statistics)
                CountNewPet(pet, fromIncubator: false);
            else if (statistics.Shiny == 0)
                statistics.Shiny = pet.CharacterModel.Customization.Shiny;
            Codex.RegisterPetRankMaxStatistics(pet);
        }

        UpdatePetsLists();
        RestoreCurrentPet();
    }

    private void ValidatePetsData()
    {
        // Zero means that no group has been drawn. The result is saved, so the player keeps the
        // same gender weights.
        if (_data.GenderGroup == 0)
            _data.GenderGroup = _world.Randoms.EngineRange(1, 3);

        // The loop runs over a copy, since it removes entries from the collection.
        foreach ((string id, var pet) in _data.OwnedPets.ToList())
        {
            if (!_world.References.ProtoPets.ContainsKey(pet.ProtoPetId ?? "")
                || !_world.References.PetsSkins.TryGetValue(pet.PetSkinId ?? "", out var skin))
            {
                GameLog.Info($"Pet not found in json, removing from data: {id}");
                _data.OwnedPets.Remove(id);
                // Otherwise RestoreCurrentPet would search for a pet that is gone and log an
                // error.
                if (_data.CurrentPetId == id)
                    _data.CurrentPetId = null;
                continue;
            }

            var character = pet.CharacterData ??= new CharacterData();
            // Pets are loaded alive with at least 1 health: 0.4 becomes 1, while a pet marked dead
            // with 30 keeps its 30.
            if (character.IsDead || character.Stats.Health.Amount < 1)
            {
                character.IsDead = false;
                character.DeathTs = 0;
                character.Stats.Health.Amount = Math.Max(1, character.Stats.Health.Amount);
            }

            if (string.IsNullOrEmpty(pet.PetName.Value))
                pet.PetName.Value = _petCreationArgsBuilder.GetPetLocalizedName(skin, isPremium: false);
        }
    }

    private void RestoreCurrentPet()
    {
        if (string.IsNullOrEmpty(_data.CurrentPetId))
            return;

        if (!TryGetPetByPetInstanceId(_data.CurrentPetId, out var pet) || !pet.InPocket)
        {
            // The pet is null only if the id was not found, which tells the two cases apart.
            GameLog.Error(pet is null
                ? $"Current pet not exists in all pet, removing: {_data.CurrentPetId}"
                : $"Current pet not in pocket, removing from data: {pet.PetInstanceId}");
            _data.CurrentPetId = null;
            return;
        }

        // The saved Spawned flag survives this call: no pet is out yet, so the despawn inside is
        // skipped and doesn't clear the flag before it is read.
        SetCurrentPet(pet);
        if (_data.Spawned)
            TrySpawnCurrentPet(true);
    }

    /// <summary>
    /// Neither saves the data nor refreshes the lists; both are up to the caller.
    /// </summary>
    private PetModel RegisterPet(string instanceId, PetData data, ProtoPetDescription protoPet)
    {
        var pet = new PetModel(instanceId, data, protoPet, _world);
        pet.LevelChanged += OnPetLevelChanged;
        pet.PocketChanged += System.PetPocket.CallPocketChanged;
        pet.FavoriteChanged += OnPetFavoriteChanged;
        pet.IsNewChanged += OnPetIsNewChanged;
        pet.HungerChanged += OnPetConditionChanged;
        pet.HealthChanged += OnPetConditionChanged;
        pet.OnPetHit += OnPetHit;
        AllPets.Add(pet);
        _pets.Add(instanceId, pet);
        return pet;
    }

    /// <summary>
    /// Has to mirror the subscriptions in RegisterPet, or a removed pet would go on calling into
    /// the collection.
    /// </summary>
    private void Unsubscribe(PetModel pet)
    {
        pet.LevelChanged -= OnPetLevelChanged;
        pet.PocketChanged -= System.PetPocket.CallPocketChanged;
        pet.FavoriteChanged -= OnPetFavoriteChanged;
        pet.IsNewChanged -= OnPetIsNewChanged;
        pet.HungerChanged -= OnPetConditionChanged;
        pet.HealthChanged -= OnPetConditionChanged;
        pet.OnPetHit -= OnPetHit;
    }

    private void OnPetFavoriteChanged(PetModel pet) => PetFavoriteChanged?.Invoke(pet);

    private void OnPetIsNewChanged(PetModel pet) => PetIsNewChanged?.Invoke(pet);
}
