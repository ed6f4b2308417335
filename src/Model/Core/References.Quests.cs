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

    public Descriptions<SettlerDiaryChapterDescription> SettlerDiaryChapters =>
        field ??= Keyed<SettlerDiaryChapterDescription>("settler_diary_chapters");

    public Descriptions<SettlerDiaryQuestTutorialDescription> SettlerDiaryQuestTutorials =>
        field ??= Keyed<SettlerDiaryQuestTutorialDescription>("settler_diary_quest_tutorials");

    public SettlerDiaryCommonDescription SettlerDiaryCommon => field ??= Record<SettlerDiaryCommonDescription>("settler_diary_common");

    public Descriptions<RegularMigrationDescription> RegularMigrations =>
        field ??= Keyed<RegularMigrationDescription>("regular_migrations");

    private void CacheQuests()
    {
        Resolve(QuestChapters, chapter => chapter.CacheDependencies(this));
        Resolve(QuestRewards, rewards => rewards.CacheDependencies(this));
        var locationToEvents = GetQuestEventsByLocation();
        Resolve(Quests, quest => quest.CacheDependencies(this, locationToEvents));
    }
}
