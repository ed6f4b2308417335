/*
 * Arranges an NPC once and then, if it has to walk, watches it until it arrives or is interrupted.
 * On the first update Arrange looks for the character and lets Bring reuse or create it, or
 * Dismiss remove it; any status but Running ends the task there. Later updates skip Arrange and
 * rely on storeResult and _destination, so storeResult must not be changed during the walk.
 * OnStart resets both the flag and the result, so each start arranges anew.
 */
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Model.Characters;
using Murvel.Model.Pets;
using Murvel.Platform.Behaviors;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Characters;

/// <summary>Finds or creates the character of a container and can walk it to a point, or sends it away.</summary>
public sealed class BrkRequestNpc : BrkAction
{
    public Operation operation;
    public SharedString avatarContainerId = new();
    public bool move;
    public bool moveAndForget;
    public bool teleportIfExists;
    public SharedVector3 spawnPosition = new();
    public SharedString spawnFxId = new();
    public SharedVector3 targetPosition = new();
    public bool useLookAt;
    public SharedVector3 lookAt = new();
    public SharedBrkCharacterModelVariable lookAtTarget = new();
    public float indent = 0.5f;
    public SharedFloat externalSpeedModifier = new() { Value = 1 };
    public bool leaving = true;
    public bool initialPositionEnabled = true;
    /// <summary>
    /// When false, a walk that was cut short is ordered again on the next update; when true, the
    /// task finishes where the NPC stands.
    /// </summary>
    public bool completeIfInterrupted = true;
    public SharedBrkCharacterModelVariable storeResult = new();

    private bool _isArranged;
    private Vector3 _destination;

    public enum Operation
    {
        Spawn,
        Despawn,
    }

    private Vector3 LookPoint => lookAtTarget.PositionOr(lookAt);

    public override void OnStart() => (_isArranged, storeResult.Unwrap) = (false, null);

    public override BehaviorStatus OnUpdate()
    {
        if (!_isArranged && Arrange() is var status and not BehaviorStatus.Running)
            return status;
        _isArranged = true;
        if (storeResult.Unwrap is not { } npc)
            return BehaviorStatus.Failure;

        // With an indent of 0.5, an NPC 2 away on the XZ plane keeps the task running while its
        // movement is locked as an action; unlocked, only if completeIfInterrupted is false.
        if (!moveAndForget && !npc.Position.IsInRangeXZ(_destination, indent) && (npc.Movement.IsLockAsAction || !completeIfInterrupted))
        {
            if (!npc.Movement.IsLockAsAction)
                npc.Movement.SetDestination(_destination, externalSpeedModifier.Value, indent);
            return BehaviorStatus.Running;
        }

        if (operation == Operation.Despawn)
            return Dismiss(npc);
        if (useLookAt && !moveAndForget)
        {
            npc.Movement.Reset();
            npc.SetDirectionTo(LookPoint);
        }

        return BehaviorStatus.Success;
    }

    /// <summary>Running if there is a walk to watch.</summary>
    private BehaviorStatus Arrange()
    {
        if (Context.References.AvatarContainers.Find(avatarContainerId) is not { } container)
        {
            if (!avatarContainerId.IsEmpty())
                this.Reject($"BehaviorDesigner: BrkRequestNpc avatar container id '{avatarContainerId.Value}'.");
            return BehaviorStatus.Failure;
        }

        // The container needs at least one expanded variant; the NPC is recognised by the avatar
        // of the first.
        var avatar = container.ExpandedVariantAvatars[0].Avatar;
        var npc = Context.Location.Characters.GetValues().FirstOrDefault(character => character.AvatarDescription == avatar);
        // Despawning without a walk removes the NPC at once. With one it continues below, and
        // OnUpdate dismisses it afterwards.
        if (operation == Operation.Spawn)
            npc = Bring(npc, container);
        else if (npc is not null && !move)
            return Dismiss(npc);
        else if (teleportIfExists)
            npc?.SetPosition(spawnPosition.Value);
        // A missing NPC is a success for Despawn, as there is nothing to remove, and a failure for
        // Spawn.
        if (npc is null)
            return (operation == Operation.Despawn).ToStatus();

        storeResult.Unwrap = npc;
        npc.SetLeaving(leaving);
        if (initialPositionEnabled)
            npc.ApplyInitPositionAtSpecificPosition(targetPosition.Value);
        else
            npc.ResetInitPosition();
        if (!move)
            return BehaviorStatus.Success;

        // The snapped point is kept because OnUpdate measures the distance to it, not to the raw
        // targetPosition.
        _destination = Context.Paths.SnapOnNavMesh(targetPosition.Value);
        npc.Movement.SetDestination(_destination, externalSpeedModifier.Value, indent);
        return BehaviorStatus.Running;
    }

    private CharacterModel? Bring(CharacterModel? npc, AvatarContainerDescription container)
    {
        // An NPC that is to walk appears at spawnPosition; one that isn't is created right at
        // targetPosition.
        var point = Context.Paths.SnapOnNavMesh(move ? spawnPosition.Value : targetPosition.Value);
        if (npc is not null)
        {
            if (move && teleportIfExists)
                npc.SetPosition(point);
            if (move && useLookAt)
                npc.SetDirectionTo(LookPoint);
            return npc;
        }

        npc = Context.Location.CreateCharacter(new CharacterSettingsProvider
        {
            World = Context.World,
            Location = Context.Location,
            AvatarContainer = container,
            Position = point,
            Rotation = useLookAt ? point.LookAtHelper(LookPoint).Y : 0,
            ApproveEmptySpawn = true,
            InitialPositionEnabled = initialPositionEnabled,
        });
        // Reached only after an attempt to create, so an NPC that already existed gets no spawn
        // effect. An empty effect id is passed over silently, an unknown one is reported.
        if (npc is not null && Context.References.FxViews.Find(spawnFxId) is { } effect)
            Context.BattleController.FxManager.Spawn(new FxSpawnArgs { PrefabPath = effect.Prefab, Position = point });
        else if (npc is not null && !spawnFxId.IsEmpty())
            this.Reject($"BehaviorDesigner: BrkRequestNpc unknown spawn fx id '{spawnFxId.Value}'.");
        return npc;
    }

    private BehaviorStatus Dismiss(CharacterModel npc)
    {
        Context.BattleController.AddLocationObjectToRemoveList(npc);
        // Clearing the result keeps the tree from holding on to a character that is being removed.
        storeResult.Unwrap = null;
        return BehaviorStatus.Success;
    }
}
