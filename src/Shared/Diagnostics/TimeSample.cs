using System.Diagnostics;
using Murvel.Shared.Extensions;

namespace Murvel.Shared.Diagnostics;

/// <summary>Logs how long something took, if it took long enough to matter.</summary>
public sealed class TimeSample
{
    private readonly string _s;
    private readonly int _logMilliseconds;
    private readonly Stopwatch _sw = Stopwatch.StartNew();

    private TimeSample(string label, int logMilliseconds)
    {
        _s = label;
        _logMilliseconds = logMilliseconds;
    }

    /// <summary>Starts timing; the line is written from a threshold of milliseconds on.</summary>
    public static TimeSample Get(string label, int logMilliseconds) => new(label, logMilliseconds);

    public void Pause() => _sw.Stop();

    public void Continue() => _sw.Start();

    public void Finish()
    {
        _sw.Stop();
        if (_sw.ElapsedMilliseconds >= _logMilliseconds)
            GameLog.Info($"{_s}{_sw.ElapsedMilliseconds.ToStringLookup()}ms");
    }
}
