/*
 * Reads the texts of the replay log from one content node at construction; they don't change
 * afterwards. Some are messages for single events of an assault, such as a hit or a death, the
 * others formats for speed, counts and messages.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>The terms of the log that runs beside a replay.</summary>
public sealed class ClanPvPReplayLogDescription(RawNode node)
{
    public string HitMessage { get; } = node.GetTerm("hit");

    public string DeathMessage { get; } = node.GetTerm("death");

    public string DragboxUpMessage { get; } = node.GetTerm("dragbox_up");

    public string DragboxDownMessage { get; } = node.GetTerm("dragbox_down");

    public string DragboxStealMessage { get; } = node.GetTerm("dragbox_steal");

    public string StartMessage { get; } = node.GetTerm("start");

    public string FinishMessage { get; } = node.GetTerm("finish");

    public string HealMessage { get; } = node.GetTerm("heal");

    public string CounterAttackStartMessage { get; } = node.GetTerm("counter_attack_start");

    public string SpeedFormat { get; } = node.GetTerm("speed_format");

    public string CountFormat { get; } = node.GetTerm("count_format");

    public string MessageFormat { get; } = node.GetTerm("message_format");

    /// <summary>
    /// Its key ends in "_message", unlike the keys of the other messages here.
    /// </summary>
    public string AttackItemMessage { get; } = node.GetTerm("attack_item_message");
}
