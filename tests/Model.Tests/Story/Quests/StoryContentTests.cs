/*
 * Checks that the game's story content can be played, read and resumed from older saves. The
 * largest test plays the whole story turn by turn: Play acts on a quest step only if CanDo finds
 * it possible at the current level, and tasks filled the same way move the pass on. CanDo rests on
 * helpers that look up recipes, buildings, creatures and routes in the content tables, and the
 * season test uses it as well. The other tests start single quests in states that a save may hold,
 * or scan the tables for entries that break a rule. Each test gets its own world with the tutorial
 * switched on.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Pets;
using Murvel.Model.Story;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Tests.Story;

public class StoryContentTests
{
    /// <summary>
    /// One row for every 20 levels, from the first on: level 19 opens one row, level 20 two. The
    /// names complete the "mur_kinds_" keys that CanMeet looks up, so they must match those tables.
    /// </summary>
    private static readonly string[][] PlacesByTier =
        [["home", "field"], ["forest", "lake"], ["foothill", "cave", "plateau"], ["canyon", "coastline", "island", "island_2"]];

    private readonly TestWorld _test = new(install: world => world.Providers.Tutorial = new TutorialOn());

    private References References => _test.References;

    /// <summary>
    /// Read anew at each use, so what CanDo allows grows while a test raises the level.
    /// </summary>
    private int Level => _test.Player.BattlepassLevel;

    /// <summary>
    /// Plays the story with a player who can do whatever the story level allows, and nothing else. It stalls if a quest and the
    /// pass wait for each other, or if either asks for something that only a later level unlocks.
    /// </summary>
    [Fact]
    public void TheStoryCanBePlayedToItsEnd()
    {
        var quests = _test.World.QuestSystem;
        _test.StartBattle();
        // Stops early once the pass is at 80 and no quest is active. The cap of 400 turns makes a
        // stalled story end in the asserts below instead of running forever.
        for (int turn = 0; turn < 400 && !(Level == 80 && quests.GetActiveQuests().Count == 0); turn++)
        {
            // The list is fixed before playing, because completing a subject can start quests and
            // open further subjects. Those wait for the next turn.
            foreach (var subject in quests.GetActiveQuests().SelectMany(quest => quest.Subjects).Where(subject => subject.IsActive)
                .ToList())
                Play(subject);
            // Tasks that are out of reach stay open, and are tried again once the level has risen.
            foreach (var task in _test.Story.AllTasks.Where(task => task.IsActive && CanDo(task.Description.Objective)))
                task.SetProgressAmount(task.Description.Amount);
            // Scores are collected before the pass is updated, so that this turn's tasks count
            // towards the level of the next one.
            _test.Story.CollectAllTaskScores();
            _test.World.BattlepassSystem.Update();
            _test.Bag.ClearCells(); // Into the chests: the diary's gifts want room.
            _test.Player.SettlerDiary.CollectRewards([], []);
        }

        // Gathers ids instead of counting, so a failure names the task or step at which the story
        // hangs. A quest without a current subject is listed by its own id.
        Assert.Empty(_test.Story.AllTasks.Where(task => task.IsActive).Select(task => task.Description.Id)
            .Concat(quests.GetActiveQuests().Select(quest => quest.GetCurrentSubject()?.Description.Id ?? quest.Description.Id)));
        var chapters = References.QuestChapterDescriptions.Values.Where(chapter => !chapter.IsInfinite).Select(chapter => chapter.Id).ToList();
        // Infinite chapters have no end and are left out; all others must be complete at level 80.
        Assert.Equal((80, chapters.Count), (Level, quests.Chapters.GetCompleteChapters().Count));
        var told = References.QuestDescriptions.Values.Where(quest => chapters.Contains(quest.ChapterId)).Select(quest => quest.Id);
        // A quest of a finite chapter that never entered the quest system was skipped by the
        // story, even if its chapter counts as complete.
        Assert.Empty(told.Except(quests.GetQuests().Select(quest => quest.Description.Id)));
        var talks = References.Conversations.Values.Where(talk => talk.QuestId.Length > 0);
        // Talks without a quest id do not belong to the story and may stay unheard.
        Assert.Empty(talks.Where(talk => !_test.World.Conversations.IsComplete(talk.Id)).Select(talk => talk.Id));
    }

    /// <summary>As its task says. Whoever has an egg left needn't look for a wild one.</summary>
    [Theory]
    [InlineData("earth")]
    [InlineData("electro")]
    [InlineData("fire")]
    [InlineData("water")]
    public void WhoeverHatchesFromASmallEggCountsForTheFirstScuffle(string element)
    {
        var quest = _test.World.QuestSystem.TryCreateAndAddQuest("mur_quest_tutorial_t1_fusion", replaceExisting: true)!;
        // The kill objective's own filter is applied to each creature that the egg can yield, so
        // changing either the filter or the egg's rewards can break this.
        var wanted = ((KillMobsObjective)quest.GetSubject("mur_quest_tutorial_t1_fusion_subject_scuffle")!.Description.Objective).Filter.Avatars;
        Assert.All(References.PetEggRewards[$"mur_egg_{element}_2"].Items, item => Assert.True(wanted.Check(item.PetPreset.PetSkin.AvatarDescription, 1), item.PetPreset.Id));
    }

    /// <summary>The first chests may hold one.</summary>
    [Fact]
    public void ALetterCanBeReadFromTheBeginning()
    {
        var letter = _test.Player.QuestPoolCollection.GetOrCreatePool("letter");
        letter.PopulateQuests();
        Assert.True(letter.CheckIsActive(_test.Player, out _));
        // Single also makes sure that the pool offers exactly one letter.
        Assert.Equal(QuestRequirementResult.Ok, Assert.Single(letter.QuestBoard).GetStartInactivityReason());
    }

    /// <summary>The quest book asks it of each that is looked at.</summary>
    [Fact]
    public void WhatABoardOffersSaysWhetherItCanBeTaken()
    {
        _test.SetStoryLevel(80);
        // There is nothing to assert about the answer: the test passes if no quest throws when
        // asked. The quests are created but not added to the system, and those shared by several
        // slots are tried once.
        foreach (var id in References.QuestPoolsDescription.Values.SelectMany(pool => pool.Slots).SelectMany(slot => slot.Quests).Distinct())
            _ = _test.World.QuestSystem.CreateQuest(id, new(), init: true, 0)!.GetStartInactivityReason();
    }

    /// <summary>Nothing tells the step that such a page has been reached.</summary>
    [Fact]
    public void NoStepWaitsForAPageThatFillsByItself() =>
        Assert.Empty(References.QuestSubjectDescriptions.Values
            .Where(subject => subject.Objective is BattlepassHasLevelObjective page && _test.Story.Levels.GetLevel(page.BattlepassLevel).IsHidden)
            .Select(subject => subject.Id));

    [Fact]
    public void ASeasonAsksOnlyForWhatItsTierAllows()
    {
        var season = References.BattlepassCyclicVariants.GetAt(0).Value;
        foreach ((string tierId, var tier) in season.UserGroup.UserGroupsByTier)
        {
            // Each tier is tried at its lowest level, where the fewest recipes and places are
            // open. A tier that begins below 5 is tried at 5.
            _test.SetStoryLevel(Math.Max(5, tier.MinLevel));
            // A tier's tasks come in two lists, and both must be possible.
            var tasks = season.TaskGroupPreset.Values.SelectMany(preset => preset.Tiers[tierId].Tasks.Concat(preset.Tiers[tierId].Tasks2));
            Assert.Empty(tasks.Where(entry => !CanDo(entry.Task.Objective)).Select(entry => entry.Task.Id));
        }
    }

    [Fact]
    public void EveryTextHasAllItsTokensFilled()
    {
        // Subject and task texts go through the same check. Key tokens lose their opening "{key:"
        // first, so "Press {key:use}" passes, while a leftover "{amount}" still has its brace and
        // fails.
        var texts = References.QuestSubjectDescriptions.Values.Select(
            subject => subject.Objective.Describe(subject.Description, _test.World))
            .Concat(References.BattlepassTasks.Values.Select(task => task.GenerateDescription(_test.World))).ToList();
        // Only the window knows the player's keys.
        Assert.DoesNotContain(texts, text => text.Length == 0 || text.Replace("{key:", "", StringComparison.Ordinal).Contains('{'));
        // One sentence is checked in full, to show that tokens become real names and do not just
        // vanish.
        Assert.Contains("Put Loamlick to work at " + _test.World.Providers.Localization.GetTranslation(
            References.Buildings["mur_building_idle_wood_1"].View.Name), texts);
    }

    /// <summary>It stands there for a few seconds, while the player goes on.</summary>
    [Fact]
    public void WhatIsSaidInPassingIsReadAtAGlance()
    {
        // The lines sit in the behaviours' string settings under two keys. Many behaviours can
        // share a line, so each is checked once.
        var lines = References.Behaviours.Values.OfType<BehaviorDesignerBehaviourDescription>().SelectMany(behaviour => behaviour.Configs.Values)
            .SelectMany(config => config.String).Where(value => value.Key is "config_word_1" or "config_word_2").Select(value => value.Value).Distinct().ToList();
        // Needed because Assert.All passes on an empty list, which a renamed key would produce.
        Assert.NotEmpty(lines);
        // Checked before the length, so that a key without a text is reported as such.
        Assert.All(lines, line => Assert.Contains(line, TestContent.Texts.Keys));
        Assert.All(lines, line => Assert.InRange(_test.World.Providers.Localization.GetTranslation(line).Length, 20, 105));
    }

    /// <summary>The migration of old homes reads these subjects by position to decide what still stands there.</summary>
    [Theory]
    [InlineData("fallenship", 6, "mur_loot_object_chest_fallenship")]
    [InlineData("fallenship", 7, "mur_construction_spaceship_2")]
    [InlineData("bombparts", 0, "mur_loot_object_chest_bombparts_1")]
    [InlineData("bombparts", 1, "mur_loot_object_chest_bombparts_2")]
    [InlineData("bombparts", 5, "mur_construction_geoblocker_home_field_2")]
    [InlineData("preparing", 2, "mur_building_storage_chest_1")]
    [InlineData("firststep", 1, "mur_building_geoblocker_home_field")]
    [InlineData("brotherspod", 5, "mur_loot_object_chest_brotherspod_1")]
    [InlineData("brotherspod", 8, "mur_construction_spaceship_3")]
    public void SubjectsStandWhereOldSavesExpectThem(string quest, int index, string target)
    {
        // Indexes count from 0, so inserting or moving a subject in these quests breaks the match.
        var objective = References.QuestDescriptions["mur_quest_story_t1_" + quest].Subjects[index].Objective;
        // A step either builds something or unlocks a single loot object. Any other kind gives
        // null and fails the comparison.
        Assert.Equal(target,
            (objective as BuildObjective)?.Building.Id ?? (objective as LootObjectUnlockObjective)?.LootObjectIds.Single());
    }

    [Fact]
    public void ChestsThatWereEmptiedTooEarlyDoNotStallTheStory()
    {
        _test.StartBattle();
        // The parts and the finished site come before the quest starts, so the quest has to notice
        // what is already done.
        _test.Give("mur_quest_item_bombparts_1");
        _test.Give("mur_quest_item_bombparts_2");
        // The site may already stand at home; it is placed only if it does not.
        var site = _test.Home.Buildings.Values.FirstOrDefault(
            building => building.Description.Id == "mur_construction_geoblocker_home_field_1");
        _test.CompleteCollection(site ?? _test.Place("mur_construction_geoblocker_home_field_1"));

        Assert.True(_test.Start("mur_quest_story_t1_bombparts").IsRewardCollected);
    }

    /// <summary>Older saves can hold a charge that was set before its player had prepared.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ThePreparedPlayerBlastsTheBarrierOnceItsChargeIsSet(bool isChargeSet)
    {
        const string Charge = "mur_quest_story_t1_bombparts", Blast = "mur_quest_story_t1_firststep";
        _test.StartBattle();
        if (isChargeSet)
        {
            Complete(Charge);
            // Completing the charge may already have started the blast quest. Without its data,
            // the blast can only be active below because the preparation started it.
            _test.World.QuestSystem.RemoveQuestWithData(Blast);
        }

        Complete("mur_quest_story_t1_preparing");
        // With no charge set, the preparation leads to the charge; with one set, straight to the
        // blast.
        Assert.Equal((!isChargeSet, isChargeSet), (IsActive(Charge), IsActive(Blast)));

        void Complete(string quest)
        {
            foreach (var subject in _test.Start(quest).Subjects)
                subject.SetComplete();
        }

        bool IsActive(string quest) => _test.World.QuestSystem.GetActiveQuest(quest) is not null;
    }

    /// <summary>In older saves the egg was hatched before the camps were searched, and both lead on to the same quest.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheSearchedCampsLeadOnOnceTheEggIsHatched(bool isHatched)
    {
        const string Next = "mur_quest_tutorial_t1_fusion";
        _test.StartBattle();
        // The searched camps come last in both cases, so the next quest has to be started by them
        // and not by the egg.
        string[] done = isHatched ? ["tutorial_t1_incubator_2", "story_t1_luggage"] : ["story_t1_luggage"];
        foreach (string quest in done)
        {
            // Removed before each quest is completed, so that only the last one can account for it
            // at the end.
            _test.World.QuestSystem.RemoveQuestWithData(Next);
            foreach (var subject in _test.Start("mur_quest_" + quest).Subjects)
                subject.SetComplete();
        }

        Assert.Equal(isHatched, _test.World.QuestSystem.HasActiveQuest(Next));
    }

    /// <summary>The quest begins at home.</summary>
    [Fact]
    public void WhoeverHasAMasonIsNotSentForOne()
    {
        _test.SetStoryLevel(10);
        _test.StartBattle();
        _test.GivePet("jelly_1");

        var quest = _test.Start("mur_quest_story_t1_trades");

        // The pet was there before the quest began, so this step is complete from the start, while
        // the first packing case still has to be done.
        Assert.True(quest.GetSubject("mur_quest_story_t1_trades_subject_packing_case_3")!.IsComplete);
        Assert.True(quest.GetSubject("mur_quest_story_t1_trades_subject_packing_case_1")!.IsActive);
    }

    [Fact]
    public void AQuestForTwoWhoAreAlreadyThereIsSeenBeforeItEnds()
    {
        _test.SetStoryLevel(10);
        _test.StartBattle();
        _test.GivePet("cat_1");
        _test.GivePet("jelly_1");

        var quest = _test.Start("mur_quest_story_t1_trades");

        // With both pets present, the talk is the only step left open, which keeps the quest from
        // ending unseen.
        Assert.Equal("mur_quest_story_t1_trades_subject_word", Assert.Single(quest.Subjects, step => step.IsActive).Description.Id);
    }

    [Fact]
    public void HerbsAloneDoNotFinishTheSearchOfTheCamps()
    {
        _test.StartBattle();
        var quest = _test.Start("mur_quest_story_t1_luggage");

        quest.GetSubject("mur_quest_story_t1_luggage_subject_herbs")!.SetComplete();
        // The herbs neither complete the camp step nor end the quest; only the camp does that,
        // below.
        Assert.Equal((false, false), (quest.GetSubject("mur_quest_story_t1_luggage_subject_camp")!.IsComplete, quest.IsComplete));

        quest.GetSubject("mur_quest_story_t1_luggage_subject_camp")!.SetComplete();
        Assert.True(quest.IsComplete);
    }

    /// <summary>Saves know only how many steps were done, whatever these were in their version.</summary>
    [Theory]
    [InlineData("story_t1_nought")]
    [InlineData("story_t1_furclue")]
    [InlineData("story_t1_luggage")]
    [InlineData("story_t1_brotherspod")]
    [InlineData("tutorial_t1_incubator_2")]
    [InlineData("story_t1_doorstep")]
    [InlineData("story_t2_siesta")]
    [InlineData("story_t3_mists")]
    [InlineData("story_t3_underground")]
    [InlineData("story_t4_hands")]
    public void AnOlderSaveGoesOnFromAnyStep(string name)
    {
        var id = "mur_quest_" + name;
        for (var done = 0; done < References.QuestDescriptions[id].Subjects.Count; done++)
        {
            // A new world for each count, since the run before has already moved the story on.
            var test = new TestWorld(install: world => world.Providers.Tutorial = new TutorialOn());
            test.StartBattle();
            var data = new QuestData { IsActive = true };
            // Builds a save with the first steps done and the next one open: for done = 2 it holds
            // true, true, false.
            data.Subjects.AddRange(Enumerable.Range(0, done + 1).Select(step => new QuestSubjectData { IsComplete = step < done }));
            var quests = test.World.QuestSystem;
            // Added without activation, because the data already says that the quest is active, as
            // in a loaded save.
            quests.AddQuest(quests.CreateQuest(id, data, init: false, 0), activate: false);
            var quest = quests.GetQuest(id)!;
            // 30 turns are the limit, so a step that never opens ends in the message below.
            for (var turn = 0; turn < 30 && !quest.IsComplete; turn++)
            {
                foreach (var step in quest.Subjects.Where(step => step.IsActive).ToList())
                {
                    // Talks are really held with their character, and all other steps are simply
                    // completed.
                    if (step.Description.Objective is FinishConversationObjective talk)
                        test.TalkTo(test.References.Conversations[talk.ConversationId].AvatarView);
                    else
                        step.SetComplete();
                }
            }

            Assert.True(quest.IsComplete, $"{done} steps done, then stuck at {quest.GetCurrentSubject()?.Description.Id}");
        }
    }

    /// <summary>The Almanac used to come after the first shifts: older saves can be past the letter without it.</summary>
    [Theory]
    [InlineData("murcorp")]
    [InlineData("shifts")]
    public void TheAlmanacFollowsTheLetterAndReachesOlderSavesToo(string quest)
    {
        _test.StartBattle();
        foreach (var subject in _test.Start("mur_quest_story_t2_" + quest).Subjects)
            subject.SetComplete();
        // Either quest alone must bring it, so a save that is past the letter still gets it from
        // the shifts.
        Assert.True(_test.World.QuestSystem.HasActiveQuest("mur_quest_side_seasonpath"));
    }

    [Fact]
    public void MrsFairlyTakesUpAStoryThatBrokeOff()
    {
        _test.StartBattle();
        var pool = _test.Player.QuestPoolCollection.GetOrCreatePool(References.AvatarsView["mur_npc_fairly"].QuestPoolId);
        Assert.Empty(Offered());

        _test.Quest("mur_quest_story_t1_intro").SetComplete();
        _test.Quest("mur_quest_story_t1_fallenship").SetComplete();
        // The finished quests alone are not enough: nothing is offered until the tutorial is
        // skipped.
        Assert.Empty(Offered());

        _test.World.Tutorial.SkipTutorial(isOnCreation: false);
        Assert.Equal(["mur_quest_story_t1_obstacle"], Offered());

        List<string> Offered()
        {
            // The pool is filled again at each call, so the answer reflects the quests and
            // tutorial as they stand now.
            pool.PopulateQuests();
            return [.. pool.QuestBoard.Select(quest => quest.Id)];
        }
    }

    private void Play(QuestSubjectModel subject)
    {
        // The opening is heard even if the step itself cannot be done yet. Such a step stays
        // active and comes up again in a later turn.
        _test.HearOpening(subject.Quest);
        if (!CanDo(subject.Description.Objective))
            return;
        if (subject.Description.Objective is FinishConversationObjective talk)
            _test.TalkTo(References.Conversations[talk.ConversationId].AvatarView);
        else
            subject.SetComplete();
    }

    /// <summary>False for the kinds that wait for the story itself, which have to complete on their own.</summary>
    private bool CanDo(Objective objective) => objective.LocationIds.All(CanReach) && objective switch
    {
        BattlepassHasLevelObjective or QuestCompleteObjective => false,
        BuildObjective build => CanBuild(build.Building),
        CraftableItemObjective { Recipe: { } recipe } and not CollectStacksObjective => CanMake(recipe),
        GetPetWorkersObjective workers =>
            workers.ProtoPetIds.All(id => workers.Furnitures.All(place => CanWork(References.ProtoPets[id], place))),
        CatchObjective { Filter.Avatars.AvatarIds: { } avatarIds } => avatarIds.All(CanMeet),
        _ => true,
    };

    /// <summary>
    /// Parts that have recipes of their own are checked in the same way, down to items without a
    /// recipe, which count as obtainable. A recipe for level 10 with a part for level 15 can
    /// therefore not be made before 15.
    /// </summary>
    private bool CanMake(RecipeDescription recipe) => recipe.RequiredMinBpLevel <= Level
        && recipe.Ingredients.Keys.All(id => !References.Recipes.TryGetValue(id, out var part) || CanMake(part));

    /// <summary>
    /// A building is reached through its earlier tiers, so the third needs the recipes of the
    /// first, second and third. A tier without a recipe costs nothing.
    /// </summary>
    private bool CanBuild(BuildingDescription building) => building.UpgradeList.TakeWhile(tier => tier != building).Append(building)
        .All(tier => References.Recipes.GetValueOrDefault(tier.Id) is not { } price || CanMake(price));

    /// <summary>
    /// The place must be buildable, the pet's creature must live within reach, and one of its
    /// skills must fit the workbench.
    /// </summary>
    private bool CanWork(ProtoPetDescription pet, BuildingDescription place) =>
        CanBuild(place) && CanMeet(pet.PetSkin.AvatarDescription.Id)
        && pet.ProtoWorkTasks.Any(skill => skill.WorkTask == References.Workbenches[place.Id].WorkTask);

    /// <summary>Whether the creature is common in a place of the player's tier or an earlier one.</summary>
    private bool CanMeet(string avatarId) => PlacesByTier.Take(Level / 20 + 1).SelectMany(places => places)
        .SelectMany(place => TestContent.Tables.GetNode("avatar_containers").GetNodeList("mur_kinds_" + place))
        .Any(spawn => spawn.GetString("avatar_id") == avatarId);

    /// <summary>Walks from home along the open routes, which are named after the places that they join.</summary>
    private bool CanReach(string locationId)
    {
        // Each entry keeps the name used in route ids and the id of the location itself, since the
        // two can differ.
        List<(string Place, string Id)> reached = [("home", "home")];
        // The list grows while it is walked, so places found on the way are searched for routes
        // too. The walk ends when no new place turns up.
        for (int i = 0; i < reached.Count; i++)
        {
            // From home the prefix is "home_to_", so the route "home_to_field" leaves "field" as
            // the next place to walk from.
            string prefix = reached[i].Place + "_to_";
            // A route without a requirement is open, as null is not false. The matches are
            // collected in full before they are added, because the query reads the same list;
            // Except drops places already known, so circular routes cannot loop forever.
            reached.AddRange([.. References.NavigationMapRoutes.Values
                .Where(route => route.Id.StartsWith(prefix) && route.Requirement?.Check(_test.Player, _test.World) != false)
                .Select(route => (route.Id[prefix.Length..], route.GetTargetLocation().Id)).Except(reached)]);
        }
        return reached.Exists(place => place.Id == locationId);
    }
}
