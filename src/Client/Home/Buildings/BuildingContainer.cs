using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Physics;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>What the template of a building offers to its controller.</summary>
public class BuildingContainer : Component
{
    [Authored] public BuilderRotationController RotatorController { get; private set; }

    /// <summary>The yaw of each rotation index, in degrees.</summary>
    [Authored] public int[] Rotations { get; private set; } = [];

    [Authored] public EntryPointContainer EntryPointContainer { get; private set; }

    [Authored] public SceneObject? UnbrokenObject { get; private set; }

    [Authored] public SceneObject? BrokenObject { get; private set; }

    [Authored] public SceneObject[] Lamps { get; private set; } = [];

    [Authored] public Transform[] DynamiteSlots { get; private set; } = [];

    [Authored] public BuilderCollider SelectorCollider { get; private set; }

    [Authored] public SceneObject[] ObjectsDisabledInBuildMode { get; private set; } = [];

    /// <summary>Stands in for the building while the builder can't select it.</summary>
    [Authored] public SceneObject? SchemeObject { get; private set; }

    [Authored] public BuilderHatchController? HatchController { get; private set; }

    [Authored] public Collider[] ObstacleColliders { get; private set; } = [];

    [Authored] public SceneObject? MiniMapIconLive { get; private set; }

    [Authored] public FxSpawner[] FxDestroy { get; private set; } = [];

    [Authored] public FxSpawner[] FxRepair { get; private set; } = [];

    /// <summary>Each plays while somebody works nearer to it than to the others.</summary>
    [Authored] public ParticleRenderer[] WorkerEffects { get; private set; } = [];

    /// <summary>They play while anybody works here.</summary>
    [Authored] public ParticleRenderer[] WorkingEffects { get; private set; } = [];

    /// <summary>Metres above the origin at which timers and notices float.</summary>
    [Authored] public float UIProgressHudOffset { get; private set; } = 2;

    /// <summary>Those whose materials are swapped.</summary>
    public List<Renderer> Renderers => field ??= RotatorController.Owner.Down<Renderer>(inactive: true)
        .FindAll(renderer => renderer is MeshRenderer or Cloth
            && !IsPartOf(renderer, MiniMapIconLive) && !IsPartOf(renderer, SchemeObject));

    public void EnableLamps(bool isEnabled)
    {
        foreach (var lamp in Lamps)
            lamp.SetActive(isEnabled);
    }

    private static bool IsPartOf(Renderer renderer, SceneObject? part) => part is not null && renderer.Owner.IsWithin(part);
}
