namespace Murvel.Model.Services;

/// <summary>After which objective or task the player is asked for a review.</summary>
public sealed class ReviewDialogDescription(RawNode node)
{
    public string ReviewId { get; } = node.GetString("review_id");

    // Awaits QuestSubjectDescription: QuestSubject from "quest_subject_id", BattlepassTask from "battlepass_task_id"; both optional.
}
