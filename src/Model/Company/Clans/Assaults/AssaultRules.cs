using System.Numerics;
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;
using Murvel.Shared.Network.Clans.Building;
using Murvel.Shared.Network.Clans.PvP;
using Murvel.Shared.Serialization;
using CharacterData = Murvel.Shared.Network.Clans.Building.CharacterData;
using ClanInfoData = Murvel.Shared.Network.Clans.ClanInfoData;
using DefenceSlotData = Murvel.Shared.Network.Clans.Building.DefenceSlotData;
using InventoryStackData = Murvel.Shared.Network.Clans.Building.InventoryStackData;

namespace Murvel.Model.Company;

/// <summary>
/// How clans raid each other's grounds. The game server goes by these rules, and so does the stand-in for tests. A raid is fought over a
/// copy, so the defenders' own grounds never change by it.
/// </summary>
/// <param name="now">Seconds since the Unix epoch.</param>
public sealed class AssaultRules(References references, double now)
{
    private const int MostEquipment = 32;

    private ClanPvPAssaultDescription Design => references.ClanPvPDescription.Assault;

    private ClanPvPInformerDescription Informer => references.ClanPvPDescription.Informer;

    /// <summary>When the current day of assaults began, in seconds.</summary>
    public double DayStart => ClanPvPInformerDescription.CalculateResetTimeOfCurrentPeriod(
        now.AsDateTime(), Informer.DailyLimitResetTimeOffset).ToTimestamp();

    /// <param name="startedToday">The clan's assaults since <see cref="DayStart"/>.</param>
    public AssaultsLimitInfo GetLimit(int startedToday) => new()
    {
        DailyAssaultsCount = startedToday,
        DailyAssaultsLimit = Informer.DailyAssaultsLimit,
        DailyLimitReached = startedToday >= Informer.DailyAssaultsLimit,
    };

    /// <summary>What a base weighs when an opponent of about the same strength is looked for.</summary>
    public int GetMatchmakingPoints(ClanGroundsData grounds) => grounds.Buildings.Values.Sum(building => Describe(building.Id)?.MatchmakingPoints ?? 0);

    /// <summary>A place on the attackers' map; null if there is an assault at each.</summary>
    public int? FindFreeSlot(IEnumerable<ClanRaidData> active, bool isRevenge)
    {
        var taken = active.Where(assault => assault.IsRevenge == isRevenge).Select(assault => assault.GlobalMapSlotIndex).ToHashSet();
        for (var slot = 0; slot < Design.GetLocations(isRevenge).Count; slot++)
        {
            if (!taken.Contains(slot))
                return slot;
        }

        return null;
    }

    /// <param name="grounds">Those of the enemy. Only defenders who still have something to eat are copied.</param>
    /// <param name="members">Uids of the attackers' clan. Whoever joins it later may not attack.</param>
    /// <param name="gold">What the attackers get in any case; null: for each safe that they carry off.</param>
    public ClanRaidData Create(
        string id, int slot, bool isRevenge, ClanInfoData enemy, ClanGroundsData grounds, IEnumerable<string> members, Random random, int? gold = null)
    {
        var location = CopyBase(grounds, random);
        return new()
        {
            Id = id,
            GlobalMapSlotIndex = slot,
            AssaultStartTs = now,
            IsRevenge = isRevenge,
            ClanInfo = enemy,
            Location = location,
            CellsWithoutDecors = [.. grounds.CellsWithoutDecors],
            ActiveAttackers = [.. members],
            GrantedGoldReward = gold ?? 0,
            MaxGoldReward = gold ?? location.Buildings.Values.Count(HasSafe) * Design.GoldPerSafe,
        };
    }

    private LocationPvPData CopyBase(ClanGroundsData grounds, Random random)
    {
        var copy = new LocationPvPData { LocationSeed = grounds.LocationSeed };
        foreach (var (index, building) in grounds.Buildings)
            copy.Buildings[index] = CopyBuilding(building, new ClanGroundsRules(references, grounds, now), random);
        return copy;
    }

    /// <summary>Nobody can enter or report any more.</summary>
    public bool IsOver(ClanRaidData assault) => now > assault.AssaultStartTs + Design.GetDuration(assault.IsRevenge);

    /// <summary>Nobody of the clan is left who may still attack, so there is nothing to wait for.</summary>
    public static bool IsExhausted(ClanRaidData assault, IEnumerable<string> members) =>
        members.All(member => !assault.ActiveAttackers.Contains(member) || assault.Location.Attackers.ContainsKey(member));

    /// <summary>After an attacker's time is up the base is free again, whether they were heard from or not.</summary>
    public bool IsAttackInProgress(ClanRaidData assault) =>
        assault.IsAttackInProgress && now < assault.AttackStartTs + Design.AttackSessionDuration;

    public CheckEnterAssaultState CheckEnter(ClanRaidData assault, string memberUid)
    {
        if (IsOver(assault))
            return CheckEnterAssaultState.AssaultNotFound;
        if (!assault.ActiveAttackers.Contains(memberUid))
            return CheckEnterAssaultState.NewMember;
        if (assault.EnteredAttackers.Contains(memberUid) || assault.Location.Attackers.ContainsKey(memberUid))
            return CheckEnterAssaultState.AlreadyAttacked;
        return IsAttackInProgress(assault) ? CheckEnterAssaultState.AttackInProgress : CheckEnterAssaultState.Ok;
    }

    public CheckEnterAssaultState Enter(ClanRaidData assault, string memberUid)
    {
        var state = CheckEnter(assault, memberUid);
        if (state == CheckEnterAssaultState.Ok)
        {
            (assault.IsAttackInProgress, assault.AttackStartTs) = (true, now);
            assault.EnteredAttackers.Add(memberUid);
        }

        return state;
    }

    /// <summary>
    /// Writes what a member's attack did into the copy of the base, once. A report can hurt, kill, move and wear out, but not heal or bring
    /// anything.
    /// </summary>
    /// <param name="name">By which the clan knows the member.</param>
    /// <returns>False if the member has no attack to report.</returns>
    public bool Merge(ClanRaidData assault, ApplyAssaultChangesRequest report, string memberUid, string? name)
    {
        var location = assault.Location;
        if (IsOver(assault) || !assault.EnteredAttackers.Contains(memberUid) || location.Attackers.ContainsKey(memberUid))
            return false;

        var (center, extents) = GetBounds(assault);
        StealSafe(assault, location, report.StolenDragboxBuildingIndex);
        foreach (var (uid, reported) in report.Defenders ?? [])
        {
            if (reported is not null && FindDefender(location, uid) is { IsKilled: false } defender)
                MergeDefender(defender, reported);
        }

        var attacker = new CharacterData { MemberUid = memberUid, Name = name };
        if (report.Attacker is { } self)
        {
            Hurt(attacker, self);
            foreach (var (cell, item) in (self.Equip ?? []).Take(MostEquipment))
            {
                // A corpse shows what its owner wore, and nobody can take it.
                if (references.InventoryStacks.ContainsKey(item?.Id ?? ""))
                    attacker.Equip[cell] = new InventoryStackData { Id = item!.Id, Durability = 1 };
            }
        }

        location.Attackers[memberUid] = attacker;
        Leave(assault, memberUid);
        return true;

        void Hurt(CharacterData character, CharacterData reported)
        {
            (character.IsKilled, character.Damage) = (reported.IsKilled, Math.Max(character.Damage, reported.Damage));
            if (!float.IsFinite(reported.X) || !float.IsFinite(reported.Y) || !float.IsFinite(reported.Z))
                return;
            var position = Vector3.Clamp(new Vector3(reported.X, reported.Y, reported.Z), center - extents, center + extents);
            (character.X, character.Y, character.Z) = (position.X, position.Y, position.Z);
        }

        void MergeDefender(CharacterData defender, CharacterData reported)
        {
            Hurt(defender, reported);
            foreach (var (cell, item) in reported.Equip ?? [])
            {
                if (item is null || defender.Equip.GetValueOrDefault(cell) is not { } worn || worn.Id != item.Id || !(item.Durability < worn.Durability))
                    continue;
                worn.Durability = item.Durability;
                if (worn.Durability <= 0)
                    defender.Equip.Remove(cell);
            }
        }
    }

    /// <summary>The last attacker is out of the base.</summary>
    public void Leave(ClanRaidData assault, string memberUid)
    {
        if (assault.EnteredAttackers is [.., var last] && last == memberUid)
            assault.IsAttackInProgress = false;
    }

    public AssaultRecordPvPData End(ClanRaidData assault) => new()
    {
        Id = assault.Id,
        AssaultEndTs = now,
        ClanInfo = assault.ClanInfo,
        CharacterDamage = assault.Location.Attackers.ToDictionary(
            attacker => attacker.Key, attacker => new CharacterDamagePvpData { Damage = attacker.Value.Damage, IsKilled = attacker.Value.IsKilled }),
        StolenResources = [new(ClanBuilderDescription.HqIndex, assault.GrantedGoldReward)],
    };

    private static CharacterData? FindDefender(LocationPvPData location, string? memberUid) =>
        string.IsNullOrEmpty(memberUid) ? null : location.Buildings.Values.SelectMany(building => building.DefenceSlots.Values)
            .Select(slot => slot.Character).FirstOrDefault(character => character?.MemberUid == memberUid);

    private static string NewUid(Random random)
    {
        var bytes = new byte[16];
        random.NextBytes(bytes);
        return new Guid(bytes).ToString();
    }

    private ClanBuildingDescription? Describe(string? buildingId) => references.Buildings.GetValueOrDefault(buildingId ?? "") as ClanBuildingDescription;

    private bool HasSafe(BuildingPvPData building) => Describe(building.Id) is { DragboxId.Length: > 0 };

    private (Vector3 Center, Vector3 Extents) GetBounds(ClanRaidData assault)
    {
        var places = Design.GetLocations(assault.IsRevenge);
        return references.GlobalMapLocations[places[Math.Clamp(assault.GlobalMapSlotIndex, 0, places.Count - 1)]].Levels[0].LastVersionLocation!.BorderBounds;
    }

    private void StealSafe(ClanRaidData assault, LocationPvPData location, string? buildingIndex)
    {
        if (location.Buildings.GetValueOrDefault(buildingIndex ?? "") is not { IsDragboxStolen: false } building || !HasSafe(building))
            return;

        building.IsDragboxStolen = true;
        assault.GrantedGoldReward = Math.Min(assault.GrantedGoldReward + Design.GoldPerSafe, assault.MaxGoldReward);
    }

    private static BuildingPvPData CopyBuilding(BuildingState building, ClanGroundsRules grounds, Random random)
    {
        var copy = new BuildingPvPData
        {
            Index = building.Index, Id = building.Id, X = building.X, Y = building.Y, RotationIndex = building.RotationIndex,
        };
        foreach (var (slotId, module) in building.Modules)
            copy.Modules[slotId] = module.Id ?? "";
        foreach (var (slotId, slot) in building.DefenceSlots)
            copy.DefenceSlots[slotId] = CopyDefenceSlot(slot, grounds, random);
        return copy;
    }

    /// <summary>The copy gets a uid of its own: one of the attackers may be the same person.</summary>
    private static DefenceSlotData CopyDefenceSlot(DefenceSlotData slot, ClanGroundsRules grounds, Random random)
    {
        if (slot.Character is not { MemberUid.Length: > 0 } defender || grounds.GetRemainingTime(defender) <= 0)
            return new DefenceSlotData();

        var copy = DataUtil.DeepClone(DataToJsonGen.SerializeCharacterDataMessage, defender);
        copy.MemberUid = NewUid(random);
        foreach (var (cell, _) in copy.Equip.Where(worn => worn.Value.Durability <= 0).ToList())
            copy.Equip.Remove(cell);
        return new DefenceSlotData { Id = slot.Id, Character = copy };
    }
}
