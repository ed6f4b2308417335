/*
 * Drives a lamp's intensity towards one random target after another. Activate switches the lamp
 * and picks the first target; Tick then approaches it and calls ChooseTarget again on arrival. The
 * approach starts from whatever intensity the lamp has, so a new target causes no jump.
 */
using System.Numerics;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>A lamp that flickers while the workbench works.</summary>
public sealed class PointLightEffectController : WorkbenchEffectControllerBase
{
    [Authored] private PointLight _light;
    [Authored] private Vector2 _minMaxPointLightIntensity = new(0.8f, 1.4f);
    [Authored] private Vector2 _minMaxSpeed = new(2, 6);

    private float _nextIntensity;
    private float _speed;
    private float _timer;

    public override void Init() => _light.Enabled = false;

    public override void Activate(bool active)
    {
        base.Activate(active);
        _light.Enabled = active;
        // Has to follow the base call, which enables updates in both cases; Rest takes that back
        // for a lamp that is off.
        if (active)
            ChooseTarget();
        else
            Rest();
    }

    protected override void Tick()
    {
        if (_nextIntensity <= 0 || _speed <= 0)
            return;
        if (Math.Abs(_light.Intensity - _nextIntensity) <= 0.01f)
            ChooseTarget();
        _timer += Stage.Time.Delta * _speed;
        // The blend starts from the present intensity, not from a stored start, so it closes in
        // faster than a straight line and lands exactly once _timer reaches 1: with a speed of 2,
        // after half a second at the latest.
        _light.Intensity = float.Lerp(_light.Intensity, _nextIntensity, Math.Clamp(_timer, 0, 1));
    }

    private void ChooseTarget()
    {
        _nextIntensity = Stage.Random.Range(_minMaxPointLightIntensity.X, _minMaxPointLightIntensity.Y);
        (_speed, _timer) = (Stage.Random.Range(_minMaxSpeed.X, _minMaxSpeed.Y), 0);
    }
}
