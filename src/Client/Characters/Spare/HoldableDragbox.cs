using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>A box that glides into the hands and out of them by itself. Call an update each frame until the box is there.</summary>
public sealed class HoldableDragbox : HoldableEquipment
{
    /// <summary>Seconds.</summary>
    [Authored] private float _pickupTime = 1;
    [Authored] private float _dropTime = 1;

    /// <summary>The share of the way that is done in a step, over the time of the lift.</summary>
    [Authored] private Curve _pickupDamping = new(new CurveKey(0, 0), new CurveKey(1, 1));

    private bool _isPickup;
    private Quaternion _startRotation;
    private Quaternion _characterRotation;
    private Vector3 _currentPositionWorld;
    private Vector3 _dropPosition;
    private float _timer;

    /// <summary>Whether the box is still on its way.</summary>
    public bool IsActionActive { get; private set; }

    /// <param name="isSlot">The target is a slot, in which the box turns as the slot does.</param>
    public void SetupAction(bool isSlot, Vector3 targetPosition, Transform character, bool isPickup)
    {
        (IsActionActive, _isPickup, _timer) = (true, isPickup, 0);
        (_startRotation, _characterRotation) = (Transform.Rotation, isSlot ? Transform.Rotation : character.Rotation);
        (_currentPositionWorld, _dropPosition) = (Transform.Position, targetPosition);
    }

    /// <param name="offset">Where the box is held, in the frame of <paramref name="parent"/>.</param>
    public void UpdatePickup(Transform parent, Vector3 offset)
    {
        if (!_isPickup || !Advance(_pickupTime))
            return;

        var hold = parent.ToWorld(offset);
        var height = float.Lerp(Transform.Position.Y, hold.Y, Math.Clamp(_timer / _pickupTime, 0, 1));
        Transform.Position = Vector3.Lerp(Transform.Position, hold, _pickupDamping.At(_timer)) with { Y = height };
        Transform.Rotation = _characterRotation;
    }

    public void UpdateDrop()
    {
        if (_isPickup || !Advance(_dropTime))
            return;

        var done = Math.Clamp(_timer / _dropTime, 0, 1);
        Transform.Position = Vector3.Lerp(_currentPositionWorld, _dropPosition, done);
        Transform.Rotation = Quaternion.Slerp(_startRotation, _characterRotation, done);
    }

    private bool Advance(float time)
    {
        _timer += Stage.Time.Delta;
        return IsActionActive &= _timer < time;
    }
}
