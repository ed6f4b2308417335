namespace Murvel.Platform.Navigation;

/// <summary>The kinds of ground by name. A mask has bit n set for area n.</summary>
public static class NavMeshAreas
{
    public const int All = -1;
    public const int Walkable = 0;
    public const int NotWalkable = 1;

    private static readonly string[] Names = ["Walkable", "Not Walkable"];

    /// <summary>-1 for a name that no area has.</summary>
    public static int Find(string name) => Array.IndexOf(Names, name);
}
