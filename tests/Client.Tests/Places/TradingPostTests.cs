/*
 * Loads one trading window onto a Stage, feeds it touches, keys and pad buttons, and reads the
 * result from the components below the window. xUnit makes a new instance for each test, so the
 * constructor gives each one a fresh stage, window and log. Input is followed by a frame in which
 * the window can react: Touch and Press see to that themselves, while FeedText needs a call of
 * Frames after it. The tests end by expecting _log to be empty.
 */
using System.Numerics;
using Murvel.Fixtures.Showcase;
using Murvel.Platform.Input;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Ui;

namespace Murvel.Client.Tests.Places;

/// <summary>Works a whole window without a screen: by fingers, by keys and by gamepad.</summary>
public sealed class TradingPostTests
{
    private readonly Stage _stage = new(FixtureContent.Create());
    private readonly List<string> _log = [];
    private readonly SceneObject _window;

    public TradingPostTests()
    {
        // Subscribed before the window is loaded, so that whatever is logged while loading counts
        // too.
        _stage.Log.Written += (_, text, _) => _log.Add(text);
        _stage.Screen.Resize(1920, 1080);
        _window = _stage.Assets.Load<SceneObject>("showcase/TradingPost")!.Copy();
        Frames(2);
    }

    private WareList Wares => Only<WareList>();

    private Bag Bag => Only<Bag>();

    private int Money => Only<TradingPost>().Money;

    [Fact]
    public void FingersSearchBuyAndMoveThings()
    {
        Assert.InRange(Wares.VisibleHolders.Count, 7, 12);
        Tap(Only<InputField>());
        _stage.Input.FeedText("old bow");
        Frames(1);
        Assert.Equal(10, Wares.ItemsCount);
        Assert.Equal("10 wares", Find("found").Get<Text>()!.Value);

        Tap(Find("affordable"));
        Assert.InRange(Wares.ItemsCount, 1, 9);

        var row = Wares.HolderOf(0)!.View;
        Tap(row);
        Assert.True(Only<BuyDialog>().IsOpen);
        // Ten frames are a third of a second, by which time the dialog must have faded in fully.
        Frames(10);
        Assert.Equal(1, Only<BuyDialog>().Get<CanvasGroup>()!.Alpha);
        var (ware, price) = (row.Ware!, row.Ware!.Price);
        Tap(Find("buy"));
        Assert.False(Only<BuyDialog>().IsOpen);
        Assert.Equal(150 - price, Money);

        Tap(Toggles[1]);
        Assert.Same(ware, Bag.Cells[5].Ware);
        var (first, second, last) = (CenterOf(Bag.Cells[0]), CenterOf(Bag.Cells[1]), CenterOf(Bag.Cells[23]));
        var (sword, shield) = (Bag.Cells[0].Ware, Bag.Cells[1].Ware);
        // Two fingers drag at once: the first takes the sword from cell 0 to 23, the second the
        // shield from cell 1 to 0. The first lets go before the second, so cell 0 is free when the
        // shield lands and cell 1 ends empty.
        Touch(1, TouchPhase.Began, first);
        Touch(2, TouchPhase.Began, second);
        Touch(1, TouchPhase.Moved, last);
        Touch(2, TouchPhase.Moved, first);
        Touch(1, TouchPhase.Ended, last);
        Touch(2, TouchPhase.Ended, first);
        Assert.Equal((shield, null, sword), (Bag.Cells[0].Ware, Bag.Cells[1].Ware, Bag.Cells[23].Ware));
        Assert.Empty(_log);
    }

    [Fact]
    public void KeysAloneReachEverything()
    {
        Press(Key.Down);
        Assert.Same(Toggles[0].Owner, _stage.Ui.Selected);
        Press(Key.Down);
        Assert.True(Only<InputField>().IsFocused);
        _stage.Input.FeedText("axe");
        Frames(1);
        // With one row to a press, the first lands on item 0 and the twentieth on item 19. The
        // list must have scrolled along, which the check of the screen areas below proves.
        for (var i = 0; i < 20; i++)
            Press(Key.Down);
        Frames(20);
        var chosen = _stage.Ui.Selected!.Get<WareView>()!;
        Assert.Equal(19, Wares.VisibleHolders.Single(holder => holder.View == chosen).ItemIndex);
        Assert.True(((Rect)Wares.Transform).ScreenArea().Contains(((Rect)chosen.Transform).ScreenArea().Center));

        Press(Key.Enter);
        Assert.Same(Find("buy"), _stage.Ui.Selected);
        Press(Key.Up);
        Press(Key.Escape);
        Assert.False(Only<BuyDialog>().IsOpen);
        // Escape must cost nothing and give the selection back to the row from which the dialog
        // was opened.
        Assert.Equal((150, chosen.Owner), (Money, _stage.Ui.Selected));
        Assert.Empty(_log);
    }

    [Fact]
    public void AGamepadAloneMovesThings()
    {
        Press(PadButton.Down);
        Press(PadButton.Right);
        Press(PadButton.South);
        Assert.True(Toggles[1].IsOn);
        Press(PadButton.Down);
        var from = _stage.Ui.Selected!.Get<BagCell>()!;
        var ware = from.Ware;
        Press(PadButton.South);
        Press(PadButton.Down);
        Press(PadButton.South);
        // Without this check two empty cells would pass, since null is the same as null.
        Assert.NotNull(ware);
        Assert.Null(from.Ware);
        Assert.Same(ware, _stage.Ui.Selected!.Get<BagCell>()!.Ware);
        Assert.Empty(_log);
    }

    private Toggle[] Toggles => [.. _window.Down<Toggle>().Where(toggle => toggle.Group is not null)];

    /// <summary>
    /// Counts inactive objects too, so a closed dialog is found as well, and fails unless there is
    /// exactly one.
    /// </summary>
    private T Only<T>() where T : class => Assert.Single(_window.Down<T>(inactive: true));

    private SceneObject Find(string name) => _window.Find(name)!;

    private static Vector2 CenterOf(Component view) => ((Rect)view.Transform).ScreenArea().Center;

    private void Frames(int count)
    {
        // A frame lasts a thirtieth of a second, so 20 frames are two thirds of a second.
        for (var i = 0; i < count; i++)
            _stage.Frame(1 / 30.0);
    }

    private void Touch(int finger, TouchPhase phase, Vector2 position)
    {
        _stage.Input.Feed(finger, phase, position);
        Frames(1);
    }

    private void Tap(Component view) => Tap(view.Owner);

    private void Tap(SceneObject thing)
    {
        var center = ((Rect)thing.Transform).ScreenArea().Center;
        Touch(0, TouchPhase.Began, center);
        Touch(0, TouchPhase.Ended, center);
    }

    private void Press(Key key)
    {
        _stage.Input.Feed(key, true);
        Frames(1);
        _stage.Input.Feed(key, false);
        Frames(1);
    }

    private void Press(PadButton button)
    {
        _stage.Input.Feed(0, button, true);
        Frames(1);
        _stage.Input.Feed(0, button, false);
        Frames(1);
    }
}
