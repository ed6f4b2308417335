/*
 * Answers what the code for saves and sign-in asks of the game, mostly by reading the start's
 * graph, the settings and the lobby at each call. It also lets that code stop the game: once
 * IsSessionExpired is set, OnUpdate returns before the steps, parts and clocks, and
 * SaveOnApplicationEvent no longer saves. Nothing here sets it back to false.
 */
using Murvel.Client.Interface;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Core;

/// <content>The game as the managers of saves and sign-in see it.</content>
public sealed partial class GameManager : IGameHost
{
    /// <summary>Nothing goes on but the notice of it.</summary>
    public bool IsSessionExpired { get; private set; }

    /// <summary>
    /// Empty, not null, until the authentication step has a value.
    /// </summary>
    public string PlayerUid => _graph.Authentication.Value?.Uid ?? string.Empty;

    public string PlayerAuth => _graph.Authentication.Value?.Auth ?? string.Empty;

    public string SessionToken => _graph.GetUserUrls.Value?.SessionToken ?? string.Empty;

    public bool UsesServer => true;

    public bool TestUserRemoved => Settings.Development.TestUserRemoved;

    public bool TestSessionExpired => Settings.Development.TestSessionExpired;

    public bool IsAppCrashed => ExceptionHandlingManager.IsMessageShown;

    public bool IsSaveReset => Lobby.SaveReset;

    public ISystemMessage SystemMessage => _retryPrompt;

    public void SetSessionExpired(RawNode? reason)
    {
        IsSessionExpired = true;
        CrashReporting.SetSessionExpired();
        DialogsManager.SetSessionExpiredState(reason);
    }

    public void SetUserBanned(string uid, string command)
    {
        IsSessionExpired = true;
        CrashReporting.SetUserBanned();
        // The first id that isn't empty is shown: from "", null and "u7" it is "u7".
        string?[] known = [uid, SocialServices.PlatformService?.CurrentUid, PlayerUid];
        DialogsManager.SetUserBannedState(known.FirstOrDefault(static id => !string.IsNullOrEmpty(id)) ?? string.Empty);
    }

    public void ClearSaveResetMode() => Lobby.SaveReset = false;

    /// <summary>
    /// Both branches use the same key, so the release matches the lock. Between two games there is
    /// no engine to lock, and only IngameMaintenance is told.
    /// </summary>
    public void SetSaveOverdue(bool overdue)
    {
        var pauseLock = IngameMaintenance.UseCases.SaveDeadLine;
        if (overdue)
        {
            Engine?.AddPauseLock(pauseLock);
            IngameMaintenance.AddActionInProgress(pauseLock, delay: 0);
        }
        else
        {
            Engine?.ReleasePauseLock(pauseLock);
            IngameMaintenance.RemoveActionInProgress(pauseLock);
        }
    }

    public void ShowReloadProgress() => InitialLoadingScreen.ShowReloadProgress();
}
