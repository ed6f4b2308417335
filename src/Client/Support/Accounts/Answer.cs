using Murvel.Platform.Rendering;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;

namespace Murvel.Client.Support;

/// <summary>What a routine waits for when somebody else has to call back. Whoever never does can't hold it up for ever.</summary>
/// <param name="seconds">Of real time, after which there is no answer.</param>
public sealed class Answer<T>(Clock time, double seconds) : IOperation
{
    private readonly double _deadline = time.RealNow + seconds;

    /// <summary>It came in time.</summary>
    public bool IsGiven { get; private set; }

    /// <summary>None without an answer.</summary>
    public T? Value { get; private set; }

    public bool IsDone => IsGiven || time.RealNow >= _deadline;

    /// <summary>The first one counts, if it comes in time.</summary>
    public void Give(T? value)
    {
        if (!IsDone)
            (IsGiven, Value) = (true, value);
    }
}
