/*
 * Holds the controllers of the ground, sky and water for the rest of the class. The grid and the
 * nav mesh integrator exist from construction, while TrailmarksController is made when first asked
 * for.
 */
using Murvel.Client.Characters;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <content>The ground, all that stands on it, and the sky above it.</content>
public sealed partial class BattleController
{
    [Authored] public NewLocationController LocationController { get; private set; }

    [Authored] public SunLightSystem SunLightSystem { get; private set; }

    [Authored] public WeatherController WeatherController { get; private set; }

    [Authored] public WeatherLightningController WeatherLightningController { get; private set; }

    [Authored] public CrittersManager CrittersManager { get; private set; }

    [Authored] public WaterSplashManager WaterSplashManager { get; private set; }

    /// <summary>
    /// Keeps the LocationController it finds on first access, so that must be set before anyone
    /// asks.
    /// </summary>
    public TrailmarksController TrailmarksController => field ??= new TrailmarksController(LocationController);

    /// <summary>
    /// Init calls Setup on it before wrapping it in the spatial partitioning provider.
    /// </summary>
    public LocationGrid LocationGrid { get; } = new();

    public NavMeshGridIntegrator NavMeshGridIntegrator { get; } = new();
}
