using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>A switch that shows one object while it is on and another while it is off.</summary>
public sealed class ToggleWithGO : ControllerBase
{
    [Authored] private Toggle _toggle;
    [Authored] private SceneObject? _on;
    [Authored] private SceneObject? _off;

    private bool _suppressEvent;

    /// <summary>The player flipped it.</summary>
    public event Action<bool>? OnValueChanged;

    public Toggle Toggle => _toggle;

    /// <summary>Raises no event.</summary>
    public void SetValue(bool value)
    {
        _suppressEvent = true;
        _toggle.IsOn = value;
        _suppressEvent = false;
        ShowState();
    }

    protected override void OnCreate()
    {
        Listen(_toggle, nameof(_toggle.Changed), OnChanged);
        ShowState();
    }

    private void OnChanged(bool isOn)
    {
        if (!_suppressEvent)
            OnValueChanged?.Invoke(isOn);
        ShowState();
    }

    private void ShowState()
    {
        _on?.SetActive(_toggle.IsOn);
        _off?.SetActive(!_toggle.IsOn);
    }
}
