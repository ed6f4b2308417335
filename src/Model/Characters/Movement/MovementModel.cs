using System.Numerics;

namespace Murvel.Model.Characters;

/// <summary>
/// Where a character wants to go. The scene does the walking: on arrival it calls <see cref="CallCompleted"/> and then
/// <see cref="Reset"/>, on giving up only the latter. The sources are reused by every move, so they are not snapshots.
/// </summary>
public sealed class MovementModel(CharacterModel owner)
{
    private readonly StaticPositionSource _staticPosition = new();
    private readonly CharacterPositionSource _characterPosition = new(owner);
    private readonly StaticDirectionSource _staticDirection = new();
    private readonly StaticRangeOffsetSource _staticRangeOffset = new();
    private readonly CharacterDesiredSpeedSource _speed = new(owner);

    public Action? OnComplete { get; private set; }

    /// <summary>Called when the move is abandoned or replaced by another.</summary>
    public Action? OnRollback { get; private set; }

    public PositionSource? Destination { get; private set; }
    public DirectionSource? Direction { get; private set; }
    public RangeOffsetSource? RangeOffset { get; private set; }
    public DesiredSpeedSource? DesiredSpeed { get; private set; }

    /// <summary>The distance within which the destination counts as reached.</summary>
    public float Range { get; private set; }

    /// <summary>A character that is on its way counts as busy.</summary>
    public bool IsLockAsAction => Destination != null || Direction != null;

    public void SetDestination(Vector3 position, float speedModifier, float range, Action? onComplete = null, Action? onRollback = null)
    {
        Begin(speedModifier, range, onComplete, onRollback);
        _staticPosition.SetPosition(position);
        Destination = _staticPosition;
    }

    public void SetDestination(
        CharacterModel character, float speedModifier, Vector3 rangeOffset, float range, Action? onComplete = null,
        Action? onRollback = null)
    {
        Begin(speedModifier, range, onComplete, onRollback);
        _characterPosition.SetCharacter(character);
        Destination = _characterPosition;
        _staticRangeOffset.SetRangeOffset(rangeOffset);
        RangeOffset = _staticRangeOffset;
    }

    public void SetDirection(Vector3 direction, float speedModifier)
    {
        Begin(speedModifier, 0, null, null);
        _staticDirection.SetDirection(direction);
        Direction = _staticDirection;
    }

    public void Reset()
    {
        // Taken first, so that a callback which resets the move doesn't run itself again.
        var rollback = OnRollback;
        OnRollback = null;
        rollback?.Invoke();

        (OnComplete, OnRollback, Destination, Direction, RangeOffset, DesiredSpeed, Range) = (null, null, null, null, null, null, 0);
    }

    public void CallCompleted()
    {
        var complete = OnComplete;
        (OnComplete, OnRollback) = (null, null);
        complete?.Invoke();
    }

    private void Begin(float speedModifier, float range, Action? onComplete, Action? onRollback)
    {
        Reset();
        _speed.SetSpeed(speedModifier);
        (DesiredSpeed, Range, OnComplete, OnRollback) = (_speed, range, onComplete, onRollback);
    }
}
