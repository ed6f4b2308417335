/*
 * Passes the location's current weather to the icon and the tooltip. The icon is set once at init
 * and then by each weather change, while the tooltip reads the weather when asked.
 */
using Murvel.Model.Interface;
using Murvel.Model.Places;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>The location's weather, with a tooltip about it.</summary>
public sealed class WeatherHudButtonController : BattleHudPart, ITooltipInfoProvider, ITooltipShowHandler
{
    [Authored] private WeatherIconController _iconController;

    public void SetVisible(bool isVisible) => SetAllowed(isVisible);

    public ITooltipModel? GetTooltipModel() => IsInited ? new WeatherTooltipModel(Battle.Location.Weather.CurrentWeather) : null;

    public void OnTooltipShown() => Manager.SoundManager.PlayClickSound();

    protected override void OnInit()
    {
        // Init goes before Setup, which draws at once and needs the player's clock for that.
        _iconController.Init(Manager);
        _iconController.Setup(Battle.Location.Weather.CurrentWeather);
        Listen(Battle.Location.Weather, nameof(LocationWeather.OnWeatherChanged), _iconController.Setup);
    }

    protected override void OnDispose() => _iconController.Dispose();
}
