using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Interface;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>A location's name on the map, with its level, weather and timers once the fog has given it up.</summary>
public sealed class NavigationMapLocationMarker : ControllerBase, IPointerClickHandler, ITooltipInfoProvider
{
    /// <summary>Seconds between looks while a difficulty period is over and the next has not been started.</summary>
    private const double StalePeriodDelay = 60;

    [Authored] private Text _nameText;
    [Authored] private Text _levelText;
    [Authored] private Image _plate;
    [Authored] private SceneObject _selection;
    [Authored] private Image _icon;
    [Authored] private WeatherIconController _weatherIcon;
    [Authored] private NavigationMapTimerController _timer;
    [Authored] private LocationResetTimerController _locationResetTimer;
    [Authored] private Color _selectedTextColor;

    private GameManager _manager = null!;
    private double _nextWeatherUpdateTs;
    private bool _isHiddenByFog = true;

    [NotAuthored] public GlobalMapLocationDescription Location { get; private set; } = null!;

    public void Init(GameManager manager, GlobalMapLocationDescription location)
    {
        (_manager, Location, _nameText.Term) = (manager, location, location.Name);
        _weatherIcon.Init(manager);
        _locationResetTimer.Init(manager);
    }

    public void Dispose() => _weatherIcon.Dispose();

    public void OnShow(bool isHiddenByFog)
    {
        (_isHiddenByFog, _nextWeatherUpdateTs, _plate.Enabled) = (isHiddenByFog, 0, !isHiddenByFog);
        _icon.ShowSprite(!isHiddenByFog && Location.Id == _manager.RunningPlayer.CanyonChallengeModel.LocationId ? "icon/trophy" : null);
        _levelText.Owner.SetActive(!isHiddenByFog);
        _levelText.SetLocalizedText("ui_event_progress_window_xmas_21_lvl_short".ToLocalized(Location.Level));
        _weatherIcon.Owner.SetActive(false);
        _timer.Show(_manager, isHiddenByFog ? null : Location.Id);
        _locationResetTimer.Owner.SetActive(!isHiddenByFog);
        _locationResetTimer.OnShow(Location, 0);
    }

    public void OnHide() => _locationResetTimer.OnHide();

    public void SetSelection(bool isSelected)
    {
        _nameText.Color = _levelText.Color = isSelected ? _selectedTextColor : Color.White;
        _selection.SetActive(isSelected && !_isHiddenByFog);
        _locationResetTimer.SetSelection(isSelected);
    }

    /// <summary>It selects nothing, and only keeps the click from the map below. Under the fog there is nothing but the map.</summary>
    public void OnPointerClick(PointerEvent pointer)
    {
        if (_isHiddenByFog)
            Owner.Up<NavigationMapTouch>()?.OnPointerClick(pointer);
    }

    /// <summary>Places to which no way is open yet can't be selected, and tell only here what they are. In the fog they don't tell it.</summary>
    public ITooltipModel? GetTooltipModel() => _isHiddenByFog
        ? null
        : TooltipModel.BuildFromTermText(Location.Name, Location.Levels[0].Description, _manager.RunningWorld);

    protected override void OnUpdate()
    {
        if (_isHiddenByFog || _manager.TsNow.Now < _nextWeatherUpdateTs || Location.Levels[0].LastVersionLocation is not { } level)
            return;

        var forecast = level.CalculateCurrentLocationWeather(_manager.RunningWorld);
        var isStale = level.HasDifficulties && forecast.SecondsToChange < 0.5;
        _nextWeatherUpdateTs = _manager.TsNow.Now + (isStale ? StalePeriodDelay : forecast.SecondsToChange) + 0.5;
        _weatherIcon.Owner.SetActive(forecast.Weather.Elements.Count > 0);
        _weatherIcon.Setup(forecast.Weather);
    }
}
