/*
 * Checks how touches, keys and gamepads reach handlers, buttons, scroll views and the selection.
 * Handlers and click events write into the shared call list, so a test compares both what was
 * called and in which order. Boxes are placed in screen coordinates, even inside a parent, with y
 * counting upwards, and touches use the same ones. A finger is followed by its number from Began
 * to Ended or Canceled, so these phases have to come in order.
 */
using Murvel.Platform.Input;
using Murvel.Platform.Objects;
using Murvel.Platform.Ui;

namespace Murvel.Platform.Tests.Ui;

public sealed class PointerTests
{
    private readonly UiStage _ui = new();
    private readonly List<string> _calls = [];

    [Fact]
    public void AllHandlersOfTheHitObjectAreCalledInOrderEvenOnAControlThatIsOff()
    {
        // Two recorders stand around the button as components of one object, which shows the order
        // of the calls among them.
        var box = _ui.Box(100, 100, 200, 100);
        box.Add<Presses>(r => (r.Calls, r.Name) = (_calls, "first"));
        var button = box.Add<Button>(b => b.Interactable = false);
        button.Clicked += () => _calls.Add("clicked");
        box.Add<Presses>(r => (r.Calls, r.Name) = (_calls, "second"));
        // The label is hit first but has no handler, so the tap goes up to the box.
        var label = _ui.Box(150, 120, 20, 20, box);

        _ui.Tap(155, 125);
        // Switching the button off silences only its own click. The other handlers of the object
        // are still called, phase by phase.
        Assert.Equal(["first down", "second down", "first up", "second up", "first click", "second click"], _calls);

        _calls.Clear();
        button.Interactable = true;
        _ui.Tap(155, 125);
        // The first four entries are the downs and ups. Among the clicks the button now stands in
        // its place between the two recorders.
        Assert.Equal(["first click", "clicked", "second click"], _calls[4..]);
        Assert.Same(box, _ui.Stage.Ui.Selected);

        _calls.Clear();
        _ui.Touch(0, TouchPhase.Began, 155, 125);
        // Let go elsewhere, the press still ends on the box where it began, but it is no click.
        _ui.Touch(0, TouchPhase.Ended, 500, 500);
        Assert.DoesNotContain("clicked", _calls);
        Assert.Contains("first up", _calls);
        // A tap on empty ground clears the selection.
        _ui.Tap(500, 500);
        Assert.Null(_ui.Stage.Ui.Selected);
        // The topmost hit comes first, so the child stands before its parent.
        Assert.Equal([label, box], _ui.Stage.Ui.HitAll(new(155, 125)));
    }

    [Fact]
    public void ADropReachesItsTargetBeforeTheDragEndsAndTwoFingersDontDisturbEachOther()
    {
        _ui.Box(0, 0, 100, 100).Add<Drags>(r => (r.Calls, r.Name) = (_calls, "source"));
        _ui.Box(300, 0, 100, 100).Add<Drags>(r => (r.Calls, r.Name) = (_calls, "target"));
        _ui.Box(600, 0, 100, 100).Add<Button>().Clicked += () => _calls.Add("clicked");

        _ui.Touch(1, TouchPhase.Began, 50, 50);
        // Five pixels are too few to start a drag, so nothing is called yet.
        _ui.Touch(1, TouchPhase.Moved, 55, 50);
        Assert.Empty(_calls);
        _ui.Touch(1, TouchPhase.Moved, 200, 50);
        // The second finger presses and releases a button in the middle of the first one's drag.
        // Its click must come through, and the drag must go on.
        _ui.Touch(2, TouchPhase.Began, 650, 50);
        _ui.Touch(1, TouchPhase.Moved, 350, 50);
        _ui.Touch(2, TouchPhase.Ended, 650, 50);
        _ui.Touch(1, TouchPhase.Ended, 350, 50);

        // The drop comes before the end, so a source can still tell in its end handler whether it
        // was taken.
        Assert.Equal(["source begin", "source drag", "source drag", "clicked", "target drop", "source end"], _calls);
    }

    [Fact]
    public void TheBarOfAScrollViewIsDraggedAlongIt()
    {
        var view = _ui.Box(0, 0, 400, 100);
        var content = _ui.Box(0, 0, 1600, 100, view);
        var scroll = view.Add<ScrollView>(s => (s.Content, s.Horizontal, s.Vertical) = ((Rect)content.Transform, true, false));
        // The size given here does not matter, as the bar takes its own from the view. The frame
        // below lets that happen before the touch.
        var bar = _ui.Box(0, 0, 1, 1, view);
        bar.Add<ScrollBar>(b => (b.View, b.Horizontal) = (scroll, true));
        _ui.Frame();

        // It is a quarter of the view, as the view is of its content.
        _ui.Touch(0, TouchPhase.Began, 50, 5);
        // The bar is 100 long and can travel 300, so 150 pixels are half of the way. Going on to
        // 900 stops at the end, with the bar's left edge at 300.
        _ui.Touch(0, TouchPhase.Moved, 200, 5);
        Assert.Equal(0.5f, scroll.NormalizedPosition.X, 2);
        _ui.Touch(0, TouchPhase.Moved, 900, 5);
        _ui.Touch(0, TouchPhase.Ended, 900, 5);
        Assert.Equal(1, scroll.NormalizedPosition.X, 2);
        Assert.Equal(300, bar.Transform.Position.X, 0);
    }

    [Fact]
    public void ADragOfAScrollViewCancelsTheClickOfTheButtonInIt()
    {
        var view = _ui.Box(0, 0, 200, 300);
        view.Add<Mask>();
        // The content is 700 higher than the view. At -700 its upper edge meets that of the view,
        // which is the start of the list.
        var content = _ui.Box(0, -700, 200, 1000, view);
        var scroll = view.Add<ScrollView>(s => s.Content = (Rect)content.Transform);
        _ui.Box(0, 100, 200, 100, content).Add<Button>().Clicked += () => _calls.Add("clicked");
        _ui.Box(0, 500, 200, 100, content).Add<Button>().Clicked += () => _calls.Add("hidden");

        _ui.Touch(0, TouchPhase.Began, 50, 150);
        _ui.Touch(0, TouchPhase.Moved, 50, 180);
        // Within its range the content follows the finger one to one, by 30.
        Assert.Equal(-670, content.Transform.Position.Y, 1);
        _ui.Touch(0, TouchPhase.Ended, 50, 180);
        // The release leaves some speed, so the content glides on a little.
        Assert.InRange(content.Transform.Position.Y, -669, -640);
        _ui.Touch(0, TouchPhase.Began, 50, 170);
        // Putting a finger down stops the glide at once. The cancelled touch then must not count
        // as a click.
        Assert.Equal(0, scroll.Velocity.Y);
        _ui.Touch(0, TouchPhase.Canceled, 50, 170);
        _ui.Tap(50, 530);
        Assert.Empty(_calls);
        _ui.Tap(50, 150);
        Assert.Equal(["clicked"], _calls);

        // Zero is the end of the list, where the lower edges of content and view meet.
        scroll.NormalizedPosition = new(0, 0);
        Assert.Equal(0, content.Transform.Position.Y, 1);
        _ui.Touch(0, TouchPhase.Began, 50, 50);
        _ui.Touch(0, TouchPhase.Moved, 50, 250);
        // Pulled past the end by 200, the content follows only in part, and it springs back once
        // it is let go.
        Assert.InRange(content.Transform.Position.Y, 20, 150);
        _ui.Touch(0, TouchPhase.Ended, 50, 250);
        for (var i = 0; i < 60; i++)
            _ui.Frame();
        Assert.Equal(0, content.Transform.Position.Y, 1);
    }

    [Fact]
    public void GroupsLetPointersThroughOrSwitchControlsOff()
    {
        _ui.Box(0, 0, 100, 100).Add<Button>().Clicked += () => _calls.Add("behind");
        var front = _ui.Box(0, 0, 100, 100);
        var group = front.Add<CanvasGroup>();
        _ui.Box(0, 0, 100, 100, front).Add<Button>().Clicked += () => _calls.Add("front");

        _ui.Tap(50, 50);
        // A group that is not interactable still catches the tap, so neither button is clicked.
        // Only without BlocksInput does the tap reach the one behind.
        group.Interactable = false;
        _ui.Tap(50, 50);
        group.BlocksInput = false;
        _ui.Tap(50, 50);
        Assert.Equal(["front", "behind"], _calls);
        Assert.Null(front.Get<Image>()!.Sprite);
    }

    [Fact]
    public void KeysAndGamepadsMoveTheSelectionToTheNeighbourAndUseIt()
    {
        // Two rows of three: 0 to 2 below and 3 to 5 above, since y counts upwards.
        var boxes = Enumerable.Range(0, 6).Select(i => _ui.Box(i % 3 * 200, i / 3 * 100, 150, 60)).ToArray();
        foreach (var (i, box) in boxes.Index())
            box.Add<Button>().Clicked += () => _calls.Add($"{i}");
        boxes[1].Get<Button>()!.Interactable = false;
        var keys = _ui.Canvas.Owner.Add<KeyNavigation>();
        keys.Cancelled += () => _calls.Add("back");

        // With nothing selected the first key only picks a start. The next one skips box 1, which
        // is off, and lands on box 2.
        _ui.Press(Key.Right);
        Assert.Same(boxes[0], _ui.Stage.Ui.Selected);
        _ui.Press(Key.Right);
        Assert.Same(boxes[2], _ui.Stage.Ui.Selected);
        _ui.Press(Key.Enter);
        _ui.Press(Key.Up);
        // Up led from 2 to 5. The stick is held for two frames but moves one step only, to 4; a
        // second step would make the click below report 3.
        _ui.Stage.Input.Feed(0, GamepadStick.Left, new(-1, 0));
        _ui.Frame();
        _ui.Frame();
        _ui.Stage.Input.Feed(0, GamepadStick.Left, default);
        _ui.Stage.Input.Feed(0, PadButton.South, true);
        _ui.Frame();
        _ui.Press(Key.Escape);
        Assert.Equal(["2", "4", "back"], _calls);
    }

    [Fact]
    public void AWideButtonHasANeighbourOverItsCorner()
    {
        // The corner button lies close above the left end of the wide one, far from its middle.
        // The third is right over the middle but 250 away, and the nearer one must win.
        var wide = _ui.Box(0, 0, 600, 50).Add<Button>();
        var corner = _ui.Box(0, 60, 100, 50).Add<Button>();
        _ui.Box(250, 300, 100, 50).Add<Button>();
        _ui.Canvas.Owner.Add<KeyNavigation>();

        wide.Select();
        _ui.Press(Key.Up);
        Assert.Same(corner.Owner, _ui.Stage.Ui.Selected);
    }

    [Fact]
    public void AGridsShortLastRowIsReachedFromEachColumn()
    {
        var grid = _ui.Box(0, 0, 600, 400);
        var last = _ui.Box(0, 100, 100, 100, grid).Add<Button>();
        var cells = Enumerable.Range(0, 4).Select(i => _ui.Box(i * 110, 210, 100, 100, grid).Add<Button>()).ToArray();
        // This button is nearer in x to the fourth cell than the last one of the grid, but it lies
        // outside the grid and further down, and must not be chosen.
        _ui.Box(460, 0, 400, 50).Add<Button>();
        _ui.Canvas.Owner.Add<KeyNavigation>();

        cells[3].Select();
        _ui.Press(Key.Down);
        Assert.Same(last.Owner, _ui.Stage.Ui.Selected);
    }

    private sealed class Presses : Component, IPointerDownHandler, IPointerUpHandler, IPointerClickHandler
    {
        /// <summary>
        /// The test puts its own list here, so that several recorders write into one sequence.
        /// </summary>
        public List<string> Calls = [];
        public string Name = "";

        public void OnPointerDown(PointerEvent pointer) => Calls.Add($"{Name} down");

        public void OnPointerUp(PointerEvent pointer) => Calls.Add($"{Name} up");

        public void OnPointerClick(PointerEvent pointer) => Calls.Add($"{Name} click");
    }

    /// <summary>
    /// One type plays both parts: as the source it gets begin, drag and end, as the target under
    /// the finger the drop.
    /// </summary>
    private sealed class Drags : Component, IDragHandler, IDropHandler
    {
        public List<string> Calls = [];
        public string Name = "";

        public void OnBeginDrag(PointerEvent pointer) => Calls.Add($"{Name} begin");

        public void OnDrag(PointerEvent pointer) => Calls.Add($"{Name} drag");

        public void OnEndDrag(PointerEvent pointer) => Calls.Add($"{Name} end");

        public void OnDrop(PointerEvent pointer) => Calls.Add($"{Name} drop");
    }
}
