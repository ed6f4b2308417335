using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Tells how the light of a fire flickers. It carries the settings alone.</summary>
public sealed class FireLightAnimation : Component
{
    [Authored] public PointLight Light { get; private set; }

    [Authored] public float MinIntensity { get; private set; }

    [Authored] public List<NoiseSettings> Noises { get; private set; } = [];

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
