namespace Murvel.Client.Core;

/// <summary>A table of delays in seconds that is stepped through after failures, and begins anew after the last.</summary>
public sealed class ProgressiveTimeOut(int[] timeDelays)
{
    private int _timeoutStage;

    public int CurrentTimeOut => timeDelays[_timeoutStage];

    public static ProgressiveTimeOut Create() => new([5, 5, 30, 60, 60, 60, 300]);

    /// <summary>For answers that take long to make.</summary>
    public static ProgressiveTimeOut CreateExtended() => new([30, 30, 30, 60, 60, 60, 300]);

    public void SetNextTimeoutStage() => _timeoutStage = (_timeoutStage + 1) % timeDelays.Length;

    public void Reset() => _timeoutStage = 0;
}
