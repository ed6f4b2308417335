/*
 * Leaves the test to QuestStatusRequirement.Check, passing an empty subject id and the status None
 * because no objective is being asked about.
 */
using Murvel.Model.Core;
using Murvel.Model.Story;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>The quest has this status.</summary>
public sealed class BrkIsQuestStatus : BrkConditional
{
    public SharedString questId = new();
    public QuestStatus status;

    protected override bool Holds() => QuestStatusRequirement.Check(questId.Text(), status, "", QuestSubjectStatus.None, Context.World);
}
