using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Migrations.Pets;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Migration57;

/// <summary>
/// Ranks used to take points, which a pet gathered by being merged; now they take DNA of the species. The codex says up to
/// which rank each kind may go.
/// </summary>
internal sealed class DnaConversion(RawNode codexRecords, Dictionary<string, PetGroup> groups)
{
    private const int FullCapacity = 5;

    /// <summary>Points that each of the five old ranks took.</summary>
    private static readonly int[] _oldCommonMurPointsTable = [4, 20, 100, 500, 2500];

    /// <summary>DNA that the ranks take, by the stage of the evolution, from 1.</summary>
    private static readonly int[][] _dnaByStage = [[10, 20, 30, 40, 50], [70, 90, 110, 130, 150], [180, 210, 240, 270, 300]];

    /// <summary>DNA that the ranks of those take whose first stage is out of reach: the first rank includes hatching.</summary>
    private static readonly int[] _dnaOfHatched = [220, 90, 110, 130, 150];

    private static readonly HashSet<string> _hatched =
        ["murvel_winged_cat_2", "murvel_dogodeer_2", "murvel_octocat_2", "murvel_tusk_2", "murvel_crab_2"];

    private static readonly Dictionary<string, (int FullCharge, string PetId, int Dna)> _eggsDnaTable = new()
    {
        ["mur_egg_physical_1_common"] = (50, "murvel_dogodeer_2", 220),
        ["mur_egg_earth_1_common"] = (50, "murvel_octocat_2", 220),
        ["mur_egg_water_1_common"] = (50, "murvel_crab_2", 220),
        ["mur_egg_fire_1_common"] = (50, "murvel_deer_2", 220),
        ["mur_egg_arena_1_common"] = (15, "murvel_winged_cat_2", 220),
    };

    private static readonly Dictionary<string, string> _initialPetToCodexRecordIdTable = new()
    {
        ["preset_murvel_beaver_1"] = "murvel_beaver_1",
        ["preset_murvel_fish_1"] = "murvel_fish_1",
        ["preset_murvel_owl_1"] = "murvel_owl_1",
    };

    private static readonly string[] _initialPetCodexTable =
    [
        "murvel_owl_1", "murvel_cloud_fawn_1", "murvel_jelly_1", "murvel_cat_1", "murvel_fire_fox_1",
        "murvel_rabbit_1", "murvel_lynx_1", "murvel_licker_1", "murvel_lizard_1", "murvel_dog_1",
    ];

    /// <summary>DNA by species.</summary>
    public RawNode Species { get; } = [];

    /// <summary>
    /// The highest stage that the player has of a species decides: its points become DNA, and the stages below it are
    /// complete.
    /// </summary>
    public void ConvertRankPoints()
    {
        foreach (string[] chain in PetSpecies.ChainsBefore63.Values)
        {
            bool hasHigherStage = false;
            for (int i = chain.Length - 1; i >= 0; i--)
            {
                if (!groups.TryGetValue(chain[i], out var group))
                    continue;

                PetCodex.PetCodexRecord(codexRecords, chain[i])["rank_capacity"] = hasHigherStage ? FullCapacity : group.Rank;
                if (!hasHigherStage)
                {
                    int dna = ConvertPoints(group, DnaByRank(chain, i));
                    if (dna > 0)
                        SpeciesNode(chain[i])["dna_points"] = dna;
                }

                hasHigherStage = true;
            }
        }
    }

    /// <summary>Eggs are hatched with DNA too: a charged one gives as much of it as it was charged.</summary>
    public void ConvertEggs(RawNode eggGroups)
    {
        foreach (string egg in eggGroups.Keys)
        {
            int charge = eggGroups.GetNode(egg).GetInt("charge");
            if (charge < 1)
                continue;

            (int fullCharge, string petId, int dna) = _eggsDnaTable[egg];
            var species = SpeciesNode(petId);
            species["dna_points"] = Math.Min(species.GetInt("dna_points") + charge * dna / fullCharge, dna);
        }
    }

    /// <summary>Lets the pets that every player begins with, and the one that was chosen, have their first rank.</summary>
    public void OpenInitialPets(string chosenPreset)
    {
        if (_initialPetToCodexRecordIdTable.TryGetValue(chosenPreset, out string? chosen))
            OpenFirstRank(chosen);
        foreach (string id in _initialPetCodexTable)
            OpenFirstRank(id);
    }

    private void OpenFirstRank(string id) =>
        PetCodex.PetCodexRecord(codexRecords, id).Raise("rank_capacity", 1);

    private RawNode SpeciesNode(string petId) => Species.GetOrCreateNode(PetSpecies.SpeciesOf(petId));

    /// <summary>DNA for the ranks of a pet, from 0; what follows the last is the first rank of the next stage.</summary>
    private static int[] DnaByRank(string[] chain, int index)
    {
        int[] dna = Dna(chain[index]);
        return index + 1 < chain.Length ? [.. dna, Dna(chain[index + 1])[0]] : [.. dna, 0];
    }

    private static int[] Dna(string petId) =>
        _hatched.Contains(petId) ? _dnaOfHatched : _dnaByStage[PetSpecies.StageOf(petId) - 1];

    /// <summary>What the best pet's points are worth beyond the rank that its kind has reached.</summary>
    private static int ConvertPoints(PetGroup group, int[] dnaByRank)
    {
        if (group.Pets.Count == 0)
            return 0;

        int points = Math.Min(group.Pets.Max(Points), _oldCommonMurPointsTable.Sum());
        int paidRanks = 0;
        while (paidRanks < _oldCommonMurPointsTable.Length && points >= _oldCommonMurPointsTable[paidRanks])
            points -= _oldCommonMurPointsTable[paidRanks++];

        int dna = 0;
        for (int rank = group.Rank; rank <= paidRanks; rank++)
            dna += dnaByRank[rank];
        if (points > 0 && paidRanks < _oldCommonMurPointsTable.Length)
            dna += points * dnaByRank[paidRanks + 1] / _oldCommonMurPointsTable[paidRanks];
        return dna;
    }

    /// <summary>All points that went into a pet: those of its ranks and those towards the next one.</summary>
    private static int Points(RawNode character) =>
        character.GetInt("mp") + _oldCommonMurPointsTable.Take(Math.Min(4, character.GetInt("rank"))).Sum();
}
