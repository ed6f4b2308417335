using System.Numerics;

namespace Murvel.Model.Places;

/// <summary>The drops that are about to be created, and where they come from.</summary>
public sealed record LocationDropParams(
    Vector3 SourcePosition, Vector3 SourceRotEuler, float RequestedRadius,
    IReadOnlyList<ResourceObjectSettingsProvider> ResourceObjectParams);
