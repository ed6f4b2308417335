/*
 * Gives each owned pet that has a skin a fixed rating in override_pet_rating_id. CalculateScore
 * adds up points for species, perks, flucts and shininess, and FindRatingType turns the sum into a
 * letter. The score needs the fluct of resistance, which Flucts in Migration64 removes from
 * characters, so this has to run before it.
 */
using Murvel.Shared.Migrations.Pets;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>Rates every pet once by rules that have changed since, so that none seems to get worse.</summary>
public sealed class Migration60_OverridePetRating : Migration
{
    private const int ShinyScore = 25;
    /// <summary>
    /// Counts for each species that _rareSpeciesScores doesn't list.
    /// </summary>
    private const int CommonSpeciesScore = 100;

    private static readonly Dictionary<string, int> _rareSpeciesScores = new()
    {
        ["murvel_fish"] = 150,
        ["murvel_beaver"] = 150,
        ["murvel_deer"] = 150,
        ["murvel_hamster"] = 150,
        ["murvel_owl"] = 150,
        ["murvel_stone"] = 150,
        ["murvel_snake"] = 150,
        ["murvel_dogodeer"] = 150,
        ["murvel_firefrog"] = 150,
        ["murvel_owlbear"] = 150,
        ["murvel_crab"] = 150,
        ["murvel_winged_cat"] = 150,
        ["murvel_dragon"] = 150,
        ["murvel_octocat"] = 150,
        ["murvel_nest"] = 150,
        ["murvel_pegasus"] = 240,
        ["murvel_devil"] = 240,
    };

    /// <summary>
    /// CalculateScore reads this with the indexer, which throws for an unknown key. Perks worth 0
    /// therefore need an entry as much as the others do.
    /// </summary>
    private static readonly Dictionary<string, int> _perkScoresTable = new()
    {
        ["taunt_murvel_pet"] = 0,
        ["debuff_movespeed_5"] = -20,
        ["buff_movespeed_5"] = 10,
        ["buff_movespeed_10"] = 20,
        ["debuff_attack_5"] = -20,
        ["buff_attack_5"] = 10,
        ["buff_attack_10"] = 20,
        ["debuff_health_points_10"] = -20,
        ["buff_health_points_10"] = 10,
        ["buff_health_points_20"] = 20,
        ["debuff_appetite_10"] = -20,
        ["buff_appetite_10"] = 10,
        ["buff_appetite_20"] = 20,
        ["debuff_work_speed_10"] = -30,
        ["buff_work_speed_20"] = 15,
        ["buff_work_speed_40"] = 30,
        ["buff_evasion_5"] = 10,
        ["buff_evasion_10"] = 20,
        ["debuff_taunt_time_1"] = -30,
        ["buff_taunt_time_1"] = 15,
        ["buff_taunt_time_2"] = 30,
        ["debuff_player_attack_10"] = -30,
        ["buff_player_attack_10"] = 15,
        ["buff_player_attack_15"] = 30,
        ["tooltip_random_perk"] = 0,
    };

    public override void Run(RawNode data)
    {
        var ownedPets = data.TryGetPath("player", "pets", "owned_pets");
        foreach (string key in ownedPets.Keys)
        {
            var pet = ownedPets.TryGetNode(key);
            string skin = pet.GetString("pet_skin_id");
            // A pet without a skin has no species to score and gets no rating.
            if (skin != "")
                pet["override_pet_rating_id"] = FindRatingType(CalculateScore(skin, pet.TryGetNode("character_data")));
        }
    }

    private static int CalculateScore(string skin, RawNode character)
    {
        var stats = character.TryGetNode("stats");
        // The three are added before the cast below drops the fraction: 10.5 + 10.5 + 10 counts as
        // 31, not 30.
        float flucts = stats.TryGetNode("health").GetFloat("fluct")
            + stats.TryGetNode("strength").GetFloat("fluct")
            + stats.TryGetNode("resistance").GetFloat("fluct");

        // A shiny pet of a common species with buff_attack_10, debuff_appetite_10 and flucts of
        // 30.7 gets 100 + 20 - 20 + 30 + 25 = 155, which is a "B".
        return _rareSpeciesScores.GetValueOrDefault(PetSpecies.SpeciesOf(skin), CommonSpeciesScore)
            + character.GetStringList("perks").Sum(perk => _perkScoresTable[perk])
            + (int)flucts
            + (character.TryGetNode("customization").GetInt("shiny") > 0 ? ShinyScore : 0);
    }

    /// <summary>
    /// The arms are tried from the top and each bound is exclusive: 119 is still a "D", 120 is a
    /// "C". Scores below zero end up in "D" too.
    /// </summary>
    private static string FindRatingType(int score) => score switch
    {
        < 120 => "D",
        < 140 => "C",
        < 170 => "B",
        < 210 => "A",
        < 280 => "S",
        < 370 => "SS",
        _ => "SSS",
    };
}
