/*
 * Gathers what the screens of one kind of ladder need: terms and sprites for each phase, the
 * dialogs, the member list and a view for each division. Everything is read while the object is
 * built, with nested parts made from child nodes and handed the references where they need to look
 * up shared descriptions. Divisions are kept by number, and the lowest, the highest and single
 * lookups all come from that one dictionary.
 */
using System.Globalization;
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Challenges;

/// <summary>How a kind of ladder is shown. The server names the kind by this id.</summary>
public sealed class LadderViewDescription(string id, RawNode node, References references) : Description(id)
{
    private readonly Dictionary<int, LadderDivisionViewDescription> _divisions = ReadDivisions(node, references);

    public string AnalyticsLadderName { get; } = node.GetString("analytics_ladder_name");

    public string CategoryLocalizationId { get; } = node.GetTerm("category_localization_id");

    public string CategorySpriteId { get; } = node.GetAddress("category_sprite_id");

    public string ScoreSpriteId { get; } = node.GetAddress("score_sprite_id");

    public string RewardSpriteId { get; } = node.GetAddress("reward_sprite_id");

    public string PreviewTimerTerm { get; } = node.GetTerm("preview_timer_term");

    public string PreviewStateDescriptionTerm { get; } = node.GetTerm("preview_state_term");

    public string QualificationTimerTerm { get; } = node.GetTerm("qualification_timer_term");

    public string QualificationStateDescriptionTerm { get; } = node.GetTerm("qualification_state_term");

    public string ParticipationTimerTerm { get; } = node.GetTerm("participation_timer_term");

    public string ParticipationStateDescriptionTerm { get; } = node.GetTerm("participation_state_term");

    public string ParticipationFooterTerm { get; } = node.GetTerm("participation_footer_term");

    public string HistoryHeaderTerm { get; } = node.GetTerm("history_header_term");

    public string HeaderArtId { get; } = node.GetString("header_art_id");

    public bool RequirePlayerInClan { get; } = node.GetBool("require_player_in_clan");

    public LadderPromotionDialogDescription PromotionDialog { get; } = new(node.GetNode("promotion_dialog"), references);

    public LadderChallengeFinishDialogDescription ChallengeFinishDialog { get; } = new(node.GetNode("challenge_finish_dialog"));

    public LadderGetRewardDialogDescription GetRewardDialog { get; } = new(node.GetNode("get_reward_dialog"));

    public LadderScrollViewDescription ScrollView { get; } = new(node.GetNode("scroll_view"));

    public LadderStartNotificationDialogDescription StartNotification { get; } = new(node.GetNode("start_notification"), references);

    /// <summary>
    /// Worked out from the keys on each call. Min and Max throw on an empty sequence, so both
    /// properties rest on the check in ReadDivisions that there is a division.
    /// </summary>
    public int MinDivision => _divisions.Keys.Min();

    public int MaxDivision => _divisions.Keys.Max();

    /// <summary>
    /// Gives null for a number without an entry. Numbers may have gaps: with divisions 1 and 3,
    /// MinDivision is 1 and MaxDivision is 3, yet 2 gives null.
    /// </summary>
    public LadderDivisionViewDescription? GetDivisionDescription(int division) => _divisions.GetValueOrDefault(division);

    private static Dictionary<int, LadderDivisionViewDescription> ReadDivisions(RawNode node, References references)
    {
        var divisions = node.GetNode("divisions");
        node.Require(divisions.Count > 0, "divisions", "a ladder needs a division");
        // The node's keys are the division numbers as text, parsed the same way under any system
        // language. Two keys that parse to one number, such as "1" and "01", make ToDictionary
        // throw.
        return divisions.Keys.ToDictionary(
            number => int.Parse(number, CultureInfo.InvariantCulture),
            number => new LadderDivisionViewDescription(divisions.GetNode(number), references));
    }
}
