namespace Murvel.Client.Support;

/// <summary>The game service of a platform's store. It may answer on any thread.</summary>
public interface IGameServices
{
    bool IsAuthenticated { get; }

    string PlayerId { get; }

    string PlayerName { get; }

    /// <summary>Whether it writes all that it does into the device's log.</summary>
    void SetDebugLog(bool isEnabled);

    /// <summary>Makes it the one that the platform signs in with, for as long as the process runs.</summary>
    void Activate();

    /// <param name="interactive">The player may be asked.</param>
    void Authenticate(bool interactive, Action<SignInStatus> onEnd);

    /// <param name="onCode">Gets a new code that proves the player to the game's server; none or empty if there is no proof.</param>
    void RequestServerSideAccess(Action<string?> onCode);

    /// <param name="progress">In percent.</param>
    void ReportProgress(string achievementId, double progress, Action<bool> onEnd);
}

public enum SignInStatus
{
    Success,
    InternalError,
    Canceled,
}
