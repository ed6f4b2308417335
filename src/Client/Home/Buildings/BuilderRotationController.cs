using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;

namespace Murvel.Client.Home;

/// <summary>Turns the model of a building about the vertical. It runs only while it turns.</summary>
public sealed class BuilderRotationController : Component
{
    private const float FramesPerSecond = 60;

    private float _nextAngle;
    private float _currentAngle;
    private float _rotationSpeed;

    /// <summary>The angle has changed; a reset doesn't tell.</summary>
    public event Action? OnChange;

    /// <param name="angle">Degrees.</param>
    /// <param name="speed">Degrees in a sixtieth of a second.</param>
    public void SetRotation(float angle, bool instant, float speed)
    {
        (_nextAngle, _rotationSpeed, Enabled) = (angle, speed, !instant);
        if (instant)
            TurnTo(angle);
    }

    /// <summary>It stands as its parent does.</summary>
    public void ResetRotation() => (_nextAngle, _currentAngle, Transform.LocalRotation, Enabled) = (0, 0, Quaternion.Identity, false);

    protected override void OnCreate() => Enabled = false;

    protected override void OnLateUpdate()
    {
        var (step, left) = (_rotationSpeed * Stage.Time.Delta * FramesPerSecond, Angles.Delta(_currentAngle, _nextAngle));
        Enabled = Math.Abs(left) > step;
        TurnTo(Enabled ? _currentAngle + Math.Sign(left) * step : _nextAngle);
    }

    private void TurnTo(float angle)
    {
        (_currentAngle, Transform.Rotation) = (angle, Angles.FromEuler(0, angle, 0));
        OnChange?.Invoke();
    }
}
