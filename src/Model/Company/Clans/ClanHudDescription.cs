using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>When the clan button of the HUD is shown, and when it acts.</summary>
public sealed class ClanHudDescription(RawNode node)
{
    public string GlobalMapShowRequirement { get; } = node.GetId<RequirementContainer>("global_map_button_show_requirement_id");

    public string GlobalMapButtonInteractRequirement { get; } = node.GetId<RequirementContainer>("global_map_button_interact_requirement_id");

    /// <summary>Tells why it doesn't act yet.</summary>
    public string InteractRestrictedTerm { get; } = node.GetTerm("interact_restricted_term");
}
