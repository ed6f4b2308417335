/*
 * Answers the client's clan requests from a test document instead of a server. Init must come
 * first, as it sets the manager and listens to the connection; once connected, Auth loads the
 * clan, a join request or neither. Requests go through Send, which draws a delay and an outcome
 * and then runs one of two actions. On success the models are changed first, and the callbacks and
 * events follow. A refusal known beforehand calls onFail at once.
 */
using Murvel.Client.Core;
using Murvel.Client.Support;
using Murvel.Model.Company;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;
using Murvel.Shared.Network.Clans;
using Murvel.Shared.Network.Clans.PvP;
using Murvel.Shared.Serialization;
using ClanCandidateData = Murvel.Shared.Data.ClanCandidateData;
using ClanInfoData = Murvel.Shared.Data.ClanInfoData;
using ClanMemberData = Murvel.Shared.Data.ClanMemberData;

namespace Murvel.Client.Company;

/// <summary>Clans without a server, for tests and for work on their windows: answers come from a document, late and not always.</summary>
/// <param name="loadJson">Gives the document of a file name.</param>
public sealed class MockClanManager(MockClanProperties properties, Func<string, RawNode> loadJson, Random random) : ClanManagerBase, IClanManager
{
    private const string GlobalMap = "global_map";
    private const int MaxMembers = 100;
    private const int SecondsPerDay = 24 * 3600;

    /// <summary>
    /// Outlasts a lost connection, since each new Auth enters the clan again and would otherwise
    /// add the candidates twice.
    /// </summary>
    private bool _hasReadCandidates;

    public IClanNetController NetController { get; } = new MockClanNetClient(properties, random);

    /// <summary>
    /// The global map has a fixed name. Inside a location its description gives the id, and without
    /// a description it counts as unknown.
    /// </summary>
    private string LocationId => !Manager.RunningWorld.GlobalMapMovement.IsInsideLocation
        ? GlobalMap
        : Manager.RunningWorld.GlobalMapMovement.GlobalMapLocationDescription?.Id ?? UnknownLocation;

    private static double Now => DateTime.UtcNow.ToTimestamp();

    public void Init(GameManager manager)
    {
        // Models and notifications are set up before the connection is listened to, because
        // OnClientConnectionChanged leads to Auth, which uses both.
        Game = manager;
        manager.RunningWorld.SetClans(new ClansModel());
        NotificationController = new GameNotificationController(manager);
        NetController.Init(manager, this);
        NetController.OnConnectionChanged += OnClientConnectionChanged;
    }

    public void OnFrame()
    {
    }

    public void Dispose() => NetController.OnConnectionChanged -= OnClientConnectionChanged;

    public void OnClientConnectionChanged(bool isConnected)
    {
        // A failed Auth tries again by itself. When the connection is lost, only the flag changes,
        // and the models keep what they hold.
        if (isConnected)
            Auth(null, RequestAuthWithDelay);
        else
            IsAuthenticated = false;
    }

    /// <summary>
    /// The properties choose between three states: the own clan, or if that fails a pending join
    /// request, or if that fails too no clan at all. A failure drawn by Send is something else and
    /// makes the whole system unavailable.
    /// </summary>
    public void Auth(Action? onSuccess, Action? onFail) => Send(
        () =>
        {
            Models.SetSystemState(properties.ClanSystemState);
            if (!properties.GetMyClanFail)
                EnterOwnClan();
            else if (!properties.GetMyJoinInfoFail)
                RestoreJoinRequest();
            else
                Own.Set(PlayerClanState.NoClan, string.Empty, ClanRole.Unknown);
            // Set before the event and the callback, so that both find the player authenticated.
            IsAuthenticated = true;
            RaiseAuth();
            onSuccess?.Invoke();
            if (properties.GetMyClanFail)
                return;

            // Sent empty, as a signal that there is a clan. MockClanBuilderClient answers it with
            // revisions of its own.
            RaiseClanBaseInfoReceived(new ClanBaseInfoData(), false);
            RaiseClanPvPInfoReceived(new ClanPvPInfoData());
        },
        () =>
        {
            Models.SetSystemState(ClanSystemState.Unavailable);
            onFail?.Invoke();
            RaiseAuthFailed();
        });

    public void CreateClan(ClanInfoRequest request, Action? onSuccess, Action<ClanCreateErrorType>? onFail)
    {
        // This switch fails at once with a server error, while a failure drawn by Send arrives
        // later as a duplicate name.
        if (properties.CreateClanFail)
        {
            onFail?.Invoke(ClanCreateErrorType.ServerError);
            return;
        }

        Send(
            () =>
            {
                var player = Manager.RunningPlayer;
                // The leader gets a new id, not the player's. The clan model is given the same id
                // as its player, and by it the player is found among the members later.
                var leader = Member(player.Name, player.Level, player.Vips.Global.IsActive, ClanRole.Leader);
                (leader.LocationID, leader.PersonalMessage.Value) = (LocationId, "test message");
                Models.SetMyClan(new ClanModel(
                    new ClanInfoData
                    {
                        ClanUid = NewId(), ClanName = Text(request.Name), WelcomeMessage = Text(request.WelcomeMessage), Language = request.Language,
                        IconData = request.IconData, LeaderName = Text(player.Name), MembersCount = 1, MaxMembersCount = MaxMembers,
                    },
                    Manager.RunningWorld, [leader], leader.Uid));
                JoinModel = null;
                // Needs the clan set above, whose id it reads.
                Own.Set(PlayerClanState.InClan, MyClan!.Uid, ClanRole.Leader);
                RaiseClanCreated();
                onSuccess?.Invoke();
            },
            () => onFail?.Invoke(ClanCreateErrorType.DuplicateName));
    }

    public void EditClan(ClanInfoRequest request, Action? onSuccess, Action<ClanEditErrorType>? onFail)
    {
        // Without a clan the comparison is with null, so this refuses too.
        if (MyClan?.IsPlayerOwner() != true)
        {
            onFail?.Invoke(ClanEditErrorType.ServerError);
            return;
        }

        Send(
            () =>
            {
                MyClan!.SetWelcomeMessage(request.WelcomeMessage);
                MyClan.SetIcon(request.IconData);
                MyClan.SetName(request.Name);
                MyClan.SetLanguage(request.Language);
                RaiseClanEdited();
                onSuccess?.Invoke();
            },
            () => onFail?.Invoke(ClanEditErrorType.DuplicateName));
    }

    /// <summary>Only a language's two-letter code filters.</summary>
    public void SearchClan(string clanName, string language, Action? onSuccess, Action? onFail) => Send(properties.SearchClanFail, onFail, () =>
    {
        Clans.Clear();
        // "en" gives only clans of that language, while an empty text or "all" lets every language
        // pass. The name is matched by case, and an empty one fits all. The player's own clan is
        // left out.
        var found = GetTestJson().GetArray("clans").Select(JsonToData.Deserealize<ClanInfoData>)
            .Where(clan => clan.ClanUid != MyClan?.Uid
                && (language.Length is 0 or > 2 || clan.Language == language)
                && (clan.ClanName.Value ?? string.Empty).Contains(clanName, StringComparison.Ordinal));
        Clans.AddRange(found.Select(clan => new ClanModel(clan, Manager.RunningWorld)));
        onSuccess?.Invoke();
    });

    public void JoinClan(string clanId, Action? onSuccess, Action? onFail) => Send(properties.JoinClanFail, onFail, () =>
    {
        // Only the clan asked for stays in the list, as after RestoreJoinRequest.
        Clans.RemoveAll(clan => clan.Uid != clanId);
        JoinModel = new ClanJoinModel(NewId(), Now + SecondsPerDay);
        Own.Set(PlayerClanState.JoinRequested, clanId, ClanRole.Candidate);
        onSuccess?.Invoke();
    });

    public void CancelMyJoinRequest(Action? onSuccess, Action? onFail) => Send(properties.CancelJoinClanFail, onFail, () =>
    {
        Own.Set(PlayerClanState.NoClan, string.Empty, ClanRole.Unknown);
        JoinModel = null;
        onSuccess?.Invoke();
    });

    public void LeaveClan(Action? onSuccess, Action? onFail) => Send(properties.LeaveClanFail, onFail, () =>
    {
        Own.Set(PlayerClanState.NoClan, string.Empty, ClanRole.Unknown);
        Models.SetMyClan(null);
        Own.LastKickTs = 0;
        onSuccess?.Invoke();
        // Raised last, when state and model are already without the clan.
        RaisePlayerLeaveClan();
    });

    public void AcceptJoinRequest(string requestId, Action? onSuccess, Action? onFail) => Send(properties.AcceptJoinFail, onFail, () =>
    {
        var candidate = Candidates.Find(candidate => candidate.RequestId == requestId);
        // The candidate may be gone by the time the answer comes, so even a drawn success can end
        // in onFail.
        if (candidate is null || MyClan is null)
        {
            onFail?.Invoke();
            return;
        }

        // The member gets a new id, which has nothing to do with the request's.
        var member = new ClanMemberModel(Member(candidate.Name, candidate.Level, candidate.IsVip, ClanRole.Member));
        MyClan.AddMember(member);
        Candidates.Remove(candidate);
        onSuccess?.Invoke();
        RaiseMemberJoined(member);
    });

    public void DeclineJoinRequest(string requestId, Action? onSuccess, Action? onFail) => Send(properties.DeclineJoinFail, onFail, () =>
    {
        // An id that is not there removes nothing and still counts as success, unlike in
        // AcceptJoinRequest.
        Candidates.RemoveAll(candidate => candidate.RequestId == requestId);
        onSuccess?.Invoke();
    });

    public void KickMember(string memberUid, Action? onSuccess, Action? onFail) => Send(properties.KickFail, onFail, () =>
    {
        if (MyClan?.GetMember(memberUid) is not { } member)
        {
            onFail?.Invoke();
            return;
        }

        MyClan.RemoveMember(member);
        Own.LastKickTs = Manager.TsNow.Now;
        onSuccess?.Invoke();
        // The member is out of the clan by now, so listeners get the model itself and can't look
        // it up there.
        RaiseMemberLeft(member);
    });

    public void LocationUpdate(Action? onSuccess = null, Action? onFail = null) => ChangeSelf(onSuccess, onFail, member =>
    {
        member.ChangeLocation(LocationId);
        // Gives back the event to raise, which ChangeSelf does after onSuccess.
        return RaiseMemberLocationChanged;
    });

    public void UpdatePersonalMessage(string message, Action? onSuccess, Action? onFail) => ChangeSelf(onSuccess, onFail, member =>
    {
        member.ChangePersonalMessage(message);
        return RaisePersonalMessageUpdated;
    });

    /// <summary>
    /// Ownership is checked when the request is made, not when it is answered. The clan may be gone
    /// in between, hence the null check inside.
    /// </summary>
    public void UpdateWelcomeMessage(string message, Action? onSuccess, Action? onFail) => Send(MyClan?.IsPlayerOwner() != true, onFail, () =>
    {
        MyClan?.SetWelcomeMessage(message);
        onSuccess?.Invoke();
        RaiseWelcomeMessageUpdated();
    });

    /// <summary>
    /// False before Init, when there is no game or world to ask.
    /// </summary>
    public bool IsPlayerOnSafeLocation() =>
        Game?.World is { } world && world.References.ClanSystemDescription.SafeLocations.Contains(LocationId);

    private static string NewId() => Guid.NewGuid().ToString("N");

    private static UnicodeStringData Text(string text) => new() { Value = text };

    private static ClanMemberData Member(string name, int level, bool isVip, ClanRole role) =>
        new() { Uid = NewId(), UserName = Text(name), Level = level, IsVip = isVip, Role = (int)role, JoinTs = Now, LocationID = string.Empty };

    private RawNode GetTestJson() => loadJson("clans.json");

    private void EnterOwnClan()
    {
        var saved = GetTestJson().GetNode("my_clan");
        var members = saved.GetArray("members").Select(JsonToData.Deserealize<ClanMemberData>);
        // Made anew from the document at each Auth, so edits and accepted members don't outlast a
        // new connection.
        var clan = new ClanModel(JsonToData.Deserealize<ClanInfoData>(saved.GetNode("clan_info")), Manager.RunningWorld, members, saved.GetString("player_uid"));
        Models.SetMyClan(clan);
        if (clan.IsPlayerOwner() && !_hasReadCandidates)
            ReadCandidates();
        // The document's "player_uid" must be among its members, as the role is read from there.
        Own.Set(PlayerClanState.InClan, clan.Uid, clan.GetMember(clan.PlayerUid)!.Role);
    }

    /// <summary>Once: those who have been accepted or declined don't come back.</summary>
    private void ReadCandidates()
    {
        _hasReadCandidates = true;
        Candidates.AddRange(GetTestJson().GetObjectList("candidates")
            .Select(candidate => new ClanCandidateModel(JsonToData.Deserealize<ClanCandidateData>(candidate))));
        // Only requests that Own doesn't know yet give a notification, so this is asked before the
        // whole set of ids is handed over below.
        foreach (var candidate in Candidates.Where(candidate => !Own.HasCandidateRequest(candidate.RequestId)))
            NotificationController.AddNotification(new NotificationBypass(candidate.RequestId));
        Own.ValidateCandidatesRequests(Candidates.Select(candidate => candidate.RequestId).ToHashSet());
    }

    private void RestoreJoinRequest()
    {
        Clans.Clear();
        var saved = GetTestJson().GetNode("my_join_info");
        // A "ts" above 0 is the end of the request. With 0 or less the end is now, whereas
        // JoinClan sets it a day ahead.
        JoinModel = new ClanJoinModel(saved.GetString("token")!, saved.GetDouble("ts") is var end and > 0 ? end : Now);
        Clans.Add(new ClanModel(JsonToData.Deserealize<ClanInfoData>(saved.GetNode("clan")), Manager.RunningWorld));
        Own.Set(PlayerClanState.JoinRequested, Clans[0].Uid, ClanRole.Candidate);
    }

    /// <summary>
    /// Fails at once without a clan. Otherwise the change is made first, then onSuccess is called,
    /// and the event that the change gave back comes last.
    /// </summary>
    private void ChangeSelf(Action? onSuccess, Action? onFail, Func<ClanMemberModel, Action<ClanMemberModel>> change) =>
        Send(MyClan is null, onFail, () =>
        {
            if (MyClan?.GetMember(MyClan.PlayerUid) is not { } member)
                return;

            var changed = change(member);
            onSuccess?.Invoke();
            changed(member);
        });

    /// <summary>
    /// Passes itself on as onFail, so the attempts repeat at this interval until one succeeds.
    /// </summary>
    private void RequestAuthWithDelay() =>
        Manager.DeferredCall(Manager.RunningWorld.References.ClanSystemDescription.Network.ReconnectTime, () => Auth(null, RequestAuthWithDelay));

    /// <summary>
    /// The condition is worked out by the caller before any delay. When it holds, nothing is drawn
    /// from random; when it doesn't, the draw may still fail the request.
    /// </summary>
    private void Send(bool failsAtOnce, Action? onFail, Action succeed)
    {
        if (failsAtOnce)
            onFail?.Invoke();
        else
            Send(succeed, () => onFail?.Invoke());
    }

    /// <summary>
    /// The outcome is drawn when the request is made, and only the chosen action is planned. A
    /// request with a shorter delay can be answered before an earlier one, so actions must look at
    /// the models anew.
    /// </summary>
    private void Send(Action succeed, Action fail)
    {
        var (delay, fails) = properties.DrawAnswer(random);
        Manager.DeferredCall(delay, fails ? fail : succeed);
    }
}
