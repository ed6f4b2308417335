/*
 * Reads which columns a ladder's member list shows, along with the term that heads the participant
 * column. The flags are independent of each other, and LadderViewDescription builds one of these
 * from its "scroll_view" node, so each kind of ladder has its own set.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Challenges;

/// <summary>The columns of a ladder's list of members.</summary>
public sealed class LadderScrollViewDescription(RawNode node)
{
    public bool ShowClanIcon { get; } = node.GetBool("show_clan_icon");

    public bool HeaderShowPosition { get; } = node.GetBool("header_show_position");

    public bool HeaderShowParticipant { get; } = node.GetBool("header_show_participant");

    public bool HeaderShowLevel { get; } = node.GetBool("header_show_level");

    public bool HeaderShowPoints { get; } = node.GetBool("header_show_points");

    public bool HeaderShowReward { get; } = node.GetBool("header_show_reward");

    public string HeaderParticipantTerm { get; } = node.GetTerm("header_participant_term");
}
