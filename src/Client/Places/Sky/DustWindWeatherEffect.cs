/*
 * Fades a sheet through the opacity of its material, and tells its shader the height of the
 * location's water.
 */
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>A sheet of dust or snow that blows over the ground.</summary>
public class DustWindWeatherEffect : WeatherEffect
{
    private static readonly PropertyId WaterPosition = "_WaterPosition";

    [Authored] private MeshRenderer _meshRenderer;

    private Color _startTintColor;

    protected Material Material => _meshRenderer.OwnMaterial();

    public override void Init(BattleController battleController)
    {
        _startTintColor = Material.Color;
        Material.Set(WaterPosition, battleController.Location.Description.WaterPlaneY);
    }

    /// <summary>
    /// Scales the alpha stored by Init, so calls don't add up: 0.8 at power 0.5 gives 0.4 each
    /// time.
    /// </summary>
    public override void UpdatePower(float power) => Material.Color = _startTintColor.WithAlpha(_startTintColor.A * power);
}
