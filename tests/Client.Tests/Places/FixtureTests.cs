/*
 * Plays through the fixtures, quests and cutscenes of the game's places in running sessions and
 * checks what the player sees, reaches and can use. Many tests get their session from Safely,
 * bring a quest into the wanted state by removing, adding or completing its steps, and then move
 * the character and press the use key. Pass lets game time go by, and Until waits for a condition
 * within a limit; several tests end on an Until, so that the wait itself is their check. Order
 * matters throughout: what the player did before a quest was added is often the very case under
 * test.
 */
using System.Numerics;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Client.Places;
using Murvel.Client.Story;
using Murvel.Client.Tests.Characters;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Model.Story;
using Murvel.Platform.Input;
using Murvel.Platform.Rendering;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Tests.Places;

/// <summary>
/// The class has no fields: each test holds its session in a local using variable, which is
/// disposed of even when an assertion throws.
/// </summary>
public sealed class FixtureTests
{
    /// <summary>
    /// Goes in and out on foot with WalkTo, so that door, roof and volume events follow from
    /// movement, then tries the globe and the cat inside.
    /// </summary>
    [Fact]
    public void TheHutOpensAndLosesItsRoofAndItsToysWork()
    {
        using var play = Safely("home_to_field");
        var (roof, door) = (play.All<HideRoof>().Single(), play.All<LocationDoorController>().Single());
        var indoors = new List<bool>();
        // Subscribed before the first move, so the list holds the whole sequence. Comparing it
        // with true, false at the end would also catch an event that comes twice.
        play.Character.OnEnterClosedVolume += (enter, _) => indoors.Add(enter);
        // Five metres before the door it has to be shut; the walk then ends about one metre before
        // it, where it has to be open.
        var outside = door.Transform.Position - 5 * Vector3.UnitZ;
        play.PutAt(outside).Pass(1).Picture("hut_outside");
        Assert.True(door.IsShut);

        play.WalkTo(door.Transform.Position - Vector3.UnitZ, within: 0.4f).Pass(0.5).Picture("hut_door");
        Assert.False(door.IsShut);
        play.WalkTo(door.Transform.Position + 2 * Vector3.UnitZ, within: 0.4f).Pass(1).Picture("hut_inside");
        // The roof's renderer is left to cast its shadow alone, so the check is on the shadow mode
        // and not on whether the renderer is enabled.
        Assert.Equal(ShadowMode.Only, roof.Get<MeshRenderer>()!.Shadows);

        play.WalkTo(outside).Pass(1);
        Assert.True(roof.IsRoofVisible);
        Assert.Equal([true, false], indoors);

        var globe = play.Nearest<GlobeBehaviourObject>();
        var ball = globe.Owner.Find("Ball")!.Transform;
        play.WalkTo(globe.Transform.Position - Vector3.UnitZ, within: 0.4f).Pass(0.3).Press(Key.E).Pass(1).Picture("hut_globe");
        // Whatever local rotation differs from identity counts as the globe having been turned; by
        // how much isn't asked.
        Assert.NotEqual(Quaternion.Identity, ball.LocalRotation);

        play.StandAt(play.Nearest<PetCatStoryController>()).Press(Key.E).Pass(6).Picture("hut_rain");
        Assert.True(play.Battle.SunLightSystem.IsRain());
    }

    /// <summary>
    /// Runs two cutscenes, one started at the telescope and one created directly, and checks that
    /// the HUD goes and comes back with both. The first is also asked about the camera, the
    /// player's immortality and a character who is there just for its duration.
    /// </summary>
    [Fact]
    public void CutscenesTakeTheHudAndGiveItBack()
    {
        using var play = Safely("home_to_field");
        var (telescope, ui) = (play.All<BehaviourObjectController>().Single(decor => decor.View.Id == "fixture_telescope"), play.Battle.BattleUiController);
        var cameras = play.Battle.CameraSystemController;
        play.PutAt(telescope.Transform.Position).Pass(1).StandAt(telescope).Picture("telescope");
        // Safely has made the character immortal. That is undone here, or the checks below
        // couldn't tell the cutscene's protection from the test's own.
        play.Character.Immortal.SetImmortalBehavior(false);
        play.Press(Key.E).Pass(5).Picture("telescope_view");
        Assert.False(ui.IsVisible);
        Assert.True(play.Character.Immortal.IsImmortal);
        Assert.NotSame(cameras.LocationCamera, cameras.CurrentCamera);
        var odo = play.Battle.Characters.Values.Single(one => one.Model.AvatarId == "mur_npc_odo");
        // The band runs 140 pixels to either side of 640, so the check depends on the width of the
        // stage's screen.
        Assert.InRange(cameras.CurrentCamera.WorldToScreen(odo.ActiveSkeleton.Transform.Position).X, 500, 780);
        // The further Pass(2) after the HUD's return leaves time for the camera, the visitor and
        // the immortality to be put back before they are looked at.
        play.Until(() => ui.IsVisible, 6).Pass(2);
        Assert.Same(cameras.LocationCamera, cameras.CurrentCamera);
        Assert.DoesNotContain(play.Battle.Characters.Values, one => one.Model.AvatarId == "mur_npc_odo");
        Assert.False(play.Character.Immortal.IsImmortal);

        // Needs no telescope and no quest: created as a decor object at the player's place, the
        // fade has to hide the HUD by itself.
        var fade = play.Battle.LocationController.CreateLocationDecorObject(
            "brk2_fade_in_out_cutscene", play.Character.Position, Quaternion.Identity)!;
        play.Until(() => fade.Owner.Down<CanvasGroup>()[0].Alpha > 0.5f, 3).Picture("fade");
        Assert.False(ui.IsVisible);
        // The fade removes itself at its end. The HUD is asked for straight afterwards, with no
        // extra time, so it has to be back by the moment the object counts as destroyed.
        play.Until(() => fade.IsDestroyed, 4);
        Assert.True(ui.IsVisible);
    }

    /// <summary>
    /// Pauses partway through the telescope's cutscene. The HUD must still be hidden after a
    /// further 12, though without a pause the whole scene is over within 11 of the key, as
    /// CutscenesTakeTheHudAndGiveItBack requires.
    /// </summary>
    [Fact]
    public void ACutsceneStandsStillWhileTheGameIsPaused()
    {
        using var play = Safely("home_to_field");
        var telescope = play.All<BehaviourObjectController>().Single(decor => decor.View.Id == "fixture_telescope");
        play.PutAt(telescope.Transform.Position).Pass(1).StandAt(telescope).Press(Key.E).Pass(4);
        play.Game.Engine!.AddPauseLock(this);
        play.Pass(12);
        Assert.False(play.Battle.BattleUiController.IsVisible);

        // The lock is released with the same object that took it. What is left of the scene then
        // has to play out, and its visitor has to be gone shortly after the HUD is back.
        play.Game.Engine.ReleasePauseLock(this);
        play.Until(() => play.Battle.BattleUiController.IsVisible, 9).Pass(1);
        Assert.DoesNotContain(play.Battle.Characters.Values, one => one.Model.AvatarId == "mur_npc_odo");
    }

    /// <summary>
    /// Waits for the one text before denying the other: at the start neither is shown, and the
    /// absence of courier_early would tell nothing.
    /// </summary>
    [Fact]
    public void ThePostalMachinePromisesNothingToWhoeverHasHadTheLetters()
    {
        using var play = PlaySession.InMidGame().Travel("field_to_forest");
        var machine = play.Battle.Characters.Values.Single(one => one.Model.AvatarId == "mur_npc_courier");
        play.PutAt(machine.Transform.Position + Vector3.UnitX).Until(() => play.Shows("courier_later".ToLocalized()), 5);
        Assert.False(play.Shows("courier_early".ToLocalized()));
    }

    /// <summary>
    /// Uses the courier in a session made by Safely and not by InMidGame; the wait for its desk
    /// text is the whole check.
    /// </summary>
    [Fact]
    public void ThePostalMachineAnswersWhoeverHasNoLettersToAskFor()
    {
        using var play = Safely("field_to_forest");
        play.StandAt(play.Battle.Characters.Values.Single(static one => one.Model.AvatarId == "mur_npc_courier"));
        play.Press(Key.E).Until(() => play.Shows("courier_desk".ToLocalized()), 3);
    }

    /// <summary>
    /// Follows the courier from usable through its round to usable again. The quest's courier step
    /// sends it off, and the round has a step of its own that shows when it is over.
    /// </summary>
    [Fact]
    public void ThePostalMachineCanBeAskedAfterItsRound()
    {
        const string Quest = "mur_quest_story_t2_murcorp";
        using var play = Safely("field_to_forest");
        var quest = play.World.QuestSystem.TryCreateAndAddQuest(Quest, replaceExisting: true)!;
        var machine = play.Battle.Characters.Values.Single(one => one.Model.AvatarId == "mur_npc_courier");
        play.PutAt(machine.Transform.Position + Vector3.UnitX).Until(machine.CheckUse, 5);

        quest.GetSubject(Quest + "_subject_courier")!.SetComplete();
        play.Until(() => !machine.CheckUse(), 5);
        // Putting the player two metres beside the machine again on every turn keeps them near it
        // while it moves. Should the round not end, 100 turns of Pass(2) stop the loop after 200.
        for (var i = 0; i < 100 && !quest.GetSubject(Quest + "_subject_round")!.IsComplete; i++)
            play.PutAt(machine.Transform.Position + 2 * Vector3.UnitX).Pass(2);

        play.Pass(1).PutAt(machine.Transform.Position + Vector3.UnitX).Pass(0.5).Picture("postal_machine");
        Assert.Same(machine, play.Targets.UseTarget);
        // Something to gather within 3 metres could be taken by the use key in place of the
        // machine, so the spot where it stops has to be free of it.
        Assert.DoesNotContain(play.Battle.Location.ResourceObjects.ToList(), thing => thing.Position.IsInRangeXZ(machine.Model.Position, 3));
    }

    /// <summary>
    /// The wreck is a character that is dead from the start and holds things like a container: one
    /// press of the use key opens the window, the next one takes what is in it.
    /// </summary>
    [Fact]
    public void AFallenMachineInTheMeadowCanBeEmptied()
    {
        using var play = Safely("home_to_field");
        var wreck = play.Battle.Characters.Values.Single(one => one.Model.AvatarId == "mur_avatar_machine_wreck");
        Assert.True(wreck.Model.IsDead);
        var scrap = play.Character.Inventories.StackAmount("mur_resourse_primary_scrap_1");

        play.PutAt(wreck.Model.Position + Vector3.UnitX).Pass(0.5).Press(Key.E).Until(() => play.TopWindow is not null, 5).Pass(0.5);
        play.Press(Key.E).Pass(1);

        // Compared with the amount held before, so what the character already carried doesn't
        // matter: with 4 at first, 10 to 13 must be there now.
        Assert.InRange(play.Character.Inventories.StackAmount("mur_resourse_primary_scrap_1") - scrap, 6, 9);
        Assert.False(wreck.CheckUse());
    }

    /// <summary>
    /// Completes the step for the case without the case being touched, and expects the lodger to
    /// turn up beside it all the same.
    /// </summary>
    [Fact]
    public void APackingCaseThatCountsAsOpenIsOpen()
    {
        using var play = Safely("home_to_field");
        var box = play.Battle.LocationController.UseTargets.First(static target => target.UseTargetId == "fixture_packing_case_1");
        play.PutAt(box.GetOrigin().Position + 3 * Vector3.UnitX);
        var quest = play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t1_trades", replaceExisting: true)!;
        play.Pass(2);

        // The player already stands near the case when the step is completed, so the lodger has to
        // appear while they are there and not on a later arrival.
        quest.GetSubject("mur_quest_story_t1_trades_subject_packing_case_1")!.SetComplete();

        play.Until(() => Burrkit() is not null, 5).Pass(1.5);
        // One lucky blow is not the end of whom the story wants caught.
        var usual = play.Spawn("mur_avatar_murvel_37_cat_1", new(6, 0, 0), Burrkit()!.Level, Burrkit()!.Rank).Model;
        // The fighter for comparison has the lodger's kind, level and rank, so the ratio shows its
        // extra health alone, about double. Spawned 6 metres beyond a player who stands 3 metres
        // from the case, it is some 9 metres away and outside the radius in which Burrkit looks.
        Assert.InRange(Burrkit()!.Stats.Health.Maximum, 1.7 * usual.Stats.Health.Maximum, 2.3 * usual.Stats.Health.Maximum);

        // Looks the lodger up again at each call and gives null until it is there. Position
        // matters, since others of the same kind may be about.
        CharacterModel? Burrkit() => play.Battle.Characters.Keys.FirstOrDefault(one => one.AvatarId == "mur_avatar_murvel_37_cat_1"
            && one.Position.IsInRangeXZ(box.GetOrigin().Position, 3));
    }

    /// <summary>
    /// Opens the third case while the quest is gone and adds the quest afterwards. The earlier find
    /// has to count, or the player would be sent to a case with nothing in it.
    /// </summary>
    [Fact]
    public void WhoeverHasOpenedAPackingCaseEarlyIsNotSentThereAgain()
    {
        const string Quest = "mur_quest_story_t1_trades";
        using var play = Safely("home_to_field");
        play.World.QuestSystem.RemoveQuestWithData(Quest);
        var box = play.Battle.LocationController.UseTargets.First(static target => target.UseTargetId == "fixture_packing_case_3");
        play.StandAt(box).Press(Key.E);
        // The pet among the player's own is the proof that the case has been opened; without this
        // wait the quest could be added too soon and see the opening happen under it.
        play.Until(() => play.Player.Pets.Pets.GetPetByPresetId("preset_murvel_jelly_1") is not null, 5);

        var quest = play.World.QuestSystem.TryCreateAndAddQuest(Quest, replaceExisting: true)!;

        // The test completes this step alone, so the quest can be complete below only if the game
        // itself has settled the others, the third case among them.
        quest.GetSubject(Quest + "_subject_burrkit")!.SetComplete();
        play.Pass(1);

        Assert.True(quest.IsComplete);
    }

    /// <summary>Whoever has opened it and beaten its lodger before anybody asked isn't sent to an empty spot.</summary>
    [Fact]
    public void APackingCaseThatWasOpenedEarlyStandsThereAgainForItsTask()
    {
        // Uses up the second case with no quest about, then completes the jam step of a new quest
        // and expects the case to be usable once more.
        const string Quest = "mur_quest_story_t1_regulars";
        using var play = Safely("home_to_field");
        play.World.QuestSystem.RemoveQuestWithData(Quest);
        var box = play.Battle.LocationController.UseTargets.First(static target => target.UseTargetId == "fixture_packing_case_2");
        play.StandAt(box).Press(Key.E).Until(() => !box.CheckUse(), 5).Pass(3);
        // The second look, after a further Pass(3), shows that the case stays used up while no
        // quest needs it; its return below is then due to the quest.
        Assert.False(box.CheckUse());

        play.World.QuestSystem.TryCreateAndAddQuest(Quest, replaceExisting: true)!.GetSubject(Quest + "_subject_jam")!.SetComplete();
        play.Until(() => box.CheckUse(), 5);
    }

    /// <summary>
    /// Checks an order of events: the quest is complete, the new murvel is seen in the world, it
    /// leaves, and then the first words about the mill are spoken.
    /// </summary>
    [Fact]
    public void AMurvelThatComesAlongIsSeenBeforeSomebodySpeaksOfTheMill()
    {
        const string Quest = "mur_quest_story_t1_trades";
        using var play = Safely("home_to_field");
        // With the mill quest removed, its first words are still to come, and the test can wait
        // for them.
        play.World.QuestSystem.RemoveQuestWithData("mur_quest_story_t1_mill");
        var quest = play.World.QuestSystem.TryCreateAndAddQuest(Quest, replaceExisting: true)!;
        quest.GetSubject(Quest + "_subject_burrkit")!.SetComplete();

        play.StandAt(play.Battle.LocationController.UseTargets.First(static target => target.UseTargetId == "fixture_packing_case_3"));
        // Others with the same avatar id may already be there. Remembering who was present lets
        // Single pick out the newcomer below.
        var others = play.Battle.Characters.Values.ToHashSet();
        play.Press(Key.E).Until(() => quest.IsComplete, 5).Pass(2).Picture("glimbell_joins");
        var glimbell = play.Battle.Characters.Values.Single(one => one.Model.AvatarId == "mur_avatar_murvel_49_jelly_1" && !others.Contains(one));
        var words = "quest_story_t1_mill_word_1".ToLocalized();
        Assert.False(play.Shows(words));

        // Once the words are shown the newcomer must have left the world; together with the check
        // above this keeps the two from overlapping.
        play.Until(() => play.Shows(words), 20);
        Assert.DoesNotContain(glimbell, play.Battle.Characters.Values);
    }

    /// <summary>
    /// Finishing hello_gunsmith first makes the tinker someone the player has met. The quest's own
    /// talk must come all the same, and complete its step.
    /// </summary>
    [Fact]
    public void TheTinkerAlsoGreetsThoseWhoKnowHerWhenTheStorySendsThem()
    {
        const string Quest = "mur_quest_story_t1_mill";
        using var play = Safely("home_to_field");
        play.World.QuestSystem.RemoveQuestWithData(Quest);
        play.World.Conversations.FinishConversation("hello_gunsmith");
        play.World.QuestSystem.TryCreateAndAddQuest(Quest, replaceExisting: true);
        play.Pass(2).StandAt(play.Battle.Characters.Values.Single(static one => one.Model.AvatarId == "mur_npc_gunsmith")).Press(Key.E);
        // The second press of the key dismisses the talk. The empty TopWindow below shows that
        // this press hasn't opened her dialog as well.
        play.Until(() => play.Shows("mill_gunsmith".ToLocalized()), 5).Pass(1).Press(Key.E).Pass(2);
        var step = play.World.QuestSystem.GetQuest(Quest)!.GetSubject($"{Quest}_subject_smith")!;
        Assert.True(step.IsComplete);
        Assert.Null(play.TopWindow);

        // Her anvil is there for whoever asks for it.
        play.Press(Key.E).Until(() => play.TopWindow is GunsmithDialog, 5);
    }

    /// <summary>The use key reaches through walls.</summary>
    [Fact]
    public void TheGlobeIsNotTakenForWhatIsInTheHutAndBeforeIt()
    {
        using var play = Safely("home_to_field");
        var globe = play.Battle.LocationController.UseTargets.First(static target => target.UseTargetId == "fixture_globe");
        // The spots below are given in the hut's own coordinates and turned into the world's by
        // ToWorld, so they hold wherever the hut stands and however it is turned.
        var hut = play.Battle.LocationController.Owner.Find("fixture_hut")!.Transform;
        // The crates are removed because one of them could be the use target instead, and the
        // checks below would pass without saying anything about the globe. The copy made by ToList
        // keeps the removal from changing the collection that is being walked.
        play.Battle.Location.LootObjects.GetValues().Where(static loot => loot.Description.Id.Contains("crate_hut", StringComparison.Ordinal)).ToList()
            .ForEach(play.Battle.Location.RemoveLocationObject);

        // In the doorway, on the rug, where the crate was, at the clock, and around the corners on the way to the rain gauge.
        foreach (var place in new[] { new Vector3(0, 0, -2.5f), default, new(0.2f, 0, 0), new(-0.2f, 0, 2), new(-2.4f, 0, -2), new(-4.4f, 0, -3.6f), new(0, 0, -4.5f), new(4.4f, 0, 3.6f) })
            Assert.NotSame(globe, play.PutAt(hut.ToWorld(place)).Pass(0.2).Targets.UseTarget);
        // The counterpart to the loop: without it, a globe that can't be used from anywhere would
        // pass.
        Assert.Same(globe, play.StandAt(globe).Targets.UseTarget);
    }

    /// <summary>
    /// With the furclue quest gone, the search must bring the text for coming too early and leave
    /// the haystack where it is.
    /// </summary>
    [Fact]
    public void WhoeverSearchesAHaystackTooEarlyIsToldToComeBackAndItStays()
    {
        using var play = Safely("home_to_field");
        play.World.QuestSystem.RemoveQuestWithData("mur_quest_story_t1_furclue");
        var haystack = play.Battle.LocationController.UseTargets.First(static target => target.UseTargetId == "fixture_haystack");
        play.StandAt(haystack).Press(Key.E);
        play.Until(() => play.Shows("surprise_early".ToLocalized()), 3).Pass(1).Picture("haystack_early");
        // Staying is judged by the mesh parts being drawn, since an object can still be in the
        // place while nothing of it is seen.
        Assert.All(play.All<BehaviourObjectController>().Single(static decor => decor.View.Id == "fixture_haystack").Owner.Down<MeshRenderer>(), static part => Assert.True(part.Enabled));
    }

    /// <summary>Else the use key would take that in place of what the player comes for.</summary>
    [Fact]
    public void NothingToGatherIsLeftAroundWhatTheLineLeadsTo()
    {
        using var play = Safely("forest_to_foothill");
        var quest = play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t3_count", replaceExisting: true)!;
        // Pinning this step makes the heap the place that the line leads to, which is the
        // condition for clearing the ground around it.
        play.World.BattlepassSystem.PinnedTask.Pin(quest, quest.GetSubject("mur_quest_story_t3_count_subject_leaf_heap_1")!);
        var heap = play.Battle.LocationController.UseTargets.First(static target => target.UseTargetId == "fixture_leaf_heap_1").GetOrigin().Position;

        // Arrives 25 metres from the heap, well outside the 9.5 metres that have to be free, so
        // the clearing can't depend on the player standing beside it.
        play.PutAt(heap - 25 * Vector3.UnitZ).Pass(4);

        Assert.DoesNotContain(play.Place.ResourceObjects.ToList(), resource => Vector3.Distance(resource.Position, heap) < 9.5f);
    }

    /// <summary>
    /// Checks both sides of the condition at the same spot: without the quest the mist can't be
    /// used, and with the quest at its second group it can.
    /// </summary>
    [Fact]
    public void MistThatLooksBackComesWithItsStep()
    {
        const string quest = "mur_quest_story_t3_mists";
        using var play = Safely("forest_to_foothill");
        play.World.QuestSystem.RemoveQuestWithData(quest);
        var mist = play.Battle.LocationController.UseTargets.First(static target => target.UseTargetId == "fixture_mist_1");
        play.PutAt(new(31, 0, 36)).Pass(2).Picture("mist_early");
        Assert.False(mist.CheckUse());

        var running = play.World.QuestSystem.TryCreateAndAddQuest(quest, replaceExisting: true)!;
        // Steps are ordered by their group, and completing those of group 0 moves the quest on to
        // the next one. The other tests here skip ahead in a quest in the same way.
        foreach (var earlier in running.Subjects.Where(static one => one.Description.Group == 0))
            earlier.SetComplete();
        play.Until(mist.CheckUse, 5).Pass(1).Picture("mist_comes");
    }

    /// <summary>
    /// Kills the lodger instead of catching it, so no pet results and the quest still needs one. A
    /// new lodger has to take its place.
    /// </summary>
    [Fact]
    public void WhoeverWasBeatenInsteadOfCaughtMovesBackIntoItsPackingCase()
    {
        using var play = Safely("home_to_field");
        var quest = play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t1_trades", replaceExisting: true)!;
        foreach (var earlier in quest.Subjects.Where(static one => one.Description.Group == 0))
            earlier.SetComplete();
        play.PutAt(new(14, 0, 31)).Pass(1);
        quest.GetSubject("mur_quest_story_t1_trades_subject_packing_case_1")!.SetComplete();
        // Two turns are needed: the first waits for a lodger and kills it, the second shows that
        // another one has come, within 30.
        for (var lodger = 0; lodger < 2; lodger++)
        {
            play.Until(() => Burrkits().Any(), 30);
            Burrkits().ToList().ForEach(static one => one.Stats.Health.Kill());
            play.Until(() => !Burrkits().Any(), 10);
        }

        // Pets and the dead are left out. A body that still lies there would otherwise hold up the
        // wait for the lodger to be gone, or pass for its successor.
        IEnumerable<CharacterModel> Burrkits() => play.Battle.Characters.Keys.Where(
            one => one.AvatarId == "mur_avatar_murvel_37_cat_1" && !one.IsPet && !one.IsDead && one.Position.IsInRangeXZ(new Vector3(16, 0, 34), 30));
    }

    /// <summary>
    /// The last three values are ids without their prefixes. The first row stands for the step
    /// mur_quest_story_t2_siesta_subject_weaver, the target fixture_cupboard_1 and the pet
    /// preset_murvel_fish_1; step and place differ there, while in the second row both are mist_1.
    /// </summary>
    [Theory]
    [InlineData("field_to_forest", "mur_quest_story_t2_siesta", "weaver", "cupboard_1", "fish_1")]
    [InlineData("forest_to_foothill", "mur_quest_story_t3_mists", "mist_1", "mist_1", "snake_2")]
    [InlineData("foothill_to_canyon", "mur_quest_story_t4_stores", "fire_3", "signal_fire_3", "deer_2")]
    public void AMurvelThatIsGladToBeFoundComesAlong(string route, string quest, string step, string place, string murvel)
    {
        using var play = Safely(route);
        var running = play.World.QuestSystem.TryCreateAndAddQuest(quest, replaceExisting: true)!;
        // Steps in lower groups than the wanted one are completed, while its own group stays open,
        // so that the find itself has to do the rest.
        foreach (var earlier in running.Subjects.Where(one => one.Description.Group < running.GetSubject($"{quest}_subject_{step}")!.Description.Group))
            earlier.SetComplete();
        // A talk is waited for just when the references hold an opening for this quest, so a row
        // needs no flag for it.
        if (play.References.Conversations.ContainsKey(quest + "_opening"))
            play.HearTalk();
        // An offer may open a moment later.
        play.Pass(2);

        // What is said about a fight meanwhile doesn't swallow who it is.
        play.Battle.BattleUiController.ShowHudNotify("advice_stamp".ToLocalized(), BattleUiNotifyHudType.Warning);
        play.Battle.BattleUiController.ShowHudNotify("advice_charge".ToLocalized(), BattleUiNotifyHudType.Warning);
        play.StandAt(play.Battle.LocationController.UseTargets.First(target => target.UseTargetId == "fixture_" + place)).Picture(place).Press(Key.E);

        play.Until(() => play.Player.Pets.Pets.GetPetByPresetId("preset_murvel_" + murvel) is not null, 5).Pass(1).Picture(place + "_open");
        // The pet has to arrive within 5, but the text gets up to 9, as two notices were put up
        // just before the key was pressed.
        play.Until(() => play.Shows(place.ToLocalized()), 9).Picture(place + "_told");
    }

    /// <summary>Once the picture is over, so that nobody misses what comes next.</summary>
    [Fact]
    public void TheMistsAreLookedForWithTheTelescopeOfTheHills()
    {
        // Completes the nest step by hand and leaves the telescope step to the telescope, to see
        // at which moment of the cutscene it counts.
        const string Quest = "mur_quest_story_t3_mists";
        using var play = Safely("forest_to_foothill");
        var quest = play.World.QuestSystem.TryCreateAndAddQuest(Quest, replaceExisting: true)!;
        play.HearTalk();
        var (step, mist) = (quest.GetSubject(Quest + "_subject_telescope")!, quest.GetSubject(Quest + "_subject_mist_1")!);
        quest.GetSubject(Quest + "_subject_nest")!.SetComplete();
        play.StandAt(play.Battle.LocationController.UseTargets.First(static target => target.UseTargetId == "fixture_telescope")).Press(Key.E).Pass(3);
        // Pass(3) after the key, the picture is still running and the step must be open;
        // completing it at the key press would fail here.
        Assert.False(step.IsComplete);
        // Step and mist are awaited together, and the HUD is checked at that same moment: were the
        // step done during the picture, the HUD would still be hidden.
        play.Until(() => step.IsComplete && mist.IsActive, 12);
        Assert.True(play.Battle.BattleUiController.IsVisible);
    }

    /// <summary>Also for whoever has cut it down before anybody asked.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ABarricadeThatHasFallenIsOutOfTheWay(bool early)
    {
        const string Quest = "mur_quest_story_t3_mists";
        // Safely gives no axe, so this test builds its own session with one and then sets the same
        // story level and immortality as Safely does.
        using var play = PlaySession.AtHome(static world =>
        {
            world.SetStoryLevel(45);
            world.Wear("mur_tools_axe_1");
        }).Travel("forest_to_foothill");
        play.Character.Immortal.SetImmortalBehavior(true);
        play.World.QuestSystem.RemoveQuestWithData(Quest);
        // The early case cuts the barricade down before the quest exists, so its step has to be
        // credited from the state of the place; the other case does it while the step is active.
        if (early)
            CutDown();
        var quest = play.World.QuestSystem.TryCreateAndAddQuest(Quest, replaceExisting: true)!;
        play.HearTalk();
        var step = quest.GetSubject(Quest + "_subject_barricade")!;
        foreach (var earlier in quest.Subjects.Where(one => one.Description.Group < step.Description.Group))
            earlier.SetComplete();
        if (!early)
        {
            play.Pass(2);
            // Makes sure that the step is open and waiting, so that its completion below is due to
            // the cutting that follows.
            Assert.True(step.IsActive);
            CutDown();
        }

        play.Until(() => step.IsComplete, 4);

        void CutDown()
        {
            var barricade = play.Nearest<DecorationBuildingController>(static view => view.Building.Description.Id == "mur_building_barricade_1");
            // The key is held until the building counts as broken, with a limit of 40, since one
            // press isn't enough to fell it.
            play.StandAt(barricade).Pass(1).Picture("mists_barricade").HoldUntil(Key.E, () => barricade.Building.IsBroken, 40);
        }
    }

    /// <summary>
    /// Builds a wall of thickets before the cupboard and checks that the murvel is placed on the
    /// player's side of it, and that the closing words come just when it is still where its tracks
    /// end.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TracksDoNotLeadAroundAThicketAndSayWhoseTheyAreToWhoeverSeesThat(bool hasStrolledOff)
    {
        const string quest = "mur_quest_story_t2_siesta";
        using var play = Safely("foothill_to_forest");
        var running = play.World.QuestSystem.TryCreateAndAddQuest(quest, replaceExisting: true)!;
        foreach (var earlier in running.Subjects.Where(static one => one.Description.Group < 3))
            earlier.SetComplete();
        var cupboard = play.Battle.LocationController.UseTargets.First(static target => target.UseTargetId == "fixture_cupboard_3");
        // From -12 to 12 in steps of 4 makes seven pieces, 24 metres from the first to the last,
        // in a row 7 metres from the cupboard along its own Z axis.
        for (var x = -12; x <= 12; x += 4)
            play.Battle.LocationController.CreateLocationDecorObject("wall_thicket", cupboard.GetOrigin().ToWorld(new(x, 0, 7)), Quaternion.Identity);
        play.Pass(2).StandAt(cupboard).Picture("tracks_wall");
        // Taken before the search, so that Sleepwalker can tell the murvel that the cupboard
        // brings from others of its kind.
        var others = play.Battle.Characters.Keys.ToHashSet();

        play.Press(Key.E).Until(() => Sleepwalker() is not null, 5).Pass(1).Picture("tracks");

        // Measures the way on foot and not the straight line: a spot just behind the wall is near
        // but takes a long detour and would exceed 18. If there is no way at all, Value throws and
        // the test fails too.
        Assert.InRange(play.Game.PathfindingManager.MeasureWay(play.Character.Position, Sleepwalker()!.Position, 2)!.Value, 4, 18);

        var end = Sleepwalker()!.Position;
        // A second one of the same kind, 2 metres from the player on the side away from the end of
        // the tracks, must not draw the line to itself. Adding it to others keeps Sleepwalker from
        // returning it.
        others.Add(play.Spawn("mur_avatar_murvel_91_metal_bug_1", -2 * Vector3.Normalize(end - play.Character.Position)).Model);
        play.Until(() => play.BattleUi.TutorialUi.Compass is { IsShown: true, Way: var way } && way[0].IsInRangeXZ(Sleepwalker()!.Position, 1), 5);
        // Strolling off mirrors the place across the cupboard: with the cupboard at x 10 and the
        // end at x 16, the murvel goes to x 4. In the other case it is put back exactly on the
        // end, wherever it has moved meanwhile.
        Sleepwalker()!.Teleport(hasStrolledOff ? cupboard.GetOrigin().Position - (end - cupboard.GetOrigin().Position) : end);
        play.PutAt(end).Pass(1).Picture("tracks_end");
        // The player stands at the end of the tracks in both cases, so where the murvel is decides
        // alone whether the words are shown.
        Assert.Equal(!hasStrolledOff, play.Shows("surprise_tracks_end".ToLocalized()));

        CharacterModel? Sleepwalker() =>
            play.Battle.Characters.Keys.FirstOrDefault(one => one.AvatarId == "mur_avatar_murvel_91_metal_bug_1" && !others.Contains(one));
    }

    /// <summary>
    /// The third row alone sets afterTheQuestBegan; the first two fall back on false. The fall is
    /// thus tried with and without the quest, and the removal without it.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    [InlineData(true, true)]
    public void TheKeepersFallIsOnlyTalkedOfWhenItHasFallen(bool falls, bool afterTheQuestBegan = false)
    {
        using var play = Safely("home_to_field");
        if (afterTheQuestBegan)
        {
            play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t1_voltaskden", replaceExisting: true);
            play.Pass(10); // Odo has a word on it in passing.
        }

        var keeper = play.Battle.Location.Characters.GetValues().First(static one => one.AvatarId == "mur_avatar_boss_1");
        play.PutAt(keeper.Position + 15 * Vector3.UnitX).Pass(3);

        // Both branches leave the place without its keeper, but just Kill is a death. The remove
        // list takes it away alive, and nobody may speak of a fall then.
        if (falls)
            keeper.Stats.Health.Kill();
        else
            play.Battle.AddLocationObjectToRemoveList(keeper);
        play.Pass(8);

        // Null means that no conversation is running at all, so an unrelated talk at this moment
        // would fail the check too.
        Assert.Equal(falls ? "keeper_fell" : null, play.BattleUi.ConversationController.Current?.Id);
    }

    /// <summary>
    /// The first half looks at the shake of a cutscene camera, the second at skipping a fade before
    /// its own end.
    /// </summary>
    [Fact]
    public void ACutsceneCanBeSkippedAndItsCameraShaken()
    {
        using var play = Safely("home_to_field");
        var (flight, ui) = (play.Battle.LocationController.CreateLocationDecorObject(
            "cutscene_arrival_forest", play.Character.Position, Quaternion.Identity)!, play.Battle.BattleUiController);
        var rig = flight.Owner.Get<CutsceneCameraFlightRig>()!;
        var eye = rig.Owner.Find("View")!.Transform;
        // With flight and return taking no time, the camera is in place at once and holds for 3,
        // so a sideways movement of the eye comes from the shake.
        rig.StartFlight(Vector3.Zero, Vector3.UnitY, flyTime: 0, holdTime: 3, returnTime: 0);
        rig.Shake(power: 1, amplitude: 1, frequency: 10, time: 1);
        // The shake shows as an offset in X. Waiting 1.2 from its first sign outlasts its time of
        // 1 but stays within the hold of 3, so the eye is read at rest and before the scene ends.
        play.Until(() => eye.LocalPosition.X != 0, 0.5).Pass(1.2);
        Assert.Equal(Vector3.UnitY, eye.LocalPosition);
        play.Until(() => ui.IsVisible, 3);

        var fade = (CutsceneObjectController)play.Battle.LocationController.CreateLocationDecorObject(
            "brk2_fade_in_out_cutscene", play.Character.Position, Quaternion.Identity)!;
        // Waits for the fade to hide the HUD first; otherwise the HUD would still be visible from
        // before, and the last wait would succeed without the skip having done anything.
        play.Until(() => !ui.IsVisible, 2);
        fade.SkipCutscene();
        play.Until(() => ui.IsVisible, 0.3);
    }

    /// <summary>
    /// Takes the fire through its states: not usable without the quest, lit with it, and after a
    /// restart still burning and no longer usable.
    /// </summary>
    [Fact]
    public void AFireIsLitOnceTheStoryAsksForItAndBurnsFromThenOn()
    {
        using var play = Safely("foothill_to_canyon");
        var fire = Fire();
        play.PutAt(fire.Transform.Position + 2 * Vector3.UnitX).Pass(1);
        Assert.False(fire.CheckUse());

        var quest = play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t4_stores", replaceExisting: true)!;
        play.HearTalk().Pass(2).StandAt(fire).Press(Key.E).Pass(4).Picture("fire");
        Assert.True(fire.Owner.Find("Flames")!.ActiveSelf);
        Assert.True(quest.Subjects[0].IsComplete);
        // Lighting the fire also has to bring a murvel to within 10 metres of it.
        Assert.Contains(play.Place.Characters.GetValues(), one => one.AvatarId == "mur_avatar_murvel_38_cat_2"
            && one.Position.IsInRangeXZ(fire.Transform.Position, 10));

        // Restarting shows that the flames are kept with the progress and don't just live in the
        // running place.
        play.Restart().Pass(1);
        Assert.True(Fire().Owner.Find("Flames")!.ActiveSelf);
        Assert.False(Fire().CheckUse());

        // Whoever stands by it gets warm.
        play.PutAt(Fire().Transform.Position + 2 * Vector3.UnitX).Character.Stats.Health.Set(20);
        // From 20 to above 25 within Pass(6) takes a gain of more than 0.8 for each unit of time.
        Assert.True(play.Pass(6).Character.Stats.Health.Amount > 25);

        // Looked up at each call instead of being kept, because after the restart another
        // controller stands for the fire.
        KindlingController Fire() => play.All<KindlingController>().Single(one => one.View.Id == "fixture_signal_fire_1");
    }

    /// <summary>
    /// Uses story level 9 and not Safely's 45, because the fortune wheels must still be absent from
    /// view at this point of the story.
    /// </summary>
    [Fact]
    public void SomethingFliesUpFromTallGrassByDayAndWheelsComeLaterInTheStory()
    {
        using var play = PlaySession.AtHome(world => world.SetStoryLevel(9));
        // Set before travelling, so that the meadow is entered with high quality already in force.
        play.Game.QualityManager.Setup((int)QualityType.High);
        play.Travel("home_to_field").AtHour(12).Character.Immortal.SetImmortalBehavior(true);
        var decor = play.Battle.LocationController.ControllersOfType<LocationDecorController>().ToList();
        // Both wheels have their controllers in the place but are switched off, so two values of
        // false are expected and not an empty list.
        Assert.Equal([false, false], decor.OfType<FortuneWheelObjectController>().Select(wheel => wheel.Owner.ActiveSelf));

        // Not every patch has something in it, and not every step scares it up.
        var meadow = play.Character.Position;
        // Assert.Contains stops at the first patch that yields an effect and fails if none of the
        // 40 does.
        Assert.Contains(Enumerable.Range(0, 40), _ =>
        {
            play.Battle.LocationController.CreateLocationDecorObject("zone_tall_grass", meadow, Quaternion.Identity);
            play.PutAt(meadow + 6 * Vector3.UnitX).Pass(1).PutAt(meadow + Vector3.UnitX).Pass(0.3);
            // The tolerance of one centimetre ties the effect to the patch itself, which was
            // created exactly at this point.
            return play.All<FxObject>().Exists(effect => effect.Transform.Position.IsInRangeXZ(meadow, 0.01f));
        });
    }

    /// <summary>
    /// Follows the pen through one cycle: shut, opened with the lever, entered, shut again behind
    /// the player, and left over the stile. Reach on foot and the right to open the stores are
    /// checked side by side.
    /// </summary>
    [Fact]
    public void TheLeverOpensThePenForAWhileAndWhoeverIsShutInVaultsOut()
    {
        using var play = Safely("forest_to_foothill");
        var gate = play.All<TargetReceiverController>().Single();
        var inside = gate.Transform.Position + 3 * Vector3.UnitZ;
        play.PutAt(gate.Transform.Position - 1.2f * Vector3.UnitZ).Pass(1).StandAt(gate).Press(Key.E).Pass(0.7).Picture("pen_shut");
        Assert.True(play.Shows("It has no handle"));
        Assert.False(CanReach());
        var lever = play.Nearest<TargetTriggerController>();
        // The pen's own waits for the story.
        play.Game.Scope.Enter();
        // The test puts a crate of its own behind the gate, to try whether things inside can be
        // opened from outside while the pen is shut.
        var crate = play.Place.CreateLootObject(new()
        {
            World = play.World, LootObjectDescription = play.References.LootObjects["mur_loot_object_crate_3"], Position = inside + 2 * Vector3.UnitX,
        })!;
        // Starts the interaction on the crate directly. The use key would first pick a target, and
        // the test would then be about that choice and not about the fence.
        play.Pass(0.5).Battle.PlayerController.UseBehaviors.TryStartInteraction(play.Battle.LocationController.FindLootObject(crate)!);
        play.Pass(6);
        Assert.False(crate.UnlockModel.State, "not through the fence");
        Assert.False(CanUnlockStores());

        // CanReach follows the navigation mesh and CanUnlockStores a requirement of the
        // references. The further 1.1 gives the second time to follow the first.
        play.StandAt(lever).Press(Key.E).Pass(1).Picture("pen_open").UntilDone(CanReach).Pass(1.1);
        Assert.True(CanUnlockStores());
        play.WalkTo(inside);
        var stile = play.Nearest<ParkourController>();
        // The gate can be used again once it has shut, which serves here as the sign for it. The
        // limit of 46 has to outlast the time for which the lever keeps the pen open.
        play.Until(gate.CheckUse, 46).PutAt(gate.Transform.Position + 1.2f * Vector3.UnitZ).Pass(1);
        Assert.True(play.All<TutorialCompasController>().Single().Way[0].IsInRangeXZ(stile.Transform.Position, 0.5f), "the line leads out");
        play.StandAt(stile).Pass(1).Picture("pen_inside").Press(Key.E).Pass(2);
        // Arriving near the end of the stile's route shows that the vault was finished. The inside
        // is then out of reach again, so the way out hasn't opened the pen.
        Assert.True(play.Character.Position.IsInRangeXZ(stile.Route.End, 0.7f));
        Assert.False(CanReach());

        // Asks for the point nearest to the goal that can be walked to from where the player is; a
        // closed pen leaves it more than a metre short.
        bool CanReach() =>
            play.Game.PathfindingManager.GetAccessiblePointOnNavMesh(play.Character.Position, inside).IsInRangeXZ(inside, 1);

        bool CanUnlockStores() => play.World.References.Requirements["pen_open"].Requirement.Check(play.Player, play.World);
    }

    /// <summary>
    /// Tries three spots along the hull for the use key, and then from the far side how long the
    /// line to the barge gets.
    /// </summary>
    [Fact]
    public void TheBargeIsWithinReachFromBesideItsHull()
    {
        using var play = PlaySession.AtHome();
        var barge = play.All<CollectionBuildingController>().Single(static each => each.Building.Description.Id.Contains("spaceship", StringComparison.Ordinal));
        var hull = barge.Owner.Find("Hull")!.Transform;
        // What could be gathered within 12 metres goes first, so that a heap near one of the spots
        // can't become the use target in place of the barge.
        foreach (var thing in play.Battle.Location.ResourceObjects.ToList().FindAll(thing => thing.Position.IsInRangeXZ(hull.Position, 12)))
            play.Battle.Location.RemoveLocationObject(thing);
        foreach (var place in new[] { new Vector3(-0.5f, 0, 2.6f), new Vector3(3, 0, 2.6f), new Vector3(6.6f, 0, 0) })
            play.PutAt(hull.ToWorld(place)).Until(() => ReferenceEquals(play.Targets.UseTarget, barge), 2, $"{place}");
        // The upper limit of 7.5 metres fails a line that takes a long way round the hull.
        Assert.InRange(MeasureLine(play.PutAt(hull.ToWorld(new Vector3(3, 0, -6))), barge.Origin.Position), 5, 7.5f);
    }

    /// <summary>The story sends them on from there, among all that lies about.</summary>
    [Fact]
    public void WhoeverHasEmptiedTheLockerMeansTheBargeFromWhereTheyStand()
    {
        using var play = PlaySession.AtHome();
        var barge = play.All<CollectionBuildingController>().Single(static each => each.Building.Description.Id == "mur_construction_spaceship_1");
        var hull = barge.Owner.Find("Hull")!.Transform;
        var locker = play.All<LocationChestController>().Single(static chest => chest.UseTargetId!.Contains("fallenship", StringComparison.Ordinal));
        // From these four spots the locker has to win while it is full and the barge once it is
        // empty, so the change is due to the contents and not to where the player stands.
        var around = new[] { new Vector3(-1.2f, 0, -2.5f), new Vector3(-0.5f, 0, -3.5f), new Vector3(0.6f, 0, -4.2f), new Vector3(2.3f, 0, -2.6f) };
        foreach (var place in around)
            play.PutAt(hull.ToWorld(place)).Until(() => ReferenceEquals(play.Targets.UseTarget, locker), 2, $"full, {place}");

        play.Game.Scope.Enter();
        // Clearing the cells directly stands in for the player taking everything, and no window is
        // left open that could hide the targets.
        locker.LootModel.Inventories.ClearCells();

        foreach (var place in around.Append(new Vector3(6.4f, 0, -0.5f)))
            play.PutAt(hull.ToWorld(place)).Until(() => ReferenceEquals(play.Targets.UseTarget, barge), 2, $"empty, {place}");
    }

    /// <summary>
    /// The barge can't be used as soon as the quest is there, and becomes usable when the steps
    /// before the one that ends in _prop are done.
    /// </summary>
    [Fact]
    public void TheBargeWaitsUntilTheStoryHasOpenedTheLockerBesideIt()
    {
        using var play = PlaySession.AtHome();
        var barge = play.All<CollectionBuildingController>().Single(static each => each.Building.Description.Id == "mur_construction_spaceship_1");
        var quest = play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t1_fallenship", replaceExisting: true)!;
        play.Pass(0.5);
        Assert.False(barge.CheckUse());

        play.Game.Scope.Enter();
        // TakeWhile stops at the first step ending in _prop, leaving that one and those after it
        // open. ToList settles the choice before SetComplete changes the steps.
        foreach (var step in quest.Subjects.TakeWhile(static step => !step.Description.Id.EndsWith("_prop", StringComparison.Ordinal)).ToList())
            step.SetComplete();
        Assert.True(barge.CheckUse());
    }

    /// <summary>Nothing is scattered there in a new home, but old ones have heaps of their own.</summary>
    [Fact]
    public void AHeapWhereTheBargeIsProppedUpFirstIsGoneOnReturn()
    {
        using var play = PlaySession.AtHome();
        var barge = play.All<CollectionBuildingController>().Single(static each => each.Building.Description.Id == "mur_construction_spaceship_1");
        // One heap lies 2 metres from the barge and must go, the other 12 metres away and must
        // stay; without the second, clearing the whole place would pass too.
        var (near, far) = (AddHeap(2), AddHeap(12));

        // Travelling away and back makes the player enter the place anew, which is when the near
        // heap has to be gone.
        play.Travel("home_to_field").Travel("field_to_home").Pass(1);

        Assert.Equal((false, true), (IsLeft(near), IsLeft(far)));

        // Returns the id and not the object, so that the heap can be looked for after the return,
        // whichever instance stands for it then.
        string AddHeap(float away) => play.Battle.Location.CreateResourceObject(new ResourceObjectSettingsProvider
        {
            World = play.World,
            Location = play.Battle.Location,
            ResourceObjectDescription = play.References.ResourceObjects["mur_resourse_object_primary_scrap_1_pile"],
            Position = barge.Origin.Position - away * Vector3.UnitZ,
        })!.InstanceId;

        bool IsLeft(string heap) => play.Battle.Location.ResourceObjects.TryGetResourceObjectByInstanceId(heap, out _);
    }

    /// <summary>Wreckage and grass are all over the place where it fell.</summary>
    [Fact]
    public void WhoeverComesBackToMendTheBargeMeansItFromAllAlongItsHull()
    {
        using var play = PlaySession.AtHome(static world => world.SetStoryLevel(3));
        // The upgrade turns construction_spaceship_1 into its second stage, which is why the barge
        // is looked up below by the id ending in 2.
        play.Place.BuilderWriter.UpgradeBuilding(play.BuildingLike<BuildingModel>("construction_spaceship_1"), true);
        play.Travel("home_to_field").Travel("field_to_home").Pass(1);
        var barge = play.All<CollectionBuildingController>().Single(static each => each.Building.Description.Id == "mur_construction_spaceship_2");
        var hull = barge.Owner.Find("Hull")!.Transform;

        play.Game.Scope.Enter();
        // The locker is emptied, since a full one takes the use key at spots beside it.
        play.All<LocationChestController>().Single(static chest => chest.UseTargetId!.Contains("fallenship", StringComparison.Ordinal)).LootModel.Inventories.ClearCells();

        // Twelve spots in the hull's coordinates, the first five beside the locker and the rest
        // around the other sides. Nothing is cleared away here, so the barge has to win over
        // whatever lies there.
        Vector3[] around =
        [
            new(-1.2f, 0, -2.6f), new(-1, 0, -3.5f), new(0.6f, 0, -4.2f), new(2.3f, 0, -2.6f), new(4, 0, -3), // by the locker, where the way from the pod ends
            new(2, 0, -6), new(6, 0, 0), new(4, 0, 2.6f), new(3, 0, 3), new(1, 0, 2.4f), new(-0.5f, 0, 2.6f), new(-1.5f, 0, 2.6f),
        ];
        foreach (var place in around)
            play.PutAt(hull.ToWorld(place)).Until(() => ReferenceEquals(play.Targets.UseTarget, barge), 2, $"{place}");
        Assert.InRange(MeasureLine(play.PutAt(hull.ToWorld(new Vector3(-1, 0, -6))), barge.Origin.Position), 5, 7.5f);
    }

    /// <summary>
    /// Checks the drawn line near the player against the height of the terrain, for two starting
    /// points with a hill before the goal.
    /// </summary>
    [Theory]
    [InlineData(-17, 43)]
    [InlineData(-28, 46)]
    public void TheLineToAFarGoalBehindAHillIsNotInTheGround(float x, float z)
    {
        using var play = PlaySession.AtHome();
        var terrain = play.Battle.LocationController.LocationTerrain;
        play.PutAt(OnGround(x, z)).Pass(0.5);
        play.Battle.BattleUiController.Container.TutorialUi.ShowCompas(null, OnGround(-60, 60));
        // Two frames have to pass before the line is read, as its points are worked out after
        // ShowCompas has set the goal.
        var line = play.Frames(2).All<TutorialCompasController>().Single().Owner.Down<LineRenderer>()[0];

        var near = line.Points.FindAll(point => point.IsInRangeXZ(play.Character.Position, 25));
        // Assert.All accepts an empty list, so this count makes sure that there is something to
        // compare.
        Assert.True(near.Count > 20);
        Assert.All(near, point => Assert.True(point.Y > OnGround(point.X, point.Z).Y, $"{point}"));

        // Takes the height from the terrain, so that start, goal and comparison rest on the same
        // ground.
        Vector3 OnGround(float atX, float atZ) => new(atX, terrain.SampleTerrain1(new Vector3(atX, 0, atZ)), atZ);
    }

    /// <summary>
    /// Calls the methods that scripted decor uses for trigger events and for blocking ground, on a
    /// fade object created 4 metres from the player.
    /// </summary>
    [Fact]
    public void ATreeCanBlockGroundAndHearOfThePlayerOnlyWhileItAsks()
    {
        using var play = PlaySession.AtHome().InTheOpen();
        var place = play.Character.Position + 4 * Vector3.UnitX;
        var fade = (BehaviourObjectController)play.Battle.LocationController.CreateLocationDecorObject(
            "brk2_fade_out_cutscene", place, Quaternion.Identity)!;

        fade.SetPlayerDetectionTrigger(true);
        fade.EnableTriggerEvents(true);
        fade.SetPlayerDetectionTrigger(false);
        // The event read is the leave, with enter false, and names the character. Reading uses it
        // up, so the second call has nothing to report.
        Assert.True(fade.HasScheduledZoneTriggerEvents(out var who, out var enter));
        Assert.Equal((play.Character, false), (who, enter));
        Assert.False(fade.HasScheduledZoneTriggerEvents(out _, out _));

        // A size of 4 around the place reaches 2 metres to each side, just beyond the 1.9 that
        // IsWalkable allows for the nearest free point.
        fade.SetNavMeshVolume("pit", Vector3.Zero, new Vector3(4));
        fade.ChangeNavMeshPlaced(placed: true, updateNavMesh: false);
        Assert.False(IsWalkable());
        fade.RemoveNavMeshVolume("pit", updateNavMesh: false);
        Assert.True(IsWalkable());

        bool IsWalkable()
        {
            // The changes above are made with updateNavMesh: false, so the mesh has to be brought
            // up to date here, or the answer would still describe the ground before them.
            play.Battle.NavMeshGridIntegrator.UpdateNavMeshNow();
            return play.Game.PathfindingManager.SnapOnNavMesh(place).IsInRangeXZ(place, 1.9f);
        }
    }

    /// <summary>
    /// Compares the papers on the board with the pool's offers before and after an errand is taken,
    /// and checks that taking it and following it are two separate choices.
    /// </summary>
    [Fact]
    public void TheQuestBoardShowsAPaperForEachErrandThatCanBeTaken()
    {
        using var play = PlaySession.InMidGame();
        var (board, pool) = (play.All<QuestBoardBuildingController>().Single(), play.Player.QuestPoolCollection.GetBoardPool());
        play.StandAt(board).Pass(1).Picture("quest_board");
        var offered = pool.QuestBoard.Count();
        // The board has four places for papers, so a fifth offer couldn't be shown; with none,
        // there would be no errand to take below.
        Assert.InRange(offered, 1, 4);
        Assert.Equal((offered, "@QuestionIcon"), (Papers(), board.MarkerKey));

        var errand = pool.QuestBoard.First();
        // The row is found by its quest and not by its position, so the order of the list doesn't
        // matter.
        play.Press(Key.E).Pass(0.5).Click(play.All<QuestItem>().First(row => row.Quest == errand).Owner.Find("quest")!).Pass(0.3)
            .Picture("quest_board_errand").Click("trackButton").Pass(0.3).Picture("quest_board_taken");
        Assert.Equal(offered - 1, Papers());
        var book = play.Window<BattlepassDialog>().QuestBook;
        Assert.Equal(errand.Id, book.SelectedQuest?.Id);
        Assert.True(play.Stage.Ui.Selected!.IsWithin(book.SelectedRow!.Owner));

        // The story stays followed until the player chooses otherwise.
        var pinned = play.World.BattlepassSystem.PinnedTask;
        // Taking the errand has selected it in the book but not pinned it. The same button,
        // clicked once more, does that.
        Assert.NotEqual(errand.Id, pinned.Quest?.Id);
        play.Click("trackButton");
        Assert.Equal(errand.Id, pinned.Quest?.Id);

        int Papers() => ((string[])["First", "Second", "Third", "Fourth"]).Count(name => board.Owner.Find(name)!.ActiveSelf);
    }

    /// <summary>
    /// Carries the sleeper to three spots: too far off, where no thanks may come, close enough, and
    /// about 3 metres from there, where they may not come again.
    /// </summary>
    [Fact]
    public void WhoeverCarriesTheSleeperBackToTheFireIsThankedOnce()
    {
        using var play = PlaySession.AtHome().Travel("home_to_field");
        var player = play.Battle.PlayerCharacter;
        var thanks = "napper_tucked_in".ToLocalized();
        CarryTo(new(46, 0, 33));
        Assert.False(play.Shows(thanks));
        CarryTo(new(38, 0, 35.5f));
        // Pass(8) lets the thanks disappear from the screen; otherwise the last check would find
        // the old text and not a new one.
        play.Until(() => play.Shows(thanks), 2).Picture("sleeper_tucked_in").Pass(8);
        CarryTo(new(41, 0, 35));
        Assert.False(play.Shows(thanks));

        void CarryTo(Vector3 place)
        {
            // The player is moved with PutAt after picking the sleeper up, so the load travels
            // along without a walk; the pauses let picking up and dropping finish.
            play.StandAt(play.Nearest<LocationDragboxController>()).Press(Key.E).Until(() => player.HasDragbox, 5).Pass(1.5).PutAt(place).Pass(0.5);
            player.DropDragbox();
            play.Until(() => !player.HasDragbox, 3).Pass(1.5);
        }
    }

    /// <summary>
    /// Runs through the free errands of the pool's first slot, one more free one from outside that
    /// list, and then two that cost donuts. One letter goes with each.
    /// </summary>
    [Fact]
    public void EachErrandTakesItsLetterAndTheDaysLaterOldOnesAFee()
    {
        const string Letter = "mur_letter_1";
        using var play = PlaySession.InMidGame();
        var pool = play.Player.QuestPoolCollection.GetOrCreatePool("letter");
        var first = pool.Description.Slots[0].Quests;
        play.Bag.ClearCells();
        // The loops use exactly this many: first.Count + 1 runs in the first and 2 in the second.
        // With 4 errands in the slot, that is 7 letters for 5 and 2 runs.
        play.Bag.Add(play.NewStack(Letter, first.Count + 3));
        for (var run = 0; run <= first.Count; run++)
        {
            var errand = Offered();
            Assert.Null(pool.GetTakeQuestPrice(errand.Id));
            // The comparison includes run == first.Count, where the slot's own errands are used up
            // and the offer has to come from elsewhere, though still without a price.
            Assert.Equal(run < first.Count, first.Contains(errand.Id));
            Run(errand, () => pool.TakeQuest(errand.Id));
        }

        for (var run = 0; run < 2; run++)
        {
            var (errand, donuts) = (Offered(), play.Player.Donut.Amount);
            Run(errand, () =>
            {
                play.Game.DialogsManager.ShowFullscreenDialog(new QuestBookDialogContext(pool: pool));
                Assert.Equal(errand, play.Pass(0.5).Window<BattlepassDialog>().QuestBook.SelectedQuest);
                play.Click("trackButton").Pass(0.5).Picture("quest_board_price");
                // The click just asks for the price: the errand is still on the board until the
                // dealer's callback confirms the payment.
                Assert.Single(pool.QuestBoard);
                play.Game.DialogsManager.DonutDealer.ConfirmDialogCallback();
                // Confirming takes the errand off the board and 10 donuts from the player in one
                // go.
                Assert.Equal((0, donuts - 10), (pool.QuestBoard.Count(), play.Player.Donut.Amount));
            });
            play.Game.DialogsManager.CloseAllDialogs();
        }

        // Fills the pool again and uses Single, which throws unless exactly one errand is offered
        // at a time.
        Quest Offered()
        {
            pool.PopulateQuests();
            return pool.QuestBoard.Single();
        }

        void Run(Quest errand, Action take)
        {
            take();
            // Counted after the errand is taken, so the letter that goes is spent on completing or
            // awarding it.
            var letters = play.Bag.StackAmount(Letter);
            errand.SetComplete();
            errand.AwardOnFinish();
            Assert.Equal(letters - 1, play.Bag.StackAmount(Letter));
        }
    }

    [Fact]
    public void AnErrandOfTheNextSeasonIsShownAndSaysWhyItHasToWait()
    {
        // Narrows the slot of the daily board to one errand, so that it is sure to be the one on
        // offer at story level 18.
        const string Design = """{ "quest_pools": { "daily_board_quest_pool": { "slots": { "default": { "quests": ["mur_quest_daily_canvas"] } } } } }""";
        using var play = PlaySession.InMidGame(world => world.SetStoryLevel(18), new() { Design = Design });
        play.StandAt(play.All<QuestBoardBuildingController>().Single()).Press(Key.E).Pass(0.5);
        play.Click(play.All<QuestItem>().First().Owner.Find("quest")!).Pass(0.3).Click("trackButton").Pass(0.3).Picture("quest_board_too_early");
        Assert.True(play.Shows("errand_too_early".ToLocalized()));
        // Refusing must leave the errand on the board as well as inactive; Single throws if it has
        // vanished from there.
        Assert.False(play.Player.QuestPoolCollection.GetBoardPool().QuestBoard.Single(static errand => errand.Id == "mur_quest_daily_canvas").IsActive);
    }

    [Fact]
    public void ASolderedChestYieldsOnlyToItsTool()
    {
        using var play = Safely("home_to_field");
        // Inactive objects are searched too, so the chest is found whether or not it is switched
        // on at this moment.
        var chest = play.Battle.LocationController.Owner.Down<LocationChestController>(inactive: true)
            .First(static one => one.ControllerTag == "locked_chest");
        // A chest near the valley's keeper has to wait until the warning of that one is gone.
        play.StandAt(chest).Pass(6).Press(Key.E).Pass(0.5).Picture("soldered_chest");
        Assert.True(play.Shows("ui_notify_required_tool".ToLocalized("").Trim()));

        play.Bag.Add(play.NewStack("mur_tools_pickaxe_1"));
        // The same key that brought the notice must now start the unlocking, so the tool in the
        // bag is the one thing that has changed.
        play.Press(Key.E).Until(() => play.Character.Actions.Peek() is UnlockLootObjectAction);

        play.Until(() => play.TopWindow is not null, 6).Pass(0.5).Picture("soldered_chest_open");
    }

    /// <summary>
    /// Starts with player and pet inside the pen of the foothill, 3 metres behind its gate, and
    /// leaves over the stile, which the pet has to manage too.
    /// </summary>
    [Fact]
    public void TheCompanionFollowsOverAFence()
    {
        using var play = PlaySession.AtHome(test =>
        {
            test.SetStoryLevel(45);
            test.GiveCompanion("cat_1");
        }).Travel("forest_to_foothill");
        play.Character.Immortal.SetImmortalBehavior(true);
        play.PutAt(play.All<TargetReceiverController>().Single().Transform.Position + 3 * Vector3.UnitZ);
        play.Pass(2);
        var pet = play.Player.Pets.Pets.SpawnedPet!.CharacterModel;

        play.StandAt(play.Nearest<ParkourController>()).Press(Key.E).Pass(4);
        var way = play.Game.PathfindingManager.GetAccessiblePointOnNavMesh(pet.Position, play.Character.Position);
        // Asks whether a way leads from the pet to the player and not how near it is. A pet still
        // shut in would get no closer than the fence, and the point would lie too far off.
        Assert.True(way.IsInRangeXZ(play.Character.Position, 1));
    }

    /// <summary>
    /// Looks through the telescope while its quest is active, and waits for two kinds of machines
    /// to attack, but not before the local one is gone.
    /// </summary>
    [Fact]
    public void TheMachinesThatSawTheTelescopeFlashFindWhoeverWaitsForThem()
    {
        using var play = Safely("home_to_field");
        var telescope = play.All<BehaviourObjectController>().Single(static decor => decor.View.Id == "fixture_telescope");
        play.PutAt(telescope.Transform.Position);
        play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t1_overlook", replaceExisting: true);
        play.Pass(3).StandAt(telescope);
        // Immortality goes off because the attackers are recognised by the hits that land on the
        // player.
        play.Character.Immortal.SetImmortalBehavior(false);
        // Stunned for 600, longer than the waits of the test together, the tripod stays put as one
        // who lives there.
        var local = play.Spawn("mur_avatar_machine_tripod", 8 * Vector3.UnitX);
        local.Afflict("stun", 600);

        // They make no crowd with those who live there.
        play.Press(Key.E).Pass(25);
        Assert.DoesNotContain(
            play.Place.Characters.GetValues(),
            one => one.AvatarId == "mur_avatar_machine_crawler" && one.Position.IsInRangeXZ(play.Character.Position, 12));
        play.Battle.AddLocationObjectToRemoveList(local.Model);

        var attackers = new HashSet<string?>();
        // LastHit holds one hit at a time, so the attackers are gathered over the whole wait.
        // Setting health to 100 at each check keeps the player alive until both kinds have struck.
        play.Until(() =>
        {
            play.Character.Stats.Health.Set(100);
            attackers.Add(play.Character.LastHit.Attacker?.AvatarId);
            return attackers.IsSupersetOf(["mur_avatar_machine_crawler", "mur_avatar_machine_drone"]);
        }, 50);
    }

    /// <summary>
    /// Here the look comes before the quest, which then has to go straight on to its machines step
    /// without a second visit.
    /// </summary>
    [Fact]
    public void WhoeverHasLookedThroughTheTelescopeBeforeIsNotSentThereAgain()
    {
        using var play = Safely("home_to_field");
        var telescope = play.All<BehaviourObjectController>().Single(static decor => decor.View.Id == "fixture_telescope");
        play.Pass(1).StandAt(telescope).Press(Key.E).Pass(14);

        var local = play.Spawn("mur_avatar_machine_tripod", 8 * Vector3.UnitX);
        local.Afflict("stun", 600);
        var quest = play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t1_overlook", replaceExisting: true)!;
        play.Until(() => quest.GetSubject("mur_quest_story_t1_overlook_subject_machines")!.IsActive, 5);

        // Those who come make no crowd with those who live there.
        play.Pass(10);
        // While the local tripod is near, no crawler may come close, even after a long wait; once
        // it is removed, one has to be there within 12.
        Assert.False(HasCome());
        play.Battle.AddLocationObjectToRemoveList(local.Model);
        play.Until(HasCome, 12);

        bool HasCome() => play.Place.Characters.GetValues().Any(one =>
            one.AvatarId == "mur_avatar_machine_crawler" && one.Position.IsInRangeXZ(play.Character.Position, 9));
    }

    /// <summary>
    /// The look through the telescope is either made before the quest exists or left as its last
    /// open step; both ways the quest has to end.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheFirstTasksInTheMeadowEndWithALookForOdo(bool hasLooked)
    {
        using var play = Safely("home_to_field");
        play.Pass(1).StandAt(play.All<BehaviourObjectController>().Single(static decor => decor.View.Id == "fixture_telescope"));
        if (hasLooked)
            play.Press(Key.E).Pass(14);

        var quest = play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t1_nought", replaceExisting: true)!;
        foreach (var step in quest.Subjects.Where(static step => !step.Description.Id.EndsWith("telescope", StringComparison.Ordinal)))
            step.SetComplete();
        // Holds in the early case too: the look from before isn't counted at the moment of adding
        // the quest but later, during the wait below.
        Assert.False(quest.IsComplete);
        if (!hasLooked)
            play.Pass(1).Press(Key.E);
        play.Until(() => quest.IsComplete, 16);
    }

    /// <summary>
    /// The rows give route, use target, quest id without its prefix, step and whether the look
    /// comes first. With the second row, pot_jam is used before mur_quest_story_t1_regulars exists,
    /// and its step ending in jam has to be credited afterwards.
    /// </summary>
    [Theory]
    [InlineData("home_to_field", "pot_jam", "story_t1_regulars", "jam", false)]
    [InlineData("home_to_field", "pot_jam", "story_t1_regulars", "jam", true)]
    [InlineData("forest_to_foothill", "fixture_telescope", "story_t3_mists", "telescope", true)]
    public void ALookIntoThingsCountsAlsoBeforeAnybodyAsks(string way, string thing, string id, string step, bool early)
    {
        using var play = Safely(way);
        play.World.QuestSystem.RemoveQuestWithData("mur_quest_" + id);
        if (early)
            Look();
        var quest = play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_" + id, replaceExisting: true)!;
        if (way != "home_to_field")
            play.HearTalk();
        // Completes the other steps that are active at this point, so that none of them holds up
        // the one under test.
        foreach (var other in quest.Subjects.Where(other => other.IsActive && !other.Description.Id.EndsWith(step, StringComparison.Ordinal)))
            other.SetComplete();
        var look = quest.GetSubject($"mur_quest_{id}_subject_{step}")!;
        if (!early)
        {
            play.Pass(5);
            // Shows that the step doesn't complete by itself, so that its completion after Look
            // means something.
            Assert.False(look.IsComplete);
            Look();
        }

        play.Until(() => look.IsComplete, 12);

        void Look()
        {
            // Waits 14 for either kind of thing, which covers the telescope's cutscene. If a
            // window is open afterwards, Escape closes it, so that it isn't in the way of what
            // follows.
            play.StandAt(play.Battle.LocationController.UseTargets.First(one => one.UseTargetId == thing)).Press(Key.E).Pass(14);
            if (play.TopWindow is not null)
                play.Press(Key.Escape).Pass(1);
        }
    }

    /// <summary>
    /// Reads the gauge before the quest is added. The crate step becoming active shows that the
    /// quest has moved past the gauge without a second reading.
    /// </summary>
    [Fact]
    public void WhoeverHasReadTheRainGaugeBeforeIsNotSentThereAgain()
    {
        using var play = Safely("home_to_field");
        play.StandAt(play.Battle.LocationController.UseTargets.First(static one => one.UseTargetId == "fixture_rain_gauge")).Press(Key.E).Pass(3);

        var quest = play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t1_nought", replaceExisting: true)!;
        play.Until(() => quest.GetSubject("mur_quest_story_t1_nought_subject_crate")!.IsActive, 10);
    }

    /// <summary>
    /// Starts at home at story level 45, travels the given route and makes the character immortal,
    /// so that fights along the way don't end a test. A test about harm has to switch that off
    /// again. The caller owns the session and disposes of it.
    /// </summary>
    private static PlaySession Safely(string route)
    {
        var play = PlaySession.AtHome(world => world.SetStoryLevel(45)).Travel(route);
        play.Character.Immortal.SetImmortalBehavior(true);
        return play;
    }

    /// <summary>Metres of the line that leads the player there.</summary>
    private static float MeasureLine(PlaySession play, Vector3 goal)
    {
        // Sets the goal, lets two frames pass so that the way is worked out, and adds up the
        // distances between neighbouring points: points in a row at 0, 3 and 7 metres give 3 + 4 =
        // 7. With fewer than two points the sum is 0.
        play.BattleUi.TutorialUi.ShowCompas(null, goal);
        var way = play.Frames(2).BattleUi.TutorialUi.Compass.Way;
        return way.Zip(way.Skip(1), Vector3.Distance).Sum();
    }
}
