using Murvel.Platform.Objects;
using Murvel.Platform.Ui.Events;

namespace Murvel.Platform.Ui.Controls;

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
        Mark?.SetActive(_isOn);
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
        Mark?.SetActive(isOn);
        if (isOn && IsRunning)
            _group?.SwitchOffOthers(this, tell);
        if (tell)
            Changed?.Invoke(isOn);
    }
}
