namespace Murvel.Platform.Rendering;

/// <summary>Where particles begin, around their object.</summary>
public enum ParticleShape
{
    /// <summary>At the base of a cone about the y axis, and along it.</summary>
    Cone,

    /// <summary>In a ball, away from its middle.</summary>
    Ball,

    /// <summary>In a box, upwards.</summary>
    Box,

    /// <summary>On a circle about the y axis, leaning outwards.</summary>
    Ring,
}
