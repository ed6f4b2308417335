using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Lets the light of a fire waver by several noises of its own choice.</summary>
public sealed class FireLightAnimation : Component
{
    [Authored] private PointLight _light;
    [Authored] private float _minIntensity;
    [Authored] private List<NoiseSettings> _noises = [];

    protected override void OnUpdate()
    {
        var now = (float)Stage.Time.Now;
        _light.Intensity = _minIntensity + _noises.Sum(noise => noise.Amp * Noise.At(noise.PerlinX, now * noise.Freq));
    }

    [Authored]
    public sealed class NoiseSettings
    {
        /// <summary>Where in the noise it runs, so that several differ.</summary>
        public float PerlinX { get; set; }

        /// <summary>A second.</summary>
        public float Freq { get; set; } = 1;

        public float Amp { get; set; } = 1;
    }
}
