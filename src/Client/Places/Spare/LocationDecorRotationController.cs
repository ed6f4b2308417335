using System.Numerics;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Decor that swings the whole location from one random yaw to the next, as a deck at sea.</summary>
public sealed class LocationDecorRotationController : LocationDecorController
{
    private const float ShakeAmplitude = 0.15f;
    private const float ShakeFrequency = 10;

    /// <summary>Degrees.</summary>
    [Authored] private float _minAngle;
    [Authored] private float _maxAngle;

    /// <summary>Seconds of one swing, and between two shakes of the camera.</summary>
    [Authored] private float _time = 1;
    [Authored] private float _shakeTime = 1;
    [Authored] private float _shakePower;

    private (float From, float To) _swing;
    private float _timer = float.PositiveInfinity;
    private float _shakeTimer;

    protected override void OnUpdate()
    {
        if (!IsInited || !BattleController.Inited)
            return;
        (_timer, _shakeTimer) = (_timer + Stage.Time.Delta, _shakeTimer + Stage.Time.Delta);
        if (_shakeTimer > _shakeTime)
        {
            _shakeTimer = 0;
            BattleController.CameraSystemController.Shake(_shakePower, ShakeAmplitude, ShakeFrequency, 0);
        }
        if (_timer > _time)
            (_timer, _swing) = (0, (_swing.To, Stage.Random.Range(_minAngle, _maxAngle)));
        BattleController.LocationController.LocationContainer.Transform.LocalEuler = new Vector3(0,
            float.Lerp(_swing.From, _swing.To, _timer / _time), 0);
    }
}
