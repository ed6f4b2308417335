/*
 * Ties the clan system to the running game: it sets up the connection, signs the player in and
 * turns the server's first answer into the local models. Init must come first, and a null Game
 * marks the time before it and after Dispose. OnFrame drives the net controller; when that reports
 * an open connection, Auth sends the sign-in and Apply takes over the answer. Apply first fills
 * the models, then derives the state in Own from them, and only then raises events. A failed
 * sign-in is repeated after a delay for as long as the connection lasts.
 */
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Support;
using Murvel.Model.Characters;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Diagnostics;
using Murvel.Platform.Stages;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;
using Murvel.Shared.Network;
using Murvel.Shared.Network.Clans;
using Murvel.Shared.Network.Clans.PvP;
using ClanCandidateData = Murvel.Shared.Data.ClanCandidateData;

namespace Murvel.Client.Company;

/// <summary>Keeps the player's clan in step with the clan server. It signs in whenever the connection opens, until that works.</summary>
public sealed partial class ServerClanManager : ClanManagerBase, IClanManager
{
    private RemoveItemsOnLeaveListener? _leaveListener;

    public event Action? OnPlayerBanned;

    /// <summary>
    /// There is a client even before Init, so readers get no null. Init puts another in its place,
    /// so handlers added earlier don't carry over.
    /// </summary>
    public IClanNetController NetController { get; private set; } = new ClanNetClient();

    /// <summary>
    /// Falls back to UnknownLocation when the map has no description of the place; the same value
    /// is sent to the other members and checked against the safe locations.
    /// </summary>
    private string CurrentLocationId => Manager.RunningWorld.GlobalMapMovement.GlobalMapLocationDescription?.Id ?? UnknownLocation;

    public void Init(GameManager manager)
    {
        // A repeated call does nothing, which keeps the handlers from being registered twice.
        // After Dispose it works again.
        if (Game is not null)
            return;

        Game = manager;
        var world = manager.RunningWorld;
        world.SetClans(new ClansModel());
        _leaveListener = new RemoveItemsOnLeaveListener(world);
        NotificationController = new GameNotificationController(manager);
        NetController = new ClanNetClient();
        NetController.Init(manager, this);
        NetController.OnConnectionChanged += HandleConnectionChanged;
        NetController.OnDisconnected += HandleDisconnected;
        // Must follow the creation of the client, as the handlers are added to whatever
        // NetController holds at this moment.
        ListenToServer();
    }

    public void OnFrame()
    {
        if (Game is not null)
            NetController.Update();
    }

    public void Auth(Action? onSuccess, Action? onFail)
    {
        // Without a game neither callback is called, unlike in the other operations.
        if (Game is null)
            return;

        var player = Game.RunningPlayer;
        var request = new Authenticate
        {
            Uid = player.Uid,
            Auth = player.Auth,
            PersonData = new() { UserName = player.Name, Level = player.Level, IsVip = player.Vips.Global.IsActive },
            BuildNumber = Game.Settings.BuildNumber,
        };
        NetController.SendRequest<Authenticate, InitialClanInfo>(request, HandleAnswer, HandleFailure);

        void HandleAnswer(InitialClanInfo info)
        {
            Models.SetSystemState(ClanSystemStateHelper.GetState(info.ResponseCode));
            Apply(info);
            onSuccess?.Invoke();
        }

        void HandleFailure(WsClient.ResponseFailed failure)
        {
            // The state is set before onFail and the event, so that both can read from it why the
            // sign-in failed.
            Models.SetSystemState(ClanSystemStateHelper.GetState(failure));
            IsAuthenticated = false;
            onFail?.Invoke();
            RaiseAuthFailed();
        }
    }

    public bool IsPlayerOnSafeLocation()
    {
        if (Game?.World is not { } world)
            return false;
        // Outside any location the answer is yes without a look at the list; inside one, only the
        // listed locations count.
        return !world.GlobalMapMovement.IsInsideLocation
            || world.References.ClanSystemDescription.SafeLocations.Contains(CurrentLocationId);
    }

    public void Dispose()
    {
        if (Game is null)
            return;

        _leaveListener?.Dispose();
        // Unsubscribing comes before the client is disposed of, so that closing the connection
        // doesn't call back into a manager that is being taken down.
        NetController.OnConnectionChanged -= HandleConnectionChanged;
        NetController.OnDisconnected -= HandleDisconnected;
        NetController.Dispose();
        (IsAuthenticated, JoinModel) = (false, null);
        NotificationController.Clear();
        Candidates.Clear();
        Clans.Clear();
        Game.World?.Clans.SetMyClan(null);
        (_leaveListener, Game) = (null, null);
    }

    private void HandleDisconnected() => IsAuthenticated = false;

    private void HandleConnectionChanged(bool isConnected)
    {
        // A sign-in holds for one connection only, so any new outcome resets it, including a
        // failed attempt.
        IsAuthenticated = false;
        if (isConnected)
            Auth(null, RetryAuthLater);
    }

    /// <summary>A lost connection signs in by itself once it is back.</summary>
    private void RetryAuthLater()
    {
        if (Game is null || !NetController.IsConnected)
            return;

        // The delay leaves time for the connection to drop or for another sign-in to succeed, so
        // both are checked again when it is over. If Dispose has run by then, Auth returns at
        // once. Each failure passes this method on again, so there is no limit to the attempts.
        Game.DeferredCall(Game.RunningWorld.References.ClanSystemDescription.Network.ReconnectTime, () =>
        {
            if (!IsAuthenticated && NetController.IsConnected)
                Auth(null, RetryAuthLater);
        });
    }

    private void Apply(InitialClanInfo info)
    {
        try
        {
            // Must be read before SetAuthClanState overwrites it. If Own held clan A and the
            // answer names B, or no clan, the event's flag is true; if it names A again, the flag
            // is false.
            var clanBefore = Own.ClanUid;
            ApplyClan(info);
            SetAuthClanState();
            IsAuthenticated = true;
            RaiseAuth();
            RaiseClanBaseInfoReceived(info.ClanBaseInfo, Own.ClanUid != clanBefore);
            RaiseClanPvPInfoReceived(info.ClanPvPInfo);
            if (info.ResourceConfirmation is { } settled)
                Manager.RunningPlayer.RequestStashSystem.AcceptRequestStash(settled);
        }
        catch (Exception error)
        {
            // Errors thrown by the listeners of the events above end here too, and take back the
            // sign-in that was already marked as done.
            IsAuthenticated = false;
            Manager.Stage.Log.Exception(error);
            RaiseAuthFailed();
        }
    }

    private void ApplyClan(InitialClanInfo info)
    {
        // The same field has two meanings: with an open join request it is the clan asked to join
        // and goes to Clans, otherwise it is the player's own and becomes MyClan.
        var clan = info.ClanInfo is null ? null : ClanCommandToDataConverter.GetClanInfo(info.ClanInfo);
        JoinModel = info.JoinInfo is { } request ? new ClanJoinModel(request.RequestId ?? "", request.EndTs) : null;
        if (JoinModel is not null)
        {
            Clans.Clear();
            if (clan is not null)
                Clans.Add(new ClanModel(clan, Manager.RunningWorld));
            return;
        }

        if (clan is null)
        {
            Models.SetMyClan(null);
            return;
        }

        var own = new ClanModel(clan, Manager.RunningWorld, playerUid: info.MyMemberUid);
        foreach (var member in info.Members ?? [])
            own.AddMember(new ClanMemberModel(ClanCommandToDataConverter.GetClanMember(member)));
        Models.SetMyClan(own);
        // No list at all leaves the present candidates alone, while an empty one clears them.
        if (info.Candidates is { } candidates)
            ApplyCandidates(candidates);
        Own.SetClanAccessPermission(info.IsBaseRestricted);
    }

    private void ApplyCandidates(List<Shared.Network.Clans.ClanCandidateData> candidates)
    {
        Candidates.Clear();
        Candidates.AddRange(candidates.Select(request => new ClanCandidateModel(ClanCommandToDataConverter.GetClanCandidate(request))));
        // Own is asked before it receives the new set of ids, so its answer still reflects what
        // was known earlier. Only requests that are new to it bring a notice, and signing in again
        // doesn't repeat the old ones.
        foreach (var candidate in Candidates.Where(candidate => !Own.HasCandidateRequest(candidate.RequestId)))
            NotificationController.AddNotification(new NotificationBypass(candidate.RequestId));
        Own.ValidateCandidatesRequests(Candidates.Select(static candidate => candidate.RequestId).ToHashSet());
    }

    /// <summary>The saved state may be from a time before the clan decided about the player.</summary>
    private void SetAuthClanState()
    {
        if (MyClan is { } clan)
        {
            // An open request that has become a clan means that the player was accepted while not
            // connected, so the entry is announced now. The check must precede Own.Set, which
            // overwrites the state.
            if (Own.State == PlayerClanState.JoinRequested)
                AnnounceEntry(clan.Uid);
            Own.Set(PlayerClanState.InClan, clan.Uid, clan.GetMember(clan.PlayerUid)?.Role ?? ClanRole.Member);
        }

        if (JoinModel is not null)
        {
            // ApplyClan has left at most one clan in the list, the one asked to join. If the
            // server didn't describe it, the uid is empty.
            Own.Set(PlayerClanState.JoinRequested, Clans.FirstOrDefault()?.Uid ?? "", ClanRole.Candidate);
        }
        else if (MyClan is null && Own.State != PlayerClanState.NoClan)
        {
            // Own still holds the former clan's uid here; the next line clears it.
            Manager.AnalyticsManager.SendClanLeave(Own.ClanUid);
            Own.Set(PlayerClanState.NoClan, "", ClanRole.Unknown);
            NotificationController.AddNotification(new NotificationBypass());
        }
    }

    private void AnnounceEntry(string clanUid)
    {
        Manager.AnalyticsManager.SendClanEnter(clanUid);
        NotificationController.AddNotification(new NotificationBypass());
    }
}
