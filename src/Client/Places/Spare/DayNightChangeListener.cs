using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Tells how a group of lights and effects takes the change from day to night. It carries the settings alone.</summary>
public sealed class DayNightChangeListener : Component
{
    [Authored] public PointLight? Light { get; private set; }

    [Authored] public int Priority { get; private set; }

    [Authored] public Color Color { get; private set; } = Color.White;

    [Authored] public bool DisableParticlesForBloom { get; private set; }

    [Authored] public bool AlwaysEnabled { get; private set; }

    [Authored] public PointLight[] Lights { get; private set; } = [];

    [Authored] public Renderer[] Emissions { get; private set; } = [];

    [Authored] public ParticleRenderer[] ParticleSystems { get; private set; } = [];
}
