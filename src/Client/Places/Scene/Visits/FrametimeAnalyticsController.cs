/*
 * Keeps a running mean of real frame times, from which AverageFPS is worked out on demand.
 * Creation, resuming and the end of a loading screen each put off the next sample by five seconds.
 */
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;

namespace Murvel.Client.Places;

/// <summary>Averages the length of the frames in which the world is drawn, without the slow ones after a load or a pause.</summary>
public sealed class FrametimeAnalyticsController : Component
{
    private const float SampleTimeDelaySeconds = 5;

    private bool _3dRendererEnabled = true;
    private double _averageFrameTime;
    private int _samplesCount;
    private double _nextDelayedSampleTime;

    /// <summary>
    /// Before the first sample the mean is 0, and the floor makes this 100000 instead of infinity.
    /// </summary>
    public int AverageFPS => (int)Math.Round(1 / Math.Max(_averageFrameTime, 0.00001));

    public void On3dRenderEnabled(bool enabled) => _3dRendererEnabled = enabled;

    public void AfterLoadingScreenVanishes() => Delay();

    protected override void OnCreate() => Delay();

    protected override void OnPause(bool paused)
    {
        if (!paused)
            Delay();
    }

    protected override void OnUpdate()
    {
        // After one sample of 0.020, a frame of 0.010 gives 0.020 - 0.010 / 2 = 0.015. The count
        // stops before it could overflow.
        if (_3dRendererEnabled && Stage.Time.RealNow >= _nextDelayedSampleTime && _samplesCount < int.MaxValue)
            _averageFrameTime += (Stage.Time.RealDelta - _averageFrameTime) / ++_samplesCount;
    }

    private void Delay() => _nextDelayedSampleTime = Stage.Time.RealNow + SampleTimeDelaySeconds;
}
