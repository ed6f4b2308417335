/*
 * Moves a player's pets to ranks that count through a whole species. Convert first lets
 * ConvertSpecies write DNA and capacities into the codex records, then OpenHiddenRanks, which
 * reads both, and last goes through the owned pets to change rank, level and perks.
 * SpeciesToCurrentPetSkin is empty until Convert has run. Convert must run only once on a save,
 * because ConvertPet adds the first rank of the skin to the rank that is stored.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Migrations.Pets;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Migration64;

/// <summary>
/// Ranks no longer begin anew with each stage of a species. DNA is kept with the codex record of the stage that uses it,
/// and pets whose rank allows more levels than before are raised.
/// </summary>
internal sealed class PetRanks(RawNode data)
{
    /// <summary>Rank capacity with which a stage is complete.</summary>
    private const int CompleteStage = 5;

    /// <summary>The rank from which each kind of pet can be met.</summary>
    private static readonly Dictionary<string, int> _codexRecordFirstStepRank = new()
    {
        ["murvel_deer_1"] = 1,
        ["murvel_lynx_1"] = 1,
        ["murvel_owl_1"] = 1,
        ["murvel_fire_fox_1"] = 1,
        ["murvel_beaver_1"] = 1,
        ["murvel_cat_1"] = 1,
        ["murvel_lizard_1"] = 1,
        ["murvel_jelly_1"] = 1,
        ["murvel_rabbit_1"] = 1,
        ["murvel_licker_1"] = 1,
        ["murvel_tusk_2"] = 1,
        ["murvel_snake_1"] = 1,
        ["murvel_cloud_fawn_1"] = 1,
        ["murvel_owlbear_1"] = 3,
        ["murvel_stone_1"] = 3,
        ["murvel_salamander_1"] = 3,
        ["murvel_rabbit_2"] = 3,
        ["murvel_lampbug_1"] = 3,
        ["murvel_dog_1"] = 3,
        ["murvel_fish_1"] = 3,
        ["murvel_firefrog_1"] = 6,
        ["murvel_fire_fox_2"] = 6,
        ["murvel_stone_2"] = 6,
        ["murvel_nest_1"] = 6,
        ["murvel_jelly_2"] = 6,
        ["murvel_bubble_fish_1"] = 6,
        ["murvel_snake_2"] = 6,
        ["murvel_cloudy_1"] = 6,
        ["murvel_deer_2"] = 8,
        ["murvel_dragon_1"] = 8,
        ["murvel_cat_2"] = 8,
        ["murvel_lizard_2"] = 8,
        ["murvel_metal_bug_1"] = 8,
        ["murvel_licker_2"] = 8,
        ["murvel_dog_2"] = 8,
        ["murvel_cloud_fawn_2"] = 8,
        ["murvel_owlbear_2"] = 11,
        ["murvel_owl_2"] = 11,
        ["murvel_beaver_2"] = 11,
        ["murvel_hamster_1"] = 11,
        ["murvel_bear_1"] = 11,
        ["murvel_snake_3"] = 11,
        ["murvel_moth_1"] = 11,
        ["murvel_firefrog_2"] = 13,
        ["murvel_salamander_2"] = 13,
        ["murvel_metal_bug_2"] = 13,
        ["murvel_pegasus_2"] = 13,
        ["murvel_dog_3"] = 13,
        ["murvel_fish_2"] = 13,
        ["murvel_lynx_2"] = 16,
        ["murvel_octocat_2"] = 16,
        ["murvel_hamster_2"] = 16,
        ["murvel_crab_2"] = 16,
        ["murvel_cloud_fawn_3"] = 16,
        ["murvel_cat_3"] = 18,
        ["murvel_lizard_3"] = 18,
        ["murvel_winged_cat_2"] = 18,
        ["murvel_dogodeer_2"] = 18,
        ["murvel_beaver_3"] = 21,
        ["murvel_devil_2"] = 23,
    };

    /// <summary>The highest level of each rank, before and now.</summary>
    private static readonly (int Old, int New)[] _rankToLevelCapsTable =
    [
        (15, 10), (20, 15), (25, 25), (30, 30), (35, 40),
        (45, 50), (50, 55), (55, 65), (60, 70), (65, 80),
        (75, 90), (80, 95), (85, 105), (90, 110), (95, 120),
        (105, 130), (110, 135), (115, 145), (120, 150), (125, 160),
        (135, 170), (140, 175), (145, 185), (150, 190), (155, 200),
    ];

    /// <summary>Lasting perks for the old ones. A pet has one at most: the smallest number wins.</summary>
    private static readonly Dictionary<string, (int Priority, string PerkId)> _perkExchangeTable = new()
    {
        ["buff_attack_5"] = (1, "perk_team_aura_damage_common"),
        ["buff_attack_10"] = (1, "perk_team_aura_damage_common"),
        ["buff_player_attack_15"] = (2, "perk_team_aura_critical_chance_common"),
        ["buff_player_attack_10"] = (2, "perk_team_aura_critical_chance_common"),
        ["buff_taunt_time_2"] = (3, "perk_team_aura_resistance_common"),
        ["buff_taunt_time_1"] = (3, "perk_team_aura_resistance_common"),
        ["buff_health_points_20"] = (4, "perk_team_aura_health_common"),
        ["buff_health_points_10"] = (4, "perk_team_aura_health_common"),
        ["buff_work_speed_40"] = (5, "perk_team_work_level_common"),
        ["buff_work_speed_20"] = (5, "perk_team_work_level_common"),
        ["buff_appetite_20"] = (5, "perk_team_work_level_common"),
        ["buff_appetite_10"] = (5, "perk_team_work_level_common"),
        ["buff_movespeed_10"] = (6, "perk_team_aura_move_speed_common"),
        ["buff_movespeed_5"] = (6, "perk_team_aura_move_speed_common"),
    };

    private readonly RawNode _player = data.TryGetNode("player");

    /// <summary>The pet of the stage that each species has reached.</summary>
    public Dictionary<string, string> SpeciesToCurrentPetSkin { get; } = [];

    public void Convert()
    {
        var codexBook = _player.TryGetNode("codex_book");
        var records = PetCodex.Records(_player);
        var dna = codexBook.TryGetPath("codex_pets", "murvel_species");
        foreach ((string species, string[] chain) in PetSpecies.EvoChains)
            ConvertSpecies(species, chain, records, dna.TryGetNode(species).GetInt("dna_points"));
        // ConvertSpecies has written the DNA of the species in EvoChains to their records by now,
        // so the old place can go.
        codexBook.Remove("codex_pets");
        OpenHiddenRanks(records);

        int playerLevel = _player.TryGetNode("character").GetInt("mob_level");
        var ownedPets = _player.TryGetPath("pets", "owned_pets");
        foreach (string key in ownedPets.Keys)
        {
            var pet = ownedPets.TryGetNode(key);
            ConvertPet(pet, playerLevel);
            // Pets without a skin come here too: ConvertPet leaves them early, but they still get
            // their persistent_perks node.
            ExchangePerks(pet.TryGetNode("character_data"));
        }
    }

    private void ConvertSpecies(string species, string[] chain, RawNode records, int dna)
    {
        // The old capacities are copied before the loop below overwrites rank_capacity, since the
        // test for the next stage needs the old value of the one before it.
        int[] capacities = [.. chain.Select(skin => records.TryGetNode(skin).GetInt("rank_capacity"))];
        // The highest rank over the stages that have a capacity, or 0 when none has. If a second
        // stage began at rank 10 and had capacity 3, this would be 13, and the first stage would
        // get 13 as well.
        int maxRank = chain.Zip(capacities, (skin, capacity) => capacity > 0 ? PetSpecies.FirstRankOf(skin) + capacity : 0).Max();
        SpeciesToCurrentPetSkin[species] = chain[0];
        for (int i = 0; i < chain.Length; i++)
        {
            // A stage is reached if it has a capacity, is the first one, or follows a complete
            // one. With capacities 5, 0 and 0 the first two are reached and the third isn't. The
            // last reached stage overwrites the earlier ones in SpeciesToCurrentPetSkin, here the
            // second.
            bool isReached = capacities[i] > 0 || i == 0 || capacities[i - 1] == CompleteStage;
            if (!isReached)
                continue;

            SpeciesToCurrentPetSkin[species] = chain[i];
            // A player can have DNA of pets that the codex does not know yet.
            var record = dna > 0 ? PetCodex.PetCodexRecord(records, chain[i]) : records.TryGetNode(chain[i]);
            // A reached stage without capacity gets none here; OpenHiddenRanks can still open it
            // if it has DNA.
            if (capacities[i] > 0)
                record["rank_capacity"] = maxRank;
            // Each reached stage gets the whole DNA of the species, not a share of it.
            record["dna_points"] = dna;
        }
    }

    /// <summary>DNA of a pet that the player can't meet yet may be used up to a rank that goes with the player's level.</summary>
    private void OpenHiddenRanks(RawNode records)
    {
        int hiddenRank = ConvertBpLevelToHiddenPetRankCapacity(StoryBattlepass.Level(data));
        foreach (string id in records.Keys)
        {
            // Kinds that can be met at hiddenRank or earlier stay as they are. At story level 25
            // hiddenRank is 3, so a kind of rank 6 with DNA and no capacity gets capacity 3, while
            // one of rank 3 is skipped. The indexer throws on an id that the table lacks, so each
            // id in the codex needs a row there.
            if (id == "" || _codexRecordFirstStepRank[id] <= hiddenRank)
                continue;

            var record = records.TryGetNode(id);
            if (record.GetInt("rank_capacity") == 0 && record.GetInt("dna_points") > 0)
                record["rank_capacity"] = hiddenRank;
        }
    }

    /// <summary>
    /// The bounds are exclusive: level 19 gives 1, level 20 gives 3, and 60 or more gives 9.
    /// </summary>
    private static int ConvertBpLevelToHiddenPetRankCapacity(int level) => level switch
    {
        < 20 => 1,
        < 40 => 3,
        < 60 => 6,
        _ => 9,
    };

    private static void ConvertPet(RawNode pet, int playerLevel)
    {
        string skin = pet.GetString("pet_skin_id");
        if (skin == "")
            return;

        var character = pet.TryGetNode("character_data");
        // The stored rank counts within the stage, and the first rank of the skin makes it count
        // through the species. First rank 10 and stored rank 3 give 13, which picks the caps 90
        // and 110 below.
        int rank = PetSpecies.FirstRankOf(skin) + character.GetInt("rank");
        character["rank"] = rank;

        double experience = pet.GetDouble("exp");
        int level = PetLevels.CalculatePetLevel(experience);
        // Ranks past the end of the table and pets at the top level keep their level and
        // experience, but their new rank is already written.
        if (rank >= _rankToLevelCapsTable.Length || level >= PetLevels.Max)
            return;

        (int oldCap, int newCap) = _rankToLevelCapsTable[rank];
        // The level grows as its cap does, rounded up, but not past the player's level or
        // PetLevels.Max. At rank 8 the cap goes from 60 to 70, so level 30 becomes 35, or 33 if
        // the player is at level 33.
        int newLevel = Math.Min(playerLevel, Math.Min(PetLevels.Max, DivideUp(level * newCap, oldCap)));
        // Pets are raised but not lowered. Rank 0 goes from cap 15 to 10, which would take a pet
        // of level 15 down to 10, and a player of low level would pull pets down too.
        if (newLevel <= level)
            return;

        pet["exp"] = MoveExperience((int)Math.Ceiling(experience), level, newLevel);
        character["mob_level"] = newLevel;
    }

    /// <summary>A pet keeps its share of the way through its level.</summary>
    private static int MoveExperience(int experience, int level, int newLevel)
    {
        // Level n runs from starts[n - 1] to starts[n], so both levels must be at least 1 and have
        // an entry after their own start. If the old level ran from 100 to 200 and the new one
        // from 400 to 600, experience 150 would be halfway and become 500.
        int[] starts = PetLevels.Thresholds;
        int span = starts[level] - starts[level - 1];
        int newSpan = starts[newLevel] - starts[newLevel - 1];
        return starts[newLevel - 1] + DivideUp(newSpan * (experience - starts[level - 1]), span);
    }

    /// <summary>
    /// Rounds up for values from zero and divisors above zero: 7 by 2 gives 4, 6 by 2 gives 3.
    /// </summary>
    private static int DivideUp(int value, int divisor) => (value + divisor - 1) / divisor;

    private static void ExchangePerks(RawNode character)
    {
        var persistentPerks = new RawNode();
        // The node is added even when no perk is exchanged, and then stays empty. The old perks
        // list is only read.
        character.Add("persistent_perks", persistentPerks);
        var exchanged = character.GetStringList("perks")
            .Where(_perkExchangeTable.ContainsKey)
            .Select(perk => _perkExchangeTable[perk])
            .ToList();
        // With buff_work_speed_20 and buff_attack_5 the priorities are 5 and 1, so the pet gets
        // perk_team_aura_damage_common alone. Perks of equal priority lead to the same new perk,
        // so a tie makes no difference.
        if (exchanged.Count > 0)
            persistentPerks["perks"] = new RawList { exchanged.MinBy(perk => perk.Priority).PerkId };
    }
}
