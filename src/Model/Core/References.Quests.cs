/*
 * Provides quests, chapters, rewards, pools, weights and the settler diary, built on first read
 * and kept. CacheQuests then links chapters, rewards and quests, and it joins quests to the map by
 * handing them a lookup of the events that last as long as a quest. The other tables here are not
 * touched by that pass.
 */
using Murvel.Model.Story;

namespace Murvel.Model.Core;

public sealed partial class References
{
    public Descriptions<QuestSubjectDescription> QuestSubjectDescriptions =>
        field ??= CreateDescriptions<QuestSubjectDescription>("quest_subjects");

    public Descriptions<QuestChapterDescription> QuestChapterDescriptions =>
        field ??= CreateDescriptions<QuestChapterDescription>("quest_chapters");

    public Descriptions<QuestRewardsDescription> QuestRewards =>
        field ??= CreateDescriptionsAsNodeList<QuestRewardsDescription>("quest_rewards");

    public Descriptions<QuestDescription> QuestDescriptions => field ??= CreateDescriptions<QuestDescription>("quests");

    public QuestSystemDescription QuestSystemDescription => field ??= Record<QuestSystemDescription>("quest_system");

    public Descriptions<QuestPoolDescription> QuestPoolsDescription => field ??= CreateDescriptions<QuestPoolDescription>("quest_pools");

    public Descriptions<QuestWeightDistributionDescription> QuestWeightDistributionDescriptions =>
        field ??= CreateDescriptions<QuestWeightDistributionDescription>("quest_weight_distributions");

    public Descriptions<QuestWeightDifficultyDistributionDescription> QuestWeightDifficultyDistributionDescriptions =>
        field ??= CreateDescriptions<QuestWeightDifficultyDistributionDescription>("quest_weight_difficulty_distributions");

    public Descriptions<SettlerDiaryChapterDescription> SettlerDiaryChapters =>
        field ??= CreateDescriptions<SettlerDiaryChapterDescription>("settler_diary_chapters");

    public Descriptions<SettlerDiaryQuestTutorialDescription> SettlerDiaryQuestTutorials =>
        field ??= CreateDescriptions<SettlerDiaryQuestTutorialDescription>("settler_diary_quest_tutorials");

    public SettlerDiaryCommonDescription SettlerDiaryCommon => field ??= Record<SettlerDiaryCommonDescription>("settler_diary_common");

    public Descriptions<RegularMigrationDescription> RegularMigrations =>
        field ??= CreateDescriptions<RegularMigrationDescription>("regular_migrations");

    /// <summary>
    /// Chapters and rewards are linked first, so their links are in place when the quests are
    /// linked.
    /// </summary>
    private void CacheQuests()
    {
        Resolve(QuestChapterDescriptions, chapter => chapter.CacheDependencies(this));
        Resolve(QuestRewards, rewards => rewards.CacheDependencies(this));
        // Built once, before the round over the quests, and shared by them, because making it
        // walks through the whole event table. An event with two locations is listed under both
        // ids, and an id with no event gives an empty sequence and not an error, so a quest needs
        // no check for a missing key.
        var locationToEvents = GetQuestEventsByLocation();
        Resolve(QuestDescriptions, quest => quest.CacheDependencies(this, locationToEvents));
    }
}
