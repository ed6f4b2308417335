using Murvel.Client.Characters;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <content>The ground, all that stands on it, and the sky above it.</content>
public sealed partial class BattleController
{
    private readonly CullingController _culling = new();

    [Authored] public NewLocationController LocationController { get; private set; }

    [Authored] public SunLightSystem SunLightSystem { get; private set; }

    [Authored] public WeatherController WeatherController { get; private set; }

    [Authored] public WeatherLightningController WeatherLightningController { get; private set; }

    [Authored] public CrittersManager CrittersManager { get; private set; }

    [Authored] public WaterSplashManager WaterSplashManager { get; private set; }

    public TrailmarksController TrailmarksController => field ??= new TrailmarksController(LocationController);

    public LocationGrid LocationGrid { get; } = new();

    public NavMeshGridIntegrator NavMeshGridIntegrator { get; } = new();

    private void InitSky()
    {
        var hasShadows = WeatherController.WarmUpWeatherAssetsAndCheckShadows(Location.Description.LocationWeather);
        SunLightSystem.Init(Manager, this, hasShadows);
        WeatherController.Init(SunLightSystem, Manager, Location);
        WeatherLightningController.Init(Manager);
    }

    private void DisposeSky()
    {
        SunLightSystem.Dispose();
        WeatherController.Dispose();
        WeatherLightningController.Dispose();
    }
}
