/*
 * Drives input fields, toggles and buttons through simulated taps, typing and key presses and
 * checks the state they end in. The tests share one UiStage field, but xUnit builds a new instance
 * of the class per test, so focus, selection and clipboard start afresh. Input goes in through the
 * stage helper or straight into its Input and Ui, and the asserts read the controls right after
 * it. The steps within a test build on each other, so their order matters.
 */
using Murvel.Platform.Input;
using Murvel.Platform.Objects;
using Murvel.Platform.Ui;

namespace Murvel.Platform.Tests.Ui;

public sealed class ControlTests
{
    private readonly UiStage _ui = new();

    [Fact]
    public void AnInputFieldWritesWhatLimitAndValidatorLetThrough()
    {
        // The value goes in before the validator is set, so "ab" stays in lower case while later
        // letters are raised.
        var field = MakeField("ab");
        var changes = new List<string>();
        field.Changed += changes.Add;
        field.CharacterLimit = 6;
        // A returned '\0' drops the character, so "c1d" adds only "CD".
        field.Validator = (_, _, added) => char.IsDigit(added) ? '\0' : char.ToUpperInvariant(added);

        // Nothing has the focus yet, so this text must not show up in the value compared below.
        _ui.Type("ignored");
        _ui.Tap(195, 20);
        Assert.True(field.IsFocused);
        _ui.Type("c1d");
        Assert.Equal("abCD", field.Value);
        // The caret moves between C and D, so Backspace takes the C. Of "wxyz" only three letters
        // fit: "abD" has 3 of 6 characters, and the z is dropped.
        _ui.Press(Key.Left);
        _ui.Press(Key.Backspace);
        _ui.Type("wxyz");
        Assert.Equal("abWXYD", field.Value);
        // A call of Type is told as one change, not one per letter.
        Assert.Equal(["abCD", "abD", "abWXYD"], changes);

        // The field is copied while it is being edited. The copy must carry the edited text and
        // have exactly one child under its label.
        var copy = field.Copy(_ui.Canvas.Owner);
        Assert.Equal(("abWXYD", 1), (copy.Value, copy.Label!.Owner.Children.Count));
        copy.Owner.DestroyNow();

        // Escape brings back the text from before the editing, "ab". After the second Escape typed
        // letters no longer arrive.
        _ui.Press(Key.Escape);
        Assert.Equal("ab", field.Value);
        _ui.Press(Key.Escape);
        _ui.Type("x");
        Assert.Equal(("ab", false), (field.Value, _ui.Stage.Ui.IsTyping));
        // Submit starts typing without a pointer, and a tap far outside the field ends it again.
        _ui.Stage.Ui.Submit(field.Owner);
        Assert.True(_ui.Stage.Ui.IsTyping);
        _ui.Tap(1000, 900);
        _ui.Type("x");
        Assert.Equal("ab", field.Value);
    }

    [Fact]
    public void ATouchPutsTheCaretIntoTheLineThatItMeets()
    {
        // The three taps at heights 75, 45 and 15 meet the first, the empty second and the third
        // line, as y counts upwards. A tap right of a line puts the caret at its end, one at the
        // left edge before its first letter.
        var field = MakeField("one\n\nthree", height: 90);
        field.MultiLine = field.Label!.Wrap = true;
        _ui.Tap(190, 75);
        _ui.Type("A");
        _ui.Tap(190, 45);
        _ui.Type("B");
        _ui.Tap(1, 15);
        _ui.Type("C");
        Assert.Equal("oneA\nB\nCthree", field.Value);
        _ui.Press(Key.Enter);
        Assert.Equal("oneA\nB\nC\nthree", field.Value);
    }

    [Fact]
    public void TheSelectionOfAnInputFieldGoesThroughTheClipboard()
    {
        var field = MakeField("one two");
        _ui.Tap(195, 20);
        // Control and Shift are never released, so the keys below count as shortcuts: Left selects
        // the last word, X cuts, V pastes and A selects the whole text.
        _ui.Stage.Input.Feed(Key.LeftControl, true);
        _ui.Stage.Input.Feed(Key.LeftShift, true);
        _ui.Press(Key.Left);
        _ui.Press(Key.X);
        Assert.Equal(("one ", "two"), (field.Value, _ui.Stage.Input.Clipboard));
        _ui.Press(Key.V);
        _ui.Press(Key.V);
        Assert.Equal("one twotwo", field.Value);
        _ui.Press(Key.A);
        _ui.Press(Key.V);
        Assert.Equal("two", field.Value);
    }

    [Fact]
    public void OneToggleOfAGroupIsOnAndOnlyRealChangesAreTold()
    {
        var group = _ui.Canvas.Owner.Add<ToggleGroup>();
        var told = new List<string>();
        // ToArray makes the toggles once. Left lazy, the query would add new ones each time it is
        // read.
        var toggles = Enumerable.Range(0, 3).Select(i =>
        {
            var toggle = _ui.Box(i * 100, 0, 80, 80).Add<Toggle>(t => t.Group = group);
            toggle.Changed += isOn => told.Add($"{i} {isOn}");
            return toggle;
        }).ToArray();

        _ui.Tap(10, 10);
        // The second tap on the active toggle changes nothing and tells nothing, because the group
        // does not allow none yet.
        _ui.Tap(10, 10);
        _ui.Tap(110, 10);
        Assert.Equal(["0 True", "0 False", "1 True"], told);
        Assert.Same(toggles[1], group.Active);
        // The silent change still moves the group's active toggle, but neither the one going on
        // nor the one going off is told.
        toggles[2].SetSilently(true);
        Assert.Equal(3, told.Count);
        Assert.Same(toggles[2], group.Active);
        group.AllowsNone = true;
        _ui.Tap(210, 10);
        Assert.Null(group.Active);
    }

    [Fact]
    public void KeysFollowAListToItsEndAndReachTheButtonsWithinARow()
    {
        // The view shows three of the six cells, and the button beside it starts where the view
        // ends. Moving right from the third cell must still reach the fourth, which is out of
        // sight, before it leaves the list.
        var view = _ui.Box(0, 0, 300, 100);
        var content = _ui.Box(0, 0, 600, 100, view);
        var cells = Enumerable.Range(0, 6).Select(i => _ui.Box(100 * i, 0, 90, 90, content).Add<Button>()).ToArray();
        var beside = _ui.Box(300, 0, 200, 90).Add<Button>();
        var inner = _ui.Box(420, 20, 50, 50, beside.Owner).Add<Button>();
        view.Add<ScrollView>(scroll => (scroll.Content, scroll.Horizontal, scroll.Vertical) = ((Rect)content.Transform, true, false));
        cells[0].Select();

        foreach (var next in (Button[])[.. cells[1..], beside, inner])
        {
            _ui.Stage.Ui.Move(_ui.Stage.Ui.Selected!, MoveDirection.Right);
            Assert.Same(next.Owner, _ui.Stage.Ui.Selected);
            // The frames give the view time to scroll to the selection before the next move is
            // made from there.
            for (var i = 0; i < 30; i++)
                _ui.Frame();
        }
    }

    [Fact]
    public void TheWayToEitherSideLeadsPastWhatIsReachedFromAboveAndBelow()
    {
        var cell = _ui.Box(0, 0, 90, 90).Add<Button>();
        var shop = _ui.Box(200, 100, 40, 40).Add<Button>();
        var worker = _ui.Box(600, 0, 200, 90).Add<Button>();
        AssertMove(cell, MoveDirection.Right, shop);

        // With vertical navigation the shop is passed over on the way right, though it is nearer
        // than the worker. It is still reached from below, and a move right out of it still works.
        shop.Navigation = NavigationMode.Vertical;
        AssertMove(cell, MoveDirection.Right, worker);
        AssertMove(cell, MoveDirection.Up, shop);
        AssertMove(shop, MoveDirection.Right, worker);

        void AssertMove(Button from, MoveDirection direction, Button to)
        {
            from.Select();
            _ui.Stage.Ui.Move(from.Owner, direction);
            Assert.Same(to.Owner, _ui.Stage.Ui.Selected);
        }
    }

    /// <summary>
    /// The label fills the box and takes no raycasts, so taps land on the box that carries the
    /// field. The text is set on the label before the field is added, and the field takes its value
    /// from there.
    /// </summary>
    private InputField MakeField(string value, float height = 40)
    {
        var box = _ui.Box(0, 0, 200, height);
        var label = new SceneObject(_ui.Stage, "label", box).Add<Text>(text => (text.Value, text.RaycastTarget) = (value, false));
        label.Rect.Stretch();
        return box.Add<InputField>(field => field.Label = label);
    }
}
