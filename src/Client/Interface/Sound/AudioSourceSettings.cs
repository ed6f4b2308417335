using Murvel.Platform.Mathematics;

namespace Murvel.Client.Interface;

/// <summary>How a sound gets softer with the distance.</summary>
/// <param name="MaxDistance">Metres.</param>
/// <param name="CustomCurve">The volume over the share of that distance; null for the fall in the open.</param>
public sealed record AudioSourceSettings(float MaxDistance, Curve? CustomCurve = null);
