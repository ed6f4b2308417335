using System.Diagnostics;

namespace Murvel.Client.Core;

/// <summary>The share of each frame that work behind a loading screen may take.</summary>
/// <param name="milliseconds">Of one frame.</param>
public sealed class LoadingBudget(int milliseconds, DevelopmentSettings switches)
{
    private readonly Stopwatch _watch = new();
    private int _steps;

    /// <summary>Is asked before each step.</summary>
    /// <returns>True when this frame has had its share, and the next has to go on.</returns>
    public bool IsSpent()
    {
        _watch.Start();
        if (switches.Repeatable ? _steps++ < switches.LoadingSteps : _watch.ElapsedMilliseconds <= milliseconds)
            return false;

        _watch.Restart();
        _steps = 0;
        return true;
    }
}
