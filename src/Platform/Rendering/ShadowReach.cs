namespace Murvel.Platform.Rendering;

/// <summary>The part of the world in which the sun casts shadows, in metres: a square around a point in front of the camera.</summary>
/// <param name="Focus">How far in front of the camera the point lies.</param>
/// <param name="Before">How far from it towards the sun things still cast shadows.</param>
/// <param name="After">How far beyond it shadows still fall.</param>
/// <param name="Scale">Makes the square larger than the view at the point.</param>
public readonly record struct ShadowReach(float Focus, float Before, float After, float Scale = 1);
