using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Migrations.Pets;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>
/// The new levels have lower caps for each rank than the pets that were carried over may exceed: a pet beyond its cap is
/// ranked up once, or evolves when it had the last rank.
/// </summary>
public sealed class Migration58_MassPostMigrationNewEconomy10 : Migration
{
    private const string RetiredResource = "mur_resourse_unique_bridge_1";
    private const int MaxRank = 4;

    /// <summary>
    /// By the stage of the evolution, from 1, and the rank, from 0: the highest level that counts, and the level above which
    /// a pet must be ranked up.
    /// </summary>
    private static readonly (int[] Ceilings, int[] Caps)[] _petEvoRankLevelCapTable =
    [
        ([15, 20, 25, 35, 40], [15, 20, 25, 30, 35]),
        ([45, 55, 65, 75, 80], [45, 50, 55, 60, 65]),
        ([85, 95, 105, 115, 120], [75, 80, 85, 90, 95]),
    ];

    public override void Run(RawNode data)
    {
        var player = data.TryGetNode("player");
        RemoveRetiredResource(data);

        var technologies = player.GetOrCreateNode("technologies");
        if (!technologies.ContainsKey("unlocked_protopet_ids"))
            technologies["unlocked_protopet_ids"] = new RawList();
        var unlocked = technologies.GetArray("unlocked_protopet_ids");

        var codexRecords = PetCodex.Records(player);
        player.TryGetNode("codex_book").GetOrCreateNode("codex_pets", "murvel_species");

        // A level below 1 has no experience to go with.
        int playerLevel = Math.Max(1, player.TryGetNode("character").GetInt("mob_level"));
        var pets = new OwnedPets(player.TryGetNode("pets"));
        foreach (string key in pets.Keys)
            Promote(pets, key, playerLevel, codexRecords, unlocked);
    }

    private static void RemoveRetiredResource(RawNode data) => ItemWalker.Walk(
        data, new Visitor(["collections"], node =>
        {
            node.GetNode("collections").Remove(RetiredResource);
            return true;
        }));

    private static void Promote(OwnedPets pets, string key, int playerLevel, RawNode codexRecords, RawList unlocked)
    {
        var pet = pets[key];
        string id = pet.GetString("proto_pet_id");
        if (id == "")
            return;

        var record = PetCodex.PetCodexRecord(codexRecords, id);
        PetCodex.CodexPetStatistics(record);

        int rank = Math.Min(MaxRank, pet.TryGetNode("character_data").GetInt("rank"));
        double experience = pet.GetDouble("exp");
        int level = PetLevels.CalculatePetLevel(experience);
        (int[] ceilings, int[] caps) = _petEvoRankLevelCapTable[PetSpecies.StageOf(id) - 1];
        if (Math.Min(level, ceilings[rank]) <= caps[rank])
            return;

        string promotedId = id;
        if (rank < MaxRank)
        {
            rank++;
        }
        else if (NextStage(id) is { } next)
        {
            promotedId = next;
            rank = 0;
            pet = pets.EvolvePet(key, next);
            UnlockTechnologies(unlocked, next);
            record = PetCodex.PetCodexRecord(codexRecords, next);
        }

        var character = pet.TryGetNode("character_data");
        if (promotedId == id)
            character["rank"] = rank;
        int cap = _petEvoRankLevelCapTable[PetSpecies.StageOf(promotedId) - 1].Caps[rank];
        int newLevel = Math.Min(playerLevel, Math.Min(level, cap));
        pet["exp"] = CalculatePetExperienceForLevel(experience, newLevel, cap);
        character["mob_level"] = newLevel;
        PetCodex.CodexPetStatistics(record).Raise("max_rank", rank + 1);
        record.Raise("rank_capacity", rank + 1);
    }

    /// <summary>Keeps experience between the start of the new level and the start of the highest one.</summary>
    private static int CalculatePetExperienceForLevel(double experience, int level, int levelCap) => Math.Min(
        Math.Max((int)experience, PetLevels.Thresholds[Math.Min(PetLevels.Max, level) - 1]),
        PetLevels.Thresholds[Math.Min(PetLevels.Max, levelCap) - 1]);

    private static string? NextStage(string id)
    {
        string[] chain = PetSpecies.ChainsBefore63[PetSpecies.SpeciesOf(id)];
        int place = Array.IndexOf(chain, id);
        return place >= 0 && place + 1 < chain.Length ? chain[place + 1] : null;
    }

    /// <summary>Pets of the first stage can be caught without having been unlocked.</summary>
    private static void UnlockTechnologies(RawList unlocked, string id)
    {
        if (PetSpecies.StageOf(id) > 1 && !unlocked.Any(element => RawValue.ToText(element) == id))
            unlocked.Add(id);
    }
}
