using Murvel.Platform.Objects;

namespace Murvel.Client.Places;

/// <summary>Marks a mesh collider of a hand-made piece of terrain, on its object or below it, as the shape of a water.</summary>
public sealed class WaterTriggerMeshLink : Component
{
    /// <summary>For whoever builds the piece: notes in the log what it was made from.</summary>
    public void Setup(string text) => Stage.Log.Info(text);
}
