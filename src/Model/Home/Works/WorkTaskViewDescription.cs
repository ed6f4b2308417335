/*
 * Holds how a job is presented, read once from its node: sort order, icon, tooltip terms and
 * display flags. The icon is read as an address and the tooltips as terms, not as plain strings.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>How a job is shown among a pet's skills and above its head.</summary>
public sealed class WorkTaskViewDescription(RawNode node)
{
    public int Sorting { get; } = node.GetInt("sorting");

    public string Icon { get; } = node.GetAddress("icon");

    public bool ShowInSkillPanel { get; } = node.GetBool("show_in_skill_panel");

    public string TooltipHeader { get; } = node.GetTerm("tooltip_header");

    public string TooltipDescription { get; } = node.GetTerm("tooltip_description");

    public bool NoWorkStatusWidget { get; } = node.GetBool("no_work_status_widget");

    public bool CheckEatingState { get; } = node.GetBool("check_eating_state");
}
