using Murvel.Client.Core;
using Murvel.Model.Company;
using Murvel.Shared.Network.Clans.PvP;
using Murvel.Shared.Serialization;
using Murvel.Shared.Storage;

namespace Murvel.Client.Company;

/// <summary>
/// The raids of a clan without a server, for tests and tools. They lie in a file, and the rules are the server's. Answers come a moment
/// later, as over a connection.
/// </summary>
public sealed class MockClanPvPClient : IClanPvPClient
{
    public const string FileName = "MockClanPvPData.json";

    // Seconds until an answer comes.
    private const float Soon = 0.01f;
    private const float NewAssaultDelay = 0.02f;
    private const float ChangeDelay = 0.5f;
    private const float StateDelay = 1;

    private readonly GameManager _manager;
    private readonly IClanManager _clanManager;
    private readonly MockAssaultMaker _mockAssaultMaker;
    private readonly Random _random;
    private readonly string _path;

    /// <param name="getGrounds">The player's own, of which the enemies' are copies.</param>
    /// <param name="folder">Where the file lies.</param>
    public MockClanPvPClient(GameManager manager, IClanManager clanManager, Func<MockBuilderData> getGrounds, string folder, Random random)
    {
        (_manager, _clanManager, _random, _path) = (manager, clanManager, random, Path.Combine(folder, FileName));
        _mockAssaultMaker = new MockAssaultMaker(manager, clanManager, getGrounds, random);
        Data = Load();
        clanManager.OnClanPvPInfoReceived += HandleInfo;
        clanManager.OnClanCreated += HandleEntry;
        clanManager.OnJoinRequestAccepted += HandleEntry;
        clanManager.OnPlayerLeaveClan += HandleExit;
        clanManager.OnPlayerKicked += HandleExit;
    }

    public event AssaultEnterHandler? OnAssaultEntered;

    public event AssaultEnterResponseHandler? OnAssaultEnterResponse;

    public event AssaultStartHandler? OnAssaultStarted;

    public event AssaultStartResponseHandler? OnAssaultStartResponse;

    public event AssaultChangesResponseHandler? OnAssaultChangesResponse;

    public event AssaultFinishHandler? OnAssaultFinished;

    public event AssaultChangedHandler? OnAssaultChanged;

    public event ClanPvPInfoHandler? OnClanUpdated;

    public event FinishAssaultByMemberResponseHandler? OnFinishAssaultByMemberResponse;

    public MockClanPvPData Data { get; private set; }

    private string PlayerId => _manager.RunningPlayer.IdUser ?? "";

    private string MemberUid => _clanManager.MyClan?.PlayerUid ?? "";

    private AssaultRules Rules => new(_manager.RunningWorld.References, _manager.TsNow.Now);

    private ClanPvPAssaultDescription Design => _manager.RunningWorld.References.ClanPvPDescription.Assault;

    public void StartAssault()
    {
        if (Data.TestFailRequests)
        {
            Later(Soon, () => OnAssaultStartResponse?.Invoke(null));
            return;
        }

        var names = Design.OwnCopyNames;
        var isStarted = Data.MatchmakingState != ClanPvPMatchmakingState.DailyLimitReached
            && CheatStartAssault(isRevenge: false, names.Count > 0 ? names[_random.Next(names.Count)] : "");
        var answer = new StartAssaultResponse
        {
            Success = isStarted, PvPMatchmakingState = Data.MatchmakingState, AssaultsLimitInfo = Data.AssaultsLimitInfo.ToData(),
        };
        Later(Soon, () => OnAssaultStartResponse?.Invoke(answer));
    }

    public void EnterAssault(string assaultId)
    {
        if (Data.TestFailRequests || Find(assaultId) is not { } assault || Rules.Enter(assault, MemberUid) != CheckEnterAssaultState.Ok)
        {
            Later(Soon, () => OnAssaultEnterResponse?.Invoke(assaultId, false));
            return;
        }

        assault.IsMyAttackInProgress = true;
        Save();
        Later(Soon, () => OnAssaultEntered?.Invoke(assaultId));
        Later(Soon, () => OnAssaultEnterResponse?.Invoke(assaultId, true));
    }

    public void RequestState() => Later(StateDelay, () => OnClanUpdated?.Invoke(Data.ToData(), _clanManager.MyClan is not null));

    public void ApplyChange(ApplyAssaultChangesRequest request)
    {
        if (Find(request.AssaultId) is not { } assault)
            return;

        _mockAssaultMaker.MergeChanges(assault, request);
        assault.IsMyAttackInProgress = false;
        Save();
        Later(Soon, () => OnAssaultChangesResponse?.Invoke(true, assault.Id!));
        Announce(assault, ChangeDelay);
    }

    public void FinishMyAssault(FinishAssaultByMemberRequest request)
    {
        if (Find(request.AssaultId) is not { } assault)
            return;

        assault.IsAttackInProgress = false;
        Save();
        Later(Soon, () => OnFinishAssaultByMemberResponse?.Invoke(assault.Id!));
        Announce(assault, ChangeDelay);
    }

    /// <returns>False if the map has no place for it.</returns>
    public bool CheatStartAssault(bool isRevenge, string clanName)
    {
        if (Rules.FindFreeSlot(Data.ActiveAssaults, isRevenge) is not { } slot
            || _mockAssaultMaker.MakeAssault(isRevenge, slot, clanName) is not { } assault)
            return false;

        Data.AssaultsLimitInfo.DailyAssaultsCount++;
        Data.ActiveAssaults.Add(assault);
        Save();
        var message = new AssaultStarted
        {
            AssaultId = assault.Id,
            IsMatchmakingDailyLimitReached = Data.MatchmakingState == ClanPvPMatchmakingState.DailyLimitReached,
            AssaultsLimitInfo = Data.AssaultsLimitInfo.ToData(),
        };
        Later(Soon, () => OnAssaultStarted?.Invoke(message));
        Announce(assault, NewAssaultDelay);
        return true;
    }

    public void CheatFinishAssault(string assaultId)
    {
        if (Find(assaultId) is not { } assault)
            return;

        var record = Finish(assault);
        Save();
        Later(Soon, () => OnAssaultFinished?.Invoke(record.ToData()));
    }

    public void CheatSetAssaultEntered(string assaultId, bool isAssaultEntered)
    {
        if (Find(assaultId) is not { } assault)
            return;

        (assault.IsAttackInProgress, assault.AttackStartTs) = (isAssaultEntered, _manager.TsNow.Now);
        Save();
        if (isAssaultEntered)
            Later(Soon, () => OnAssaultEntered?.Invoke(assaultId));
        else
            Announce(assault, Soon);
    }

    /// <summary>Lets the player attack again. What the first attack has done stays, as that of somebody else.</summary>
    public void CheatResetAlreadyAttacked(string assaultId)
    {
        if (Find(assaultId) is not { Location: { } location } assault || !location.Attackers.Remove(MemberUid, out var attacker))
            return;

        attacker.MemberUid = Guid.NewGuid().ToString();
        location.Attackers[attacker.MemberUid] = attacker;
        assault.EnteredAttackers.Remove(MemberUid);
        Save();
        Announce(assault, Soon);
    }

    public void CheatRefreshDailyAssaultsCounter() => Data.AssaultsLimitInfo.DailyAssaultsCount = 0;

    public void Dispose()
    {
        _clanManager.OnClanPvPInfoReceived -= HandleInfo;
        _clanManager.OnClanCreated -= HandleEntry;
        _clanManager.OnJoinRequestAccepted -= HandleEntry;
        _clanManager.OnPlayerLeaveClan -= HandleExit;
        _clanManager.OnPlayerKicked -= HandleExit;
    }

    private MockAssaultData? Find(string? id) => Data.ActiveAssaults.Find(assault => assault.Id == id);

    private void Later(float seconds, Action action) => _manager.DeferredCall(seconds, action);

    private void Announce(MockAssaultData assault, float delay) => Later(delay, () => OnAssaultChanged?.Invoke(assault.ToData()));

    private MockAssaultRecordData Finish(MockAssaultData assault)
    {
        Data.ActiveAssaults.Remove(assault);
        var record = Rules.End(assault);
        foreach (var (index, gold) in record.StolenResources)
            Data.StolenResources[index] = Data.StolenResources.GetValueOrDefault(index) + gold;
        return record;
    }

    private void HandleInfo(ClanPvPInfoData? info)
    {
        var over = Data.ActiveAssaults.FindAll(Rules.IsOver);
        over.ForEach(assault => Finish(assault));
        if (over.Count > 0)
            Save();
        RequestState();
    }

    private void HandleEntry() => OnClanUpdated?.Invoke(null, true);

    private void HandleExit() => OnClanUpdated?.Invoke(null, false);

    /// <summary>A file that is damaged, or another player's, is replaced.</summary>
    private MockClanPvPData Load()
    {
        try
        {
            if (File.Exists(_path) && new MockClanPvPData(JSONUtil.ReadJsonFileUnwrap(_path)) is var saved && saved.ClanUid == PlayerId)
                return saved;
        }
        catch (Exception e)
        {
            _manager.Stage.Log.Exception(e);
        }

        Data = new MockClanPvPData { ClanUid = PlayerId };
        RequestState();
        Save();
        return Data;
    }

    private void Save() => AtomicFile.Write(_path, JSONUtil.ToJsonText(Data.ToJson(), minify: false));
}
