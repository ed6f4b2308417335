using Murvel.Platform.Objects;

namespace Murvel.Client.Places;

/// <summary>Marks a mesh collider of a hand-made piece of terrain, on its object or below it, as the shape of a water.</summary>
// Unused: for pieces of terrain made by hand; ours are generated.
public sealed class WaterTriggerMeshLink : Component;
