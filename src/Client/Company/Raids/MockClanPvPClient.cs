/*
 * Plays the server for clan raids. Its state is Data, loaded in the constructor from a JSON file
 * that belongs to one player. Requests look up an assault, change it, save the file and then raise
 * the matching events through Later. Starting goes through TryStart, which needs a free place on
 * the map, and Announce sends an assault's full state after a change. TryRead and Write have to
 * agree on the file: what Demand insists on when reading, AddEmptyMaps has to put in when writing.
 */
using Murvel.Client.Core;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Network;
using Murvel.Shared.Network.Clans.PvP;
using Murvel.Shared.Serialization;
using Murvel.Shared.Storage;

namespace Murvel.Client.Company;

/// <summary>
/// The raids of a clan without a server, for tests and tools. They lie in a file. Answers come a moment later, as over a connection.
/// </summary>
public sealed class MockClanPvPClient : ClanPvPClientBase, IClanPvPClient
{
    public const string FileName = "MockClanPvPData.json";

    // Seconds until an answer comes.
    private const float Soon = 0.01f;
    /// <summary>
    /// Longer than Soon, so that a new assault's state comes after the answer to the request that
    /// started it.
    /// </summary>
    private const float NewAssaultDelay = 0.02f;
    private const float ChangeDelay = 0.5f;
    private const float StateDelay = 1;

    /// <summary>What every raid yields.</summary>
    private const int StolenGold = 5;

    private readonly GameManager _manager;
    private readonly MockAssaultMaker _mockAssaultMaker;
    private readonly Random _random;
    private readonly string _path;

    /// <param name="getGrounds">The player's own, of which the enemies' are copies.</param>
    /// <param name="folder">Where the file lies.</param>
    public MockClanPvPClient(GameManager manager, IClanManager clanManager, Func<MockBuilderData> getGrounds, string folder, Random random)
        : base(clanManager)
    {
        (_manager, _random, _path) = (manager, random, Path.Combine(folder, FileName));
        _mockAssaultMaker = new MockAssaultMaker(manager, clanManager, getGrounds);
        // Has to come last: Load needs the manager and the path, and may already save.
        Data = Load();
    }

    public MockClanPvPData Data { get; private set; }

    private string PlayerId => _manager.RunningPlayer.IdUser ?? "";

    private string MemberUid => Clans.MyClan?.PlayerUid ?? "";

    private References References => _manager.RunningWorld.References;

    private bool IsLimitReached => Data.MatchmakingState == (int)ClanPvPMatchmakingState.DailyLimitReached;

    public void StartAssault()
    {
        // A null reply is how a failed request looks to ClanPvPManager, which then pays the price
        // back.
        if (Data.TestFailRequests)
        {
            Later(Soon, () => RaiseAssaultStartResponse(null));
            return;
        }

        // A raid for which the map has no room isn't paid.
        var names = References.Names;
        // At the daily limit nothing is started. With no names to draw from, the enemy keeps the
        // name of the player's clan.
        var started = IsLimitReached ? null : TryStart(isRevenge: false, names.Count > 0 ? names[_random.Next(names.Count)] : "");
        // Put together now and not when the delay is over, with the limit copied, so that it shows
        // the state right after this request.
        var answer = new StartAssaultResponse
        {
            Success = started is not null,
            PvPMatchmakingState = (ClanPvPMatchmakingState)Data.MatchmakingState,
            AssaultsLimitInfo = MessageCopy.Of(Data.AssaultsLimitInfo),
        };
        Later(Soon, () => RaiseAssaultStartResponse(answer));
        if (started is not null)
            Announce(started, NewAssaultDelay);
    }

    public void EnterAssault(string assaultId)
    {
        // Refuses an unknown assault and one already under attack, whoever attacks it. The mark
        // set below thus blocks a second entry until FinishMyAssault clears it.
        if (Data.TestFailRequests || Find(assaultId) is not { IsAttackInProgress: false } assault)
        {
            Later(Soon, () => RaiseAssaultEnterResponse(assaultId, false));
            return;
        }

        (assault.IsAttackInProgress, assault.IsMyAttackInProgress) = (true, true);
        Save();
        Later(Soon, () => RaiseAssaultEntered(assaultId));
        Later(Soon, () => RaiseAssaultEnterResponse(assaultId, true));
    }

    /// <summary>
    /// The message is made when the delay is over, so it includes whatever changes within that
    /// second.
    /// </summary>
    public void RequestState() => Later(StateDelay, () => RaiseClanUpdated(Data.ToMessage(), Clans.MyClan is not null));

    public void ApplyChange(ApplyAssaultChangesRequest request)
    {
        // For an unknown assault no answer is raised at all.
        if (Find(request.AssaultId) is not { } assault)
            return;

        MockAssaultMaker.MergeChanges(assault, request);
        // IsAttackInProgress stays set: the attack is over for others only with FinishMyAssault,
        // which the manager calls once the replay is sent.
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

    /// <summary>
    /// Unlike StartAssault it ignores the daily limit and gives no start response, but the assault
    /// still counts for the day.
    /// </summary>
    public void CheatStartAssault(bool isRevenge, string clanName)
    {
        if (TryStart(isRevenge, clanName) is { } assault)
            Announce(assault, NewAssaultDelay);
    }

    public void CheatFinishAssault(string assaultId)
    {
        if (Find(assaultId) is not { } assault)
            return;

        var record = FinishAssault(assault);
        Save();
        Later(Soon, () => RaiseAssaultFinished(record));
    }

    public void CheatSetAssaultEntered(string assaultId, bool isAssaultEntered)
    {
        if (Find(assaultId) is not { } assault)
            return;

        assault.IsAttackInProgress = isAssaultEntered;
        Save();
        // Entering has an event of its own; the opposite is told by sending the whole assault.
        if (isAssaultEntered)
            Later(Soon, () => RaiseAssaultEntered(assaultId));
        else
            Announce(assault, Soon);
    }

    /// <summary>Lets the player attack again. What the first attack has done stays, as that of somebody else.</summary>
    public void CheatResetAlreadyAttacked(string assaultId)
    {
        // Does nothing unless the player's attack has been reported, since only then is there an
        // entry under the player's uid.
        if (Find(assaultId) is not { Location: var location } assault || !location.Attackers.Remove(MemberUid, out var attacker))
            return;

        // Key and uid have to change together, because attackers are stored under their own uid.
        attacker.MemberUid = Guid.NewGuid().ToString();
        location.Attackers[attacker.MemberUid] = attacker;
        Save();
        Announce(assault, Soon);
    }

    public void CheatRefreshDailyAssaultsCounter() => Data.AssaultsLimitInfo.DailyAssaultsCount = 0;

    /// <summary>Goes on with the raids of a file, as the player's own that begin now. One that can't be read changes nothing.</summary>
    public void TryLoadDataFromExteralFile(string fileName)
    {
        // Unreadable files are logged by TryRead and give null, so the present raids stay.
        if (TryRead(fileName) is not { } loaded)
            return;

        // New ids, because ClanPvPManager ignores assaults it has a finished record of; a new
        // start time, because old raids would be over at once.
        foreach (var assault in loaded.ActiveAssaults)
            (assault.Id, assault.AssaultStartTs) = (MockAssaultMaker.NewId(), _manager.TsNow.Now);
        // Load compares this with the player's id and would otherwise replace the saved file at
        // the next start.
        loaded.ClanUid = PlayerId;
        Data = loaded;
        RequestState();
        Save();
    }

    /// <summary>
    /// Has the same form as the client's own file, so TryLoadDataFromExteralFile can read it.
    /// </summary>
    public void TrySaveDataToExteralFile(string fileName) => Write(fileName);

    /// <summary>Null if the map has no place for it, or the player no clan.</summary>
    private MockAssaultData? TryStart(bool isRevenge, string clanName)
    {
        if (!TryGetUnoccupiedGlobalMapSlot(isRevenge, out var slot) || _mockAssaultMaker.MakeAssault(isRevenge, slot, clanName) is not { } assault)
            return null;

        // Counted only when both the place and the assault exist, so a failed start uses up
        // nothing of the day.
        Data.AssaultsLimitInfo.DailyAssaultsCount++;
        Data.ActiveAssaults.Add(assault);
        Save();
        var message = new AssaultStarted
        {
            AssaultId = assault.Id, IsMatchmakingDailyLimitReached = IsLimitReached, AssaultsLimitInfo = MessageCopy.Of(Data.AssaultsLimitInfo),
        };
        Later(Soon, () => RaiseAssaultStarted(message));
        return assault;
    }

    /// <summary>Goes by what the player's map shows.</summary>
    private bool TryGetUnoccupiedGlobalMapSlot(bool isRevenge, out int slot)
    {
        // Raids and revenges are numbered apart, so only assaults of the same kind occupy a place.
        var taken = _manager.RunningPlayer.ClanPvP.GetActiveAssaults()
            .Where(assault => assault.IsRevenge == isRevenge)
            .Select(static assault => assault.GlobalMapSlotIndex)
            .ToHashSet();
        // Takes the lowest free number: with 0 and 2 taken out of four it's 1, and with all taken
        // -1, which makes the method return false.
        slot = Enumerable.Range(0, References.ClanPvPDescription.Assault.AssaultGlobalMapLocations.Count)
            .FirstOrDefault(index => !taken.Contains(index), -1);
        return slot >= 0;
    }

    private MockAssaultData? Find(string? id) => Data.ActiveAssaults.Find(assault => assault.Id == id);

    private void Later(float seconds, Action action) => _manager.DeferredCall(seconds, action);

    /// <summary>
    /// The state is read when the delay is over, so changes made in the meantime are sent too.
    /// </summary>
    private void Announce(MockAssaultData assault, float delay) => Later(delay, () => RaiseAssaultChanged(assault.ToMessage()));

    /// <summary>
    /// Doesn't save, so that HandleInfo can end several assaults and write the file once; callers
    /// have to do it.
    /// </summary>
    private AssaultRecordPvPData FinishAssault(MockAssaultData assault)
    {
        Data.ActiveAssaults.Remove(assault);
        var hall = ClanBuilderDescription.HqIndex;
        // Adds to what was stolen before: 10 becomes 15, and a first raid starts from 0.
        Data.StolenResources[hall] = Data.StolenResources.GetValueOrDefault(hall) + StolenGold;
        // Names no attackers, so ClanPvPManager adds the gold to its total but doesn't fetch the
        // wallets again.
        return new AssaultRecordPvPData
        {
            Id = assault.Id,
            ClanInfo = assault.ClanInfo,
            AssaultEndTs = _manager.TsNow.Now,
            CharacterDamage = [],
            StolenResources = [new(hall, StolenGold)],
        };
    }

    protected override void HandleInfo(ClanPvPInfoData? info)
    {
        var rules = References.ClanPvPDescription.Assault;
        // Collected in a list of its own, as FinishAssault removes from the one searched. A raid
        // started at 1000 that lasts 600 is over at 1601, not yet at 1600.
        var over = Data.ActiveAssaults.FindAll(assault => assault.AssaultStartTs + rules.GetDuration(assault.IsRevenge) < _manager.TsNow.Now);
        over.ForEach(assault => FinishAssault(assault));
        if (over.Count > 0)
            Save();
        // No finish event is raised for the raids ended above. The manager finds them missing from
        // this state and closes them without a record.
        RequestState();
    }

    /// <summary>A file that is damaged, or another player's, is replaced.</summary>
    private MockClanPvPData Load()
    {
        if (File.Exists(_path) && TryRead(_path) is { } saved && saved.ClanUid == PlayerId)
            return saved;

        // Set here and not just returned, because Save writes Data and the constructor hasn't
        // assigned it yet.
        Data = new MockClanPvPData { ClanUid = PlayerId };
        RequestState();
        Save();
        return Data;
    }

    private MockClanPvPData? TryRead(string path)
    {
        // Checks come before the conversion, and an exception from either is logged and turned
        // into null, so callers see one kind of failure.
        try
        {
            var text = JSONUtil.ReadJsonFileUnwrap(path);
            MockClanBuilderClient.RefuseNulls(text);
            text.GetNodeList("active_assaults").ForEach(Demand);
            return JsonToData.Deserealize<MockClanPvPData>(text);
        }
        catch (Exception e)
        {
            _manager.Stage.Log.Exception(e);
            return null;
        }
    }

    private void Save() => Write(_path);

    private void Write(string path)
    {
        // Serialized and parsed again, so that the missing maps can be added to the nodes before
        // the text is written.
        var text = JSONUtil.ReadJsonUnwrap(DataUtil.DataToJsonStr(DataToJsonGen.SerializeMockClanPvPData, Data));
        text.GetNodeList("active_assaults").ForEach(AddEmptyMaps);
        AtomicFile.Write(path, JSONUtil.ToJsonText(text, minify: false));
    }

    /// <summary>Records leave out what is empty; in this file the maps are always there.</summary>
    private static void AddEmptyMaps(RawNode assault)
    {
        // Demand fails when a map is missing, so without this a raid nobody has attacked yet would
        // make the whole file unreadable at the next start. TryAdd leaves existing maps as they
        // are.
        var location = assault.GetNode("location");
        location.TryAdd("buildings", new RawNode());
        location.TryAdd("attackers", new RawNode());
        foreach (var building in location.GetNode("buildings").GetNodes())
        {
            building.TryAdd("modules", new RawNode());
            building.TryAdd("defence_slots", new RawNode());
        }

        // Comes last, when the maps that lead to the characters are sure to exist.
        foreach (var (owner, key) in MockClanBuilderClient.PartsOfCharacters(location, "attackers"))
            owner.TryAdd(key, new RawNode());
    }

    /// <summary>Fails without what every raid has: the file is damaged.</summary>
    private static void Demand(RawNode assault)
    {
        _ = assault.GetDouble("assault_start_ts"); // Fails for a text.
        _ = assault.GetNode("clan_info").GetNode("icon_data");
        // Asks for the maps that AddEmptyMaps puts in. Whoever demands another one here has to add
        // it there too, or the client will refuse its own files.
        var location = assault.GetNode("location");
        _ = location.GetNode("attackers");
        foreach (var building in location.GetNode("buildings").GetNodes())
            _ = (building.GetNode("modules"), building.GetNode("defence_slots"));
        foreach (var (owner, key) in MockClanBuilderClient.PartsOfCharacters(location, "attackers"))
            _ = owner.GetNode(key);
    }
}
