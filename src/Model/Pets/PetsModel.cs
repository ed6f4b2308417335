/*
 * Keeps each pet in a list by arrival and in a dictionary by instance id, alongside its saved
 * data. RegisterPet fills the list and the dictionary, RemovePet takes the pet out of all three,
 * and UpdatePetsLists then rebuilds the sorted list and the pocket's slots. The constructor only
 * checks saved data; the models appear with Init, which has to run before pets can be looked up.
 * Statistics are kept by skin and outlive the pets they count.
 */
using System.Diagnostics.CodeAnalysis;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Support;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Pets;

/// <summary>The player's collection of pets, the companion among them, and the food in their feeder.</summary>
public sealed partial class PetsModel
{
    private const int EnclosureWithFeeder = 5;
    /// <summary>
    /// High enough that IsEnclosureOverloaded practically stays false without a feeder.
    /// </summary>
    private const int EnclosureWithoutFeeder = 9999;

    /// <summary>Pets count down from here, so that no other object has the id of one.</summary>
    private const int FirstInstanceId = -11;

    private readonly Dictionary<string, PetModel> _pets = [];
    private readonly PetsData _data;
    private readonly World _world;
    private readonly PetCreationArgsBuilder _petCreationArgsBuilder;
    private readonly KarmicDiceModel _genderDice;

    public PetsModel(PetsData data, PetCreationArgsBuilder builder, World world)
    {
        _data = data;
        _world = world;
        _petCreationArgsBuilder = builder;
        _genderDice = new KarmicDiceModel(data.GenderKarmicDice);
        // Comes last because it uses the world and the builder. It works on saved data alone,
        // since no models exist yet.
        ValidatePetsData();
    }

    public event Action? FoodAmountAdded;
    public event Action<PetModel>? PetRemoved;
    public event Action? PetListChanged;
    public event Action<PetModel>? PetFavoriteChanged;
    public event Action<PetModel>? PetIsNewChanged;
    public event Action? Sorted;

    public PetsCommonDescription Description => _world.References.PetsCommon;

    /// <summary>In the order in which they were loaded or created.</summary>
    public List<PetModel> AllPets { get; } = [];

    /// <summary>In the order that the player has chosen.</summary>
    public List<PetModel> AllPetsList { get; set; } = [];

    public string? LastSortType => _data.LastSortType;
    public bool SortedAscending => _data.SortedAscending;
    public int MaxTotalSlots => Description.InitialTotalSlots;

    /// <summary>Catching and hatching ask first; a gift or a purchase is taken even then, so that it is not lost.</summary>
    public bool IsVaultFull => AllPets.Count >= GetMaxPetCellsCount();

    /// <summary>
    /// Goes straight to the saved amount. The setter raises no event and sets no lower limit;
    /// AddPetFood does both.
    /// </summary>
    public double FoodAmount
    {
        get => _data.PetFoodAmount;
        set => _data.PetFoodAmount = value;
    }

    public bool FeederIsEmpty => FoodAmount <= 0;
    public bool IsEnclosureOverloaded => AllPetsList.Count > GetMaxPetsInEnclosure();
    public bool IsHome => _world.GlobalMapMovement.IsNearHomeLocation;

    /// <summary>
    /// Looked up at each use and not in the constructor, so the player's pet system is needed only
    /// from Init on.
    /// </summary>
    private PetsSystem System => _world.Player.Pets;
    private CodexBookPetsModel Codex => _world.Player.Codex.Pets;

    /// <summary>
    /// A null id is replaced because a dictionary throws on a null key.
    /// </summary>
    public bool TryGetPetByPetInstanceId(string? id, [NotNullWhen(true)] out PetModel? pet) => _pets.TryGetValue(id ?? "", out pet);

    /// <summary>
    /// If several pets share the preset, the one that arrived first is returned.
    /// </summary>
    public PetModel? GetPetByPresetId(string presetId) => AllPets.Find(pet => pet.PetPresetId == presetId);

    /// <summary>
    /// The index is read and then raised, so ids run -11, -12, -13 and on; an index of 4 gives -15.
    /// Removing a pet doesn't lower it, so its id is not given out again.
    /// </summary>
    public string GeneratePetInstanceId() => (FirstInstanceId - _data.Index++).ToStringLookup();

    /// <summary>
    /// Starts from the number of ids given out, so pets that have since been removed still count.
    /// </summary>
    public int GetPetCounter() => _data.Index - _data.EvolvedCounter;

    public int GetMaxPetCellsCount() => System.PetVault.GetBoughtSlotsCount() + _world.NexusTree.PetCellsCount;

    public PetStats? GetPetStatistics(PetSkinDescription? skin) => skin is null ? null : _data.Stats.GetValueOrDefault(skin.Id);

    /// <summary>
    /// Stays true after the pet is gone, because removal doesn't lower Total.
    /// </summary>
    public bool CheckCaught(PetSkinDescription? skin) => GetPetStatistics(skin) is { Total: > 0 };

    public int GetCaughtShinyAmount(PetSkinDescription? skin) => GetPetStatistics(skin)?.Shiny ?? 0;

    /// <summary>
    /// A task of level 2 at rank 3 with 1 additional level gives 3 + 1 + 2 - 1 = 5, which is then
    /// held to the levels that exist.
    /// </summary>
    public WorkTaskLevelDescription GetWorkTaskUpgrade(ProtoWorkTaskDescription protoWorkTask, int rank, int additionalLevels) =>
        _world.References.WorkTaskLevelsSystem.GetClampedLevel(rank + additionalLevels + protoWorkTask.Level.Level - 1);

    public void RemovePet(PetModel? pet, AnalyticsMurvelStatusContext? analyticsContext)
    {
        // A pet that is already gone is ignored, so a second call raises no events.
        if (pet is null || !_pets.ContainsKey(pet.PetInstanceId))
            return;

        // Done before Unsubscribe, so that a PocketChanged raised on the way out still reaches the
        // pocket.
        System.PetPocket.TryRemoveFromPocket(pet);
        GameLog.Info($"Remove Pet model:{pet.PetInstanceId} {pet.ProtoPetDescription.Id} avatarId:{pet.AvatarDescription.Id}");
        Unsubscribe(pet);
        AllPets.Remove(pet);
        _pets.Remove(pet.PetInstanceId);
        _data.OwnedPets.Remove(pet.PetInstanceId);
        if (analyticsContext is not null)
            pet.SendStatus(analyticsContext);
        // The lists are rebuilt before the shop, the workers and the listeners react, so none of
        // them finds the pet there.
        UpdatePetsLists();
        _world.Player.ShopV2Model.PopulatePacks(); // An offer may have been about this pet.
        System.PetWorkers.OnPetRemoved(pet);
        PetRemoved?.Invoke(pet);
        PetListChanged?.Invoke();
    }

    /// <summary>
    /// Removes only the first match and returns it, or null if there is none. Unlike Recycle, it
    /// doesn't count the pet as freed.
    /// </summary>
    public PetModel? RemovePetByPresetId(string presetId)
    {
        if (GetPetByPresetId(presetId) is not { } pet)
            return null;

        var context = pet.GetAnalyticsMurvelStatusContext().UpdateDropFields().UpdateViaField("remove_pet_reward");
        RemovePet(pet, context);
        context.UpdateViaField("");
        return pet;
    }

    /// <summary>Gives the pet up for mastery tokens of its element.</summary>
    public void Recycle(PetModel pet)
    {
        // Checked before the tokens are paid, or recycling the same pet twice would pay twice.
        if (!_pets.ContainsKey(pet.PetInstanceId))
            return;

        var tokens = new Dictionary<MasteryTokenDescription, int>();
        _world.Player.MasteryTokens.PopulateRecycleMasteryTokens(pet.CharacterModel, tokens);
        foreach (var (token, amount) in tokens)
            _world.Player.MasteryTokens.Add(token, amount);
        RemovePet(pet, pet.GetAnalyticsMurvelStatusContext().UpdateRecyclingFields());
        // RemovePet leaves the statistics alone, so the count is raised separately.
        UnregisterOwnedPet(pet);
    }

    /// <summary>Counts the pet as let go.</summary>
    public void UnregisterOwnedPet(PetModel pet) => GetOrCreateStatistics(pet).Freed++;

    public void UpdatePetsLists()
    {
        // OrderBy is stable, so pets with equal Sort values stay in order of arrival. The list is
        // a new one each time, and a reference kept from before goes stale.
        AllPetsList = [.. AllPets.OrderBy(pet => pet.Sort)];
        System.PetPocket.UpdatePocketSlots();
    }

    public void UpdateAllPetsLevels()
    {
        // A level can complete a quest whose reward is another pet.
        foreach (var pet in AllPets.ToList())
            pet.UpdateCurrentPetLevel();
    }

    /// <summary>Keeps the order into which the caller has brought <see cref="AllPetsList"/>.</summary>
    public void SaveSorting(string sortType, bool ascending)
    {
        // Each pet stores its position, from 0 up, so the next UpdatePetsLists arrives at the same
        // order.
        for (int i = 0; i < AllPetsList.Count; i++)
            AllPetsList[i].SetSort(i);
        _data.LastSortType = sortType;
        _data.SortedAscending = ascending;
        Sorted?.Invoke();
    }

    /// <summary>Pets only heal at home.</summary>
    public void TryRegenHealth(double seconds)
    {
        if (!_world.SimulationExecution.HomeRuntimeExecutionMode)
            return;
        foreach (var pet in AllPets)
            pet.TryRegenHealth(seconds);
    }

    /// <param name="amount">Negative to take food out.</param>
    public void AddPetFood(double amount)
    {
        // Taking 50 from 30 leaves 0, not -20. There is no upper limit here, and the event is
        // raised for food taken out as well.
        FoodAmount = Math.Max(0, FoodAmount + amount);
        FoodAmountAdded?.Invoke();
    }

    /// <summary>
    /// Null without a home builder, or when no building with a feeder is in its cache.
    /// </summary>
    public PetFeederWorkbench? GetPetFeederWorkbenchIfExists() =>
        _world.GlobalMap.HomeBuilder?.BuildingCache.GetByWorkbench<PetFeederWorkbench>()?.Workbench as PetFeederWorkbench;

    public int GetMaxPetsInEnclosure() => GetPetFeederWorkbenchIfExists() is null ? EnclosureWithoutFeeder : EnclosureWithFeeder;

    public bool CanTakePetToLocation(string globalMapLocationId, string levelId) =>
        !_world.GlobalMap.GetCurrentVersionLocationDescription(globalMapLocationId, levelId).NoPetsAllowed;

    /// <summary>The world map itself forbids pets nowhere; a location may.</summary>
    public bool CanTakePetToLocationByGlobalRequirement(string globalMapLocationId) => true;

    public bool CanTakePetToCurrentLocation() => !_world.GlobalMap.GetCurrentLocationDescription().NoPetsAllowed;

    /// <summary>How hard a wild creature is for the player.</summary>
    public PetDifficultyDescription? GetDifficultyDescription(CharacterModel target)
    {
        // A view level of 10 with a scale of 2 and a target level of 3 makes 16; against a player
        // of level 12 the difference is 4.
        int difference = target.AvatarView.Level + target.AvatarView.LevelScale * target.Level - _world.Player.Level;
        // The list has to rise by LevelDifference, or a wide entry would hide those after it. With
        // limits of 0, 3 and 6, a difference of 4 gets the third.
        foreach (var difficulty in Description.Difficulties)
        {
            if (difficulty.LevelDifference >= difference)
                return difficulty;
        }

        // A difference above the last limit still gets the last entry; an empty list gives null.
        return Description.Difficulties.LastOrDefault();
    }

    /// <summary>
    /// A new record goes into the saved data at once, so what callers add to it is kept.
    /// </summary>
    private PetStats GetOrCreateStatistics(PetModel pet) =>
        GetPetStatistics(pet.SkinDescription) ?? (_data.Stats[pet.SkinDescription.Id] = new PetStats());
}
