using System.Collections;

namespace Murvel.Client.Interface;

/// <summary>Runs steps at once that usually go over many frames.</summary>
public static class RoutineStepExtension
{
    /// <returns>Whether there are more.</returns>
    /// <exception cref="NotSupportedException">The steps wait for more than the next frame.</exception>
    public static bool AdvanceAndCheckCurrent(this IEnumerator routine)
    {
        var goesOn = routine.MoveNext();
        return !goesOn || routine.Current is null ? goesOn : throw new NotSupportedException("Only an empty wait is supported.");
    }

    public static void MoveToEnd(this IEnumerator routine)
    {
        while (routine.AdvanceAndCheckCurrent())
        {
        }
    }
}
