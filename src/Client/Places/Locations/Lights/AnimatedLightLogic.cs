/*
 * Sets the brightness of a prop's lamps, the glow of its surfaces and the rate of its particles.
 * OnInit records their starting values, and the cell callbacks enter the prop in
 * AnimatedLightsManager, which calls Animate in each frame. Each step computes from the starting
 * values and not from the current ones, so changes never add up from frame to frame.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Assets;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using static Murvel.Client.Places.AnimatedLightSettings;

namespace Murvel.Client.Places;

/// <summary>Lamps, glowing surfaces and particles of a prop. They flicker, and follow the light of the day, only while the player is near.</summary>
public sealed class AnimatedLightLogic : IsolatedPropsLogic
{
    /// <summary>
    /// At or below this a level counts as off, and so does the final intensity of a lamp.
    /// </summary>
    private const float LeastIntensity = 0.05f;

    /// <summary>The noise repeats after this, and a float would grow too coarse over a long session.</summary>
    private const double NoisePeriod = 256;

    [Authored] private PointLight[] _lights = [];
    [Authored] private Renderer[] _renderers = [];
    [Authored] private ParticleRenderer[] _particleSystems = [];
    [Authored] private AnimatedLightSettings _settings;

    // Taken only once: a pooled view comes back with what the animation has left.
    private float[]? _initialLightIntensity;
    /// <summary>
    /// Matched by index with the renderers, as the other two arrays are with the lamps and
    /// particles, so those lists must keep their order and length after the first OnInit.
    /// </summary>
    private Color[] _initialEmissionColor = [];
    private float[] _initialRate = [];

    protected override bool UseLocationGrid => true;

    public override void ValidateAsset(AssetValidationContext context)
    {
        // A lamp that neither flickers nor follows the day would be given the same intensity in
        // each frame.
        context.Expect(_lights.Length == 0 || _settings.Light.IsAnimated, "lights are not animated. Removed them from the list");
        context.Expect(_renderers.Length == 0 || _settings.Emission.IsAnimated, "emissions are not animated. Removed them from the list");
        context.Expect(
            _particleSystems.Length == 0 || _settings.Particles.FollowDayNightGlobalIntensity,
            "particles are not animated. Removed them from the list");
        foreach (var particles in _particleSystems)
        {
            // The rate is later multiplied by the level, so one that starts at 0 would stay 0 even
            // in full darkness.
            context.Expect(particles.RateMultiplier > 0, "rateOverTimeMultiplier must be > 0");
            context.Expect(!particles.PlaysAtOnce, "turn off `playOnAwake`");
        }
    }

    /// <param name="darkness">How bright the sky wants lamps to be, from 0 to 1.</param>
    internal void Animate(float darkness)
    {
        // A building switches its lamps off with their object.
        if (!IsRunning)
            return;

        // A part that doesn't follow the day gets level 1: its full starting value, still with
        // noise for lamps and surfaces.
        AnimateLights(_settings.Light.FollowDayNightGlobalIntensity ? darkness : 1);
        AnimateEmission(_settings.Emission.FollowDayNightGlobalIntensity ? darkness : 1);
        AnimateParticles(_settings.Particles.FollowDayNightGlobalIntensity ? darkness : 1);
    }

    protected override void OnInit(GameManager manager, BattleController battle)
    {
        // The lamp array stands for all three: while it is null, none has been recorded.
        if (_initialLightIntensity is null)
        {
            _initialLightIntensity = Array.ConvertAll(_lights, static light => light.Intensity);
            _initialEmissionColor = Array.ConvertAll(
                _renderers, static renderer => renderer.OwnMaterial().GetColor(ShaderProperties.EmissionColorId));
            _initialRate = Array.ConvertAll(_particleSystems, static particles => particles.RateMultiplier);
        }
    }

    protected override void OnCellLoaded() => BattleController?.AnimatedLightsManager.Register(this);

    protected override void OnCellUnloaded() => BattleController?.AnimatedLightsManager.Unregister(this);

    /// <summary>
    /// The cell may have unloaded already; removing an absent entry from the set does nothing.
    /// </summary>
    protected override void OnDispose() => BattleController?.AnimatedLightsManager.Unregister(this);

    private void AnimateLights(float level)
    {
        for (var i = 0; i < _lights.Length; i++)
        {
            var light = _lights[i];
            // At level 0.5 a lamp that started at 2 has a mean of 1; with a NoiseAmp of 0.4, a
            // noise value of 0.75 adds 0.1 and gives 1.1.
            light.Intensity = level > LeastIntensity ? CalcIntensity(level * _initialLightIntensity![i], light, _settings.Light) : 0;
            // Strong noise can push a lit lamp below the limit, so it may go out for some frames
            // although the level is high.
            light.Enabled = light.Intensity > LeastIntensity;
        }
    }

    private void AnimateEmission(float level)
    {
        for (var i = 0; i < _renderers.Length; i++)
        {
            // The noise acts on the share, not on the colour, so here NoiseAmp is relative to the
            // starting glow.
            var share = level > LeastIntensity ? CalcIntensity(level, _renderers[i], _settings.Emission) : 0;
            _renderers[i].OwnMaterial().Set(ShaderProperties.EmissionColorId, _initialEmissionColor[i].Scale(new Vector3(share)));
        }
    }

    private void AnimateParticles(float level)
    {
        for (var i = 0; i < _particleSystems.Length; i++)
        {
            var (particles, isOn) = (_particleSystems[i], level > LeastIntensity);
            particles.RateMultiplier = level * _initialRate[i];
            // Checking IsEmitting limits Play and Stop to the frames in which the state has to
            // change.
            if (isOn && !particles.IsEmitting)
                particles.Play();
            else if (!isOn && particles.IsEmitting)
                particles.Stop();
        }
    }

    /// <summary>The noise depends on the place, so that no two lamps flicker in step.</summary>
    private float CalcIntensity(float mean, Component source, IntensitySettings settings)
    {
        // The remainder is taken in double, before the cast: after 1000 seconds at a frequency of
        // 2, 2000 % 256 leaves a drift of 208.
        var (place, drift) = (source.Transform.Position, (float)(Stage.Time.Now * settings.NoiseFreq % NoisePeriod));
        // Subtracting 0.5 lets the noise dim as well as brighten, and Max keeps a weak mean from
        // turning negative.
        return Math.Max(0, mean + (Noise.At(place.X + drift, place.Z + drift) - 0.5f) * settings.NoiseAmp);
    }
}
