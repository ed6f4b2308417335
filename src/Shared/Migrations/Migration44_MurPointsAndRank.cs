/*
 * Moves the mp and rank of each owned pet into its character_data and converts the points on the
 * way. Run maps the skin id to a kind and the kind to a row of old step sizes, then ConvertPoints
 * walks the steps from the current rank on and sums what they are worth now.
 * MurPointRangeKindScale values the step that is only partly filled. The rank is capped but not
 * raised by points, so the result can be larger than a single step.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>
/// Converts the points that pets gather for their rank to one scale for all, and keeps both with the pet's character.
/// </summary>
public sealed class Migration44_MurPointsAndRank : Migration
{
    private const int MaxRank = 4;

    /// <summary>For kinds that have no row of their own.</summary>
    private const string LastKind = "e3rare";

    /// <summary>Points for each step, from rank 0 on.</summary>
    private static readonly int[] _newCommonEvoPointsTable = [4, 20, 100, 500, 2500];

    /// <summary>The same before, by evolution and rarity.</summary>
    private static readonly Dictionary<string, int[]> _evoRarityPointsTable = new()
    {
        ["e1common"] = [2, 5, 9, 14, 20],
        ["e1rare"] = [3, 9, 15, 21, 27],
        ["e2common"] = [6, 12, 24, 48, 96],
        ["e2rare"] = [8, 16, 32, 64, 128],
        ["e3common"] = [8, 16, 32, 64, 128],
        ["e3rare"] = [10, 20, 40, 80, 160],
    };

    /// <summary>
    /// Shiny skins need rows of their own because the lookup takes the whole id, suffix included.
    /// </summary>
    private static readonly Dictionary<string, string> _skinToEvoRarityTable = new()
    {
        ["murvel_fire_fox_1"] = "e1common",
        ["murvel_fire_fox_1_shiny"] = "e1common",
        ["murvel_fire_fox_2"] = "e2common",
        ["murvel_fire_fox_2_shiny"] = "e2common",
        ["murvel_cat_1"] = "e1common",
        ["murvel_cat_1_shiny"] = "e1common",
        ["murvel_cat_2"] = "e2common",
        ["murvel_cat_2_shiny"] = "e2common",
        ["murvel_cat_3"] = "e3common",
        ["murvel_cat_3_shiny"] = "e3common",
        ["murvel_lizard_1"] = "e1common",
        ["murvel_lizard_2"] = "e2common",
        ["murvel_fish_1"] = "e1rare",
        ["murvel_fish_2"] = "e2rare",
        ["murvel_pegasus_2"] = "e2mythic",
        ["murvel_lynx_1"] = "e1common",
        ["murvel_lynx_1_shiny"] = "e1common",
        ["murvel_lynx_2"] = "e2common",
        ["murvel_lynx_2_shiny"] = "e2common",
        ["murvel_beaver_1"] = "e1rare",
        ["murvel_beaver_2"] = "e2rare",
        ["murvel_rabbit_1"] = "e1common",
        ["murvel_rabbit_1_shiny"] = "e1common",
        ["murvel_rabbit_2"] = "e2common",
        ["murvel_rabbit_2_shiny"] = "e2common",
        ["murvel_dog_1"] = "e1common",
        ["murvel_dog_2"] = "e2common",
        ["murvel_deer_1"] = "e1rare",
        ["murvel_deer_1_shiny"] = "e1rare",
        ["murvel_deer_2"] = "e2rare",
        ["murvel_deer_2_shiny"] = "e2rare",
        ["murvel_cloud_fawn_1"] = "e1common",
        ["murvel_cloud_fawn_2"] = "e2common",
        ["murvel_hamster_1"] = "e1rare",
        ["murvel_hamster_1_shiny"] = "e1rare",
        ["murvel_hamster_2"] = "e2rare",
        ["murvel_hamster_2_shiny"] = "e2rare",
        ["murvel_licker_1"] = "e1common",
        ["murvel_licker_2"] = "e2common",
        ["murvel_owl_1"] = "e1rare",
        ["murvel_owl_2"] = "e2rare",
        ["murvel_stone_1"] = "e1rare",
        ["murvel_stone_1_shiny"] = "e1rare",
        ["murvel_stone_2"] = "e2rare",
        ["murvel_stone_2_shiny"] = "e2rare",
        ["murvel_snake_1"] = "e1rare",
        ["murvel_snake_2"] = "e2rare",
        ["murvel_snake_3"] = "e3rare",
        ["murvel_bear_1"] = "e1common",
        ["murvel_jelly_1"] = "e1common",
        ["murvel_jelly_2"] = "e2common",
        ["murvel_dogodeer_2"] = "e2rare",
        ["murvel_salamander_1"] = "e1common",
        ["murvel_salamander_2"] = "e2common",
        ["murvel_firefrog_1"] = "e1rare",
        ["murvel_firefrog_2"] = "e2rare",
        ["murvel_owlbear_1"] = "e1rare",
        ["murvel_owlbear_2"] = "e2rare",
        ["murvel_tusk_2"] = "e2common",
        ["murvel_crab_2"] = "e2common",
        ["murvel_winged_cat_2"] = "e2rare",
        ["murvel_dragon_1"] = "e1rare",
        ["murvel_moth_1"] = "e1common",
        ["murvel_lampbug_1"] = "e1common",
    };

    public override void Run(RawNode data)
    {
        foreach (var pet in data.TryGetPath("player", "pets", "owned_pets").GetNodes())
        {
            // The indexer throws KeyNotFoundException for a skin without a row, so the table has
            // to list each skin id that an owned pet can carry.
            string kind = _skinToEvoRarityTable[pet.GetString("pet_skin_id")];
            // The kind e2mythic, used by murvel_pegasus_2, has no row of old steps and is
            // therefore read with those of e3rare.
            int[] oldPoints = _evoRarityPointsTable.GetValueOrDefault(kind) ?? _evoRarityPointsTable[LastKind];
            int rank = pet.GetInt("rank");
            int points = pet.GetInt("mp");
            pet.Remove("mp");
            pet.Remove("rank");

            var character = pet.TryGetNode("character_data");
            // A rank above 4 gets a flat 2500 points whatever the pet had gathered, while rank 4
            // itself still converts its points through the last step.
            character["mp"] = rank > MaxRank ? _newCommonEvoPointsTable[MaxRank] : ConvertPoints(rank, points, oldPoints);
            character["rank"] = Math.Min(rank, MaxRank);
        }
    }

    /// <summary>Full steps are worth the same step on the new scale, the last one its share of it.</summary>
    private static int ConvertPoints(int rank, int points, int[] oldPoints)
    {
        int newPoints = 0;
        // With e1common, rank 1 and 20 points: step 1 takes 5 and adds 20, step 2 takes 9 and adds
        // 100, and the 6 points left fill part of step 3, 6 * 500 / 14, which adds 214. The result
        // is 334. Points left over after the last step are worth nothing.
        for (int step = rank; step < oldPoints.Length && points > 0; step++)
        {
            newPoints += points < oldPoints[step]
                ? MurPointRangeKindScale(points, oldPoints[step], _newCommonEvoPointsTable[step])
                : _newCommonEvoPointsTable[step];
            // After a partly filled step this falls below zero, which ends the loop.
            points -= oldPoints[step];
        }

        return newPoints;
    }

    /// <summary>
    /// Rounds up where the new step is smaller than the old one, so that a started step is worth at
    /// least one point: 1 of 10 in the first step of e3rare is 0.4 and becomes 1. Elsewhere it
    /// rounds to the nearest number and halves go to the even one: 2 of 16 in the second step of
    /// e2rare is 2.5 and becomes 2.
    /// </summary>
    private static int MurPointRangeKindScale(int points, int oldStep, int newStep)
    {
        // The cast comes before the multiplication, so the product cannot overflow an int and the
        // division keeps its fraction.
        double scaled = (double)points * newStep / oldStep;
        return (int)(newStep < oldStep ? Math.Ceiling(scaled) : Math.Round(scaled, MidpointRounding.ToEven));
    }
}
