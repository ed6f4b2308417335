using Murvel.Client.Core;
using Murvel.Model.Company;
using Murvel.Shared.Data;
using Murvel.Shared.Network.Clans.PvP;
using Murvel.Shared.Serialization;
using Murvel.Shared.Storage;

namespace Murvel.Client.Company;

/// <summary>
/// The raids of a clan without a server, for tests and tools. They lie in a file, and the rules are the server's. Answers come a moment
/// later, as over a connection.
/// </summary>
public sealed class MockClanPvPClient : ClanPvPClientBase, IClanPvPClient
{
    public const string FileName = "MockClanPvPData.json";

    // Seconds until an answer comes.
    private const float Soon = 0.01f;
    private const float NewAssaultDelay = 0.02f;
    private const float ChangeDelay = 0.5f;
    private const float StateDelay = 1;

    private readonly GameManager _manager;
    private readonly MockAssaultMaker _mockAssaultMaker;
    private readonly Random _random;
    private readonly string _path;

    /// <param name="getGrounds">The player's own, of which the enemies' are copies.</param>
    /// <param name="folder">Where the file lies.</param>
    public MockClanPvPClient(GameManager manager, IClanManager clanManager, Func<ClanGroundsData> getGrounds, string folder, Random random)
        : base(clanManager)
    {
        (_manager, _random, _path) = (manager, random, Path.Combine(folder, FileName));
        _mockAssaultMaker = new MockAssaultMaker(manager, clanManager, getGrounds, random);
        Data = Load();
    }

    public MockClanPvPData Data { get; private set; }

    private string PlayerId => _manager.RunningPlayer.IdUser ?? "";

    private string MemberUid => Clans.MyClan?.PlayerUid ?? "";

    private AssaultRules Rules => new(_manager.RunningWorld.References, _manager.TsNow.Now);

    public void StartAssault()
    {
        if (Data.TestFailRequests)
        {
            Later(Soon, () => RaiseAssaultStartResponse(null));
            return;
        }

        var names = _manager.RunningWorld.References.Names;
        var started = Data.MatchmakingState == (int)ClanPvPMatchmakingState.DailyLimitReached
            ? null
            : TryStart(isRevenge: false, names.Count > 0 ? names[_random.Next(names.Count)] : "");
        var answer = new StartAssaultResponse
        {
            Success = started is not null, PvPMatchmakingState = (ClanPvPMatchmakingState)Data.MatchmakingState, AssaultsLimitInfo = Data.AssaultsLimitInfo,
        };
        Later(Soon, () => RaiseAssaultStartResponse(answer));
        if (started is not null)
            Announce(started, NewAssaultDelay);
    }

    public void EnterAssault(string assaultId)
    {
        if (Data.TestFailRequests || Find(assaultId) is not { } assault || Rules.Enter(assault, MemberUid) != CheckEnterAssaultState.Ok)
        {
            Later(Soon, () => RaiseAssaultEnterResponse(assaultId, false));
            return;
        }

        assault.IsMyAttackInProgress = true;
        Save();
        Later(Soon, () => RaiseAssaultEntered(assaultId));
        Later(Soon, () => RaiseAssaultEnterResponse(assaultId, true));
    }

    public void RequestState() => Later(StateDelay, () => RaiseClanUpdated(Data.ToMessage(), Clans.MyClan is not null));

    public void ApplyChange(ApplyAssaultChangesRequest request)
    {
        if (Find(request.AssaultId) is not { } assault)
            return;

        _mockAssaultMaker.MergeChanges(assault, request);
        assault.IsMyAttackInProgress = false;
        Save();
        Later(Soon, () => RaiseAssaultChangesResponse(true, assault.Id!));
        Announce(assault, ChangeDelay);
    }

    public void FinishMyAssault(FinishAssaultByMemberRequest request)
    {
        if (Find(request.AssaultId) is not { } assault)
            return;

        assault.IsAttackInProgress = false;
        Save();
        Later(Soon, () => RaiseFinishAssaultByMemberResponse(assault.Id!));
        Announce(assault, ChangeDelay);
    }

    public void CheatStartAssault(bool isRevenge, string clanName)
    {
        if (TryStart(isRevenge, clanName) is { } assault)
            Announce(assault, NewAssaultDelay);
    }

    public void CheatFinishAssault(string assaultId)
    {
        if (Find(assaultId) is not { } assault)
            return;

        var record = Finish(assault);
        Save();
        Later(Soon, () => RaiseAssaultFinished(record));
    }

    public void CheatSetAssaultEntered(string assaultId, bool isAssaultEntered)
    {
        if (Find(assaultId) is not { } assault)
            return;

        (assault.IsAttackInProgress, assault.AttackStartTs) = (isAssaultEntered, _manager.TsNow.Now);
        Save();
        if (isAssaultEntered)
            Later(Soon, () => RaiseAssaultEntered(assaultId));
        else
            Announce(assault, Soon);
    }

    /// <summary>Lets the player attack again. What the first attack has done stays, as that of somebody else.</summary>
    public void CheatResetAlreadyAttacked(string assaultId)
    {
        if (Find(assaultId) is not { Location: var location } assault || !location.Attackers.Remove(MemberUid, out var attacker))
            return;

        attacker.MemberUid = Guid.NewGuid().ToString();
        location.Attackers[attacker.MemberUid] = attacker;
        assault.EnteredAttackers.Remove(MemberUid);
        Save();
        Announce(assault, Soon);
    }

    public void CheatRefreshDailyAssaultsCounter() => Data.AssaultsLimitInfo.DailyAssaultsCount = 0;

    /// <summary>Goes on with the raids of a file, as the player's own that begin now. One that can't be read changes nothing.</summary>
    public void TryLoadDataFromExteralFile(string fileName)
    {
        if (TryRead(fileName) is not { } loaded)
            return;

        foreach (var assault in loaded.ActiveAssaults)
            (assault.Id, assault.AssaultStartTs) = (MockAssaultMaker.NewId(), _manager.TsNow.Now);
        loaded.ClanUid = PlayerId;
        Data = loaded;
        RequestState();
        Save();
    }

    public void TrySaveDataToExteralFile(string fileName) => Write(fileName);

    /// <summary>Null if the map has no place for it.</summary>
    private ClanRaidData? TryStart(bool isRevenge, string clanName)
    {
        if (Rules.FindFreeSlot(Data.ActiveAssaults, isRevenge) is not { } slot
            || _mockAssaultMaker.MakeAssault(isRevenge, slot, clanName) is not { } assault)
            return null;

        Data.AssaultsLimitInfo.DailyAssaultsCount++;
        Data.ActiveAssaults.Add(assault);
        Save();
        var message = new AssaultStarted
        {
            AssaultId = assault.Id,
            IsMatchmakingDailyLimitReached = Data.MatchmakingState == (int)ClanPvPMatchmakingState.DailyLimitReached,
            AssaultsLimitInfo = Data.AssaultsLimitInfo,
        };
        Later(Soon, () => RaiseAssaultStarted(message));
        return assault;
    }

    private ClanRaidData? Find(string? id) => Data.ActiveAssaults.Find(assault => assault.Id == id);

    private void Later(float seconds, Action action) => _manager.DeferredCall(seconds, action);

    private void Announce(ClanRaidData assault, float delay) => Later(delay, () => RaiseAssaultChanged(assault.ToMessage()));

    private AssaultRecordPvPData Finish(ClanRaidData assault)
    {
        Data.ActiveAssaults.Remove(assault);
        var record = Rules.End(assault);
        foreach (var (index, gold) in record.StolenResources!)
            Data.StolenResources[index] = Data.StolenResources.GetValueOrDefault(index) + gold;
        return record;
    }

    protected override void HandleInfo(ClanPvPInfoData? info)
    {
        var over = Data.ActiveAssaults.FindAll(Rules.IsOver);
        over.ForEach(assault => Finish(assault));
        if (over.Count > 0)
            Save();
        RequestState();
    }

    /// <summary>A file that is damaged, or another player's, is replaced.</summary>
    private MockClanPvPData Load()
    {
        if (File.Exists(_path) && TryRead(_path) is { } saved && saved.ClanUid == PlayerId)
            return saved;

        Data = new MockClanPvPData { ClanUid = PlayerId };
        RequestState();
        Save();
        return Data;
    }

    private MockClanPvPData? TryRead(string path)
    {
        try
        {
            return JsonToData.DeserealizeText<MockClanPvPData>(File.ReadAllText(path));
        }
        catch (Exception e)
        {
            _manager.Stage.Log.Exception(e);
            return null;
        }
    }

    private void Save() => Write(_path);

    private void Write(string path) => AtomicFile.Write(path, DataUtil.DataToJsonStr(DataToJsonGen.SerializeMockClanPvPData, Data));
}
