using Murvel.Platform.Navigation;

namespace Murvel.Client.Characters;

/// <summary>The kinds of ground that characters may walk on.</summary>
public sealed class Passabilities
{
    public int AllyAreaMask { get; } = 1 << NavMeshAreas.Walkable;
}
