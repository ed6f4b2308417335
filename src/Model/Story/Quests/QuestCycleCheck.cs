using Murvel.Model.Core;

namespace Murvel.Model.Story;

/// <summary>Quests that lead back to each other have no first one, and their chapter's plot leaves them out.</summary>
internal sealed class QuestCycleCheck : IDesignCheck
{
    public void Check(References references, DesignReport report) => report.ExpectNoCycles(references.QuestDescriptions, quest => quest.NextQuestIds);
}
