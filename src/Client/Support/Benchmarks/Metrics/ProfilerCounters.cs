/*
 * Turns a category and a name from a metric's description into a function that reads the counter.
 * The memory counters return the present amount, while the render counters return the growth of a
 * running total since the call before. Names must match exactly, in case too, and an unknown one
 * throws at lookup and not at the first reading.
 */
using System.Diagnostics;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Support;

/// <summary>What metrics can count, by category and name.</summary>
public static class ProfilerCounters
{
    /// <exception cref="InvalidDataException">There is no such category or counter.</exception>
    public static Func<long> Find(string category, string name, RenderWorld rendering) => (category, name) switch
    {
        ("memory", "GC Used Memory") => static () => GC.GetTotalMemory(forceFullCollection: false),
        ("memory", "GC Reserved Memory") => static () => GC.GetGCMemoryInfo().TotalCommittedBytes,
        ("memory", "System Used Memory") => static () => Environment.WorkingSet,
        ("memory", "App Committed Memory") => static () => Process.GetCurrentProcess().PrivateMemorySize64,
        ("render", "Draw Calls Count") => CountPerFrame(() => rendering.DrawCalls),
        ("render", "Vertices Count") => CountPerFrame(() => rendering.Vertices),
        ("memory" or "render", _) => throw new InvalidDataException($"Unknown profiler counter: {name}"),
        _ => throw new InvalidDataException($"Unknown profiler category: {category}"),
    };

    /// <summary>
    /// Each returned function keeps its own `before`, so two metrics can watch one total. It must
    /// be called once a frame to give a figure per frame: from 1000, totals of 1450 and 1950 give
    /// 450 and 500.
    /// </summary>
    private static Func<long> CountPerFrame(Func<long> total)
    {
        var before = total();
        return () =>
        {
            var now = total();
            var count = now - before;
            before = now;
            return count;
        };
    }
}
