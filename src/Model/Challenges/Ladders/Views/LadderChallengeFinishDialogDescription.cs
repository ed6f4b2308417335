using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Challenges;

/// <summary>The window that shows a run's score.</summary>
public sealed class LadderChallengeFinishDialogDescription(RawNode node)
{
    public string HeaderIcon { get; } = node.GetAddress("header_icon");

    public string DescriptionTerm { get; } = node.GetTerm("description_term");
}
