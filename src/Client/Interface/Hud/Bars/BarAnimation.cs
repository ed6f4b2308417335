/*
 * Wraps a TrailingBar as a component with authored images, colours and speeds. The bar is built on
 * first use and stepped on each update; SetValue and AnimateValue pass their values on to it.
 */
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>A bar whose changes are animated; see <see cref="TrailingBar"/>.</summary>
public sealed class BarAnimation : Component
{
    [Authored] private Image _bar;
    [Authored] private Image _barBack;
    [Authored] private Color _decColor;
    [Authored] private Color _incColor;
    [Authored] private float _speed = 3;
    [Authored] private float _speedLimitMin = 0.1f;
    [Authored] private float _speedLimitMax = 2;

    private TrailingBar? _layers;

    public Image Bar => _bar;

    /// <summary>
    /// Colours and limits are read when the bar is built, so changing the fields later has no
    /// effect until SetBar discards it.
    /// </summary>
    private TrailingBar Layers =>
        _layers ??= new TrailingBar(_bar, _barBack, _decColor, _incColor) { SpeedLimits = (_speedLimitMin, _speedLimitMax) };

    /// <summary>Shows the same with another front.</summary>
    public void SetBar(Image image)
    {
        if (image == _bar)
            return;
        // The target is read from the old layers before they are dropped; the SetValue below then
        // builds new ones around the new image.
        var value = Layers.Target;
        (_bar, _layers) = (image, null);
        SetValue(value);
    }

    public void SetValue(float value) => Layers.Set(value);

    public void AnimateValue(float value, float fastPlayingSpeed = 1)
    {
        // Set on every call, as a rebuilt bar doesn't inherit it. With the default speed of 3, a
        // factor of 2 gives 6.
        Layers.Speed = _speed * fastPlayingSpeed;
        Layers.Animate(value);
    }

    protected override void OnUpdate() => Layers.StepToEnd(Stage.Time.Delta);
}
