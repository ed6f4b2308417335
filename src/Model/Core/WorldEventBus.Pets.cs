/*
 * Relays what happens to pets, their eggs and their masteries from the models that cause it to
 * whoever listens. Each Send method passes its arguments on unchanged and returns once the
 * subscribers have run. An event without subscribers is dropped, not kept for later ones.
 */
using Murvel.Model.Characters;
using Murvel.Model.Pets;

namespace Murvel.Model.Core;

public sealed partial class WorldEventBus
{
    public event Action<PetEggDescription>? OnEggOpened;

    /// <summary>With the pet's new rank.</summary>
    public event Action<PetModel, int>? OnPetRankUpViaMerger;

    /// <summary>With the rank that was unlocked.</summary>
    public event Action<PetCodexRecordDescription, int>? OnPetRankUpViaCodexBook;

    public event Action<PetModel>? OnPetEvolveViaMerger;

    public event Action<PetModel>? OnPetHealed;

    /// <summary>Once for each level that the pet has reached.</summary>
    public event Action<PetModel, int>? OnPetLevelUp;

    /// <summary>With the pet that gains, then the one that is given up.</summary>
    public event Action<PetModel, PetModel>? OnSacrificePet;

    public event Action<MasteryTokenDescription, int>? OnMasteryTokenAdded;

    public event Action<MasteryAbilityDescription>? OnLevelUpAbility;

    public void SendEggOpened(PetEggDescription egg) => OnEggOpened?.Invoke(egg);

    /// <summary>
    /// Shares nothing with the codex event below: a listener that counts rank-ups from both sources
    /// must subscribe to both.
    /// </summary>
    public void SendPetRankUpViaMerger(PetModel pet, int rank) => OnPetRankUpViaMerger?.Invoke(pet, rank);

    public void SendPetRankUpViaCodexBook(PetCodexRecordDescription codexPet, int rank) => OnPetRankUpViaCodexBook?.Invoke(codexPet, rank);

    public void SendPetEvolveViaMerger(PetModel evolvedPet) => OnPetEvolveViaMerger?.Invoke(evolvedPet);

    public void SendPetHealed(PetModel pet) => OnPetHealed?.Invoke(pet);

    /// <summary>
    /// Sends a single level, so a caller that lifts a pet from 3 to 5 must call it twice.
    /// </summary>
    public void SendPetLevelUp(PetModel pet, int achievedLevel) => OnPetLevelUp?.Invoke(pet, achievedLevel);

    /// <summary>
    /// Both arguments are pets, so the compiler won't notice if they are swapped.
    /// </summary>
    public void SendSacrificePet(PetModel receiver, PetModel victim) => OnSacrificePet?.Invoke(receiver, victim);

    public void SendMasteryTokenAdded(MasteryTokenDescription token, int amount) => OnMasteryTokenAdded?.Invoke(token, amount);

    public void SendLevelUpAbility(MasteryAbilityDescription ability) => OnLevelUpAbility?.Invoke(ability);
}
