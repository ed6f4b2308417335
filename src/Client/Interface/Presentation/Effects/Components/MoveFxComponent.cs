/*
 * Computes the position afresh on each tick from the start, the current destination and the
 * effect's age. OnSpawn stores the start and the speed, and OnDespawn puts a moved part back for
 * the next life. Nothing accumulates, so a destination that moves bends the whole path.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>A flight to the destination, which may move meanwhile.</summary>
public sealed class MoveFxComponent : FxComponent
{
    /// <summary>The whole effect unless a part is given.</summary>
    [Authored] private Transform? _moveTarget;
    [Authored] private Curve _moveProgress = Curve.Line(0, 0, 1, 1);

    /// <summary>Metres aside and upwards, over the progress.</summary>
    [Authored] private Curve _xShift = new();
    [Authored] private Curve _yShift = new();
    [Authored] private bool _despawnAfterMovement;

    private Vector3 _startPos;
    private Vector3 _restPos;
    private float _moveTimeInv;

    private Transform Moved => _moveTarget ?? Transform;

    public override void OnSpawn(GameManager? gameManager, FxObject fxObject)
    {
        base.OnSpawn(gameManager, fxObject);
        (_startPos, _restPos) = (Moved.Position, Moved.LocalPosition);
        var time = fxObject.SpawnArgs.MoveTime;
        if (time <= 0)
            Stage.Log.Warning("SpawnArgs.MoveTime <= 0f!", this);
        // A MoveTime of 2 gives 0.5, so age 1 is half the way; without a usable time the flight
        // takes one second.
        _moveTimeInv = time > 0 ? 1 / time : 1;
    }

    public override void Tick()
    {
        var time = FxObject.Age * _moveTimeInv;
        var progress = _moveProgress.At(time);
        var destination = FxObject.SpawnArgs.Destination;
        // For a flight towards +Z this is +X; it is zero for a vertical flight or when start and
        // destination coincide.
        var side = Vector3.Cross(Directions.UnitOrZero(_startPos - destination), Vector3.UnitY);
        // Only the way itself is clamped to its ends; the shift curves get the raw progress.
        Moved.Position = Vector3.Lerp(_startPos, destination, Math.Clamp(progress, 0, 1))
            + side * _xShift.At(progress) + Vector3.UnitY * _yShift.At(progress);
        if (_despawnAfterMovement && time >= 1)
            FxObject.RequestDespawn();
    }

    public override void OnDespawn()
    {
        base.OnDespawn();
        _moveTarget?.LocalPosition = _restPos;
    }
}
