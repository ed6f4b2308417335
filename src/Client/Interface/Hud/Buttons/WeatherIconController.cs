/*
 * Draws a weather from two inputs that change apart: the description given to Setup, and the time
 * of day. Setup keeps the description so that a change between day and night can redraw it without
 * the caller.
 */
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The picture of a weather, by day or by night.</summary>
public sealed class WeatherIconController : HudPart
{
    [Authored] private Image _icon;
    [Authored] private Image _background;
    [Authored] private Color _dayColor;
    [Authored] private Color _nightColor;

    private WeatherDescription? _weather;

    public void Setup(WeatherDescription weather)
    {
        _weather = weather;
        Refresh();
    }

    protected override void OnInit() =>
        Listen(Player.DayNightTime, nameof(DayNightTimeModel.CurrentLogicStateChanged), (DayNightTimeLogicStateDescription _) => Refresh());

    private void Refresh()
    {
        // The time of day can change before Setup has given a weather; there is nothing to draw
        // then.
        if (_weather is null)
            return;
        var isNight = Player.DayNightTime.CurrentState == DayNightState.Night;
        _icon.ShowSprite(isNight ? _weather.NightIcon : _weather.Icon);
        _background.Color = isNight ? _nightColor : _dayColor;
    }
}
