/*
 * Loads the battle pass tables on first read, each from its own key in the data, and links them in
 * one later step. Most entries are single objects, but level rewards and task groups are arrays.
 * CacheBattlepassDependencies runs over finished tables, so the records it calls can look up
 * others without starting a circular load.
 */
using Murvel.Model.Story;

namespace Murvel.Model.Core;

public sealed partial class References
{
    public Descriptions<BattlepassDescription> Battlepasses => field ??= CreateDescriptions<BattlepassDescription>("battlepasses");

    public Descriptions<BattlepassLevelsDescription> BattlepassLevels =>
        field ??= CreateDescriptions<BattlepassLevelsDescription>("battlepass_levels");

    public Descriptions<BattlepassLineDescription> BattlepassLines =>
        field ??= CreateDescriptions<BattlepassLineDescription>("battlepass_lines");

    public Descriptions<BattlepassLevelRewardsDescription> BattlepassLevelRewards =>
        field ??= CreateDescriptionsAsNodeList<BattlepassLevelRewardsDescription>("battlepass_level_rewards");

    public Descriptions<BattlepassTaskDescription> BattlepassTasks =>
        field ??= CreateDescriptions<BattlepassTaskDescription>("battlepass_tasks");

    /// <summary>Holds exactly one record: <see cref="BattlepassStory"/>.</summary>
    public Descriptions<BattlepassStoryDescription> BattlepassStories =>
        field ??= CreateDescriptions<BattlepassStoryDescription>("battlepass_story");

    /// <summary>
    /// Only throws if the table has no entry or more than one, so a wrong count shows up when this
    /// is first read, not when the table is built.
    /// </summary>
    public BattlepassStoryDescription BattlepassStory => field ??= Only(BattlepassStories);

    public Descriptions<BattlepassUserGroupsDescription> BattlepassUserGroups =>
        field ??= CreateDescriptions<BattlepassUserGroupsDescription>("battlepass_user_groups");

    public Descriptions<BattlepassTaskCategoryDescription> BattlepassTaskCategories =>
        field ??= CreateDescriptions<BattlepassTaskCategoryDescription>("battlepass_task_categories");

    /// <summary>
    /// The key is "battlepass_task_groups", without the "cyclic_variant" of the property's name.
    /// </summary>
    public Descriptions<BattlepassCyclicVariantTaskGroupDescription> BattlepassCyclicVariantTaskGroups =>
        field ??= CreateDescriptionsAsNodeList<BattlepassCyclicVariantTaskGroupDescription>("battlepass_task_groups");

    public Descriptions<BattlepassCyclicVariantDescription> BattlepassCyclicVariants =>
        field ??= CreateDescriptions<BattlepassCyclicVariantDescription>("battlepass_cyclic_variants");

    public Descriptions<BattlepassCyclicDescription> BattlepassCyclics =>
        field ??= CreateDescriptions<BattlepassCyclicDescription>("battlepass_cyclics");

    public Descriptions<ShopV2BattlepassLevelupDescription> ShopV2BattlepassLevelup =>
        field ??= CreateDescriptions<ShopV2BattlepassLevelupDescription>("shop_v2_battlepass_levelup");

    /// <summary>
    /// Links cyclics and level rewards, numbers the tasks, and lets the story's premium part find
    /// what it needs.
    /// </summary>
    private void CacheBattlepassDependencies()
    {
        int order = 0;
        Resolve(BattlepassCyclics, cyclic => cyclic.CacheDependencies(this));
        Resolve(BattlepassLevelRewards, rewards => rewards.CacheDependencies(this));
        // The number is raised before it is passed, so the first task in the table gets 1, the
        // second 2. A task that fails during an audit still uses up its number, and those after it
        // keep theirs.
        Resolve(BattlepassTasks, task => task.CacheOrder(++order));
        Resolve(BattlepassStories, story => story.Premium.CacheDependencies(this));
    }
}
