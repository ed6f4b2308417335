using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Platform.Navigation;
using Murvel.Platform.Objects;
using Murvel.Platform.Physics;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>The parts of a character's scene object that its template supplies.</summary>
public sealed class CharacterContainer : ControllerBase
{
    public Transform Transfrom => Transform;

    public NavMeshAgent? NavMeshAgent { get; set; }

    public NavMeshObstacle? NavMeshObstacle { get; set; }

    public bool NavMeshAgentEnabledByDefault { get; set; } = true;

    /// <summary>By this, areas and the player's target detection notice the character.</summary>
    public TriggerEntity? TriggerEntity { get; set; }

    public ZoneTriggerEventManager? ZoneTriggerEventManager { get; set; }

    public EntryPointContainer? EntryPointContainer { get; set; }

    /// <summary>Metres that whoever comes to it keeps from its body.</summary>
    public float EntryGap { get; set; } = 0.6f;

    public bool InitAmbientSound { get; set; }

    /// <summary>One for each gender, in that order. A shape shift puts another form's here.</summary>
    [NotAuthored]
    public List<CharacterSkeletonContainer> SkeletonContainers
    {
        get => field ??= Owner.Down<CharacterSkeletonContainer>(inactive: true);
        set;
    }

    public WaterSplashEmitter? WaterSplashEmitter { get; set; }

    public SurfaceEffects? SurfaceEffectsOverride { get; set; }

    /// <summary>One template serves creatures of all sizes; metres.</summary>
    public void FitTo(float radius, float height)
    {
        if (TriggerEntity?.Get<CapsuleCollider>() is { } presence)
            (presence.Radius, presence.Height, presence.Center) = (radius, height, new Vector3(0, height / 2, 0));

        if (EntryPointContainer is { } entry)
            (entry.EntryRadius, entry.SelectionDecalRadius) = (radius + EntryGap, radius + 0.35f);
    }
}
