using Murvel.Platform.Objects;

namespace Murvel.Client.Places;

/// <summary>Keeps the mesh of its object out of a chunk's combined ones.</summary>
public sealed class IgnoreMeshCombine : Component;
