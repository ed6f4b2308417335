using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class PetsData
{
    /// <summary>The next pet gets this number.</summary>
    [JsonName("index")] public int Index;

    /// <summary>Pets that were used up by evolving others.</summary>
    [JsonName("evolved_counter")] public int EvolvedCounter;

    [JsonName("current_pet_id")] public string? CurrentPetId;
    [JsonName("spawned")] public bool Spawned;

    /// <summary>By instance id.</summary>
    [JsonName("owned_pets")] public Dictionary<string, PetData> OwnedPets = [];

    [JsonName("pet_food_amount")] public double PetFoodAmount;

    /// <summary>By skin id.</summary>
    [JsonName("pet_stats")] public Dictionary<string, PetStats> Stats = [];

    /// <summary>1 or 2; 0 until drawn.</summary>
    [JsonName("gender_group")] public int GenderGroup;

    [JsonName("gender_karmic_dice")] public KarmicDiceData GenderKarmicDice = new();
    [JsonName("incubator")] public PetIncubatorData Incubator = new();
    [JsonName("pet_vault")] public PetVaultData PetVault = new();
    [JsonName("last_sort_type")] public string? LastSortType;
    [JsonName("sorted_ascending")] public bool SortedAscending;
}
