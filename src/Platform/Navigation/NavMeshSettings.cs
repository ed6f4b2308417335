namespace Murvel.Platform.Navigation;

/// <summary>How finely the ground is known and who walks on it, in metres.</summary>
public sealed record NavMeshSettings
{
    public static NavMeshSettings Default { get; } = new();

    public float CellSize { get; init; } = 0.25f;

    /// <summary>The distance that paths keep from walls.</summary>
    public float AgentRadius { get; init; } = 0.4f;

    /// <summary>The room that a walker needs above the ground.</summary>
    public float AgentHeight { get; init; } = 1.8f;

    public float StepHeight { get; init; } = 0.4f;

    /// <summary>Degrees.</summary>
    public float MaxSlope { get; init; } = 45;

    /// <summary>Corners of paths lie at the corners of cells, so somebody who walks may come closer to a wall than a path cell.</summary>
    internal float ClosestToWall => Math.Max(AgentRadius - 0.75f * CellSize, 0.25f * CellSize);
}
