using System.Buffers;

namespace Murvel.Platform.Storage;

/// <summary>
/// Large arrays for work that is soon over. The runtime's own pool would keep them for each thread that ever needed one; these go when the
/// game rests.
/// </summary>
internal static class WorkArrays<T>
{
    private const int Largest = 1 << 24;

    /// <summary>Of each size.</summary>
    private const int Kept = 8;

    private static ArrayPool<T> _pool = Create();

    static WorkArrays() => WorkArrays.Forgotten += static () => _pool = Create();

    public static T[] Rent(int length) => _pool.Rent(length);

    public static void Return(T[] array) => _pool.Return(array);

    private static ArrayPool<T> Create() => ArrayPool<T>.Create(Largest, Kept);
}

internal static class WorkArrays
{
    /// <summary>For the pools of all types.</summary>
    internal static event Action? Forgotten;

    /// <summary>Leaves the idle ones to the next collection.</summary>
    public static void Forget() => Forgotten?.Invoke();
}
