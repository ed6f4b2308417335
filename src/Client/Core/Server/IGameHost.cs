using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Core;

/// <summary>The running game, as the managers of saves and sign-in see it.</summary>
public interface IGameHost : IGameSession
{
    RequestManager RequestManager { get; }

    AsyncDataUpdater AsyncDataUpdater { get; }

    ISystemMessage SystemMessage { get; }

    SaveSyncManager SaveSyncManager { get; }

    AuthenticationManager AuthenticationManager { get; }

    /// <summary>Exists once the server told the time.</summary>
    ITsNow TsNow { get; }

    /// <summary>None between two games.</summary>
    Player? Player { get; }

    ServerConfig ServerConfig { get; }

    UserUrls UserUrls { get; }

    /// <summary>An unhandled error was shown: its message stays.</summary>
    bool IsAppCrashed { get; }

    /// <summary>The player asked for a new progress at this start.</summary>
    bool IsSaveReset { get; }

    void ClearSaveResetMode();

    /// <summary>While a save is overdue the simulation stands still and the player sees why.</summary>
    void SetSaveOverdue(bool overdue);

    void ShowReloadProgress();

    /// <summary>Replaces the running game by the given save.</summary>
    void ReloadProgress(RawNode save);
}
