/*
 * Touch events keep the positions of the fingers that are down, and exactly two of them make a
 * pinch. Each swipe step then adds the change in their distance to CurrentValue. The wheel and the
 * stick add to the same value in OnUpdate, which also passes it to the shaders. Every change goes
 * through the setter, which keeps the range and tells the listeners.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Input;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Keeps a zoom from 0 (far) to 1 (near), which a pinch, the mouse wheel and the right stick change.</summary>
public sealed class TouchZoomController : ControllerBase, IBattlePart
{
    private const float Middle = 0.5f;

    /// <summary>By so many pixels two fingers part for the whole range.</summary>
    [Authored] private float _pixelsFullRange = 800;

    /// <summary>A frame, at full tilt.</summary>
    [Authored] private float _gamepadZoomInOutStep = 0.01f;

    /// <summary>A notch of the wheel.</summary>
    [Authored] private float _mouseZoomInOutStep = 0.15f;

    /// <summary>
    /// Must not be above _valueMax, or Math.Clamp throws.
    /// </summary>
    [Authored] private float _valueMin;
    [Authored] private float _valueMax = 1;

    /// <summary>
    /// Ordered, because FingerDistance reads the fingers by index.
    /// </summary>
    private readonly OrderedDictionary<int, Vector2> _touchedFingers = [];
    private GameManager? _manager;
    /// <summary>
    /// Distance of the fingers at the last step of the pinch, not at its start.
    /// </summary>
    private float _zoomOriginDistance;
    private bool _enabled;

    public event Action<float>? OnZoomChanged;

    /// <summary>A pinch has ended.</summary>
    public event Action? OnZoomComplete;

    [NotAuthored]
    public float CurrentValue
    {
        get;
        set
        {
            // Math.Clamp would let NaN through, and later additions could not get rid of it. The
            // event is raised even if the value stays the same.
            field = float.IsNaN(value) ? Middle : Math.Clamp(value, _valueMin, _valueMax);
            OnZoomChanged?.Invoke(field);
        }
    } = Middle;

    /// <summary>Two fingers are pinching.</summary>
    [NotAuthored]
    public bool IsZooming { get; private set; }

    /// <summary>
    /// Needs at least two fingers down.
    /// </summary>
    private float FingerDistance => Vector2.Distance(_touchedFingers.GetAt(0).Value, _touchedFingers.GetAt(1).Value);

    public void Init(BattleController battle) => Init(battle.Manager);

    public void Init(GameManager manager)
    {
        _manager = manager;
        var touches = manager.TouchController;
        Listen(touches, nameof(touches.OnTouchDown), HandleTouchDown);
        // OnSwipeStart is not needed: positions are absolute, so the first OnSwipe catches up with
        // the way made before it.
        Listen(touches, nameof(touches.OnSwipe), HandleSwipe);
        Listen(touches, nameof(touches.OnTouchUp), HandleTouchUp);
    }

    public void Dispose()
    {
        EndListening();
        _manager = null;
    }

    /// <summary>Switches the wheel and the stick; a pinch always works.</summary>
    public void SetEnabled(bool isEnabled) => _enabled = isEnabled;

    protected override void OnUpdate()
    {
        // Off until SetEnabled is called with true. While a dialog is open the shader value is not
        // refreshed either.
        if (!_enabled || _manager is not { DialogsManager.HasDialogs: false })
            return;

        for (var i = 0; i < Stage.Input.Gamepads.Count; i++)
        {
            // At full tilt and 0.01 a frame, the range from 0 to 1 takes 100 frames. Several
            // gamepads add up.
            if (Stage.Input.Gamepads[i].Stick(GamepadStick.Right) is var stick && stick != Vector2.Zero)
                CurrentValue += stick.Y * _gamepadZoomInOutStep;
        }
        if (Stage.Input.Scroll.Y is var scroll and not 0)
            CurrentValue += scroll * _mouseZoomInOutStep;
        Stage.Rendering.Globals.Set(ShaderProperties.ZoomValueId, CurrentValue);
    }

    private void HandleTouchDown(TouchGesture gesture)
    {
        if (_touchedFingers.TryAdd(gesture.FingerId, gesture.Position))
            CountFingers();
    }

    private void HandleTouchUp(TouchGesture gesture)
    {
        if (_touchedFingers.Remove(gesture.FingerId))
            CountFingers();
    }

    private void HandleSwipe(TouchGesture gesture)
    {
        if (!_touchedFingers.ContainsKey(gesture.FingerId))
            return;

        _touchedFingers[gesture.FingerId] = gesture.Position;
        if (!IsZooming)
            return;

        // Fingers that part from 300 to 380 pixels add 80 / 800 = 0.1. The origin then moves
        // along, so the same way is not counted twice.
        CurrentValue += (FingerDistance - _zoomOriginDistance) / _pixelsFullRange;
        _zoomOriginDistance = FingerDistance;
    }

    private void CountFingers()
    {
        // A third finger ends the pinch. Back at two, a new one starts from their present
        // distance, so the zoom does not jump.
        var isPair = _touchedFingers.Count == 2;
        if (IsZooming && !isPair)
            OnZoomComplete?.Invoke();
        IsZooming = isPair;
        _zoomOriginDistance = isPair ? FingerDistance : 0;
    }
}
