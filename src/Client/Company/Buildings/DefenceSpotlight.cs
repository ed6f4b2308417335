using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Company;

/// <summary>A lamp of a clan building, which flickers when it is switched.</summary>
public sealed class DefenceSpotlight : Component
{
    [Authored] private PointLight _spotLight;
    [Authored] private MeshRenderer _spotLightLamp;

    /// <summary>The air that it lights up.</summary>
    [Authored] private Renderer _spotLightGlow;

    /// <summary>The brightness while it goes out, over the time from 0 to 1.</summary>
    [Authored] private Curve _activationCurve = new(new CurveKey(0, 1), new CurveKey(1, 0));

    /// <summary>The shortest and the longest time that it takes, in seconds.</summary>
    [Authored] private Vector2 _activationTime = new(0.2f, 1);

    private float _defaultIntensity;
    private float _randomActivationTime;
    private float _timer;
    private bool _active;
    private bool _isSwitching;

    public void SetActive(bool active)
    {
        if (active == _active)
            return;

        (_active, _isSwitching, _timer) = (active, true, 0);
        if (active)
            _spotLight.Enabled = _spotLightGlow.Enabled = true;
    }

    /// <summary>Under a roof the lamps outside aren't seen.</summary>
    public void SetLightActive(bool active) => _spotLight.Owner.SetActive(active);

    protected override void OnCreate()
    {
        _defaultIntensity = _spotLight.Intensity;
        _spotLightGlow.Enabled = false;
        _randomActivationTime = Stage.Random.Range(_activationTime.X, _activationTime.Y);
        Show(0);
    }

    protected override void OnUpdate()
    {
        if (!_isSwitching)
            return;

        _timer += Stage.Time.Delta;
        if (_timer >= _randomActivationTime)
        {
            (_isSwitching, _spotLight.Enabled, _spotLightGlow.Enabled) = (false, _active, _active);
            Show(_active ? 1 : 0);
            return;
        }

        var passed = _timer / _randomActivationTime;
        Show(_activationCurve.At(_active ? 1 - passed : passed));
    }

    private void Show(float brightness)
    {
        _spotLight.Intensity = _defaultIntensity * brightness;
        _spotLightLamp.OwnOverrides().Set(ShaderProperties.EmissionColorId, _spotLight.Color.Scale(brightness));
        _spotLightGlow.OwnOverrides().Set(ShaderProperties.BaseColorId, _spotLight.Color.Scale(brightness));
    }
}
