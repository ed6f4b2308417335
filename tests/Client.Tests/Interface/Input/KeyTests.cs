/*
 * Feeds raw keyboard, mouse and gamepad input into a small window stage and checks whether it
 * reaches a HUD button, the open window or the selection. Input is only queued by Feed and
 * FeedMouse; a test then has to run Frame or Pass before it looks at the result. HudButton makes a
 * button that logs "down", "click" and "up", so order and number of events are compared as one
 * string. One test needs real windows over a running game and uses a PlaySession instead of the
 * shared stage.
 */
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Platform.Input;
using Murvel.Platform.Objects;
using Murvel.Platform.Ui;

namespace Murvel.Client.Tests.Interface;

public sealed class KeyTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test case, so keys held or windows left
    /// open in one case do not carry over to the next.
    /// </summary>
    private readonly WindowStage _game = new();

    private GamepadManager Gamepad => _game.Game.GamepadManager;

    private InputState Input => _game.Stage.Input;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void AGamepadThatIsThereFromTheStartWorksAndSoDoesTheKeyboard()
    {
        // Letting go of a button that was never down makes pad 0 known without pressing anything.
        Input.Feed(0, PadButton.Home, down: false);
        var (button, log) = HudButton(ButtonName.West);

        // E is the keyboard's key for West, so this tap and the pad's each leave one round in the
        // log, and GamepadType follows the device used last.
        Tap(Key.E);
        Assert.Equal(GamepadType.Keyboard, Gamepad.GamepadType);
        Tap(PadButton.West);

        Assert.Equal(GamepadType.Xbox, Gamepad.GamepadType);
        Assert.Equal("down click up down click up", string.Join(' ', log));
        // A hotkey presses its button without selecting it.
        Assert.NotEqual(button.Owner, _game.Stage.Ui.Selected);
    }

    [Fact]
    public void AMousePinchesWithAnEmulatedFinger()
    {
        var (touches, zoom) = (_game.Game.TouchController, _game.Game.Owner.Add<TouchZoomController>());
        zoom.Init(_game.Game);
        // With this on, a single mouse button is enough to start the zoom that otherwise takes two
        // fingers.
        touches.EmulateOnePointPressing = true;
        Input.FeedMouse(new Vector2(400, 200));
        Input.Feed(MouseButton.Left, down: true);
        Frame();
        Assert.True(zoom.IsZooming);

        for (var x = 500; x <= 700; x += 100)
        {
            Input.FeedMouse(new Vector2(x, 200));
            Frame();
        }

        // The mouse went from x = 400 to x = 700, hence the 300: 0.5 + 0.375 = 0.875.
        Assert.Equal(0.5f + 300f / 800, zoom.CurrentValue, 0.001f);
        // The mouse button is still down here, so it is the flag alone that ends the zoom.
        touches.EmulateOnePointPressing = false;
        Frame();
        Assert.False(zoom.IsZooming);
    }

    [Theory]
    [InlineData("window")]
    [InlineData("hidden")]
    [InlineData("loading")]
    [InlineData("unplugged")]
    public void AHeldHotkeyIsAlwaysReleasedOnce(string what)
    {
        var (button, log) = HudButton(ButtonName.South);
        Input.Feed(0, PadButton.South, down: true);
        Frame();

        // Each case takes the held button out of play in another way: a window covers it, it is
        // hidden, hotkeys are switched off, or the pad is gone.
        if (what == "window")
            _game.Get<ShowMessageNotifyDialog>().ShowConfirmDelete(() => log.Add("confirmed"));
        else if (what == "hidden")
            button.Owner.SetActive(false);
        else if (what == "loading")
            Gamepad.IsEnabled = false;
        else
            Input.FeedDisconnect(0);
        // One frame has to be enough for the release; otherwise the button would stay down with
        // nobody holding it.
        Frame();
        Assert.Equal("down click up", string.Join(' ', log));

        // The player's own release comes late and must add no second "up". The missing "confirmed"
        // also shows that the held button did not answer the question that opened over it.
        Input.Feed(0, PadButton.South, down: false);
        Frame();
        Assert.Equal("down click up", string.Join(' ', log));
    }

    [Fact]
    public void WhileSelectIsHeldAGamepadReachesTheRestOfTheHud()
    {
        var (offer, attack) = (HudButton(ButtonName.Offer).Log, HudButton(ButtonName.South).Log);

        // South is tapped before, during and after Select is held. Only the middle tap goes to the
        // offer button, so attack logs two rounds and offer one.
        Tap(PadButton.South);
        Input.Feed(0, PadButton.Select, down: true);
        // Select gets a frame of its own, so that it is already held when South arrives.
        Frame();
        Tap(PadButton.South);
        Input.Feed(0, PadButton.Select, down: false);
        Frame();
        Tap(PadButton.South);

        Assert.Equal(("down click up", "down click up down click up"), (string.Join(' ', offer), string.Join(' ', attack)));
    }

    [Fact]
    public void KeysDoNotPressTheButtonThatWasClickedLast()
    {
        var (button, log) = HudButton(ButtonName.Start);
        // A click leaves a button selected. This one listens to Start, so an entry in the log
        // would mean that Space or Enter had acted on the selection.
        button.Select();

        Tap(Key.Space);
        Tap(Key.Enter);

        Assert.Empty(log);
    }

    [Fact]
    public void ThePressThatAnswersAQuestionDoesNotReachTheHudBehindIt()
    {
        var (_, log) = HudButton(ButtonName.South);
        // The answer writes to the same log as the HUD button, so a press that went through to the
        // HUD would stand next to "confirmed".
        _game.Get<ShowMessageNotifyDialog>().ShowConfirmCancel("ui_ok_button", "ui_ok_button", () => log.Add("confirmed"));

        Frame();
        Tap(Key.Enter);

        Assert.Equal(["confirmed"], log);
    }

    [Fact]
    public void AQuestionNamesTheKeyThatCancelsOnceTheRingIsThere()
    {
        var question = _game.Get<ShowMessageNotifyDialog>();
        question.ShowConfirmCancel("ui_ok_button", "ui_ok_button", () => { });
        Frame();

        Tap(Key.Left);
        Assert.True(question.Owner.Find("selectedKey")!.ActiveInTree);
        // The hint has to go again when the selection moves to the other answer, so it follows the
        // selection and is not just switched on by the first key.
        Tap(Key.Right);
        Assert.False(question.Owner.Find("selectedKey")!.ActiveInTree);
    }

    [Fact]
    public void WhoeverWalksOnAndStrikesWhenAskedWhetherToQuitStays()
    {
        var question = _game.Get<SystemMessageDialog>();
        question.ShowCloseApp();
        Frame();
        // None of these keys may count as a yes, even if the question is gone before the last of
        // them is tapped.
        foreach (var key in (Key[])[Key.A, Key.D, Key.S, Key.F])
            Tap(key);
        Assert.Equal((false, 0), (question.IsShow, _game.Quits));

        // The counterpart: H does quit, so the zero above is not owed to a counter that stands
        // still.
        question.ShowCloseApp();
        Frame();
        Tap(Key.H);
        Assert.Equal(1, _game.Quits);
    }

    /// <summary>The back key acts when it is let go, and by then the window that it was meant for may have closed by itself.</summary>
    [Fact]
    public void WhoeverWantsToCloseAWindowIsNotAskedWhetherToQuit()
    {
        using var play = PlaySession.AtHome();
        // Down leaves Escape held and Frames lets the game see the press while the window is still
        // there; only then may the window be closed.
        play.Press(Key.Tab).Until(() => play.TopWindow is not null).Pass(0.5).Down(Key.Escape).Frames();
        play.Game.DialogsManager.CloseAllDialogs();
        Assert.Null(play.Frames().Up(Key.Escape).Pass(0.5).TopWindow);

        // A full press that begins with no window open does bring the question, so Escape is
        // ignored only for the press begun over a window.
        Assert.IsType<SystemMessageDialog>(play.Press(Key.Escape).Pass(0.5).TopWindow);
    }

    [Fact]
    public void TheKeyOfTheMurvelsLeavesTheSelectionOfAWindowAlone()
    {
        var steps = 0;
        Gamepad.GamepadNavigation.OnMove += (_, _) => steps++;
        _game.Get<ShowMessageNotifyDialog>().ShowConfirmCancel("ui_ok_button", "ui_ok_button", () => { });
        Frame();

        // Other letters such as G and K do move the selection over a window, but P must not. The
        // step counted for Right shows that the counter works.
        Tap(Key.P);
        Assert.Equal(0, steps);
        Tap(Key.Right);
        Assert.Equal(1, steps);
    }

    [Fact]
    public void ADirectionThatWasHeldDoesNotMoveInANewWindowAndOtherwiseRepeats()
    {
        var steps = new List<double>();
        Gamepad.GamepadNavigation.OnMove += (_, _) => steps.Add(_game.Stage.Time.RealNow);
        // S is down before the dialog opens and stays down, so for the whole second below it must
        // not move the new selection.
        Input.Feed(Key.S, down: true);
        Frame();
        _game.Get<OptionSelectDialogController>().Show(["a", "b", "c"], 0, null);
        _game.Pass(1);
        Assert.Empty(steps);

        // Only a release and a fresh press make the direction count again.
        Input.Feed(Key.S, down: false);
        Frame();
        Input.Feed(Key.S, down: true);
        _game.Pass(1);

        // The first repeat comes after about 0.2 seconds and the next after about 0.1. Steps fall
        // on frames, so each range allows about 0.06 seconds of delay but next to nothing in the
        // other direction.
        Assert.InRange(steps[1] - steps[0], 0.199, 0.26);
        Assert.InRange(steps[2] - steps[1], 0.099, 0.16);
        // One second brings more steps than there are options, and the selection ends on the last.
        Assert.Equal("c", _game.Stage.Ui.Selected!.Down<Text>()[0].Value);
    }

    /// <summary>As on a page with one button, after a page that said that something loads.</summary>
    [Fact]
    public void ADirectionSelectsTheOnlyButtonAgainThatWasGoneForAMoment()
    {
        var window = _game.Get<SpeechDialogController>();
        window.Show();
        var button = window.Owner.Find("confirmButton")!.Get<Button>()!;
        // With the others switched off, no neighbour is left to move to, and the direction can
        // only find this button.
        foreach (var other in window.Owner.Down<Selectable>().Where(other => other != button))
            other.Interactable = false;
        button.Select();
        Frame();

        // The button is gone for one frame and back for one before the key comes, so Down meets it
        // shown but has to select it anew.
        button.Owner.SetActive(false);
        Frame();
        button.Owner.SetActive(true);
        Frame();
        Tap(Key.Down);

        Assert.Equal(button.Owner, _game.Stage.Ui.Selected);
    }

    [Fact]
    public void LettersAreNotHotkeysWhileThePlayerTypes()
    {
        var pressed = 0;
        // E is a key of West, so without the text field the first tap below would already count.
        Gamepad.GetButton(ButtonName.West).OnPress += (ref bool _) => pressed++;
        var window = _game.Get<SpeechDialogController>();
        window.Show();

        foreach (var key in (Key[])[Key.E, Key.G, Key.K])
            Tap(key);
        Assert.Equal((0, true), (pressed, _game.Stage.Ui.IsTyping));

        // Down moves out of the text field; after that the same E is a hotkey again.
        Tap(Key.Down);
        Tap(Key.E);
        Assert.Equal(1, pressed);
    }

    [Fact]
    public void NoKeyPressesABlockedButton()
    {
        var window = _game.Get<SpeechDialogController>();
        window.Show();
        var button = window.Owner.Find("confirmButton")!.Get<Button>()!;
        button.SetBlocked("Needs an axe");
        button.Select();

        Tap(Key.Enter);
        Tap(Key.E);

        // The press is judged by its effect: the window is still open, so neither key got through
        // to the blocked button.
        Assert.True(window.IsShow);
    }

    [Fact]
    public void PollingAllocatesNothing()
    {
        // A key and a stick stay held throughout, so that polling has something to report in each
        // frame.
        Input.Feed(Key.W, down: true);
        Input.Feed(0, GamepadStick.Right, Vector2.One);
        _game.Game.InitialLoadingScreen.Owner.SetActive(false);
        // This second is a warm-up: whatever is created once, on first use, is allocated before
        // the count begins.
        _game.Pass(1);

        var before = GC.GetAllocatedBytesForCurrentThread();
        _game.Pass(1);

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    /// <summary>
    /// Puts a button with a hotkey on a canvas of its own. The returned list stays attached to the
    /// button and grows with later frames, so it can be read again after each step.
    /// </summary>
    private (Button Button, List<string> Log) HudButton(ButtonName key)
    {
        var log = new List<string>();
        var node = new SceneObject(_game.Stage, "button", Canvas.Create(_game.Stage, "hud").Owner);
        var (button, presses) = (node.Add<Button>(), node.Add<PressHandler>());
        button.Clicked += () => log.Add("click");
        presses.OnPressed += () => log.Add("down");
        presses.OnReleased += () => log.Add("up");
        node.Add<GamepadButtonHotkey>(hotkey => hotkey.ButtonName = key);
        return (button, log);
    }

    private void Frame() => _game.Stage.Frame(0.05);

    /// <summary>
    /// Press and release get a frame each, so a tap takes 0.1 seconds of stage time.
    /// </summary>
    private void Tap(Key key)
    {
        Input.Feed(key, down: true);
        Frame();
        Input.Feed(key, down: false);
        Frame();
    }

    /// <summary>
    /// Press and release fall into the same frame, so tests with this tap also require that a press
    /// shorter than a frame is not lost.
    /// </summary>
    private void Tap(PadButton button)
    {
        Input.Feed(0, button, down: true);
        Input.Feed(0, button, down: false);
        Frame();
    }
}
