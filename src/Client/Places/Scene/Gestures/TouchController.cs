/*
 * OnUpdate turns the mouse, and an optional emulated finger, into touch phases and hands them to
 * Process. That keeps a SwipeInfo for each finger, decides whether the touch has become a swipe
 * and raises the matching event. A touch that never became a swipe ends as a simple tap. OnTouchUp
 * follows either ending.
 */
using System.Numerics;
using Murvel.Platform.Input;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;

namespace Murvel.Client.Places;

/// <summary>Turns the left mouse button into taps and swipes. It leaves it to its listeners to mind the interface.</summary>
public sealed class TouchController : Component
{
    private const int EmulatedFinger = 800555;

    /// <summary>Pixels.</summary>
    private static readonly Vector2 EmulatedPosition = new(200, 200);

    /// <summary>
    /// Entries stay after the touch has ended, so listeners can still ask whether it began over the
    /// interface. The next touch of the same finger replaces them.
    /// </summary>
    private readonly Dictionary<int, SwipeInfo> _swipeInfos = [];

    private TouchPhase _emulationPhase = TouchPhase.Ended;

    public event Action<TouchGesture>? OnTouchDown;

    public event Action<TouchGesture>? OnTouchUp;

    public event Action<TouchGesture>? OnSwipeStart;

    public event Action<TouchGesture>? OnSwipe;

    public event Action<TouchGesture>? OnSwipeEnd;

    public event Action<TouchGesture>? OnSimpleTap;

    /// <summary>Share of the screen beyond which a touch is a swipe.</summary>
    public float SwipeMinimalDistance { get; set; } = 0.01f;

    /// <summary>It is a share of the height; else of the width.</summary>
    public bool DistanceFromHeight { get; set; } = true;

    /// <summary>Holds a second finger on the screen, so that developers can pinch with a mouse.</summary>
    public bool EmulateOnePointPressing { get; set; }

    /// <summary>Whether its touch began over the interface.</summary>
    public bool IsFingerOverUIElement(int fingerId) => _swipeInfos.TryGetValue(fingerId, out var info) && info.IsOverUI;

    protected override void OnUpdate()
    {
        var input = Stage.Input;
        var wasEmulating = _emulationPhase != TouchPhase.Ended;
        // Runs once more after emulation is switched off, so that the finger gets its Ended and is
        // not left on the screen.
        if (EmulateOnePointPressing || wasEmulating)
        {
            _emulationPhase = !EmulateOnePointPressing ? TouchPhase.Ended : wasEmulating ? TouchPhase.Moved : TouchPhase.Began;
            Process(EmulatedFinger, _emulationPhase, EmulatedPosition);
        }

        // Press comes before release, so a click within a single frame is still reported as down
        // and then up.
        if (input.Pressed(MouseButton.Left))
            Process(Touch.MouseId, TouchPhase.Began, input.MousePosition);
        if (input.Released(MouseButton.Left))
            Process(Touch.MouseId, TouchPhase.Ended, input.MousePosition);
        if (input.Held(MouseButton.Left))
            Process(Touch.MouseId, TouchPhase.Moved, input.MousePosition);
    }

    private void Process(int finger, TouchPhase phase, Vector2 position)
    {
        if (phase == TouchPhase.Began || !_swipeInfos.TryGetValue(finger, out var info))
            info = new SwipeInfo(position, position, Stage.Ui.IsOverUi(finger), IsSwipe: false);

        // With a screen 1000 pixels high and the default of 0.01, a swipe begins once the touch is
        // more than 10 pixels from its start. Once begun it stays a swipe, even if the finger
        // returns.
        var beginsSwipe = phase == TouchPhase.Moved && !info.IsSwipe
            && Vector2.Distance(position, info.StartPosition) / (DistanceFromHeight ? Stage.Screen.Height : Stage.Screen.Width) > SwipeMinimalDistance;
        _swipeInfos[finger] = info with { LastPosition = position, IsSwipe = info.IsSwipe || beginsSwipe };

        // The local info still holds the state from before this step. So the vector spans from the
        // last position to this one, and the frame that raises OnSwipeStart does not raise OnSwipe
        // as well.
        var gesture = new TouchGesture(finger, info.StartPosition, position, position - info.LastPosition);
        var listeners = phase switch
        {
            TouchPhase.Began => OnTouchDown,
            TouchPhase.Moved when beginsSwipe => OnSwipeStart,
            TouchPhase.Moved or TouchPhase.Stationary when info.IsSwipe => OnSwipe,
            TouchPhase.Ended => info.IsSwipe ? OnSwipeEnd : OnSimpleTap,
            _ => null,
        };
        listeners?.Invoke(gesture);
        if (phase == TouchPhase.Ended)
            OnTouchUp?.Invoke(gesture);
    }

    private readonly record struct SwipeInfo(Vector2 StartPosition, Vector2 LastPosition, bool IsOverUI, bool IsSwipe);
}
