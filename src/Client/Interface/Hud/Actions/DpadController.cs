/*
 * Turns three kinds of input into one walking direction. OnUpdate polls the left-stick axis, while
 * the swipe handlers follow one finger; both end in Drag, which moves the knob and, if the hero
 * may be steered, calls Steer. The field _fingerIndex says who holds the pad: NoFinger, Stick or a
 * touch's finger id. Whoever takes it first keeps it until ResetPosition frees it, so stick and
 * finger never steer together.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Places;
using Murvel.Model.Pets;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Walks the player: by the movement keys, the left stick, or a finger on a floating pad.</summary>
public sealed class DpadController : BattleHudPart
{
    /// <summary>
    /// Both markers share _fingerIndex with real finger ids, so they sit at the two ends of the int
    /// range.
    /// </summary>
    private const int NoFinger = int.MinValue;
    private const int Stick = int.MaxValue;

    /// <summary>The camera looks along this many degrees, so that is where "up" leads.</summary>
    private const float CameraYaw = 45;

    /// <summary>Seconds for which a command that has just begun resists steering.</summary>
    private const double AttackGrace = 0.01;
    private const double CommandGrace = 0.25;

    /// <summary>Units of the interface by which a fully tilted stick drags the knob; the pad's rim is much nearer.</summary>
    private const float StickReach = 300;

    [Authored] private DpadContainer _dpadContainer;

    /// <summary>
    /// The resting place of the pad, read once in OnInit; ResetPosition puts the pad back there
    /// after a swipe has moved it.
    /// </summary>
    private Vector2 _defaultPos;
    private Vector2 _strtPos;
    private int _fingerIndex = NoFinger;
    private bool _isEnabled;
    private bool _isSupressed;
    /// <summary>
    /// Whether the command was active when MayTakeOver last looked; it lets that method notice the
    /// moment a command begins.
    /// </summary>
    private bool _commandHistoryEnabled;
    private double _lastActiveActionTs;

    public DpadContainer DpadContainer => _dpadContainer;

    public bool IsEnabled => _isEnabled;

    private bool IsListening => _isEnabled && _dpadContainer.DpadRoot.ActiveInTree;

    public void SetEnabled(bool state)
    {
        // Before OnInit the resting place is unknown, so there is nothing to go back to yet.
        if (_isEnabled != state && IsInited)
            ResetPosition();
        _isEnabled = state;
    }

    /// <summary>Ignores the keys and the stick until they have been let go once.</summary>
    public void Supress() => _isSupressed = true;

    public void SetHighlightEnabled(bool state)
    {
        foreach (var highlight in _dpadContainer.HighlightObjects)
            highlight.SetActive(state);
        _dpadContainer.HighlightAnimator.Enabled = state;
    }

    /// <summary>Lets go of the pad, which ends the walk.</summary>
    public void ResetPosition()
    {
        _dpadContainer.DpadTransform.AnchoredPosition = _defaultPos;
        _dpadContainer.JoystickTransform.AnchoredPosition = Vector2.Zero;
        // The pad is put back in any case, but the hero is stopped only if someone was holding it.
        // A reset with no holder must not end a walk that began elsewhere.
        if (_fingerIndex == NoFinger)
            return;
        _fingerIndex = NoFinger;
        // An action that moves the player itself goes on.
        if (!Hero.Actions.Peek().Unbroken)
            Hero.Movement.Reset();
    }

    protected override void OnInit()
    {
        // Must come before UpdateVisibility below, whose ResetPosition already uses this value.
        _defaultPos = _dpadContainer.DpadTransform.AnchoredPosition;
        Listen(Manager.GamepadManager, nameof(GamepadManager.OnGamepadChanged), UpdateVisibility);
        Listen(Manager.TouchController, nameof(TouchController.OnSwipeStart), OnSwipeStart);
        Listen(Manager.TouchController, nameof(TouchController.OnSwipe), OnSwipe);
        Listen(Manager.TouchController, nameof(TouchController.OnSwipeEnd), OnSwipeEnd);
        UpdateVisibility();
    }

    protected override void OnDispose() => SetEnabled(false);

    protected override void OnUpdate()
    {
        if (!IsInited || !IsListening)
            return;
        var tilt = Manager.GamepadManager.GetAxis(AxisName.LeftStick).GetVector2();
        // Stays set only while the tilt is not zero, so one frame at rest lifts it.
        _isSupressed &= tilt != Vector2.Zero;
        if (tilt == Vector2.Zero || _isSupressed)
        {
            // A resting stick releases only its own hold; a finger on the pad goes on.
            if (_fingerIndex == Stick)
                ResetPosition();
        }
        else if (_fingerIndex is NoFinger or Stick)
        {
            _fingerIndex = Stick;
            // Brings the tilt to pad units, where 1 is the rim. With a pad 200 wide, a tilt of 0.2
            // gives 0.2 * 300 / 100 = 0.6, and a full tilt gives 3, which Drag cuts to 1.
            Drag(tilt * StickReach / (_dpadContainer.DpadTransform.Size.X / 2));
        }
    }

    private void UpdateVisibility()
    {
        _dpadContainer.DpadVisual.SetActive(Manager.GamepadManager is { IsGamepadConnected: false, IsKeyboardConnected: false });
        ResetPosition();
    }

    private void OnSwipeStart(TouchGesture gesture)
    {
        if (!IsListening || !_dpadContainer.DpadVisual.ActiveSelf || _fingerIndex != NoFinger
            || Manager.TouchController.IsFingerOverUIElement(gesture.FingerId))
            return;
        var (start, screen) = (gesture.StartPosition, Stage.Screen.Size);
        // On a 1920 by 1080 screen the touch must start at X up to 640 and Y up to 540, and at
        // least 135 from the origin. The pad does not move until the first OnSwipe.
        if (start.X <= screen.X / 3 && start.Y <= screen.Y / 2 && start.Length() >= screen.Y / 8)
            (_strtPos, _fingerIndex) = (start, gesture.FingerId);
    }

    private void OnSwipe(TouchGesture gesture)
    {
        if (!IsListening || gesture.FingerId != _fingerIndex)
            return;
        var pad = _dpadContainer.DpadTransform;
        pad.Position = new Vector3(_strtPos, 0);
        // Gestures come in screen units, so the radius is taken from the pad's area on the screen,
        // not from its Size as for the stick.
        Drag((gesture.Position - _strtPos) / (pad.ScreenArea().Size.X / 2));
    }

    private void OnSwipeEnd(TouchGesture gesture)
    {
        // Does not ask IsListening, so lifting the finger frees the pad even when it is switched
        // off meanwhile.
        if (gesture.FingerId == _fingerIndex)
            ResetPosition();
    }

    /// <param name="offset">From the middle of the pad, whose rim is at 1.</param>
    private void Drag(Vector2 offset)
    {
        if (Manager.DialogsManager.HasDialogs)
        {
            // After this a finger must start a new swipe, whereas a stick still tilted takes hold
            // again at the next update without a dialog.
            ResetPosition();
            return;
        }
        // Shortens only what lies beyond the rim: (3, 0) becomes (1, 0), while (0.3, 0.4) stays as
        // it is and walks at speed 0.5.
        var knob = offset / Math.Max(1, offset.Length());
        _dpadContainer.JoystickTransform.AnchoredPosition = knob * _dpadContainer.DpadTransform.Size.X / 2;
        if (!Hero.Actions.Peek().Unbroken && knob != Vector2.Zero && MayTakeOver())
            Steer(Vector2.Normalize(knob), knob.Length());
    }

    private bool MayTakeOver()
    {
        var command = HeroController.Command;
        var isActive = command.IsActive;
        // The clock starts at the first call that finds the command active, and later calls leave
        // it alone. Drag gets here only with a knob off centre and a breakable action.
        if (isActive && !_commandHistoryEnabled)
            _lastActiveActionTs = Now;
        _commandHistoryEnabled = isActive;
        return !isActive || Hero.Actions.Peek() == Hero.Actions.DefaultAction
            || Now - _lastActiveActionTs > (command.IsCurrentTarget<AttackCharacterCommandTarget>() ? AttackGrace : CommandGrace);
    }

    private void Steer(Vector2 onScreen, float speed)
    {
        // Turns the screen direction about the vertical axis. At 45 degrees, straight up (0, 1)
        // becomes about (0.71, 0, 0.71).
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(CameraYaw));
        Hero.Movement.SetDirection(new Vector3(onScreen.X * cos + onScreen.Y * sin, 0, onScreen.Y * cos - onScreen.X * sin), speed);
    }
}
