using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>A resource that grows back up to a maximum.</summary>
[TypeKey<ResourceDescription>("recovery_resource")]
public sealed class RecoveryResourceDescription : ResourceDescription
{
    public RecoveryResourceDescription(string id, RawNode node)
        : base(id, node)
    {
        (TimeRecovery, MaxAmount) = (node.GetDouble("time_recovery"), node.GetDouble("max_amount"));
        node.Require(TimeRecovery > 0, "time_recovery", "must be above 0");
    }

    /// <summary>Seconds for one unit.</summary>
    public double TimeRecovery { get; }

    public double MaxAmount { get; }
}
