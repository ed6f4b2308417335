namespace Murvel.Model.Core;

/// <summary>A hexagon of an axial grid.</summary>
public readonly record struct AxialCoord(int Q, int R);
