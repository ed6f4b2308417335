/*
 * Shows the time left until a location resets, and hides its panel when there is no such timer.
 * Init must have stored the world before OnShow looks the location up in it. OnUpdate then calls
 * Refresh only when the whole second differs from the one on show, and OnHide drops the location,
 * which ends the updates. SetSelection redraws at once for its colour.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>Counts down to the moment at which a location grows back.</summary>
public sealed class LocationResetTimerController : ControllerBase
{
    [Authored] private SceneObject _panel;
    [Authored] private Text _text;
    [Authored] private Image _refreshIcon;
    [Authored] private Color _defaultColor = Color.White;
    [Authored] private Color _selectedColor = Color.White;
    [Authored] private Color _readyColor = Color.White;

    private World? _world;
    private GlobalMapLocationDescription? _globalMapLocation;
    private LocationModel? _location;
    private bool _isSelected;
    private int _shownSeconds;

    /// <summary>A term with a place for the time; none shows the time alone.</summary>
    public string? TimerFormatOverride { get; set; }

    /// <summary>The term for when the time is up.</summary>
    public string? EndTimerFormatOverride { get; set; }

    public void Init(GameManager manager) => _world = manager.World;

    /// <summary>
    /// Without a world the location stays null, and Refresh hides the panel.
    /// </summary>
    public void OnShow(GlobalMapLocationDescription globalMapLocation, int level)
    {
        (_globalMapLocation, _location) = (globalMapLocation, _world?.GlobalMap.GetLocation(globalMapLocation.Id, level));
        Refresh();
    }

    public void OnHide() => (_globalMapLocation, _location) = (null, null);

    public void SetSelection(bool selected)
    {
        _isSelected = selected;
        Refresh();
    }

    protected override void OnUpdate()
    {
        if (_location is not null && _location.TryGetSerializableResetTimer(out var seconds) && WholeSeconds(seconds) != _shownSeconds)
            Refresh();
    }

    /// <summary>
    /// Rounds up, so zero means that the time is really over: 0.2 seconds still shows 1, and a
    /// negative rest shows 0.
    /// </summary>
    private static int WholeSeconds(double seconds) => (int)Math.Max(0, Math.Ceiling(seconds));

    private void Refresh()
    {
        if (_location is null || _globalMapLocation is null || !_location.TryGetSerializableResetTimer(out var seconds))
        {
            _panel.SetActive(false);
            return;
        }

        _shownSeconds = WholeSeconds(seconds);
        var isDue = _shownSeconds == 0;
        // When the time is up the panel stays only for a player who is at that very location;
        // elsewhere it disappears.
        _panel.SetActive(!isDue || _world?.Player.NavigationMap.IsCurrentlyAt(_globalMapLocation) == true);
        // Ready goes before selected, so a selected location whose time is up still takes the
        // ready colour.
        _text.Color = _refreshIcon.Color = isDue ? _readyColor : _isSelected ? _selectedColor : _defaultColor;
        if (isDue)
            _text.Term = EndTimerFormatOverride ?? "ui_location_map_timer_over";
        else if (TimerFormatOverride is { } format)
            _text.SetTimePeriod(_shownSeconds, format, isShort: false);
        else
            _text.SetTimePeriod(_shownSeconds, isShort: false);
    }
}
