/*
 * Finds the entry model for a kind of pet, answers questions about its progress and passes game
 * events on to it. The queries accept a null entry and answer false, zero or null. Both public
 * ways to add DNA end in one private method, which adds the points, marks discovery, unlocks if
 * asked, and then raises DnaAdded. A catch calls EnsureExplored before the pet is made and
 * NotifyExplored afterwards.
 */
using System.Diagnostics.CodeAnalysis;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Places;

namespace Murvel.Model.Pets;

/// <summary>The codex entries of all kinds of pets. Catching, fighting and working report to it.</summary>
public sealed class CodexBookPetsModel(World world, OrderedDictionary<PetCodexRecordDescription, PetCodexRecordModel> pets)
{
    public event Action<PetCodexRecordDescription>? DnaAdded;

    /// <summary>
    /// Null passes through as null, but an entry that the book doesn't hold throws.
    /// </summary>
    [return: NotNullIfNotNull(nameof(codexPet))]
    public PetCodexRecordModel? GetPetModel(PetCodexRecordDescription? codexPet) => codexPet is null ? null : pets[codexPet];

    /// <summary>Every skin has an entry.</summary>
    public PetCodexRecordModel GetPetModel(PetSkinDescription skin) => pets[world.References.CodexBook.CodexPets[skin]];

    /// <summary>The first DNA of a kind also unlocks it.</summary>
    public void AddDna(PetCodexRecordDescription? codexPet, int value) => AddDna(codexPet, value, unlock: true);

    /// <summary>
    /// Adds the points and marks discovery, but skips the step that opens the first rank.
    /// </summary>
    public void AddPurchasedDna(PetCodexRecordDescription? codexPet, int value) => AddDna(codexPet, value, unlock: false);

    public void EnsureDiscovered(PetCodexRecordDescription? codexPet)
    {
        // Discovery needs a point of DNA or an explored entry; with neither, the call does
        // nothing.
        if (GetPetModel(codexPet) is { } pet && (pet.DnaPoints > 0 || pet.CheckExplored()))
            pet.Discover();
    }

    public void EnsurePetsDiscovered()
    {
        foreach (var codexPet in pets.Keys)
            EnsureDiscovered(codexPet);
    }

    public void EnsureExplored(PetCodexRecordDescription? codexPet)
    {
        // Does nothing for a kind that is already explored. CatchSystem announces the unlock
        // through NotifyExplored only after it has made the pet and offered it to the pocket, so
        // whoever reacts finds the pet there to look at.
        if (GetPetModel(codexPet) is { } pet && !pet.CheckExplored())
            pet.UnlockSilent();
    }

    public void NotifyExplored(PetCodexRecordDescription? codexPet) => GetPetModel(codexPet)?.NotifyUnlocked();

    public bool CanRankUp(PetCodexRecordDescription? codexPet) => GetPetModel(codexPet)?.CheckRankUp() ?? false;

    /// <summary>Whether the player has met the kind in any way.</summary>
    public bool CheckAvailable(PetCodexRecordDescription? codexPet) =>
        GetPetModel(codexPet) is { } pet
        && (pet.Discovered || pet.Defeated || pet.CheckExplored() || world.Player.Pets.Pets.CheckCaught(pet.PetDescription.PetSkin));

    public bool CheckKilled(PetCodexRecordDescription? codexPet) => GetPetModel(codexPet)?.Defeated ?? false;

    public bool CheckDiscovered(PetCodexRecordDescription? codexPet) => GetPetModel(codexPet)?.Discovered ?? false;

    public bool CheckExplored(PetCodexRecordDescription? codexPet) => GetPetModel(codexPet)?.CheckExplored() ?? false;

    public bool CheckMaxRank(PetCodexRecordDescription? codexPet) => GetPetModel(codexPet)?.CheckMaxRank() ?? false;

    /// <summary>
    /// A null entry yields a null capacity, and comparing null with &gt;= is false, even for a
    /// rankCapacity of 0.
    /// </summary>
    public bool CheckRank(PetCodexRecordDescription? codexPet, int rankCapacity) => GetPetModel(codexPet)?.RankCapacity >= rankCapacity;

    public int GetNextRankDnaPoints(PetCodexRecordDescription? codexPet) => GetPetModel(codexPet)?.GetNextRankDnaPoints() ?? 0;

    public int GetDnaPoints(PetCodexRecordDescription? codexPet) => GetPetModel(codexPet)?.DnaPoints ?? 0;

    public bool TryGetAnyToRankUp([NotNullWhen(true)] out PetCodexRecordDescription? codexPet) =>
        (codexPet = FindPriorityPet()) is not null;

    /// <summary>The first in the book whose next rank can be unlocked.</summary>
    public PetCodexRecordDescription? FindPriorityPet() => pets.Keys.FirstOrDefault(CanRankUp);

    /// <summary>
    /// Null or empty falls back to the first entry that can rank up; otherwise the id alone
    /// decides, and an unknown one gives null.
    /// </summary>
    public PetCodexRecordDescription? GetTutorialReadyToRankUpPet(string? codexRecordId) =>
        string.IsNullOrEmpty(codexRecordId) ? FindPriorityPet() : world.Player.Codex.GetPetById(codexRecordId);

    public int CalculateExploredAmount() => pets.Values.Count(pet => pet.CheckExplored());

    /// <summary>For a kill by the player or a defender.</summary>
    public void ProcessKilledCharacter(CharacterModel characterModel)
    {
        // One kill can touch two entries: that of the pet that is out, which is credited with it,
        // and that of the victim's kind, which counts the loss. A victim without a pet skin skips
        // the second.
        world.Player.Pets.Pets.SpawnedPet?.CodexPetModel.ProcessKill(characterModel);
        if (characterModel.AvatarDescription.PetSkin is { } skin)
            GetPetModel(skin).ProcessKilled(characterModel.Customization.Shiny);
    }

    public void ProcessCharacterWorkTime(CharacterModel characterModel, double dt)
    {
        if (characterModel.AvatarDescription.PetSkin is { } skin)
            GetPetModel(skin).ProcessWorkTime(dt);
    }

    public void ProcessPetPocketTime(PetModel pet, double dt) => pet.CodexPetModel.ProcessPocketTime(dt);

    public void ProcessPetRankUp(PetModel pet) => pet.CodexPetModel.ProcessRankUp(pet);

    public void RegisterPetRankMaxStatistics(PetModel pet) => pet.CodexPetModel.RegisterPetRankMaxStatistics(pet);

    public void ProcessPetCreation(PetModel pet)
    {
        RegisterPetRankMaxStatistics(pet);
        pet.CodexPetModel.ProcessPetCreation();
    }

    public void ProcessPetSummon(PetModel pet, GlobalMapLocationDescription location) =>
        pet.CodexPetModel.ProcessSummon(location);

    private void AddDna(PetCodexRecordDescription? codexPet, int value, bool unlock)
    {
        // Zero, negative amounts and null entries stop here, so DnaAdded isn't raised for them.
        if (value < 1 || codexPet is null)
            return;

        // The points go in before EnsureDiscovered, which tests DnaPoints: for an unexplored kind
        // at 0, adding 5 first is what lets it pass.
        pets[codexPet].AddDna(value);
        EnsureDiscovered(codexPet);
        if (unlock)
            pets[codexPet].EnsureRankAtFirstZeroStep();
        // Raised last, so that handlers find discovery and any unlock already done.
        DnaAdded?.Invoke(codexPet);
    }
}
