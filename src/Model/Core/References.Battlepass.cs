namespace Murvel.Model.Core;

public sealed partial class References
{
    public Descriptions<BattlepassDescription> Battlepasses => field ??= Keyed<BattlepassDescription>("battlepasses");

    public Descriptions<BattlepassLevelsDescription> BattlepassLevels => field ??= Keyed<BattlepassLevelsDescription>("battlepass_levels");

    public Descriptions<BattlepassLineDescription> BattlepassLines => field ??= Keyed<BattlepassLineDescription>("battlepass_lines");

    public Descriptions<BattlepassLevelRewardsDescription> BattlepassLevelRewards =>
        field ??= NodeLists<BattlepassLevelRewardsDescription>("battlepass_level_rewards");

    public Descriptions<BattlepassTaskDescription> BattlepassTasks => field ??= Keyed<BattlepassTaskDescription>("battlepass_tasks");

    /// <summary>Holds exactly one record: <see cref="BattlepassStory"/>.</summary>
    public Descriptions<BattlepassStoryDescription> BattlepassStories => field ??= Keyed<BattlepassStoryDescription>("battlepass_story");

    public BattlepassStoryDescription BattlepassStory => field ??= Only(BattlepassStories);

    public Descriptions<BattlepassUserGroupsDescription> BattlepassUserGroups =>
        field ??= Keyed<BattlepassUserGroupsDescription>("battlepass_user_groups");

    public Descriptions<BattlepassTaskCategoryDescription> BattlepassTaskCategories =>
        field ??= Keyed<BattlepassTaskCategoryDescription>("battlepass_task_categories");

    public Descriptions<BattlepassCyclicVariantTaskGroupDescription> BattlepassCyclicVariantTaskGroups =>
        field ??= NodeLists<BattlepassCyclicVariantTaskGroupDescription>("battlepass_task_groups");

    public Descriptions<BattlepassCyclicVariantDescription> BattlepassCyclicVariants =>
        field ??= Keyed<BattlepassCyclicVariantDescription>("battlepass_cyclic_variants");

    public Descriptions<BattlepassCyclicDescription> BattlepassCyclics =>
        field ??= Keyed<BattlepassCyclicDescription>("battlepass_cyclics");

    public Descriptions<ShopV2BattlepassLevelupDescription> ShopV2BattlepassLevelup =>
        field ??= Keyed<ShopV2BattlepassLevelupDescription>("shop_v2_battlepass_levelup");

    private void CacheBattlepassDependencies()
    {
        int order = 0;
        Resolve(BattlepassCyclics, cyclic => cyclic.CacheDependencies(this));
        Resolve(BattlepassLevelRewards, rewards => rewards.CacheDependencies(this));
        Resolve(BattlepassTasks, task => task.CacheOrder(++order));
        Resolve(BattlepassStories, story => story.Premium.CacheDependencies(this));
    }
}
