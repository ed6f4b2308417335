using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>The light inside one kind of closed volume.</summary>
[Authored]
public sealed class PremisesData
{
    /// <summary>The address of a light of its own; without one, the light outside is damped by the factors below.</summary>
    public string WeatherPath { get; set; } = "";

    public float DirectionalLightDamping { get; set; } = 1;

    public float AmbientLightColorDamping { get; set; } = 1;

    public float ShadowOpacity { get; set; } = 1;

    /// <summary>Seconds in which the light changes on the way in and out.</summary>
    public float LerpTime { get; set; } = 0.8f;
}
