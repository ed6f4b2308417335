using Murvel.Client.Places;
using Murvel.Model.Interface;
using Murvel.Model.Places;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>The weather that the player sees, with a tooltip about it.</summary>
public sealed class WeatherHudButtonController : BattleHudPart, ITooltipInfoProvider, ITooltipShowHandler
{
    [Authored] private WeatherIconController _iconController;

    private WeatherController Sky => Battle.WeatherController;

    private WeatherDescription Weather => Sky.SeenWeather ?? Battle.Location.Weather.CurrentWeather;

    public void SetVisible(bool isVisible) => SetAllowed(isVisible);

    public ITooltipModel? GetTooltipModel() => IsInited ? new WeatherTooltipModel(Weather) : null;

    public void OnTooltipShown() => Manager.SoundManager.PlayClickSound();

    protected override void OnInit()
    {
        _iconController.Init(Manager);
        _iconController.Setup(Weather);
        Listen(Sky, nameof(Sky.SeenWeatherChanged), _iconController.Setup);
    }

    protected override void OnDispose() => _iconController.Dispose();
}
