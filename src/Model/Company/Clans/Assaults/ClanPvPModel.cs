/*
 * Keeps the open assaults and the records of finished ones in ClanPvPData, by assault id, and
 * merges the server's messages into them. OnAssaultUpdated adds or refreshes an assault,
 * SetAssaultEntered flags it, and SetAssaultFinished removes it and stores its record. Events name
 * a map location, derived from the assault's kind and slot; queries by location go the other way.
 * Expired assaults stay in the data until UpdateTimer is called.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;
using Murvel.Shared.Network.Clans.PvP;

namespace Murvel.Model.Company;

/// <summary>
/// The assaults of the player's clan on other clans' bases, as the server tells them. Each open one takes up one of the map's
/// locations that are kept for this; the events name that location.
/// </summary>
public sealed class ClanPvPModel(ClanPvPData data, World world)
{
    private const int FinishedAssaultsMax = 10;

    /// <summary>
    /// Collects ids during the loop in UpdateTimer, so that RemoveAssault and the event handlers
    /// don't change the dictionary while it is enumerated.
    /// </summary>
    private readonly List<string> _expired = [];

    public event Action<string>? OnLocationAdded;

    /// <summary>
    /// Raised when the assault has already left the data.
    /// </summary>
    public event Action<string>? OnLocationRemoved;

    /// <summary>
    /// Also follows each OnLocationAdded and OnLocationRemoved, so a listener that only redraws a
    /// location can do with this one.
    /// </summary>
    public event Action<string>? OnLocationChanged;

    public ClanPvPDescription Description { get; } = world.References.ClanPvPDescription;

    public bool ChallengeNotificationShown
    {
        get => data.ChallengeNotificationShown;
        set => data.ChallengeNotificationShown = value;
    }

    /// <summary>Without the members and the gold.</summary>
    public static AssaultData CommandDataToAssaultData(AssaultPvPData remoteData)
    {
        var assault = new AssaultData();
        MergeHead(assault, remoteData);
        return assault;
    }

    /// <summary>What only the player's own game knows of the assault stays.</summary>
    public static void MergeAssaultData(AssaultData localData, AssaultPvPData remoteData)
    {
        // IsAlreadyAttacked and IsNotified aren't written here, so they survive each update.
        var info = remoteData.AssaultInfo ?? new AssaultInfo();
        MergeHead(localData, remoteData);
        // The attackers in the message's location count as finished. OfType drops entries without
        // a uid, and a message without a location gives an empty list.
        localData.FinishAttackMemberUids = [.. (remoteData.Location?.Attackers ?? []).Select(attacker => attacker.Value?.MemberUid).OfType<string>()];
        localData.AttackMemberUids = [.. info.ActiveAttackers ?? []];
        localData.GoldReward = new GoldRewardData { GrantedGoldReward = info.GrantedGoldReward, MaxGoldReward = info.MaxGoldReward };
    }

    public static AssaultRecordData CommandDataToAssaultRecordData(AssaultRecordPvPData remote)
    {
        var record = new AssaultRecordData { Id = remote.Id, AssaultEndTs = remote.AssaultEndTs, ClanInfo = Convert(remote.ClanInfo) };
        foreach (var (key, damage) in remote.CharacterDamage ?? [])
            record.CharacterDamage[key] = new CharacterDamageData { Damage = damage.Damage, IsKilled = damage.IsKilled };
        foreach (var (id, amount) in remote.StolenResources ?? [])
            record.StolenResources[id] = amount;
        return record;
    }

    /// <summary>Removes the assaults whose time is over.</summary>
    public void UpdateTimer()
    {
        _expired.Clear();
        foreach (var (id, assault) in data.ActiveAssaults)
        {
            // The end itself still belongs to the assault: with a start at 1000 and a duration of
            // 600, it goes once the time is past 1600.
            if (world.TsNow.Now > EndOf(assault))
                _expired.Add(id);
        }

        foreach (var id in _expired)
            RemoveAssault(id);
    }

    public AssaultData OnAssaultUpdated(AssaultPvPData remoteData)
    {
        var id = remoteData.Id ?? string.Empty;
        // For a known id TryAdd changes nothing and returns false, so the existing object is
        // updated in place and keeps its local flags.
        var isNew = data.ActiveAssaults.TryAdd(id, new AssaultData());
        var assault = data.ActiveAssaults[id];
        MergeAssaultData(assault, remoteData);

        // Read only after the merge, because the message sets both the kind and the slot that
        // decide the location.
        var locationId = GetAssaultGlobalMapLocationId(assault);
        if (isNew)
            OnLocationAdded?.Invoke(locationId);
        OnLocationChanged?.Invoke(locationId);
        return assault;
    }

    /// <summary>A member has begun to attack.</summary>
    public void SetAssaultEntered(string assaultId)
    {
        // An unknown id is ignored, without an event.
        if (TryGetActiveAssault(assaultId) is not { } assault)
            return;

        assault.IsAttackInProgress = true;
        OnLocationChanged?.Invoke(GetAssaultGlobalMapLocationId(assault));
    }

    public void SetAssaultFinished(string assaultId, AssaultRecordPvPData? record)
    {
        // The removal and its events come first, so their handlers don't find the new record yet.
        // The record is stored even if the assault was no longer open.
        RemoveAssault(assaultId);
        if (record is not null)
            StoreAssaultRecord(record);
    }

    public void RemoveAssault(string assaultId)
    {
        // A save can hold an assault for which the content has no base.
        if (!data.ActiveAssaults.Remove(assaultId, out var assault) || Description.Assault.GetLocations(assault.IsRevenge).Count == 0)
            return;

        // The assault is out of the data by now, but the object that Remove handed back still
        // tells its location.
        var locationId = GetAssaultGlobalMapLocationId(assault);
        OnLocationRemoved?.Invoke(locationId);
        OnLocationChanged?.Invoke(locationId);
    }

    public void StoreAssaultRecord(AssaultRecordPvPData record)
    {
        // A record with the same id is replaced, so a repeated message doesn't use up another
        // place.
        data.FinishedAssaults[record.Id ?? string.Empty] = CommandDataToAssaultRecordData(record);
        RemoveOldAssaultRecords();
    }

    public void RemoveOldAssaultRecords()
    {
        // The records with the earliest end go first: of 12, the two oldest are removed.
        while (data.FinishedAssaults.Count > FinishedAssaultsMax)
            data.FinishedAssaults.Remove(data.FinishedAssaults.MinBy(record => record.Value.AssaultEndTs).Key);
    }

    public AssaultData? TryGetActiveAssault(string assaultId) => data.ActiveAssaults.GetValueOrDefault(assaultId);

    public AssaultRecordData? TryGetAssaultRecord(string assaultId) => data.FinishedAssaults.GetValueOrDefault(assaultId);

    public List<AssaultData> GetActiveAssaults() => [.. data.ActiveAssaults.Values];

    public int GetActiveAssaultsCount(bool isRevenge) => data.ActiveAssaults.Values.Count(assault => assault.IsRevenge == isRevenge);

    public string GetAssaultGlobalMapLocationId(AssaultData assault)
    {
        var locations = Description.Assault.GetLocations(assault.IsRevenge);
        // The slot is clamped to the list: with three locations, slot 5 gives the last and -1 the
        // first. An empty list still leads to index 0 and throws, which is why RemoveAssault
        // checks the count beforehand.
        return locations[Math.Max(0, Math.Min(assault.GlobalMapSlotIndex, locations.Count - 1))];
    }

    public bool IsAssaultBase(string globalMapLocationId) => Description.Assault.IsEnemyClanBase(globalMapLocationId);

    public bool IsAssaultBaseActive(string globalMapLocationId) => GetAssaultData(globalMapLocationId) is not null;

    public AssaultData? GetAssaultData(string globalMapLocationId)
    {
        // A location outside the assault list is tried as a revenge one. The second revenge
        // location, for example, gives index 1 and matches a revenge in slot 1; a location in
        // neither list gives -1 and so null.
        var isRevenge = !Description.Assault.AssaultGlobalMapLocations.Contains(globalMapLocationId);
        var index = Description.Assault.GetLocations(isRevenge).IndexOf(globalMapLocationId);
        return index < 0
            ? null
            : data.ActiveAssaults.Values.FirstOrDefault(assault => assault.IsRevenge == isRevenge && assault.GlobalMapSlotIndex == index);
    }

    /// <summary>-1 without an assault.</summary>
    public double GetAssaultEndTs(string globalMapLocationId) => GetAssaultData(globalMapLocationId) is { } assault ? EndOf(assault) : -1;

    /// <summary>The name of the clan that is attacked there.</summary>
    public string? TryGetAssaultBaseName(string globalMapLocationId) => GetAssaultData(globalMapLocationId)?.ClanInfo?.ClanName.Value;

    public CheckEnterAssaultState CheckEnterAssault(string globalMapLocationId)
    {
        if (GetAssaultData(globalMapLocationId) is not { } assault)
            return CheckEnterAssaultState.AssaultNotFound;
        // AttackMemberUids comes from the server's active attackers. A player without a clan or a
        // uid ends up here too.
        if (world.Clans.MyClan?.PlayerUid is not { } uid || !assault.AttackMemberUids.Contains(uid))
            return CheckEnterAssaultState.NewMember;
        // Tested before the attack in progress, so a player who has had a turn gets this answer
        // even while another member attacks. The local flag or the server's list is enough.
        if (assault.IsAlreadyAttacked || assault.FinishAttackMemberUids.Contains(uid))
            return CheckEnterAssaultState.AlreadyAttacked;
        return assault.IsAttackInProgress ? CheckEnterAssaultState.AttackInProgress : CheckEnterAssaultState.Ok;
    }

    /// <summary>The locations of the assaults that the player hasn't been told of.</summary>
    public List<string> GetNotifications() =>
        [.. data.ActiveAssaults.Values.Where(assault => !assault.IsNotified).Select(GetAssaultGlobalMapLocationId)];

    public void ResetNotifications()
    {
        // Server updates leave this flag alone, so an assault reported once isn't listed again by
        // GetNotifications after its next message.
        foreach (var assault in data.ActiveAssaults.Values)
            assault.IsNotified = true;
    }

    private static void MergeHead(AssaultData local, AssaultPvPData remote)
    {
        // Without AssaultInfo, the defaults of a new one overwrite the local kind, start and
        // progress flag.
        var info = remote.AssaultInfo ?? new AssaultInfo();
        (local.Id, local.ClanInfo, local.GlobalMapSlotIndex) = (remote.Id, Convert(remote.ClanInfo), remote.GlobalMapSlotIndex);
        (local.IsRevenge, local.AssaultStartTs, local.IsAttackInProgress) = (info.IsRevenge, info.AssaultStartTs, info.IsAttackInProgress);
    }

    private static ClanInfoData? Convert(Shared.Network.Clans.ClanInfoData? clan) => clan is null ? null : ClanCommandToDataConverter.GetClanInfo(clan);

    /// <summary>
    /// Worked out from the content's duration at each call and not stored with the assault.
    /// </summary>
    private double EndOf(AssaultData assault) => assault.AssaultStartTs + Description.Assault.GetDuration(assault.IsRevenge);
}
