/*
 * Reads the shared pet settings from one configuration node during construction and keeps them
 * unchanged. Values that hold for each pet alike are exposed as read, while the hunger numbers
 * stay private, because they only apply together with a rank and the methods at the end combine
 * them. PetsModel reaches these settings through the world's references and takes from them the
 * shares of experience, the gender weights and the difficulties.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Pets;

/// <summary>The settings that all pets share.</summary>
public sealed class PetsCommonDescription(RawNode node, References references)
{
    /// <summary>
    /// The maximum at rank 0, to which GetPetHungerMax adds the rank.
    /// </summary>
    private readonly int _petHungerMax = node.GetInt("pet_hunger_max");
    private readonly int _petHungerPerDay = node.GetInt("pet_hunger_per_day");
    private readonly float _petHungerPerDayRankMultiplier = node.GetFloat("pet_hunger_per_day_rank_multiplier");

    public double HealthRegenPerMinute { get; } = node.GetDouble("health_regen_per_minute");

    /// <summary>The health with which a wounded pet is fit again.</summary>
    public float MinHealthToUnlock { get; } = node.GetFloat("min_health_to_unlock");

    public bool PlayerExperienceSharingEnabled { get; } = node.GetBool("player_experience_sharing_enabled");
    /// <summary>
    /// The spawned pet's share of the player's experience at level 1. The value per level is added
    /// for each level above the first, and the minimum is the floor for the sum.
    /// </summary>
    public float SpawnedPetGainExpPercent { get; } = node.GetFloat("spawned_pet_gain_exp_percent");
    public float SpawnedPetGainExpPercentPerLevel { get; } = node.GetFloat("spawned_pet_gain_exp_percent_per_level");
    public float MinSpawnedPetGainExpPercent { get; } = node.GetFloat("min_spawned_pet_gain_exp_percent");
    /// <summary>
    /// Each pocket pet other than the spawned one gets this whole percentage; it is not divided
    /// among them.
    /// </summary>
    public float PocketPetsGainExpPercent { get; } = node.GetFloat("pocket_pets_gain_exp_percent");
    public int InitialWorkerSlots { get; } = node.GetInt("initial_worker_slots");

    /// <summary>Without a band.</summary>
    public int InitialPocketSlots { get; } = node.GetInt("initial_pocket_slots");

    public int InitialTotalSlots { get; } = node.GetInt("initial_total_slots");
    public int MaxPocketSlots { get; } = node.GetInt("max_pocket_slots");
    public int FeederWarningPercent { get; } = node.GetInt("feeder_warning_percent");
    public int FeederCriticalPercent { get; } = node.GetInt("feeder_critical_percent");

    /// <summary>The saved stream of fluctuations, genders, perks and egg bags.</summary>
    public string RandomId { get; } = node.GetId<RandomDescription>("random_id");

    /// <summary>The saved stream that decides whether an egg is shiny.</summary>
    public string EggRandomId { get; } = node.GetId<RandomDescription>("egg_random_id");

    /// <summary>Percent of males, as is that of the other group.</summary>
    public double GenderGroup1MaleModifier { get; } = node.GetDouble("gender_group_1_male_modifier");

    /// <summary>
    /// The weight of females is what is left to 100, so a value of 45 means 55 for them.
    /// </summary>
    public double GenderGroup2MaleModifier { get; } = node.GetDouble("gender_group_2_male_modifier");
    public PetsGenderKarmicDiceDescription GenderKarmicDice { get; } = new(node.TryGetNode("gender_karmic_dice"));

    /// <summary>
    /// The relations are looked up during construction, so the references must already hold them
    /// when these settings are built.
    /// </summary>
    public BehaviourRelationsDescription.Relation WorkerBehaviourRelation { get; } =
        references.BehaviourRelations.Relations[node.GetString("worker_behaviour_relation_id")];

    public BehaviourRelationsDescription.Relation VisualWorkerBehaviourRelation { get; } =
        references.BehaviourRelations.Relations[node.GetString("visual_worker_behaviour_relation_id")];

    public BehaviourRelationsDescription.Relation BattleBehaviourRelation { get; } =
        references.BehaviourRelations.Relations[node.GetString("battle_behaviour_relation_id")];

    public PetsStatsCommonDescription PetsStats { get; } = new(node.TryGetNode("combat_pets"), references);

    /// <summary>All bought vault slots at the first level, at the second, and so on.</summary>
    public List<int> BoughtPetSlotsCount { get; } = node.GetIntList("bought_pet_slots_count");

    public List<string> BoughtPetSlotsTransactionsIds { get; } = node.GetTransactions("bought_pet_slots_iap_transaction_ids");
    public string PetVaultSlotsPackId { get; } = node.GetId<ShopV2PackDescription>("pet_vault_slots_pack_id");
    public string PetExperienceBoosterPackId { get; } = node.GetString("pet_experience_booster_pack_id");

    /// <summary>The first that covers a difference of levels applies.</summary>
    public List<PetDifficultyDescription> Difficulties { get; } =
        node.GetNodeList("difficulties").ConvertAll(entry => new PetDifficultyDescription(entry));

    /// <summary>
    /// The part for the rank is cut to a whole number before it is added: a base of 100 and a
    /// multiplier of 2.5 give 100 + 7 = 107 at rank 3.
    /// </summary>
    public int GetPetHungerPerDay(int petRank) => _petHungerPerDay + (int)(_petHungerPerDayRankMultiplier * petRank);

    /// <summary>
    /// Each rank adds one point, so a base of 100 becomes 103 at rank 3.
    /// </summary>
    public int GetPetHungerMax(int petRank) => _petHungerMax + petRank;

    /// <summary>
    /// The index counts from 0, and one outside the list, negative ones included, gives null.
    /// </summary>
    public string? GetPetSlotsIapTransactionId(int index) => BoughtPetSlotsTransactionsIds.ElementAtOrDefault(index);
}
