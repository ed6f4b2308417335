using Murvel.Shared.Packages;
using Murvel.Shared.Serialization;

namespace Murvel.Packing;

/// <summary>A package as it was built; what it doesn't have is null.</summary>
/// <param name="RawNode">The tables put together, of a package that has many files.</param>
/// <param name="RawData">The JSON text.</param>
/// <param name="CompressedData">The package file.</param>
public sealed record Package(
    ReferencesPackageDescription Description, RawNode? RawNode, string? RawData, byte[]? CompressedData);
