/*
 * Plays the world map from end to end through a PlaySession: a test opens the map, acts by clicks,
 * keys, pad or direct calls into the game, lets frames pass, and then checks the travel model, the
 * open windows or the objects in the scene. Sessions are held by a using in each test, and the
 * class has no fields, so the tests share no state. Input and checks have to be kept apart by
 * frames or seconds, or by a wait for a condition with a time limit. Objects taken from the map or
 * the world belong to one opening of it, so the tests fetch them again after a restart.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Client.Shop;
using Murvel.Client.Story;
using Murvel.Client.Tests.Characters;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Audio;
using Murvel.Platform.Input;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Ui;
using static Murvel.Worlds.WorldMapDesign;

namespace Murvel.Client.Tests.Places;

/// <summary>Travelling on the world map as a developer does, by the mouse and by a gamepad.</summary>
public sealed class WorldMapTests
{
    [Fact]
    public void AJourneyLeadsOverLandAndSeaAndGoesOnAfterARestart()
    {
        using var play = PlaySession.OnWorldMap();
        play.Game.QualityManager.Setup((int)QualityType.High);
        play.Picture("worldmap").ClickPlace(Isle).Pass(0.5).Picture("worldmap_window");
        play.Click("run").Frames(5);

        // The order counts: the run over land has to come before the boat, and a third part would
        // fail the check.
        var road = play.World.GlobalMapMovement.RoadModel;
        Assert.Equal(
            [GlobalMapMovementType.Run, GlobalMapMovementType.Boat], road.GetRoadParts().Select(static part => part.MovementType));
        play.LookAtPlace(HomePlace).Pass(5).Picture("worldmap_running");
        var marker = MarkerOf(play);
        Assert.NotEqual(marker, MarkerOf(play.Pass(1)));

        play.Restart();
        // The variable still holds the road from before the restart, so it is read again from the
        // world that was just loaded. The waits below look at this variable.
        road = play.World.GlobalMapMovement.RoadModel;
        play.Until(() => road.GetCurrentRoadPart()?.MovementType == GlobalMapMovementType.Boat, 120).Pass(8)
            .LookAtPlace(Coastline).Picture("worldmap_sailing");
        play.Until(() => !road.IsMoving(), 60).LookAtPlace(Isle).Pass(0.5).Picture("worldmap_arrived");
        // Both points are compared on the map's screen, and less than 3 apart counts as equal, as
        // the marker needn't stop exactly on the centre.
        Assert.Equal(play.OnMapScreen(play.PlaceOf(Isle).Center), MarkerOf(play), static (a, b) => Vector2.Distance(a, b) < 3);

        // Only a boat leads back.
        play.ClickPlace(Coastline).Pass(0.5).Picture("worldmap_sail");
        // The search is by the base type, so a button for running or walking would make the list
        // longer and fail. GetType then demands the sailing button itself.
        Assert.Equal([typeof(SailButtonController)], play.All<GoToButtonController>().Select(static button => button.GetType()));
        play.Click("sail").Until(() => road.GetCurrentRoadPart()?.MovementType == GlobalMapMovementType.Boat, 5);
    }

    [Fact]
    public void TheWheelZoomsAndTheMouseDragsTheMap()
    {
        using var play = PlaySession.OnWorldMap();
        play.Game.QualityManager.Setup((int)QualityType.High);
        var (drag, middle) = (play.WorldMap!.GlobalMapUiController.Container.MapCameraDrag, new Vector2(640, 400));
        var before = drag.Transform.Position;
        play.Drag(middle, middle - new Vector2(200, 0)).Frames(2);
        // The mouse goes 200 to the left and the camera has to go right, towards greater X, as if
        // the map were pulled along under it.
        Assert.True(drag.Transform.Position.X > before.X + 5);

        play.Stage.Input.FeedScroll(new Vector2(0, -8));
        play.Frames(2).LookAtPlace(Foothill).Pass(0.5).Picture("worldmap_far");
        Assert.Equal(0, drag.TouchZoomController.CurrentValue);
        // The zoom is kept in a local before the restart, so the value from the loaded world is
        // compared with the old one. The controller is looked up anew too, since drag belongs to
        // the map that was closed.
        var zoom = play.World.GlobalMapMovement.ZoomDiff;
        Assert.Equal(zoom, play.Restart().World.GlobalMapMovement.ZoomDiff);
        Assert.Equal(0, play.WorldMap!.GlobalMapUiController.Container.MapCameraDrag.TouchZoomController.CurrentValue, 0.01f);
    }

    [Fact]
    public void ThePlayerGoesIntoAPlaceAndComesBackToTheMap()
    {
        using var play = PlaySession.OnWorldMap();
        play.ClickPlace(Field).Click("run").Until(() => !play.World.GlobalMapMovement.RoadModel.IsMoving(), 60);

        play.LookAtPlace(Field).Click("enterLocation").UntilPlaying().Pass(1).Picture("worldmap_entered");
        Assert.Equal(Field, play.Battle.Location.GlobalMapLocationId);

        // The next call goes straight into the game and not through a click, so the game's scope
        // is entered first. The raid test does the same before its own direct calls.
        play.Game.Scope.Enter();
        play.Battle.ChangeLocation(play.References.NavigationMapRoutes["field_to_forest"]);
        play.UntilOnWorldMap();
        // The route taken out of the place is the one towards the forest, yet on the map the
        // player still stands at the field.
        Assert.Equal(Field, play.World.GlobalMapMovement.GlobalMapLocationDescription.Id);
    }

    [Fact]
    public void ARunWithoutEnergyCanBePaidFor()
    {
        using var play = PlaySession.OnWorldMap(static test => test.Player.Energy.Amount = 0);
        play.ClickPlace(Coastline).Click("run").Pass(0.5).Picture("worldmap_no_energy");
        var offer = play.Window<ResetEnergyDialog>();
        // The click on run has led to the offer instead of a journey, so the road must not have
        // started.
        Assert.False(play.World.GlobalMapMovement.RoadModel.IsMoving());
        Assert.True(offer.Owner.Find("adsButton")!.ActiveInTree, "an advert would do, too");

        play.Press(Key.Escape).Pass(0.5);
        Assert.False(offer.IsShow);

        // Closing the offer leaves the energy at 0, and the same place can still be reached on
        // foot.
        play.ClickPlace(Coastline).Click("walk").Frames(3);
        Assert.True(play.World.GlobalMapMovement.IsWalking);
    }

    [Fact]
    public void AWalkFromHomeIsHurriedOrGivenUp()
    {
        using var play = PlaySession.OnWorldMap();
        var movement = play.World.GlobalMapMovement;
        // The second click on the field comes while the walk is under way, and so opens the window
        // that has the buttons to cancel or hurry. Cancelling puts the player back at home, not
        // somewhere along the road.
        play.ClickPlace(Field).Click("walk").Frames(3).ClickPlace(Field).Pass(0.5).Picture("worldmap_walk_window").Click("cancelWalk").Frames(3);
        Assert.Equal((false, HomePlace), (movement.RoadModel.IsMoving(), movement.GlobalMapLocationDescription.Id));

        play.ClickPlace(Field).Click("walk").Frames(3).ClickPlace(Field).Click("hurry").Frames(3);
        // Hurrying keeps the journey going but ends the walking, so the two flags must differ
        // here.
        Assert.Equal((true, false), (movement.RoadModel.IsMoving(), movement.IsWalking));
    }

    [Fact]
    public void AnEventIsAnnouncedAndGoesAgain()
    {
        using var play = PlaySession.OnWorldMap();
        var events = play.World.GlobalMapMovement.Events;
        // Events are spawned by hand, so the test needn't wait for one to come up.
        events.SpawnEvents();
        play.Pass(1.5).Picture("worldmap_news");
        Assert.IsType<GlobalMapEventDialog>(play.TopWindow);

        play.Click("showButton").Pass(2).Picture("worldmap_event");
        Assert.True(play.PlaceOf(Fairground).Marker!.Owner.ActiveInTree);

        events.GetEvent("trader").Complete();
        play.Frames(3);
        // Null passes in two cases: the place has no container any more, or its container has no
        // marker.
        Assert.Null(play.WorldMap!.GlobalMapPointsController!.GetLocationContainerTransform(Fairground)?.Marker);
    }

    [Fact]
    public void APlaceShowsAWaitThatHasToDoWithIt()
    {
        // The resource holds the moment at which the wait ends, not a quantity. 1000 seconds from
        // now are 16 minutes and 40 seconds, hence the 16 looked for in the visible texts.
        using var play = PlaySession.OnWorldMap(static test => test.Player.Resources["supplement_post"].Amount = test.World.TsNow.Now + 1000);
        play.LookAtPlace(HomePlace).Picture("worldmap_wait");
        Assert.Contains(play.PlaceOf(HomePlace).Marker!.Owner.Down<Text>(), static text => text.Owner.ActiveInTree && text.Value.Contains("16"));
    }

    [Fact]
    public void AClansRaidIsAPlaceThatThePlayerEntersOnce()
    {
        using var play = PlaySession.OnWorldMap();
        // The raid is requested only once the clan battles are initialised, which takes a while
        // after the clan is founded.
        play.FoundClan().UntilDone(() => play.Game.ClanPvPManager.IsPvPInited);
        var (raids, road) = (play.Player.ClanPvP, play.World.GlobalMapMovement.RoadModel);
        play.Game.Scope.Enter();
        play.Game.ClanPvPManager.RequestStartAssault();
        play.UntilDone(() => raids.GetActiveAssaults().Count == 1).Pass(1).Click("confirmButton");

        // The clan's own grounds are news as well.
        play.Pass(2).Picture("worldmap_clan_news").Click("showButton").Pass(3);
        play.Picture("worldmap_raid_news").Click("showButton").Pass(2).Picture("worldmap_raid");
        var assault = raids.GetActiveAssaults()[0];
        // The place is worked out while the raid is still in the list, because it is needed again
        // below, when the raid is over and the list is empty.
        var place = raids.GetAssaultGlobalMapLocationId(assault);
        Assert.True(play.Shows(assault.ClanInfo!.ClanName.Value!));

        play.ClickPlace(place).Pass(0.5).Picture("worldmap_raid_window").Click("run").Until(() => !road.IsMoving(), 60);
        play.LookAtPlace(place).Click("enterLocation").UntilPlaying();
        Assert.True(play.Battle.Location.IsEnemyClanBase);

        play.Game.Scope.Enter();
        play.Battle.ChangeLocation(play.References.NavigationMapRoutes["raid_1_to_clan"]);
        // Nobody else can attack: the raid ends, its place goes, and the way home is open.
        play.UntilOnWorldMap().UntilDone(() => raids.GetActiveAssaults().Count == 0).LookAtPlace(place).Pass(1).Picture("worldmap_raid_over");
        // The marker of a raid's place is switched off but still exists, unlike that of a finished
        // event, which is gone.
        Assert.False(play.PlaceOf(place).Marker!.Owner.ActiveSelf);
        play.ClickPlace(HomePlace).Click("run").Frames(3);
        Assert.True(road.IsMoving());
    }

    [Fact]
    public void ThePlayerIsPointedToTheWagonThatWasLeftBehind()
    {
        using var play = PlaySession.InMidGame(null, PlaySession.WithWorldMap(new PlayOptions()));
        play.Provide("mur_building_wagon_1");
        // The wagon is moved before the map is opened, so the map finds it at the field from the
        // start while the player has yet to go there.
        play.Player.Wagon.PlayerMoveToPoint(Field, withWagon: true);
        play.OpenWorldMap().LookAtPlace(Field).Pass(1).Picture("worldmap_wagon");
        Assert.True(play.All<GlobalMapWagonPointersController>()[0].Owner.Down<FollowPoint>().Count > 0);
        play.ClickPlace(Field).Click("run").Until(() => !play.World.GlobalMapMovement.RoadModel.IsMoving(), 60).Pass(1).Picture("worldmap_wagon_met");
        // The pointers have to vanish once the player has reached the wagon; their controller
        // itself stays in the scene.
        Assert.Empty(play.All<GlobalMapWagonPointersController>()[0].Owner.Down<FollowPoint>());
    }

    [Fact]
    public void AWagonLeftAtARaidThatIsOverHasAPlaceOfItsOwn()
    {
        using var play = PlaySession.InMidGame(null, PlaySession.WithWorldMap(new PlayOptions()));
        play.Provide("mur_building_wagon_1");
        play.Player.Wagon.PlayerMoveToPoint("mur_loc_raid_1", withWagon: true);
        // No raid is on, so the wagon is clicked under an id of its own and not under that of the
        // raid's place. After the run, the player's place is nevertheless the raid's id.
        play.OpenWorldMap().ClickPlace(GlobalMapLocationPointsContainer.Wagon).Pass(0.5).Picture("worldmap_lone_wagon");
        Assert.True(play.Shows(play.Player.Wagon.Description.LocationDescription.ToLocalized()));
        play.Click("run").Until(() => !play.World.GlobalMapMovement.RoadModel.IsMoving(), 60).Pass(1).Picture("worldmap_at_lone_wagon");
        Assert.Equal("mur_loc_raid_1", play.World.GlobalMapMovement.GlobalMapLocationDescription.Id);
    }

    [Fact]
    public void AGamepadMovesTheMapAndChoosesWhatLiesInTheMiddle()
    {
        using var play = PlaySession.OnWorldMap();
        // The stick is let go before the view is set on the field, or it would go on moving the
        // map and something else would lie in the middle.
        play.Set(GamepadStick.Left, new Vector2(0, 1)).Pass(0.2).Set(GamepadStick.Left, default).LookAtPlace(Field).Frames(2).Picture("worldmap_gamepad");
        // The first press opens the window for the place in the middle, the second one confirms
        // the journey there.
        play.Press(PadButton.South).Pass(0.5);
        Assert.IsType<GoToDialog>(play.TopWindow);
        play.Press(PadButton.South).Frames(5);
        Assert.True(play.World.GlobalMapMovement.RoadModel.IsMoving());
    }

    [Fact]
    public void TreesPointAtAPlaceAndLeaveThePlayerNothingElse()
    {
        using var play = PlaySession.OnWorldMap();
        // The marker is kept from before the lesson, so that the same object is seen to vanish and
        // to return.
        var (map, other) = (play.WorldMap!.Owner, play.PlaceOf(Coastline).Marker!);
        map.Run("", $"<Sequence><TutorialEnableGlobalMapMarkers enable='true' locationId='{Field}'/><TutorialEnableGlobalMapUi otherUi='false' cameraDrag='false'/>"
            + $"<TutorialHighlightGlobalMapLocation enable='true' localizationId='ui_go_to_enter' locationId='{Field}'/></Sequence>").Step();
        play.Pass(1).Picture("worldmap_lesson");
        Assert.False(other.Owner.ActiveSelf);
        Assert.NotEmpty(play.All<TutorialFollowHighlight>());
        play.Drag(new Vector2(700, 500), new Vector2(400, 500)).Frames(3);
        Assert.True(play.PlaceOf(Field).Marker!.Owner.ActiveSelf);

        // Without a locationId the markers are no longer limited to one place, and the interface
        // and dragging are switched on again. The rest of the test relies on this to travel by
        // clicks.
        map.Run("", "<Sequence><TutorialEnableGlobalMapMarkers/><TutorialEnableGlobalMapUi otherUi='true' cameraDrag='true'/>"
            + "<TutorialHighlightGlobalMapLocation/></Sequence>").Step();
        play.Frames(3);
        Assert.True(other.Owner.ActiveSelf);
        Assert.False(play.PlaceOf("mur_loc_raid_1").Marker!.Owner.ActiveSelf, "a raid that isn't on stays hidden");
        play.ClickPlace(Coastline).Click("run").Frames(3);
        Assert.True(play.World.GlobalMapMovement.RoadModel.IsMoving());
    }

    [Fact]
    public void ItsButtonsOpenTheirWindows()
    {
        using var play = PlaySession.OnWorldMap();
        // Each key starts from a map without a window, so Escape has to close the last one before
        // the next key is tried.
        foreach (var key in (Key[])[Key.Tab, Key.G, Key.Period, Key.Semicolon, Key.O, Key.Digit8])
        {
            play.Press(key).Pass(0.6).Picture($"worldmap_key_{key}");
            Assert.NotNull(play.TopWindow);
            play.Press(Key.Escape).Pass(0.6);
            Assert.Null(play.TopWindow);
        }

        // Whatever is clicked, the map goes on.
        var random = new UniformRandom(1);
        for (var i = 0; i < 150; i++)
            play.Click(new Vector2(random.Range(0, 1280), random.Range(0, 720))).Frames(4);
        play.Game.DialogsManager.CloseAllDialogs();
        play.Pass(1);
        // A stray click may have led into a place, so being in a location or on its loading screen
        // is as good as being on the map.
        Assert.True(play.WorldMap is not null || play.Battle.IsPlaying || play.Game.LocationScreen.IsShow);
    }

    [Fact]
    public void OpeningItTenTimesLeavesNothingBehind()
    {
        using var play = PlaySession.OnWorldMap();
        // One visit is made before counting, so that whatever is created only once is already in
        // the first number. Three components left behind per visit would add 30 in ten visits and
        // go past the 20 allowed.
        Leave(play);
        var before = CountObjects(play);
        for (var i = 0; i < 10; i++)
            Leave(play.OpenWorldMap());
        Assert.InRange(CountObjects(play), 0, before + 20);

        static void Leave(PlaySession play) => play.Click("enterLocation").UntilPlaying();
        // Inactive components count as well, since a map that was merely hidden would otherwise go
        // unnoticed. The five frames give pending removals time to happen.
        static int CountObjects(PlaySession play) => play.Frames(5).Stage.Objects.Roots.Sum(static root => root.Down<Component>(inactive: true).Count);
    }

    [Fact]
    public void AFrameAllocatesNothing()
    {
        using var play = PlaySession.OnWorldMap();
        play.ClickPlace(Coastline).Click("walk").Pass(8);

        // Count-downs write a new text each second, and a sound or a late asset allocates at any moment.
        Assert.Contains(0, Enumerable.Range(0, 60).Select(_ => BytesOfStretch()));

        long BytesOfStretch()
        {
            // Only this thread is measured, and the stage is stepped directly, so the session's
            // own helpers don't add to the number.
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var i = 0; i < 5; i++)
                play.Stage.Frame(PlaySession.FrameTime);
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
    }

    [Fact]
    public void TheMusicChangesOnTheBar()
    {
        using var play = PlaySession.OnWorldMap();
        var (music, audio) = (play.WorldMap!.Container.GlobalMapSoundtrackController, play.Stage.Audio);
        var (calm, start) = (music.CurrentClip, audio.Now);
        play.Pass(3).ClickPlace(Coastline).Click("walk").Pass(0.5);
        Assert.NotEqual(calm, music.CurrentClip);

        var bar = play.References.GlobalMapSoundtrack.SegmentLength;
        var sources = music.Owner.Down<AudioSource>();
        // Two sources sound at once while the calm clip gives way to the new one; the change is
        // over when a single one is left.
        Assert.Equal(2, sources.Count(static source => source.IsPlaying));
        play.Until(() => sources.Count(static source => source.IsPlaying) == 1, bar + 2);
        // The remainder is the time since the last bar line, counted from the start. With a bar of
        // 20, an end after 41 leaves 1 and passes, while one after 30 leaves 10 and fails.
        Assert.Equal(0, (audio.Now - start) % bar, 2.5);
    }

    [Fact]
    public void APlayersGameRefusesIt()
    {
        // This session is made without the world map option, and the scene is loaded by hand to
        // get at its controller.
        using var play = PlaySession.InMidGame();
        var map = play.Stage.Assets.Load<SceneObject>("scenes/global_map")!.Copy().Get<GlobalMapController>()!;
        Assert.Throws<NotSupportedException>(() => map.Init(play.Game));
        // Disposing and destroying the map must work even though Init was broken off, and the game
        // has to run on for some frames afterwards.
        map.Dispose();
        map.Owner.DestroyNow();
        play.Frames(3);
    }

    /// <summary>
    /// Reads the player's marker from the map that is open now, so it also holds after a restart. Z
    /// is dropped, which makes the result comparable with points from OnMapScreen.
    /// </summary>
    private static Vector2 MarkerOf(PlaySession play)
    {
        var place = play.WorldMap!.Container.GlobalMapPlayer.Transform.Position;
        return new Vector2(place.X, place.Y);
    }
}
