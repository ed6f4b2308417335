/*
 * Turns the state of a raided clan base into the request that reports an assault.
 * CreateAssaultChangesRequest combines the index of the robbed building, a record for each manned
 * defence slot and one for the attacker. A defender's record starts from what the slot has stored,
 * and the live character in the location then overwrites health, position and wear. The static
 * converters change nothing in the models, and ClanPvPManager also uses one of them to describe
 * the player's corpse.
 */
using System.Globalization;
using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Model.Company;
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Shared.Data;
using Murvel.Shared.Network;
using Murvel.Shared.Network.Clans.PvP;
using Wire = Murvel.Shared.Network.Clans.Building;

namespace Murvel.Client.Company;

/// <summary>Describes what an attack has left of a base, for the server to give it to the next attacker.</summary>
public sealed class ClanPvPLocationChanges(GameManager manager)
{
    private string MemberUid => manager.ClanManager.MyClan?.PlayerUid ?? "";

    public ApplyAssaultChangesRequest CreateAssaultChangesRequest(AssaultData assault, LocationModel location) => new()
    {
        AssaultId = assault.Id,
        StolenDragboxBuildingIndex = assault.DragboxStealBuildingIndex,
        Defenders = GetDefendersRemoteData(location),
        Attacker = AttackerToRemoteData(location),
    };

    /// <summary>
    /// Records are keyed by member uid, and slots without a character are left out. Were a uid to
    /// stand in two slots, the later record would replace the earlier one instead of failing.
    /// </summary>
    public Dictionary<string, Wire.CharacterData> GetDefendersRemoteData(LocationModel location)
    {
        var defenders = new Dictionary<string, Wire.CharacterData>();
        foreach (var slot in location.Buildings.Get<ClanBuildingModel>().SelectMany(building => building.DefenceSlots.Values))
        {
            if (!slot.HasCharacter)
                continue;

            // This record stays as it is when the location has no character with the slot's uid,
            // so the defender is then reported with the values stored in the slot.
            var record = DefenceSlotToRemoteData(slot);
            if (location.Characters.GetValues().FirstOrDefault(character => character.MemberUid == slot.MemberUid) is { } defender)
            {
                SetState(record, defender, defender.IsDead);
                // The slot tells what the defender began with and the character what is left, so
                // an item lost in the fight is sent with durability 0 instead of being absent.
                record.Equip = EquipToRemoteData(slot.EquipInventories, defender.Equip);
            }

            defenders[slot.MemberUid!] = record;
        }

        return defenders;
    }

    public Wire.CharacterData AttackerToRemoteData(LocationModel location)
    {
        // Falls back to the running player's character when the location holds none under the
        // player's uid. The same equipment serves as start and result, so an item that is gone is
        // left out, not reported as 0.
        var character = location.Characters.GetValues().FirstOrDefault(each => each.MemberUid == MemberUid) ?? manager.RunningPlayer.Character;
        return CharacterModelToRemoteData(character, character.Equip, MemberUid, character.IsDead);
    }

    public static Wire.CharacterData DefenceSlotToRemoteData(DefenceSlot slot) => new()
    {
        MemberUid = slot.MemberUid,
        Name = slot.Name,
        Damage = slot.Damage,
        IsKilled = slot.IsDead,
        X = slot.Position.X,
        Y = slot.Position.Y,
        Z = slot.Position.Z,
        Stats = slot.Stats.ToDictionary(),
        Fuel = new(),
        Customization = new(),
        Equip = EquipToRemoteData(slot.EquipInventories, slot.EquipInventories),
    };

    /// <summary>
    /// Death is passed in because a caller may know of it before the model shows it:
    /// RegisterPlayerDeath passes true whatever the character says.
    /// </summary>
    public static Wire.CharacterData CharacterModelToRemoteData(
        CharacterModel character, IInventories originalEquip, string memberUid, bool isDead)
    {
        var stats = character.Stats;
        var record = new Wire.CharacterData
        {
            MemberUid = memberUid,
            Name = character.Name,
            Stats = new Dictionary<string, float>
            {
                [stats.Dexterity.Id] = stats.Dexterity.HardPoints,
                [stats.Stamina.Id] = stats.Stamina.HardPoints,
                [stats.Strength.Id] = stats.Strength.HardPoints,
                [stats.Wisdom.Id] = stats.Wisdom.HardPoints,
            },
            Fuel = new(),
            Customization = new(),
            Equip = EquipToRemoteData(originalEquip, character.Equip),
        };
        SetState(record, character, isDead);
        return record;
    }

    /// <summary>What a character began with, as worn as it is now: 0 is broken or lost. By the number of the cell, as the server has it.</summary>
    public static Dictionary<string, Wire.InventoryStackData> EquipToRemoteData(IInventories originalEquip, IInventories resultEquip)
    {
        var equip = new Dictionary<string, Wire.InventoryStackData>();
        // Reads the first inventory part alone; without parts the result is empty.
        if (originalEquip.InventoryParts is not [var original, ..])
            return equip;

        // The key is the cell's place among all cells, including skipped ones: a helmet in cell 0,
        // nothing in 1 and boots in 2 give the keys "0" and "2".
        for (var i = 0; i < original.Cells.Count; i++)
        {
            if (original.Cells[i] is not { Tag: "head" or "chest" or "boots" or "weapon", Stack: { } item } cell)
                continue;

            // Cells are matched by tag, not by number. An empty cell, or a stack without
            // durability, gives null and so 0 in the record.
            var worn = resultEquip.InventoryParts is [var result, ..]
                ? result.Cells.FirstOrDefault(left => left.Tag == cell.Tag)?.Stack as DurabilityInventoryStack
                : null;
            var record = NetworkDataConvert.InventoryStackDataToNetworkInventoryStackData(item.GetData());
            (record.Durability, record.InstanceId) = (worn?.NormalizedDurability ?? 0, worn?.InstanceId ?? record.InstanceId);
            equip[i.ToString(CultureInfo.InvariantCulture)] = record;
        }

        return equip;
    }

    /// <summary>
    /// Damage is what is missing from full health, cut to a whole number: a maximum of 100 with
    /// 63.5 left gives 36.
    /// </summary>
    private static void SetState(Wire.CharacterData record, CharacterModel character, bool isDead)
    {
        (record.IsKilled, record.Damage) = (isDead, (int)(character.Stats.Health.Maximum - character.Stats.Health.Amount));
        (record.X, record.Y, record.Z) = (character.Position.X, character.Position.Y, character.Position.Z);
    }
}
