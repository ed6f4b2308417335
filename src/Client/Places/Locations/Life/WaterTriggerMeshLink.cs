using Murvel.Platform.Objects;

namespace Murvel.Client.Places;

/// <summary>Marks a mesh collider of a hand-made piece of terrain, on its object or below it, as the shape of a water.</summary>
public sealed class WaterTriggerMeshLink : Component;
