/*
 * Adds roads, water and weather to a piece of scenery. Init registers the weather effects with the
 * sun light system and Dispose removes them. The first SetPosition lays the roads, and
 * OnSetupQuality picks the water's material.
 */
namespace Murvel.Client.Locations.Views;

/// <summary>A large hand-made piece of scenery, with roads, water and weather effects of its own.</summary>
public sealed class LocationDecorTerrainController : LocationDecorController
{
    [Authored] private Renderer? _water;
    [Authored] private Material? _waterMaterialLowMeduim;
    [Authored] private Material? _waterMaterialHighUltra;
    [Authored] private WeatherEffect[] _weatherEffects = [];

    private bool _hasLaidRoads;

    public override void Init(
        GameManager manager, BattleController battleController, LocationModel location, LocationDecorObjectView view, GenItem? genItem)
    {
        base.Init(manager, battleController, location, view, genItem);
        Array.ForEach(_weatherEffects, battleController.SunLightSystem.AddWeatherEffect);
    }

    public override void SetPosition(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        base.SetPosition(position, rotation, scale);
        // Follows the base call, so that the roads are built after the piece has been positioned.
        if (!_hasLaidRoads && Owner.Down<CurveStencilMesh>() is { Count: > 0 } splines)
            BattleController.LocationController.Roads?.BuildRoadsByTerrainSplines(splines);
        // Set after the first call even if there were no splines or no Roads, so later moves never
        // lay roads.
        _hasLaidRoads = true;
    }

    public override void Dispose()
    {
        // Goes before the base call, so it doesn't depend on what that leaves of BattleController.
        Array.ForEach(_weatherEffects, BattleController.SunLightSystem.RemoveWeatherEffect);
        base.Dispose();
    }

    protected override void OnSetupQuality(QualityType quality, bool builderModeIsOn)
    {
        base.OnSetupQuality(quality, builderModeIsOn);
        // Ultra outside builder mode gets _waterMaterialHighUltra, and every other case the other
        // material. If either is missing, the water keeps what it has.
        if (_waterMaterialLowMeduim is not null && _waterMaterialHighUltra is not null)
            _water?.Material = quality == QualityType.Ultra && !builderModeIsOn ? _waterMaterialHighUltra : _waterMaterialLowMeduim;
    }
}
