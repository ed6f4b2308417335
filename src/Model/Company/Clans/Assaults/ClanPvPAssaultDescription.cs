using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>Where assaults take place and how long they last. A revenge answers an assault on the player's own clan.</summary>
public sealed class ClanPvPAssaultDescription(RawNode node)
{
    /// <summary>By the slot that the server gives an assault.</summary>
    public IReadOnlyList<string> AssaultGlobalMapLocations { get; } = node.GetIds<GlobalMapLocationDescription>("global_map_locations");

    public IReadOnlyList<string> RevengeGlobalMapLocations { get; } = node.GetIds<GlobalMapLocationDescription>("revenge_global_map_locations");

    /// <summary>Seconds.</summary>
    public int AssaultDuration { get; } = node.GetInt("assault_duration");

    /// <summary>Seconds.</summary>
    public int RevengeDuration { get; } = node.GetInt("revenge_duration");

    /// <summary>Seconds after which an attacker is sent out of the base.</summary>
    public int AttackSessionDuration { get; } = node.GetInt("attack_session_duration");

    /// <summary>For each safe that is carried off.</summary>
    public int GoldPerSafe { get; } = node.GetInt("gold_per_safe");

    /// <summary>For a raid on a copy of the clan's own grounds, where there is no other clan.</summary>
    public int GoldForOwnCopy { get; } = node.GetInt("gold_for_own_copy");

    public string AssaultTimerFormat { get; } = node.GetTerm("timer_format");

    public string AttacksCountFormat { get; } = node.GetTerm("attacks_count_format");

    public string PlayerSpawnEntranceSlotId { get; } = node.GetString("player_spawn_entrance_slot_id");

    public string GoToDialogAttackInProgress { get; } = node.GetTerm("goto_dialog_attack_in_progress");

    public string GoToDialogAlreadyAttacked { get; } = node.GetTerm("goto_dialog_already_attacked");

    public string GoToDialogNewMember { get; } = node.GetTerm("goto_dialog_new_member");

    public int GetDuration(bool isRevenge) => isRevenge ? RevengeDuration : AssaultDuration;

    public IReadOnlyList<string> GetLocations(bool isRevenge) => isRevenge ? RevengeGlobalMapLocations : AssaultGlobalMapLocations;

    public bool IsEnemyClanBase(string globalMapLocationId) =>
        AssaultGlobalMapLocations.Contains(globalMapLocationId) || RevengeGlobalMapLocations.Contains(globalMapLocationId);
}
