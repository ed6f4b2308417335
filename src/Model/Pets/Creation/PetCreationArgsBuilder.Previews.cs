/*
 * Computes stats for pets as they are or might become, without changing a pet. The public Create
 * methods settle level, rank and fluctuations, and CreateStats turns these into four fresh stat
 * models. Previews of an owned pet use its own fluctuations or given ones, while presets and codex
 * kinds yield a lower and an upper end. CreateCodexPetStats alone needs the builder's world,
 * because it reads the player's codex; the other methods are static.
 */
using Murvel.Model.Characters;
using Murvel.Shared.Data;

namespace Murvel.Model.Pets;

public sealed partial class PetCreationArgsBuilder
{
    public static HealthStatModel GetHealthStatModel(AvatarDescription avatar, int level, int rank, int fluct, bool applyPerks)
    {
        // Starts from new data that belongs to no pet, so the setters below write only to this
        // preview.
        var health = new HealthStatModel(new HealthStatData());
        health.SetMaximumDefault(avatar.Stats.MaxHealth);
        health.SetHealthModifierFromHpFluct(fluct);
        health.SetMaxHealthPerLevel(avatar.Stats.MaxHealthPerLevel);
        health.SetMaxHealthPowLevel(avatar.Stats.MaxHealthPowLevel);
        health.SetBonusPerRank(avatar.Stats.HealthPercentPerRank);
        health.SetLevel(level);
        health.SetRank(rank);
        // The perk comes from the creature's description, not from a living pet, and counts only
        // if the caller wants perks and the creature has this one.
        if (applyPerks && avatar.Perks.TryGetValue(PerkType.HealthPoints, out var perk))
            health.SetHealthModifierFromHpPerk(perk.Value);
        return health;
    }

    public static HardPointStatModel GetStrengthStatModel(AvatarDescription avatar, int level, int rank, int fluct)
    {
        var strength = new HardPointStatModel("strength", null);
        strength.SetStrengthData(new StrengthStatData());
        strength.SetDefaultAmount(avatar.Stats.Strength);
        strength.SetModFromFluct(fluct);
        strength.SetPerLevel(avatar.Stats.StrengthPerLevel);
        strength.SetPowLevel(avatar.Stats.StrengthPowLevel);
        strength.SetBonusPerRank(avatar.Stats.StrengthPercentPerRank);
        strength.SetLevel(level);
        strength.SetRank(rank);
        return strength;
    }

    /// <summary>
    /// Takes no fluctuation, so both ends of a range show the same resistance.
    /// </summary>
    public static DynamicStatModel GetResistanceStatModel(AvatarDescription avatar, int level, int rank)
    {
        var resistance = new DynamicStatModel("resistance", 0);
        resistance.SetDefaultAmount(avatar.Stats.Resistance);
        resistance.SetPerLevel(avatar.Stats.ResistancePerLevel);
        resistance.SetPowLevel(avatar.Stats.ResistancePowLevel);
        resistance.SetBonusPerRank(avatar.Stats.ResistancePercentPerRank);
        resistance.SetLevel(level);
        resistance.SetRank(rank);
        return resistance;
    }

    /// <summary>
    /// Depends on rank alone; level plays no part.
    /// </summary>
    public static CatchResistanceStatModel GetCatchResistanceStatModel(AvatarDescription avatar, int rank)
    {
        var resistance = new CatchResistanceStatModel();
        resistance.SetDefaultAmount(avatar.CatchResistance);
        resistance.SetBonusPerRank(avatar.Stats.CatchResistancePercentPerRank);
        resistance.SetRank(rank);
        return resistance;
    }

    public static BaseStatsModel CreateCurrentStats(PetModel pet) => CreateLevelUpStats(pet, pet.Level);

    /// <summary>
    /// Shows the pet at its present level and rank as if it had the given fluctuations instead of
    /// its own.
    /// </summary>
    public static BaseStatsModel CreateCurrentStats(PetModel pet, int hpFluct, int strengthFluct) =>
        CreateStats(pet.AvatarDescription, pet.Level, pet.Rank, new(hpFluct, strengthFluct));

    /// <summary>
    /// The level is used as given, without a clamp to what the pet's rank allows, so the caller
    /// passes one that fits.
    /// </summary>
    public static BaseStatsModel CreateLevelUpStats(PetModel pet, int level) =>
        CreateStats(pet.AvatarDescription, level, pet.Rank, GetFlucts(pet));

    /// <summary>
    /// Needs a pet below its top rank, since the next rank is looked up in the skin's table. A pet
    /// of level 20 and rank 2 is shown at level 20 and rank 3, together with the level capacity of
    /// rank 3.
    /// </summary>
    public static BaseStatsModel CreateRankUpStats(PetModel pet)
    {
        var stats = CreateStats(pet.AvatarDescription, pet.Level, pet.Rank + 1, GetFlucts(pet));
        stats.LevelCapacity = pet.SkinDescription.Ranks.GetRank(pet.Rank + 1).LevelCapacity;
        return stats;
    }

    /// <summary>The range that a preset can give. The limits of the codex are left aside.</summary>
    public static MinMaxStatsModel CreatePetPresetStats(
        PetPresetDescription preset, int bpLevel, bool isWorkerPurchase, bool isCodexPurchase)
    {
        var avatar = preset.PetSkin.AvatarDescription;
        // Uses the same choice of variant as CreateArgsFromPetPreset, so the preview and the pet
        // that is made agree on which overrides apply.
        var variant = FindVariant(preset, bpLevel, isWorkerPurchase, isCodexPurchase);
        int rank = variant?.Rank ?? preset.Rank;
        // The clamp takes the rank into account, so the rank has to be settled first.
        int level = PetsModel.ClampLvl(avatar, variant?.Level ?? preset.Level, rank);
        // A variant fixes the fluctuations, so both ends are equal; without one, the range comes
        // from the preset's override or from the limits of the rank.
        var (min, max) = variant is null
            ? GetFluctRange(preset, preset.PetSkin, rank)
            : (new(variant.HealthFluct, variant.StrengthFluct), new(variant.HealthFluct, variant.StrengthFluct));
        return new MinMaxStatsModel
        {
            PetPreset = preset, Min = CreateStats(avatar, level, rank, min), Max = CreateUpperStats(avatar, level, rank, max),
        };
    }

    /// <summary>The range of a kind at the highest rank and level that the player has unlocked for it.</summary>
    public MinMaxStatsModel CreateCodexPetStats(PetCodexRecordDescription codexPet)
    {
        var skin = codexPet.PetSkin;
        var record = world.Player.Codex.Pets.GetPetModel(skin);
        // An unexplored kind is shown with rank, level and fluctuations all 0. The same check
        // guards each lookup below, so the rank table is never asked for rank 0 on its behalf.
        int rank = record.CheckExplored() ? record.RankCapacity : 0;
        int level = record.CheckExplored() ? skin.Ranks.GetRank(rank).LevelCapacity : 0;
        var (min, max) = record.CheckExplored() ? GetFluctRange(null, skin, rank) : default;
        return new MinMaxStatsModel
        {
            CodexPet = codexPet,
            Min = CreateStats(skin.AvatarDescription, level, rank, min, applyPerks: false),
            Max = CreateUpperStats(skin.AvatarDescription, level, rank, max, applyPerks: false),
        };
    }

    private static Flucts GetFlucts(PetModel pet) => new(pet.CharacterModel.Stats.Health.HpFluct, pet.CharacterModel.Stats.Strength.Fluct);

    /// <summary>No fluctuation changes the resistance to being caught, so only the lower end of a range has it.</summary>
    private static BaseStatsModel CreateUpperStats(AvatarDescription avatar, int level, int rank, Flucts flucts, bool applyPerks = true)
    {
        var stats = CreateStats(avatar, level, rank, flucts, applyPerks);
        // Replaces the computed value with an empty model, which must happen after CreateStats
        // because that fills it in.
        stats.CatchResistance = new();
        return stats;
    }

    private static BaseStatsModel CreateStats(AvatarDescription avatar, int level, int rank, Flucts flucts, bool applyPerks = true) => new()
    {
        Health = GetHealthStatModel(avatar, level, rank, flucts.Health, applyPerks),
        Strength = GetStrengthStatModel(avatar, level, rank, flucts.Strength),
        Resistance = GetResistanceStatModel(avatar, level, rank),
        CatchResistance = GetCatchResistanceStatModel(avatar, rank),
    };
}
