/*
 * Runs a press-and-hold wheel for choosing an emotion. A press is only remembered; OnUpdate counts
 * the time, opens the wheel and then picks a button in each frame. Letting go closes the wheel and
 * raises OnSelect with the pick, if there is one. Close is the one way back to rest and also runs
 * when a dialog appears or the button is disabled.
 */
namespace Murvel.Client.Hud.Emotions;

/// <summary>Held, it opens a wheel of emotions; the pointer or the stick picks one, and letting go plays it.</summary>
public sealed class EmotionsButton : BattleHudPart, IPointerDownHandler, IPointerUpHandler
{
    /// <summary>Seconds.</summary>
    private const float TapDelay = 0.6f;
    private const float SectorDegrees = 60;

    [Authored] private SceneObject _emotionButtonsRoot;

    /// <summary>Clockwise, from the upper left.</summary>
    [Authored] private EmotionButton[] _buttons;

    private PointerEvent? _press;
    private EmotionButton? _current;
    private float _timer;

    public event Action<EmotionView>? OnSelect;

    /// <summary>
    /// SectorOf assumes that _buttons fill six sectors of 60 degrees in the order given there.
    /// </summary>
    private bool IsOpen => _emotionButtonsRoot.ActiveSelf;

    /// <summary>The sector that a stick points at; none at rest.</summary>
    public static int? SectorOf(Vector2 direction) =>
        direction == Vector2.Zero
            ? null
            : (int)((float.RadiansToDegrees(MathF.Atan2(direction.X, direction.Y)) + 450) % 360 / SectorDegrees);

    /// <summary>
    /// Only stores the press; its position is read later, while the wheel is open.
    /// </summary>
    public void OnPointerDown(PointerEvent pointer)
    {
        if (!IsInited || IsHeroBusy)
            return;
        BattleUi.ResetAutoMode();
        _press = pointer;
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        // Read before Close, which clears _current.
        var chosen = _current?.Emotion;
        Close();
        if (chosen is not null)
            OnSelect?.Invoke(chosen);
    }

    protected override void OnInit()
    {
        // A button whose index no emotion claims is initialised with null, and picking it raises
        // nothing.
        for (var i = 0; i < _buttons.Length; i++)
            _buttons[i].Init(References.EmotionViews.Values.FirstOrDefault(emotion => emotion.ButtonIndex == i));
    }

    protected override void OnDisable() => Close();

    protected override void OnUpdate()
    {
        if (_press is null)
            return;
        // The time is added only while the hero has no actions, so an action pauses the count
        // without resetting it.
        if (Manager.DialogsManager.HasDialogs)
            Close();
        else if (IsOpen)
            Pick(_press.Position);
        else if (Hero.Actions.IsEmpty && (_timer += Stage.Time.Delta) > TapDelay)
            Open();
    }

    private void Open()
    {
        _emotionButtonsRoot.SetActive(true);
        BattleUi.Container.DpadController.SetEnabled(false);
    }

    private void Close()
    {
        // IsOpen reads the active flag of the root, so this must come before the root is hidden.
        // The D-pad is reset only if Open had disabled it, and IsInited covers a disabling that
        // comes before initialisation.
        if (IsOpen && IsInited)
            BattleUi.ResetDpadState();
        (_press, _current, _timer) = (null, null, 0);
        _emotionButtonsRoot.SetActive(false);
    }

    private void Pick(Vector2 pointer)
    {
        // A stick off its rest overrules the pointer. If nothing is hit, _current stays null and
        // letting go plays nothing.
        var sector = SectorOf(Manager.GamepadManager.GetAxis(AxisName.LeftStick).GetVector2());
        _current = null;
        for (var i = 0; i < _buttons.Length; i++)
        {
            var isPicked = sector is null ? ((Rect)_buttons[i].Transform).Contains(pointer) : sector == i;
            _buttons[i].SetHighlight(isPicked);
            _current = isPicked ? _buttons[i] : _current;
        }
    }
}
