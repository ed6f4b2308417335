/*
 * Checks what floats over the world and keeps to a place in it: an element that shows near its
 * target, the arrow that points to something out of sight, and the marker and level panel of the
 * nexus. Each test starts its own session, puts target or player somewhere, lets time pass and
 * then compares areas or positions on the screen. Around yields places on a circle, and AssertSeen
 * builds on AssertOnScreen by also asking that no listed panel of the HUD covers the element.
 */
using System.Numerics;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Ui;

namespace Murvel.Client.Tests.Interface;

public class FollowTests
{
    private static SceneObject Element(PlaySession play)
    {
        var element = new SceneObject(play.Stage, "Follower", new Rect());
        element.Attach(play.Battle.BattleUiController.HudCanvas.Owner);
        return element;
    }

    [Fact]
    public void AnElementShowsWithinSevenMetresAndGoesWithItsTarget()
    {
        using var play = PlaySession.AtHome();
        var (element, target) = (Element(play), new SceneObject(play.Stage, "Target"));
        var camera = play.Battle.BattleUiController.Container.MainCamera;
        var follow = element.Add<FollowUi>();
        follow.Init(play.Game, camera);
        follow.Follow(target.Transform, Vector3.UnitY, element);

        // The target is 6.9 across and 2 up, about 7.2 in a straight line, so it shows only
        // because height doesn't count. The later step of 0.2 makes it 7.1 across, which is too
        // far.
        target.Transform.Position = play.Character.Position + new Vector3(6.9f, 2, 0);
        play.Frames();
        Assert.Equal(1, element.Get<CanvasGroup>()!.Alpha);
        var place = camera.WorldToScreen(target.Transform.Position + Vector3.UnitY).AsVector2();
        Assert.InRange(Vector2.Distance(place, element.Transform.Position.AsVector2()), 0, 0.5f);

        target.Transform.Position += new Vector3(0.2f, 0, 0);
        play.Frames();
        Assert.Equal(0, element.Get<CanvasGroup>()!.Alpha);

        // Losing the target switches the element off altogether, while distance only takes its
        // alpha to 0.
        target.DestroyNow();
        play.Frames();
        Assert.False(element.ActiveSelf);
    }

    [Theory]
    [InlineData(60, 0, 1, 0)]
    [InlineData(0, 60, 0, 1)]
    [InlineData(0, -200, 0, -1)]
    public void AnArrowStopsAtTheBorderAndPointsOut(float right, float ahead, float x, float y)
    {
        using var play = PlaySession.AtHome();
        var (element, icon) = (Element(play), Element(play).Add<Image>());
        var pointer = element.Add<FollowPointer>(made => made.PointerIcon = icon);
        var camera = play.Battle.BattleUiController.Container.MainCamera.Transform;
        pointer.Init(play.Battle);

        // The camera's forward is flattened and normalized, so that "ahead" is measured along the
        // ground however steeply the camera looks down.
        var target = play.Character.Position + right * camera.Right + ahead * Vector3.Normalize(camera.Forward with { Y = 0 });
        pointer.Follow(null, hideIfVisible: true, target);
        Assert.True(pointer.IsShown && new Area(default, play.Stage.Screen.Size).Contains(element.Transform.Position.AsVector2()));
        // Up is the way the arrow points. A dot product above 0.95 allows it to be off by some 18
        // degrees.
        Assert.True(Vector3.Dot(element.Transform.Up, new Vector3(x, y, 0)) > 0.95f);

        // The player stands in view, so hideIfVisible must hide the arrow here.
        pointer.Follow(null, hideIfVisible: true, play.Character.Position);
        Assert.False(pointer.IsShown);
    }

    [Theory]
    [InlineData(1024, 768)]
    [InlineData(1280, 720)]
    public void AnArrowNeverPassesUnderThePanelsOfTheHud(int width, int height)
    {
        using var play = PlaySession.InMidGame(options: new PlayOptions { Width = width, Height = height });
        var arrow = play.Pass(1).BattleUi.TaskPointers.CreateFollowPointerView(play.Battle);
        for (var yaw = 0; yaw < 360; yaw += 15)
        {
            foreach (var distance in (float[])[4, 7, 10, 60])
            {
                // Without hideIfVisible the arrow also stays for places in view, so the short
                // distances test it in the middle of the screen.
                arrow.Follow(null, hideIfVisible: false, play.Character.Position + Around(yaw, distance));
                AssertSeen(play, (Rect)arrow.PointerIcon.Transform, $"{yaw} degrees, {distance} m");
            }
        }
    }

    [Fact]
    public void WhatFloatsOverTheNexusIsOnTheScreenFromAllSides()
    {
        using var play = PlaySession.AtHome(world => world.SetStoryLevel(10));
        var nexus = play.All<NexusBuildingController>().Single();
        var marker = (Rect)play.All<NexusConstructionMarker>().Single().Owner.Down<Button>()[0].Transform;
        for (var yaw = 0; yaw < 360; yaw += 45)
        {
            play.PutAt(nexus.Origin.Position + Around(yaw, 6)).Pass(1).Picture($"nexus_{yaw}");
            AssertOnScreen(play, marker, $"{yaw} degrees");
        }
    }

    [Fact]
    public void WhatALevelOfTheNexusBringsIsReadClearOfTheHudFromWhereOneUsesIt()
    {
        using var play = PlaySession.AtHome(world => world.SetStoryLevel(10));
        var nexus = play.All<NexusBuildingController>().Single();
        play.World.NexusTree.SetLevel(play.World.NexusTree.Description.LevelList.MaxBy(level => level.Persists.Count)!);
        foreach (var yaw in (int[])[0, 180, 225, 270])
        {
            play.PutAt(nexus.Origin.Position + Around(yaw, 3.2f)).Pass(1);
            NexusLevelUpPanelController.Create(nexus);
            play.Pass(1).Picture($"nexus_level_{yaw}");
            var panel = play.All<NexusLevelUpPanelController>().Single().Owner.Down<Text>()[0].Transform.Parent!;
            AssertSeen(play, (Rect)panel, $"{yaw} degrees");
            // The panel has to go by itself within six seconds. Until it has, Single would find
            // two of them in the next round.
            play.Until(() => play.All<NexusLevelUpPanelController>().Count == 0, 6);
        }
    }

    /// <summary>
    /// A yaw of 0 gives (0, 0, distance), and other angles turn that about the vertical axis.
    /// </summary>
    private static Vector3 Around(float yaw, float distance) => Vector3.Transform(distance * Vector3.UnitZ, Angles.FromEuler(0, yaw, 0));

    private static Area AssertOnScreen(PlaySession play, Rect element, string place)
    {
        var (area, screen) = (element.ScreenArea(), new Area(default, play.Stage.Screen.Size));
        // Two opposite corners are enough, since both areas are upright rectangles.
        Assert.True(screen.Contains(area.Min) && screen.Contains(area.Max), $"{place}: {area}");
        return area;
    }

    private static void AssertSeen(PlaySession play, Rect element, string place)
    {
        var area = AssertOnScreen(play, element, place);
        foreach (var panel in (Component[])[play.Hud.HealthController, play.Hud.QuestBookHudWidget, play.Hud.MinimapController, play.Hud.UseController])
            Assert.True(area.Clip(((Rect)panel.Transform).ScreenArea()).IsEmpty, $"{place}: under {panel.Owner.Name}");
    }
}
