using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>When the defenders leave their posts and go for the attacker.</summary>
public sealed class ClanPvPCounterAttackDescription(RawNode node)
{
    /// <summary>Seconds after the attacker has entered.</summary>
    public int StartTime { get; } = node.GetInt("start_time");

    /// <summary>The same for a base without a building that gives the alarm.</summary>
    public int StartTimeWithoutDefence { get; } = node.GetInt("start_time_without_defence");

    public string TimerFormat { get; } = node.GetTerm("timer_format");

    public string Started { get; } = node.GetTerm("started");
}
