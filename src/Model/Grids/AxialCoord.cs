namespace Murvel.Model.Grids;

/// <summary>A hexagon of an axial grid.</summary>
public readonly record struct AxialCoord(int Q, int R);
