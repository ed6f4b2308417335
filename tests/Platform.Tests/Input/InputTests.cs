/*
 * Feeds raw key, mouse and touch events to the stage's input and checks what a game sees of them.
 * Events are fed first and Stage.Frame then turns them into the state of that frame, so each
 * expectation follows a frame.
 */
using System.Numerics;
using Murvel.Platform.Input;
using Murvel.Platform.Stages;

namespace Murvel.Platform.Tests.Input;

public class InputTests
{
    private readonly Stage _stage = new();

    [Fact]
    public void AKeyIsPressedForOneFrameHeldUntilItComesUpAndReleasedForOne()
    {
        _stage.Input.Feed(Key.W, down: true);
        _stage.Frame(0.1);
        Assert.Equal((true, true, false), State());
        // Nothing new is fed, so the frame alone takes Pressed away and leaves Held.
        _stage.Frame(0.1);
        Assert.Equal((false, true, false), State());
        _stage.Input.Feed(Key.W, down: false);
        _stage.Frame(0.1);
        Assert.Equal((false, false, true), State());
        _stage.Frame(0.1);
        Assert.Equal((false, false, false), State());

        (bool, bool, bool) State() => (_stage.Input.Pressed(Key.W), _stage.Input.Held(Key.W), _stage.Input.Released(Key.W));
    }

    [Fact]
    public void TheLeftMouseButtonIsAFingerThatBeginsAndMovesInOneFrame()
    {
        _stage.Input.FeedMouse(new Vector2(40, 30));
        _stage.Input.Feed(MouseButton.Left, down: true);
        _stage.Frame(0.1);
        Assert.Equal([TouchPhase.Began, TouchPhase.Moved], Phases());
        // The mouse has the id int.MaxValue, and both of its touches in this frame carry the same
        // place.
        Assert.All(_stage.Input.Touches, touch => Assert.Equal((int.MaxValue, new Vector2(40, 30)), (touch.Id, touch.Position)));
        _stage.Input.Feed(MouseButton.Left, down: false);
        _stage.Frame(0.1);
        Assert.Equal([TouchPhase.Ended], Phases());
    }

    [Fact]
    public void AFingerWithoutNewsIsStationaryAndOneThatLeftIsGone()
    {
        _stage.Input.Feed(1, TouchPhase.Began, new Vector2(10, 10));
        _stage.Input.Feed(2, TouchPhase.Began, new Vector2(90, 10));
        _stage.Frame(0.1);
        _stage.Input.Feed(2, TouchPhase.Moved, new Vector2(95, 12));
        _stage.Frame(0.1);
        // The finger with news is listed before the stationary one, though it came second. Its
        // movement is (95, 12) - (90, 10) = (5, 2).
        Assert.Equal([new Touch(2, TouchPhase.Moved, new(95, 12), new(5, 2)), new Touch(1, TouchPhase.Stationary, new(10, 10), default)], _stage.Input.Touches);
        _stage.Input.Feed(1, TouchPhase.Ended, new Vector2(10, 10));
        _stage.Input.Feed(2, TouchPhase.Canceled, new Vector2(95, 12));
        _stage.Frame(0.1);
        // A second frame is needed, because a finger is still listed in the frame in which it
        // ends.
        _stage.Frame(0.1);
        Assert.Empty(_stage.Input.Touches);
    }

    private IEnumerable<TouchPhase> Phases() => _stage.Input.Touches.Select(touch => touch.Phase);
}
