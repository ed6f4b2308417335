using System.Numerics;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>
/// Held, it opens a wheel of emotions; the pointer or the stick picks one, and letting go plays it. A gamepad, which has no button
/// to hold for it, opens the wheel for a moment, and letting go of the stick plays.
/// </summary>
public sealed class EmotionsButton : BattleHudPart, IPointerDownHandler, IPointerUpHandler, ISubmitHandler
{
    /// <summary>Seconds.</summary>
    private const float TapDelay = 0.6f;
    private const float Patience = 4;
    private const float SectorDegrees = 60;

    [Authored] private SceneObject _emotionButtonsRoot;

    /// <summary>Clockwise, from the upper left.</summary>
    [Authored] private EmotionButton[] _buttons;

    /// <summary>Lit while letting go would play nothing, as the pointer rests on the button itself.</summary>
    [Authored] private Image _closeImage;
    [Authored] private Color _closeImageActiveColor;
    [Authored] private Color _closeImageInactiveColor = Color.White;

    private PointerEvent? _press;
    private EmotionButton? _current;
    private bool _gamepadUsed;
    private float _timer;

    public event Action<EmotionView>? OnSelect;

    public bool IsOpen => _emotionButtonsRoot.ActiveSelf;

    private int? StickSector => SectorOf(Manager.GamepadManager.GetAxis(AxisName.LeftStick).GetVector2());

    /// <summary>The sector that a stick points at; a border belongs to the one before it. None at rest, -1 straight to the left.</summary>
    public static int? SectorOf(Vector2 direction)
    {
        if (direction == Vector2.Zero)
            return null;
        var degrees = (float.RadiansToDegrees(MathF.Atan2(direction.X, direction.Y)) + 450) % 360;
        return (int)MathF.Ceiling(degrees / SectorDegrees) - 1;
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (!IsInited || IsHeroBusy)
            return;
        BattleUi.ResetAutoMode();
        _press = pointer;
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (_press is not null && !IsOpen)
            Refuse("ui_emotions_hold");
        Choose();
    }

    public void OnSubmit()
    {
        if (!IsInited || IsHeroBusy || _press is not null)
            return;
        BattleUi.ResetAutoMode();
        Open();
    }

    /// <summary>Plays nothing.</summary>
    /// <returns>False when the wheel wasn't open.</returns>
    public bool TryClose()
    {
        var wasOpen = IsOpen;
        Close();
        return wasOpen;
    }

    protected override void OnInit()
    {
        for (var i = 0; i < _buttons.Length; i++)
            _buttons[i].Init(References.EmotionViews.Values.FirstOrDefault(emotion => emotion.ButtonIndex == i));
    }

    protected override void OnDisable() => Close();

    protected override void OnUpdate()
    {
        if (_press is null && !IsOpen)
            return;
        if (Manager.DialogsManager.HasDialogs)
            Close();
        else if (_press is null)
            FollowStick();
        else if (IsOpen)
            Pick(_press.Position);
        else if (Hero.Actions.IsEmpty && (_timer += Stage.Time.Delta) > TapDelay)
            Open();
    }

    private void FollowStick()
    {
        if (StickSector is null && (_current is not null || (_timer += Stage.Time.Delta) > Patience))
            Choose();
        else
            Pick(null);
    }

    private void Choose()
    {
        var chosen = _current?.Emotion;
        Close();
        if (chosen is not null)
            OnSelect?.Invoke(chosen);
    }

    private void Open()
    {
        _emotionButtonsRoot.SetActive(true);
        BattleUi.Container.DpadController.SetEnabled(false);
    }

    private void Close()
    {
        if (IsOpen && IsInited)
            BattleUi.ResetDpadState();
        (_press, _current, _timer, _gamepadUsed) = (null, null, 0, false);
        _emotionButtonsRoot.SetActive(false);
        _closeImage.Color = _closeImageInactiveColor;
    }

    private void Pick(Vector2? pointer)
    {
        var sector = StickSector;
        var picked = default(EmotionButton);
        for (var i = 0; i < _buttons.Length; i++)
        {
            var isPicked = sector is null ? pointer is { } point && ((Rect)_buttons[i].Transform).Contains(point) : sector == i;
            _buttons[i].SetHighlight(isPicked);
            picked = isPicked ? _buttons[i] : picked;
        }

        var isOnButton = picked is null && pointer is { } place && ((Rect)Transform).Contains(place);
        _closeImage.Color = isOnButton ? _closeImageActiveColor : _closeImageInactiveColor;

        // A pointer that slides off a sector keeps its choice until it reaches another or the button; a stick that is let go doesn't.
        if (picked is not null || isOnButton || sector is not null || _gamepadUsed)
            _current = picked;
        _gamepadUsed = sector is not null;
    }
}
