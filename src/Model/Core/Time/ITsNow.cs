namespace Murvel.Model.Core;

/// <summary>The clock of the game: server time, in seconds since the Unix epoch.</summary>
public interface ITsNow
{
    /// <summary>When this run of the game began.</summary>
    double StartTs { get; }

    double Now { get; }

    /// <summary>The clock stands still.</summary>
    bool IsOffline { get; }
}
