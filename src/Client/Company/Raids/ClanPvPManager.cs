/*
 * Connects the player's raids with an IClanPvPClient: requests go out through it, and its events
 * come back to the Handle methods, which update Player.ClanPvP. Init must run first, with a world
 * already running, and Dispose undoes it. Entering goes from EnterAssault to HandleEnterResponse,
 * which starts the recording and then tells the listeners. When the player dies or leaves,
 * FinishMyAssault sends a report that stays in _reports, and is sent again, until
 * HandleChangesResponse sees success. Once a replay has been sent, HandleReplaySent declares the
 * attack finished, and the server's answer removes the save request.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;
using Murvel.Shared.Network.Clans.PvP;

namespace Murvel.Client.Company;

/// <summary>
/// Keeps the raids of the player's clan in step with the server: starts and enters them, and reports what an attack has done until the
/// server knows it.
/// </summary>
public sealed class ClanPvPManager : IGamePart
{
    /// <summary>Seconds.</summary>
    private const float RetryDelay = 3;

    /// <summary>Reports that are on their way, by the assault's id.</summary>
    private readonly Dictionary<string, ApplyAssaultChangesRequest> _reports = [];

    private GameManager _manager = null!;
    /// <summary>
    /// Null before Init and after Dispose; calls made through it then do nothing.
    /// </summary>
    private IClanPvPClient? _client;
    private ClanPvPLocationChanges _changes = null!;
    /// <summary>
    /// The price of the start request that awaits its answer. Being set is also what marks a
    /// request as in progress.
    /// </summary>
    private ClanPvPAssaultPriceDescription? _price;
    private int _dailyAssaultsCount;
    /// <summary>
    /// 0 means that no limit holds, since the present time is never below it.
    /// </summary>
    private double _dailyLimitResetTs;
    /// <summary>
    /// What IsMatchmakingDailyLimitReached gave when last looked at, so that its running out can be
    /// noticed.
    /// </summary>
    private bool _wasDailyLimitReached;
    private bool _isEntering;

    /// <summary>The server has let the player in, or not.</summary>
    public event Action<string?, bool>? OnAssaultEnterResponse;

    public event Action? OnRegisterDragboxSteal;

    public ClanPvPMatchmakingState MatchmakingState { get; private set; }

    /// <summary>The server has told about the clan's assaults.</summary>
    public bool IsPvPInited { get; private set; }

    public bool IsStartAssaultRequestInProgress => _price is not null;

    /// <summary>Gold that the clan's assaults have brought since the game was started.</summary>
    public int TotalStolenGold { get; private set; }

    /// <summary>
    /// A reached daily limit still counts as enabled; callers that care must also ask
    /// IsMatchmakingDailyLimitReached.
    /// </summary>
    public bool IsMatchmakingEnabled => MatchmakingState is ClanPvPMatchmakingState.Ok or ClanPvPMatchmakingState.DailyLimitReached;

    /// <summary>
    /// Compares with the clock, so the limit ends by itself at the reset time without a message
    /// from the server.
    /// </summary>
    public bool IsMatchmakingDailyLimitReached => World.TsNow.Now < _dailyLimitResetTs;

    private World World => _manager.RunningWorld;

    private Player Player => World.Player;

    private ClanPvPModel Model => Player.ClanPvP;

    private ClanPvPInformerDescription Informer => Model.Description.Informer;

    private string MemberUid => _manager.ClanManager.MyClan?.PlayerUid ?? "";

    /// <summary>
    /// Development settings may supply raids that need no server; otherwise the networked client is
    /// used.
    /// </summary>
    public void Init(GameManager manager) =>
        Init(manager, manager.Settings.Development.OfflineClans?.CreateRaids(manager) ?? new ClanPvPClient(manager));

    public void Init(GameManager manager, IClanPvPClient client)
    {
        (_manager, _client, _changes) = (manager, client, new ClanPvPLocationChanges(manager));
        client.OnAssaultStarted += HandleStarted;
        client.OnAssaultStartResponse += HandleStartResponse;
        client.OnAssaultEnterResponse += HandleEnterResponse;
        client.OnAssaultFinished += HandleFinished;
        client.OnFinishAssaultByMemberResponse += HandleFinishedByMember;
        client.OnClanUpdated += HandleClanUpdated;
        client.OnAssaultEntered += HandleEntered;
        client.OnAssaultChanged += MergeAssault;
        client.OnAssaultChangesResponse += HandleChangesResponse;
        Player.Replay.OnReplaySent += HandleReplaySent;
    }

    /// <summary>For developers.</summary>
    public IClanPvPClient? CheatGetClient() => _client;

    /// <summary>Asks for an opponent. Its price is paid already, and comes back if there is none.</summary>
    public void RequestStartAssault()
    {
        if (IsStartAssaultRequestInProgress)
            return;

        // Kept until the answer comes, so that a refund matches what was asked at this moment even
        // if the daily count changes meanwhile.
        _price = GetCurrentAssaultPrice();
        _client?.StartAssault();
    }

    public ClanPvPAssaultPriceDescription GetCurrentAssaultPrice()
    {
        UpdateDailyAssaultsCount();
        return Informer.GetAssaultPrice(_dailyAssaultsCount);
    }

    /// <summary>A new day begins with the lowest price.</summary>
    public void UpdateDailyAssaultsCount()
    {
        // Resets once, on the step from reached to not reached. With a count of 7 and a limit that
        // has just run out, the first call sets 0 and later calls leave the count alone. Without
        // the remembered flag, every call below the limit would wipe the count.
        if (_wasDailyLimitReached && !IsMatchmakingDailyLimitReached)
            _dailyAssaultsCount = 0;
        _wasDailyLimitReached = IsMatchmakingDailyLimitReached;
    }

    public double GetNextResetTs()
    {
        var now = World.TsNow.Now.AsDateTime();
        // One day after the reset that opened the current period: if that was Monday 04:00, the
        // result is Tuesday 04:00.
        return ClanPvPInformerDescription.CalculateResetTimeOfCurrentPeriod(now, Informer.DailyLimitResetTimeOffset).AddDays(1).ToTimestamp();
    }

    public void RequestEnterAssault(string globalMapLocationId)
    {
        if (Model.GetAssaultData(globalMapLocationId)?.Id is { } id)
            _client?.EnterAssault(id);
    }

    /// <summary>Asks the server to let the player in, and calls back once.</summary>
    public void EnterAssault(string globalMapLocationId, Action onEntered, Action onRefused)
    {
        if (_isEntering || Model.GetAssaultData(globalMapLocationId) is null)
            return;

        _isEntering = true;
        // Subscribed before the request goes out, so that an answer raised during the call isn't
        // missed.
        OnAssaultEnterResponse += Answer;
        RequestEnterAssault(globalMapLocationId);

        void Answer(string? assaultId, bool success)
        {
            // Unsubscribing first is what keeps this to a single call. The flag is cleared before
            // the callback runs, so the callback may itself enter an assault.
            OnAssaultEnterResponse -= Answer;
            _isEntering = false;
            (success ? onEntered : onRefused)();
        }
    }

    /// <summary>The player's corpse stays in the base.</summary>
    public void RegisterPlayerDeath(LocationModel location)
    {
        if (Model.GetAssaultData(location.GlobalMapLocationId) is not { } assault)
            return;

        assault.IsPlayerDied = true;
        // The equipment is passed both as start and as result, so the corpse carries what the
        // player wears at this moment, with its present wear.
        var corpse = ClanPvPLocationChanges.CharacterModelToRemoteData(Player.Character, Player.Character.Equip, MemberUid, isDead: true);
        // The converter takes the character's name; the corpse is to bear the player's.
        corpse.Name = Player.Name;
        new ClanPvPMerger(location, World).CreateCorpse(corpse);
    }

    /// <summary>The player leaves the base with a safe.</summary>
    public void RegisterDragboxSteal(LocationModel location, DragboxObjectModel dragbox)
    {
        // Nothing is marked unless the safe belongs to a building of this base and the location is
        // that of a known assault.
        if (location.Buildings.GetDragboxOwner(dragbox.InstanceId) is not { } robbed
            || Model.GetAssaultData(location.GlobalMapLocationId) is not { } assault)
            return;

        robbed.IsDragboxStolen = true;
        assault.DragboxStealBuildingIndex = robbed.InstanceId;
        Player.Replay.AssaultRecorder?.WriteAssaultStealDragBox(assault);

        // The replay knows the building by its id in this profile, and the server by its index.
        assault.DragboxStealBuildingIndex = robbed.GetServerInstanceId();
        // Raised last, when the index is already the server's. The same value later goes into the
        // report as StolenDragboxBuildingIndex.
        OnRegisterDragboxSteal?.Invoke();
    }

    /// <summary>The player has died in the base, or left it.</summary>
    public void FinishMyAssault()
    {
        if (Player.Replay.AssaultRecorder is not null)
            _manager.LogInfo("Pvp session finished");
        // Runs even if nothing was recorded. It relies on IsMyAttackInProgress, set when the
        // player was let in, and clears it once the report is made.
        SendChanges();
        _manager.ReplayManager?.StopRecordingAssault();
    }

    /// <summary>
    /// Checks the end alone, so it's also true before the contest starts;
    /// ShouldShowChallengeNotification checks the start as well.
    /// </summary>
    public bool IsChallengeActive() => Player.Clan.State == PlayerClanState.InClan && World.TsNow.Now < Model.Description.Challenge.EndTs;

    public bool ShouldShowChallengeNotification() =>
        IsChallengeActive() && World.TsNow.Now >= Model.Description.Challenge.StartTs && !Model.ChallengeNotificationShown;

    public void OnFrame() => Model.UpdateTimer();

    public void Dispose()
    {
        // Makes a second call, or one before Init, do nothing.
        if (_client is not { } client)
            return;

        // Uses the manager's nullable player and not the Player property, which needs a running
        // world.
        if (_manager.Player is { } player)
            player.Replay.OnReplaySent -= HandleReplaySent;
        client.OnAssaultStarted -= HandleStarted;
        client.OnAssaultStartResponse -= HandleStartResponse;
        client.OnAssaultEnterResponse -= HandleEnterResponse;
        client.OnAssaultFinished -= HandleFinished;
        client.OnFinishAssaultByMemberResponse -= HandleFinishedByMember;
        client.OnClanUpdated -= HandleClanUpdated;
        client.OnAssaultEntered -= HandleEntered;
        client.OnAssaultChanged -= MergeAssault;
        client.OnAssaultChangesResponse -= HandleChangesResponse;
        // The handlers are gone by now, so nothing raised while the client closes gets here. With
        // _client null, a retry that is still waiting sends nothing.
        client.Dispose();
        _client = null;
    }

    private void HandleClanUpdated(ClanPvPInfoData? info, bool isInClan)
    {
        // Without info the list is empty, so every active assault counts as stale and is closed
        // without a record.
        var assaults = (info?.ActiveAssaults ?? []).ToList();
        foreach (var stale in Model.GetActiveAssaults().Where(active => !assaults.Exists(assault => assault.Id == active.Id)))
            Model.SetAssaultFinished(stale.Id ?? "", null);
        // Comes after the loop above, so that requests of assaults closed there are dropped too.
        // The list is copied because removing changes what is being read.
        foreach (var stale in Player.Replay.GetFinishedSaveRequests().Where(request => Model.TryGetActiveAssault(request.Key ?? "") is null).ToList())
            Player.Replay.RemoveFinishedSaveRequest(stale.Key ?? "");

        IsPvPInited = info is not null;
        MatchmakingState = info?.PvPMatchmakingState ?? ClanPvPMatchmakingState.Unavailable;
        if (info is null)
        {
            // In a clan, missing info means that the state has yet to come, so it's asked for
            // again. Outside a clan the raids just stay unavailable.
            if (isInClan)
                _client?.RequestState();
            return;
        }

        UpdateDailyLimit(info.PvPMatchmakingState == ClanPvPMatchmakingState.DailyLimitReached, info.AssaultsLimitInfo);
        // Merged before SendChanges, which goes through the model's active assaults and would
        // otherwise miss those that have just arrived.
        assaults.ForEach(MergeAssault);

        // An attack during which the game was closed.
        if (!World.GlobalMapMovement.IsInsideLocation && !_manager.GameSceneManager.IsLevelLoading())
            SendChanges();
    }

    /// <summary>
    /// Takes an assault into the model and rebuilds its base on the map. Messages are ignored if
    /// they have no id, concern an assault with a finished record (a late one would revive it),
    /// have no place on the map, or are out of time. With a start at 1000 and a duration of 600,
    /// the assault is accepted at 1600 and ignored at 1601.
    /// </summary>
    private void MergeAssault(AssaultPvPData remote)
    {
        var info = remote.AssaultInfo ?? new AssaultInfo();
        if (remote.Id is not { } id || Model.TryGetAssaultRecord(id) is not null || Model.Description.Assault.GetLocations(info.IsRevenge).Count == 0
            || info.AssaultStartTs + Model.Description.Assault.GetDuration(info.IsRevenge) < World.TsNow.Now)
            return;

        // Must be asked before OnAssaultUpdated takes the assault in, after which it would no
        // longer look new.
        var isNew = Model.TryGetActiveAssault(id) is null;
        var locationId = Model.GetAssaultGlobalMapLocationId(Model.OnAssaultUpdated(remote));

        // What the player is doing there now is newer.
        if (remote.Location is not { } state || World.GlobalMap.Current?.GlobalMapLocationId == locationId)
            return;

        // Drops whatever the map still holds under this id, so that a new assault doesn't inherit
        // the base of an earlier one in the same place.
        if (isNew)
            World.GlobalMap.RemoveLocation(locationId, level: 0);
        // The ground comes from the server's seed; buildings and characters are then merged onto
        // it, so the seed has to be the same one.
        var location = World.GlobalMap.ReloadOrGenerateLocation(locationId, level: 0, state.LocationSeed);
        new ClanPvPMerger(location, World).MergeServerState(state);
    }

    private void UpdateDailyLimit(bool isReached, AssaultsLimitInfo? limit)
    {
        // Without limit info the last known count stays.
        _dailyAssaultsCount = limit?.DailyAssaultsCount ?? _dailyAssaultsCount;
        _dailyLimitResetTs = isReached || limit is { DailyLimitReached: true } ? GetNextResetTs() : 0;
        // Brought in line so that a limit lifted by the server isn't taken for one that ran out.
        // Otherwise a count of 3 that has just been received would become 0 at the next price
        // query.
        _wasDailyLimitReached = IsMatchmakingDailyLimitReached;
    }

    private void HandleStarted(AssaultStarted message) => UpdateDailyLimit(message.IsMatchmakingDailyLimitReached, message.AssaultsLimitInfo);

    private void HandleStartResponse(StartAssaultResponse? reply)
    {
        // Taken and cleared at once, so the refund can be paid no more than once and a new request
        // is possible from here on.
        var price = _price;
        _price = null;
        // No reply counts as a failure. The price is null if no request of this manager was
        // waiting, and then nothing is paid back.
        if (reply is not { Success: true } && price is not null)
        {
            price.Refund.Pay(Player);
            _manager.AnalyticsManager.SendClanPvPInformerRefund(price.Refund.Amount);
        }

        // Without a reply there is no new state to take over and no notice to show; the refund is
        // already done.
        if (reply is null)
            return;

        MatchmakingState = reply.PvPMatchmakingState;
        // After a success the limit is left to the AssaultStarted message, which brings its own
        // count.
        if (!reply.Success)
            UpdateDailyLimit(reply.PvPMatchmakingState == ClanPvPMatchmakingState.DailyLimitReached, reply.AssaultsLimitInfo);
        if (_manager.DialogsManager.Get<ShowMessageNotifyDialog>() is not { } notice)
            return;
        notice.SetText(reply.Success ? Informer.ConfirmHeader : Informer.FailHeader, reply.Success ? Informer.ConfirmText : Informer.FailText);
        notice.Show();
    }

    private void HandleEnterResponse(string? assaultId, bool success)
    {
        // The assault is marked and the recording started before listeners hear of it, because the
        // result they get depends on the recorder.
        if (success && assaultId is not null && Model.TryGetActiveAssault(assaultId) is { } assault)
        {
            (assault.IsAttackInProgress, assault.IsMyAttackInProgress) = (true, true);
            _manager.ReplayManager?.StartRecordingAssault(assault);
            _manager.LogInfo("Pvp session started");
        }

        // Listeners get success only if a recording is running: a yes from the server without a
        // recorder reaches them as a refusal.
        OnAssaultEnterResponse?.Invoke(assaultId, success && Player.Replay.AssaultRecorder is not null);
    }

    private void HandleEntered(string assaultId) => Model.SetAssaultEntered(assaultId);

    private void HandleFinished(AssaultRecordPvPData record)
    {
        // Read before SetAssaultFinished, after which the assault is no longer active. Revenge and
        // unknown assaults don't add to the total.
        var isAssault = Model.TryGetActiveAssault(record.Id ?? "") is { IsRevenge: false };
        // Yields 0 when nothing was stolen from the headquarters, as the default pair has a value
        // of 0.
        var gold = (record.StolenResources ?? []).FirstOrDefault(stolen => stolen.Key == ClanBuilderDescription.HqIndex).Value;
        Model.SetAssaultFinished(record.Id ?? "", record);
        if (isAssault)
            TotalStolenGold += gold;
        // Wallets are fetched again only if the player is among the attackers of the record. A
        // raid by other members raises the total but leaves the wallets alone.
        if (gold > 0 && record.CharacterDamage?.Any(attacker => attacker.Key == MemberUid) == true)
            _manager.ResetAndRequireGetWallets(null);
    }

    private void HandleReplaySent(string? key)
    {
        // Goes through all finished requests and not just the one whose key came, so that earlier
        // ones the server hasn't answered are sent again. HandleFinishedByMember removes them.
        foreach (var request in Player.Replay.GetFinishedSaveRequests())
            _client?.FinishMyAssault(new FinishAssaultByMemberRequest { AssaultId = request.Key });
    }

    private void HandleFinishedByMember(string assaultId)
    {
        _manager.LogInfo("Pvp session finished by server");
        Player.Replay.RemoveFinishedSaveRequest(assaultId);
    }

    /// <summary>
    /// Reports assaults in which the player took part and whose changes aren't delivered. Those in
    /// _reports are skipped, since they are under way or wait for a retry. Afterwards the attack is
    /// no longer in progress but counts as made.
    /// </summary>
    private void SendChanges()
    {
        foreach (var assault in Model.GetActiveAssaults())
        {
            if (assault.Id is not { } id || assault.IsChangesDelivered || _reports.ContainsKey(id)
                || !(assault.IsAlreadyAttacked || assault.IsMyAttackInProgress || assault.FinishAttackMemberUids.Contains(MemberUid)))
                continue;

            var locationId = Model.GetAssaultGlobalMapLocationId(assault);
            // Where the player still stands, the live location has the newest state; otherwise the
            // map loads or generates it again.
            var location = World.GlobalMap.Current is { } current && current.GlobalMapLocationId == locationId
                ? current
                : World.GlobalMap.ReloadOrGenerateLocation(locationId, level: 0);
            // Stored before sending, because a retry looks it up by id. A retry sends this same
            // report, not a newer state of the base.
            var report = _reports[id] = _changes.CreateAssaultChangesRequest(assault, location);
            (assault.IsMyAttackInProgress, assault.IsAlreadyAttacked) = (false, true);
            if (!assault.FinishAttackMemberUids.Contains(MemberUid))
                assault.FinishAttackMemberUids.Add(MemberUid);
            _client?.ApplyChange(report);
        }
    }

    private void HandleChangesResponse(bool success, string assaultId)
    {
        if (!success)
        {
            _manager.Stage.Log.Warning("ClanPvpManager: failed to sent changes. Retry");
            // Looked up again when the delay is over, since the report may have been delivered
            // meanwhile. Each failure leads here again, so tries go on every 3 seconds until one
            // succeeds.
            _manager.DeferredCall(RetryDelay, () =>
            {
                if (_reports.TryGetValue(assaultId, out var report))
                    _client?.ApplyChange(report);
            });
            return;
        }

        // Removed and marked as delivered together: the mark now does what the entry did, keeping
        // SendChanges from reporting again. The assault may have ended meanwhile, and then there
        // is nothing to mark.
        _reports.Remove(assaultId);
        if (Model.TryGetActiveAssault(assaultId) is { } assault)
            assault.IsChangesDelivered = true;
        _manager.ReplayManager?.UpdateRequests();
    }
}
