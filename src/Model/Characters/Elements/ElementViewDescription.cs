using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>How an element appears in tooltips and in the mastery tree.</summary>
public sealed class ElementViewDescription(RawNode node)
{
    public string TooltipPowerStatDescription { get; } = node.GetTerm("tooltip_power_stat_description");

    public string TooltipResistanceStatDescription { get; } = node.GetTerm("tooltip_resistance_stat_description");

    public string ResistIcon { get; } = node.GetAddress("resist_icon");

    public string ResistBrokenIcon { get; } = node.GetAddress("resist_broken_icon");

    public string TooltipDescription { get; } = node.GetTerm("tooltip_description");

    public int SortingOrder { get; } = node.GetInt("sorting_order");

    public int MasteryTreeSortingOrder { get; } = node.GetInt("mastery_tree_sorting_order");

    public string MasteryTreeName { get; } = node.GetTerm("mastery_tree_name");
}
