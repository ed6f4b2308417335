using System.Numerics;

namespace Murvel.Client.Places;

/// <summary>A disc of the map from which the fog has lifted, in units of the map.</summary>
/// <param name="RadiusFade">The width of its soft edge.</param>
public sealed record NavigationMapFogOfWarRevealingObject(Vector2 MapPos, float Radius, float RadiusFade);
