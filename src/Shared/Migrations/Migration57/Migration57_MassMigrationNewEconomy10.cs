/*
 * Runs the whole change from one method, whose steps share the new player level and one
 * Compensation. The level is raised first because the battle pass starts from it and pets may not
 * exceed it. Stacks and craft queues are then dismantled by the same dismantler, which is handed
 * the Compensation both times, and the home's objects are replaced. What is owed is paid out last,
 * when no step can add to it any more.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Migration57;

/// <summary>
/// A new economy: levels reach further, pets are ranked up with the DNA of their species, and the home has one fixed layout.
/// </summary>
public sealed class Migration57_MassMigrationNewEconomy10 : Migration
{
    /// <summary>
    /// Reached from old level 45, as 2 * 45 - 10 = 80; anything higher is cut to it.
    /// </summary>
    private const int MaxLevel = 80;

    /// <summary>The version of the home's generated objects that the new layout belongs to.</summary>
    private const int HomeVersion = 3;

    /// <summary>
    /// Common boosters are entered with one essence of their element, uncommon ones with two.
    /// </summary>
    private static readonly Dictionary<string, (string Id, int Count)[]> _dismantleTable = new()
    {
        ["mur_booster_exp_physical_1_common"] = [("mur_resourse_primary_essence_physical_1", 1)],
        ["mur_booster_exp_earth_1_common"] = [("mur_resourse_primary_essence_earth_1", 1)],
        ["mur_booster_exp_water_1_common"] = [("mur_resourse_primary_essence_water_1", 1)],
        ["mur_booster_exp_fire_1_common"] = [("mur_resourse_primary_essence_fire_1", 1)],
        ["mur_booster_exp_electro_1_common"] = [("mur_resourse_primary_essence_electro_1", 1)],
        ["mur_booster_exp_physical_3_uncommon"] = [("mur_resourse_primary_essence_physical_1", 2)],
        ["mur_booster_exp_earth_3_uncommon"] = [("mur_resourse_primary_essence_earth_1", 2)],
        ["mur_booster_exp_water_3_uncommon"] = [("mur_resourse_primary_essence_water_1", 2)],
        ["mur_booster_exp_fire_3_uncommon"] = [("mur_resourse_primary_essence_fire_1", 2)],
        ["mur_booster_exp_electro_3_uncommon"] = [("mur_resourse_primary_essence_electro_1", 2)],
        ["mur_consumable_xp_fruit_big"] = [("mur_consumable_heal_mur_premium", 1)],
        ["mur_consumable_xp_fruit_small"] = [("mur_consumable_heal_mur_premium", 1)],
        ["mur_resourse_unique_bridge_1"] = [("mur_resourse_primary_essence_physical_1", 1)],
    };

    private readonly StackDismantler _dismantler = new(
        _dismantleTable,
        new Dictionary<string, string> { ["mur_weapon_melee_spear_0_common"] = "mur_weapon_melee_sword_1_common" });

    public override void Run(RawNode data)
    {
        var player = data.TryGetNode("player");
        object? saveTime = player["last_save_ts"];
        var owed = new Compensation(57);

        int level = RaisePlayerLevel(player);
        RewriteQuests(QuestBuilder.QuestBook(data), saveTime);
        player.Add("battlepasses", NewBattlepasses(level));

        _dismantler.DismantleStacks(data, owed);
        new HomeFurniture(_dismantler, owed).Rewrite(HomeLocation.Furnitures(data));
        RebuildHome(data, saveTime);
        foreach ((_, var location) in Locations.All(data))
            location.TryGetPath("builder", "building_site").Remove("cells_without_decor");

        // Needs the level from RaisePlayerLevel, not the old one: the new level of each converted
        // pet is cut to it.
        new PetConversion(player, level).Convert();

        // Stays behind DismantleStacks and HomeFurniture, since both are given owed to fill. With
        // nothing owed the data gets no compensation.
        if (!owed.IsEmpty)
            owed.AddCompensation(data);
    }

    /// <summary>The new scale is the old one up to level 10 and then climbs twice as fast.</summary>
    internal static int NewLevel(int oldLevel) => oldLevel <= 10 ? Math.Max(1, oldLevel) : Math.Min(MaxLevel, 2 * oldLevel - 10);

    private static int RaisePlayerLevel(RawNode player)
    {
        var resources = player.TryGetNode("resources");
        resources.Remove("experience");
        resources.Remove("statpoints");

        // The old scale began at 0.
        var character = player.TryGetNode("character");
        // One is added before the conversion, not after: a stored 0 gives 1, 9 gives 10, and 14
        // counts as 15 and gives 20.
        int level = NewLevel(character.GetInt("mob_level") + 1);
        character["mob_level"] = level;
        return level;
    }

    private static void RewriteQuests(RawNode quests, object? saveTime)
    {
        var hardTutorial = quests.TryGetNode("mur_quest_hard_tutorial_01");
        // Only a quest that has some content gets the subject, so a player without the tutorial is
        // not given one here.
        if (hardTutorial.Count > 0)
            QuestBuilder.EnsureQuestSubject(hardTutorial, 6);

        // Has to be read before the quest is removed below, as its presence is the only sign used.
        bool wasTaughtToCatch = quests.TryGetNode("mur_quest_soft_tutorial_03").Count > 0;
        quests.Remove("mur_quest_soft_tutorial_03");
        quests.Remove("mur_quest_context_catching");
        quests.Remove("mur_quest_context_console");
        // A player who already has the level-up quest keeps it with its progress; one who never
        // had the third soft tutorial does not get it here.
        if (wasTaughtToCatch && !quests.ContainsKey("mur_quest_context_murvel_lvl_up"))
        {
            var levelUp = QuestBuilder.Quest(completed: false, saveTime);
            QuestBuilder.EnsureQuestSubject(levelUp, 0);
            quests["mur_quest_context_murvel_lvl_up"] = levelUp;
        }
    }

    /// <summary>
    /// The pass begins at the player's converted level, with an empty node for the rewards of its
    /// levels.
    /// </summary>
    private static RawNode NewBattlepasses(int level) => new()
    {
        ["story_battlepass"] = new RawNode
        {
            ["battlepass"] = new RawNode { ["level"] = level, ["level_rewards"] = new RawNode() },
        },
        ["pinned_task"] = new RawNode(),
    };

    private static void RebuildHome(RawNode data, object? saveTime)
    {
        // The version changes together with the objects rebuilt below, so the two have to be kept
        // in step.
        HomeLocation.Of(data).TryGetNode("location_generated_data")["version"] = HomeVersion;
        HomeLoot.Rebuild(HomeLocation.Objects(data, "loot_objects"));
        HomeResources.Rebuild(HomeLocation.Objects(data, "resource_objects"));
        HomeCreatures.Rebuild(HomeLocation.Objects(data, "characters"), saveTime);
    }
}
