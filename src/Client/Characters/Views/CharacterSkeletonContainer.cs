using System.Diagnostics.CodeAnalysis;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Platform.Animation;
using Murvel.Platform.Audio;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Characters;

/// <summary>One body of a character: its bones, renderers and the controllers beside it. Bones are found by the rig's names.</summary>
public sealed class CharacterSkeletonContainer : ControllerBase
{
    /// <summary>Where shots and spat projectiles start.</summary>
    public Transform NeckTransform => field ??= FirstBone("muzzle", "mouth", "neck", "head");

    /// <summary>The middle of the body.</summary>
    public Transform DeathTransfrom => field ??= FirstBone("hips");

    /// <summary>Where hits show.</summary>
    public Transform HitTransfrom => field ??= FirstBone("chest", "hips");

    public Skeleton Skeleton => field ??= Get<Skeleton>()!;

    public SkinnedRenderer MeshRenderer => field ??= Get<SkinnedRenderer>() ?? Owner.Add<SkinnedRenderer>();

    /// <summary>The body and what is attached to it, without held items.</summary>
    public List<Renderer> AllRenderers => field ??= [MeshRenderer, .. Owner.Down<ClothInstanceContainer>(inactive: true)];

    public BodyAnimator Animator => field ??= Get<BodyAnimator>()!;

    public CharacterAnimatorController AnimatorController => field ??= Get<CharacterAnimatorController>()!;

    public CharacterAnimEventsHandler? AnimEventHandler => Get<CharacterAnimEventsHandler>();

    public CharacterRagdollController? RagdollController => field ??= Get<CharacterRagdollController>();

    public CharacterWaterController? WaterController => field ??= Get<CharacterWaterController>();

    public AttackAnimationEffectContainer? AttackAnimationBlood { get; set; }

    public FxSpawner? FxSpawnerHitBody => Get<FxSpawner>();

    public FxSpawner? FxSpawnerHitFloor { get; set; }

    public FxSpawner? AttackSplashFx { get; set; }

    public FxSpawner? DeathFx { get; set; }

    public Renderer? GhostMesh { get; set; }

    public ParticleRenderer[] ParticlesInactiveOnDeath { get; set; } = [];

    public TriggerEntity? TriggerForceEntity { get; set; }

    public AudioSource? CustomAudioSource { get; set; }

    public List<StateAudioGroup> StateBehaviourAudioGroups { get; set; } = [];

    /// <summary>Of the body: the ordinary one, then the shiny one.</summary>
    public Material[] Materials { get; set; } = [];

    public bool SupportsBodyPartsGeneration { get; set; }

    /// <summary>The parts that the generator has attached.</summary>
    public List<AdditionalSimpleContainer> SimpleContainers => field ??= [];

    public bool TryGetRagdollController([NotNullWhen(true)] out CharacterRagdollController? ragdoll) =>
        (ragdoll = RagdollController) is not null;

    /// <summary>The first of these that the rig has, or else its root.</summary>
    public Transform FirstBone(params ReadOnlySpan<string> names)
    {
        foreach (var name in names)
        {
            if (Skeleton.Find(name) is { } bone)
                return bone;
        }

        return Skeleton.Bones[0];
    }

    public void ReleaseBodyparts()
    {
        foreach (var attachment in SimpleContainers)
        {
            AllRenderers.RemoveAll(attachment.Renderers.Contains);
            attachment.ObjectTransform.Owner.Destroy();
        }

        SimpleContainers.Clear();
    }

    public void ShowRenderers(bool shown) => AllRenderers.ForEach(renderer => renderer.Enabled = shown);

    public void StopParticles() => Array.ForEach(ParticlesInactiveOnDeath, particles => particles.Stop());

    public void Dispose()
    {
        AnimatorController.Dispose();
    }
}
