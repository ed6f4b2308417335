using Murvel.Platform.Objects;

namespace Murvel.Platform.Ui;

/// <summary>Keeps at most one of its toggles on.</summary>
public sealed class ToggleGroup : Component
{
    private readonly List<Toggle> _toggles = [];
    private bool _isSwitching;

    /// <summary>The one that is on can be switched off, so that none is.</summary>
    public bool AllowsNone { get; set; }

    /// <summary>The toggle that is on.</summary>
    public Toggle? Active => _toggles.Find(static toggle => toggle.IsOn);

    public void Register(Toggle toggle)
    {
        if (!_toggles.Contains(toggle))
            _toggles.Add(toggle);
    }

    public void Unregister(Toggle toggle) => _toggles.Remove(toggle);

    internal bool Holds(Toggle toggle) => !AllowsNone && IsRunning && toggle.IsOn && _toggles.Contains(toggle) && !_isSwitching;

    internal void SwitchOffOthers(Toggle toggle, bool tell)
    {
        _isSwitching = true;
        try
        {
            foreach (var other in _toggles.ToArray())
            {
                if (other == toggle || !other.IsOn)
                    continue;
                if (tell)
                    other.IsOn = false;
                else
                    other.SetSilently(false);
            }
        }
        finally
        {
            _isSwitching = false;
        }
    }
}
