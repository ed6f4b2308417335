/*
 * Places a piece of terrain and hands its parts to the battle's systems. Init registers its
 * weather effects with the light system, the first SetPosition has roads and water triggers built
 * from the components below it, and Dispose takes the effects out again. Quality changes choose
 * the water's material.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>A large hand-made piece of scenery, with roads, water and weather effects of its own.</summary>
public sealed class LocationDecorTerrainController : LocationDecorController
{
    [Authored] private Renderer? _water;
    [Authored] private Material? _waterMaterialLowMeduim;
    [Authored] private Material? _waterMaterialHighUltra;
    [Authored] private WeatherEffect[] _weatherEffects = [];

    private bool _isPlaced;

    /// <summary>
    /// Water makes the decor follow quality even where the base class would not, since its material
    /// depends on it.
    /// </summary>
    protected override bool FollowsQuality => _water is not null || base.FollowsQuality;

    public override void Init(
        GameManager manager, BattleController battleController, LocationModel location, LocationDecorObjectView view, GenItem? genItem)
    {
        base.Init(manager, battleController, location, view, genItem);
        Array.ForEach(_weatherEffects, battleController.SunLightSystem.AddWeatherEffect);
    }

    public override void SetPosition(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        base.SetPosition(position, rotation, scale);
        // Later calls only move the object; roads and water triggers are built once, after the
        // first placing.
        if (_isPlaced)
            return;

        _isPlaced = true;
        var location = BattleController.LocationController;
        if (Owner.Down<CurveStencilMesh>() is { Count: > 0 } splines)
            location.Roads?.BuildRoadsByTerrainSplines(splines);
        if (Owner.Down<WaterTriggerMeshLink>(inactive: true) is { Count: > 0 } waters)
        {
            location.LocationContainer.WaterMeshLinkSurfaces?.BuildWaterSurfaceTriggersByWaterTriggerMeshLinks(
                waters, BattleController.WaterSplashManager);
        }
    }

    public override void Dispose()
    {
        Array.ForEach(_weatherEffects, BattleController.SunLightSystem.RemoveWeatherEffect);
        base.Dispose();
    }

    protected override void OnSetupQuality(QualityType quality, bool builderModeIsOn)
    {
        base.OnSetupQuality(quality, builderModeIsOn);
        // Needs both materials, or the water keeps the one it has; builder mode gets
        // _waterMaterialLowMeduim even on Ultra.
        if (_waterMaterialLowMeduim is not null && _waterMaterialHighUltra is not null)
            _water?.Material = quality == QualityType.Ultra && !builderModeIsOn ? _waterMaterialHighUltra : _waterMaterialLowMeduim;
    }
}
