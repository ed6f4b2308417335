/*
 * Settles the account for this run as one asynchronous step, which depends on the server's
 * configuration and the profile. GetAuthData prefers the account in the profile, then the one in
 * the account file, and requests a login only if neither is complete. Each successful route ends
 * in Finish, which masks, stores and hands over the account. Init must run before the step does.
 */
using Murvel.Shared.Data;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Core;

/// <summary>Gives the account under which the server keeps the progress, and remembers under which it ever was.</summary>
public sealed class AuthenticationManager : ManagerBase
{
    /// <summary>
    /// Entries have the form "uid:context": an account met in two contexts gives two entries, while
    /// the same pair again adds nothing.
    /// </summary>
    private readonly HashSet<string> _uidHistory = [];
    private IGameHost _manager = null!;
    private AccountFile _accountFile = null!;
    private AsyncValue<ServerConfig> _getServerConfig = null!;
    private AsyncValue<ProfileData> _getProfileData = null!;

    private MaskedLog Log => _manager.RequestManager.Log;

    public void Init(IGameHost manager, AccountFile accountFile) => (_manager, _accountFile) = (manager, accountFile);

    public AsyncValue<AuthData> CreateGetAuth(AsyncValue<ServerConfig> getServerConfig, AsyncValue<ProfileData> getProfileData)
    {
        (_getServerConfig, _getProfileData) = (getServerConfig, getProfileData);
        return new AsyncValue<AuthData>("authentication", GetAuthData, null, getServerConfig, getProfileData);
    }

    /// <summary>Notes an account and what it was met in.</summary>
    public void RegisterUid(string uid, string context)
    {
        if (uid.Length > 0)
            _uidHistory.Add($"{uid}:{context}");
    }

    public List<string> GetUidHistory() => [.. _uidHistory];

    public void MergeUidHistory(List<string> history) => _uidHistory.UnionWith(history);

    private void GetAuthData(AsyncValue<AuthData> step)
    {
        var player = _getProfileData.Value!.Player;
        RegisterUid(player.Uid ?? string.Empty, "profile_data," + player.IdUser);
        // Id and key count only together: a profile with an id but an empty key falls through to
        // the file.
        var known = player is { Uid.Length: > 0, Auth.Length: > 0 } ? new AuthData(player.Uid, player.Auth) : _accountFile.Read();
        if (known is not null)
        {
            Finish(step, known);
            return;
        }

        _manager.RequestManager.RequestGetToJsonServer(
            _getServerConfig.Value!.AuthUrl!,
            CommandTypeDescription.GetRequest(CommandType.login),
            (success, reply) => OnLogin(step, success, reply),
            log: true);
    }

    private void OnLogin(AsyncValue<AuthData> step, bool success, RawNode reply)
    {
        // A reply that comes after the step is done must not replace the account already handed
        // over.
        if (step.IsDone)
            return;

        var (error, uid, auth) = (reply.Text("error"), reply.Text("uid"), reply.Text("auth"));
        var message = _manager.SystemMessage;
        if (success && error.Length == 0 && uid.Length > 0 && auth.Length > 0)
        {
            // A message still up is taken down on success, except after a crash.
            if (message.IsShown && !_manager.IsAppCrashed)
                message.Hide();
            Finish(step, new AuthData(uid, auth));
            return;
        }

        Log.Error(error);
        // The step stays unfinished; the message receives its Reset as a callback.
        message.ShowAuthenticationError(step.Reset);
    }

    private void Finish(AsyncValue<AuthData> step, AuthData account)
    {
        // Must precede the next line, which writes the id to the log.
        Log.Hide(account.Uid, account.Auth);
        Log.Info($"AuthenticationManager: player uid \"{account.Uid}\""); // The log masks it.
        _accountFile.Write(account);
        step.Finish(account);
    }
}
