/*
 * Takes scale and position at the spawn as the base, and on each tick multiplies the one by a
 * curve and raises the other along a second curve.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Grows and lifts the effect along curves.</summary>
public sealed class ScaleFxComponent : FxComponent
{
    [Authored] private float _time;
    [Authored] private Curve _scaleCurve;
    [Authored] private Curve _positionCurve = new();

    private Vector3 _startScale;
    private Vector3 _startPos;
    private float _timer;

    /// <summary>
    /// Never zero, since Tick divides by it.
    /// </summary>
    private float Duration => _time > 0 ? _time : 1;

    public override void OnSpawn(GameManager? gameManager, FxObject fxObject)
    {
        base.OnSpawn(gameManager, fxObject);
        (_startScale, _startPos, _timer) = (Transform.LocalScale, Transform.LocalPosition, 0);
    }

    public override void Tick()
    {
        // Tested before the timer advances, so the last step samples the curves at their end or
        // just past it, and the effect then keeps that state.
        if (_timer > Duration)
            return;
        _timer += Stage.Time.Delta;
        Transform.LocalScale = _startScale * _scaleCurve.At(_timer / Duration);
        Transform.LocalPosition = _startPos + Vector3.UnitY * _positionCurve.At(_timer / Duration);
    }
}
