using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>Tints the edge of the screen while its weather lasts, fading in and out within a second.</summary>
public sealed class FieryVignetteWeatherEffect : WeatherEffect
{
    [Authored] private CanvasGroup _vignette;

    private bool _isPlaying;
    private float _fadeFrom;

    /// <summary>Seconds since the present fade began.</summary>
    private float _fadeTime;

    public override bool IsPlaying => _isPlaying;

    public override void Play()
    {
        Fade(true);
        base.Play();
    }

    public override void Stop() => Fade(false);

    protected override void OnUpdate()
    {
        _fadeTime += Stage.Time.Delta;
        _vignette.Alpha = float.Lerp(_fadeFrom, _isPlaying ? 1 : 0, Math.Min(_fadeTime, 1));
        if (!_isPlaying && _fadeTime >= 1)
            base.Stop();
    }

    private void Fade(bool show) => (_isPlaying, _fadeFrom, _fadeTime) = (show, _vignette.Alpha, 0);
}
