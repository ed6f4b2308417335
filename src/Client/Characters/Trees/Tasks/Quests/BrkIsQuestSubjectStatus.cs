using Murvel.Model.Core;
using Murvel.Model.Story;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>The objective has this status; an active one can also be required to be pinned.</summary>
public sealed class BrkIsQuestSubjectStatus : BrkConditional
{
    public SharedString questId = new();
    public SharedString subjectId = new();
    public QuestSubjectStatus subjectStatus;
    public bool checkPinnedTask;

    protected override bool Holds() =>
        QuestStatusRequirement.Check(questId.Text(), QuestStatus.None, subjectId.Text(), subjectStatus, Context.World)
        && (!checkPinnedTask || subjectStatus != QuestSubjectStatus.Active
            || Context.World.BattlepassSystem.PinnedTask.QuestSubject?.Description.Id == subjectId.Text());
}
