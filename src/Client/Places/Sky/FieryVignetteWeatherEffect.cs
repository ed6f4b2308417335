using Murvel.Client.Interface;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>Tints the edge of the screen while its weather lasts, fading in and out within a second, and blows particles past it.</summary>
public sealed class FieryVignetteWeatherEffect : WeatherEffect
{
    [Authored] private CanvasGroup _vignette;

    private (ParticleRenderer Particles, ParticleSystemTimeScaler Scaler)[] _effects = [];
    private bool _isPlaying;
    private float _fadeFrom;

    /// <summary>Seconds since the present fade began.</summary>
    private float _fadeTime;

    public override bool IsPlaying => _isPlaying;

    public override void Init(BattleController battleController) => _effects =
        [.. Owner.Down<ParticleRenderer>(inactive: true).Select(static particles => (particles, new ParticleSystemTimeScaler(particles)))];

    public override void Play()
    {
        base.Play();
        foreach (var (particles, _) in _effects)
            particles.Play();
        Fade(true);
    }

    /// <summary>What is in the air is left to die away.</summary>
    public override void Stop()
    {
        foreach (var (particles, _) in _effects)
            particles.Stop();
        Fade(false);
    }

    protected override void OnUpdate()
    {
        foreach (var (_, scaler) in _effects)
            scaler.Tick();
        _fadeTime += Stage.Time.Delta;
        _vignette.Alpha = float.Lerp(_fadeFrom, _isPlaying ? 1 : 0, Math.Min(_fadeTime, 1));
        if (!_isPlaying && _fadeTime >= 1)
            _vignette.Owner.SetActive(false);
    }

    private void Fade(bool show)
    {
        (_isPlaying, _fadeFrom, _fadeTime) = (show, _vignette.Alpha, 0);
        if (show)
            _vignette.Owner.SetActive(true);
    }
}
