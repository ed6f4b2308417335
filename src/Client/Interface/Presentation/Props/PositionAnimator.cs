using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Lets a thing bob along a curve for each axis.</summary>
public sealed class PositionAnimator : AnimatedProp
{
    /// <summary>Its own unless another is given.</summary>
    [Authored] private Transform? _transform;
    [Authored] private Curve _curveX = new();
    [Authored] private Curve _curveY = new();
    [Authored] private Curve _curveZ = new();

    /// <summary>Rounds a second.</summary>
    [Authored] private Vector3 _speedValues = Vector3.One;

    private Vector3 _timer;
    private Vector3 _initialPos;

    private Transform Moved => _transform ?? Transform;

    protected override void OnStart() => _initialPos = Moved.LocalPosition;

    /// <summary>Each life of a pooled thing begins at the curves' start.</summary>
    protected override void OnEnable() => _timer = Vector3.Zero;

    protected override void Tick()
    {
        _timer += _speedValues * Stage.Time.Delta;
        for (var axis = 0; axis < 3; axis++)
            _timer[axis] = _timer[axis] < 1 ? _timer[axis] : 0;
        Moved.LocalPosition = _initialPos + new Vector3(_curveX.At(_timer.X), _curveY.At(_timer.Y), _curveZ.At(_timer.Z));
    }
}
