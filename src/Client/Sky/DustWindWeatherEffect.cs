namespace Murvel.Client.Sky;

/// <summary>A sheet of dust or snow that blows over the ground.</summary>
public sealed class DustWindWeatherEffect : WeatherEffect
{
    [Authored] private MeshRenderer _meshRenderer;

    private Color _startTintColor;

    public override void Init(BattleController battleController) => _startTintColor = _meshRenderer.OwnMaterial().Color;

    public override void UpdatePower(float power) =>
        _meshRenderer.OwnMaterial().Color = _startTintColor.WithAlpha(_startTintColor.A * power);
}
