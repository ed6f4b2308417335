/*
 * Turns a caught creature, a preset, a shop item or a reward into a pet that the player owns. The
 * entry points have the builder make creation arguments and then meet in CreateAndAddPet, which
 * saves the data, registers the model, sets stats, rank, level and perks, and informs the codex,
 * the player and the listeners. Events for a particular source come after that, so their handlers
 * receive a finished pet. The bag from which genders are drawn is also filled here, out of the
 * shared settings and a saved random stream.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Support;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Selection;

namespace Murvel.Model.Pets;

public sealed partial class PetsModel
{
    public event Action<PetModel>? PetAdded;
    public event Action<PetModel>? PetAddedFromShop;
    public event Action<PetModel>? PetAddedFromCompensation;
    public event Action<PetModel>? PetAddedFromTopUpOffer;
    public event Action<PetModel>? PetAddedFromCatch;

    private BuiltinPetSourcesDescription Sources => _world.References.BuiltinPetSources;

    /// <summary>No higher than the rank allows, and at least 1.</summary>
    public static int ClampLvl(AvatarDescription avatar, int level, int rank) =>
        Math.Max(1, Math.Min(level, avatar.Ranks?.GetRank(rank).LevelCapacity ?? level));

    /// <summary>The pet keeps its wounds, and goes into the pocket if there is room.</summary>
    public PetModel GenerateCaughtPetModel(CharacterModel caught, AnalyticsMurvelGainedContext? context, string via)
    {
        var pet = GeneratePetModelFromCharacter(caught, context, via, "catch");
        // Creation ends with a full heal, so the wounds can only be carried over afterwards; set
        // earlier, they would be lost.
        pet.CharacterModel.Stats.Health.Set(caught.Stats.Health.Amount);
        PutInPocket(pet, via);
        PetAddedFromCatch?.Invoke(pet);
        return pet;
    }

    /// <summary>
    /// Unlike GenerateCaughtPetModel, this leaves the pet at full health, doesn't try the pocket
    /// and doesn't raise PetAddedFromCatch.
    /// </summary>
    public PetModel GeneratePetModelFromCharacter(
        CharacterModel character, AnalyticsMurvelGainedContext? context, string via, string place) =>
        CreateAndAddPet(_petCreationArgsBuilder.CreateArgsFromCharacter(character), via, place, Sources.FromCatch, context);

    /// <param name="fromShop">The pet's rank is then not held to what the codex has unlocked.</param>
    public PetModel CreatePetModelFromPetPreset(
        PetPresetDescription preset,
        string via,
        string place,
        bool fromShop,
        bool fromIncubator,
        PetSourceDescription? source,
        Gender? gender = null,
        AnalyticsMurvelGainedContext? context = null,
        int playerLevel = 0,
        bool isWorkerPurchase = false,
        bool isCodexPurchase = false)
    {
        var args = _petCreationArgsBuilder.CreateArgsFromPetPreset(
            preset, fromShop, fromIncubator, gender, playerLevel, isWorkerPurchase, isCodexPurchase);
        var pet = CreateAndAddPet(args, via, place, source, context);
        GameLog.Info($"Add Pet from preset model:{pet.PetInstanceId} avatarId:{pet.AvatarDescription.Id}");
        return pet;
    }

    /// <summary>
    /// Passes fromShop as true for each caller, so rewards, battle pass pets and the tutorial pet
    /// are not held to the codex rank either. The id has to name an existing preset;
    /// TryAddPetFromShop checks this before it calls.
    /// </summary>
    public PetModel AddPetFromPetPreset(
        string presetId,
        string via,
        string place,
        PetSourceDescription? source,
        Gender? gender = null,
        AnalyticsMurvelGainedContext? context = null,
        int playerLevel = 0,
        bool isWorkerPurchase = false,
        bool isCodexPurchase = false) =>
        CreatePetModelFromPetPreset(
            _world.References.PetsPresets[presetId], via, place, fromShop: true, fromIncubator: false, source, gender, context, playerLevel,
            isWorkerPurchase, isCodexPurchase);

    public PetModel AddPetFromReward(string presetId, bool topUpOffer, string via, string place)
    {
        // Rewards use the shop's source, so perks that the preset doesn't fix are drawn as for a
        // purchase.
        var pet = AddPetFromPetPreset(presetId, via, place, Sources.FromShop);
        if (topUpOffer)
            PetAddedFromTopUpOffer?.Invoke(pet);
        return pet;
    }

    public PetModel AddPetFromBattlepass(string presetId, string via, string place) =>
        AddPetFromPetPreset(presetId, via, place, Sources.FromBattlepass);

    public PetModel AddPetFromTutorialInitial(PetPresetDescription preset, AnalyticsMurvelGainedContext? context)
    {
        var pet = AddPetFromPetPreset(preset.Id, "behaviours", "initial", Sources.FromTutorialInitial, context: context);
        PutInPocket(pet, "behaviours");
        return pet;
    }

    /// <summary>Null when the item names nothing that the design data has.</summary>
    public PetModel? AddPetFromShop(
        ShopV2PetItemData item, string analyticsSource, string analyticsSubSource, string via, AnalyticsMurvelGainedContext? context)
    {
        if (TryAddPetFromShop(item.Pet, via, via, context, item.PlayerLevel, item.IsWorkerPurchase, item.IsCodexPurchase) is not { } pet)
            return null;

        // Sent after creation, so the number of pets in the report includes the new one.
        AddPetAnalytics(pet, analyticsSource, analyticsSubSource);
        PetAddedFromShop?.Invoke(pet);
        return pet;
    }

    public PetModel? TryAddPetFromShop(
        ShopV2PetData? shopPet,
        string via,
        string place,
        AnalyticsMurvelGainedContext? context,
        int playerLevel,
        bool isWorkerPurchase,
        bool isCodexPurchase)
    {
        if (shopPet is null)
            return null;

        // A preset that exists takes precedence. With no id, or an unknown one, the item's own
        // data describes the pet instead.
        if (shopPet.PetDescriptionId is { } presetId && _world.References.PetsPresets.ContainsKey(presetId))
        {
            // Null leaves the choice of gender to the builder.
            Gender? gender = shopPet.OverrideGender ? PetCreationArgsBuilder.ToGender(shopPet.Gender) : null;
            return AddPetFromPetPreset(
                presetId, via, place, Sources.FromShop, gender, context, playerLevel, isWorkerPurchase, isCodexPurchase);
        }

        var args = _petCreationArgsBuilder.CreateArgsFromShopPetData(shopPet);
        // With a null context CreateAndAddPet doesn't send the analytics event for a gained pet,
        // even if the caller gave one.
        return args is null ? null : CreateAndAddPet(args, via, place, Sources.FromShop, context: null);
    }

    /// <summary>
    /// The context text serves both as the place of creation and as the source in the analytics. If
    /// no pet can be made, the result is false and no event is raised.
    /// </summary>
    public bool TryAddPetFromCompensation(ShopV2PetData shopPet, string context, string via)
    {
        if (TryAddPetFromShop(shopPet, via, context, null, 0, isWorkerPurchase: false, isCodexPurchase: false) is not { } pet)
            return false;

        AddPetAnalytics(pet, context, "");
        PetAddedFromCompensation?.Invoke(pet);
        return true;
    }

    /// <summary>Where every way of getting a pet ends. Whether the vault has room is the caller's question.</summary>
    public PetModel CreateAndAddPet(
        PetCreationArgs args, string via, string analyticsPlace, PetSourceDescription? source, AnalyticsMurvelGainedContext? context)
    {
        var data = _petCreationArgsBuilder.CreatePetData(args);
        string instanceId = GeneratePetInstanceId();
        // The saved data and the model go under the same id, which RemovePet later uses to take
        // out both.
        _data.OwnedPets.Add(instanceId, data);
        var pet = RegisterPet(instanceId, data, args.protoPet);
        var character = pet.CharacterModel;
        var status = pet.GetAnalyticsMurvelStatusContext().UpdateViaField(via);
        // Remembered before the initial level is set, so that the loop at the end can report each
        // level gained: from 1 to 4 it sends 2, 3 and 4.
        int firstLevel = pet.Level;

        character.Stats.Health.SetHealthModifierFromHpFluct(args.healthFluct);
        character.Stats.Strength.SetModFromFluct(args.strengthFluct);
        pet.SetRank(args.rank);
        // The rank has to be set first, because the cap comes from the pet's actual rank. With a
        // cap of 20, level 35 becomes 20 and level 0 becomes 1; an avatar without ranks has no
        // cap.
        pet.SetPetInitialLevel(ClampLvl(pet.AvatarDescription, args.level, pet.Rank));
        pet.SetFavorite(args.favorite);
        pet.SetIsNew(true);
        AssignPersistentPerks(character, source, args.petPreset);
        pet.SetupWorks();
        // The steps above can change the maximum health, so healing comes after them; earlier, the
        // pet could start below its final maximum.
        character.Stats.Health.FullHeal(true);

        // The codex reads the count of shiny pets.
        CountNewPet(pet, args.fromIncubator);
        Codex.ProcessPetCreation(pet);
        // Zero means that the source has no rank of its own, so the new pet's rank counts for the
        // player's experience; the level works likewise.
        int sourceRank = args.sourceRank == 0 ? pet.Rank : args.sourceRank;
        int sourceLevel = args.sourceLevel == 0 ? pet.Level : args.sourceLevel;
        _world.Player.ApplyExpGain(pet.AvatarDescription, args.sourceAvatarRole, sourceRank, sourceLevel, analyticsPlace);

        // Rebuilt before the events, so that their handlers already find the pet in AllPetsList.
        UpdatePetsLists();
        PetAdded?.Invoke(pet);
        PetListChanged?.Invoke();
        if (context is not null)
            _world.Providers.Analytics.SendMurvelGained(context.UpdatePetFields(pet, args, _world));
        for (int level = firstLevel + 1; level <= pet.Level; level++)
            pet.SendStatus(pet.GetAnalyticsMurvelStatusContext().UpdateLevelUpFields(level));
        status.UpdateViaField("");
        return pet;
    }

    public void AssignPersistentPerks(CharacterModel character, PetSourceDescription? source, PetPresetDescription? preset)
    {
        // Perks named by the preset win, and only without them does the builder draw some by
        // source. The result may be null or empty, and the character then stays as it is.
        var perks = preset is { Perks.Count: > 0 } ? preset.Perks : _petCreationArgsBuilder.RandomizePersistentPerks(character, source);
        if (perks is not { Count: > 0 })
            return;

        character.Perks.AddPersistantPerks(perks);
        // Adding the perks is not enough: this call brings their values into the stats.
        character.Perks.SetStatsModifiers();
    }

    public void AddPetAnalytics(PetModel pet, string source, string subSource) =>
        _world.Providers.Analytics.SendPetAdded(pet, AllPets.Count, source, subSource);

    /// <summary>The bag of genders, filled again if it was empty.</summary>
    public KarmicDiceModel GetGenderKarmicDice()
    {
        // A bag is used up before it is refilled, so the fixed numbers of males and females hold
        // for a whole filling and not for a single draw.
        if (!_genderDice.IsEmpty())
            return _genderDice;

        var settings = Description.GenderKarmicDice;
        var random = _world.Randoms.Randoms[Description.RandomId];
        _genderDice.AddValues((int)Gender.Male, settings.Males);
        _genderDice.AddValues((int)Gender.Female, settings.Females);
        // With 4 males, 4 females and 2 randoms the bag gets 10 entries, and only these last 2
        // depend on the weights.
        for (int i = 0; i < settings.Randoms; i++)
            _genderDice.AddValues((int)random.Choice<Gender>([Gender.Male, Gender.Female], GetGenderWeight), 1);
        // The fixed entries went in sorted by gender and need mixing. A bag of only random entries
        // is in random order already.
        if (settings.Males + settings.Females > 0)
            _genderDice.Shuffle(random);
        return _genderDice;
    }

    public double GetGenderWeight(Gender gender)
    {
        // The group is drawn once in ValidatePetsData. A modifier of 60 gives males 60 and females
        // 40, and a group other than 1 or 2 gives even odds.
        double male = _data.GenderGroup switch
        {
            1 => Description.GenderGroup1MaleModifier,
            2 => Description.GenderGroup2MaleModifier,
            _ => 50,
        };
        return gender == Gender.Male ? male : 100 - male;
    }

    public MinMaxStatsModel CreateCodexPetStats(PetCodexRecordDescription codexPet) =>
        _petCreationArgsBuilder.CreateCodexPetStats(codexPet);

    /// <summary>At the player's level of the story pass.</summary>
    public MinMaxStatsModel CreatePetPresetStats(PetPresetDescription preset, bool isWorkerPurchase, bool isCodexPurchase) =>
        PetCreationArgsBuilder.CreatePetPresetStats(preset, _world.Player.BattlepassLevel, isWorkerPurchase, isCodexPurchase);

    private void PutInPocket(PetModel pet, string via)
    {
        // The via text applies only during the move and is emptied afterwards, whether or not the
        // pocket took the pet. A pet that finds no room stays in the collection.
        var status = pet.GetAnalyticsMurvelStatusContext().UpdateViaField(via);
        System.PetPocket.TryAddNewToPocket(pet);
        status.UpdateViaField("");
    }

    /// <summary>
    /// The record belongs to the skin, so prototypes that share a skin share their counts. Init
    /// also comes here, for a loaded pet whose skin has no record yet.
    /// </summary>
    private void CountNewPet(PetModel pet, bool fromIncubator)
    {
        var statistics = GetOrCreateStatistics(pet);
        statistics.Total++;
        if (pet.Gender == Gender.Male)
            statistics.Male++;
        if (pet.CharacterModel.Customization.IsShiny)
            statistics.Shiny++;
        if (fromIncubator)
            statistics.Bred++;
    }
}
