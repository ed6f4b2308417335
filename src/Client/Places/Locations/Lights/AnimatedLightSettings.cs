using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>How the lamps, glowing surfaces and particles of one kind of prop flicker, and which of them wait for the dark.</summary>
[Authored]
public sealed class AnimatedLightSettings
{
    public IntensitySettings Light { get; set; } = new();

    public IntensitySettings Emission { get; set; } = new();

    public ParticleSettings Particles { get; set; } = new();

    [Authored]
    public sealed class IntensitySettings
    {
        /// <summary>From the dimmest to the brightest, in units of the intensity.</summary>
        public float NoiseAmp { get; set; }

        /// <summary>Roughly, flickers a second.</summary>
        public float NoiseFreq { get; set; }

        public bool FollowDayNightGlobalIntensity { get; set; }

        public bool IsAnimated => NoiseFreq > 0 || FollowDayNightGlobalIntensity;
    }

    [Authored]
    public sealed class ParticleSettings
    {
        public bool FollowDayNightGlobalIntensity { get; set; }
    }
}
