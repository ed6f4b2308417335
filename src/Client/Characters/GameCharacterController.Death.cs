/*
 * Takes a character through death and back. OnDeath and InitDeadState both lead to
 * PreparationForDeath, which halts behaviour, commands and movement; a fresh death plays a clip or
 * lets the ragdoll fall, while an old one only gets its final pose. As a ragdoll falls, the
 * transforms in _followTransforms are moved along with it, and its coming to rest empties that
 * list. OnRevive undoes these steps and raises OnRevived last. DisableBody and AliveBodyAnimation
 * lay the body down and raise it without the death bookkeeping.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Model.Places;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Characters;

/// <content>Dying, lying limp, getting up and reviving.</content>
public sealed partial class GameCharacterController
{
    /// <summary>Metres around a body in which its loot lands.</summary>
    private const float DropRadius = 0.5f;

    private readonly List<Transform> _followTransforms = [];

    public event Action<GameCharacterController>? OnDead;

    public event Action<GameCharacterController>? OnRevived;

    private CharacterRagdollController? Ragdoll => ActiveSkeleton.RagdollController;

    /// <summary>A body without a ragdoll can only die by its clip.</summary>
    private bool DiesByAnimation => DeathEffectController.DeathType == DeathType.Animation || Ragdoll is null;

    public void MakeDead(CharacterModel? attacker, Vector3 attackPosition)
    {
        PreparationForDeath();
        if (Model.IsGhost)
            PlayGhostEffects();

        if (DiesByAnimation)
        {
            // A body that lacks a ragdoll also plays the clip, but without these effects unless
            // its type is Animation.
            if (!Model.IsGhost && DeathEffectController.DeathType == DeathType.Animation)
                DeathEffectController.PlayDeathEffects();

            Animation.PlayDeathAnimation();
            UpdateVisibilityWeapon(false);
        }
        else if (Ragdoll is { } ragdoll)
        {
            // The animator would otherwise go on posing the bones that the ragdoll moves.
            Animation.EnableAnimator(false);
            var sunk = ActiveSkeleton.WaterController?.UnderWaterCheck() == true;
            ragdoll.SetRagdollFreezeTime(sunk ? Stage.Random.Range(2, 3.5f) : CharacterRagdollController.DefaultFreezeTime);
            // An attacker without a controller gives no weapon here, and the call is still made.
            ragdoll.AddWeaponImpulse(FindController(attacker)?.Animation.CurrentWeapon, attackPosition, Model.IsGhost);
            SetupFollowingParts();
        }

        Animation.AnimatedObjectsController?.SetAllAnimatedObjectsActive(false);
    }

    /// <summary>The body goes limp without dying.</summary>
    public void DisableBody(bool isCinematic, bool blockImpulse)
    {
        DropDragbox();
        if (isCinematic)
            Movement.SetCinematicMotionMode(navMeshAgentActive: false);
        Animation.EnableAnimator(false);
        Ragdoll?.EnableRagdoll(true, blockImpulse);
    }

    /// <summary>The player arrives lying on the ground, to wake up there.</summary>
    public void DisableBodyAfterCharacterRespawn()
    {
        DropDragbox();
        Movement.SetCinematicMotionMode(navMeshAgentActive: false);
        SetDeathPose(respawnPose: true);
    }

    /// <summary>The body gets up where it lies.</summary>
    public void AliveBodyAnimation(bool autoReleaseCinematicMode)
    {
        var hips = ActiveSkeleton.DeathTransfrom;
        // Hips that face up mean it lies on its back, and their up axis, laid flat, points to the
        // head.
        var (place, onBack, headward) = (hips.Position, hips.Forward.Y > 0, hips.Up with { Y = 0 });
        Command.Stop();
        Model.Actions.Clear();
        place.Y = Model.Position.Y;
        place = GameManager.PathfindingManager.SnapOnNavMesh(place, onlyY: true);
        Model.SetPosition(place);
        // Moving the model may carry the bones along, so the hips go back over the place where the
        // body lay, at their present height.
        hips.Position = place with { Y = hips.Position.Y };
        Animation.MakeAlive();
        Movement.FinishAnyUnmoveMotionMode();
        // Without death poses, or in animal form, it is alive at once with no clip for rising.
        if (Ragdoll is not { HasDeathPoses: true } || _overrideAvatarView is { IsAnimal: true })
            return;

        // From its back it rises towards its feet, from its belly towards its head.
        var end = place + 0.05f * Directions.UnitOrZero(onBack ? -headward : headward);
        // The end is only 0.05 away: on its back with the head towards +X, the body moves slightly
        // to -X.
        Movement.StartParkour(onBack ? "get_up_supine" : "get_up_prone", place, end, autoReleaseCinematicMode, true, null);
    }

    /// <summary>A dead body stays with the piece of terrain that it lies on.</summary>
    public void SnapToChunk()
    {
        if (Model.IsDead)
            BattleController.LocationController.LocationTerrain.GetChunk(Transform.Position.xz())?.AttachDeadCharacter(Transform);
    }

    /// <summary>Makes what stands for the character follow its body as it falls.</summary>
    public void SetupFollowingParts()
    {
        if (EntryPointContainer is { } entry)
        {
            entry.Origin = ActiveSkeleton.DeathTransfrom;
            // The player's use target is dropped if it is this character, since its entry point
            // now goes with the body.
            if (BattleController.PlayerController.TargetDetection is var targets && ReferenceEquals(targets.UseTarget, this))
                targets.ResetUseTarget();
            CreateFollowingToDeathPosition(entry.Transform);
        }

        CreateFollowingToDeathPosition(CharacterContainer.TriggerEntity?.Transform);
    }

    /// <summary>
    /// Null, the character's own transform and one already listed are passed over, so callers need
    /// not check.
    /// </summary>
    public void CreateFollowingToDeathPosition(Transform? follower)
    {
        if (follower is not null && follower != Transform && !_followTransforms.Contains(follower))
            _followTransforms.Add(follower);
    }

    /// <summary>
    /// False only stops the following and leaves the parts where the body came to rest. True also
    /// brings them back to the character: a trigger entity at local (1.2, 0.9, -0.4) returns to (0,
    /// 0.9, 0).
    /// </summary>
    public void ResetFollowingParts(bool resetEntryPoint)
    {
        _followTransforms.Clear();
        if (!resetEntryPoint)
            return;

        EntryPointContainer?.Origin = Transform;
        if (CharacterContainer.TriggerEntity?.Transform is { } entity && entity != Transform)
            entity.LocalPosition = new Vector3(0, entity.LocalPosition.Y, 0);
    }

    /// <summary>
    /// Height is kept: a body at (4, 0.3, 7) moves a follower at height 1 to (4, 1, 7).
    /// </summary>
    public void UpdateFollowObjectTransforms()
    {
        foreach (var follower in _followTransforms)
            follower.Position = ActiveSkeleton.DeathTransfrom.Position with { Y = follower.Position.Y };
    }

    private void OnDeath()
    {
        var hit = Model.LastHit;
        World.Player.Replay.AssaultRecorder?.WriteCharacterDead(Model);
        MakeDead(hit.Attacker, hit.SourcePosition);
        ActiveSkeleton.WaterController?.ActivateFloating();
        PlayAnySound(AvatarView.Sounds.GetDeathSounds(Model.Customization.Gender));
        if (!Model.IsPlayer)
            DropLoot();

        DropDragbox(Model.Position, Model.Rotation);
        World.WorldEventBus.SendKill(Model, hit.WeaponDescription, Model.LastHitCause?.AvatarId);
        BattleController.BattleAnalytics?.AddFrag(Model.AvatarId);
    }

    /// <summary>
    /// With a holder whose loot is taken as an inventory, the stacks are collected and spawned
    /// around the body. Otherwise MakeDrop is called without a list, and the holder, if there is
    /// one, becomes an object where the body lies.
    /// </summary>
    private void DropLoot()
    {
        var (location, holder) = (BattleController.Location, Model.AvatarDescription.Drop?.ResourceObject);
        if (holder is { InteractBehaviour.TakeLootInventory: true })
        {
            var stacks = new List<IInventoryStack>();
            Model.MakeDrop(stacks);
            location.Drop.SpawnResourceObjectDrops(Model.Position, Model.Rotation, holder, stacks, DropRadius);
            return;
        }

        Model.MakeDrop();
        if (holder is null)
            return;

        location.CreateLocationObject(new LocationObjectSettingsProvider
        {
            World = World,
            Location = location,
            ResourceObjectDescription = holder,
            Position = Model.Position,
            RotationEuler = Model.Rotation,
        });
    }

    private void PreparationForDeath()
    {
        // Set directly, because CurrentMetronome itself need not change at death; OnRevive hands
        // it out again.
        BehaviorTrees?.SetMetronome(null);
        BehaviorTrees?.SetBehaviourEnabled(false);
        _actionUpdateListAttachmentObject?.SetMetronome(null);
        // These two effects need _inited; the rest of the clean-up runs either way.
        if (_inited)
        {
            BattleController.VulnerabilitySpreadController.SpreadVulnerability(Model);
            BattleController.GainPlayerAttackSpeedPerkController.GainAttackSpeedToPlayer(Model);
        }

        Model.StatusEffects.ClearStatusEffects();
        if (Model.IsPlayer)
            Model.Taming.ClearDefenders();
        else
            World.Player.Character.Taming.RemoveDefender(Model);

        // Listeners run before the command is stopped and movement is disabled.
        OnDead?.Invoke(this);
        Command.Stop();
        Movement.Disable();
        _idleSound?.Stop();
        ActionViews.DropCurrent();
    }

    private void PlayGhostEffects()
    {
        if (!World.Player.CanyonChallengeModel.IsCanceled)
            ActiveSkeleton.DeathFx?.Spawn();

        ActiveSkeleton.StopParticles();
        // The object is hidden by the callback, not at once, so that the fade can be seen.
        if (ActiveSkeleton.GhostMesh is not null)
            DeathEffectController.FadeGhostMesh(0.5f, linear: false, () => Owner.SetActive(false));
    }

    /// <summary>The character was dead before the scene began.</summary>
    private void InitDeadState()
    {
        Animation.AnimatedObjectsController?.SetAllAnimatedObjectsActive(false);
        SetDeathPose(respawnPose: false);
        // For this type no body stays in sight, so a character that was already dead is simply not
        // drawn.
        if (DeathEffectController.DeathType == DeathType.Animation)
            ActiveSkeleton.ShowRenderers(false);
        else if (Ragdoll is not { HasDeathPoses: true })
            ActiveSkeleton.WaterController?.SetAnimatorWaterLayerInstant();

        PreparationForDeath();
        // No ragdoll falls here to report its rest, so the handler is called by hand.
        OnRagdollDeactivated();
        ActiveSkeleton.WaterController?.ActivateFloating();
        ActiveSkeleton.StopParticles();
    }

    private void SetDeathPose(bool respawnPose)
    {
        // Animator and ragdoll are both switched off before the pose is set, or they could
        // overwrite it.
        Animation.EnableAnimator(false);
        Ragdoll?.DisableRagdoll();
        if (Ragdoll is { HasDeathPoses: true } ragdoll)
            ragdoll.SetDeathPose(respawnPose, Model.Position);
        else
            Animation.PoseDead();
    }

    /// <summary>
    /// Adopt hooks this to the ragdoll: once the body rests, its followers need no more moving and
    /// stay beside it.
    /// </summary>
    private void OnRagdollDeactivated() => ResetFollowingParts(resetEntryPoint: false);

    private void OnRevive()
    {
        // Comes first, so that coroutines left over from death do not run on while the body is
        // restored.
        DeathEffectController.StopCoroutines();
        SetWeaponFadeInstant();
        ActiveSkeleton.WaterController?.StopFloating();
        Animation.MakeAlive();
        ActiveSkeleton.ShowRenderers(true);
        if (!Model.CheckLivePoolDetached())
            Owner.SetActive(true);

        Model.States.SetDefaultState();
        Movement.InterruptParkourManually();
        Movement.Enable();
        // Leaves a tree with the same id as it is, so the next two calls must undo what
        // PreparationForDeath did to it.
        BindBehaviour();
        BehaviorTrees?.SetMetronome(CurrentMetronome);
        BehaviorTrees?.SetBehaviourEnabled(true);
        ReviveActionUpdates();
        ResetFollowingParts(resetEntryPoint: true);
        ShowBreath();
        // Comes last, so listeners find movement, behaviour and followers restored.
        OnRevived?.Invoke(this);
    }
}
