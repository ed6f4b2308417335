namespace Murvel.Client.Support;

/// <summary>The game service of a platform's store. It may answer on any thread.</summary>
public interface IGameServices
{
    bool IsAuthenticated { get; }

    string PlayerId { get; }

    string PlayerName { get; }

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
