namespace Murvel.Client.Locations.Views;

/// <summary>A lamp that burns while it is dark and the player is near. Each one that burns costs every pixel some work.</summary>
public sealed class NightLight : IsolatedPropsLogic
{
    private const float LeastIntensity = 0.05f;

    [Authored] private PointLight _light;

    /// <summary>The share of its intensity by which it flickers.</summary>
    [Authored] private float _flicker = 0.2f;

    private float _intensity;

    protected override bool UseLocationGrid => true;

    protected override void OnInit(GameManager manager, BattleController battle) =>
        (_intensity, _light.Enabled, Enabled) = (_light.Intensity, false, false);

    protected override void OnCellLoaded() => Enabled = true;

    protected override void OnCellUnloaded() => Enabled = _light.Enabled = false;

    protected override void OnUpdate()
    {
        var darkness = BattleController?.SunLightSystem.LightSystem.LightSourcesIntensity ?? 0;
        var noise = Noise.At(Transform.Position + Vector3.UnitY * (float)(Stage.Time.Now * 4 % 256));
        _light.Intensity = _intensity * darkness * (1 + _flicker * noise);
        _light.Enabled = _light.Intensity > LeastIntensity;
    }
}
