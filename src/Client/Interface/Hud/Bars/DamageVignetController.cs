using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Reddens the edges of the screen when the player is hurt.</summary>
public sealed class DamageVignetController : Component
{
    [Authored] private CanvasGroup _canvasGroup;
    [Authored] private Curve _curve = Curve.Smooth();

    /// <summary>Seconds that the fade takes.</summary>
    [Authored] private float _speed = 2;

    private float _phase;

    public void Show() => _phase = 1;

    protected override void OnCreate() => _canvasGroup.Alpha = 0;

    protected override void OnUpdate()
    {
        if (_phase <= 0)
            return;
        _phase = Math.Max(0, _phase - Stage.Time.Delta / _speed);
        _canvasGroup.Alpha = _curve.At(_phase);
    }
}
