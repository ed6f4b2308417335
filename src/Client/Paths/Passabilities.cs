namespace Murvel.Client.Paths;

/// <summary>The kinds of ground that characters may walk on.</summary>
public sealed class Passabilities
{
    public int AllyAreaMask { get; } = 1 << NavMeshAreas.Walkable;
}
