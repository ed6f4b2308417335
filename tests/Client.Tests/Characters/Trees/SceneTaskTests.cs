/*
 * Runs scripted behaviour trees on Odo, a character spawned beside the player in a play session,
 * and checks what they do to the scene, the interface and the saved states. Most tests wrap their
 * tasks in a sequence that first stores Odo and the player in variables, because the later tasks
 * refer to them by name. Game time moves only when a test calls `Pass`, so stepping a tree and
 * letting the scene catch up are separate acts. A long list of scripts shares one session, while
 * the remaining tests look closely at a single effect.
 */
using Murvel.Client.Characters;
using Murvel.Client.Places;
using Murvel.Client.Tests.Interface;
using Murvel.Platform.Behaviors;
using Murvel.Shared.Extensions;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Tests.Characters;

/// <summary>Tasks that the game's own trees don't use yet, in a running scene.</summary>
public sealed class SceneTaskTests
{
    /// <summary>
    /// Declared for nearly all trees here, so a script can use these names without declaring
    /// anything. A name that a new script needs has to be added to this list.
    /// </summary>
    private const string Variables =
        "<Character name='me'/><Character name='player'/><Character name='other'/><Building name='building'/><LootObject name='chest'/>" +
        "<ResourceObject name='resource'/><SessionState name='state'/><UseTarget name='target'/><Vector3 name='point'/><Int name='n'/>";

    /// <summary>
    /// Counts in n, which is 0 in a fresh tree. Put inside a filter, it shows how many objects the
    /// filter let through.
    /// </summary>
    private const string Count = "<IntOperator integer1='$n' integer2='1' storeResult='$n'/>";

    /// <summary>Each must succeed. The tree runs on Odo, who stands three metres east of the player and looks north.</summary>
    private static readonly string[] Scripts =
    [
        $"<EnumerateLocationCharactersFilter rangeSubject='$me' range='4' checkAvatars='true' avatars='player'>{Count}" +
        "</EnumerateLocationCharactersFilter><IntComparison operation='EqualTo' integer1='$n' integer2='1'/>",

        // However high above them it looks from.
        "<GetCharacterPositionRelative owner='$me' offsetRelativeDirection='0 50 0' storeResult='$point'/>" +
        $"<EnumerateLocationCharactersFilter rangeSubjectPosition='$point' range='4' checkAvatars='true' avatars='player'>{Count}" +
        "</EnumerateLocationCharactersFilter><IntComparison operation='EqualTo' integer1='$n' integer2='1'/>",

        "<GetClosestCharacterFilter rangeSubject='$me' ignoreSelf='true' maxRange='5' storeResult='$other'/>" +
        "<IsSameCharacters character1='$other' character2='$player'/><Inverter><GetClosestEnemy allAvatars='true'/></Inverter>",

        "<CharacterLookTo owner='$me' target='$player'/><IsCharacterInSight character='$player' radius='4' angle='20'/>" +
        "<CharacterLookAt owner='$me' point='99 0 0'/>" +
        "<Inverter><IsCharacterInSight character='$player' radius='4' angle='170'/></Inverter>",

        "<GetCharacterPositionRelative owner='$me' offsetRelativeDirection='0 0 2' storeResult='$point'/>" +
        "<CreateAvatar avatarId='mur_avatar_machine_drone' behaviourId='null' position='$point' storeResult='$other'/>" +
        "<HitCharacter target='$other' attacker='$player' weaponId='fist'/><GetLastHitCharacter owner='$other'/>" +
        "<Knockdown target='$other' time='0.5'/><CharacterKill owner='$other'/><Inverter><IsCharacterLive owner='$other'/></Inverter>" +
        "<CharacterLeaveLocation owner='$other'/><IsCharacterNull character='$other'/>",

        "<GetCharacterPositionRelative owner='$me' offsetRelativeDirection='2 0 0' storeResult='$point'/>" +
        "<CreateLootObject lootObjectId='mur_loot_object_crate_1' position='$point'/>" +
        "<GetRandomNearestLoot owner='$me' maxDistance='3' storeResult='$chest'/><GetLootSceneObject owner='$chest'/>" +
        "<SetLootGameSealed lootObject='$chest' enable='true'/><IsLootObjectSealed lootObject='$chest'/>" +
        "<RemoveLootObject lootObject='$chest'/><Inverter><GetRandomNearestLoot owner='$me' maxDistance='3'/></Inverter>",

        "<GetRandomNearestResource owner='$me' maxDistance='30' selectionCount='3' storeResult='$resource'/>" +
        "<GetResourceObjectPosition owner='$resource' storeResult='$point'/>" +
        "<MoveToPointOfInterest owner='$player' pointOfInterest='$point' indent='2.5'/>",

        "<FindBuilding checkRange='true' range='6' storeResult='$building'/><Inverter><IsBuildingBroken building='$building'/></Inverter>",

        "<SetInt intValue='3' storeResult='$n'/><Inverter><BuildingGetWorkersCount building='$building' storeResult='$n'/></Inverter>" +
        "<IntComparison operation='EqualTo' integer1='$n' integer2='0'/>",

        "<SelectScenarioState scenarioId='test' storeResult='$state'/><SetIntVariable source='$state' variable='$n' value='7'/>" +
        "<SetInt storeResult='$n'/><SelectScenarioState scenarioId='test' readAllValues='true'/>" +
        "<IntComparison operation='EqualTo' integer1='$n' integer2='7'/>",

        $"<EnumerateLocationUseTargetsFilter checkType='true' type='LocationEntrance' storeResult='$target'>{Count}" +
        "</EnumerateLocationUseTargetsFilter><GetLocationEntranceSceneObject owner='$target'/>" +
        "<ProgressBar useTarget='$target' duration='0.5'/>",

        "<RequestNpc avatarContainerId='mur_spawn_boss_1' targetPosition='40 0 -40' storeResult='$other'/>" +
        "<IsCharacterLive owner='$other'/>" +
        "<RequestNpc avatarContainerId='mur_spawn_boss_1' operation='Despawn'/><Delay/>" +
        "<Inverter><IsCharacterLive owner='$other'/></Inverter>",

        "<TutorialHighlightUiWithAutoTurnOff enable='true' tutorialUiId='ui_use_button' localizationId='ui_hud_use'/>" +
        "<TutorialShowCompas enable='true' characterTarget='$me'/><TutorialShowCompas/><IsCurrentDialog/>" +
        "<UiShowFollowMarker enable='true' owner='$me'/><UiShowFollowMarker/><ShowAttackRadius position='$point' period='1' radius='2'/>",

        "<SetTrailmark trailmarkId='a' decorObjectId='trailmark' enable='true' startPosition='10 0 -16' targetPosition='16 0 -16'/>" +
        "<Delay seconds='0.5'/><SetTrailmark trailmarkId='a'/><Inverter><TutorialIsUseButtonActive/></Inverter>",

        "<CharacterTeleport owner='$me' position='14 9 -16' useCinematicMode='true' cinematicMode='true'/>" +
        "<IsCharacterIsCinematic owner='$me' enabled='true'/><CharacterTeleport owner='$me' position='13 0 -16' useCinematicMode='true'/>" +
        "<IsCharacterIsCinematic owner='$me' enabled='false'/>",

        "<MurvelTransformOn abilityId='earth_form'/><Delay seconds='1.5'/><MurvelTransformOff/><Delay seconds='1.5'/>",
    ];

    [Fact]
    public void AHighlightThatTurnsItselfOffTakesItsBubbleAlong()
    {
        using var play = PlaySession.AtHome().InTheOpen();
        var tree = play.Spawn("mur_npc_odo", new(3, 0, 0)).Owner.Run(
            Variables, "<TutorialHighlightUiWithAutoTurnOff enable='true' tutorialUiId='ui_use_button' localizationId='ui_hud_use'/>");

        // One step has to be enough: no time passes before the checks, so the highlight must
        // finish and hide its bubble within this step.
        tree.Step();

        Assert.Equal(BehaviorStatus.Success, tree.ExecutionStatus);
        // The bubble must still be found, but inactive: it is hidden rather than removed.
        Assert.False(play.Battle.BattleUiController.TutorialUiController.GetFollowText("ui_use_button")!.Owner.ActiveSelf);
    }

    [Fact]
    public void AnAttackIsMarkedOnTheGroundEvenIfItsPlaceLiesBelow()
    {
        using var play = PlaySession.AtHome().InTheOpen();
        var odo = play.Spawn("mur_npc_odo", new(3, 0, 0));
        odo.BehaviorTrees!.RemoveIntegration();

        // The offset puts the point one metre below Odo's feet and two ahead of him. A circle of
        // radius 0 leaves chance no room, so the third task only snaps the point to the navigation
        // mesh.
        odo.Owner.Run(
            Variables,
            "<Sequence><GetSelfCharacter storeResult='$me'/><GetCharacterPositionRelative owner='$me' offsetRelativeDirection='0 -1 2' storeResult='$point'/>" +
            "<GetRandomPositionInsideCircle origin='$point' radius='0' snapToNavMesh='true' storeResult='$point'/>" +
            "<ShowAttackRadius position='$point' period='2' radius='2'/></Sequence>").Step();

        var mark = play.All<CircleAreaFieldController>().Single().Transform.Position;
        // The height is compared with the terrain right under the mark, so the test holds on
        // uneven ground too.
        Assert.Equal(play.Battle.LocationController.LocationTerrain.SampleTerrain1(mark), mark.Y, 0.1f);
    }

    [Fact]
    public void AScriptWithoutASpeakerDoesNotSpeakForOthers()
    {
        using var play = PlaySession.AtHome().InTheOpen();
        // Somebody does have something to say to the player. Without this check, the failure below
        // could simply mean that no conversation was available.
        Assert.NotNull(play.World.Conversations.GetAvailableForAvatarView(null, play.Player));

        var odo = play.Spawn("mur_npc_odo", new(3, 0, 0)).Owner;

        // Neither a speaker nor a conversation is named, so the task must fail rather than pick
        // one that belongs to somebody else. With an id, as in the next line, it needs no speaker.
        Assert.Equal(BehaviorStatus.Failure, odo.Run("", "<StartConversation/>").Step());
        Assert.Equal(BehaviorStatus.Success, odo.Run("", "<StartConversation conversationId='hello_trader'/>").Step());
    }

    [Fact]
    public void APetOfAScriptIsReportedAsGained()
    {
        using var play = PlaySession.AtHome().InTheOpen();
        List<string> sources = [];
        // Other events pass through this channel too, so the source is looked up only for a gain.
        // Comparing the whole list afterwards also catches a gain that is reported twice.
        play.Game.AnalyticsManager.Channel.EventSent += (name, fields) =>
            sources.AddRange(name == "murvel_gained" ? [fields["source"]] : []);

        play.Spawn("mur_npc_odo", new(3, 0, 0)).Owner.Run("", "<TutorialAddPetPreset petPresetId='preset_murvel_cat_1'/>").Step();

        Assert.Equal(["initial"], sources);
    }

    /// <summary>
    /// The second case is the control: without the bidding the same kill leaves something to
    /// search, so the first case can't pass merely because the machine never had any loot.
    /// </summary>
    [Theory]
    [InlineData("<CharacterSetLootDroppingSuppression owner='$other'/>", false)]
    [InlineData("", true)]
    public void OnlyWhatAScriptBidsLeavesNoLoot(string bidding, bool hasLoot)
    {
        using var play = PlaySession.AtHome(options: new() { Design = HudMoves.SearchedCrawlers }).InTheOpen();
        // From Odo the crawler is about 1.8 metres away, well within the 9 that the script
        // searches. The avatar filter keeps the player, who is also in range, from being chosen
        // and killed.
        var machine = play.SpawnStill(HudMoves.Crawler, new(1.5f, 0, -1));
        var odo = play.Spawn("mur_npc_odo", new(3, 0, 0));
        odo.BehaviorTrees!.RemoveIntegration();

        // The bidding goes between finding the machine and killing it: it needs `$other` to be
        // set, and it has to be in force when the machine dies.
        odo.Owner.Run(
            Variables,
            "<Sequence><GetSelfCharacter storeResult='$me'/><GetClosestCharacterFilter rangeSubject='$me' ignoreSelf='true' maxRange='9' " +
            $"checkAvatars='true' avatars='{HudMoves.Crawler}' storeResult='$other'/>{bidding}<CharacterKill owner='$other'/></Sequence>").Step();

        // Checked first, because a machine that is still alive might have nothing to search
        // either, and the case without loot would then prove nothing.
        Assert.True(machine.Model.IsDead);
        play.Pass(3);
        Assert.Equal(hasLoot, machine.CheckUse());
    }

    [Fact]
    public void ScriptsOfManyKindsRunThrough()
    {
        // The scripts share this session and run in the order of the list. What one leaves behind,
        // such as a moved player or a saved scenario state, is there for the next, so mind the
        // order when adding one.
        using var play = PlaySession.AtHome().InTheOpen();
        foreach (var script in Scripts)
        {
            // A new Odo and a new tree for each script mean fresh variables and the same distance
            // from the player, wherever an earlier script has moved them.
            var odo = play.Spawn("mur_npc_odo", new(3, 0, 0));
            odo.BehaviorTrees!.RemoveIntegration();
            var tree = odo.Owner.Run(
                Variables,
                $"<Sequence><GetSelfCharacter storeResult='$me'/><GetPlayerCharacter storeResult='$player'/>{script}</Sequence>");
            // The tree is stepped before time passes, so a script that needs no waiting ends in
            // the first round. The others get at most 100 rounds of 0.2 seconds, 20 seconds in
            // all, and one still running after that fails the check below.
            for (var tick = 0; tick < 100 && tree.Step() == BehaviorStatus.Running; tick++)
                play.Pass(0.2);
            Assert.True(tree.ExecutionStatus == BehaviorStatus.Success, $"{tree.ExecutionStatus}: {script}");
            // Otherwise the next script's search for the closest character could find this Odo
            // instead of the player.
            play.Battle.Location.RemoveLocationObject(odo.Model);
        }
    }

    /// <param name="isAborted">Then it goes through with what it has begun.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AChaserTakesTheStileAfterItsTarget(bool isAborted)
    {
        using var play = PlaySession.AtHome(world => world.SetStoryLevel(45)).Travel("forest_to_foothill");
        var route = play.Nearest<ParkourController>().Route;
        // The player waits at the far end of the stile, so the chaser has to cross it to reach
        // them.
        play.PutAt(route.End).Pass(1).Character.Immortal.SetImmortalBehavior(true);
        // `Spawn` takes an offset from the player, so subtracting the player's position puts Odo
        // exactly at the start of the route.
        var odo = play.Spawn("mur_npc_odo", route.Start - play.Character.Position);
        odo.BehaviorTrees!.RemoveIntegration();
        var tree = odo.Owner.Run(
            Variables,
            "<Sequence><GetSelfCharacter storeResult='$me'/><GetPlayerCharacter storeResult='$player'/>" +
            "<EnumerateLocationUseTargetsFilter checkType='true' type='Parkour' storeResult='$target'>" +
            "<CharacterChaseParkour owner='$me' target='$player' useTarget='$target'/></EnumerateLocationUseTargetsFilter></Sequence>");

        // When aborted, the tree gets exactly one step, because the last condition is looked at
        // only after stepping, and no time passes in the loop. Otherwise it has up to 50 rounds of
        // 0.2 seconds, 10 seconds in all.
        for (var tick = 0; tick < 50 && tree.Step() == BehaviorStatus.Running && !isAborted; tick++)
            play.Pass(0.2);
        if (isAborted)
        {
            // The tree is switched off after its single step, yet the crossing it began must still
            // be completed in the same 10 seconds that the other case gets.
            tree.DisableBehavior();
            play.Pass(10);
        }

        // Height is left out of the comparison, and a metre of slack is allowed.
        Assert.True(odo.Model.Position.IsInRangeXZ(route.End, 1), $"{tree.ExecutionStatus} at {odo.Model.Position}");
    }

    [Fact]
    public void AQuestWithABehaviourRunsItsTreeOnceForTheLifeOfTheScene()
    {
        // The tree leaves its traces in the scenario state: the id of the quest it runs for, and a
        // counter that goes up by one per run. The test reads both from there, as it has no hold
        // on the tree itself.
        var tree = TestTrees.Compile(
            "<SessionState name='state'/><Int name='runs'/><String name='quest'/>",
            "<Sequence><SelectScenarioState scenarioId='test' storeResult='$state'/><GetScenarioQuestId storeResult='$quest'/>" +
            "<SaveStringVariable source='$state' variable='$quest'/>" +
            "<IntVariableOperator source='$state' variable='$runs' integer2='1'/></Sequence>");
        var questId = TestContent.References.QuestDescriptions.Keys.First();
        // Three entries link up: the quest names a behaviour, the behaviour names a tree, and the
        // tree is the one compiled above. In this string, single braces are plain JSON and double
        // ones insert a value.
        var design = $$"""
            {
              "behavior_designer_trees": { "test": {{JSONUtil.ToJsonText(tree, minify: true)}} },
              "behaviours": { "test": { "type": "behavior_designer", "trees": { "test": {} } } },
              "quests": { "{{questId}}": { "behaviour_id": "test" } }
            }
            """;
        using var play = PlaySession.AtHome(options: new() { Design = design });
        play.World.QuestSystem.TryCreateAndAddQuest(questId, replaceExisting: true);
        // The quest is replaced by a second copy in the same scene, and the tree must still run
        // only once.
        play.World.QuestSystem.TryCreateAndAddQuest(questId, replaceExisting: true);
        var state = play.Pass(1).World.BehaviourScenarioStates.GetOrCreateState("test");
        Assert.Equal((questId, 1), (state.String["quest"], state.Int["runs"]));

        // A new scene starts the tree again, which makes 2. The state fetched before the journey
        // shows it, so that object outlives the scene.
        play.Travel("home_to_field").Pass(1);
        Assert.Equal(2, state.Int["runs"]);
    }
}
