using Murvel.Shared.Extensions;

namespace Murvel.Shared.Diagnostics;

/// <summary>
/// Times the sections between <see cref="Begin"/> and <see cref="End"/> and logs, once a span of milliseconds has
/// passed, how much of each frame's time they took.
/// </summary>
public struct AverageToFrameMeasurement(string label, int accumulation, int frameRate)
{
    private readonly int _accumulation = accumulation;
    private readonly int _frameRate = frameRate;
    private readonly string _s = label;
    private StructStopwatch _allTime;
    private StructStopwatch _exeTime;

    public void Begin()
    {
        _allTime.Start();
        _exeTime.Start();
    }

    public void End()
    {
        _exeTime.Stop();
        var all = _allTime.ElapsedMilliseconds;
        if (all <= _accumulation)
            return;

        var exe = _exeTime.ElapsedMilliseconds;
        _allTime.Reset();
        _exeTime.Reset();

        var frames = all / 1000f * _frameRate;
        var perFrame = exe / frames;
        var share = perFrame / (1000f / _frameRate) * 100f;
        GameLog.Info(
            $"{_s} perf time consumed {exe}/{all}. frames:{frames.ToStringLookup(1)} " +
            $"avgPerFrame:{perFrame.ToStringLookup(5)} {share.ToStringLookup(3)}%");
    }
}
