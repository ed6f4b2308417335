/*
 * Turns a preset, shop data or a caught creature into PetCreationArgs, and those into the PetData
 * of a new pet. Each source has its own entry method, which settles its special cases and then
 * calls CreateArgs, where rank and level are limited and fluctuations may be rolled. Fixed
 * fluctuations are written afterwards with SetFluctStats. CreatePetData copies only part of the
 * args, so its caller still has to apply the rest to the built pet. Perks are rolled separately by
 * RandomizePersistentPerks.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Selection;

namespace Murvel.Model.Pets;

/// <summary>Decides what a new pet will be, within the limits of the codex, and previews stats for the windows.</summary>
public sealed partial class PetCreationArgsBuilder(World world)
{
    /// <summary>
    /// Fluctuations and perks draw from this one stream, so adding, dropping or reordering a draw
    /// shifts the results of those that follow.
    /// </summary>
    private Random PetRandom => world.Randoms.Randoms[world.References.PetsCommon.RandomId];

    /// <param name="bpLevelOverride">Negative for the player's own level of the story pass.</param>
    public PetCreationArgs CreateArgsFromPetPreset(
        PetPresetDescription preset,
        bool fromShop,
        bool fromIncubator,
        Gender? overrideGender,
        int bpLevelOverride,
        bool isWorkerPurchase,
        bool isCodexPurchase)
    {
        // Zero is a valid override; only a negative number falls back to the player's level.
        int bpLevel = bpLevelOverride < 0 ? world.Player.BattlepassLevel : bpLevelOverride;
        var variant = FindVariant(preset, bpLevel, isWorkerPurchase, isCodexPurchase);
        // The gender is settled in order: the caller's choice, then the dice if the preset asks
        // for it, then the preset's own. The dice are left untouched when the caller chose. A
        // preset level below 1 is raised to 1, whereas a variant's level is passed on as it is.
        var args = CreateArgs(
            preset.ProtoPet,
            preset.PetSkin,
            variant?.Level ?? Math.Max(1, preset.Level),
            overrideGender ?? (preset.RandomizeGender ? RandomizeGender() : preset.Gender),
            randomizeStats: variant is null,
            variant?.Rank ?? preset.Rank,
            preset,
            fromShop,
            fromIncubator,
            shiny: preset.Shiny,
            isPremium: preset.IsPremium);
        // CreateArgs rolled nothing for a variant, so its fixed fluctuations are filled in here.
        if (variant is not null)
            SetFluctStats(args, variant.HealthFluct, variant.StrengthFluct);
        return args;
    }

    /// <summary>Null when the design data has no such kind or skin.</summary>
    public PetCreationArgs? CreateArgsFromShopPetData(ShopV2PetData pet)
    {
        if (!world.References.ProtoPets.TryGetValue(pet.ProtoPetId ?? "", out var protoPet)
            || !world.References.PetsSkins.TryGetValue(pet.SkinId ?? "", out var skin))
            return null;

        // As a shop pet it may reach the skin's highest rank even if the player's codex is behind.
        // The data already holds the fluctuations, so none are rolled.
        var args = CreateArgs(
            protoPet, skin, pet.Level, ToGender(pet.Gender), randomizeStats: false, pet.Rank, fromShop: true, shiny: pet.Shiny,
            isPremium: pet.IsPremium);
        SetFluctStats(args, pet.HpFluct, pet.StrengthFluct);
        return args;
    }

    /// <summary>A caught creature keeps its fluctuations. The first of its kind may have the rank at which the kind is met.</summary>
    public PetCreationArgs CreateArgsFromCharacter(CharacterModel character)
    {
        var skin = character.AvatarDescription.PetSkin ?? throw new ArgumentException($"{character.AvatarId} can't be a pet");
        var codexPet = world.Player.Codex.Pets.GetPetModel(skin);
        // The override matters only while the kind is unexplored. With capacity 0 and first step
        // rank 2, a creature of rank 5 becomes a pet of rank min(5, max(0, 2)) = 2. Once the kind
        // is explored the override is 0 and the capacity alone decides.
        var args = CreateArgs(
            world.References.PetSystem.SkinToProtoPetMap[skin],
            skin,
            character.Level,
            character.Customization.Gender,
            randomizeStats: false,
            character.Rank,
            shiny: character.Customization.Shiny,
            rankCapOverride: codexPet.CheckExplored() ? 0 : codexPet.PetDescription.FirstZeroStepRank.Rank);
        SetFluctStats(args, character.Stats.Health.HpFluct, character.Stats.Strength.Fluct);
        // These keep the creature's own values, before any limit: a pet cut from rank 5 to 2 still
        // has sourceRank 5.
        args.sourceAvatarRole = character.AvatarRole;
        args.sourceLevel = character.Level;
        args.sourceRank = character.Rank;
        return args;
    }

    public PetCreationArgs CreateArgs(
        ProtoPetDescription protoPet,
        PetSkinDescription petSkin,
        int level,
        Gender gender,
        bool randomizeStats,
        int rank,
        PetPresetDescription? petPreset = null,
        bool fromShop = false,
        bool fromIncubator = false,
        bool favorite = false,
        int shiny = 0,
        bool isPremium = false,
        int rankCapOverride = 0)
    {
        // Also true when there is no preset; only a preset that ignores the codex limits keeps its
        // rank and level unclamped.
        if (petPreset is not { IgnoreCodexLimits: true })
        {
            int unlocked = world.Player.Codex.Pets.GetPetModel(petSkin).RankCapacity;
            int cap = fromShop ? petSkin.Ranks.Max.Rank : Math.Max(unlocked, rankCapOverride);
            // The lowest rank is applied last and so beats the cap: with rank 3, cap 0 and lowest
            // rank 1 the result is 1. The level follows, because its clamp needs the final rank.
            rank = Math.Max(petSkin.Ranks.Min.Rank, Math.Min(rank, cap));
            level = PetsModel.ClampLvl(petSkin.AvatarDescription, level, rank);
        }

        // The rank is held to at least 1 here too, for presets that skipped the limits above. The
        // sort value is the number of pets owned now, so with 12 pets the new one gets 12.
        var args = new PetCreationArgs
        {
            protoPet = protoPet,
            petSkin = petSkin,
            petPreset = petPreset,
            level = level,
            gender = gender,
            favorite = favorite,
            rank = Math.Max(1, rank),
            sort = world.Player.Pets.Pets.AllPetsList.Count,
            shiny = shiny,
            isPremium = isPremium,
            fromIncubator = fromIncubator,
            name = GetPetLocalizedName(petSkin, isPremium),
        };
        if (randomizeStats)
        {
            // Reads the rank from the args, since the limits must be those of the rank that the
            // pet really gets.
            var (min, max) = GetFluctRange(petPreset, petSkin, args.rank);
            RandomizeMarsagliaProtopetFluctStats(args, min.Health, max.Health, min.Strength, max.Strength);
        }

        return args;
    }

    public static void SetFluctStats(PetCreationArgs args, int hpFluct, int strengthFluct) =>
        (args.healthFluct, args.strengthFluct) = (hpFluct, strengthFluct);

    /// <summary>The upper bounds are excluded.</summary>
    public void RandomizeMarsagliaProtopetFluctStats(
        PetCreationArgs args, int healthFluctMin, int healthFluctMax, int strengthFluctMin, int strengthFluctMax) =>
        SetFluctStats(args, PetRandom.Next(healthFluctMin, healthFluctMax), PetRandom.Next(strengthFluctMin, strengthFluctMax));

    /// <summary>
    /// Empty dice give Male.
    /// </summary>
    public Gender RandomizeGender() =>
        world.Player.Pets.Pets.GetGenderKarmicDice() is var dice && !dice.IsEmpty() ? (Gender)dice.TakeValue() : Gender.Male;

    public string GetPetLocalizedName(PetSkinDescription petSkin, bool isPremium)
    {
        var localization = world.Providers.Localization;
        string name = localization.GetTranslation(petSkin.SkinName);
        // An empty translation stays empty, so the premium label never stands alone as a name.
        return isPremium && name != "" ? $"{name} {localization.GetTranslation("ui_murvel_premium_status")}" : name;
    }

    /// <summary>Null when the roll fails; else at most one perk, of a type that the character lacks.</summary>
    public List<PerkDescription>? RandomizePersistentPerks(CharacterModel character, PetSourceDescription? source)
    {
        // The draw comes last, so a missing source or perk set uses up no random number. A
        // probability of 0.25 lets draws up to 0.25 through, and 1 always passes because
        // NextDouble stays below 1.
        if (source is null || character.AvatarDescription.PersistentPerkSet is not { } set
            || PetRandom.NextDouble() > source.PerkRollProbability)
            return null;
        // A roll that succeeds but finds no free perk type gives an empty list, which callers can
        // tell from the null of a failed roll.
        return RandomizePerk(set.Items, [.. character.Perks.GetPerkTypes()], PetRandom) is { } perk ? [perk] : [];
    }

    /// <summary>
    /// Picks in two steps, first a container by its weight and then a perk in it by the perk's
    /// weight. Null means that no container has an unused type.
    /// </summary>
    public static PerkDescription? RandomizePerk(
        IEnumerable<PerkSetItemDescription> containers, HashSet<PerkType> usedPerkTypes, Random random)
    {
        // Works on a copy, because used-up containers are removed below and the caller's set must
        // stay whole.
        var candidates = containers.ToList();
        while (candidates.Count > 0)
        {
            var candidate = random.Choice(candidates, item => item.Weight);
            var options = candidate.PerkContainer.Items.Where(item => !usedPerkTypes.Contains(item.Perk.Type)).ToList();
            if (options.Count > 0)
                return random.Choice(options, item => item.Weight).Perk;
            // Nothing in this container is usable, so it leaves the draw; each failed round
            // shrinks the list, which ends the loop.
            candidates.Remove(candidate);
        }

        return null;
    }

    /// <summary>Level, rank and fluctuations are set on the pet that is built from the record.</summary>
    public PetData CreatePetData(PetCreationArgs args) => new()
    {
        PetPresetId = args.petPreset?.Id,
        ProtoPetId = args.protoPet.Id,
        PetSkinId = args.petSkin.Id,
        Sort = args.sort,
        PetName = { Value = args.name },
        CharacterData = new CharacterData
        {
            TsCreate = world.TsNow.Now,
            Customization = { Gender = (int)args.gender, Shiny = args.shiny, IsPremium = args.isPremium },
            Stats = { PetHunger = new PetHungerStatData() },
        },
    };

    /// <summary>
    /// Numbers that match no Gender value become Male instead of being cast blindly.
    /// </summary>
    internal static Gender ToGender(int value) => Enum.IsDefined((Gender)value) ? (Gender)value : Gender.Male;

    /// <summary>
    /// The worker purchase is tried first and wins if both flags are set. If it has no preset for
    /// this level, the codex purchase still gets its turn. Null tells callers to use the preset's
    /// own values.
    /// </summary>
    private static PurchaseVariant? FindVariant(PetPresetDescription preset, int bpLevel, bool isWorkerPurchase, bool isCodexPurchase)
    {
        if (isWorkerPurchase && preset.GetWorkerPetPreset(bpLevel) is { } worker)
            return new(worker.LevelOverride, worker.RankOverride, worker.HealthFluctOverride, worker.StrengthFluctOverride);
        if (isCodexPurchase && preset.GetCodexPetPreset(bpLevel) is { } codex)
            return new(codex.LevelOverride, codex.RankOverride, codex.HealthFluctOverride, codex.StrengthFluctOverride);
        return null;
    }

    /// <summary>
    /// An override gives health and strength separate ranges; otherwise both share the limits of
    /// the rank, and only then is the rank looked up.
    /// </summary>
    private static (Flucts Min, Flucts Max) GetFluctRange(PetPresetDescription? preset, PetSkinDescription skin, int rank)
    {
        if (preset is { OverrideFluct: true })
        {
            return (
                new(preset.HealthFluctMinOverride, preset.StrengthFluctMinOverride),
                new(preset.HealthFluctMaxOverride, preset.StrengthFluctMaxOverride));
        }

        var limits = skin.Ranks.GetRank(rank);
        return (new(limits.StatFluctMin, limits.StatFluctMin), new(limits.StatFluctMax, limits.StatFluctMax));
    }

    private readonly record struct Flucts(int Health, int Strength);

    /// <summary>What a bought pet is at one level of the story pass.</summary>
    private sealed record PurchaseVariant(int Level, int Rank, int HealthFluct, int StrengthFluct);
}
