using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>What a command aims at: it knows what counts as near enough, how to get there, what to do and when all is done.</summary>
public abstract class CharacterCommandTarget
{
    private object? _ownerLock;

    /// <summary>When a command is worked on.</summary>
    public enum ExecutionMode
    {
        /// <summary>In the model's tick.</summary>
        EngineBased,

        /// <summary>Once a frame, after the updates.</summary>
        Runtime,
    }

    public ExecutionMode CurrentExecutionMode { get; private set; }

    public bool IsTerminated { get; private set; }

    /// <summary>The action that it started last.</summary>
    protected CharacterAction? StartedAction { get; set; }

    /// <summary>Readies it for another command.</summary>
    public virtual void Init(ExecutionMode executionMode, object? ownerLock) =>
        (CurrentExecutionMode, _ownerLock, IsTerminated, StartedAction) = (executionMode, ownerLock, false, null);

    public bool IsOwner(object? ownerLock) => ReferenceEquals(_ownerLock, ownerLock);

    public void Terminate() => IsTerminated = true;

    /// <summary>How often a failed move is tried again.</summary>
    public virtual int GetMovementRetries() => 1;

    public virtual void CheckTermination(GameCharacterController owner)
    {
    }

    public virtual bool IsActionInProgress(GameCharacterController owner) => owner.Model.Actions.Peek() == StartedAction;

    public abstract bool IsFinished(GameCharacterController owner);

    public abstract bool IsInRangeToApply(GameCharacterController owner, bool isMovingCompleted);

    public virtual void CreateMove(GameCharacterController owner, Action onComplete, Action onRollback)
    {
    }

    public abstract void CreateAction(GameCharacterController owner);

    /// <summary>The command has ended, whether finished or not.</summary>
    public virtual void OnDropped()
    {
    }
}
