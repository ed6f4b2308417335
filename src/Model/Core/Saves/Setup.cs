using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>A kind of save demand, such as after a purchase. Periods are seconds of play from the demand on.</summary>
public sealed class Setup(string id, RawNode node) : Description(id)
{
    /// <summary>When an upload should be tried.</summary>
    public IReadOnlyList<int> SoftTryPeriods { get; } = node.GetIntList("soft_try_periods");

    /// <summary>When the game waits for the upload; negative: never.</summary>
    public int DeadLinePeriod { get; } = node.GetInt("dead_line_period");

    public SaveFlags SaveFlag { get; } = node.GetEnum<SaveFlags>("save_flag");
}
