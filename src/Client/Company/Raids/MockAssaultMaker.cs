/*
 * Builds mock assaults from the state of the player's own grounds and merges reported changes into
 * them. MakeAssault copies clan, buildings and defence slots into new records, keeping defenders
 * who still have fuel. MergeChanges later writes a report's robbed building, defenders and
 * attacker into such a record. Characters pass through CopyOf in both directions, so assaults
 * don't share them with the grounds or the requests.
 */
using Murvel.Client.Core;
using Murvel.Model.Company;
using Murvel.Shared.Data;
using Murvel.Shared.Formulas;
using Murvel.Shared.Network;
using Murvel.Shared.Network.Clans.Building;
using Murvel.Shared.Network.Clans.PvP;
using CharacterData = Murvel.Shared.Network.Clans.Building.CharacterData;
using ClanIconData = Murvel.Shared.Network.Clans.ClanIconData;
using ClanInfoData = Murvel.Shared.Network.Clans.ClanInfoData;
using DefenceSlotData = Murvel.Shared.Network.Clans.Building.DefenceSlotData;

namespace Murvel.Client.Company;

/// <summary>Makes assaults on copies of the player's own grounds, and writes what attacks do into them.</summary>
public sealed class MockAssaultMaker(GameManager manager, IClanManager clanManager, Func<MockBuilderData> getGrounds)
{
    /// <summary>
    /// The first eight characters of a GUID are hexadecimal digits, which makes about 4.3 billion
    /// possible ids.
    /// </summary>
    private const int IdLength = 8;

    /// <summary>Null without a clan.</summary>
    public MockAssaultData? MakeAssault(bool isRevenge, int slotIndex, string? clanName)
    {
        if (clanManager.MyClan is not { } clan)
            return null;

        var assault = new MockAssaultData
        {
            Id = NewId(),
            ClanInfo = ClanModelToClanInfoData(clan),
            IsRevenge = isRevenge,
            AssaultStartTs = manager.TsNow.Now,
            GlobalMapSlotIndex = slotIndex,
            Location = MockBuilderDataToLocationPvPData(getGrounds()),
            ActiveAttackers = clan.GetMembers().Select(static member => member.Uid).ToList(),
        };
        // The clan info was made anew for this assault, so renaming it leaves the player's clan
        // untouched. Without a name the enemy bears that of the player's clan.
        if (!string.IsNullOrEmpty(clanName))
            assault.ClanInfo.ClanName = clanName;
        return assault;
    }

    public static void MergeChanges(MockAssaultData assault, ApplyAssaultChangesRequest request)
    {
        var location = assault.Location;
        // The index is null when no safe was taken. The flag is only ever set here, so a later
        // report without a theft doesn't undo an earlier one.
        if (location.Buildings.TryGetValue(request.StolenDragboxBuildingIndex ?? "", out var robbed))
            robbed.IsDragboxStolen = true;
        foreach (var (memberUid, defender) in request.Defenders ?? [])
        {
            // The whole character is replaced, not merged field by field. Defenders whose uid is
            // in no slot are ignored.
            if (GetDefenderSlot(location, memberUid) is { } slot)
                slot.Character = CopyOf(defender);
        }

        // Keyed by member uid, so a second report of the same attacker replaces the first.
        if (request.Attacker is { MemberUid: { } uid } attacker)
            location.Attackers[uid] = CopyOf(attacker);
    }

    public static ClanInfoData ClanModelToClanInfoData(ClanModel clan) => new()
    {
        Language = clan.Language,
        Score = clan.Score,
        ClanName = clan.ClanName,
        ClanUid = clan.Uid,
        GoldIncome = clan.GoldIncome,
        LeaderName = clan.LeaderName,
        MembersCount = clan.MembersCount,
        WelcomeMessage = clan.WelcomeMessage,
        ClanDivision = clan.ClanDivision,
        MaxMembersCount = clan.MaxMembersCount,
        IconData = new ClanIconData
        {
            EmblemId = clan.Icon.EmblemId, EmblemColorId = clan.Icon.EmblemColorId, FlagId = clan.Icon.FlagId, FlagColorId = clan.Icon.FlagColorId,
        },
    };

    /// <summary>Enough letters for the few assaults that there are at a time.</summary>
    public static string NewId() => Guid.NewGuid().ToString()[..IdLength];

    private static DefenceSlotData? GetDefenderSlot(MockLocationData location, string memberUid) => location.Buildings.Values
        .SelectMany(static building => building.DefenceSlots.Values)
        .FirstOrDefault(slot => slot.Character?.MemberUid == memberUid);

    /// <summary>Without what is broken.</summary>
    private static CharacterData CopyOf(CharacterData character)
    {
        // Copied first, so that the changes below don't reach the request or the grounds.
        var copy = MessageCopy.Of(character);
        // Reports send a broken or lost item with durability 0, so this is where it disappears: a
        // weapon at 0.4 stays, a helmet at 0 goes.
        copy.Equip = copy.Equip.Where(static cell => cell.Value.Durability > 0).ToDictionary();
        // The copies are other items than those they were made from, and so don't keep their
        // instance ids.
        foreach (var stack in copy.Equip.Values)
            stack.InstanceId = 0;
        return copy;
    }

    private MockLocationData MockBuilderDataToLocationPvPData(MockBuilderData grounds) => new()
    {
        LocationSeed = grounds.LocationSeed,
        CellsWithoutDecors = grounds.CellsWithoutDecors.ToList(),
        Buildings = grounds.Buildings.ToDictionary(static building => building.Key, building => MockBuildingDataToPvPData(building.Value)),
    };

    /// <summary>
    /// Modules are reduced to their ids. Every slot keeps its key, even if its defender doesn't
    /// fight.
    /// </summary>
    private BuildingPvPData MockBuildingDataToPvPData(BuildingState building) => new()
    {
        Index = building.Index,
        Id = building.Id,
        X = building.X,
        Y = building.Y,
        RotationIndex = building.RotationIndex,
        Modules = building.Modules.ToDictionary(static module => module.Key, static module => module.Value.Id!),
        DefenceSlots = building.DefenceSlots.ToDictionary(static slot => slot.Key, slot => GetDefenceSlotForAssault(slot.Value)),
    };

    /// <summary>Defenders who have something to eat fight, each under a new name: the player's own are among them.</summary>
    private DefenceSlotData GetDefenceSlotForAssault(DefenceSlotData slot)
    {
        // A slot whose defender is out of fuel stays in the building with a blank character, so
        // nobody fights from it.
        if (!CheckEnoughFuel(slot))
            return new DefenceSlotData { Character = new CharacterData() };

        var defender = CopyOf(slot.Character!);
        // Characters are looked up by uid, as in GetDefenderSlot and when the attacker is
        // reported. A copy with the uid of the player or a clan mate could be taken for that
        // person.
        defender.MemberUid = Guid.NewGuid().ToString();
        return new DefenceSlotData { Id = slot.Id, Character = defender };
    }

    private bool CheckEnoughFuel(DefenceSlotData slot)
    {
        // An empty slot, or a character without a uid, has nobody to feed.
        if (slot.Character is not { MemberUid.Length: > 0, Fuel: var fuel })
            return false;

        var (references, now) = (manager.RunningWorld.References, manager.TsNow.Now);
        var rules = references.ClanPvPDescription.DefenceSlot;
        // If a unit of this fuel lasts no time, the amount formula isn't asked and 0 is left; the
        // remaining time then decides with the assign time and the free time.
        var seconds = rules.GetSecondsPerFuel(references.InventoryStackStats, fuel.StackId);
        var left = seconds > 0
            ? ClanSharedFormulas.GetDefenceSlotFuelAmount(now, fuel.LastTs, fuel.AssignTs, fuel.Amount, seconds, rules.FuelFreeTime)
            : 0;
        // Exactly 0 seconds left is already too little.
        return ClanSharedFormulas.GetDefenceSlotRemainingTime(now, fuel.AssignTs, left, seconds, rules.FuelFreeTime) > 0;
    }
}
