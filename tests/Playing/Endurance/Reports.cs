namespace Murvel.Playing.Endurance;

/// <summary>A state of the player, as a <see cref="PlayProcess"/> tells it.</summary>
/// <param name="Revision">Seconds of play.</param>
/// <param name="HasOpenPayment">Donuts are ordered; the next start finishes that purchase.</param>
/// <param name="Gold">On the server; known only when it has loaded.</param>
public sealed record ProgressReport(Moment Moment, long Revision, Holdings Holdings, bool HasOpenPayment = false, int Gold = 0);

public enum Moment
{
    Loaded,
    Saving,
    Saved,
}

/// <summary>How a long play stands after each of its parts.</summary>
/// <param name="Managed">Bytes that are alive after a full collection.</param>
/// <param name="Resident">Bytes of the whole process.</param>
public sealed record MemoryReport(double Minutes, long Managed, long Resident, int Journeys, int Windows, int Kills);
