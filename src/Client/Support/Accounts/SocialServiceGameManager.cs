using System.Collections;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Platform.Diagnostics;
using Murvel.Platform.Input;
using Murvel.Platform.Rendering;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Platform.Storage;
using Murvel.Shared.AbFilters;
using Murvel.Shared.Data;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Support;

/// <summary>The game as the sign-in with one provider sees it.</summary>
/// <param name="profile">As it was when the services were registered.</param>
/// <param name="isCrossPlatform">The provider serves several platforms, beside the one that belongs to this.</param>
public sealed class SocialServiceGameManager(TypeSocial type, GameManager manager, ProfileData profile, bool isCrossPlatform)
{
    public bool IsCrossPlatform => isCrossPlatform;

    public GameLobby Lobby => manager.Lobby;

    public MaskedLog Log => manager.RequestManager.Log;

    public Clock Time => manager.Stage.Time;

    public Preferences Preferences => manager.Stage.Preferences;

    public bool IsAnyServiceInProgress => manager.SocialServices.IsAnyServiceInProgress;

    /// <summary>There was nothing to lose when the game started.</summary>
    public bool IsNullProgress => string.IsNullOrEmpty(profile.Player.IdUser);

    /// <summary>The progress had an account of a provider when the game started.</summary>
    public bool IsSocialConnectExists => profile.Player.SocialConnectExists;

    public bool IsSaveResetMode => manager.Lobby.SaveReset;

    public string PlayerUid => manager.PlayerUid;

    /// <summary>The newest save of this device.</summary>
    public string LocalSdat => manager.CryptoManager.LocalSaveSystem.GetLastSaveData();

    public IReadOnlyList<string> UidHistory => manager.AuthenticationManager.GetUidHistory();

    /// <summary>What the profile knows of the provider's account.</summary>
    public ISocialInfo UserData => manager.SocialConnect!.Data[type];

    public Routine Run(IEnumerator steps) => manager.Run(steps);

    public bool IsPlatformService(ISocialService service) => manager.SocialServices.PlatformService == service;

    public void ClearUserData() => manager.SocialConnect!.ClearSocialData(type);

    public void UpdateUserData(IReadOnlyDictionary<string, object> userInfo)
    {
        manager.SocialConnect!.UpdateSocialData(type, userInfo);
        (manager.CryptoManager.InternalData ?? profile).Player.SocialConnectExists = true; // At the start there is no game yet.
    }

    public void RegisterUid(string uid, string context) => manager.AuthenticationManager.RegisterUid(uid, context);

    public bool MatchPlayerUidAuth(string uid, string auth) => uid == manager.PlayerUid && auth == manager.PlayerAuth;

    public void ReloadProgress(RawNode save) => manager.ReloadProgress(save);

    public void RequestToAuthServer(CommandType command, IReadOnlyDictionary<string, string> fields, Action<RawNode> onReply) =>
        manager.RequestManager.RequestPostToJsonServer(
            manager.UserUrls.AuthUrl, command, fields.ToDictionary(field => field.Key, field => (string?)field.Value), (_, reply) => onReply(reply), log: true);

    public void RequestToBattleServer(
        ServerBindData account, CommandType command, IReadOnlyDictionary<string, string?> fields, Action<RawNode> onReply) =>
        manager.RequestManager.RequestPostForOther(
            UserUrls.Personal(manager.ServerConfig.MainUrl, new AuthData(account.Uid, account.Auth)), command, fields, (_, reply) => onReply(reply));

    /// <summary>Lets the player choose between the running progress and the server's.</summary>
    /// <param name="onChoice">Receives whether it is the server's; none if the windows were closed without a choice.</param>
    /// <returns>False if that can't be read.</returns>
    public bool ShowRestoreProgressDialog(RawNode server, Action<bool?> onChoice)
    {
        ProfileProgressInfo current, remote;
        try
        {
            var saved = JsonToData.Deserealize<ProfileData>(server);
            manager.AuthenticationManager.MergeUidHistory(saved.Player.UidHistory);
            remote = ProfileProgressInfo.Create(saved);
            current = manager.Player is { } player ? ProfileProgressInfo.Create(manager, player) : ProfileProgressInfo.Create(profile);
        }
        catch (Exception e) when (e is not OutOfMemoryException)
        {
            Log.Exception(e);
            return false;
        }

        Log.Info($"#RestoreProgress# current: {current.Name} {current.Level} {current.BattlepassLevel}");
        Log.Info($"#RestoreProgress# remote: {remote.Name} {remote.Level} {remote.BattlepassLevel}");
        Ask();
        return true;

        void Ask()
        {
            var window = manager.DialogsManager.Get<RestoreProgressDialog>()!;
            window.Setup(current, remote, () => Confirm(current, isServers: false), () => Confirm(remote, isServers: true), () => onChoice(null));
            window.Show();
        }

        void Confirm(ProfileProgressInfo chosen, bool isServers) => manager.DialogsManager.Get<SelectProgressConfirmationDialog>()!.Show(
            chosen, isCurrentProfile: !isServers, () => onChoice(isServers), Ask, () => onChoice(null));
    }
}
