namespace Murvel.Shared.Migrations.Pets;

/// <summary>
/// Species of pets and the stages of their evolution, as data versions 57 to 77 know them. A pet's id is the species and
/// the stage: "murvel_cat_2".
/// </summary>
internal static class PetSpecies
{
    private const int RanksOfStage = 5;

    // Species: first stage, last stage, last stage since data version 63, number of the first stage's avatar.
    private static readonly OrderedDictionary<string, (int First, int LastBefore63, int Last, int Avatar)> _species = new()
    {
        ["murvel_lizard"] = (1, 2, 3, 1),
        ["murvel_winged_cat"] = (2, 2, 2, 4),
        ["murvel_dogodeer"] = (2, 2, 2, 7),
        ["murvel_rabbit"] = (1, 2, 2, 10),
        ["murvel_beaver"] = (1, 3, 3, 13),
        ["murvel_licker"] = (1, 2, 2, 16),
        ["murvel_cloud_fawn"] = (1, 3, 3, 19),
        ["murvel_lynx"] = (1, 2, 2, 22),
        ["murvel_owl"] = (1, 2, 2, 25),
        ["murvel_dragon"] = (1, 1, 1, 28),
        ["murvel_hamster"] = (1, 2, 2, 31),
        ["murvel_moth"] = (1, 1, 1, 34),
        ["murvel_cat"] = (1, 3, 3, 37),
        ["murvel_fish"] = (1, 2, 2, 43),
        ["murvel_stone"] = (1, 2, 2, 46),
        ["murvel_jelly"] = (1, 2, 2, 49),
        ["murvel_salamander"] = (1, 2, 2, 52),
        ["murvel_octocat"] = (2, 2, 2, 55),
        ["murvel_dog"] = (1, 3, 3, 58),
        ["murvel_firefrog"] = (1, 1, 2, 61),
        ["murvel_snake"] = (1, 3, 3, 64),
        ["murvel_deer"] = (1, 2, 2, 67),
        ["murvel_owlbear"] = (1, 1, 2, 70),
        ["murvel_tusk"] = (2, 2, 2, 73),
        ["murvel_lampbug"] = (1, 1, 1, 76),
        ["murvel_crab"] = (2, 2, 2, 80),
        ["murvel_fire_fox"] = (1, 2, 2, 85),
        ["murvel_devil"] = (2, 2, 2, 88),
        ["murvel_metal_bug"] = (1, 2, 2, 91),
        ["murvel_nest"] = (1, 1, 1, 94),
        ["murvel_pegasus"] = (2, 2, 2, 99),
        ["murvel_bear"] = (1, 1, 1, 102),
        ["murvel_bubble_fish"] = (1, 1, 1, 105),
    };

    /// <summary>The ids of each species' pets, lowest stage first, before data version 63.</summary>
    public static readonly OrderedDictionary<string, string[]> ChainsBefore63 = Chains(species => species.LastBefore63);

    /// <summary>The ids of each species' pets, lowest stage first.</summary>
    public static readonly OrderedDictionary<string, string[]> EvoChains = Chains(species => species.Last);

    private static readonly Dictionary<string, string> _speciesByPet =
        EvoChains.SelectMany(chain => chain.Value, (chain, pet) => (chain.Key, pet)).ToDictionary(pair => pair.pet, pair => pair.Key);

    /// <exception cref="KeyNotFoundException">There is no such pet.</exception>
    public static string SpeciesOf(string petId) => _speciesByPet[petId];

    /// <summary>1 to 3.</summary>
    /// <exception cref="KeyNotFoundException">There is no such pet.</exception>
    public static int StageOf(string petId) => petId[SpeciesOf(petId).Length + 1] - '0';

    /// <summary>Ranks count on through the stages of a species, from 0: where those of a pet begin.</summary>
    /// <exception cref="KeyNotFoundException">There is no such pet.</exception>
    public static int FirstRankOf(string petId) => RanksOfStage * (StageOf(petId) - 1);

    /// <summary>The look of a pet's character.</summary>
    public static string AvatarId(string petId)
    {
        int number = _species[SpeciesOf(petId)].Avatar + StageOf(petId) - 1;
        string name = petId["murvel_".Length..].Replace("fire_fox", "firefox", StringComparison.Ordinal);
        return $"mur_avatar_murvel_{number:00}_{name}";
    }

    private static OrderedDictionary<string, string[]> Chains(Func<(int First, int LastBefore63, int Last, int Avatar), int> lastStage)
    {
        var chains = new OrderedDictionary<string, string[]>(_species.Count);
        foreach ((string species, var stages) in _species)
        {
            var numbers = Enumerable.Range(stages.First, lastStage(stages) - stages.First + 1);
            chains.Add(species, [.. numbers.Select(stage => $"{species}_{stage}")]);
        }

        return chains;
    }
}
