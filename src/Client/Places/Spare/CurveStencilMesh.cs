using System.Numerics;
using Murvel.Platform.Objects;

namespace Murvel.Client.Places;

/// <summary>The course of a road on a hand-made piece of terrain.</summary>
public sealed class CurveStencilMesh : Component
{
    /// <summary>Control points in the object's own space.</summary>
    public Vector3[] Points { get; set; } = [new(1, 0, 0), new(2, 0, 0), new(3, 0, 0), new(4, 0, 0)];
}
