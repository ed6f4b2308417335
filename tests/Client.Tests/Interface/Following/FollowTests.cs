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
}
