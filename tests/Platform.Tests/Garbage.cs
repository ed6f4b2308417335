namespace Murvel.Platform.Tests;

internal static class Garbage
{
    /// <summary>
    /// Bytes that the work allocates each time. A collection that another test causes meanwhile adds some to the count, so the
    /// least of several runs is taken.
    /// </summary>
    public static long Of(Action work) => Enumerable.Range(0, 5).Min(_ =>
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        work();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    });
}
