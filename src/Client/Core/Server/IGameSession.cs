using Murvel.Shared.Serialization;

namespace Murvel.Client.Core;

/// <summary>What the server roads need to know of the player's session, and tell the game about it.</summary>
public interface IGameSession
{
    /// <summary>Empty before the sign-in.</summary>
    string PlayerUid { get; }

    /// <summary>Empty before the sign-in.</summary>
    string PlayerAuth { get; }

    /// <summary>Empty until the server gave one.</summary>
    string SessionToken { get; }

    bool IsSessionExpired { get; }

    IPerformanceTracker PerformanceTracker { get; }

    /// <summary>False in a development run without a server.</summary>
    bool UsesServer { get; }

    /// <summary>For developers: replies count as those to a removed account.</summary>
    bool TestUserRemoved => false;

    /// <summary>For developers: replies count as those to an expired session.</summary>
    bool TestSessionExpired => false;

    /// <summary>The next start begins a new progress.</summary>
    void ResetProgressAndQuit();

    /// <summary>Blocks the game; the server may give texts for the notice.</summary>
    void SetSessionExpired(RawNode? reason);

    void SetUserBanned(string uid, string command);
}
