using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Shows another weather, a template of <c>sky/</c>, until the location's own changes.</summary>
public sealed class BrkChangeWeather : InstantAction
{
    public SharedString weather = new();

    /// <summary>Seconds.</summary>
    public SharedFloat transition = new();

    protected override bool Try()
    {
        if (weather.IsEmpty())
            return false;
        Context.BattleController.WeatherController.OverrideSceneWeather(weather.Text(), transition.Value);
        return true;
    }
}
