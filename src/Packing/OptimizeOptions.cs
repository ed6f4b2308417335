using Murvel.Shared.Packages;

namespace Murvel.Packing;

/// <summary>How packages are made smaller, and what was done to them.</summary>
public sealed class OptimizeOptions
{
    /// <summary>Replaces the packages' own settings.</summary>
    public ReferencesPackageOptimizationDescription? Override { get; set; }

    /// <summary>The package that is being worked on.</summary>
    public ReferencesPackageDescription? Package { get; set; }

    public List<string> Log { get; } = [];

    public ReferencesPackageOptimizationDescription? Description => Override ?? Package?.Optimization;
}
