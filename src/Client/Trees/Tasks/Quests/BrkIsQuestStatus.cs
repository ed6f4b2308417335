/*
 * Hands the quest id and the wanted status to QuestStatusRequirement, which checks them against
 * the current world.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Trees.Tasks.Quests;

/// <summary>The quest has this status.</summary>
public sealed class BrkIsQuestStatus : BrkConditional
{
    public SharedString questId = new();
    public QuestStatus status;

    protected override bool Holds() => QuestStatusRequirement.Check(questId.Text(), status, "", QuestSubjectStatus.None, Context.World);
}
