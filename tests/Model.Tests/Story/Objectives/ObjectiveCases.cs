/*
 * Lists, for each kind of quest or battle-pass objective, an action that must move its progress
 * and one that must not. A case holds the kind, its extra settings, the progress expected of a
 * quest and of a task, and the two actions, which get the world as an argument and so keep no
 * state here. Some pairs work only as a sequence on one world, with DoesNot run before Counts.
 * Most actions send an event straight to the world's bus; the rest change the player, pets or
 * buildings and rely on the model to report it.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using static Murvel.Model.Tests.Story.QuestFixture;

namespace Murvel.Model.Tests.Story;

/// <summary>What one kind of objective counts and what it doesn't, with an amount of 5.</summary>
/// <param name="Quest">A quest's progress after <paramref name="Counts"/>; null if quests lack the kind.</param>
/// <param name="Task">The same for a battle-pass task.</param>
internal sealed record ObjectiveCase(string Type, string Keys, int? Quest, int? Task, Action<TestWorld> Counts, Action<TestWorld> DoesNot);

/// <summary>A case for every kind. The player is at home, where the field's cases must not count.</summary>
internal static class ObjectiveCases
{
    /// <summary>
    /// Equals the amount that the cases are set up with, so it stands for a completed objective.
    /// Some kinds complete at one stroke, such as learning a recipe; others reach it by the cap, as
    /// when damage of int.MaxValue yields 5.
    /// </summary>
    public const int All = 5;

    private const string Stone = "mur_resourse_primary_stone_1";
    private const string Plank = "mur_resourse_secondary_plank_1";
    private const string Jacket = "mur_armor_body_1_common";
    private const string Tripod = "mur_avatar_machine_tripod";
    private const string Field = "mur_loc_farm_region_1_field";
    private const string Forest = "mur_loc_farm_region_1_forest";
    /// <summary>
    /// A fragment of settings without outer braces, so that a case can join several with commas, as
    /// "buy_from_trader" does with its trader.
    /// </summary>
    private const string OfWood = $"'stack_ids': ['{Wood}']";
    private const string Lizards = "'proto_pet_ids': ['murvel_lizard_1']";
    private const string InField = $"'location_ids': ['{Field}']";
    private const string Talk = "mur_quest_story_t1_intro_conversation_1";

    /// <summary>
    /// In the first case only wood gathered by the player's character counts: 3 + 1 = 4 from the
    /// composite, without the stone, and nothing for another gatherer. With
    /// "autocomplete_has_in_storage" the planks that the player holds count, while a bare loot
    /// event does not. Spending from 10 to 6.5 is 3.5 and is expected as 4; a rise from 1 to 4 is
    /// no spending. The "player_resource" case assigns Amount inside the call, so the stored value
    /// and the event agree. For "build", a level 3 feeder satisfies a request for level 2, but
    /// level 1 does not.
    /// </summary>
    public static readonly ObjectiveCase[] Items =
    [
        new("gather", OfWood, 4, 4,
            t => Bus(t).SendGather(t.Character, "tree", new CompositeRewardResult("", [Got(Wood, 3), Got(Stone, 1), Got(Wood, 1)])),
            t => Bus(t).SendGather(t.Spawn(Tripod), "tree", Got(Wood, 3))),
        new("gather", OfWood, 2, 2, t => Bus(t).Sendloot(Wood, 2), t => Bus(t).Sendloot(Stone, 2)),
        new("collect_stacks", OfWood, 2, 2, t => Bus(t).SendStackTaken(Wood, 2), t => t.Give(Wood, 3)),
        new("collect_stacks", $"'stack_ids': ['{Plank}'], 'autocomplete_has_in_storage': true", 3, 3,
            t => t.Give(Plank, 3), t => Bus(t).Sendloot(Plank, 2)),
        new("give_stacks", $"'stack_ids': ['{Plank}'], 'use_target_id': 'mur_npc_fairly'", 2, null,
            t => Bus(t).SendInteract("mur_npc_fairly"),
            t =>
            {
                // These planks stay with the player, since the wrong character takes none. The
                // Counts action above only interacts, so it needs them to reach 2; this action
                // therefore has to run first.
                t.Give(Plank, 2);
                Bus(t).SendInteract("mur_npc_odo");
            }),
        new("use_item", $"'stack_ids': ['{Berry}'], {InField}", 1, 1, t => t.Eat(), t => Bus(t).SendItemUse(Wood)),
        new("equip", $"'stack_ids': ['{Jacket}']", 1, 1, t => t.Wear(Jacket), t => t.Give(Jacket, 1)),
        new("finish_craft", $"'stack_ids': ['{Plank}']", 2, 2, t => Bus(t).SendCraftCompleted(Plank, 2),
            t => Bus(t).SendCraftCompleted(Jacket, 1)),
        new("learn_recipe", "'recipe_ids': ['mur_tools_axe_1']", All, null,
            t => t.Player.Recipes.LearnRecipe(t.References.Recipes["mur_tools_axe_1"]), t => t.SetStoryLevel(2)),
        new("lootbox_open", "'lootbox_id': 'mur_lootbox_resourse_craft_1'", 1, null,
            t => Bus(t).SendLootboxOpen(t.References.Lootboxes["mur_lootbox_resourse_craft_1"]),
            t => Bus(t).SendLootboxOpen(t.References.Lootboxes["mur_lootbox_resourse_craft_2"])),
        new("loot_object_unlock", "'loot_object_ids': ['mur_loot_object_crate_1']", 1, 1,
            t => Bus(t).SendLootObjectUnlock(t.References.LootObjects["mur_loot_object_crate_1"]),
            t => Bus(t).SendLootObjectUnlock(t.References.LootObjects["mur_loot_object_crate_2"])),
        new("spend_resource", "'resource': 'donut'", 4, null,
            t => Bus(t).SendPlayerResourceChanged(t.Player.Donut, 10, 6.5), t => Bus(t).SendPlayerResourceChanged(t.Player.Donut, 1, 4)),
        new("player_resource", "'resource': 'ads_count'", 3, null,
            t => Bus(t).SendPlayerResourceChanged(t.Player.Resources["ads_count"], 0, t.Player.Resources["ads_count"].Amount = 3),
            t => Bus(t).SendPlayerResourceChanged(t.Player.Donut, 0, 4)),
        new("buy_from_trader", $"{OfWood}, 'trader_id': 'pedlar'", 3, null,
            t => Bus(t).SendBoughtFromTrader("pedlar", Wood, 3), t => Bus(t).SendBoughtFromTrader("other", Wood, 3)),
        new("build", "'furniture_ids': ['mur_building_workshop_feeder_2']", 1, 1,
            t => t.Place("mur_building_workshop_feeder_3"), t => t.Place("mur_building_workshop_feeder_1")),
        new("add_to_collection_slot", "'collection_id': 'mur_construction_spaceship_1', 'stack_ids': ['mur_resourse_primary_scrap_1']",
            3, 3,
            t => Ship(t).Set("mur_resourse_primary_scrap_1", 3), t => Ship(t).Set("mur_resourse_primary_scrap_1", 0)),
    ];

    /// <summary>
    /// Cat and lynx serve as the matching and the other element for 'earth'. With a target of 4,
    /// raising a cat to level 5 counts twice, for levels 4 and 5, and stopping at 3 counts nothing.
    /// "get_pet_with_rank" raises the last pet in the list, which is the cat that DoesNot has just
    /// added at rank 2. For "sacrifice_pet_for_exp" the second pet passed decides the element: a
    /// lynx followed by a cat counts, the reverse does not. Healing once gives a quest 1 but
    /// completes a task.
    /// </summary>
    public static readonly ObjectiveCase[] Pets =
    [
        new("add_pet_amount", "'element_ids': ['earth']", 1, 1, t => t.GivePet("cat_1"), t => t.GivePet("lynx_1")),
        new("catch", "'avatar_ids': ['mur_avatar_murvel_01_lizard_1']", 1, 1, t => t.GivePet("lizard_1"), t => t.GivePet("cat_1")),
        new("add_pet_food", "", All, All, t => t.Pets.AddPetFood(1), t => t.Eat()),
        new("add_pet_from_shop", "", 1, 1, t => t.Pets.AddPetFromReward("preset_murvel_cat_1", topUpOffer: true, "", ""),
            t => t.GivePet("cat_1")),
        new("codex_rank_up", Lizards, 1, 1, t => t.CodexOf("lizard_1").Unlock(), t => t.CodexOf("cat_1").Unlock()),
        new("evolve_pet", Lizards, 1, 1,
            t => Bus(t).SendPetEvolveViaMerger(t.GivePet("lizard_1")), t => Bus(t).SendPetEvolveViaMerger(t.GivePet("cat_1"))),
        new("get_pet_level", "'pet_target_level': 4", 2, 2, t => LevelUp(t, "cat_1", 5), t => LevelUp(t, "cat_1", 3)),
        new("pet_level_up", "'element_ids': ['earth']", 2, 2, t => LevelUp(t, "cat_1", 3), t => LevelUp(t, "lynx_1", 3)),
        new("get_pet_with_rank", "'pet_rank': 3", 1, 1, t => t.Pets.AllPets[^1].SetRank(3), t => t.GivePet("cat_1").SetRank(2)),
        new("rank_up_pet", $"{Lizards}, 'is_shiny': false, 'pet_rank': 2", 1, 1, t => t.GivePet("lizard_1").SetRank(2),
            t => t.GivePet("cat_1").SetRank(2)),
        new("get_pet_workers", $"{Lizards}, 'furniture_ids': ['mur_building_idle_wood_1']", 1, 1,
            t => Employ(t, "lizard_1", "mur_building_idle_wood_2"), t => Employ(t, "cat_1", "mur_building_production_woodworkbench_1")),
        new("get_token", "'token_ids': ['mur_token_fire_common']", 3, 3,
            t => t.Player.MasteryTokens.Add(t.References.MasteryTokens["mur_token_fire_common"], 3),
            t => t.Player.MasteryTokens.Add(t.References.MasteryTokens["mur_token_water_common"], 3)),
        new("level_up_ability", "'autocomplete_has_in_storage': true", 2, 2,
            t => t.Player.MasteryAbilities.SetAbilityLevel(t.References.MasteryAbilities.GetAt(0).Value, 2),
            t => t.Player.MasteryAbilities.SetAbilityLevel(t.References.MasteryAbilities.GetAt(0).Value, 0)),
        new("heal_pet", "", 1, All, t => Bus(t).SendPetHealed(t.GivePet("cat_1")), t => t.Eat()),
        new("incubator_egg", "'stack_ids': ['mur_egg_earth_2']", 1, null,
            t => Bus(t).SendEggOpened(t.References.PetEggs["mur_egg_earth_2"]),
            t => Bus(t).SendEggOpened(t.References.PetEggs["mur_egg_fire_2"])),
        new("pet_deal_sum_damage", "'element_ids': ['earth']", 4, 4,
            t => Bus(t).SendOnPetDealDamage(t.GivePet("cat_1").CharacterModel, 4),
            t => Bus(t).SendOnPetDealDamage(t.GivePet("lynx_1").CharacterModel, 4)),
        new("pet_leveling_item_used", OfWood, 2, null,
            t => Bus(t).SendPetLevelingItemUsed(new Dictionary<string, int> { [Wood] = 2, [Stone] = 1 }),
            t => Bus(t).SendPetLevelingItemUsed(new Dictionary<string, int> { [Stone] = 1 })),
        new("sacrifice_pet_for_exp", "'element_ids': ['earth']", 1, 1,
            t => Bus(t).SendSacrificePet(t.GivePet("lynx_1"), t.GivePet("cat_1")),
            t => Bus(t).SendSacrificePet(t.GivePet("cat_1"), t.GivePet("lynx_1"))),
    ];

    /// <summary>
    /// A kill counts only when credited to "player". With 'kill_or_catch_pet' a caught cat counts
    /// despite the weapon filter, while killing one without a weapon match does not. Nexus damage
    /// arrives as a negative change, so -3 in the field gives 3. Nexus cases send their event at
    /// home first and then travel, because after the trip the location filter would let the event
    /// through. A promotion to 3 gives a quest 2 and a task 3, so the two columns can't be merged.
    /// </summary>
    public static readonly ObjectiveCase[] World =
    [
        new("kill_mobs", $"'avatar_ids': ['{Tripod}']", 1, 1,
            t => Bus(t).SendKill(t.Spawn(Tripod), null, "player"), t => Bus(t).SendKill(t.Spawn(Tripod), null, null)),
        new("kill_mobs", "'element_ids': ['earth'], 'kill_or_catch_pet': true, 'weapon_tags': ['none']", 1, 1,
            t => t.GivePet("cat_1"), t => Bus(t).SendKill(t.Spawn("mur_avatar_murvel_37_cat_1"), null, "player")),
        new("deal_sum_damage", "'weapon_ids': ['fist']", All, All,
            t => Bus(t).SendOnPlayerDealDamage(t.Spawn(Tripod), int.MaxValue, t.References.Weapons["fist"], false),
            t => Bus(t).SendOnPlayerDealDamage(t.Spawn(Tripod), 3, null, false)),
        new("damage_cursed_nexus", InField, 3, 3, t => InTheField(t).SendCursedNexusDamage(-3), t => Bus(t).SendCursedNexusDamage(3)),
        new("destroy_cursed_nexus", "'exclude_location_ids': ['home']", 1, 1,
            t => InTheField(t).SendCursedNexusDestroy(), t => Bus(t).SendCursedNexusDestroy()),
        new("interact", "'use_target_id': 'well'", 2, 2,
            t =>
            {
                // Three events go out, two at home and one after travelling, yet 2 is expected:
                // progress is not simply one per event.
                Bus(t).SendInteract("well");
                Bus(t).SendInteract("well");
                InTheField(t).SendInteract("well");
            },
            t => Bus(t).SendInteract("gate")),
        new("visit_location", InField, All, All, t => InTheField(t), t => t.StartBattle()),
        new("unlock_teleport", $"'location_ids': ['{Forest}']", All, All,
            t => t.Player.NavigationMap.SetTeleportationUnlocked(t.References.GlobalMapLocations[Forest]),
            t => t.Player.NavigationMap.SetTeleportationUnlocked(t.References.GlobalMapLocations["mur_loc_farm_region_1_canyon"])),
        new("canyon_challenge", "", 1, 1,
            t =>
            {
                // Waves 4 and 1 are completed, and the expected progress is 1, so neither the
                // number of events nor the sum of 5 is what counts.
                Bus(t).SendCanyonChallengeWaveComplete(4);
                Bus(t).SendCanyonChallengeWaveComplete(1);
            },
            t => t.Eat()),
        new("canyon_challenge_sum_waves", "", 1, 1, t => Bus(t).SendCanyonChallengeWaveComplete(4), t => t.Eat()),
        new("ladder", "'ladder_view_id': 'arena'", 2, 3, t => Bus(t).SendLadderPromotion("arena", 3),
            t => Bus(t).SendLadderPromotion("canyon", 3)),
        new("watch_ads", "", 1, 1, t => Bus(t).SendAdsManagerCompleteShow(default!), t => t.Eat()),
        new("behaviour", "'behaviour_id': 'mur_mob_behavior_agro'", All, 1,
            t => Bus(t).SendBehaviourScenarioCompleted("mur_mob_behavior_agro"), t => Bus(t).SendBehaviourScenarioCompleted("null")),
        new("behavior_designer", "", All, null,
            t => Bus(t).SendBehaviorCompleteSubjectRequested("behavior_designer", "behavior_designer"),
            t => Bus(t).SendBehaviorCompleteSubjectRequested("other", "behavior_designer")),
        new("finish_conversation", $"'conversation_id': '{Talk}'", All, null,
            t => Bus(t).SendConversationFinished(Talk), t => Bus(t).SendConversationFinished("other")),
    ];

    /// <summary>
    /// Several pairs build on each other. "wait_for_ts" has the same action twice: the first five
    /// seconds are too short and the next five complete it. "quest_complete" starts the quest in
    /// DoesNot and completes it in Counts, while "sub_quest" needs more than completion: the quest
    /// must also be awarded. Level 29 falls one short of the required 30. One point of score does
    /// not finish a level, but moving to level 6 does. "auto_complete" needs nothing except an
    /// update, so its DoesNot must not advance time.
    /// </summary>
    public static readonly ObjectiveCase[] Progress =
    [
        new("empty", "", All, null, t => t.Quest("empty").Subjects[0].SetComplete(), t => t.Advance(1)),
        new("auto_complete", "", null, All, t => t.Advance(0.1), t => t.Eat()),
        new("bp_has_level", "'battlepass_level': 30", All, 1, t => t.SetStoryLevel(30), t => t.SetStoryLevel(29)),
        new("bp_level_completed", "'bp_ids': ['story_battlepass']", null, 1, t => t.SetStoryLevel(6), t => t.Story.GainScore(1, null)),
        new("bp_task_completed", "'bp_ids': ['story_battlepass']", All, 1, t => t.Story.AllTasks.First().SetProgressAmount(1),
            t => t.StartBattle()),
        new("quest_complete", "'quest_ids': ['empty']", null, All, t => t.Quest("empty").SetComplete(), t => t.Start("empty")),
        new("sub_quest", "'quest_ids': ['empty']", All, null, t => t.Quest("empty").AwardOnFinish(), t => t.Start("empty").SetComplete()),
        new("player_level", "'player_level': 3", All, null, t => t.Character.SetLevel(3), t => t.Character.SetLevel(2)),
        new("wait_for_ts", "'amount_id': 'soon'", All, null, t => t.Advance(5, step: 1), t => t.Advance(5, step: 1)),
    ];

    private static WorldEventBus Bus(TestWorld test) => test.World.WorldEventBus;

    private static LimitedInventoryStackRewardResult Got(string id, int amount) => new("", id, amount, 0);

    /// <summary>
    /// The chain gives null if the location has no such building, and IsType then fails the test
    /// here rather than in the case.
    /// </summary>
    private static BuildingCollection Ship(TestWorld test) =>
        Assert.IsType<BuildingCollection>(
            test.Location.Buildings.FindCollectionModelOnLocation("mur_construction_spaceship_1")?.Collection);

    private static void Employ(TestWorld test, string kind, string workplaceId)
    {
        // The house goes up before the pet is given and bound. The arguments below run left to
        // right, so the pet exists before its workplace is placed.
        test.Place("mur_building_house_earth_1");
        test.Player.Pets.PetWorkers.SetWorkerBoundWorkbench(test.GivePet(kind), test.Place<WorkbenchBuildingModel>(workplaceId));
    }

    /// <summary>
    /// Gives a new pet on each call, so the levels gained come from that pet alone.
    /// </summary>
    private static void LevelUp(TestWorld test, string kind, int level)
    {
        var pet = test.GivePet(kind);
        // Each pass grants just the experience still missing for the next level, so the pet climbs
        // one level at a time and can't overshoot. If it already has the level, nothing is
        // granted.
        while (pet.Level < level)
            pet.GainExperience(pet.GetExpNextLvl() - pet.Exp);
    }

    private static WorldEventBus InTheField(TestWorld test)
    {
        // The trip happens while the bus is being fetched, so the event sent on the result belongs
        // to the field. "visit_location" uses the trip itself and sends nothing.
        test.Travel("home_to_field");
        return Bus(test);
    }
}
