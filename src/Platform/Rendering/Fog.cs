namespace Murvel.Platform.Rendering;

/// <summary>Takes over between two distances from the camera, in metres.</summary>
public readonly record struct Fog(Color Color, float From, float To);
