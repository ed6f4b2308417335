using Murvel.Platform.Stages;

namespace Murvel.Platform.Physics;

/// <summary>Rigid bodies, rays and triggers of a stage.</summary>
public sealed class PhysicsWorld
{
    private readonly Stage _stage;

    internal PhysicsWorld(Stage stage) => _stage = stage;
}
