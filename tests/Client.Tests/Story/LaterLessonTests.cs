/*
 * Plays scenes in a running game session and checks when tutorial words, marks and guide lines
 * appear and when they go away again. A test builds a session, often takes it to a quest step with
 * AtStep, then gives items, presses keys or moves the player and polls the screen or the models.
 * Hints asks whether a tutorial text is shown, MarkedCards reads the marks in the builder, and
 * EndTalk gets conversations out of the way. Follow pins a step and needs its quest to be active,
 * so it has to come after AtStep. The tests share no fields: what they change lives in the session
 * that they dispose of.
 */
using System.Numerics;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Client.Pets;
using Murvel.Client.Places;
using Murvel.Client.Story;
using Murvel.Client.Tests.Interface;
using Murvel.Model.Characters;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Model.Shop;
using Murvel.Platform.Input;
using Murvel.Platform.Objects;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Tests.Story;

/// <summary>What the chapters after the first teach about things that are new in them.</summary>
public sealed class LaterLessonTests
{
    /// <summary>
    /// The hint is awaited before any cloth is handed over. When it goes afterwards, the three
    /// pieces put into the bag are the only thing that the test has changed.
    /// </summary>
    [Fact]
    public void WhatAStepAsksForIsFoundInItsStore()
    {
        using var play = AtStep("story_t2_shade", "awning");
        play.Until(() => Hints(play, "kept_here"), 5).Pass(0.5).Picture("lesson_store");

        play.Bag.Add(play.NewStack("mur_resourse_secondary_cloth_2", 3));
        play.Until(() => !Hints(play, "kept_here"), 5);
    }

    [Fact]
    public void WhatAStepAsksForIsMarkedInTheChestUntilItIsTaken()
    {
        const string Canvas = "mur_resourse_secondary_cloth_2";
        using var play = AtStep("story_t2_shade", "awning");
        var chest = play.Place.Buildings.Values.OfType<ContainerBuildingModel>().First(static one => one.Description.Id.Contains("storage_chest"));
        // An emptied chest leaves the canvas as its only stack. The comparison below takes the
        // whole list of highlighted cells, so it fails on a second marked cell as well as on a
        // missing one.
        chest.Inventories.ClearCells();
        chest.Inventories.Add(play.NewStack(Canvas, 3));
        play.Open(LootDialogContext.ForBuilding(LootDialog.Id, chest, play.Place)).Until(() => Hints(play, "carry_this"), 5).Pass(0.5).Picture("lesson_chest");
        Assert.Equal([Canvas], play.All<InventoryCellController>().Where(static view => view.TutorialUiHighlight.IsHighlighted).Select(static view => view.Cell?.Stack?.Id));

        // The chest still holds its own three pieces here. The hint therefore has to end on what
        // the player carries, and not on the cell in the chest becoming empty.
        play.Bag.Add(play.NewStack(Canvas, 3));
        play.Until(() => !Hints(play, "carry_this"), 5);
    }

    [Fact]
    public void WhatToDoWithAWeaponIsStillToldOnceTheMurvelsHaveBeenLookedAt()
    {
        using var play = AtStep("story_t1_preparing", "jacket", PlaySession.AtHome(options: new PlayOptions { Tutorial = true }));
        var bubbles = play.Game.UiManager.TutorialHighlightRoot;
        // Both windows are opened and closed before there is any weapon. Whatever they teach on
        // first sight is used up by then, and the words awaited below can't be mistaken for a part
        // of that first visit.
        play.OpenBackpack().Press(Key.Escape).Pass(0.5);
        play.Open(new StatsDialogContext(PetConsoleDialog.Id)).Pass(0.5).Press(Key.Escape).Pass(0.5);

        play.Bag.Add(play.NewStack("mur_weapon_melee_sword_1_common", 1));
        // Looks for the bubble itself below the tutorial root, by its term and by whether it is
        // seen, where other tests go through Hints and compare the localized text on the screen.
        play.OpenBackpack().Until(() => bubbles.Down<TutorialUiText>().Exists(static one => one is { IsSeen: true, Term: "tutorial_put_on" }), 5).Picture("lesson_weapon");
    }

    [Fact]
    public void TheShapeThatAMurvelLendsIsExplainedInOneFightOnly()
    {
        using var play = PlaySession.AtHome(
            static test =>
            {
                test.Player.SetLevel(20);
                test.GiveCompanion("rabbit_1");
            }, new() { Tutorial = true }).Pass(2).InTheOpen();
        var machine = Meet();
        play.Until(() => Hints(play, "form"), 3).Pass(0.5).Picture("lesson_form").Until(() => !Hints(play, "form"), 8);
        // The hint has to run out by itself. If the fight had ended by now, its disappearance
        // could just as well be put down to that.
        Assert.True(play.Player.IsCombatState());

        machine.Stats.Health.Kill();
        // The second meeting counts as another fight only if the first is over, so the combat
        // state has to lapse before Meet is called again.
        play.Until(() => !play.Player.IsCombatState(), 20);
        Meet();
        play.Pass(2);
        Assert.False(Hints(play, "form"));

        // Puts a level 12 machine three units from the player and holds the attack key until the
        // player is in combat. It returns the model so that the caller can end the fight by
        // killing it.
        CharacterModel Meet()
        {
            var machine = play.Spawn("mur_avatar_machine_crawler", new Vector3(3, 0, 0), level: 12).Model;
            play.HoldUntil(Key.F, play.Player.IsCombatState, 8);
            return machine;
        }
    }

    [Fact]
    public void WhoeverHasCaughtOneThatLendsItsShapeIsToldAtHomeToTakeItAlong()
    {
        using var play = PlaySession.AtHome(
            static test =>
            {
                // As a catch does.
                test.GivePet("rabbit_1");
                // The codex is indexed by the skin object and not by its id, hence the lookup
                // within a lookup. GivePet alone is not relied on to mark the kind as explored.
                test.Player.Codex.Pets.EnsureExplored(test.References.CodexBook.CodexPets[test.References.PetsSkins["murvel_rabbit_1"]]);
            }, new() { Tutorial = true });
        play.Until(() => Hints(play, "form_found"), 30).Pass(0.5).Picture("lesson_form_found");
    }

    [Fact]
    public void TheResearchOpensOnTheFarmBeforeItIsKnown()
    {
        using var play = AtStep("story_t2_shifts", "level", PlaySession.AtHome(static world => world.SetStoryLevel(21)));
        play.Open(new StatsDialogContext(TechnologyDialog.Id));
        play.Until(() => Hints(play, "research"), 3).Pass(0.5).Picture("lesson_research");
    }

    /// <summary>
    /// The story level is set to the page in question and the step must still be open there. One
    /// gained level then has to complete it: for the first row the level goes from 21 to 22.
    /// </summary>
    [Theory]
    [InlineData("story_t2_shifts", 21)]
    [InlineData("story_t4_current", 60)]
    public void AStepIsDoneAsSoonAsThePageBeforeItHasFilled(string id, int page)
    {
        using var play = AtStep(id, "level", PlaySession.AtHome(world => world.SetStoryLevel(page)));
        var step = play.World.QuestSystem.GetActiveQuest("mur_quest_" + id)!.GetSubject($"mur_quest_{id}_subject_level")!;
        Assert.False(step.IsComplete);

        play.World.BattlepassSystem.BattlepassStory.BattlepassModel.GainLevel(1, null);
        play.Until(() => step.IsComplete, 3);
    }

    [Fact]
    public void TheFirstPageOfTheLogIsTickedOffUnderItsOwnKey()
    {
        using var play = AtStep(
            "tutorial_t1_mainpass", "claim", PlaySession.AtHome(static world => world.SetStoryLevel(6), new PlayOptions { Tutorial = true }));
        // Filling a task sets its progress to the required amount but collects nothing. The page
        // is thereby ready to be claimed while the level is still 6, which the loop at the end
        // depends on.
        var log = play.World.BattlepassSystem.BattlepassStory;
        foreach (var task in log.TaskGroup!.Tasks.Values)
            task.SetProgressAmount(task.Description.Amount);

        // Whoever opens the quests is shown the way from there.
        play.Pass(2).Picture("lesson_log_key").Press(Key.K).Until(() => Hints(play, "log_here"), 3).Pass(0.5).Picture("lesson_log_quests");
        // The same dialog class serves both keys. Opened with K it shows the quests and has no
        // battlepass set, while N must open it on the very model of the story log, which the
        // second check compares by reference.
        Assert.Null(play.Window<BattlepassDialog>().Battlepass);
        play.Press(Key.Escape).Pass(1).Press(Key.N).Until(() => Hints(play, "log_reward"), 3).Pass(0.5).Picture("lesson_log_page");
        Assert.Same(log.BattlepassModel, play.Window<BattlepassDialog>().Battlepass);

        // One press may not be enough to turn the page, so up to six are tried, 1.5 seconds apart.
        // The loop stops as soon as the level leaves 6, and the check for exactly 7 also catches a
        // press too many.
        for (var ticks = 0; ticks < 6 && log.BattlepassModel.Level == 6; ticks++)
            play.Press(Key.E).Pass(1.5);
        Assert.Equal(7, log.BattlepassModel.Level);
    }

    /// <summary>Until the lessons are over, each window is by itself.</summary>
    [Fact]
    public void TheTabsBesideTheBackpackAppearAfterTheLessonsAndAreExplainedThen()
    {
        // The quest's last lesson is still open at this step, so the window is expected to show a
        // single active tab and no word about the families. Both are checked first, to prove that
        // the later change comes from completing the step.
        using var play = AtStep("tutorial_t1_arena", "leave", PlaySession.AtHome(static world => world.SetStoryLevel(14), new() { Tutorial = true }));
        play.Pass(2).Open(new StatsDialogContext("stats")).Pass(1);
        Assert.Single(play.All<RightPanelButtonController>(), static tab => tab.Owner.ActiveInTree);
        Assert.False(Hints(play, "tab_families"));

        play.Press(Key.Escape).Game.Scope.Enter();
        play.World.QuestSystem.GetActiveQuest("mur_quest_tutorial_t1_arena")!.GetSubject("mur_quest_tutorial_t1_arena_subject_leave")!.SetComplete();
        play.Pass(5).Open(new StatsDialogContext("stats"));
        foreach (var tab in (string[])["tab_families", "tab_research"])
        {
            play.Until(() => Hints(play, tab), 8).Pass(0.5).Picture("lesson_" + tab);
            // An explanation has to be gone before the next is awaited. This fixes the order,
            // families before research, and shows that the second isn't simply standing beside the
            // first.
            play.Until(() => !Hints(play, tab), 8);
        }

        // Time passes inside the predicate, once for each name that is tested. Three names in
        // three rounds make nine seconds in which none of the tabs may be explained again, nor the
        // mastery for the first time.
        for (var second = 0; second < 3; second++)
            Assert.DoesNotContain((string[])["tab_families", "tab_research", "tab_mastery"], tab => Hints(play.Pass(1), tab));
    }

    [Fact]
    public void TheMasteryIsExplainedWhenThereIsSomethingToSpendOnIt()
    {
        // Level 28 is set before the window is opened, and no quest step is prepared: the hint has
        // to follow from the state of the player alone.
        using var play = PlaySession.AtHome(static world => world.SetStoryLevel(28), new() { Tutorial = true });
        play.Pass(2).Open(new StatsDialogContext("stats")).Until(() => Hints(play, "tab_mastery"), 8).Pass(0.5).Picture("lesson_tab_mastery");
    }

    [Fact]
    public void WhoeverArrivesSeesNoButtonThatIsStillToCome()
    {
        using var play = AtStep("story_t1_nought", "waystone", PlaySession.AtHome(static world => world.SetStoryLevel(7), new() { Tutorial = true }));
        foreach (var route in (string[])["home_to_field", "field_to_home"])
        {
            // The old controller is kept for comparison. It is initialised too, so a wait for an
            // initialised controller alone would be over before the journey had begun. The new one
            // must differ from it, and the loading screen must have gone.
            var left = play.Pass(1).Battle;
            left.ChangeLocation(play.References.NavigationMapRoutes[route]);
            play.UntilDone(() => play.Game.BattleController is { Inited: true } arrived && arrived != left && !play.Game.LocationScreen.IsShow);
            // Collects the buttons that were active in any of the first thirty frames. A button
            // that flashes up and is then hidden stays in this set but is missing from the final
            // list, so the two sets differ and the test fails.
            HashSet<SceneObject> seen = [];
            for (var frame = 0; frame < 30; frame++)
                seen.UnionWith(Buttons(play.Frames()));
            // Two empty sets would be equal, so a HUD without any buttons has to be ruled out
            // first.
            Assert.NotEmpty(seen);
            Assert.True(seen.SetEquals(Buttons(play)), $"{route}: {seen.Count} buttons were seen, and {Buttons(play).Count} have stayed.");
        }

        // Returns the scene objects and not their controllers, since being active in the tree is a
        // matter of the object. A fresh list is built on each call, which lets the caller compare
        // different moments.
        static List<SceneObject> Buttons(PlaySession play) =>
            [.. play.Hud.RootGo.Down<HudButtonController>().Select(static button => button.Owner).Where(static button => button.ActiveInTree)];
    }

    /// <summary>The next one may point at what is beside it.</summary>
    [Fact]
    public void ALessonOnTonicsEndsWithItsQuestAlsoForWhoeverIsStillHurt()
    {
        using var play = AtStep("tutorial_t1_armor", "tripod", PlaySession.AtHome(options: new() { Tutorial = true }));
        Assert.True(play.Character.Equip.Add(play.NewStack("mur_consumable_heal_tonic_1", 1)));
        var health = play.Character.Stats.Health;
        // Health is set back to 40 percent of its maximum after every frame, for example to 200 of
        // 500. Neither healing over time nor a tonic can then end the hint, so only the end of the
        // quest is left to do it.
        play.FrameEnded += () => health.Set((int)(0.4f * health.Maximum));
        play.Until(() => Hints(play, "heal"), 5).Pass(0.5).Picture("lesson_tonic");

        // Completes all the steps, and works on a copy of the list so that the loop doesn't depend
        // on what completing a step does to the collection.
        foreach (var step in play.World.QuestSystem.GetActiveQuest("mur_quest_tutorial_t1_armor")!.Subjects.ToList())
            step.SetComplete();
        play.Until(() => !Hints(play, "heal"), 3);
    }

    [Fact]
    public void WhatIsToldOnArrivalStaysOnTheScreen()
    {
        using var play = PlaySession.InMidGame();
        var left = play.Pass(1).Battle;
        left.ChangeLocation(play.References.NavigationMapRoutes["home_to_field"]);
        play.UntilDone(() => play.Game.BattleController is { Inited: true } arrived && arrived != left && !play.Game.LocationScreen.IsShow);
        // The message and the chapter animation are started as soon as the new place counts as
        // reached. Thirty frames later both must still be there, so nothing that settles after an
        // arrival may clear them.
        play.Battle.BattleUiController.ShowHudNotify("The gauge is tuned.", BattleUiNotifyHudType.Success);
        play.Hud.CompleteChapterWidget.Animate();

        play.Frames(30);
        Assert.Contains("The gauge is tuned.", play.Hud.NotifyHud.ShownMessages);
        Assert.True(play.Hud.CompleteChapterWidget.CheckAnimationActive());
    }

    /// <summary>Until then, too, whoever stands at a chest can put everything in.</summary>
    [Theory]
    [InlineData("tutorial_t1_murcatch", "catch")]
    [InlineData("story_t1_doorstep", "flowers")]
    [InlineData("story_t1_fair", "fair")]
    public void ChestsHaveAllOfTheirButtonsDuringTheLessons(string id, string step)
    {
        using var play = AtStep(id, step, PlaySession.AtHome(static world => world.SetStoryLevel(7), new() { Tutorial = true }));
        var tutorial = play.Pass(1).World.Tutorial.TutorialUi;
        // Makes sure that the buttons are hidden to begin with. Without this the wait below would
        // also succeed in a session that had never hidden them.
        Assert.True(tutorial.DialogButtonsHidden);
        play.Open(LootDialogContext.ForBuilding(LootDialog.Id, play.Place.Buildings.Get<ContainerBuildingModel>().First(), play.Place));
        play.Until(() => !tutorial.DialogButtonsHidden, 2);
    }

    /// <summary>Whoever looks into a bench meanwhile would miss it.</summary>
    [Fact]
    public void WhoeverSmellsTheFirstFlowersComesWhileThePlayerLooks()
    {
        using var play = PlaySession.AtHome(
            static test =>
            {
                test.SetStoryLevel(7);
                test.PlaceNearNexus("mur_building_decor_tub_1");
            },
            new() { Tutorial = true });
        // The player stands four units from the tub before the quest exists, so the place is right
        // from the start and the open window is the only thing left to hold the caller back.
        play.PutAt(play.BuildingLike<BuildingModel>("decor_tub").Position + (4 * Vector3.UnitZ)).Pass(1);
        var quest = play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t1_doorstep", replaceExisting: true)!;
        // The last step is left open on purpose. It is what the caller's visit has to complete,
        // and completing it here would end the quest before anybody came.
        foreach (var step in quest.Subjects.SkipLast(1))
            step.SetComplete();
        // Fifteen seconds with the window open must bring neither the caller nor the end of the
        // quest. Once it is closed the caller has to be there within five, so the wait is tied to
        // the window and not to the time.
        play.Open(new StatsDialogContext("stats")).Pass(15);
        Assert.False(quest.IsComplete || HasCaller());

        play.Press(Key.Escape).Until(HasCaller, 5).Pass(2).Picture("flowers_caller");
        play.Until(() => quest.IsComplete, 25).Picture("flowers_present");
        // The visit is over only when the caller has left again and a loot bag lies in the place.
        // The quest's completion alone would not show either.
        Assert.False(HasCaller());
        Assert.Contains(play.All<LocationResourceController>(), static thing => thing.ResourceModel.Description.Id == "mur_resourse_object_loot_bag");

        bool HasCaller() => play.Place.Characters.GetValues().Any(static one => one.AvatarId == "mur_avatar_murvel_52_salamander_1");
    }

    /// <summary>Its second tier comes with a page that is reached before.</summary>
    [Fact]
    public void AHouseCanBeImprovedBeforeTheLessonsAreOver()
    {
        // The callback sets the level and places the house before AtStep restarts the quest, so
        // the lesson meets a home in which the house already stands. The upgrade button then has
        // to be active in the house's own window.
        using var play = AtStep("tutorial_t1_arena", "field", PlaySession.AtHome(
            static test =>
            {
                test.SetStoryLevel(13);
                test.PlaceNearNexus("mur_building_house_earth_1");
            },
            new() { Tutorial = true }));
        var house = play.BuildingLike<MurvelHouseBuildingModel>("house_earth");
        play.PutAt(house.Position + (3 * Vector3.UnitZ)).Pass(2).Open(new MurvelHouseDialogContext(MurvelHouseDialog.Id, house, play.Place)).Pass(0.5);
        Assert.Contains(play.All<UpgradeBuildingButtonController>(), static button => button.Owner.ActiveInTree);
    }

    /// <summary>Its second tier, too, comes with a page that is reached before, and the list of benches leads there from anywhere.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheArmouryCanBeImprovedBeforeTheLessonsAreOver(bool fromList)
    {
        using var play = AtStep("tutorial_t1_arena", "field", PlaySession.AtHome(static test => test.SetStoryLevel(12), new() { Tutorial = true }));
        var bench = (WorkbenchBuildingModel)play.Provide("mur_building_workshop_equipworkbench_1");
        // There are two ways to the same window. The list is tried from 25 units away, where the
        // bench is out of reach and the tutorial still hides the dialog buttons. The other way
        // stands at the bench and uses the key for it.
        if (fromList)
        {
            play.PutAt(bench.Position + new Vector3(25, 0, 0)).Pass(2);
            Assert.True(play.World.Tutorial.TutorialUi.DialogButtonsHidden);
            play.Press(Key.U).Window<WorkshopDialog>();
            play.Pass(0.5).Open(new WorkbenchCraftDialogContext(CraftDialog.Id, bench, play.Place));
        }
        else
        {
            play.StandAt(play.All<WorkbenchProductionBuildingController>().First(view => view.Building == bench)).Pass(1).Press(Key.E);
        }

        play.Window<CraftDialog>();
        play.Pass(0.5).Picture(fromList ? "armoury_tabs_list" : "armoury_tabs");
        Assert.Contains(play.All<UpgradeBuildingButtonController>(), static button => button.Owner.ActiveInTree);
        // At the sword's step of an earlier quest the crafting window shows one tab only, as the
        // test of the first order checks. Here there must be more than one, although this lesson
        // isn't over either.
        Assert.True(play.All<RightPanelButtonController>().Count(static tab => tab.Owner.ActiveInTree) > 1);
    }

    [Fact]
    public void NobodyIsAskedToPutOnTheBadgeInPlaceOfABetterPendant()
    {
        const string Badge = "mur_amulet_old", Pendant = "mur_amulet_1";
        using var play = AtStep("story_t1_nought", "waystone", PlaySession.AtHome(options: new() { Tutorial = true }));
        // With both pieces in the bag the hint does come. That has to be seen once, or its absence
        // at the end would prove nothing.
        play.Give(new Dictionary<string, int> { [Badge] = 1, [Pendant] = 1 }).Until(() => Hints(play, "open_to_wear"), 15);
        play.Open(new StatsDialogContext("stats")).Pass(0.5).DoubleClick(play.CellWith(Pendant));
        play.Press(Key.Escape).Pass(2);
        // The pendant is worn and the badge is still carried. The hint must therefore have ended
        // because of the better piece, and not because the badge was put on or lost.
        Assert.Equal((1, 1), (play.Character.Equip.StackAmount(Pendant), play.Carried(Badge)));
        Assert.False(Hints(play, "open_to_wear"));
    }

    /// <summary>Its colour alone tells nothing to whoever meets one for the first time.</summary>
    [Fact]
    public void TheFirstShinyMurvelIsPointedOut()
    {
        using var play = PlaySession.AtHome(options: new() { Tutorial = true });
        var word = "shiny_met".ToLocalized();
        var murvel = play.Spawn("mur_avatar_murvel_43_fish_1", 5 * Vector3.UnitZ);
        // The same murvel has been in view for three seconds without the role, and nothing may
        // have been said. What appears afterwards is then due to the role and not to meeting the
        // kind.
        Assert.False(play.Pass(3).Shows(word));

        murvel.Model.SetAvatarRole(play.References.AvatarRoles["shiny"]);
        play.Until(() => play.Shows(word), 5).Picture("lesson_shiny");

        // The role was set by hand above, so this ties it to the game's data: a variant with a
        // shiny chance must carry that very role. The list is checked for being empty because
        // Assert.All passes when there is nothing to check.
        var shiny = play.References.AvatarContainers.Values.SelectMany(static kinds => kinds.SelfVariants).Where(static kind => kind.Shiny > 0).ToList();
        Assert.NotEmpty(shiny);
        Assert.All(shiny, static kind => Assert.Equal("shiny", kind.AvatarRole?.Id));
    }

    [Theory]
    [InlineData(null)]
    [InlineData(5)]
    [InlineData(-42)]
    public void WhoeverHasSeenTheBridgeOrTheFordIsNotToldToLookForOne(int? crossing)
    {
        using var play = PlaySession.AtHome(
            static test =>
            {
                test.EnterLocation();
                test.Travel("home_to_field");
            }, new() { Tutorial = true }).Pass(2);
        // The number is the z coordinate of a crossing that is visited for a second before the
        // player is put at the river. Null stands for a player who has seen neither 5 nor -42, and
        // only then may the text about deep water be shown.
        if (crossing is { } z)
            play.PutAt(new Vector3(-9, 0, z)).Pass(1);
        play.PutAt(new Vector3(-10, 0, -15)).Pass(4).Picture($"lesson_river_{crossing}");
        Assert.Equal(crossing is null, play.Shows("river_deep".ToLocalized()));
    }

    /// <summary>Its page is the first that lets anybody build it.</summary>
    [Theory]
    [InlineData(20, false)]
    [InlineData(21, true)]
    public void WhoeverHasKeptEssenceHearsOfTheStoneOnceItCanBeBuilt(int page, bool isTold)
    {
        using var play = PlaySession.AtHome(test => test.SetStoryLevel(page), new() { Tutorial = true }).InTheOpen();
        // Checks the assumption behind the two rows against the recipe. Page 20 must be too low
        // and page 21 high enough, which together pin the required level to exactly 21, so a
        // changed recipe fails here and not in the hint.
        Assert.Equal(isTold, play.References.Buildings["mur_building_functional_merger_1"].BuildRecipe!.RequiredMinBpLevel <= page);
        play.Give(new Dictionary<string, int> { ["mur_resourse_primary_essence_earth_1"] = 1 });
        var wasTold = false;
        // Stops at the first sight of the text. For page 20 it has to run through all sixty
        // seconds, since silence can only be shown by waiting.
        for (var second = 0; second < 60 && !wasTold; second++)
            wasTold = play.Pass(1).Shows("tutorial_stone_plan".ToLocalized());
        Assert.Equal(isTold, wasTold);
    }

    /// <summary>Both of those who work from now on may have been in the team.</summary>
    [Fact]
    public void WhoeverHasPutTheTeamToWorkHearsWhereToFindAnother()
    {
        using var play = PlaySession.AtHome(static world => world.SetStoryLevel(16)).InTheOpen();
        var quest = play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t1_footbridge", replaceExisting: true)!;
        quest.GetSubject("mur_quest_story_t1_footbridge_subject_weaver")!.SetComplete();
        // With one of the two workers assigned there must be silence for twelve seconds.
        // Completing the smelter's step below is then the only change that can bring the hint.
        for (var second = 0; second < 12; second++)
            Assert.False(Hints(play.Pass(1), "team_gaps"));

        quest.GetSubject("mur_quest_story_t1_footbridge_subject_smelter")!.SetComplete();
        play.Until(() => Hints(play, "team_gaps"), 40).Pass(0.5).Picture("lesson_team_gaps");
    }

    [Fact]
    public void ATrapGoesWhereTheRaidersWillCome()
    {
        using var play = Follow(AtStep("context_invasion", "spikes"), "context_invasion", "spikes");
        // The ingredients are given before the trap is chosen in the builder. The hint is awaited
        // while the trap is still a draft in hand, which is when the player decides where it goes.
        play.Give(play.References.Recipes["mur_building_trap_spikes_1"].Ingredients);
        play.ClearPlot().ChooseBuilding("mur_building_trap_spikes_1");
        play.Until(() => Hints(play, "trap"), 3).Pass(0.5).Picture("lesson_trap");
    }

    [Theory]
    [InlineData("story_t1_mill", "beds", 11, "mur_building_house_electro_1")]
    [InlineData("tutorial_t1_murcatch", "frame", 7, "mur_construction_personal_tent_1")]
    public void TheCardThatAStepAsksForIsMarkedInTheBuilder(string id, string step, int page, string building)
    {
        using var play = AtStep(id, step, PlaySession.AtHome(world => world.SetStoryLevel(page)));
        Follow(play, id, step).Give(play.References.Recipes[building].Ingredients);
        play.Press(Key.B).Until(() => Hints(play, "choose_building"), 3).Pass(0.5).Picture("lesson_card");

        // The house chosen here isn't what either row asks for. The hint to choose a card has to
        // end all the same, because it depends on no draft being in hand and not on the right one
        // being taken.
        play.ClearPlot().ChooseBuilding("mur_building_house_earth_1").Until(() => !Hints(play, "choose_building"), 3);
    }

    [Fact]
    public void TheFirstCatchComesOutToLookAtThePlayer()
    {
        const string Id = "tutorial_t1_murcatch";
        using var play = AtStep(Id, "catch", PlaySession.AtHome(static world => world.SetStoryLevel(7), new PlayOptions { Tutorial = true }).InTheOpen());
        play.World.QuestSystem.GetActiveQuest("mur_quest_" + Id)!.GetSubject($"mur_quest_{Id}_subject_catch")!.SetComplete();
        play.Until(() => Hints(play, "first_catch"), 8).Pass(1).Picture("lesson_first_catch");
        // Characters is keyed by the model. Single demands exactly one lizard that isn't a pet and
        // stands within three units of the player, so a second one nearby fails the test as surely
        // as none at all.
        var caught = play.Battle.Characters.Keys.Single(one => !one.IsPet && one.AvatarId.Contains("_lizard_1") && one.Position.IsInRangeXZ(play.Character.Position, 3));

        // One press has to send the murvel away and end the hint. Both are awaited together,
        // because either could be gone while the other lingers.
        play.Press(Key.E).Until(() => !play.Battle.Characters.ContainsKey(caught) && !Hints(play, "first_catch"), 5);
    }

    [Fact]
    public void CanvasForTheAwningMayAlsoComeByMail()
    {
        using var play = AtStep("story_t2_shade", "canvas", PlaySession.AtHome(static test => test.SetStoryLevel(25)));
        var canvas = play.World.QuestSystem.GetActiveQuest("mur_quest_story_t2_shade")!.GetSubject("mur_quest_story_t2_shade_subject_canvas")!;
        // The step must be open before the cloth arrives. The cloth is then put straight into the
        // bag, so the step has to count what is carried, regardless of how it was come by.
        Assert.False(canvas.IsComplete);

        play.Bag.Add(play.NewStack("mur_resourse_secondary_cloth_2", 3));
        play.Until(() => canvas.IsComplete, 5);
    }

    [Fact]
    public void FoodThatLiesInTheFeederAlreadyCounts()
    {
        const string Id = "tutorial_t1_murcatch";
        using var play = AtStep(Id, "feed", PlaySession.AtHome(static test =>
        {
            test.SetStoryLevel(7);
            // The food is stored before the quest is created, and none is added later. Once the
            // feeder's step is done, the feeding step can only complete if it looks at the stock
            // and not at food that arrives while it is active.
            test.Pets.AddPetFood(50);
        }));
        var quest = play.World.QuestSystem.GetActiveQuest("mur_quest_" + Id)!;
        quest.GetSubject($"mur_quest_{Id}_subject_feeder")!.SetComplete();
        play.Until(() => quest.GetSubject($"mur_quest_{Id}_subject_feed")!.IsComplete, 5);
    }

    [Fact]
    public void WordsInPassingWaitUntilAMurvelIsCaught()
    {
        // Any of these may turn out to be the first that is said, depending on what the session
        // has to offer. The test therefore forbids all of them while it waits and afterwards is
        // content with whichever comes.
        string[] words = ["ticket_found", "log_done", "level_waits", "egg_found", "seed_found", "essence_found", "pocket_found", "cottage"];
        using var play = PlaySession.AtHome(static world => world.SetStoryLevel(6), new PlayOptions { Tutorial = true }).InTheOpen();
        var wild = play.Spawn("mur_avatar_murvel_01_lizard_1", 3 * Vector3.UnitX).Model;
        // A wild murvel in stasis stands for a catch in progress. The egg added next gives the
        // game something to mention, so the silence that follows isn't for want of a subject.
        wild.States.Stasis.Activate();
        play.Bag.Add(play.NewStack("mur_egg_earth_2", 1));
        for (var second = 0; second < 14; second++)
        {
            play.Pass(1);
            Assert.DoesNotContain(words, word => Hints(play, word));
        }

        // Taking the wild murvel out of the place ends the catch. From here on one of the words
        // has to come within the wait.
        play.Battle.Location.RemoveLocationObject(wild);
        play.Until(() => words.Any(word => Hints(play, word)), 20);
    }

    [Fact]
    public void WordsInPassingWaitForTheEndOfARaid()
    {
        using var play = PlaySession.AtHome(static world => world.SetStoryLevel(28), new PlayOptions { Tutorial = true }).InTheOpen();
        var raiders = play.Invade();
        play.Frames();
        // The raiders lose their behaviour trees, so they stay in the raid without acting on it.
        // The raid then lasts until the test itself kills them.
        raiders.ForEach(one => play.Battle.Characters[one].BehaviorTrees!.RemoveIntegration());
        // A million experience brings the player to the level's limit, which is the occasion for
        // the hint. It is given during the raid so that the words are due but have to wait.
        play.Player.AddExp(1_000_000, "test", "");
        for (var second = 0; second < 15; second++)
            Assert.False(Hints(play.Pass(1), "level_waits"));

        raiders.ForEach(static one => one.Stats.Health.Kill());
        // The raid's closing window has to be confirmed before the hint is awaited, as it would
        // otherwise still cover the screen.
        play.Window<InvasionCompleteDialog>();
        play.Click("confirmButton").Until(() => Hints(play, "level_waits"), 60);
    }

    [Fact]
    public void WhoeverCatchesOneOutThereHearsWhereItWent()
    {
        using var play = PlaySession.AtHome(static world => world.SetStoryLevel(2), new PlayOptions { Tutorial = true }).Travel("home_to_field").InTheOpen();
        var wild = play.Spawn("mur_avatar_murvel_01_lizard_1", 3 * Vector3.UnitX).Model;
        // Stasis followed by removal from the place is how this test plays a catch away from home.
        // No pet is given directly, so the hint has to follow from those two events.
        wild.States.Stasis.Activate();
        play.Pass(1).Battle.Location.RemoveLocationObject(wild);
        play.Until(() => Hints(play, "pocket_found"), 60).Pass(0.5).Picture("lesson_pocket");
    }

    [Fact]
    public void TheGearRackIsExplainedOnceSomethingNewHangsThere()
    {
        const string Made = "mur_weapon_range_rifle_1_common";
        using var play = PlaySession.AtHome(static world => world.SetStoryLevel(17), new PlayOptions { Tutorial = true }).InTheOpen();
        // A sword in the bag and a rack nearby are not enough for the hint. Forty seconds of
        // silence show that it waits for something new to hang there.
        play.Bag.Add(play.NewStack("mur_weapon_melee_sword_1_common", 1));
        play.PutAt(play.Provide("mur_building_storage_equipment_1").Position + (4 * Vector3.UnitX));
        for (var second = 0; second < 40; second++)
            Assert.False(Hints(play.Pass(1), "gear_rack"));

        play.Storage.AddOutput(play.NewStack(Made, 1));
        // The rifle went through the storage's output, and the bag must not have received it.
        // Otherwise the hint might be explained by a new item that the player already carries.
        Assert.Equal(0, play.Carried(Made));
        play.Until(() => Hints(play, "gear_rack"), 60).Pass(0.5).Picture("lesson_gear_rack");
    }

    [Fact]
    public void WordsInPassingComeOneByOneAndAgainIfAWindowHidThem()
    {
        string[] words = ["tutorial_log_done", "tutorial_level_waits", "quest_story_t1_firststep_call"];
        using var play = PlaySession.AtHome(static world => world.SetStoryLevel(6), new PlayOptions { Tutorial = true }).InTheOpen();
        // All the tasks of the page are filled, which makes the first of the three words due
        // before the listener below exists.
        foreach (var task in play.World.BattlepassSystem.BattlepassStory.TaskGroup!.Tasks.Values)
            task.SetProgressAmount(task.Description.Amount);
        play.Until(() => Hints(play, "log_done"), 20).Pass(1);
        // The journal opens on its quests, and says where the Log is.
        play.Press(Key.K).Until(() => Hints(play, "log_here"), 3).Pass(0.5).Picture("lesson_log_here").Press(Key.Escape).Pass(0.5);

        // These three are shared with the handler below: the words heard so far, the greatest
        // number seen at once, and a frame counter.
        var (heard, most, frames) = (new HashSet<string>(), 0, 0);
        // The handler is attached only after the first showing of the words about the log was cut
        // short by the journal. For all three to be heard, those words have to come a second time.
        play.FrameEnded += () =>
        {
            // Looks at the screen on each tenth frame only, so 600 frames give 60 samples. The
            // localized texts need not be searched for on the frames between.
            if (++frames % 10 != 0)
                return;
            var now = words.Where(word => play.Shows(word.ToLocalized())).ToList();
            heard.UnionWith(now);
            most = Math.Max(most, now.Count);
        };
        foreach (var id in new[] { "obstacle", "preparing" })
        {
            foreach (var step in play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t1_" + id, replaceExisting: true)!.Subjects)
                step.SetComplete();
        }

        play.Player.AddExp(1_000_000, "test", "");
        AtStep("story_t1_firststep", "blast", play).Until(() => heard.Count == words.Length, 60);
        // All three words have been heard by now, so the maximum can't be zero. A value of 1 means
        // that no sample found two of them on the screen together.
        Assert.Equal(1, most);
    }

    [Fact]
    public void WhoeverLooksIntoTheBackpackHasReadWhatIsNewInIt()
    {
        using var play = PlaySession.AtHome(static world => world.SetStoryLevel(7), new PlayOptions { Tutorial = true }).InTheOpen();
        play.Bag.Add(play.NewStack("mur_resourse_primary_nexus_seed_1", 1));
        // One second with the backpack open counts as having read about the seed, which is still
        // in the bag afterwards. The hint must therefore depend on what was looked at, and not on
        // what is carried.
        play.Press(Key.Tab).Pass(1).Press(Key.Escape);

        // Seeds would come first.
        play.Bag.Add(play.NewStack("mur_resourse_primary_essence_earth_1", 1));
        // Waits for either word, so that the wrong one ends the wait at once and is reported by
        // the next check, not by a timeout.
        play.Until(() => Hints(play, "seed_found") || Hints(play, "essence_found"), 90);
        Assert.False(Hints(play, "seed_found"));
    }

    [Fact]
    public void WhatTheWordsSayIsInTheBackpackIsMarkedThereUntilItIsChosen()
    {
        using var play = PlaySession.AtHome(options: new PlayOptions { Tutorial = true }).InTheOpen();
        // The wood is a second stack in the bag. It gives the mark something to be wrong about,
        // and Single below insists that exactly one cell is highlighted.
        play.Bag.Add(play.NewStack("mur_resourse_primary_wood_1", 1));
        play.Bag.Add(play.NewStack("mur_weapon_melee_sword_1_survey", 1));
        play.Until(() => Hints(play, "blade_found"), 90);

        play.Press(Key.Tab).Until(() => Hints(play, "choose_found"), 3).Pass(0.5).Picture("lesson_blade");
        var marked = play.All<InventoryCellController>().Single(static view => view.TutorialUiHighlight.IsHighlighted);
        Assert.Equal("mur_weapon_melee_sword_1_survey", marked.Cell!.Stack!.Id);

        // The click has to clear both the text and the cell's own highlight. They are separate
        // states, so the test waits for both.
        play.Click(marked).Until(() => !Hints(play, "choose_found") && !marked.TutorialUiHighlight.IsHighlighted, 2);
    }

    [Fact]
    public void TheFirstRemedyIsntUnderTheKeyThatDrinksItAndAnotherIsFoundOnceItIsDrunk()
    {
        using var play = AtStep("story_t1_preparing", "remedy", PlaySession.AtHome(options: new PlayOptions { Tutorial = true }).InTheOpen());
        play.Bag.Add(play.NewStack("mur_resourse_primary_wood_1", 1));
        play.Bag.Add(play.NewStack("mur_consumable_heal_tonic_1", 1));
        play.Open(new StatsDialogContext("stats")).Until(() => Hints(play, "drag_slot"), 5).Pass(0.5).Picture("lesson_remedy");
        var drunk = play.Bag.Cells.Single(static cell => cell.Stack?.Id == "mur_consumable_heal_tonic_1");
        // The tonic must not be the selected cell when the window opens, so the first advice is to
        // drag it. After D has moved the selection the advice changes to the one for a chosen
        // item.
        Assert.NotSame(drunk, play.Game.UiManager.InventoryViewModel.Selected);
        play.Press(Key.D).Until(() => Hints(play, "put_slot"), 2).Pass(0.5).Picture("lesson_remedy_chosen");

        drunk.Remove();
        // This text belongs to the quest and lacks the prefix that Hints puts in front, so it is
        // looked up through Shows directly.
        play.Press(Key.Escape).Until(() => play.Shows("quest_story_t1_preparing_remedy".ToLocalized()), 20);
        // The list pattern demands exactly one guide line in the scene, and that it is shown.
        play.Until(() => play.All<TutorialCompasController>() is [{ IsShown: true }], 12).Picture("lesson_no_remedy");
    }

    [Fact]
    public void WhoeverHasThrownTheirLastDieHearsOfThoseInTheBackpackAndOfAFarBetterWeaponThere()
    {
        using var play = PlaySession.InMidGame().Travel("home_to_field");
        play.Until(() => play.Battle.IsPlaying);
        var cells = play.Character.EquipCells;
        // The bag, the weapon and the dice cell are emptied first, so the items added below are
        // the only ones of their kinds. One die is worn and three are carried, which makes the
        // worn one the last in its slot.
        play.Character.Inventories.ClearCells();
        cells.WeaponCell!.Remove();
        cells.CatchBallCell!.Remove();
        Assert.True(play.Character.Equip.Add(play.NewStack("mur_weapon_melee_sword_3_common", 1)));
        Assert.True(play.Character.Equip.Add(play.NewStack("mur_tools_murdice_1", 1)));
        play.Character.Inventories.Add(play.NewStack("mur_tools_murdice_1", 3));
        for (var second = 0; second < 5; second++)
        {
            // Says lets a second pass on each call, so five rounds with two checks make ten
            // seconds. In that time a worn die and a worn weapon must give no cause for either
            // message.
            Assert.False(Says("last_die"));
            Assert.False(Says("better_weapon"));
        }

        cells.CatchBallCell.Remove();
        play.Until(() => Says("last_die"), 10);
        // The spear is of a higher tier than the worn sword, 4 against 3. It is added after the
        // message about the die has come, so the two are awaited one after the other.
        play.Character.Inventories.Add(play.NewStack("mur_weapon_melee_spear_4_common", 1));
        play.Until(() => Says("better_weapon"), 20);

        bool Says(string term) => play.Pass(1).Hud.NotifyHud.ShownMessages.Contains(term.ToLocalized());
    }

    [Theory]
    [InlineData("mur_armor_boots_2_common", "mur_armor_boots_1_common")]
    [InlineData("mur_armor_boots_4_common", "mur_armor_boots_2_common")]
    public void WhoeverLeavesBetterClothesInTheStoresHearsOfThemOnce(string better, string worse)
    {
        using var play = PlaySession.AtHome().InTheOpen();
        play.Provide("mur_building_storage_equipment_1");
        play.Battle.Location.Builder.StorageInventories.AddOutput(play.NewStack(better, 1));
        // The player wears the same piece that lies in the stores. For forty seconds nothing may
        // be said, since the stored one is no better than the worn one.
        Assert.True(play.Character.Equip.Add(play.NewStack(better, 1)));
        Assert.False(Hears(40));

        play.Character.Equip.Cells.Single(cell => cell.Stack?.Id == better).Remove();
        Assert.True(play.Character.Equip.Add(play.NewStack(worse, 1)));
        // After the change for the worse the message has to stay away for fifteen seconds and come
        // within about twenty more. A player who is just changing clothes isn't interrupted. The
        // last call then listens for another sixty seconds to make sure that it isn't repeated.
        Assert.False(Hears(15));
        Assert.True(Hears(20));
        Assert.False(Hears(60));

        // Tells whether the message appears within the given number of seconds. It first waits for
        // an earlier showing to leave the screen, so the same message isn't counted by two calls,
        // and it returns at the first sight of a new one.
        bool Hears(int seconds)
        {
            var told = "better_gear".ToLocalized();
            play.Until(() => !play.Hud.NotifyHud.ShownMessages.Contains(told), 20);
            for (; seconds > 0; seconds--)
            {
                if (play.Pass(1).Hud.NotifyHud.ShownMessages.Contains(told))
                    return true;
            }
            return false;
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.8)]
    [InlineData(1.6)]
    [InlineData(2.4)]
    public void WhoseMaximumHealthSinksWithAMealHearsOfItButNotIfArmourTakesItAway(double later)
    {
        using var play = PlaySession.InMidGame().Travel("home_to_field");
        play.Until(() => play.Battle.IsPlaying);
        var health = play.Character.Stats.Health;
        var slot = play.Character.Digestion.Slots.First(static slot => slot.IsFood);
        play.Character.Digestion.ClearAllBonuses();
        play.Pass(2);
        var unfed = health.Maximum;
        slot.SetFood(play.References.InventoryStacks["mur_consumable_secondary_stew_2"]);
        // The fifty points are registered under this test object as their source and taken back
        // under the same one below. That plays armour being put on and off without touching the
        // meal.
        health.SetHealthIncrementFromEquip(this, 50);
        play.Pass(3);
        // This maximum contains the meal and the fifty points from armour. Taking the armour off
        // lowers it while the meal still counts, and ten seconds of silence show that such a loss
        // isn't blamed on food.
        var fed = health.Maximum;
        health.ResetHealthIncrementFromEquip(this);
        for (var second = 0; second < 10; second++)
            Assert.False(Says());

        // The maximum must have dropped below the one with armour but stay above the unfed one.
        // This proves that the meal is still at work before its end is brought near.
        Assert.InRange(health.Maximum, unfed + 1, fed - 1);
        // Jumps to twenty seconds before the meal ends, then adds the row's offset. Says looks
        // once a second, and the offsets from 0 to 2.4 shift those looks against the moment at
        // which the meal runs out.
        play.Skip(slot.GetRemainingTime() - 20).Pass(later);
        Assert.False(Says());
        play.Until(Says, 30).Picture("lesson_meal_over");

        bool Says() => play.Pass(1).Hud.NotifyHud.ShownMessages.Contains("meal_over".ToLocalized());
    }

    /// <summary>In a fight those words would cover the warnings of blows, and whoever has eaten by its end needs none, be it while the old meal still fades.</summary>
    [Theory]
    [InlineData("mur_consumable_secondary_stew_2", true, null)]
    [InlineData("mur_consumable_secondary_meat_1", true, 5)]
    [InlineData("mur_consumable_secondary_stew_2", true, 24)]
    [InlineData("mur_consumable_primary_berry_1", false, null)]
    public void WhoseFoodRunsOutInAFightHearsOfItAfterwardsAndAfterASnackAtOnce(string food, bool fights, int? eatsAfter)
    {
        using var play = PlaySession.InMidGame().Travel("home_to_field");
        play.Until(() => play.Battle.IsPlaying);
        play.Character.Digestion.ClearAllBonuses();
        var slot = play.Character.Digestion.Slots.First(static slot => slot.IsFood);
        slot.SetFood(play.References.InventoryStacks[food]);
        // The handler reads the captured parameter after every frame. Setting it to false further
        // down therefore ends the fight, without the handler being removed.
        play.FrameEnded += () => play.Player.SetCombatState(fights);
        // Leaves fifteen seconds of the meal. In the rows with a fight the loop below runs for 25
        // seconds, so the food runs out inside it, with about ten seconds of the fight to go.
        play.Pass(15).Skip(slot.GetRemainingTime() - 15);
        for (var second = 0; fights && second < 25; second++)
        {
            // A null never equals the counter, so those rows eat nothing. With 5 the snack comes
            // while the meal still lasts, and with 24 in the last round, after it has run out.
            if (second == eatsAfter)
                play.Character.Digestion.OnFoodConsumed(play.References.InventoryStacks["mur_consumable_primary_berry_1"]);
            Assert.False(Says());
        }

        play.Pass(2);
        fights = false;
        var hears = false;
        for (var second = 0; second < 20 && !hears; second++)
            hears = Says();
        // Only a player who hasn't eaten during the fight may hear of it. In the row without a
        // fight the loop above was skipped, and the message must simply come within the twenty
        // rounds.
        Assert.Equal(eatsAfter == null, hears);

        bool Says() => play.Pass(1).Hud.NotifyHud.ShownMessages.Contains("meal_over".ToLocalized());
    }

    [Fact]
    public void TheFirstTicketIsExplained()
    {
        using var play = PlaySession.AtHome(static world => world.SetStoryLevel(21), new PlayOptions { Tutorial = true }).InTheOpen();
        play.Game.Scope.Enter();
        // Hands over a single state for the global ticket, one that isn't free and whose end still
        // lies ahead of the world's current time.
        play.Player.Vips.ProcessStates([new VipState(VipsModel.GlobalVipId, play.World.TsNow.Now + 1000, IsFree: false)]);
        play.Until(() => Hints(play, "ticket_found"), 60);
    }

    /// <summary>What comes at the limit is lost.</summary>
    [Fact]
    public void WhoeverIsAtTheLevelsLimitHearsOfWhatIsDoneInTheLog()
    {
        using var play = PlaySession.AtHome(static world => world.SetStoryLevel(25), new PlayOptions { Tutorial = true }).InTheOpen();
        var task = play.World.BattlepassSystem.BattlepassStory.TaskGroup!.Tasks.Values.First();
        // One task is done, but the player is still below the level's limit. The hint has to keep
        // quiet for twelve seconds, and only the experience given afterwards may bring it out.
        task.SetProgressAmount(task.Description.Amount);
        for (var second = 0; second < 12; second++)
            Assert.False(Hints(play.Pass(1), "log_done"));

        play.Player.AddExp(1_000_000, "test", "");
        play.Until(() => Hints(play, "log_done"), 30).Pass(0.5).Picture("lesson_level_waits");
    }

    /// <summary>The task that is pinned then belongs to the Log, and looks like any other.</summary>
    [Fact]
    public void WhoeverNeedsAPageForTheStoryHearsOfIt()
    {
        using var play = PlaySession.AtHome(static world => world.SetStoryLevel(24), new PlayOptions { Tutorial = true }).InTheOpen();
        AtStep("story_t2_shade", "level", play).Until(() => Hints(play, "story_waits"), 40).Pass(0.5).Picture("lesson_story_waits");
    }

    /// <summary>Plans stand there without which the quest can't go on.</summary>
    [Theory]
    [InlineData("tutorial_t1_murcatch", 7)]
    [InlineData("story_t1_fair", 8)]
    [InlineData("story_t1_trades", 9)]
    [InlineData("story_t1_mill", 10)]
    [InlineData("story_t1_rounds", 11)]
    [InlineData("story_t1_overlook", 12)]
    [InlineData("story_t1_regulars", 14)]
    [InlineData("story_t1_footbridge", 15)]
    [InlineData("story_t1_voltaskden", 16)]
    public void TheFirstChapterLeadsToWhatIsDoneInTheLog(string id, int page)
    {
        using var play = PlaySession.AtHome(world => world.SetStoryLevel(page), new PlayOptions { Tutorial = true }).InTheOpen();
        // Assert.Single returns the page's only task and fails if there are more. The end of the
        // test relies on that, because it expects one collected reward to finish the page.
        var task = Assert.Single(play.World.BattlepassSystem.BattlepassStory.TaskGroup!.Tasks.Values);
        task.SetProgressAmount(task.Description.Amount);
        AtStep(id, "page", play);
        var step = play.World.QuestSystem.GetActiveQuest("mur_quest_" + id)!.GetSubject($"mur_quest_{id}_subject_page")!;
        // Conversations can begin while the test waits, so they are ended on each poll. Two things
        // must hold at once: the pinned step is the one about the page, and the hint that
        // something in the log is done is on the screen.
        play.Until(() => EndTalk(play).World.BattlepassSystem.PinnedTask.QuestSubject == step && Hints(play, "log_done"), 60).Pass(0.5).Picture("lesson_page");

        task.CollectReward();
        play.Until(() => step.IsComplete, 3);
    }

    /// <summary>Nobody is sent to the journal for a page that fills by itself: it doesn't show the Log then.</summary>
    [Theory]
    [InlineData(3, "level_follows")]
    [InlineData(12, "level_waits")]
    [InlineData(41, "level_waits")]
    public void TheLevelsLimitIsExplainedOnceItIsReached(int page, string words)
    {
        using var play = PlaySession.AtHome(world => world.SetStoryLevel(page), new PlayOptions { Tutorial = true }).InTheOpen();
        // Before the limit is reached the words must stay away. Which words are due depends on the
        // page: at 3 the page is said to follow, at 12 and 41 the level is said to wait.
        for (var second = 0; second < 12; second++)
            Assert.False(Hints(play.Pass(1), words));

        play.Player.AddExp(100_000_000, "test", "");
        play.Until(() => Hints(play, words), 60).Pass(0.5).Picture("lesson_level_cap");
    }

    /// <summary>Its lesson may be over by then.</summary>
    [Fact]
    public void NothingPointsAtTheCellOfABoxThatHasGone()
    {
        using var play = PlaySession.AtHome();
        play.Give(new Dictionary<string, int> { ["mur_donut_tin_1"] = 1 });
        var tin = MarkTheTin();
        // The first case empties the cell while its mark is on. No frame passes before the check,
        // so the mark has to go together with the stack and not at some later update.
        tin.Cell!.Remove();
        Assert.False(tin.TutorialUiHighlight.IsHighlighted);

        play.Press(Key.Escape).Give(new Dictionary<string, int> { ["mur_donut_tin_1"] = 1 });
        // The second case leaves the tin where it is and closes the window over the mark. When the
        // window is opened again, no cell may be highlighted and the text may not return.
        MarkTheTin();
        play.Press(Key.Escape).Pass(0.5).Open(new StatsDialogContext("stats"));
        Assert.False(play.Pass(0.5).All<InventoryCellController>().Exists(static view => view.TutorialUiHighlight.IsHighlighted) || Hints(play, "choose_item"));

        // Opens the window, finds the cell that holds the tin and marks it as a lesson would. It
        // waits for the text to show, so the callers can be sure that there was a mark to lose.
        InventoryCellController MarkTheTin()
        {
            play.Open(new StatsDialogContext("stats"));
            var view = play.Pass(0.5).All<InventoryCellController>().Find(static each => each.Cell?.Stack?.Id == "mur_donut_tin_1")!;
            view.TutorialUiHighlight.SetEnabledWithText(true, "tutorial_choose_item");
            play.Until(() => Hints(play, "choose_item"), 2);
            return view;
        }
    }

    [Fact]
    public void WhoeverHasOnlyPassedASignHearsWhatItMeans()
    {
        using var play = PlaySession.AtHome(options: new PlayOptions { Tutorial = true }).InTheOpen();
        // The player is near the sign for one second only and is then put elsewhere. The hint
        // therefore has to remember the visit, since nobody stands there when it comes.
        play.PutAt(new(11, 0, -13)).Pass(1).PutAt(new(0, 0, -10));
        play.Until(() => Hints(play, "sign_found"), 60);
    }

    [Fact]
    public void AnOldSatchelPutOnAgainAndTheSitesThatNoMenuListsAreMentioned()
    {
        using var play = PlaySession.AtHome(static world => world.SetStoryLevel(12), new PlayOptions { Tutorial = true }).InTheOpen();
        Assert.True(play.Character.Equip.Add(play.NewStack("mur_backpack_1_common", 1)));
        play.Bag.Add(play.NewStack("mur_backpack_1_survey", 1));
        // The better satchel is worn before the old one is put into the bag. The two hints are
        // awaited in this order, and the second has its own ninety seconds after the first.
        play.Until(() => Hints(play, "old_satchel"), 90).Pass(0.5).Picture("lesson_old_satchel");
        play.Until(() => Hints(play, "quarry_plan"), 90).Pass(0.5).Picture("lesson_quarry");
    }

    [Fact]
    public void WhoeverGathersWithTheAttackKeyHearsWhatItDoes()
    {
        using var play = PlaySession.AtHome(options: new PlayOptions { Tutorial = true });
        play.StandAt(play.Nearest<LocationResourceController>()).Pass(9).Press(Key.E).Pass(3);
        // Gathering with E for nine seconds must not bring the hint. Only the same work done with
        // F may do so, which is tried next.
        Assert.False(Hints(play, "attack_key"));

        // Mrs Fairly says one thing at a time, and begins with the sign beside it.
        play.StandAt(play.Nearest<LocationResourceController>()).Pass(1).Until(() => !Hints(play, "sign_found"), 9).Pass(1);
        play.Press(Key.F).Until(() => Hints(play, "attack_key"), 4).Picture("lesson_attack_key");
    }

    [Fact]
    public void WhoeverTriesAutoModeUntoldHearsWhatItDoes()
    {
        using var play = PlaySession.AtHome(options: new PlayOptions { Tutorial = true }).Pass(2);
        Assert.False(Hints(play, "auto_tried"));
        play.Press(Key.Q).Until(() => Hints(play, "auto_tried"), 2).Picture("lesson_auto_tried");
        // The second press switches the mode off again and the third turns it on once more after
        // six seconds. That third press must not bring the explanation back.
        play.Press(Key.Q).Pass(6).Press(Key.Q).Pass(1);
        Assert.False(Hints(play, "auto_tried"));
    }

    /// <summary>The bench's window would only tell them to close it.</summary>
    [Fact]
    public void WhoeverLeavesTheirFirstOrderIsLedBackToWorkAtIt()
    {
        const string Sword = "mur_weapon_melee_sword_1_common";
        using var play = AtStep("story_t1_obstacle", "sword", PlaySession.AtHome(options: new() { Tutorial = true }));
        var bench = (WorkbenchBuildingModel)play.Provide("mur_building_workshop_equipworkbench_1");
        // The player stands eight units from the bench with all the ingredients. As long as
        // nothing is ordered, there is no work to be led back to.
        play.PutAt(bench.Position + new Vector3(8, 0, 0)).Give(play.References.Recipes[Sword].Ingredients);
        Assert.False(Hints(play.Pass(2), "work_here"));

        // The order goes straight into the bench's queue without its window being opened, so the
        // player stays away from the bench and the hint has to call them back.
        bench.Workbench.AddToCraftQueue(play.Storage, Sword);
        play.Until(() => Hints(play, "work_here"), 5).Pass(0.5).Picture("lesson_work_here");
        Assert.False(Hints(play, "use_bench"));

        // Standing at the bench is all that the sword needs to be finished. As soon as it is there
        // to be taken, the hint to work must have gone.
        play.StandAt(play.All<WorkbenchProductionBuildingController>().First(view => view.Building == bench)).Until(() => bench.Workbench.HasOutput(), 12);
        Assert.False(Hints(play, "work_here"));
    }

    /// <summary>They work while the window is open, so each piece is ordered and taken there.</summary>
    [Theory]
    [InlineData("story_t1_obstacle", "sword", "mur_weapon_melee_sword_1_common")]
    [InlineData("story_t1_preparing", "jacket", "mur_armor_body_1_common")]
    public void TheFirstPiecesAreTakenWithoutClosingTheWindow(string id, string step, string piece)
    {
        using var play = AtStep(id, step, PlaySession.AtHome(options: new() { Tutorial = true }));
        var bench = (WorkbenchBuildingModel)play.Provide("mur_building_workshop_equipworkbench_1");
        play.Give(play.References.Recipes[piece].Ingredients);
        play.StandAt(play.All<WorkbenchProductionBuildingController>().First(view => view.Building == bench)).Press(Key.E).Window<CraftDialog>();
        // It begins on the first, and the jacket is below that.
        if (step == "jacket")
            play.Press(Key.S);
        play.Until(() => Hints(play, "order"), 3);

        // Waits for either text, although only the first is right. If the player were told to go
        // to work, the wait would end on that and the next check would name it, where a wait for
        // the right text alone would merely time out.
        play.Press(Key.V).Until(() => Hints(play, "take_result") || Hints(play, "go_to_work"), 5).Pass(0.3).Picture("lesson_take_" + step);
        Assert.False(Hints(play, "go_to_work"));
        play.Press(Key.E).Pass(0.5);
        // The piece must be worn after a single press of E in the window. It is looked for in the
        // equipment and not in the bag.
        Assert.Equal(1, play.Character.Equip.StackAmount(piece));
    }

    /// <summary>Also once they have seen the list of benches, which has such a row for each.</summary>
    [Fact]
    public void TheRowThatPutsAMurvelToWorkIsPointedAt()
    {
        using var play = AtStep("tutorial_t1_murcatch", "getworkers_1", PlaySession.AtHome(static world => world.SetStoryLevel(7), new PlayOptions { Tutorial = true }));
        var coppice = (WorkbenchBuildingModel)play.Provide("mur_building_idle_wood_1");
        play.StandAt(play.All<WorkbenchProductionBuildingController>().First(view => view.Building == coppice)).Press(Key.E).Window<CraftDialog>();
        // Between two visits to the coppice the list of benches is opened and closed. If the mark
        // on the row were used up by having seen the list, it would be missing on the second
        // visit.
        play.Press(Key.Escape).Pass(0.5).Press(Key.U).Window<WorkshopDialog>();
        play.Pass(0.5).Press(Key.Escape).Pass(0.5).Press(Key.E).Window<CraftDialog>();
        play.Until(() => play.All<WorkerAssignmentPanelController>()[0].Owner.Down<TutorialUiHighlight>().Exists(static row => row.IsHighlighted), 3)
            .Pass(0.3).Picture("lesson_assign_worker");
    }

    /// <summary>The first windows have no buttons that lead to others, but whoever orders by mistake can take it back.</summary>
    [Fact]
    public void TheFirstOrderCanBeTakenBack()
    {
        const string Sword = "mur_weapon_melee_sword_1_common";
        using var play = AtStep("story_t1_obstacle", "sword", PlaySession.AtHome(options: new() { Tutorial = true }));
        var bench = (WorkbenchBuildingModel)play.Provide("mur_building_workshop_equipworkbench_1");
        play.Give(play.References.Recipes[Sword].Ingredients);
        play.StandAt(play.All<WorkbenchProductionBuildingController>().First(view => view.Building == bench)).Press(Key.E).Window<CraftDialog>();
        play.Pass(1).Press(Key.V).Until(() => bench.Workbench.IsProducing(), 2).Frames(2).Picture("lesson_cancel_order");
        // The window has one active tab at this point, so nothing in it leads elsewhere. The
        // button to cancel has to be there nevertheless.
        Assert.Single(play.All<RightPanelButtonController>(), static tab => tab.Owner.ActiveInTree);
        // Also by whoever thinks better of it and comes back.
        play.Press(Key.Escape).Until(() => play.World.Tutorial.TutorialUi.DialogButtonsHidden, 2).Press(Key.E).Window<CraftDialog>();
        // Cancelling must stop the production without yielding anything, which is why the output
        // is checked as well.
        play.Pass(0.3).Click("cancelCraftController").Until(() => !bench.Workbench.IsProducing(), 1);
        Assert.False(bench.Workbench.HasOutput());
        // While the window is open the tutorial's hiding of dialog buttons is lifted. After
        // closing it has to be in force again, or later windows would show their buttons too
        // early.
        play.Press(Key.Escape).Until(() => play.World.Tutorial.TutorialUi.DialogButtonsHidden, 2);
    }

    [Fact]
    public void TheThirdBowIsDrawnAndLetGoAndSaysSo()
    {
        using var play = PlaySession.AtHome(static test => test.Wear("mur_weapon_range_bow_3_common")).Travel("home_to_field").InTheOpen();
        var enemy = play.SpawnStill(HudMoves.Tripod, new(4, 0, 0), level: 70).Model;
        var hits = 0;
        enemy.OnHit += _ => hits++;
        // The key is held and not released. The hint to let go has to come while no hit has been
        // counted, which shows that holding alone doesn't shoot.
        play.Down(Key.F).Until(() => Hints(play, "let_go"), 3).Pass(0.5).Picture("lesson_bow");
        Assert.Equal(0, hits);

        play.Up(Key.F).Until(() => hits == 1, 2);
    }

    [Fact]
    public void WhatABandageTakesIsMadeIntoOneForTheQuickSlot()
    {
        using var play = AtStep("story_t1_preparing", "remedy", PlaySession.AtHome(options: new() { Tutorial = true }).InTheOpen());
        // Herbs and fibre are given first, and the advice must be to make a bandage. Once a
        // finished one is in the bag, the advice has to move on to opening the backpack.
        play.Give(new Dictionary<string, int> { ["mur_consumable_primary_herb_1"] = 2, ["mur_resourse_primary_fiber_1"] = 2 });
        play.Until(() => Hints(play, "make_bandage"), 20).Pass(0.5).Picture("lesson_make_bandage");

        play.Give(new Dictionary<string, int> { ["mur_consumable_heal_bandage_1"] = 1 });
        play.Until(() => Hints(play, "open_backpack"), 15);
    }

    [Fact]
    public void WhoeverHasSeenTheSeedInTheBackpackHearsNoMoreOfIt()
    {
        using var play = PlaySession.AtHome(options: new PlayOptions { Tutorial = true }).InTheOpen();
        play.Give(new Dictionary<string, int> { ["mur_resourse_primary_nexus_seed_1"] = 1 });
        // Half a second with the window open is enough to count as seen. The seed stays in the
        // bag, and fifteen seconds must pass without a word about it.
        play.Open(new StatsDialogContext("stats")).Pass(0.5).Press(Key.Escape);
        for (var second = 0; second < 15; second++)
            Assert.False(Hints(play.Pass(1), "seed_found"));
    }

    [Fact]
    public void NobodyCrossesTheYardToTellOfTheFair()
    {
        using var play = AtStep("story_t1_fair", "news", PlaySession.AtHome(static world => world.SetStoryLevel(10)));
        // GetActiveQuest returns null once the quest has left the active ones. The test presses
        // nothing while it waits, so the news must not depend on anybody being met.
        play.Until(() => play.World.QuestSystem.GetActiveQuest("mur_quest_story_t1_fair") is null, 15);
    }

    /// <summary>Many have marked out the coppice by then, which is a later step.</summary>
    [Fact]
    public void TheLineLeadsToTheFeederThatIsToBeFilled()
    {
        var home = PlaySession.AtHome(static world => world.SetStoryLevel(7), new PlayOptions { Tutorial = true });
        // The coppice's site is put up first as a distraction, since it belongs to a step that
        // comes later. A line that went to any open site would lead there and not to the feeder.
        home.Provide("mur_construction_idle_wood_1");
        var feeder = home.Provide("mur_building_workshop_feeder_1");
        using var play = Follow(AtStep("tutorial_t1_murcatch", "feed", home), "tutorial_t1_murcatch", "feed").PutAt(feeder.Position + new Vector3(12, 0, 0));
        play.Pass(3).Picture("lesson_feeder");
        // The first point of the line's way is its goal. It has to lie within two units of the
        // feeder, while the player stands twelve away.
        Assert.InRange(Vector3.Distance(play.All<TutorialCompasController>()[0].Way[0], feeder.Position), 0, 2);
    }

    [Fact]
    public void TheLineGoesToWhereShyMurvelsLiveAlsoFromAfar()
    {
        var field = PlaySession.AtHome(static world => world.SetStoryLevel(9)).Travel("home_to_field");
        using var play = Follow(AtStep("story_t1_mill", "thief", field), "story_t1_mill", "thief");
        play.Until(() => play.All<TutorialCompasController>() is [{ IsShown: true }], 8).Pass(0.5).Picture("lesson_thief");
    }

    [Fact]
    public void AShyMurvelWaitsNearTheMillForWhoeverLooksForTheLetter()
    {
        var field = PlaySession.AtHome(static world => world.SetStoryLevel(9)).Travel("home_to_field");
        using var play = Follow(AtStep("story_t1_mill", "thief", field), "story_t1_mill", "thief");
        play.PutAt(new(36, 0, 40)).Pass(6).Picture("lesson_letter");

        // The distance is measured afresh from wherever the player is after six seconds, and a
        // rabbit within 18 units is near enough to be found.
        Assert.Contains(play.Battle.Characters.Values, one =>
            one.Model.AvatarId == "mur_avatar_murvel_10_rabbit_1" && (one.Model.Position - play.Character.Position).Length() < 18);
    }

    [Fact]
    public void TheLineAlsoLeadsDownFromAHill()
    {
        var field = PlaySession.AtHome(static world => world.SetStoryLevel(11)).Travel("home_to_field");
        using var play = Follow(AtStep("tutorial_t1_arena", "arena", field), "tutorial_t1_arena", "arena");
        // The player is put on the spot of the telescope, which is found by its view's id and not
        // by fixed coordinates. The test keeps working if the decoration is moved.
        play.PutAt(play.All<BehaviourObjectController>().Single(static decor => decor.View.Id == "fixture_telescope").Transform.Position);
        play.Until(() => play.All<TutorialCompasController>() is [{ IsShown: true }], 8);
    }

    [Fact]
    public void TheFirstSurveyPadIsExplainedToWhoeverStandsOnIt()
    {
        using var play = PlaySession.AtHome(static world => world.SetStoryLevel(45), new() { Tutorial = true }).Travel("forest_to_foothill");
        // The player can't die while time passes among whatever lives there. The silence away from
        // the pad and the words on it are then not disturbed by a defeat.
        play.Character.Immortal.SetImmortalBehavior(true);
        var word = "pad_met".ToLocalized();
        Assert.False(play.Pass(3).Shows(word));

        play.PutAt(play.Battle.LocationController.Teleports.First(static pad => pad.Entrance!.Id == "foothill_mine_teleport").Transform.Position);
        play.Until(() => play.Shows(word), 8).Pass(0.3).Picture("lesson_pad");
    }

    /// <summary>Its pen shuts again after a while.</summary>
    [Fact]
    public void TheLineLeadsToTheLeverWhileTheCrateIsShutIn()
    {
        var hills = PlaySession.AtHome(static world => world.SetStoryLevel(45)).Travel("forest_to_foothill");
        hills.Character.Immortal.SetImmortalBehavior(true);
        using var play = Follow(AtStep("story_t3_leaffall", "leaf", hills), "story_t3_leaffall", "leaf");
        var lever = play.Battle.LocationController.UseTargets.First(static target => target.UseTargetId == "fixture_lever").GetOrigin().Position;
        // One shown line is required, and its goal must lie within 1.5 units of the lever on the
        // ground plane. Height is left out, so the lever's own elevation doesn't matter.
        play.Until(() => play.All<TutorialCompasController>() is [{ IsShown: true } line] && line.Way[0].IsInRangeXZ(lever, 1.5f), 8)
            .Pass(0.5).Picture("lesson_lever");
    }

    [Fact]
    public void ABeaconThatWasBrokenBeforeAnybodyAskedIsPutUpAgain()
    {
        const string Beacon = "mur_resourse_object_cursed_nexus";
        var hills = PlaySession.AtHome(static world => world.SetStoryLevel(45)).Travel("forest_to_foothill");
        hills.Character.Immortal.SetImmortalBehavior(true);
        // Single shows that there was exactly one beacon to begin with. It is removed before the
        // quest starts, so the one found at the end must have been put up for the step.
        hills.Place.RemoveLocationObject(hills.Place.ResourceObjects.ToList().Single(static one => one.Description.Id == Beacon));
        using var play = AtStep("story_t3_beacon", "beacon", hills);

        play.Until(() => play.Place.ResourceObjects.ToList().Exists(static one => one.Description.Id == Beacon), 12);
    }

    [Theory]
    [InlineData("story_t2_ladder", "forest_to_lake", 30, "mur_tools_murdice_2")]
    [InlineData("story_t3_beacon", "forest_to_foothill", 45, "mur_tools_murdice_3")]
    public void WhomABeaconHasCalledStandsThereWithoutOrdersOnceItIsBroken(string quest, string way, int level, string dice)
    {
        var begun = PlaySession.AtHome(world => world.SetStoryLevel(level)).Travel(way);
        begun.Character.Immortal.SetImmortalBehavior(true);
        using var play = AtStep(quest, "beacon", begun);
        var beacon = play.Place.ResourceObjects.ToList().Single(static one => one.Description.CursedNexus);
        var machine = play.PutAt(beacon.Position + (4 * Vector3.UnitX)).Spawn("mur_avatar_machine_hailer", new Vector3(3, 0, 0), level - 5).Model;
        // Dice are counted before the beacon breaks, because the session may already hold some.
        // Only the difference of three matters.
        var before = Dice();

        // Gathering the whole remaining amount at once breaks the beacon. The machine beside it
        // must then be knocked down, and the reward has to have arrived by that time.
        beacon.ApplyGathering(beacon.Amount);
        play.Until(() => machine.States.Knockdown.Activated, 4).Pass(0.5).Picture($"{quest} silent");
        Assert.Equal(before + 3, Dice());

        // Adds what is worn to what lies in the bag, since a reward may end up in either.
        int Dice() => play.Character.Equip.StackAmount(dice) + play.Bag.StackAmount(dice);
    }

    [Fact]
    public void ABeaconThatWasDamagedBeforeAnybodyAskedIsSilentOnlyWhenTheNextHasFallen()
    {
        const string Dice = "mur_tools_murdice_3";
        var hills = PlaySession.AtHome(static world => world.SetStoryLevel(45)).Travel("forest_to_foothill");
        hills.Character.Immortal.SetImmortalBehavior(true);
        // Only the first beacon's guards are made with the place.
        hills.ExpectError("No preloaded characters");
        // The first beacon takes 400 before the quest begins and 200 after it, 600 in all. The
        // second takes 500 and then 100, again 600, and only the last blow may bring the three
        // dice.
        Beacon()!.ApplyGathering(400);
        using var play = AtStep("story_t3_beacon", "beacon", hills);
        play.PutAt(Beacon()!.Position + (4 * Vector3.UnitX));
        var before = Count();

        Beacon()!.ApplyGathering(200);
        play.Until(() => Beacon() is not null, 12);
        Assert.Equal(before, Count());

        // The step ends before the second beacon does.
        Beacon()!.ApplyGathering(500);
        play.Pass(2);
        Assert.Equal(before, Count());
        Beacon()!.ApplyGathering(100);
        play.Until(() => Count() == before + 3, 4);

        // Looks the beacon up anew on every call. The first is replaced by another object during
        // the test, so a reference kept from the beginning would point at the wrong one.
        ResourceObjectModel? Beacon() => hills.Place.ResourceObjects.ToList().Find(static one => one.Description.CursedNexus);
        int Count() => hills.Character.Equip.StackAmount(Dice) + hills.Bag.StackAmount(Dice);
    }

    /// <summary>The raid's trap waits as well, but isn't what the player follows.</summary>
    [Fact]
    public void TheBuilderPointsAtWhatTheFollowedTaskNeeds()
    {
        const string Loom = "mur_construction_production_clothworkbench_2";
        using var play = AtStep("story_t2_shifts", "loom", PlaySession.AtHome(static world => world.SetStoryLevel(23)));
        // The raid's quest is made active as a rival, and the ingredients for its trap are given
        // as well. Both buildings could be built, so only the pinned step can decide which card is
        // marked.
        play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_context_invasion", replaceExisting: true);
        play.Give(play.References.Recipes["mur_building_trap_spikes_1"].Ingredients).Give(play.References.Recipes[Loom].Ingredients);
        Follow(play, "story_t2_shifts", "loom").Until(() => Hints(play, "build_first"), 20).Pass(0.5).Picture("lesson_build_first");

        play.Press(Key.B).Until(() => Hints(play, "choose_building"), 3).Pass(0.5).Picture("lesson_card_pinned");
        Assert.Equal([Loom], MarkedCards(play));
        // Pressing E without moving the selection has to take the loom in hand. This shows that
        // the builder has also chosen the marked card and doesn't merely colour it.
        play.Press(Key.E).Frames(3);
        Assert.Equal(Loom, play.Battle.BuilderController.GetCurrentBuildingId());
    }

    [Fact]
    public void WhatCanBeCookedMeanwhileDoesntLeadAwayFromWhatIsToBeBuilt()
    {
        const string Field = "mur_building_production_field_1", Stew = "mur_consumable_secondary_stew_2";
        using var play = AtStep("story_t2_lunch", "field", PlaySession.AtHome(static world => world.SetStoryLevel(27)));
        play.Provide("mur_building_production_fireplace_2");
        // The stew could be cooked at once, as its fireplace and ingredients are there. The hint
        // about where things are made would lead to it, so that hint must stay away while the
        // field is the pinned step.
        play.Give(play.References.Recipes[Field].Ingredients).Give(play.References.Recipes[Stew].Ingredients);
        Follow(play, "story_t2_lunch", "field").Pass(3).Picture("lesson_field");
        Assert.False(Hints(play, "made_here"));
        play.Press(Key.B).Until(() => Hints(play, "choose_building"), 3);
        Assert.Equal([Field], MarkedCards(play));
    }

    [Fact]
    public void TheWorkbenchOpensOnThePickaxeThatTheStoryAsksFor()
    {
        const string Pickaxe = "mur_tools_pickaxe_2";
        using var play = AtStep("story_t1_voltaskden", "pickaxe", PlaySession.AtHome(static world => world.SetStoryLevel(18)));
        var bench = (WorkbenchBuildingModel)play.Provide("mur_building_workshop_universalworkbench_2");
        play.Give(play.References.Recipes[Pickaxe].Ingredients);
        // A conversation may begin after the step is pinned, so six seconds are allowed for it and
        // it is ended before the bench is opened.
        EndTalk(Follow(play, "story_t1_voltaskden", "pickaxe").Pass(6)).Pass(1);

        play.Open(WorkbenchWindows.CreateContext(bench, play.Place)).Until(() => play.Window<CraftDialog>().GetCurrentRecipeId() == Pickaxe, 3);
    }

    /// <summary>It leaves its ring when nobody has come near for some minutes, and stays away for longer when it has been beaten.</summary>
    [Theory]
    [InlineData("field", "story_t1_voltaskden", 1, false)]
    [InlineData("field", "story_t1_voltaskden", 1, true)]
    [InlineData("lake", "story_t2_heliograph", 2, true)]
    public void AKeeperIsInItsRingForWhoeverIsSentThere(string valley, string quest, int number, bool wasBeaten)
    {
        using var play = PlaySession.InMidGame().Travel(valley == "field" ? "home_to_field" : "forest_to_lake");
        Assert.True(play.Place.Live!.PlacerGroups.TryGetPlacerGroup(play.References.PlacerManagers[$"pm_{valley}_boss"], out var keepers));
        // There are two ways for the keeper to be absent. Either it is killed and its body is
        // taken away, or the placer group is cleared as if it had left its ring. The group is
        // found under a key such as pm_field_boss.
        if (wasBeaten)
        {
            FindKeeper()!.Stats.Health.Kill();
            play.Pass(1).Place.RemoveLocationObject(FindKeeper()!);
        }
        else
        {
            play.Place.Live.ClearObjectsInPlacerGroup(keepers);
        }

        Assert.Null(FindKeeper());
        // The returned session is the same object as the one held above, so the result can be
        // dropped.
        Follow(AtStep(quest, "keeper", play), quest, "keeper");

        var tracking = play.Battle.PlayerController.PinnedTaskBehaviour!;
        // The keeper is looked up on each poll, since it doesn't exist at first. Exactly one
        // target must be followed, and it must be the very keeper that stands in the place and not
        // just one like it.
        play.Until(() => FindKeeper() is { } keeper && tracking.Followed is [var target] && target.GetLocationObject() == keeper, 12);
        Assert.False(FindKeeper()!.IsDead);

        CharacterModel? FindKeeper() => play.Place.Characters.GetValues().FirstOrDefault(one => one.AvatarId == $"mur_avatar_boss_{number}");
    }

    /// <summary>The codex lets a kind grow further, and a murvel that has come to its limit asks for it.</summary>
    [Theory]
    [InlineData(14, 2, false)]
    [InlineData(15, 2, true)]
    [InlineData(15, 3, false)]
    public void WhoseMurvelHasReachedItsHighestLevelHearsOfTheCodex(int level, int highestRank, bool isTold)
    {
        using var play = PlaySession.InMidGame(
            test =>
            {
                var murvel = test.GiveCompanion("lizard_1");
                // The rows show what makes the limit. At rank 2 a murvel of level 14 still has a
                // level to go and one of 15 has none, while at rank 3 the same level 15 isn't the
                // end.
                murvel.SetPetLevel(level, firstCreation: true);
                test.CodexOf("lizard_1").SetRankCapacity(highestRank);
            }, new() { Tutorial = true }).InTheOpen();
        var wasTold = false;
        // Ends at the first sight of the words. The two rows that expect silence use up all sixty
        // seconds.
        for (var second = 0; second < 60 && !wasTold; second++)
            wasTold = Hints(play.Pass(1), "murvel_waits");
        play.Picture($"lesson_codex_{level}_{highestRank}");
        Assert.Equal(isTold, wasTold);
    }

    /// <summary>Those who have both murvels stay at home, where the work is; whoever lacks one is led to where it lives.</summary>
    [Theory]
    [InlineData(true, true, "pond")]
    [InlineData(true, false, "way_to_owlbear")]
    [InlineData(false, true, "way_to_dog")]
    public void OnlyWhoLacksAWorkerForTheFarmIsSentToTheForest(bool hasDog, bool hasOwlbear, string next)
    {
        using var play = PlaySession.AtHome(test =>
        {
            test.SetStoryLevel(27);
            if (hasDog)
                test.GivePet("dog_1");
            if (hasOwlbear)
                test.GivePet("owlbear_1");
        });
        // AtStep completes the earlier steps but pins nothing. The pinned step that is compared
        // below has therefore been chosen by the game, from which of the two murvels the player
        // owns.
        AtStep("story_t2_lunch", "dog", play).Picture($"lesson_hands_{next}");
        Assert.Equal("mur_quest_story_t2_lunch_subject_" + next, play.World.BattlepassSystem.PinnedTask.QuestSubject?.Description.Id);
    }

    /// <summary>It lives all over the lake, but not always where the player looks first.</summary>
    [Fact]
    public void TheLineLeadsFromTheCaptainToAGlowick()
    {
        using var play = PlaySession.InMidGame().Travel("forest_to_lake");
        Follow(AtStep("story_t2_lakeside", "lamp", play), "story_t2_lakeside", "lamp").Pass(3).Picture("lesson_glowick");
        // The line must follow exactly one thing, and that has to be a character. Its kind and a
        // distance of at most 45 units are checked next, so a glowick on the far side doesn't
        // count.
        var glowick = Assert.IsType<CharacterModel>(Assert.Single(play.Battle.PlayerController.PinnedTaskBehaviour!.Followed).GetLocationObject());
        Assert.Equal("mur_avatar_murvel_76_lampbug_1", glowick.AvatarId);
        Assert.InRange(Vector3.Distance(play.Character.Position, glowick.Position), 0, 45);
    }

    [Fact]
    public void TheCoppiceCanBeBuiltFromTheBuilder()
    {
        const string Coppice = "mur_construction_idle_wood_1";
        using var play = AtStep("tutorial_t1_murcatch", "plot", PlaySession.AtHome(static world => world.SetStoryLevel(7)));
        play.Give(play.References.Recipes[Coppice].Ingredients).Until(() => Hints(play, "open_builder"), 10).Picture("lesson_coppice");
        play.Press(Key.B).Until(() => Hints(play, "choose_building"), 3);
        // Comparing with a list of one also makes sure that no other card is marked beside the
        // coppice.
        Assert.Equal([Coppice], MarkedCards(play));
    }

    /// <summary>It is placed from wherever they are.</summary>
    [Theory]
    [InlineData("tutorial_t1_incubator_1", "site", "incubator", "functional_incubator_1")]
    [InlineData("tutorial_t1_murcatch", "frame", "roof", "personal_tent_1")]
    [InlineData("tutorial_t1_murcatch", "plot", "woodlot", "idle_wood_1")]
    public void WhoeverHasPlacedASiteIsSentThereToRaiseIt(string id, string placed, string raised, string building)
    {
        using var play = AtStep(id, placed, PlaySession.AtHome(static world => world.SetStoryLevel(7)));
        var quest = play.World.QuestSystem.GetActiveQuest("mur_quest_" + id)!;
        Assert.True(quest.GetSubject($"mur_quest_{id}_subject_{placed}")!.IsActive);

        // The site is provided directly and not through the builder. The quest has to notice that
        // it stands there and pass on to the step that raises it.
        var site = play.Provide("mur_construction_" + building);
        play.Until(() => quest.GetSubject($"mur_quest_{id}_subject_{raised}")!.IsActive, 2);
        // Standing at the site is enough to build it up, and no key is pressed. The raising step
        // must complete within the wait.
        play.StandAt(play.All<ConstructionBuildingController>().First(view => view.Building == site))
            .Until(() => quest.GetSubject($"mur_quest_{id}_subject_{raised}")!.IsComplete, 15);
    }

    /// <summary>And nobody is told to put somebody to work there before.</summary>
    [Theory]
    [InlineData("story_t2_shifts", "loom", "weaver", "production_clothworkbench_2")]
    [InlineData("story_t2_shifts", "furnace", "smelter", "production_furnace_2")]
    [InlineData("story_t2_shade", "sawhorse", "poles", "production_woodworkbench_2")]
    [InlineData("story_t2_lunch", "pond", "reeds", "idle_wax_1")]
    [InlineData("story_t2_lunch", "seam", "iron", "idle_iron_1")]
    [InlineData("story_t3_mists", "loom", "weaver", "production_clothworkbench_3")]
    [InlineData("story_t3_returns", "furnace", "smelter", "production_furnace_3")]
    public void AWorkshopTellsWhatItLacksBeforeItIsMarked(string id, string step, string worker, string building)
    {
        var site = "mur_construction_" + building;
        using var play = AtStep(id, step, PlaySession.AtHome(static world => world.SetStoryLevel(46)));
        Follow(play, id, step).Pass(2).Picture($"lesson_{id}_{step}_lacks");
        // Before any ingredients are given, the pinned step has to list in rows of its own what is
        // lacking. The card is marked only later, when the recipe can be paid for.
        Assert.Contains(play.All<PinnedQuestHudPanelSubjectSubItem>(), static row => row.Owner.ActiveInTree);

        // The step that assigns a worker must not be active while the workshop hasn't been built,
        // or the player would be sent to a place that doesn't exist.
        Assert.False(play.World.QuestSystem.GetActiveQuest("mur_quest_" + id)!.GetSubject($"mur_quest_{id}_subject_{worker}")!.IsActive);

        play.Give(play.References.Recipes[site].Ingredients).Press(Key.B).Until(() => Hints(play, "choose_building"), 5);
        Assert.Equal([site], MarkedCards(play));
    }

    /// <summary>Whoever has one in hand is to place it or drop it first.</summary>
    [Fact]
    public void ACardIsMarkedOnlyWhileNoDraftIsInHand()
    {
        const string Incubator = "mur_construction_functional_incubator_1", Tub = "mur_building_decor_tub_1";
        using var play = AtStep("tutorial_t1_incubator_1", "site", PlaySession.AtHome(static world => world.SetStoryLevel(7), new PlayOptions { Tutorial = true }));
        play.Give(play.References.Recipes[Incubator].Ingredients).Give(play.References.Recipes[Tub].Ingredients).Pass(1);
        play.Press(Key.B).Until(() => Hints(play, "choose_building"), 5);
        Assert.Equal([Incubator], MarkedCards(play));

        // The tub is a draft for something that the step doesn't want. With it in hand neither the
        // text nor a mark on any card may remain.
        play.ChooseBuilding(Tub).Until(() => !Hints(play, "choose_building"), 3).Pass(1);
        Assert.Empty(MarkedCards(play));

        // V drops the draft, and the hint and the single mark have to come back without the
        // builder being closed and opened again.
        play.Press(Key.V).Until(() => Hints(play, "choose_building"), 3);
        Assert.Equal([Incubator], MarkedCards(play));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheReedPondIsMarkedForTheLogAndForAQuest(bool isForQuest)
    {
        const string Pond = "mur_construction_idle_wax_1";
        using var play = PlaySession.AtHome(static world => world.SetStoryLevel(27));
        var log = play.World.BattlepassSystem;
        // The wish for the pond can come from a quest's step or from a task of the log. Both go
        // through the same pin, and the builder must mark the same card for either.
        if (isForQuest)
            Follow(AtStep("story_t2_lunch", "pond", play), "story_t2_lunch", "pond");
        else
            log.PinnedTask.Pin(log.BattlepassStory.TaskGroup!.Tasks.Values.First(static task => task.Description.Id == "story_27_1"));
        play.Give(play.References.Recipes[Pond].Ingredients).Pass(1);

        play.Press(Key.B).Until(() => Hints(play, "choose_building"), 3).Pass(0.5).Picture("lesson_card_log");
        Assert.Equal([Pond], MarkedCards(play));
        play.Press(Key.E).Pass(0.5);
        Assert.Equal(Pond, play.Battle.BuilderController.GetCurrentBuildingId());
        // After E the pond is a draft in hand, so its card must no longer be marked.
        Assert.Empty(MarkedCards(play));
    }

    /// <summary>
    /// Puts the common prefix in front of the term, localizes it and asks whether that text is on
    /// the screen: log_done becomes tutorial_log_done. Terms without the prefix have to be passed
    /// to Shows directly.
    /// </summary>
    private static bool Hints(PlaySession play, string text) => play.Shows(("tutorial_" + text).ToLocalized());

    /// <summary>
    /// Yields the building ids of the highlighted cards in the order in which they are found. It
    /// yields nothing when no card is marked or the builder is closed, so a test for an empty
    /// result should first make sure that there was a mark.
    /// </summary>
    private static IEnumerable<string> MarkedCards(PlaySession play) =>
        play.All<BuildPanelItemController>().Where(static card => card.TutorialUiHighlight.IsHighlighted).Select(static card => card.BuildingDescription.Id);

    /// <summary>
    /// Pins a step as the one that the player follows, which decides where the line leads and which
    /// card is marked. The quest must be active and must have that step. It changes the given
    /// session and returns the same one for chaining.
    /// </summary>
    private static PlaySession Follow(PlaySession play, string id, string step)
    {
        var quest = play.World.QuestSystem.GetActiveQuest("mur_quest_" + id)!;
        play.World.BattlepassSystem.PinnedTask.Pin(quest, quest.GetSubject($"mur_quest_{id}_subject_{step}")!);
        return play;
    }

    /// <summary>What the steps before it wanted is done, and whoever had something to say about it has said it.</summary>
    private static PlaySession AtStep(string id, string step, PlaySession? begun = null)
    {
        // Without a session of its own a test starts in the middle of the game. The quest is
        // replaced if it is already active, so progress left over from the session can't decide
        // which steps are done.
        var play = begun ?? PlaySession.InMidGame();
        var quest = play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_" + id, replaceExisting: true)!;
        var wanted = quest.GetSubject($"mur_quest_{id}_subject_{step}")!;
        // Only steps of a lower group are completed. With the wanted step in group 3, groups 1 and
        // 2 are done, while the others in group 3 stay open beside it, which tests with a rival
        // step have to reckon with.
        foreach (var earlier in quest.Subjects.Where(one => one.Description.Group < wanted.Description.Group))
            earlier.SetComplete();
        // Eight seconds give a conversation time to begin, and it is then ended. Two more let the
        // game settle, so ten seconds or more have passed when the caller gets the session.
        return EndTalk(play.Pass(8)).Pass(2);
    }

    /// <summary>
    /// Presses E until no conversation is active, with 0.3 seconds after each press for the next
    /// line to come up. It returns at once, and without pressing anything, when nobody is talking.
    /// </summary>
    private static PlaySession EndTalk(PlaySession play)
    {
        for (; play.BattleUi.ConversationController.IsActive; play.Pass(0.3))
            play.Press(Key.E);
        return play;
    }
}
