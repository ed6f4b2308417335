namespace Murvel.Platform.Rendering;

/// <summary>How a surface covers what is behind it.</summary>
public enum Blending
{
    Opaque,
    Alpha,
    Additive,
    Multiply,
}
