namespace Murvel.Client.Builder;

/// <summary>What the scene offers to the builder.</summary>
public sealed class BuilderContainer : Component
{
    [Authored] public SceneObject DraftsTransform { get; private set; }

    [Authored] public SceneObject FurnitureTransform { get; private set; }

    [Authored] public SceneObject DynamiteTemplate { get; private set; }
}
