using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Migrations.Pets;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Migration57;

/// <summary>
/// Carries pets over: their experience to the new levels, the highest rank of each kind to the codex, and the points
/// gathered for the next rank to DNA of the species.
/// </summary>
internal sealed class PetConversion
{
    private const int MaxRank = 4;

    /// <summary>The experience at which the old levels began; the last number ended the last one.</summary>
    private static readonly int[] _oldPetLevelsTable =
    [
        0, 6, 14, 22, 39, 52, 67, 100, 130, 195, 258, 387, 513, 736, 919, 1120,
        1341, 1589, 1879, 2215, 2600, 3038, 3531, 4085, 4702, 5417, 6235, 7165, 8214, 9353, 10588, 11924,
        13369, 14928, 16609, 18419, 20378, 22496, 24809, 27330, 30101, 33138, 36328, 39807, 43595, 47712,
    ];

    /// <summary>The highest level of a pet by the stage of its evolution, from 1, and its rank, from 0.</summary>
    private static readonly int[][] _petEvoRankLevelCapTable =
    [
        [15, 20, 25, 35, 40],
        [45, 55, 65, 75, 80],
        [85, 95, 105, 115, 120],
    ];

    private readonly RawNode _player;
    private readonly int _playerLevel;
    private readonly RawNode _codexRecords;
    private readonly RawNode _ownedPets;
    private readonly Dictionary<string, PetGroup> _groups = [];

    public PetConversion(RawNode player, int playerLevel)
    {
        _player = player;
        _playerLevel = playerLevel;
        _codexRecords = PetCodex.Records(player);
        _ownedPets = player.TryGetPath("pets", "owned_pets");
    }

    public void Convert()
    {
        foreach (string key in _ownedPets.Keys)
            RecordRank(_ownedPets.TryGetNode(key));
        GroupKnownPets(_player.TryGetPath("pets", "pet_stats"));
        foreach (string key in _ownedPets.Keys)
            ConvertLevel(_ownedPets.TryGetNode(key));

        var dna = new DnaConversion(_codexRecords, _groups);
        _player.TryGetNode("codex_book")["codex_pets"] = new RawNode { ["murvel_species"] = dna.Species };
        dna.ConvertRankPoints();

        var incubator = _player.TryGetPath("pets", "incubator");
        dna.ConvertEggs(incubator.TryGetNode("egg_groups"));
        incubator.Remove("egg_groups");
        dna.OpenInitialPets(_player.TryGetNode("tutorial").GetString("initial_selected_pet_preset"));
    }

    private void RecordRank(RawNode pet)
    {
        var record = PetCodex.PetCodexRecord(_codexRecords, pet.GetString("proto_pet_id"));
        PetCodex.CodexPetStatistics(record).Raise("max_rank", pet.TryGetNode("character_data").GetInt("rank") + 1);
    }

    /// <summary>Kinds that the player has had count as owned, even when no such pet is left.</summary>
    private void GroupKnownPets(RawNode petStats)
    {
        foreach (string id in petStats.Keys)
        {
            var statistics = PetCodex.PetCodexRecord(_codexRecords, id).TryGetNode("codex_pet_statistics");
            if (petStats.GetNode(id).GetInt("Total") < 1)
                continue;

            statistics.Raise("max_rank", 1);
            _groups.Add(id, new PetGroup(statistics.GetInt("max_rank")));
        }
    }

    private void ConvertLevel(RawNode pet)
    {
        string id = pet.GetString("proto_pet_id");
        if (id == "")
            return;

        if (!_groups.TryGetValue(id, out var group))
        {
            var record = PetCodex.PetCodexRecord(_codexRecords, id);
            _groups[id] = group = new PetGroup(record.TryGetNode("codex_pet_statistics").GetInt("max_rank"));
        }

        var character = pet.TryGetNode("character_data");
        group.Pets.Add(character);

        int cap = _petEvoRankLevelCapTable[PetSpecies.StageOf(id) - 1][Math.Min(MaxRank, character.GetInt("rank"))];
        (int level, int experience) = ConvertExperience(pet.GetDouble("exp"), cap);
        pet["exp"] = experience;
        character["mob_level"] = Math.Min(level, _playerLevel);
    }

    /// <summary>A pet keeps its share of the way through its level, unless the new level is the highest that it may have.</summary>
    private static (int Level, int Experience) ConvertExperience(double experience, int cap)
    {
        int oldLevel = PetLevels.CalculatePetLevel(experience, _oldPetLevelsTable);
        int newLevel = Migration57_MassMigrationNewEconomy10.NewLevel(oldLevel);
        int level = Math.Min(newLevel, cap);
        int start = PetLevels.Thresholds[level - 1];
        if (newLevel >= cap)
            return (level, start);

        double gained = experience - _oldPetLevelsTable[oldLevel - 1];
        double oldSpan = _oldPetLevelsTable[oldLevel] - _oldPetLevelsTable[oldLevel - 1];
        return (level, (int)(gained * (PetLevels.Thresholds[level] - start) / oldSpan + start));
    }
}
