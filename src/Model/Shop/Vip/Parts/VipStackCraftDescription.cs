using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>Crafted items get better stats, and idle workbenches work faster.</summary>
public sealed class VipStackCraftDescription(RawNode node)
{
    public double FluctRandomGaussBias { get; } = node.GetDouble("fluct_random_gauss_bias");

    /// <summary>The share of the craft time that is saved.</summary>
    public double IdleWorkbenchCraftTimeReduction { get; } = node.GetDouble("idle_workbench_craft_time_reduction");
}
