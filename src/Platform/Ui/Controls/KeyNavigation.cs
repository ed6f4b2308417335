/*
 * Turns keys and gamepads into moves, submits and cancels, and frames the selected control with
 * the ring. An update handles moves before Enter, so a submit in the same frame goes to the newly
 * selected control. Keys and stick both end in Move, which marks them as in use; the late update
 * then places the ring around the final selection.
 */
using System.Numerics;
using Murvel.Platform.Input;
using Murvel.Platform.Objects;

namespace Murvel.Platform.Ui;

/// <summary>
/// Lets arrow keys, Enter and Escape, or a gamepad, work the interface. For programs that have no scheme of their own: put one
/// on a canvas.
/// </summary>
public sealed class KeyNavigation : Component
{
    private const float DeadZone = 0.5f;
    private const double FirstRepeat = 0.35;
    private const double NextRepeat = 0.1;
    private const float RingMargin = 4;

    private MoveDirection? _held;
    private double _nextMove;
    private bool _isInUse;

    /// <summary>Escape or the gamepad's right-hand button was let go.</summary>
    public event Action? Cancelled;

    /// <summary>Put around the selected control while keys are used, until the next touch.</summary>
    public Rect? Ring { get; set; }

    protected override void OnUpdate()
    {
        var input = Stage.Input;
        // Cleared before moves are read, so a move in the same frame as a touch still shows the
        // ring.
        _isInUse &= input.Touches.Count == 0;
        var isTyping = Stage.Ui.IsTyping;
        if (KeyMove(input, isTyping) is { } pressed)
            Move(pressed);
        RepeatStick(input);
        if (input.Pressed(Key.Enter) || input.Pressed(Key.NumPadEnter) || (!isTyping && input.Pressed(Key.Space))
            || AnyPad(input, static pad => pad.Pressed(PadButton.South)))
            Stage.Ui.Submit(Stage.Ui.Selected);
        if (input.Released(Key.Escape) || AnyPad(input, static pad => pad.Released(PadButton.East)))
            Cancelled?.Invoke();
    }

    protected override void OnLateUpdate()
    {
        if (Ring is null)
            return;
        var selected = Stage.Ui.Selected;
        Ring.Owner.SetActive(_isInUse && selected.Alive() && selected.ActiveInTree);
        if (!Ring.Owner.ActiveSelf)
            return;
        // The ring is active only if the selection passed the Alive test, so it can't be null
        // here.
        var area = ((Rect)selected!.Transform).ScreenArea();
        var scale = Ring.Scale.X;
        Ring.AnchorMin = Ring.AnchorMax = Ring.Pivot = Vector2.Zero;
        // The area is in pixels, the size in the ring's units: at scale 2 an area 100 wide gives
        // 50 + 8 = 58 units, or 116 pixels, 8 more on either side.
        Ring.SizeDelta = area.Size / scale + new Vector2(2 * RingMargin);
        Ring.Position = new Vector3(area.Min - new Vector2(RingMargin * scale), 0);
    }

    /// <summary>
    /// While text is typed, left and right stay with the caret; up, down and Tab still move.
    /// </summary>
    private static MoveDirection? KeyMove(InputState input, bool isTyping)
    {
        if (input.Repeated(Key.Up))
            return MoveDirection.Up;
        if (input.Repeated(Key.Down) || input.Repeated(Key.Tab))
            return MoveDirection.Down;
        if (isTyping)
            return null;
        if (input.Repeated(Key.Left))
            return MoveDirection.Left;
        return input.Repeated(Key.Right) ? MoveDirection.Right : null;
    }

    private static bool AnyPad(InputState input, Func<Gamepad, bool> test)
    {
        for (var i = 0; i < input.Gamepads.Count; i++)
        {
            if (test(input.Gamepads[i]))
                return true;
        }
        return false;
    }

    /// <summary>
    /// The first gamepad with a direction wins, and sideways goes before up and down: a stick at
    /// (0.7, 0.7) gives Right.
    /// </summary>
    private static MoveDirection? PadDirection(InputState input)
    {
        for (var i = 0; i < input.Gamepads.Count; i++)
        {
            var pad = input.Gamepads[i];
            var stick = pad.Stick(GamepadStick.Left);
            if (pad.Held(PadButton.Left) || stick.X < -DeadZone)
                return MoveDirection.Left;
            if (pad.Held(PadButton.Right) || stick.X > DeadZone)
                return MoveDirection.Right;
            if (pad.Held(PadButton.Up) || stick.Y > DeadZone)
                return MoveDirection.Up;
            if (pad.Held(PadButton.Down) || stick.Y < -DeadZone)
                return MoveDirection.Down;
        }
        return null;
    }

    private void RepeatStick(InputState input)
    {
        var direction = PadDirection(input);
        var now = Stage.Time.RealNow;
        // A new direction moves at once, a held one after 0.35 s and then at 0.1 s steps: pushed
        // at 0, it is due again at 0.35 and 0.45.
        if (direction is { } way && (direction != _held || now >= _nextMove))
        {
            _nextMove = now + (direction == _held ? NextRepeat : FirstRepeat);
            Move(way);
        }
        // Becomes null on release, so a second push the same way moves without waiting.
        _held = direction;
    }

    private void Move(MoveDirection direction)
    {
        _isInUse = true;
        var ui = Stage.Ui;
        // With nothing usable selected, the press only picks a first control and goes no further.
        if (ui.Selected.Alive() && ui.Selected.ActiveInTree)
            ui.Move(ui.Selected, direction);
        else
            ui.SelectFirst(ui.NavigationRoot ?? Owner);
    }
}
