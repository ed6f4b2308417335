using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Stages;

namespace Murvel.Client.Places;

/// <content>Turns for conversations, and shakes.</content>
public sealed partial class CameraSystemController
{
    /// <summary>Degrees.</summary>
    private const float UsualYaw = 45;

    private Quaternion _startRotation = Quaternion.Identity;
    private float _yaw = UsualYaw;
    private float _rotationTime;
    private float _rotationTimer;
    private bool _isRotating;
    private float _shakePower;
    private float _shakeAmplitude;
    private float _shakeFrequency;
    private float _shakeDecaySpeed;
    private Vector3 _shakeShift;

    public event Action? OnRotationEnd;

    /// <param name="setting">Its type, time and pitch count.</param>
    /// <param name="angle">Degrees; from the usual view if the setting looks at a target.</param>
    public void SetCameraRotationType(CameraConversationSetting setting, float angle)
    {
        StartRotation(setting.Type == CameraConversationRotation.FocusOnTarget ? angle + UsualYaw : angle, setting.Time);
        _isRotating = true;
        PitchAngle = setting.PitchAngle;
    }

    /// <summary>Turns back within a second.</summary>
    public void SetCameraDefaultRotation()
    {
        StartRotation(UsualYaw, 1);
        _isRotating = false;
        (PitchAngle, CameraDistance) = (_pitchAngleDefault, _cameraDistanceDefault);
    }

    /// <param name="power">Fades to nothing.</param>
    /// <param name="amplitude">Metres at power 1.</param>
    /// <param name="frequency">A second, at power 1.</param>
    /// <param name="time">Seconds of the fade; with 0 it loses one unit of power a second.</param>
    public void Shake(float power, float amplitude, float frequency, float time) =>
        (_shakePower, _shakeAmplitude, _shakeFrequency, _shakeDecaySpeed) = (power, amplitude, frequency, time > 0 ? power / time : 1);

    private void StartRotation(float yaw, float seconds) =>
        (_startRotation, _yaw, _rotationTime, _rotationTimer) = (Transform.Rotation, yaw, seconds, 0);

    private Quaternion AdvanceRotation()
    {
        var target = Angles.FromEuler(PitchAngle, _yaw, 0);
        if (_rotationTimer < _rotationTime)
        {
            _rotationTimer += Stage.Time.Delta;
            return Quaternion.Lerp(_startRotation, target, Math.Min(_rotationTimer / _rotationTime, 1));
        }

        if (_isRotating)
        {
            _isRotating = false;
            OnRotationEnd?.Invoke();
        }

        return target;
    }

    private void UpdateShake()
    {
        if (_shakePower <= 0)
            return;

        _shakePower = Math.Max(0, _shakePower - _shakeDecaySpeed * Stage.Time.Delta);
        var phase = (float)(Stage.Time.Now * _shakeFrequency * _shakePower);
        _shakeShift = new Vector3(Noise.At(phase, 0.5f) - 0.5f, Noise.At(0.5f, phase) - 0.5f, 0) * _shakeAmplitude * _shakePower;
    }
}
