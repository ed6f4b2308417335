/*
 * Tests a quest's status and then, if an objective is named, that objective's status. The instance
 * check passes its configured values to the static one, which other code can call without building
 * a requirement. A quest that the quest system doesn't find gives false, even when the wanted
 * status is None.
 */
using Murvel.Model.Story;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>A quest, and optionally one of its objectives, has a status. A quest status of None accepts any.</summary>
[TypeKey<IRequirement>("quest_status")]
public sealed class QuestStatusRequirement(RawNode node) : Requirement(node)
{
    private readonly string _questId = node.GetId<QuestDescription>("quest_id");
    private readonly string _questSubjectId = node.GetId<QuestSubjectDescription>("quest_subject_id");
    private readonly QuestStatus _questStatus = node.GetEnum<QuestStatus>("quest_status");
    private readonly QuestSubjectStatus _questSubjectStatus = node.GetEnum<QuestSubjectStatus>("quest_subject_status");

    public override bool Check(IEntity entity, World world) => Check(_questId, _questStatus, _questSubjectId, _questSubjectStatus, world);

    public static bool Check(string questId, QuestStatus status, string subjectId, QuestSubjectStatus subjectStatus, World world) =>
        world.QuestSystem.GetQuest(questId) is { } quest
        && (status == QuestStatus.None || status == quest.Status)
        && (subjectId.Length == 0 || CheckSubject(quest, subjectId, subjectStatus));

    private static bool CheckSubject(Quest quest, string subjectId, QuestSubjectStatus subjectStatus)
    {
        // Must come before the lookup: in a finished quest an objective counts as complete
        // whatever its own status, even if it can't be found.
        if (subjectStatus == QuestSubjectStatus.Complete && quest.Status is QuestStatus.Complete or QuestStatus.RewardCollected)
            return true;
        if (quest.GetSubject(subjectId) is not { } subject)
            return false;

        // An objective whose turn has come counts as active before it has begun to listen.
        if (subjectStatus == QuestSubjectStatus.Active && quest.Status == QuestStatus.Active
            && subject.Status == QuestSubjectStatus.None
            && quest.GetCurrentSubject()?.Description.Group == subject.Description.Group)
            return true;
        // Looking complete overrides the stored status, so such an objective matches Complete and
        // no longer Active, unless the case above has already accepted it.
        return subjectStatus == (subject.LooksComplete() ? QuestSubjectStatus.Complete : subject.Status);
    }
}
