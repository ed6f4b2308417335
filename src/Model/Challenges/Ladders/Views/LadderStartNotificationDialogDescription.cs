using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Challenges;

/// <summary>The notice that a season has begun, and who gets it.</summary>
public sealed class LadderStartNotificationDialogDescription(RawNode node, References references)
{
    public IRequirement ShowRequirement { get; } = references.Requirements[node.GetString("show_requirement_id")].Requirement;

    public string HeaderTerm { get; } = node.GetTerm("header_term");
}
