using System.Globalization;
using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Ui;

namespace Murvel.Tools.Panels;

/// <summary>The frame rate, white at its target and ever more red below it. It can be dragged out of the way.</summary>
public sealed class HudFpsCounter : Component, IDragHandler
{
    /// <summary>Seconds over which frames are counted.</summary>
    private const double SamplePeriod = 0.5;

    private int _frames;
    private double _since = -1;

    public void OnDrag(PointerEvent pointer) => Transform.Position = new Vector3(pointer.Position, 0);

    protected override void OnUpdate()
    {
        var now = Stage.Time.RealNow;
        if (_since < 0)
            _since = now;
        _frames++;
        if (now - _since < SamplePeriod)
            return;

        var (rate, counter) = (_frames / (now - _since), Get<Text>()!);
        var share = (float)Math.Clamp(rate / Math.Max(Stage.Time.TargetRate, 1), 0, 1);
        counter.Value = ((int)rate).ToString(CultureInfo.InvariantCulture);
        counter.Color = new Color(1, share, share);
        (_frames, _since) = (0, now);
    }
}
