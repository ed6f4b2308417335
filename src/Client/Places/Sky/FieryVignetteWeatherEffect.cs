using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>Tints the edge of the screen while its weather lasts, fading in and out within a second.</summary>
public sealed class FieryVignetteWeatherEffect : WeatherEffect
{
    [Authored] private CanvasGroup _vignette;

    private bool _isPlaying;

    public override bool IsPlaying => _isPlaying;

    public override void Play()
    {
        _isPlaying = true;
        base.Play();
    }

    public override void Stop() => _isPlaying = false;

    protected override void OnUpdate()
    {
        _vignette.Alpha = Math.Clamp(_vignette.Alpha + (_isPlaying ? 1 : -1) * Stage.Time.Delta, 0, 1);
        if (!_isPlaying && _vignette.Alpha == 0)
            base.Stop();
    }
}
