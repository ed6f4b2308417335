using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Client.Tests.Characters;
using Murvel.Client.Tests.Interface;
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Platform.Input;
using Murvel.Platform.Rendering;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Tests.Places;

/// <summary>What the use key does, and how it ends when something comes between.</summary>
public class UseTests
{
    private const string Tutor = "chest_tutor";

    [Fact]
    public void ATagWithoutABehaviourIsLoggedOnceAndDoesNothing()
    {
        using var play = PlaySession.AtHome();
        var (target, place) = (new TaggedTarget("summoning_stone"), play.Character.Position);

        play.Battle.PlayerController.Interact(target);
        play.Battle.PlayerController.Interact(target);

        Assert.Single(play.Pass(0.5).Log, line => line.Contains("summoning_stone", StringComparison.Ordinal));
        Assert.True(play.Character.Position.IsInRangeXZ(place, 0.01f));
    }

    [Fact]
    public void AChestTakesItsTimeAndAStepStartsItAnew()
    {
        using var play = PlaySession.AtHome();
        var chest = Chest(play, Tutor);

        play.StandAt(chest).Press(Key.E).Until(() => Bars(play) == 1).Pass(0.5).Picture("use_chest").Hold(Key.S, 0.2).Pass(1.5);
        Assert.Equal((false, 0), (chest.IsUnlocked, Bars(play)));

        play.StandAt(chest).Press(Key.E).Until(() => chest.IsUnlocked, 3);
        Assert.Equal(0, Bars(play.Frames(2)));
        var carried = play.Bag.OccupiedCellsCount();
        play.Until(() => play.TopWindow is not null).Pass(0.5).Picture("use_loot").Click("takeAllButton")
            .Until(() => play.TopWindow is null);
        Assert.True(play.Bag.OccupiedCellsCount() > carried);
        Assert.NotSame(chest, play.Frames(2).Targets.UseTarget);
    }

    [Fact]
    public void ACrateBurstsIntoTheBag()
    {
        using var play = PlaySession.AtHome(test => test.Bag.ClearCells());
        play.Travel("home_to_field");
        var crate = play.Battle.Location.LootObjects.GetValues().First(loot => loot.Description.Drop is not null);
        play.Character.Immortal.SetImmortalConversation(true);
        play.PutAt(crate.Position).Pass(1).StandAt(Chest(play, crate.Description.Id));

        play.Press(Key.E).Until(() => play.Character.Inventories.OccupiedCellsCount() > 0, 5).Pass(0.4).Picture("use_crate");
    }

    [Theory]
    [InlineData(Tutor)]
    [InlineData("object_tree_1")]
    public void ATargetThatVanishesInTheMiddleLeavesThePlayerFree(string id)
    {
        using var play = PlaySession.AtHome(test => test.Give("mur_tools_axe_1"));
        IUseTargetController target = id == Tutor ? Chest(play, id) : play.Resource(id);
        play.StandAt(target).Down(Key.E).Pass(0.4);
        var place = play.Character.Position;

        play.Battle.AddLocationObjectToRemoveList(target.GetLocationObject()!);
        play.Frames(2).Up(Key.E).Pass(1.5);

        Assert.NotSame(target, play.Targets.UseTarget);
        Assert.Equal(0, Bars(play));
        Assert.Null(play.TopWindow);
        Assert.Contains([Key.S, Key.W, Key.A, Key.D], way => !play.Hold(way, 0.6).Character.Position.IsInRangeXZ(place, 1));
    }

    [Theory]
    [InlineData(Tutor)]
    [InlineData("object_tree_1")]
    public void AClickOnSomethingGoesThereAndUsesIt(string id)
    {
        using var play = PlaySession.AtHome(test => test.Give("mur_tools_axe_1"));
        IUseTargetController target = id == Tutor ? Chest(play, id) : play.Resource(id);
        play.PutAt(target.GetOrigin().Position + new Vector3(-5, 0, 1)).Pass(1);
        Assert.NotSame(target, play.Targets.UseTarget);

        play.MoveMouse(Seen(play, target)).Pass(0.1).Picture($"click_{id}");
        Assert.Same(target, play.Targets.Pointed);
        play.Click(Seen(play, target)).Until(() => !target.CheckUse() || play.TopWindow is not null, seconds: 20);
    }

    [Fact]
    public void AClickOnAWaystoneGoesThereAndOpensTheMap()
    {
        using var play = PlaySession.InMidGame().Travel("home_to_field");
        var site = play.All<ConstructionBuildingController>().Single(static each => each.UseTargetId?.Contains("field_teleport") == true);
        play.StandAt(site).MoveMouse(Seen(play, site.GetOrigin().Position + Vector3.UnitY)).Pass(0.5);
        Assert.Same(site, play.Targets.Pointed); // Its name, which shows there, isn't in the way.

        play.Press(Key.E).Until(() => play.All<TeleportBuildingController>().Count > 0, seconds: 10).Pass(3);
        var stone = play.All<TeleportBuildingController>().Single().Transform.Position;
        play.PutAt(stone - new Vector3(5, 0, 5)).Pass(1).Click(Seen(play, stone + 2 * Vector3.UnitY)).Until(() => play.TopWindow is NavigationMapDialog, seconds: 10);
    }

    [Theory]
    [InlineData("home_geoblocker", null)]
    [InlineData("field_geoblocker", "home_to_field")]
    public void WhatBarsAnExitIsMeantAndNotTheExitBehindIt(string name, string? way)
    {
        using var play = PlaySession.AtHome();
        if (way is not null)
            play.Travel(way);
        var pin = play.All<CollectionBuildingController>().Single(static each => each.UseTargetId?.Contains("geoblocker") == true);
        var exit = play.Battle.LocationController.Routes.MinBy(each => Vector3.Distance(each.Transform.Position, pin.Transform.Position))!;
        var place = pin.Transform.Position;
        play.PutAt(place + 4 * Vector3.Normalize(place - exit.Transform.Position)).Pass(1).Picture(name);

        var top = pin.Owner.Down<MeshRenderer>().Max(static part => part.Bounds.Max.Y) - 0.5f;
        for (var height = 0.2f; height < top; height += 0.4f)
            Assert.Same(pin, play.MoveMouse(Seen(play, place + height * Vector3.UnitY)).Pass(0.1).Targets.Pointed);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AClickOnTheSignOrTheSignpostOfAnExitLeavesByIt(bool onSignpost)
    {
        using var play = PlaySession.AtHome();
        play.Travel("home_to_field");
        var exit = play.Battle.LocationController.Routes.Single(static each => each.Route!.Id == "field_to_home");
        play.PutAt(exit.Transform.Position - new Vector3(0, 0, 6)).Pass(1).Picture("exit_sign");
        var place = onSignpost
            ? Seen(play, play.All<LocationDecorController>().Where(static each => each.UseTargetId == "prop_signpost")
                .MinBy(each => Vector3.Distance(each.Transform.Position, exit.Transform.Position))!.Transform.Position + 1.6f * Vector3.UnitY)
            : ((Rect)play.All<LocationEntranceHudController>().SelectMany(static sign => sign.Owner.Down<WorldSign>())
                .Single(static sign => sign.HasRoom).Transform).ScreenArea().Center;

        play.MoveMouse(place).Pass(0.2);
        Assert.Same(exit, play.Targets.Pointed);
        play.Click(place).Until(() => play.Game.BattleController is { IsHome: true }, seconds: 20);
    }

    [Fact]
    public void AClickOnTheSignpostOfAClosedExitSaysWhyItIsClosed()
    {
        using var play = PlaySession.AtHome();
        play.Travel("home_to_field");
        var exit = play.Battle.LocationController.Routes.Single(static each => each.Route!.Id == "field_to_forest");
        var signpost = play.All<LocationDecorController>().Where(static each => each.UseTargetId == "prop_signpost")
            .MinBy(each => Vector3.Distance(each.Transform.Position, exit.Transform.Position))!.Transform.Position;
        play.PutAt(signpost + 2 * Vector3.Normalize(signpost - exit.Transform.Position)).Pass(1);

        play.Click(Seen(play, signpost + 1.6f * Vector3.UnitY)).Pass(0.3).Picture("exit_closed");
        Assert.True(play.Shows("route_closed_tier_2".ToLocalized()));
    }

    [Fact]
    public void TheWallComesBeforeTheChestBehindIt()
    {
        using var play = PlaySession.AtHome();
        var quest = play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t1_brotherspod", replaceExisting: true)!;
        play.World.BattlepassSystem.PinnedTask.Pin(quest, quest.GetSubject("mur_quest_story_t1_brotherspod_subject_pod")!);
        var chest = Chest(play, "brotherspod").Transform.Position;

        play.PutAt(chest + new Vector3(0, 0, 5)).Pass(0.5).Steer(-Vector3.UnitZ).Pass(1).Steer(default).Pass(0.3).Picture("pod");

        Assert.IsType<LocationResourceController>(play.Targets.UseTarget, exactMatch: false);
    }

    [Fact]
    public void WhoeverOpensAWindowOnTheWayKeepsIt()
    {
        using var play = PlaySession.AtHome();
        var chest = Chest(play, Tutor);
        play.PutAt(chest.Transform.Position + new Vector3(-5, 0, 1)).Pass(1).Click(Seen(play, chest)).Pass(0.3).Press(Key.Tab).Frames(5);
        var window = play.TopWindow;
        Assert.NotNull(window);
        Assert.Same(window, play.Pass(6).TopWindow);
        Assert.False(chest.IsUnlocked);
    }

    [Fact]
    public void AClickOnAnEnemyStrikesItAndNoOtherNorThePlantBehindIt()
    {
        using var play = PlaySession.AtHome();
        play.InTheOpen();
        var (near, far) = (play.Spawn("mur_avatar_machine_crawler", new Vector3(2, 0, 0)), play.Spawn("mur_avatar_machine_crawler", new Vector3(-5, 0, 2)));
        near.BehaviorTrees?.SetBehaviourEnabled(false);
        far.BehaviorTrees?.SetBehaviourEnabled(false);
        play.Battle.Location.CreateResourceObject(new ResourceObjectSettingsProvider
        {
            World = play.World,
            Location = play.Battle.Location,
            ResourceObjectDescription = play.References.ResourceObjects["mur_resourse_object_fiber_1"],
            Position = far.Model.Position + new Vector3(0.4f, 0, 0.4f),
        });
        play.Pass(0.2).Picture("click_enemy");

        play.Click(Seen(play, far)).Until(() => far.Model.Stats.Health.Percent < 1, seconds: 5);
        var wounded = far.Model.Stats.Health.Percent;
        play.Until(() => far.Model.Stats.Health.Percent < wounded, seconds: 5);

        Assert.Equal(1, near.Model.Stats.Health.Percent);
        Assert.Same(far, play.Targets.EnemyTarget);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.4)]
    [InlineData(0.8)]
    public void WhoeverAsksToCatchAMurvelStopsStrikingIt(double seconds)
    {
        using var play = PlaySession.InMidGame();
        play.InTheOpen();
        var murvel = play.Spawn("mur_avatar_murvel_01_lizard_1", new Vector3(2, 0, 0), level: 60);
        murvel.BehaviorTrees?.SetBehaviourEnabled(false);
        play.Pass(0.2).Click(Seen(play, murvel)).Until(() => murvel.Model.Stats.Health.Percent < 1, seconds: 5).Pass(seconds);

        play.Click(play.Hud.CatchBallButtonController);
        var health = murvel.Model.Stats.Health.Amount;
        play.Until(() => play.Player.Pets.CatchSystem.IsCatchProcessing, 2);
        Assert.Equal(health, murvel.Model.Stats.Health.Amount);
        play.Until(() => !play.Player.Pets.CatchSystem.IsCatchProcessing).Pass(3);
        Assert.True(murvel.Model.Stats.Health.Amount >= health);
    }

    [Fact]
    public void AClickOnTheGroundGoesThereAroundWhatIsInTheWay()
    {
        using var play = PlaySession.AtHome();
        var rock = play.Nearest<LocationResourceController>(static find => find.Container.ColliderBounds is not null).GetOrigin().Position;
        play.PutAt(rock + new Vector3(-2.5f, 0, 0)).Pass(1);
        var goal = play.Game.PathfindingManager.SnapOnNavMesh(rock + new Vector3(2.5f, 0, 0));

        play.Click(Seen(play, goal)).Pass(0.2).Picture("click_ground").Until(() => play.Character.Position.IsInRangeXZ(goal, 0.5f), seconds: 4);
        Assert.Null(play.Pass(0.2).Character.Movement.Direction);
    }

    [Theory]
    [InlineData(Key.Q)]
    [InlineData(Key.Tab)]
    public void AKeyOnTheWayDoesWhatItSays(Key key)
    {
        using var play = PlaySession.AtHome();
        play.InTheOpen();
        play.Click(Seen(play, play.Character.Position + new Vector3(0, 0, 5))).Pass(0.4);
        Assert.NotNull(play.Character.Movement.Direction);

        play.Press(key).Pass(0.3);
        Assert.True(key == Key.Q ? play.Character.States.Auto.Activated : play.TopWindow is not null);
        var stood = play.Character.Position;
        if (key == Key.Tab)
            Assert.True(play.Pass(1).Character.Position.IsInRangeXZ(stood, 0.1f));
    }

    [Fact]
    public void AHeldButtonLeadsThePlayerButNotOntoMarkedGround()
    {
        using var play = PlaySession.AtHome();
        play.InTheOpen();
        var middle = play.Character.Position + new Vector3(0, 0, 5);
        var mark = play.Game.CacheManager.TakeByPath<CircleAreaFieldController>(CircleAreaFieldController.Address, null)!;
        mark.Init(play.Game, selfDestructible: true, middle, Vector3.Zero, duration: 4, radius: 2, angle: 360);
        mark.IsWorthLeaving = true;

        play.MoveMouse(Seen(play, middle)).Pass(0.1).Picture("lead");
        play.Set(MouseButton.Left, down: true);
        for (var turn = 0; turn < 20; turn++)
            play.MoveMouse(Seen(play, middle)).Pass(0.1);
        Assert.InRange(Vector3.Distance(play.Character.Position, middle), 2, 3.5f);
        play.MoveMouse(Seen(play, middle)).Until(() => play.Character.Position.IsInRangeXZ(middle, 1), seconds: 5);
    }

    [Fact]
    public void AButtonThatGoesDownOnATreeAndStaysDownLeadsThePlayerAndFellsNothing()
    {
        using var play = PlaySession.InMidGame();
        var tree = play.Nearest<LocationResourceController>(static find => find.Container.ColliderBounds is not null);
        var foot = tree.GetOrigin().Position;
        play.PutAt(foot + new Vector3(4, 0, 0)).Pass(1).MoveMouse(Seen(play, tree)).Set(MouseButton.Left, down: true).Pass(0.5);

        var goal = Seen(play, foot + new Vector3(9, 0, 0));
        play.MoveMouse(goal).Pass(1).Set(MouseButton.Left, down: false).Pass(2);
        Assert.True(tree.CheckUse());
        Assert.True(play.Character.Position.X > foot.X + 5);
    }

    [Fact]
    public void ASlowClickStillUsesWhatItIsOn()
    {
        using var play = PlaySession.InMidGame();
        var tree = play.Nearest<LocationResourceController>(static find => find.Container.ColliderBounds is not null);
        play.PutAt(tree.GetOrigin().Position + new Vector3(5, 0, 0)).Pass(1).MoveMouse(Seen(play, tree));

        play.Set(MouseButton.Left, down: true).Pass(0.6).Set(MouseButton.Left, down: false).Until(() => !tree.CheckUse(), seconds: 20);
    }

    [Fact]
    public void AClickOnACupboardMeansNobodyWhoStandsUnseenBehindIt()
    {
        using var play = PlaySession.AtHome(static test => test.SetStoryLevel(45)).Travel("field_to_forest");
        var cupboard = play.Battle.LocationController.UseTargets.First(static target => target.UseTargetId == "fixture_cupboard_1");
        var place = cupboard.GetOrigin().Position;
        play.PutAt(place + new Vector3(4, 0, 0)).Pass(2);
        var away = Vector3.Normalize((place - play.BattleUi.MainCamera.Transform.Position) with { Y = 0 });
        var enemy = play.SpawnStill("mur_avatar_murvel_91_metal_bug_1", place + 1.5f * away - play.Character.Position);

        play.Pass(0.5).MoveMouse(Seen(play, enemy)).Pass(0.2).Picture("use_cupboard_before_enemy");
        Assert.Same(cupboard, play.Targets.Pointed);
        enemy.Model.States.Agro.Activate();
        Assert.Same(enemy, play.Pass(0.2).Targets.Pointed);
    }

    [Fact]
    public void AClickOnAHouseMeansNoBenchBehindIt()
    {
        using var play = PlaySession.AtHome().InTheOpen();
        var camera = play.BattleUi.MainCamera.Transform;
        var away = Vector3.Normalize((play.Character.Position - camera.Position) with { Y = 0 });
        var house = Build("mur_building_house_electro_1", play.Character.Position);
        var bench = Build("mur_building_workshop_universalworkbench_1", play.Character.Position + 3.5f * away);
        play.PutAt(bench.Transform.Position + 5 * new Vector3(away.Z, 0, -away.X)).Pass(1).MoveMouse(Seen(play, house.Transform.Position + 2.5f * Vector3.UnitY)).Pass(0.3).Picture("use_house_before_bench");
        Assert.Same(house, play.Targets.Pointed);

        BuildingController Build(string id, Vector3 place)
        {
            play.Battle.Location.BuilderWriter.SetBuilding(play.CellAt(place.X, place.Z), 0, play.References.Buildings[id]);
            return play.Frames(2).Nearest<BuildingController>(one => one.Model?.Description.Id == id);
        }
    }

    [Fact]
    public void AClickThatMissesAnEnemyLeadsNobodyNearer()
    {
        using var play = PlaySession.AtHome();
        play.InTheOpen();
        var enemy = play.SpawnStill(HudMoves.Tripod, new Vector3(0, 0, 5)).Model;
        enemy.States.Agro.Activate();
        var stood = play.Pass(0.5).Character.Position;

        play.Click(Seen(play, enemy.Position + new Vector3(-2.5f, 0, 0))).Pass(1);
        Assert.True(play.Character.Position.IsInRangeXZ(stood, 0.1f));
        play.Click(Seen(play, stood + new Vector3(-3, 0, 0))).Until(() => !play.Character.Position.IsInRangeXZ(stood, 1), seconds: 2);
    }

    [Fact]
    public void AClickThatMissesAnEnemyDoesntEndTheFight()
    {
        using var play = PlaySession.AtHome();
        play.InTheOpen();
        var (enemy, blows) = (play.SpawnStill(HudMoves.Tripod, new Vector3(0, 0, 5), level: 20), 0);
        enemy.Model.States.Agro.Activate();
        enemy.Model.OnHit += _ => blows++;

        play.Pass(0.5).Click(Seen(play, enemy)).Pass(0.2).Click(Seen(play, enemy.Model.Position + new Vector3(-2.2f, 0, 0))).Until(() => blows > 1, seconds: 6);
    }

    [Fact]
    public void WhatLiesAheadComesBeforeWhatLiesBehind()
    {
        using var play = PlaySession.AtHome();
        play.InTheOpen();
        var middle = play.Character.Position;
        Vector3[] places = [middle - 1.4f * Vector3.UnitX, middle + 1.4f * Vector3.UnitX];
        var finds = places.Select(place => play.Battle.Location.CreateResourceObject(new ResourceObjectSettingsProvider
        {
            World = play.World,
            Location = play.Battle.Location,
            ResourceObjectDescription = play.References.ResourceObjects["mur_resourse_object_stone_1"],
            Position = place,
        })).ToList();

        foreach (var ahead in finds)
        {
            play.Character.SetDirectionTo(ahead!.Position);
            Assert.Same(ahead, play.Frames(3).Targets.UseTarget?.GetLocationObject());
        }
    }

    [Fact]
    public void WhoeverFacesABenchDoesNotMeanThePebbleBehindThem()
    {
        using var play = PlaySession.InMidGame();
        var bench = play.Nearest<BuildingController>(static building => building.ControllerTag == "workbench");
        var here = play.StandAt(bench).Character.Position;
        var away = Vector3.Normalize((here - bench.Transform.Position) with { Y = 0 });
        var pebble = play.Battle.Location.CreateResourceObject(new ResourceObjectSettingsProvider
        {
            World = play.World,
            Location = play.Battle.Location,
            ResourceObjectDescription = play.References.ResourceObjects["mur_resourse_object_fiber_1"],
            Position = here + away,
        })!;

        play.Character.SetDirectionTo(here - away);
        Assert.Same(bench, play.Frames(3).Targets.UseTarget);
        play.Character.SetDirectionTo(here + away);
        Assert.Same(pebble, play.Frames(3).Targets.UseTarget?.GetLocationObject());
    }

    [Fact]
    public void WhoeverWalksUpToAChestDoesNotMeanTheGrassBesideTheWay()
    {
        using var play = PlaySession.AtHome();
        var chest = Chest(play, Tutor);
        var here = play.PutAt(chest.GetOrigin().Position + new Vector3(0, 0, 2.4f)).Frames().Character.Position;
        var grass = play.Battle.Location.CreateResourceObject(new ResourceObjectSettingsProvider
        {
            World = play.World,
            Location = play.Battle.Location,
            ResourceObjectDescription = play.References.ResourceObjects["mur_resourse_object_fiber_1"],
            Position = here + new Vector3(1.2f, 0, 0),
        })!;

        play.Character.SetDirectionTo(chest.GetOrigin().Position);
        Assert.Same(chest, play.Frames(3).Targets.UseTarget);
        play.Character.SetDirectionTo(here + new Vector3(0.64f, 0, -0.77f));
        Assert.Same(chest, play.Frames(3).Targets.UseTarget);
        play.Character.SetDirectionTo(grass.Position);
        Assert.Same(grass, play.Frames(3).Targets.UseTarget?.GetLocationObject());
    }

    [Fact]
    public void WhoeverWalksUpToTheChestOfTheirTaskDoesNotMeanTheWorkbenchBesideTheWay()
    {
        using var play = PlaySession.AtHome();
        var quest = play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t1_bombparts", replaceExisting: true)!;
        var chest = Chest(play, "mur_loot_object_chest_bombparts_1");
        var beside = chest.GetOrigin().Position + new Vector3(2, 0, -8);
        play.Battle.Location.BuilderWriter.SetBuilding(
            play.CellAt(beside.X, beside.Z), 0, play.References.Buildings["mur_building_workshop_universalworkbench_1"]);
        var bench = play.Frames(2).All<WorkbenchBuildingController>().Single();
        play.PutAt(bench.GetOrigin().Position + new Vector3(-1.9f, 0, 1));
        play.World.BattlepassSystem.PinnedTask.Pin(quest, quest.GetSubject("mur_quest_story_t1_bombparts_subject_chest_1")!);
        play.Pass(1);

        play.Character.SetDirectionTo(chest.GetOrigin().Position);
        Assert.Same(chest, play.Frames(3).Targets.UseTarget);
        play.Character.SetDirectionTo(bench.GetOrigin().Position);
        Assert.Same(bench, play.Frames(3).Targets.UseTarget);
    }

    [Fact]
    public void TheKeyHeldToGatherOpensNothingWhenAllIsGathered()
    {
        using var play = PlaySession.InMidGame();
        var bench = play.Nearest<BuildingController>(static building => building.ControllerTag == "workbench");
        var twig = play.StandAt(bench).Battle.Location.CreateResourceObject(new ResourceObjectSettingsProvider
        {
            World = play.World,
            Location = play.Battle.Location,
            ResourceObjectDescription = play.References.ResourceObjects["mur_resourse_object_fiber_1"],
            Position = play.Character.Position,
        })!;
        Assert.Same(twig, play.Frames(3).Targets.UseTarget?.GetLocationObject());

        play.Down(Key.E).Until(() => twig.Amount <= 0, 10).Pass(2);
        Assert.Null(play.TopWindow);

        // Nor does a press that comes before anybody can have seen what the key does now.
        play.Up(Key.E).Frames(2).Press(Key.E).Pass(1);
        Assert.Null(play.TopWindow);

        play.StandAt(bench).Press(Key.E).Until(() => play.TopWindow is not null, 3);
    }

    [Fact]
    public void AFullBagTakesNothing()
    {
        using var play = PlaySession.AtHome(test =>
        {
            while (test.Bag.EmptyCellsCount() > 0)
                test.Give("mur_tools_pickaxe_1");
        });
        var bush = play.Resource("object_fiber_1");

        play.StandAt(bush).Hold(Key.E, 1.5);

        Assert.True(play.Shows("ui_notify_inventory_is_full_pockets".ToLocalized()));
        Assert.True(bush.CheckUse());
    }

    [Fact]
    public void TheStorysFirstTalkIsStartedAndFinishedByKeys()
    {
        using var play = new PlaySession(new() { Tutorial = true });
        var conversations = play.Pass(2).Picture("use_tutorial").BattleUi.ConversationController;
        var fairly = play.All<GameCharacterController>().Single(body => body.Model.AvatarId.Contains("fairly"));

        if (!conversations.IsActive)
            play.StandAt(fairly).Press(Key.E).Until(() => conversations.IsActive);
        var first = play.Pass(2).Picture("use_talk").BattleUi.ConversationController.Current;
        for (var line = 0; line < 40 && conversations.Current == first; line++)
            play.Press(Key.Enter).Pass(0.7);

        Assert.NotSame(first, conversations.Current);
        Assert.NotSame(first, play.World.Conversations.GetAvailableForAvatarView(fairly.AvatarView, play.Player));
    }

    [Fact]
    public void WhoClicksWhatIsFencedInIsToldSo()
    {
        using var play = PlaySession.AtHome();
        var chest = Chest(play, "mur_loot_object_chest_brotherspod_1");
        play.PutAt(chest.Transform.Position + new Vector3(6, 0, 0)).Pass(1).Click(Seen(play, chest)).Pass(0.3);
        Assert.True(play.Shows("ui_notify_no_way".ToLocalized()));
    }

    [Fact]
    public void ABrokenWeaponIsReportedAndTheFistsGoOn()
    {
        using var play = PlaySession.AtHome(test => test.Wear(Bodies.Sword));
        var sword = play.Character.Equip.GetAllStacks().OfType<DurabilityInventoryStack>()
            .Single(stack => stack.GetDescription().Id == Bodies.Sword);
        sword.ChangeDurability(1 - sword.Durability);
        var victim = play.Spawn("mur_avatar_machine_crawler", new Vector3(1.5f, 0, 0), level: 30);
        victim.BehaviorTrees?.SetBehaviourEnabled(false);

        play.Down(Key.F).Until(() => sword.IsBroken).Pass(0.5).Picture("use_broken");
        Assert.NotEmpty(play.All<NotifyHudItemController>());

        var blows = 0;
        victim.Model.OnHit += _ => blows++;
        play.Up(Key.F).HoldUntil(Key.F, () => blows > 0, 5);
    }

    private static LocationChestController Chest(PlaySession play, string partOfId) =>
        play.Nearest<LocationChestController>(chest => chest.LootModel.Description.Id.Contains(partOfId, StringComparison.Ordinal));

    private static int Bars(PlaySession play) => play.All<LootChestProgressBarController>().Count(bar => bar.IsPlaying);

    private sealed record TaggedTarget(string ControllerTag) : IUseTargetController
    {
        public string? UseTargetId => null;
        public EntryPointContainer? EntryPointContainer => null;

        public bool CheckUse() => true;
    }

    private static Vector2 Seen(PlaySession play, IUseTargetController target) => Seen(play, target.GetOrigin().Position + new Vector3(0, 0.4f, 0));

    private static Vector2 Seen(PlaySession play, Vector3 place) =>
        play.Battle.BattleUiController.Container.MainCamera.WorldToScreen(place).AsVector2();
}
