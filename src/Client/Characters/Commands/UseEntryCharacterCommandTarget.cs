/*
 * Brings a character to an object's entry point and uses the object there. IsInRangeToApply works
 * out the interaction point and stores it, and CreateMove walks to the stored point, so the range
 * check has to come first. CreateAction marks the command as used and calls the subclass's Use;
 * Init clears the mark for the next command. Target starts as null and must be set before the
 * checks.
 */
using System.Numerics;
using Murvel.Client.Home;
using Murvel.Client.Places;
using Murvel.Platform.Objects;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Characters;

/// <summary>Walks to where a usable object is used from, and uses it once.</summary>
public abstract class UseEntryCharacterCommandTarget : CharacterCommandTarget
{
    // Squared metres from the interaction point.
    private const float Exactly = 0.02f;
    private const float Roughly = 0.1f;

    // Metres at which a walk there counts as arrived.
    private const float ResourceArrival = 0.085f;
    private const float Arrival = 0.12f;

    private Vector3 _interactionPoint;

    /// <summary>Set with each command.</summary>
    public IUseTargetController Target { get; set; } = null!;

    protected bool IsUsed { get; private set; }

    public override void Init(ExecutionMode executionMode, object? ownerLock)
    {
        base.Init(executionMode, ownerLock);
        IsUsed = false;
    }

    public override int GetMovementRetries() => 4;

    public override void CheckTermination(GameCharacterController owner)
    {
        if (Target is ILive { IsDestroyed: true } || !Target.EntryPointContainer.Alive() || !Target.EntryPointContainer.Origin.Alive())
            Terminate();
    }

    public override bool IsFinished(GameCharacterController owner) => IsUsed;

    public override bool IsInRangeToApply(GameCharacterController owner, bool isMovingCompleted)
    {
        // A completed walk counts as arrival whatever distance is left.
        if (isMovingCompleted || owner.Model.States.Cinematic.Activated || Target.EntryPointContainer is not { } entry)
            return true;
        var (position, isWorker) = (owner.Model.Position, IsWorker(owner));
        _interactionPoint = isWorker ? entry.GetInteractionPointForWorker(position) : entry.GetInteractionPoint(position);
        // With a trigger, touching it decides in place of the distance. Workers skip it and go by
        // the distance to their own point.
        if (!isWorker && entry.EntryTrigger is { } trigger)
            return owner.CharacterContainer.TriggerEntity is { } entity && trigger.Contacts.Contains(entity);
        if (Target is LocationResourceController)
            _interactionPoint = owner.GameManager.PathfindingManager.SnapOnNavMesh(_interactionPoint, onlyY: true);
        // The limits are squared: 0.02 is about 0.14 metres and 0.1 about 0.32. Both are wider
        // than the matching arrival distances, 0.085 and 0.12, so a walk that has arrived also
        // passes this test.
        return Vector3.DistanceSquared(position, _interactionPoint)
            <= (Target is LocationResourceController || (!isWorker && Target is MurvelHouseBuildingController) ? Exactly : Roughly);
    }

    public override void CreateMove(GameCharacterController owner, Action onComplete, Action onRollback) => owner.Model.Movement
        .SetDestination(_interactionPoint, 1, Target is LocationResourceController ? ResourceArrival : Arrival, onComplete, onRollback);

    public sealed override void CreateAction(GameCharacterController owner)
    {
        // Set before Use, so the command is finished even when Use returns early.
        IsUsed = true;
        Use(owner);
    }

    /// <summary>Whether it goes to the place for workers.</summary>
    protected virtual bool IsWorker(GameCharacterController owner) => false;

    protected abstract void Use(GameCharacterController owner);
}
