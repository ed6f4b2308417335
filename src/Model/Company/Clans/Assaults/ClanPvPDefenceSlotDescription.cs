using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>The rules that hold for all defenders.</summary>
public sealed class ClanPvPDefenceSlotDescription(RawNode node)
{
    /// <summary>Holds a defender's equipment.</summary>
    public string InventoryId { get; } = node.GetId<InventoryDescription>("inventory_id");

    /// <summary>Of defenders, and of the corpses of attackers.</summary>
    public string AvatarId { get; } = node.GetId<AvatarDescription>("avatar_id");

    public string EnemyAvatarViewId { get; } = node.GetId<AvatarViewDescription>("enemy_avatar_view_id");

    public string OwnAvatarViewId { get; } = node.GetId<AvatarViewDescription>("own_avatar_view_id");

    public string AllyAvatarViewId { get; } = node.GetId<AvatarViewDescription>("ally_avatar_view_id");

    public string HintNoFuel { get; } = node.GetTerm("hint_no_fuel");

    public string HintAvailable { get; } = node.GetTerm("hint_available");

    public string HintOccupied { get; } = node.GetTerm("hint_occupied");

    public string HintEquipInvalid { get; } = node.GetTerm("hint_equip_invalid");

    /// <summary>The stat of items that tells how well they feed a defender.</summary>
    public string FuelStatId { get; } = node.GetString("fuel_stat_id");

    /// <summary>Seconds for each point of that stat.</summary>
    public float FuelStatMult { get; } = node.GetFloat("fuel_stat_mult");

    /// <summary>Seconds for which a new defender needs no fuel.</summary>
    public int FuelFreeTime { get; } = node.GetInt("fuel_free_time");

    public IReadOnlyList<int> GoToDialogLevels { get; } = node.GetIntList("goto_dialog_levels");

    public float DefenderDurabilityMult { get; } = node.GetFloat("defender_durability_mult", 1);

    /// <summary>Metres.</summary>
    public float DefenceRange { get; } = node.GetFloat("defence_range");

    /// <summary>0 for an item that is no fuel.</summary>
    public float GetSecondsPerFuel(Descriptions<InventoryStackStatsDescription> inventoryStackStats, string? stackId) =>
        (inventoryStackStats.GetValueOrDefault(stackId ?? "")?.Stats.GetValueOrDefault(FuelStatId)?.Default ?? 0) * FuelStatMult;
}
