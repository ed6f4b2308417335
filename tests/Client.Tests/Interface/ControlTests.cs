/*
 * Tries single controls on a bare stage, mostly from templates written for the test. Build writes
 * the template to a temporary folder, loads it and returns the wanted control. Touch then feeds
 * input, and Pass moves time on in steps of a hundredth of a second. Build has to come first,
 * because it creates the stage that the other two use. The preferences test needs none of this and
 * makes a stage of its own.
 */
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Platform.Assets;
using Murvel.Platform.Input;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Ui;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Tests.Interface;

public sealed class ControlTests : IDisposable
{
    /// <summary>
    /// The centre of the 1920 by 1080 screen that Build sets, where the touches aim at the control.
    /// </summary>
    private static readonly Vector2 Middle = new(960, 540);

    private readonly string _folder = Directory.CreateTempSubdirectory("murvel-controls").FullName;
    private readonly List<string> _log = [];
    private Stage _stage = null!;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void AHeldButtonClicksFasterAndFaster()
    {
        var clicks = new List<double>();
        var button = Build<Button>("""<Box size="100 100" color="#ffffff"><Button><ButtonClickRepeater/></Button></Box>""");
        button.Clicked += () => clicks.Add(_stage.Time.Now);
        Touch(TouchPhase.Began, Middle);
        Pass(3);
        // Each gap is the time between two neighbouring clicks, so n clicks give n - 1 gaps.
        var gaps = clicks.Zip(clicks.Skip(1), static (a, b) => b - a).ToArray();
        // The first click comes after half a second of holding. The times are the stage's and not
        // counted from the touch, and the tolerance has room for the few frames before it.
        Assert.Equal(0.5, clicks[0], 0.05);
        Assert.True(gaps[0] > 0.3 && gaps[^1] < 0.08);
        Touch(TouchPhase.Ended, Middle);
        var count = clicks.Count;
        Pass(1);
        Assert.Equal(count, clicks.Count);

        // Holding a button that is switched off must add no clicks.
        button.Interactable = false;
        Touch(TouchPhase.Began, Middle);
        Pass(1);
        Assert.Equal(count, clicks.Count);
    }

    [Fact]
    public void WhatCantBeUndoneNeedsPatience()
    {
        var button = Build<DelayActivationButton>("""
            <Button view="DelayActivationButton" delayTimeInSec="3"><Text id="defaultGo" text="Delete"/><Text id="counterGo counterLabel"/></Button>
            """);
        // Shown while inactive, the button starts no countdown and can be used at once.
        button.Owner.SetActive(false);
        button.Show();
        Assert.True(button.Button.Interactable);
        button.Owner.SetActive(true);
        button.Show();
        var seen = new List<string>();
        // Steps slightly longer than a second make sure that the counter has moved on before it is
        // read again. Single also proves that only one of the two texts is active at a time.
        for (; !button.Button.Interactable; Pass(1.02))
            seen.Add(Assert.Single(button.Owner.Down<Text>()).Value);
        Assert.Equal(["3", "2", "1"], seen);
        Assert.Equal("Delete", Assert.Single(button.Owner.Down<Text>()).Value);
    }

    [Theory]
    [InlineData(30, 20, SwipeSide.Right)]
    [InlineData(-30, 20, SwipeSide.Left)]
    [InlineData(20, 20, SwipeSide.Up)]
    [InlineData(5, -20, SwipeSide.Down)]
    public void ASwipeHasASide(float x, float y, SwipeSide side)
    {
        // The longer axis decides: 30 across and 20 up is a swipe to the right. At 20 and 20 the
        // tie goes to the vertical, hence up.
        var sides = new List<SwipeSide>();
        var control = Build<SwipeControl>("""<Box view="SwipeControl" color="#ffffff"/>""");
        control.Swiped += (_, swiped) => sides.Add(swiped);
        control.SwipeEnded += sides.Add;
        Touch(TouchPhase.Began, Middle);
        Touch(TouchPhase.Moved, Middle + new Vector2(x, y));
        Touch(TouchPhase.Ended, Middle + new Vector2(x, y));
        // One entry comes from the movement and one from its end, and both must name the same
        // side.
        Assert.Equal([side, side], sides);
    }

    [Fact]
    public void ScrollViewsFindTheirItems()
    {
        var view = Build<ScrollView>("""<Scroll size="200 300"><Repeat count="20"><Box name="item {index}" height="50"/></Repeat></Scroll>""");
        var items = view.Content!.Owner.Children.Select(static item => (Rect)item.Transform).ToArray();
        view.Run(view.FocusItemVertical(items[10]));
        Pass(0.02);
        // The item's centre is at 10 * 50 + 25 = 525. Taking off half the view's height, 150, puts
        // it in the middle at an offset of 375.
        Assert.Equal(10 * 50 + 25 - 150, view.Content.AnchoredPosition.Y, 1f);
        Assert.Same(items[10].Owner, _stage.Ui.Selected);
        view.Run(view.FocusItemVertical(items[0]));
        Pass(0.02);
        // For the first item the same sum gives 25 - 150 = -125, which is held at 0 so that the
        // list doesn't leave its upper edge.
        Assert.Equal(0, view.Content.AnchoredPosition.Y);
    }

    [Fact]
    public void LongNumbersSurviveInPreferences()
    {
        var preferences = new Stage().Preferences;
        // Nothing has been stored under these keys yet, and the default is zero.
        Assert.Equal(0.0, preferences.GetDouble("high", "low"));
        foreach (var value in (double[])[-1.5, 1e300, 1_798_281_600.125])
        {
            preferences.SetDouble("high", "low", value);
            Assert.Equal(value, preferences.GetDouble("high", "low"));
        }
        preferences.SetLong("high", "low", -1);
        // A long is kept as two ints under two keys. In -1 all 64 bits are set, so both halves
        // read as -1 too.
        Assert.Equal((-1, -1, -1L), (preferences.GetInt("high"), preferences.GetInt("low"), preferences.GetLong("high", "low")));
    }

    [Fact]
    public void AGroupSwitchesTheLooksOfItsElementsByName()
    {
        var group = Build<StateGroup>("""
            <Box>
              <StateGroup elements="#tint #mark"/>
              <Image name="tint">
                <StateGraphic><states><StateGraphicInfo name="on"/><StateGraphicInfo name="off" color="#ff0000"/></states></StateGraphic>
              </Image>
              <Box name="mark">
                <StateSceneObject>
                  <states><StateSceneObjectInfo name="on"/><StateSceneObjectInfo name="off" active="false"/></states>
                </StateSceneObject>
              </Box>
            </Box>
            """);

        group.SetState("off");
        // A name that no element knows must leave the group and its elements in the state they
        // had.
        group.SetState("unknown");

        Assert.Equal("off", group.StateName);
        Assert.Equal(new Color(1, 0, 0), group.Owner.Find("tint")!.Get<Image>()!.Color);
        Assert.False(group.Owner.Find("mark")!.ActiveSelf);
    }

    /// <summary>
    /// Wraps the template in a canvas, loads it on a new stage and returns the first component of
    /// the wanted type. Anything logged on the way fails the test, so a mistake in a template shows
    /// up here and not as an odd result later.
    /// </summary>
    private T Build<T>(string template) where T : class
    {
        Directory.CreateDirectory(Path.Combine(_folder, "templates"));
        File.WriteAllText(Path.Combine(_folder, "templates", "tested.xml"), $"<Canvas>{template}</Canvas>");
        _stage = new Stage(new Content(_folder, typeof(ButtonController).Assembly));
        // This has to be attached before the template is loaded, or messages from loading would be
        // missed.
        _stage.Log.Written += (_, text, _) => _log.Add(text);
        _stage.Screen.Resize(1920, 1080);
        var built = _stage.Assets.Load<SceneObject>("tested")!.Copy();
        Pass(0.02);
        Assert.Empty(_log);
        return built.Down<T>()[0];
    }

    private void Touch(TouchPhase phase, Vector2 at)
    {
        _stage.Input.Feed(0, phase, at);
        // Input only takes effect when a frame runs, so each touch is followed by one.
        Pass(0.01);
    }

    private void Pass(double seconds)
    {
        // The small limit absorbs rounding: without it, a tiny rest left by the subtractions could
        // add another frame.
        for (var left = seconds; left > 1e-6; left -= 0.01)
            _stage.Frame(0.01);
    }
}
