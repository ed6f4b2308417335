namespace Murvel.Model.Core;

public sealed partial class References
{
    public Descriptions<QuestSubjectDescription> QuestSubjectDescriptions => field ??= Keyed<QuestSubjectDescription>("quest_subjects");

    public Descriptions<QuestChapterDescription> QuestChapters => field ??= Keyed<QuestChapterDescription>("quest_chapters");

    public Descriptions<QuestRewardsDescription> QuestRewards => field ??= NodeLists<QuestRewardsDescription>("quest_rewards");

    public Descriptions<QuestDescription> Quests => field ??= Keyed<QuestDescription>("quests");

    public QuestSystemDescription QuestSystemDescription => field ??= Record<QuestSystemDescription>("quest_system");

    public Descriptions<QuestPoolDescription> QuestPoolsDescription => field ??= Keyed<QuestPoolDescription>("quest_pools");

    public Descriptions<QuestWeightDistributionDescription> QuestWeightDistributions =>
        field ??= Keyed<QuestWeightDistributionDescription>("quest_weight_distributions");

    public Descriptions<QuestWeightDifficultyDistributionDescription> QuestWeightDifficultyDistributions =>
        field ??= Keyed<QuestWeightDifficultyDistributionDescription>("quest_weight_difficulty_distributions");

    private void CacheQuests()
    {
        Resolve(QuestChapters, chapter => chapter.CacheDependencies(this));
        Resolve(QuestRewards, rewards => rewards.CacheDependencies(this));
        Resolve(Quests, quest => quest.CacheDependencies(this));
    }
}
