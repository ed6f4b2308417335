/*
 * Drives a fresh test world through the game's systems until it holds a well-advanced player.
 * Create runs its steps in a fixed order, each changing the one world that it is handed: story,
 * season, level, buildings, pets, then gear. Later steps lean on earlier ones, as pets are bound
 * to workbenches that Build has placed. LearnAndFillEverything is no part of Create; callers run
 * it on a world to fill the cells that are still empty.
 */
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Story;

namespace Murvel.Worlds;

/// <summary>A player in the story's third chapter, with a base, workers, pets, gear and full storage: something for every window.</summary>
public static class MidGame
{
    /// <summary>
    /// ForceStory stops doing tasks at this story level. The player's own level is set two below
    /// it, to 43.
    /// </summary>
    public const int Level = 45;

    /// <param name="design">A fixture that is laid over the real design data.</param>
    /// <param name="clock">None: it is a fixed day, so that all runs are alike.</param>
    public static TestWorld Create(string? design = null, TestClock? clock = null)
    {
        var test = new TestWorld(design, clock: clock, install: world => world.Providers.Tutorial = new TutorialOn());
        test.StartBattle();
        ForceStory(test);
        BeginSeason(test);
        test.World.Tutorial.PreventJustInTimeContextTutorials();
        test.Player.SetLevel(Level - 2);
        Build(test);
        Populate(test);
        Equip(test);
        FinishCalendar(test);
        test.Advance(2);
        // Comes after Advance, so that quests which start in that time are heard too.
        HearCalls(test);
        test.StopBattle();
        return test;
    }

    /// <summary>The heaviest load for the windows: every recipe is known, and no cell or counter has room left.</summary>
    public static void LearnAndFillEverything(TestWorld test)
    {
        // Raised to the highest level that a recipe requires before they are learned.
        test.SetStoryLevel(test.References.Recipes.Values.Max(recipe => recipe.RequiredMinBpLevel));
        foreach (var recipe in test.References.Recipes.Values.Where(recipe => !test.Player.Recipes.IsRecipeLearned(recipe)))
            test.Player.Recipes.LearnRecipe(recipe);

        var items = test.References.InventoryStacks.Values.Where(item => !item.IsQuestItem).ToList();
        var cells = test.Home.Buildings.Get<ContainerBuildingModel>().SelectMany(chest => chest.Inventories.Cells).Concat(test.Bag.Cells);
        foreach ((int index, var cell) in cells.Index())
        {
            // The search starts one item further for each cell and wraps round, so neighbours
            // differ and no item is left untried: with 100 items, index 103 starts at item 3 and
            // goes on from 0 after 99. Stacks are created one at a time until one fits; if none
            // does, the cell stays empty.
            if (cell.IsEmpty() && items[(index % items.Count)..].Concat(items).Select(item => item.CreateStack(test.World))
                    .FirstOrDefault(stack => cell.Check(stack)) is { } fitting)
                cell.Add(fitting);
            // Tops up stacks that were there before as well as new ones.
            if (cell.Stack is LimitedInventoryStack counted)
                counted.ChangeAmount(counted.Room());
        }

        foreach (var cell in test.Home.Buildings.Get<WarehouseBuildingModel>().SelectMany(store => store.WarehouseInventory.Cells))
        {
            foreach (var stack in cell.StackDescription.CreateStacks(test.World, cell.SpaceLeft))
                cell.StoreStack(stack);
        }
    }

    /// <summary>Otherwise its window would greet the player on every arrival.</summary>
    public static void FinishCalendar(TestWorld test)
    {
        // Each day counts as claimed, in the plain and the VIP row: with 30 days, the last claimed
        // day is 30 and the VIP list gets 1 to 30.
        var (calendar, days) = (test.Profile.Player.RewardCalendar, test.References.RewardCalendar.DaysCount);
        (calendar.Unlocked, calendar.LastClaimedDay, calendar.CalendarStartTs) = (true, days, 1);
        calendar.VipClaimedDays.AddRange(Enumerable.Range(1, days));
    }

    /// <summary>Otherwise somebody would talk to the player on every arrival.</summary>
    private static void HearCalls(TestWorld test)
    {
        // Walks a copy, since hearing a quest out may change which are active.
        foreach (var quest in test.World.QuestSystem.GetActiveQuests().ToList())
            test.HearOpening(quest);
    }

    /// <summary>
    /// Completes the quests and the tasks of the story pass in their order, without doing what they ask, until the first raid is over.
    /// The diary is still to do.
    /// </summary>
    private static void ForceStory(TestWorld test)
    {
        string[] last = [test.References.SettlerDiaryCommon.ShowTriggerQuestId, "mur_quest_context_invasion"];
        // Goes on until story level 45 is reached and the rewards of both last quests are
        // collected. The 400 turns keep it finite if either never happens.
        for (int turn = 0; turn < 400 && (test.Player.BattlepassLevel < Level || !last.All(test.World.QuestSystem.IsRewardCollected)); turn++)
        {
            var subjects = test.World.QuestSystem.GetActiveQuests()
                .Where(quest => quest.Description.Category != QuestCategory.Diary).SelectMany(quest => quest.Subjects).Where(subject => subject.IsActive);
            // The copy fixes this turn's subjects; those that open by completing them wait for the
            // next turn.
            foreach (var subject in subjects.ToList())
            {
                test.HearOpening(subject.Quest);
                // A conversation is held with its avatar instead of being marked complete.
                // Objectives about levels or finished quests are passed over, as the loop's other
                // steps bring those about.
                if (subject.Description.Objective is FinishConversationObjective talk)
                    test.TalkTo(test.References.Conversations[talk.ConversationId].AvatarView);
                else if (subject.Description.Objective is not (BattlepassHasLevelObjective or QuestCompleteObjective))
                    subject.SetComplete();
            }

            // From level 45 on only quests are pushed, so tasks add no further levels.
            if (test.Player.BattlepassLevel >= Level)
                continue;
            foreach (var task in test.Story.AllTasks.Where(task => task.IsActive))
                task.SetProgressAmount(task.Description.Amount);
            // Scores are collected after the tasks are filled and before the update, so that the
            // next turn reads the resulting level.
            test.Story.CollectAllTaskScores();
            test.World.BattlepassSystem.Update();
        }
    }

    /// <summary>As for those who got the Almanac when it came earlier.</summary>
    private static void BeginSeason(TestWorld test)
    {
        var season = test.World.BattlepassSystem.BattlepassCyclics.Battlepasses["season_battlepass"];
        // Single throws unless exactly one variant is active at the clock's time, so a clock
        // handed to Create has to lie in such a period.
        season.ActivateCyclicBattlepass(season.Description.Variants.Values.Single(variant => variant.IsActivePeriod(test.Clock.Now)));
        test.World.BattlepassSystem.Update();
    }

    private static void Build(TestWorld test)
    {
        var nexus = test.Home.Buildings.Get<NexusBuildingModel>().Single();
        test.Home.BuilderWriter.ReplaceBuilding(nexus, test.References.Buildings["mur_building_funcitonal_nexus_10"]);
        // An id that stands twice, like production_field_1, is placed twice. Populate looks up the
        // furnace and the wood, stone and cloth workbenches by name, so these have to stay.
        string[] buildings =
        [
            "workshop_universalworkbench_3", "workshop_equipworkbench_3", "workshop_healworkbench_2", "workshop_repairshop_2",
            "workshop_recycler_2", "workshop_murequipworkbench_2", "production_fireplace_2", "workshop_feeder_3", "functional_incubator_2",
            "functional_merger_1", "house_earth_3", "house_water_3", "house_fire_3", "house_electro_3", "storage_chest_3",
            "storage_equipment_2", "storage_wood_2", "storage_stone_2", "storage_cloth_2", "storage_scrap_2", "storage_food_2",
            "production_well_1", "production_farm_1", "production_field_1", "production_field_1", "workshop_shed_chicken_1",
            "personal_tent_1", "bed_special_1", "petodex_1", "quest_board_1", "dovecote_1", "rain_gauge_1", "decor_lantern_1",
            "decor_windsock_1", "production_furnace_1", "production_woodworkbench_1", "production_stoneworkbench_1",
            "production_clothworkbench_1",
        ];
        foreach (string id in buildings)
            test.PlaceNearNexus("mur_building_" + id);

        foreach (var cell in test.Home.Buildings.Get<WarehouseBuildingModel>().SelectMany(store => store.WarehouseInventory.Cells))
        {
            // Tiers below 4 get 20 units each; higher ones are left as they were.
            if (cell.StackDescription.Tier < 4)
                cell.StoreStack(cell.StackDescription.CreateStack(test.World, 20));
        }
    }

    private static void Populate(TestWorld test)
    {
        test.Pets.AddPetFood(2000);
        foreach ((string pet, string place) in ((string, string)[])
            [("cat_1", "woodworkbench"), ("jelly_1", "stoneworkbench"), ("cloud_fawn_1", "clothworkbench"), ("deer_1", "furnace")])
        {
            // First throws if no workbench has the word in its id, as
            // mur_building_production_woodworkbench_1 has "woodworkbench".
            var workbench = test.Home.Buildings.Get<WorkbenchBuildingModel>().First(building => building.Description.Id.Contains(place));
            test.Workers.SetWorkerBoundWorkbench(test.GivePet(pet), workbench);
            TestWorld.Repeat(workbench.Workbench);
        }

        string[] resting = ["lizard_1", "lizard_1", "rabbit_1", "rabbit_2", "dog_1", "owl_1", "snake_1", "licker_1", "stone_1", "fish_1"];
        // Levels follow the place in the list: the first lizard gets 1, the second 2, the fish 10.
        foreach ((int index, string kind) in resting.Index())
            test.GivePet(kind).SetPetLevel(1 + index, firstCreation: true);
        test.Pocket.TrySetInPocketAndCurrentPet(test.GivePet("lynx_1"));
    }

    private static void Equip(TestWorld test)
    {
        // Emptied before anything is worn or given, so that leftovers of earlier steps take no
        // room.
        test.Bag.ClearCells();
        string[] worn =
        [
            "mur_backpack_3_common", "mur_weapon_melee_sword_3_common", "mur_armor_hat_2_common", "mur_armor_body_3_common",
            "mur_armor_boots_3_common", "mur_armband_2_common",
        ];
        foreach (string id in worn)
            test.Wear(id);
        test.Wear("mur_tools_murdice_2", 12);
        test.Wear("mur_consumable_heal_tonic_2", 6);

        (string Id, int Amount)[] carried =
        [
            ("mur_tools_axe_3", 1), ("mur_tools_pickaxe_3", 1), ("mur_weapon_range_bow_2_common", 1), ("mur_resourse_primary_wood_1", 64),
            ("mur_resourse_primary_stone_2", 37), ("mur_resourse_secondary_plank_2", 18), ("mur_resourse_primary_essence_earth_1", 120),
            ("mur_consumable_primary_berry_1", 23), ("mur_consumable_secondary_stew_2", 4), ("mur_consumable_heal_bandage_2", 5),
            ("mur_egg_fire_2", 2), ("mur_egg_water_3", 1), ("mur_lootbox_resourse_craft_2", 2), ("mur_tools_dynamite_1", 3),
        ];
        foreach ((string id, int amount) in carried)
            test.Give(id, amount);
        // Comes last, so that health is filled with the gear already on.
        test.Character.Stats.Health.FullHeal(notify: false);
    }
}
