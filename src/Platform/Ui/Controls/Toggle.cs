using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;

namespace Murvel.Platform.Ui;

/// <summary>A switch that stays on or off.</summary>
public class Toggle : Selectable, IPointerClickHandler, ISubmitHandler
{
    private bool _isOn;
    private ToggleGroup? _group;

    /// <summary>It went on or off; setting what it already is tells nobody.</summary>
    public event Action<bool>? Changed;

    public bool IsOn
    {
        get => _isOn;
        set => Switch(value, tell: true);
    }

    /// <summary>Shown while it is on.</summary>
    public SceneObject? Mark { get; set; }

    /// <summary>Takes these colours while it is off and on.</summary>
    public Graphic? Label { get; set; }

    public Color LabelOff { get; set; } = Color.White;

    public Color LabelOn { get; set; } = Color.White;

    /// <summary>Of the toggles in a group one is on at a time.</summary>
    public ToggleGroup? Group
    {
        get => _group;
        set
        {
            if (_group == value)
                return;
            _group?.Unregister(this);
            _group = value;
            if (IsRunning)
                _group?.Register(this);
        }
    }

    /// <summary>Sets the switch without telling anyone.</summary>
    public void SetSilently(bool isOn) => Switch(isOn, tell: false);

    public void OnPointerClick(PointerEvent pointer) => Use();

    public void OnSubmit() => Use();

    protected override void OnEnable()
    {
        base.OnEnable();
        _group?.Register(this);
        ShowSwitch();
    }

    protected override void OnDisable()
    {
        _group?.Unregister(this);
        base.OnDisable();
    }

    private void Use()
    {
        if (IsInteractable)
            IsOn = !_isOn;
    }

    private void Switch(bool isOn, bool tell)
    {
        if (_isOn == isOn || (!isOn && IsRunning && _group is not null && _group.Holds(this)))
            return;
        _isOn = isOn;
        ShowSwitch();
        if (isOn && IsRunning)
            _group?.SwitchOffOthers(this, tell);
        if (tell)
            Changed?.Invoke(isOn);
    }

    private void ShowSwitch()
    {
        Mark?.SetActive(_isOn);
        if (Label is not null)
            Label.Color = _isOn ? LabelOn : LabelOff;
    }
}
