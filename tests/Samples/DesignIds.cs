/*
 * Holds the content ids that the samples draw from, and builds full ids out of short parts.
 * Materials and Locations widen with their argument, so a player further on gets more kinds and
 * more places. Pet, Avatar and Placer derive related ids from a species or a location, and rely on
 * where the underscores stand in it.
 */
namespace Murvel.Samples;

/// <summary>Ids of the game's content, by the tier from which a player owns them.</summary>
internal static class DesignIds
{
    /// <summary>
    /// Has no underscore, so Placer takes it whole: LastIndexOf gives -1, and the cut starts at 0,
    /// as in "pm_home_" plus the kind.
    /// </summary>
    public const string HomeLocation = "home";

    /// <summary>
    /// The order matters, as Locations takes from the front: a count of 2 gives field and forest,
    /// and a count above nine just gives all nine. Placer keeps what follows the last underscore,
    /// which would be "island" for both islands, so it turns "1_island" into "isle" to keep them
    /// apart.
    /// </summary>
    private static readonly string[] Valleys =
        ["1_field", "1_forest", "1_lake", "1_foothill", "1_plateau", "1_canyon", "1_coastline", "1_island", "2_island"];

    /// <summary>
    /// Materials combines each of these with tiers 1 to 3 at most: tier 2 gives 12 ids, tier 3 and
    /// above 18. The first three are the raw ones, and HomeSample's construction takes them from
    /// the front.
    /// </summary>
    private static readonly string[] BasicMaterials =
        ["primary_wood", "primary_stone", "primary_fiber", "secondary_plank", "secondary_block", "secondary_cloth"];

    /// <summary>
    /// Added from tier 4 on, each in a primary and a secondary stage and with the fixed suffix 4.
    /// Tier 4 thus has 18 + 10 = 28 materials.
    /// </summary>
    private static readonly string[] AdvancedMaterials = ["carbide", "silicon", "reagent", "chemical", "rod"];

    /// <summary>
    /// Each id is a number, a name and a variant. Avatar keeps the number and Pet drops it, so a
    /// new entry needs the number and its underscore in front.
    /// </summary>
    public static readonly string[] Species =
    [
        "01_lizard_1", "02_lizard_2", "03_lizard_3", "05_winged_cat_2", "08_dogodeer_2", "10_rabbit_1", "11_rabbit_2",
        "13_beaver_1", "14_beaver_2", "15_beaver_3", "16_licker_1", "17_licker_2", "19_cloud_fawn_1", "20_cloud_fawn_2",
        "21_cloud_fawn_3", "22_lynx_1", "23_lynx_2", "25_owl_1", "26_owl_2", "28_dragon_1", "31_hamster_1",
        "32_hamster_2", "34_moth_1", "37_cat_1", "38_cat_2", "39_cat_3", "43_fish_1", "44_fish_2", "46_stone_1",
        "47_stone_2", "49_jelly_1", "50_jelly_2", "52_salamander_1", "53_salamander_2", "56_octocat_2", "58_dog_1",
        "59_dog_2", "60_dog_3", "61_firefrog_1", "62_firefrog_2", "64_snake_1", "65_snake_2", "66_snake_3", "67_deer_1",
        "68_deer_2", "70_owlbear_1", "71_owlbear_2", "74_tusk_2", "76_lampbug_1", "81_crab_2", "89_devil_2",
        "91_metal_bug_1", "92_metal_bug_2", "94_nest_1", "100_pegasus_2", "102_bear_1", "105_bubble_fish_1",
    ];

    /// <summary>
    /// Runs from tier 1 to tier 4, with tutorial, side and geoblocker quests in between.
    /// </summary>
    public static readonly string[] StoryQuests =
    [
        "mur_quest_story_t1_fallenship", "mur_quest_story_t1_obstacle", "mur_quest_story_t1_bombparts",
        "mur_quest_story_t1_preparing", "mur_quest_story_t1_firststep", "mur_quest_tutorial_t1_armor",
        "mur_quest_story_t1_brotherspod", "mur_quest_tutorial_t1_mainpass", "mur_quest_tutorial_t1_incubator_1",
        "mur_quest_tutorial_t1_incubator_2", "mur_quest_story_t1_furclue", "mur_quest_tutorial_t1_fusion",
        "mur_quest_side_seasonpath", "mur_quest_tutorial_t1_murcatch", "mur_quest_tutorial_t1_arena",
        "mur_quest_story_t1_voltaskden", "mur_quest_story_t2_technologia", "mur_quest_story_t2_murcorp",
        "mur_quest_story_t2_shade", "mur_quest_story_t2_lakeside", "mur_quest_story_t2_heliograph", "mur_quest_geoblocker_t2",
        "mur_quest_story_t3_leaffall", "mur_quest_story_t3_underground", "mur_quest_story_t3_returns", "mur_quest_story_t3_plateau",
        "mur_quest_story_t3_gauge", "mur_quest_geoblocker_t3", "mur_quest_story_t4_frost", "mur_quest_story_t4_current",
        "mur_quest_story_t4_crossing", "mur_quest_story_t4_odo", "mur_quest_story_t4_zero", "mur_quest_story_t4_rain",
    ];

    public static readonly string[] Achievements =
    [
        "woodcutter", "quarrier", "forager", "beachcomber", "carpenter", "smith", "cook", "well_worn", "homestead", "powerhouse",
        "earth_friend", "water_friend", "fire_friend", "electro_friend", "all_weathers", "decommissioner", "pin_puller", "thunderclap",
        "field_medic", "storyteller", "errand_runner", "surveyor", "lucky_wind", "sweet_tooth",
    ];

    /// <summary>
    /// ItemSample stacks these in amounts above one, unlike equipment, which has durability and an
    /// instance id.
    /// </summary>
    public static readonly string[] Consumables =
    [
        "mur_consumable_heal_bandage_1", "mur_consumable_heal_bandage_2", "mur_consumable_heal_bandage_3",
        "mur_consumable_heal_bandage_4", "mur_consumable_primary_berry_1", "mur_consumable_primary_herb_1",
        "mur_consumable_primary_herb_2", "mur_consumable_primary_herb_3", "mur_consumable_heal_tonic_1",
        "mur_consumable_primary_meat_1",
    ];

    /// <summary>
    /// ItemSample looks for "armor" in the id to choose between an armor and a damage stat, so
    /// tools count as damage.
    /// </summary>
    public static readonly string[] Equipment =
    [
        "mur_tools_axe_1", "mur_tools_pickaxe_1", "mur_tools_drill_4", "mur_weapon_melee_sword_1_common",
        "mur_weapon_melee_spear_1_common", "mur_weapon_range_pistol_1_common", "mur_armor_hat_2_common",
        "mur_armor_body_2_common", "mur_armor_boots_2_common", "mur_armor_hat_3_common", "mur_armor_body_3_common",
        "mur_armor_boots_3_common",
    ];

    /// <summary>Raw and refined materials up to a tier.</summary>
    public static string[] Materials(int tier) =>
    [
        .. from t in Enumerable.Range(1, Math.Min(tier, 3))
           from kind in BasicMaterials
           select $"mur_resourse_{kind}_{t}",
        .. from kind in tier < 4 ? [] : AdvancedMaterials
           from stage in new[] { "primary", "secondary" }
           select $"mur_resourse_{stage}_{kind}_4",
    ];

    /// <summary>The nearest locations first.</summary>
    public static IEnumerable<string> Locations(int count) => Valleys.Take(count).Select(valley => "mur_loc_farm_region_" + valley);

    /// <summary>The manager that places one kind of thing in a location.</summary>
    public static string Placer(string location, string kind) =>
        $"pm_{(location.EndsWith("1_island", StringComparison.Ordinal) ? "isle" : location[(location.LastIndexOf('_') + 1)..])}_{kind}";

    /// <summary>
    /// Cuts after the first underscore: "100_pegasus_2" becomes "murvel_pegasus_2".
    /// </summary>
    public static string Pet(string species) => "murvel_" + species[(species.IndexOf('_') + 1)..];

    /// <summary>
    /// Keeps the number: "74_tusk_2" becomes "mur_avatar_murvel_74_tusk_2", the id that
    /// LadderSample writes out for its boss.
    /// </summary>
    public static string Avatar(string species) => "mur_avatar_murvel_" + species;
}
