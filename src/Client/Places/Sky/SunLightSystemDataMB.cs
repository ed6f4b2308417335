using Murvel.Platform.Objects;

namespace Murvel.Client.Places;

/// <summary>The root of a template that is a weather's light. Being templates, lights can extend each other.</summary>
public sealed class SunLightSystemDataMB : Component
{
    public SunLightSystemData Data { get; set; } = new();
}
