/*
 * Checks the map dialog: its fog, place names, zoom, teleports and what they cost. Most tests
 * start a session, open the map with the M key or at a waystone, and compare what is shown with
 * the selection kept in Player.NavigationMap. Unlock opens a teleport before the map is used, and
 * FogAt reads the fog from the open dialog. The tests of paid teleports also let the network lose
 * the reply to a payment, so that server and client disagree for a while.
 */
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Places;
using Murvel.Platform.Input;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Rendering;
using Murvel.Platform.Ui;

namespace Murvel.Client.Tests.Places;

public sealed class NavigationMapTests
{
    [Fact]
    public void StampsClearADiscWithASoftEdgeAndNeverBringFogBack()
    {
        var mask = new NavigationMapFogOfWarMask(new Area(Vector2.Zero, new Vector2(99)), textureSize: 100);

        // Clear up to 10 from the centre, then fading over another 10. So (50, 65), at distance
        // 15, is half fogged, near 127, and (50, 75), at distance 25, keeps the full 255.
        mask.AddToPixels(new Vector2(50, 50), radius: 10, radiusFade: 10);
        // Taken alone, this stamp would leave (50, 50) partly fogged, as it lies 15 away, beyond
        // the radius of 2. It must stay 0, because a stamp may only lower the fog.
        mask.AddToPixels(new Vector2(50, 35), radius: 2, radiusFade: 20);
        // A centre far outside the map acts from its edge: (2, 0) is within 3 of it and clear, (5,
        // 0) is not. A fade of 0 gives a hard edge.
        mask.AddToPixels(new Vector2(-500, 0), radius: 3, radiusFade: 0);

        Assert.Equal(0, mask.FogAt(new Vector2(50, 50)));
        Assert.InRange(mask.FogAt(new Vector2(50, 65)), 115, 135);
        Assert.Equal([255, 0, 255], new Vector2[] { new(50, 75), new(2, 0), new(5, 0) }.Select(mask.FogAt));
    }

    [Fact]
    public void WalkingLiftsTheFogForGood()
    {
        // The field is visited before play begins, so that its marker has a timer for the regrowth
        // to show.
        using var play = PlaySession.AtHome(static world =>
        {
            world.Travel("home_to_field");
            world.Travel("field_to_home");
        });
        var ahead = play.Character.Position + new Vector3(26, 0, -26);

        play.Press(Key.M).Picture("map_before");
        Assert.Equal((0, 255), (FogAt(play, play.Character.Position), FogAt(play, ahead)));
        var field = play.All<NavigationMapLocationMarker>().Single(static marker => marker.Location.Id.EndsWith("_field"));
        var regrowth = Assert.Single(field.Owner.Down<LocationResetTimerController>()).Owner.Down<Text>().Where(static text => text.Owner.Name == "time");
        Assert.Matches("[0-9]+m", Assert.Single(regrowth).Value);
        play.Press(Key.M);
        Assert.Null(play.TopWindow);

        // Stopping up to 12 units short is enough, as walking clears the fog some way around the
        // player.
        play.WalkTo(ahead, within: 12).Press(Key.M).Picture("map_after");
        Assert.Equal(0, FogAt(play, ahead));
        play.Restart().Press(Key.M);
        // The second point was never visited and shows that the restart didn't simply clear the
        // whole map.
        Assert.Equal((0, 255), (FogAt(play, ahead), FogAt(play, -2 * ahead)));
    }

    [Fact]
    public void AMouseThatRestsOnAPlacesNameReadsWhatItIsButInTheFogTheNameIsOnlyPartOfTheMap()
    {
        using var play = PlaySession.AtHome();
        play.Press(Key.M).Pass(0.5);
        var (home, hidden) = (MarkerOf("home"), MarkerOf("clan_base"));
        Rest(home).Picture("map_place_tip");
        Assert.True(play.Shows(home.Location.Levels[0].Description.ToLocalized()));
        Rest(hidden).Picture("map_fog_no_tip");
        Assert.Null(play.Game.UiManager.TooltipsController.Shown);

        // The hidden place is selected through the model, as its name can't be clicked for that. A
        // click on the name must then clear the selection, just as a click on bare map does.
        play.Player.NavigationMap.SetSelectedLocation(hidden.Location, null);
        play.Pass(0.5).Click(hidden.Owner.Find("nameText")!).Pass(0.2);
        Assert.Null(play.Player.NavigationMap.SelectedLocation);

        NavigationMapLocationMarker MarkerOf(string id) =>
            play.All<NavigationMapLocationMarker>().Single(marker => marker.Location.Id.EndsWith(id));

        // The mouse has to rest for a while, here 0.8 seconds, before a tip can be expected.
        PlaySession Rest(NavigationMapLocationMarker marker) => play.Hover(marker.Owner.Find("nameText")!).Pass(0.8);
    }

    [Fact]
    public void TheMapPansZoomsAndTeleportsWithASurveyorsSatchel()
    {
        using var play = PlaySession.InMidGame();
        var pack = play.Character.EquipCells.BackpackCell!;
        // The common backpack comes first: with it a teleport can be selected, but the offer to
        // travel must not be shown. The survey backpack put on later allows it away from a
        // waystone.
        pack.Remove();
        pack.Add(play.NewStack("mur_backpack_1_common"));
        var forest = Unlock(play, "forest_teleport");
        var stone = play.Battle.LocationController.Teleports.Single().Transform.Position;
        play.PutAt(stone - 12 * Vector3.UnitZ).Press(Key.M);
        Assert.False(play.Shows("ui_map_waystone".ToLocalized()));
        play.Hover(play.All<NavigationMapLocationClickableRouteView>().First(view => view.RouteDescription == forest).Owner).Pass(0.2);
        Assert.True(play.Picture("map_teleport_name").Shows("ui_map_waystone".ToLocalized()));
        play.Click("forest_teleport");
        Assert.Equal(forest, play.Player.NavigationMap.SelectedRoute);
        Assert.False(play.Shows("ui_map_teleport".ToLocalized()));

        var (touch, bare) = (play.All<NavigationMapTouch>().Single(), new Vector2(200, 200));
        // Dragging pans the map and must keep the selected route, though it starts on bare ground.
        // The plain click on the same spot further down clears it.
        play.Pass(0.3).Drag(bare, bare + new Vector2(-150, 400)).MoveMouse(bare);
        Assert.NotNull(play.Player.NavigationMap.SelectedRoute);
        var zoom = touch.Zoom;
        play.Stage.Input.FeedScroll(new Vector2(0, -9));
        play.Pass(1).Click(bare).Picture("map_whole");
        Assert.True(touch.Zoom < zoom / 2);
        Assert.Null(play.Player.NavigationMap.SelectedRoute);

        play.Press(Key.Escape);
        pack.Remove();
        pack.Add(play.NewStack("mur_backpack_1_survey"));
        // The Auto state is awaited first; after that the map opened with M lets the player travel
        // from where they stand.
        play.Press(Key.Q).Pass(1);
        Assert.True(play.Character.States.Auto.Activated);
        play.Press(Key.M).Click("forest_teleport").UntilArrived(_ => play.Press(Key.E)).Press(Key.M).Picture("map_forest");
        Assert.True(play.Player.NavigationMap.IsCurrentlyAt(forest.Location));

        const string Unexplored = "ui_map_landmark_undiscovered";
        // The valley's name may lie over some.
        var sign = play.All<NavigationMapLocationMarkerItem>()
            .First(item => item.Owner.Get<HoverName>()?.Term == Unexplored && play.CanPointAt(item.Owner));
        Assert.True(play.Hover(sign.Owner).Pass(0.2).Picture("map_sign").Shows(Unexplored.ToLocalized()));

        // From another place Q picks the way home, in the selection and in the focus of the keys
        // alike.
        play.Press(Key.Q).Pass(1).Picture("map_home");
        Assert.Equal("home_teleport", play.Player.NavigationMap.SelectedRoute?.Id);
        Assert.Equal("home_teleport", play.Stage.Ui.Selected?.Name);
    }

    /// <summary>Noonwood lies further from home than the hills, and on the way to them.</summary>
    [Fact]
    public void KeysBeginAtTheEndOfTheWayToTheTask()
    {
        using var play = PlaySession.InMidGame();
        // Both teleports are open, so the nearer stop on the way could be chosen too; only the
        // pinned task makes the hills the right answer.
        Unlock(play, "forest_teleport");
        var hills = Unlock(play, "foothill_teleport");
        var quest = play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t3_count", replaceExisting: true)!;
        play.World.BattlepassSystem.PinnedTask.Pin(quest, quest.GetSubject("mur_quest_story_t3_count_subject_leaf_heap_1")!);

        play.Press(Key.M).Pass(0.3).Picture("map_task");

        Assert.Equal(hills.Id, play.Stage.Ui.Selected?.Name);
    }

    [Fact]
    public void AWaystoneOffersAnOpenPlaceThatIsntItsOwn()
    {
        using var play = PlaySession.InMidGame();
        Unlock(play, "forest_teleport");
        play.StandAt(play.Battle.LocationController.Teleports.Single()).Press(Key.E).Until(() => play.TopWindow is NavigationMapDialog);

        // The button in focus is named after its route, so its name serves as the key to the
        // description.
        var offered = play.Pass(0.3).Picture("map_waystone").References.NavigationMapRoutes[play.Stage.Ui.Selected!.Name];
        Assert.False(play.Player.NavigationMap.IsCurrentlyAt(offered.Location));
        Assert.True(play.Player.NavigationMap.IsTeleportationUnlocked(offered.Location));

        // The ring of the chosen place stays beside its panel, however near the buttons zoom.
        play.Press(Key.E).Pass(0.3);
        for (var i = 0; i < 5; i++)
            play.Press(Key.X).Pass(0.3);
        var (touch, chosen) = (play.All<NavigationMapTouch>().Single(), (Rect)play.Stage.Ui.Selected!.Transform);
        Assert.True(touch.VisibleArea.Contains(chosen.AnchoredPosition));
        play.Picture("map_waystone_near");
    }

    [Fact]
    public void APaidTeleportAsksFirstAndIsPaidOnceAlsoWhenTheReplyIsLost()
    {
        using var play = PlaySession.InMidGame();
        var route = Unlock(play, "observatory_teleport");
        // One gold more than the price: after one payment exactly 1 is left, and any other amount
        // on the server shows a wrong charge.
        play.GiveGold(route.Price + 1).StandAt(play.Battle.LocationController.Teleports.Single());
        play.Press(Key.E).Until(() => play.TopWindow is NavigationMapDialog);

        // The ring goes to the teleport that is far off the screen, and the map follows it.
        play.Frames(2).Press(Key.Right).Press(Key.Right).Pass(0.3).Click(route.Id).Press(Key.E).Pass(0.4).Picture("map_question");
        Assert.IsType<SpendCoinsWarningDialog>(play.TopWindow);
        // Escape takes back only the question, not the map beneath it.
        play.Press(Key.Escape);
        Assert.IsType<NavigationMapDialog>(play.TopWindow);

        play.ExpectError("The reply was lost");
        // The server carries out the payment but the client never hears of it. So the gold is
        // already down to 1 while the player hasn't moved.
        play.Network.LosesReply = static request => request.Contains("spend_money");
        play.Press(Key.E).Pass(0.4).Click("confirmButton").Pass(3);
        play.Until(() => !play.Game.IngameMaintenance.IsAnyActionInProgress, seconds: 60);
        Assert.Equal(1, play.GoldOnServer);
        Assert.False(play.Player.NavigationMap.IsCurrentlyAt(route.Location));

        play.Network.LosesReply = null;
        play.Game.DialogsManager.CloseAllModalDialogs();
        // The second attempt goes through the same question and arrives, and the gold stays at 1:
        // the payment already made is used instead of a new one.
        play.Frames(2).Press(Key.E).Pass(0.4).UntilArrived(_ => play.Click("confirmButton"));
        Assert.True(play.Player.NavigationMap.IsCurrentlyAt(route.Location));
        Assert.Equal(1, play.GoldOnServer);
    }

    [Fact]
    public void ATeleportThatTookTheLastGoldIsHadAfterARestart()
    {
        using var play = PlaySession.InMidGame();
        var route = Unlock(play, "observatory_teleport");
        // Exactly the price, so nothing is left to pay with a second time.
        play.GiveGold(route.Price).ExpectError("The reply was lost");
        play.Network.LosesReply = static request => request.Contains("spend_money");
        Select().Press(Key.E).Pass(0.4).Click("confirmButton");
        play.Until(() => play.Shows("ui_payment_unconfirmed_title".ToLocalized()), seconds: 60);

        play.Network.LosesReply = null;
        Assert.Equal(0, play.Restart().Pass(1).World.ServerWallets.GoldAmount);
        // With 0 gold the trip must start from the E key alone, without a question, because the
        // payment made before the restart still counts.
        Select().UntilArrived(_ => play.Press(Key.E));
        Assert.True(play.Player.NavigationMap.IsCurrentlyAt(route.Location));

        // Used before and after the restart, so it walks to the waystone and opens the map anew
        // each time, then sets the route through the model instead of looking for its button.
        PlaySession Select()
        {
            play.StandAt(play.Battle.LocationController.Teleports.Single()).Press(Key.E).Window<NavigationMapDialog>();
            play.Player.NavigationMap.SetSelectedLocation(route.Location, route);
            return play.Pass(0.3);
        }
    }

    [Fact]
    public void TwoFingersZoomAndACavesPadTellsItsDifficulty()
    {
        const string Harder = """{ "location_difficulties": { "cave_shallow": { "view_modifier": 1.5 } } }""";
        using var play = PlaySession.InMidGame(options: new() { Design = Harder }).Press(Key.M).Pass(0.4);
        var (touch, input, middle) = (play.All<NavigationMapTouch>().Single(), play.Stage.Input, new Vector2(400, 200));
        var zoom = touch.Zoom;
        (TouchPhase, float)[] pinch = [(TouchPhase.Began, 100), (TouchPhase.Moved, 150), (TouchPhase.Ended, 150)];
        foreach (var (phase, reach) in pinch)
        {
            // Both fingers are fed before any frame passes, so that the map sees them move
            // together. Their distance grows from 200 to 300, which must multiply the zoom by 1.5.
            input.Feed(0, phase, middle - Vector2.UnitX * reach);
            input.Feed(1, phase, middle + Vector2.UnitX * reach);
            play.Frames(2);
        }

        play.Pass(1);
        Assert.Equal(1.5f * zoom, touch.Zoom, 0.01f);

        var pad = play.References.NavigationMapRoutes["foothill_cave_1_teleport"];
        play.Player.NavigationMap.SetSelectedLocation(pad.Location, pad);
        Assert.True(play.Pass(0.3).Shows("ui_location_popup_difficulty_title".ToLocalized("1.5")));
        var places = play.References.GlobalMapLocations.Values.ToList();
        var (hills, field) = (KindOf(pad.Location), KindOf(places.Find(static place => place.Id.EndsWith("_field"))!));
        // Hills and field share an icon and differ only in its colour, whereas home has an icon of
        // its own.
        Assert.Equal(("rombIcon", "rombIcon"), (hills.Name, field.Name));
        Assert.NotEqual(hills.Color, field.Color);
        Assert.Equal("homeRoot", KindOf(places.Find(place => place.Id == play.World.GlobalMapMovement.HomeLocationId)!).Name);

        (string Name, Color Color) KindOf(GlobalMapLocationDescription place)
        {
            play.Player.NavigationMap.SetSelectedLocation(place, null);
            // Two frames let the marker follow the new selection. Exactly one image may be under
            // it, so an icon left from the place before would fail here.
            var shown = Assert.Single(play.Frames(2).All<NavigationMapLocationMarkerIcon>().Single().Owner.Down<Image>());
            return (shown.Owner.Name, shown.Color);
        }
    }

    /// <summary>
    /// What is unlocked is the route's location, not the route. The description is returned so that
    /// tests can compare it with the selection or read its price.
    /// </summary>
    private static NavigationMapRouteDescription Unlock(PlaySession play, string routeId)
    {
        var route = play.References.NavigationMapRoutes[routeId];
        play.Player.NavigationMap.SetTeleportationUnlocked(route.Location);
        return route;
    }

    /// <summary>
    /// The map must already be open, since the mask belongs to the dialog. The position is one in
    /// the home location's world and is converted to map coordinates first.
    /// </summary>
    private static int FogAt(PlaySession play, Vector3 atHome) =>
        play.Window<NavigationMapDialog>().FogOfWar.Mask!.FogAt(WorldCoordsDescription.WorldToNavigationMap(atHome).AsVector2());
}
