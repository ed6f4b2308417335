namespace Murvel.Model.Places;

/// <summary>The way between two neighbouring chunks of a cave.</summary>
public sealed class CaveEdge(CaveVertex v1, CaveVertex v2)
{
    public CaveVertex V1 { get; } = v1;

    public CaveVertex V2 { get; } = v2;

    /// <summary>A corridor runs through it.</summary>
    public bool IsOpen { get; set; }
}
