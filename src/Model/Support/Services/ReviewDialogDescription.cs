using Murvel.Model.Core;
using Murvel.Model.Story;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Support;

/// <summary>After which objective or task the player is asked for a review.</summary>
public sealed class ReviewDialogDescription(RawNode node, References references)
{
    public string ReviewId { get; } = node.GetString("review_id");

    public QuestSubjectDescription? QuestSubject { get; } = references.QuestSubjectDescriptions.GetOptional(node, "quest_subject_id");

    public BattlepassTaskDescription? BattlepassTask { get; } = references.BattlepassTasks.GetOptional(node, "battlepass_task_id");
}
