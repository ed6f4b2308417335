using System.Numerics;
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

        target.Transform.Position = play.Character.Position + new Vector3(6.9f, 2, 0);
        play.Frames();
        Assert.Equal(1, element.Get<CanvasGroup>()!.Alpha);
        Assert.Equal(camera.WorldToScreen(target.Transform.Position + Vector3.UnitY).X, element.Transform.Position.X, 0.5f);

        target.Transform.Position += new Vector3(0.2f, 0, 0);
        play.Frames();
        Assert.Equal(0, element.Get<CanvasGroup>()!.Alpha);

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

        var target = play.Character.Position + right * camera.Right + ahead * Vector3.Normalize(camera.Forward with { Y = 0 });
        pointer.Follow(null, hideIfVisible: true, target);
        Assert.True(pointer.IsShown && new Area(default, play.Stage.Screen.Size).Contains(element.Transform.Position.AsVector2()));
        Assert.True(Vector3.Dot(element.Transform.Up, new Vector3(x, y, 0)) > 0.95f);

        pointer.Follow(null, hideIfVisible: true, play.Character.Position);
        Assert.False(pointer.IsShown);
    }

    [Fact]
    public void AnArrowStopsBeforeWhatHasItsPlaceAtTheEdges()
    {
        using var play = PlaySession.InMidGame().Pass(1);
        var (element, icon) = (Element(play), Element(play).Add<Image>());
        var pointer = element.Add<FollowPointer>(made => (made.PointerIcon, made.BorderOffset) = (icon, 20));
        pointer.Init(play.Battle);
        var taken = play.All<EdgeTaker>().Select(static taker => taker.Covered).OfType<Area>().ToList();
        Assert.True(taken.Count > 4);

        for (var angle = 0f; angle < MathF.Tau; angle += 0.1f)
        {
            pointer.Follow(null, hideIfVisible: false, play.Character.Position + 90 * new Vector3(MathF.Cos(angle), 0, MathF.Sin(angle)));
            Assert.DoesNotContain(taken, area => area.Contains(element.Transform.Position.AsVector2()));
        }
    }

    [Theory]
    [InlineData(5)]
    [InlineData(60)]
    public void TheGuidingLinesHeadLiesOnTheLine(float metres)
    {
        using var play = PlaySession.InMidGame().InTheOpen();
        var (element, icon, compass) = (Element(play), Element(play).Add<Image>(), play.Battle.BattleUiController.Container.TutorialUi.Compass);
        icon.Owner.Attach(element);
        ((Rect)icon.Transform).AnchoredPosition = new Vector2(0, -64);
        var pointer = element.Add<TaskFollowPointer>(made => (made.PointerIcon, made.Compass) = (icon, compass));
        pointer.Init(play.Battle);
        var goal = play.Character.Position + new Vector3(-0.8f, 0, -0.6f) * metres;
        compass.SetSrc(play.Battle.PlayerCharacter.Transform);
        compass.SetDst(goal);
        pointer.Follow(null, hideIfVisible: false, goal);
        play.Frames(3);

        var line = compass.Points.Select(point => play.BattleUi.MainCamera.WorldToScreen(point).AsVector2()).ToList();
        var head = icon.Transform.Position.AsVector2();
        var range = line.Zip(line.Skip(1), (from, to) =>
            Vector2.Distance(head, Vector2.Lerp(from, to, Math.Clamp(Vector2.Dot(head - from, to - from) / (to - from).LengthSquared(), 0, 1)))).Min();
        Assert.True(pointer.IsShown && range < 3, $"It is {range} pixels away.");
    }

    [Fact]
    public void CaptionsAndKeyCapsHaveTheirPlaceToo()
    {
        using var play = PlaySession.InMidGame().Pass(1);
        foreach (var text in play.Hud.Owner.Down<Text>().Where(static text => text.Owner.Up<EdgeTaker>() is not null))
        {
            if (text.GetSeenArea() is { IsEmpty: false } letters)
                Assert.False(play.Game.UiManager.Edges.IsFree(new Area(letters.Center, default).Grow(5), withReserved: false), $"{text.Value} lies open.");
        }
    }

    [Fact]
    public void WordsComeOutFromUnderTheHudWhereverTheyBegin()
    {
        using var play = PlaySession.InMidGame().Pass(1);
        var (edges, screen, size) = (play.Game.UiManager.Edges, play.Stage.Screen.Size, new Vector2(0.3f, 0.07f));
        for (var i = 0; i < 400; i++)
        {
            var area = new Area(new Vector2(i % 20, i / 20) / 20 * screen, size * screen);
            area = area with { Min = area.Min + edges.GetWayClear(area, screen) };
            Assert.True(edges.IsFree(area.Grow(-1), withReserved: false), $"{area} lies under the HUD.");
            Assert.Equal(area.Min, Vector2.Clamp(area.Min, Vector2.Zero, screen - area.Size));
        }
    }
}
