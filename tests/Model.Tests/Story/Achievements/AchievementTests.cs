/*
 * Checks that achievements count the right events, complete their stages and keep both over a
 * reload. Cases pairs an achievement's id with the amount expected and an action that plays it,
 * and one theory runs them all. Events mostly go through the world's event bus, reached with Bus,
 * while others come from real actions such as placing a building or being hit. Tests call
 * StartBattle before the events that are to count, and read the result through Get.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Story;
using static Murvel.Model.Tests.Story.QuestFixture;

namespace Murvel.Model.Tests.Story;

public class AchievementTests
{
    private const string Tripod = "mur_avatar_machine_tripod";
    private const string Drone = "mur_avatar_machine_drone";

    /// <summary>The kinds that the game's own achievements don't use.</summary>
    private static readonly string Design = $$"""
        {
          "achievements_subjects": {
            "scholar": { "type": "learn_recipe", "rarity": "mythic" },
            "rider": { "type": "spend_mount_energy" },
            "hoarder": { "type": "player_resource", "resource": "ads_count" },
            "stoker": { "type": "use_fuel", "fuel_stack_id": "{{Berry}}" },
          },
          "inventory_stacks": { "mur_tools_pump_4": { "rarity": "mythic" } },
          "transport": { "fuel_behaviors": { "{{Berry}}": { "amount": 1 }, "{{Wood}}": { "amount": 1 } } },
          "recipes": { "mur_tools_pump_4": { "required_blueprint_parts": 1 } },
          "achievements": {
            "${id}": {
              "$for": { "id": ["scholar", "rider", "hoarder", "stoker"] },
              "subject": "${id}", "stages": [{ "amount": 99 }],
            },
            "two_ways": { "stages": [{ "subject": "good_manners", "amount": 1 }, { "subject": "high_pressure", "amount": 2, "rank": "gold" }] },
          },
        }
        """;

    /// <summary>
    /// Many actions mix events that count with some that must not. The woodcutter finds 7 wood and
    /// 3 berries and expects 7; the rider spends 2.9 and expects 2, as only whole units count;
    /// donuts spent are 2.5 + 3.5 = 6, and the gain of 9 is left out. Others keep the highest
    /// value: hits of 30 and 20 give 30. For dodging, a hit that lands breaks the run, so only the
    /// three misses after it give 1.
    /// </summary>
    private static readonly Dictionary<string, (int Amount, Action<TestWorld> Play)> Cases = new()
    {
        ["woodcutter"] = (7, t => Each([(Wood, 7), (Berry, 3)], find => Bus(t).Sendloot(find.Item1, find.Item2))),
        ["beachcomber"] = (1, t => Each(["home_to_field", "forest_to_lake"], route => Bus(t, route).Sendloot(Wood, 50))),
        ["carpenter"] = (2, t => Each(["plank_1", "block_1"], id => Bus(t).SendCraftCompleted("mur_resourse_secondary_" + id, 2))),
        ["well_worn"] = (1, t => Each(["mur_tools_axe_1", "mur_tools_axe_3"], id => Bus(t).SendDurabilityItemBroken(t.NewWorn(id)))),
        ["homestead"] = (1, t => Each(["earth_2", "fire_3", "water_2", "electro_5"], id => t.Place("mur_building_house_" + id))),
        ["powerhouse"] = (0, t => t.Place("mur_building_workshop_feeder_4")),
        ["earth_friend"] = (1, t => Each(["cat_1", "lynx_1"], kind => t.GivePet(kind))),
        ["decommissioner"] = (1, t => Each([Tripod, "mur_avatar_boss_1"], id => Bus(t).SendKill(t.Spawn(id), null, null))),
        ["thunderclap"] = (30, t => Each([30, 20], damage => Bus(t).SendOnPlayerDealDamage(t.Spawn(Tripod), damage, null, false))),
        ["between_raindrops"] = (1, t => Each([true, false, true, true, true], miss => t.Character.Hit(new HitParams { IsMiss = miss }))),
        ["canyon_echo"] = (2, t => Each([2, 1], Bus(t).SendCanyonChallengeWaveComplete)),
        ["field_medic"] = (1, t => Each(["mur_consumable_heal_bandage_2", Berry], Bus(t).SendItemUse)),
        ["storyteller"] = (1, t => t.Start("mur_quest_story_t1_intro").SetComplete()),
        ["errand_runner"] = (2, t =>
            Each([1, 2], _ => t.World.QuestSystem.TryCreateAndAddQuest("mur_quest_daily_census", true)?.SetComplete())),
        ["far_and_wide"] = (1, t => Each([true, false], isFirstTime =>
        {
            // The journey comes first, because it creates the record of the visit that the next
            // step changes.
            var field = t.Travel("home_to_field");
            // Resetting the last visit makes the first round count as a discovery. The second
            // round leaves the record alone and must add nothing, hence the expected 1.
            if (isFirstTime)
                t.Profile.Player.VisitedLocations[field.Id].LastVisited = 0;
            Bus(t).SetBattle(true, field);
        })),
        ["dressed_for_it"] = (1, t => Each(["hat", "body", "boots"], part => t.Wear($"mur_armor_{part}_4_common"))),
        ["hoarder"] = (90, t => Each([90, 10], amount => t.Player.Resources["ads_count"].Amount = amount)),
        ["lucky_wind"] = (1, t => Bus(t).SendFortuneWheelSpin(1)),
        ["scattered_showers"] = (1, t => t.Character.Hit(new HitParams { Damage = 9999 })),
        ["wide_of_the_mark"] = (2, t => MissTwoKinds(t, t.Spawn(Tripod), t.Spawn(Drone))),
        ["bare_hands"] = (1, t =>
            Each([60, 70, 90], damage => Bus(t).SendOnPlayerDealDamage(t.Spawn(Tripod), damage, t.References.Weapons["fist"], false))),
        ["high_pressure"] = (3, t => Each([("canyon", 3), ("spirit_cave", 5)], step => Bus(t).SendLadderPromotion(step.Item1, step.Item2))),
        ["good_manners"] = (1, t => Each(["pet_rejoice", "bow"], Bus(t).SendPetEmotionAction)),
        ["old_dogs"] = (1, t => t.Character.Taming.AddDefender(t.Spawn(Tripod), skipWisdomCost: true)),
        ["rider"] = (2, t => t.Player.Transport.SpendFuel(2.9f)),
        ["scattered_crumbs"] = (6, t => Each([2.5, 3.5, -9], cost => t.Player.Donut.PrivateApplyTransactionalSet(t.Player.Donut.Amount - cost))),
        ["stoker"] = (1, t => Each([Berry, Wood], t.Player.Transport.UseFuel)),
    };

    /// <summary>
    /// xUnit makes a new instance for each test, so no test sees another's world. The shared cases
    /// are static and get the world passed in.
    /// </summary>
    private readonly TestWorld _test = new(Design);

    /// <summary>
    /// MemberData needs a public static member. Only the ids are handed over, and the test looks up
    /// the action by id.
    /// </summary>
    public static TheoryData<string> Names => [.. Cases.Keys];

    private AchievementsSystem System => _test.Player.AchievementsSystem;

    [Theory]
    [MemberData(nameof(Names))]
    public void AKindCountsWhatItShould(string id)
    {
        _test.StartBattle();
        Cases[id].Play(_test);
        // The amount is read after a reload, so it has to have reached the save as well.
        _test.Reload();
        Assert.Equal(Cases[id].Amount, Get(id).GetCurrentAmount());
    }

    [Fact]
    public void WhoeverKnowsAllEpicRecipesIsWellRead()
    {
        var references = TestContent.References;
        // Counts recipes by the rarity of what they make; a result without an inventory stack
        // counts as not epic. The stage's amount must equal this number, so a new epic recipe
        // needs a change there too.
        int epic = references.Recipes.Values.Count(recipe => references.InventoryStacks.GetValueOrDefault(recipe.ResultId)?.Rarity == Murvel.Shared.Data.Rarity.Epic);
        Assert.Equal(epic, references.Achievements["well_read"].Stages.Single().Amount);
    }

    [Fact]
    public void AHoardAndWhatIsSpentOfItCountAtOnce()
    {
        _test.StartBattle();
        _test.Player.Donut.PrivateApplyTransactionalSet(100);
        Assert.Equal(1, Get("rainy_day_fund").StagesComplete);

        // Going from 100 down to 50 counts as spending 50, enough for the first stage.
        _test.Player.Donut.PrivateApplyTransactionalSet(50);
        Assert.Equal(1, Get("scattered_crumbs").StagesComplete);
    }

    [Fact]
    public void ALearnedRecipeAddsToThoseKnownFromTheStart()
    {
        _test.StartBattle();
        // Read before learning, because recipes known from the start are already included. The
        // pump is made mythic in the design above, the rarity that this subject asks for.
        var known = Get("scholar").GetCurrentAmount();
        _test.Player.Recipes.LearnRecipe(_test.References.Recipes["mur_tools_pump_4"]);
        Assert.Equal(known + 1, Get("scholar").GetCurrentAmount());
    }

    [Fact]
    public void OneFindCompletesSeveralStagesWithOneNotice()
    {
        // Comes before StartBattle and must not count: the amount below is 1000, not 1001.
        Bus(_test).Sendloot(Wood, 1);
        _test.StartBattle();
        int notices = 0;
        // Raised once for the whole find, although it passes more than one stage.
        Get("woodcutter").OnStageChanged += _ => notices++;

        Bus(_test).Sendloot(Wood, 1000);

        Assert.Equal((1000, AchievementRank.Silver, 1),
            (Get("woodcutter").GetCurrentAmount(), Get("woodcutter").GetCurrentStage().Rank, notices));
        Assert.Equal([Get("woodcutter")], System.GetNotNotifiedAchievements());
        Assert.Equal(1, System.GetNewAchievementsCount());
        // Watching clears the mark as new but not the achievement itself, and the restart shows
        // that both are saved.
        Get("woodcutter").SetWatched();
        _test.Restart();
        Assert.Equal((0, 1), (System.GetNewAchievementsCount(), System.GetOpenedAchievementsCount()));
    }

    [Fact]
    public void StagesWithOwnSubjectsCountTogetherAndCompleteInOrder()
    {
        _test.StartBattle();
        // This meets the second stage, but stages complete in order, so nothing is complete until
        // the first is met as well. The promotion is remembered, and the single event below then
        // completes both.
        Bus(_test).SendLadderPromotion("canyon", 2);
        Assert.True(Get("two_ways").NoStagesComplete);

        Bus(_test).SendPetEmotionAction("pet_rejoice");
        Assert.True(Get("two_ways").AllStagesComplete);
        // With no stage left, the subject must stop listening to events.
        Assert.False(Get("two_ways").GetCurrentStageSubject().IsSubscribed);
    }

    [Fact]
    public void AnAchievementOfAchievementsCatchesUpWithASave()
    {
        // Writes the amounts straight into the save, so no event announces them and the restart
        // alone has to work out the rest.
        foreach (string element in new[] { "earth", "water", "fire", "electro" })
            _test.Profile.Player.Achievements.Achievements[element + "_friend"].SubjectsData[0].CurrentAmount = 50;
        _test.Restart();
        Assert.True(Get("all_weathers").AllStagesComplete);
    }

    [Fact]
    public void TheShowcaseNeedsACodexAndACompletedStage()
    {
        _test.StartBattle();
        // Finds exactly what the next stage needs. The showcase still refuses, as there is no
        // codex yet.
        Bus(_test).Sendloot(Wood, Get("woodcutter").GetNextStageAmount());
        Assert.False(System.SharedAchievements.Add(Get("woodcutter")));

        _test.Place("mur_building_petodex_1");
        // With the codex in place, this one is refused because none of its stages is complete.
        Assert.False(System.SharedAchievements.Add(Get("quarrier")));
        Assert.True(System.SharedAchievements.Add(Get("woodcutter")));
        _test.Reload();
        Assert.Equal([Get("woodcutter")], System.SharedAchievements.Get());
        // Null means that no higher level unlocks more places.
        Assert.Null(System.SharedAchievements.GetLevelToUnlockSharedAchievementsCount(99));
    }

    /// <summary>
    /// Travels first if a route is given, so that events sent on the returned bus happen at the
    /// place it leads to.
    /// </summary>
    private static WorldEventBus Bus(TestWorld test, string? afterRoute = null)
    {
        if (afterRoute is not null)
            test.Travel(afterRoute);
        return test.World.WorldEventBus;
    }

    /// <summary>
    /// Four misses on two kinds of target. The case expects 2, so repeated misses on the same kind
    /// don't add up, not even after a miss on another.
    /// </summary>
    private static void MissTwoKinds(TestWorld test, CharacterModel one, CharacterModel other) =>
        Each([one, one, other, one], target => Bus(test).SendOnPlayerDealDamage(target, 0, null, true));

    /// <summary>
    /// Taking a List lets the cases pass their values as collection expressions.
    /// </summary>
    private static void Each<T>(List<T> items, Action<T> play) => items.ForEach(play);

    /// <summary>
    /// An unknown id gives null and fails here, not later in the test.
    /// </summary>
    private Achievement Get(string id) => Assert.IsType<Achievement>(System.GetAchievement(id));
}
